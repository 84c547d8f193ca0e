import { watch } from 'vue'
import { isBottomCovered, takeBackPress } from './backPress'
import { back, isOwnTab, restore, stack } from './stack'

// The address bar mirrors the stack: one entry a page, each carrying the addresses of all pages up to it.
// So the browser's back button, its forward button and a reload find what they need in their entry.
// What lies over the bottom page has an entry, too: going back closes it, where it would leave the app.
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

async function mirror(pages: string[], isCovered: boolean) {
  const entries: Entry[] = pages.map((_, index) => ({ pages: pages.slice(0, index + 1) }))
  if (isCovered) entries.push({ pages })
  if (entries.length < depth) await goBy(entries.length - depth)
  const write = (entry: Entry, how: 'pushState' | 'replaceState') => history[how](entry, '', addressOf(entry.pages.at(-1)!))
  if (entries.length <= depth) write(entries.at(-1)!, 'replaceState')
  // The first entry is the one the browser opened the app with.
  entries.slice(depth).forEach((entry, index) => write(entry, depth + index ? 'pushState' : 'replaceState'))
  depth = entries.length
}

/** Brings the browser's history in line with what is open now. */
function follow() {
  const pages = urls()
  const isCovered = isBottomCovered.value
  queue = queue.then(() => mirror(pages, isCovered))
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
    return follow()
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
  watch([stack, isBottomCovered], follow, { immediate: true })
}

/** The back key of the phone: the page's own use of it first, then one page back. False when the app should be left. */
export function pressBack(): boolean {
  if (takeBackPress()) return true
  if (stack.value.length < 2) return false
  back()
  return true
}
