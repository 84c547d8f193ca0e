import { watch } from 'vue'
import { isSafari } from '@/platform/device'
import { isBottomCovered, onEscape, takeBackPress } from './backPress'
import { back, isOwnTab, motion, push, relaunch, restore, stack, switchTab } from './stack'

// The address bar mirrors the stack: one entry a page, each carrying the addresses of all pages up to it.
// So the browser's back button, its forward button and a reload find what they need in their entry.
// What lies over the bottom page has an entry, too: going back closes it, where it would leave the app.
interface Entry {
  pages: string[]
  /** Its place among the app's entries. */
  place: number
}

const HOME = '/pages/index/index'
let depth = 0
/** The app itself goes through the history. */
let isMoving = false
let queue = Promise.resolve()

/** Settles when the browser's history is in line with what is open. */
export const mirrored = () => queue

const addressOf = (url: string) => `#${url}`
const urls = () => stack.value.map(page => page.url)

const placeNow = () => (history.state as Entry | null)?.place ?? 0

/** Links that were followed in a web page within the app stand in the history, too, and no event tells of going past them. */
async function goTo(place: number) {
  isMoving = true
  for (let tries = 0; placeNow() > place && tries < 50; tries++) {
    await new Promise<void>(resolve => {
      addEventListener('popstate', () => resolve(), { once: true })
      setTimeout(resolve, 300)
      history.go(place - placeNow())
    })
  }
  isMoving = false
}

async function mirror(pages: string[], isCovered: boolean) {
  const entries: Entry[] = pages.map((_, place) => ({ pages: pages.slice(0, place + 1), place }))
  if (isCovered) entries.push({ pages, place: pages.length })
  if (entries.length < depth) await goTo(entries.length - 1)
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
  // iPhones take no more than some hundred entries in half a minute. The next change makes up for those that were refused.
  queue = queue.then(() => mirror(pages, isCovered)).catch(() => {})
}

function onPopState(event: PopStateEvent) {
  if (isMoving) return
  const entry = event.state as Entry | null
  if (!entry) {
    // Somebody typed an address or followed a link. What a link brings to a tab shows each time.
    const typed = location.hash.slice(1)
    const url = typed.startsWith('/pages/') ? typed : HOME
    if (typed.startsWith('/')) {
      if (!isOwnTab(url)) push(url)
      else if (url.includes('?')) relaunch(url)
      else switchTab(url)
    }
    depth++
    return
  }
  const goingBack = entry.place + 1 < depth
  depth = entry.place + 1
  if (goingBack && takeBackPress()) return follow()
  restore(entry.pages)
  // Browsers that slide pages themselves have done so.
  if (isSafari || event.hasUAVisualTransition) motion.value = 'none'
}

/** Opens the first pages: those of a reload, else the page in the address, with home below it unless it is a tab, else `launch`. */
export function startNavigation(launch: string) {
  const entry = history.state as Entry | null
  const linked = location.hash.slice(1)
  if (entry?.pages?.length) {
    depth = placeNow() + 1
    restore(entry.pages)
  } else if (linked.startsWith('/pages/')) {
    restore(linked === HOME || isOwnTab(linked) ? [linked] : [HOME, linked])
  } else {
    restore([launch])
  }
  addEventListener('popstate', onPopState)
  addEventListener('keydown', onEscape)
  watch([stack, isBottomCovered], follow, { immediate: true })
}

/** The back key of the phone: the page's own use of it first, then one page back. False when the app should be left. */
export function pressBack(): boolean {
  if (takeBackPress()) return true
  if (stack.value.length < 2) return false
  back()
  return true
}
