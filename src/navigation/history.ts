import { watch } from 'vue'
import { takeBackPress } from './backPress'
import { back, isOwnTab, restore, stack, topPage } from './stack'

// The address bar mirrors the stack: one entry a page, each carrying the addresses of all pages up to it.
// So the browser's back button, its forward button and a reload find what they need in their entry.
interface Entry { pages: string[] }

const HOME = '/pages/index/index'
let depth = 0
let ignorePop = 0
let queue = Promise.resolve()

const addressOf = (url: string) => `#${url}`
const urls = () => stack.value.map(page => page.url)

const goBy = (delta: number) => new Promise<void>(resolve => {
  ignorePop++
  addEventListener('popstate', () => resolve(), { once: true })
  history.go(delta)
})

async function mirror(pages: string[]) {
  const state = (length: number): Entry => ({ pages: pages.slice(0, length) })
  if (pages.length < depth) await goBy(pages.length - depth)
  if (pages.length <= depth) history.replaceState(state(pages.length), '', addressOf(pages.at(-1)!))
  for (let length = depth + 1; length <= pages.length; length++) {
    // The first entry is the one the browser opened the app with.
    if (length === 1) history.replaceState(state(1), '', addressOf(pages[0]!))
    else history.pushState(state(length), '', addressOf(pages[length - 1]!))
  }
  depth = pages.length
}

function onPopState(event: PopStateEvent) {
  if (ignorePop) return void ignorePop--
  const entry = event.state as Entry | null
  if (!entry) {
    // Somebody typed another address.
    const typed = location.hash.slice(1)
    const url = typed.startsWith('/pages/') ? typed : HOME
    if (typed.startsWith('/')) restore(isOwnTab(url) ? [url] : [...urls(), url])
    depth++
    return
  }
  const goingBack = entry.pages.length < depth
  if (goingBack && takeBackPress()) {
    depth = entry.pages.length
    return void (queue = queue.then(() => mirror(urls())))
  }
  depth = entry.pages.length
  restore(entry.pages)
}

/** Opens the first pages: those of a reload, else the page in the address, with home below it unless it is a tab, else `launch`. */
export function startNavigation(launch: string) {
  const entry = history.state as Entry | null
  const linked = location.hash.slice(1)
  if (entry?.pages?.length) {
    depth = entry.pages.length
    restore(entry.pages)
  } else if (linked.startsWith('/pages/')) {
    restore(linked === HOME || isOwnTab(linked) ? [linked] : [HOME, linked])
  } else {
    restore([launch])
  }
  addEventListener('popstate', onPopState)
  watch(stack, () => {
    const pages = urls()
    queue = queue.then(() => mirror(pages))
  }, { immediate: true })
}

/** The back key of the phone: the page's own use of it first, then one page back. False when the app should be left. */
export function pressBack(): boolean {
  if (takeBackPress()) return true
  if (stack.value.length < 2 || topPage.value?.route.quit) return false
  back()
  return true
}
