import { computed, shallowReactive, shallowRef } from 'vue'
import { parseUrl, type Query } from './query'
import { findRoute, type OpenRoute } from './routes'

export interface PageHooks {
  tabTap: void
  pageScroll: { scrollTop: number }
}

export interface Page {
  id: number
  route: OpenRoute
  path: string
  query: Query
  url: string
  title: string
  /** Set once the page has been on top; only then does its screen exist. */
  opened: boolean
  /** The gateway has refused to guests what the page is about. */
  forMembers?: boolean
  listeners: { [Name in keyof PageHooks]: Set<(payload: PageHooks[Name]) => void> }
  /** What a pull asks for anew, by the parts of the page that are there. */
  refreshes: Set<() => unknown>
  /** Returns true when the page used the back press for itself. */
  backPress?: () => boolean | void
  share?: () => ShareRecord
  /** Asks once more for a screen that didn't come. */
  loadScreen?: () => void
  scrollTo?: (top: number, smooth?: boolean) => void
}

export interface ShareRecord {
  title: string
  content?: string
  imageUrl?: string
  path?: string
  query?: string
}

type Motion = 'push' | 'pop' | 'none'

let lastId = 0

function createPage(url: string): Page {
  const { path, query } = parseUrl(url)
  const route = findRoute(path)
  return shallowReactive({
    id: ++lastId,
    route,
    path,
    query,
    url,
    title: route.title ?? '',
    opened: false,
    listeners: { tabTap: new Set<() => void>(), pageScroll: new Set<() => void>() },
    refreshes: shallowReactive(new Set<() => unknown>()),
  })
}

/** The open pages, bottom first. */
export const stack = shallowRef<Page[]>([])
/** Tabs that have been visited; they stay alive beside the stack. */
const tabs = shallowRef<Page[]>([])
export const motion = shallowRef<Motion>('none')

export const topPage = computed(() => stack.value.at(-1))

/** Every page whose screen exists, in the order they lie on each other. */
export const alivePages = computed(() =>
  [...tabs.value, ...stack.value.filter(page => !tabs.value.includes(page))].filter(page => page.opened))

function settle(pages: Page[], how: Motion) {
  pages.at(-1)!.opened = true
  motion.value = how
  stack.value = pages
}

export const isOwnTab = (url: string) => !!findRoute(parseUrl(url).path).tab

/** The tab of a path, whatever it was opened with. An address with a query of its own opens the tab anew. */
function tabPage(url: string): Page {
  const known = tabs.value.find(page => page.path === parseUrl(url).path)
  if (known && [known.path, known.url].includes(url)) return known
  const page = createPage(url)
  tabs.value = [...tabs.value.filter(tab => tab !== known), page]
  return page
}

export function push(url: string) {
  settle([...stack.value, createPage(url)], 'push')
}

export function redirect(url: string) {
  settle([...stack.value.slice(0, -1), createPage(url)], 'none')
}

export function relaunch(url: string) {
  tabs.value = []
  settle([isOwnTab(url) ? tabPage(url) : createPage(url)], 'none')
}

export function switchTab(path: string) {
  settle([tabPage(path)], stack.value.length > 1 ? 'pop' : 'none')
}

/** Goes back by `count` pages, at most to the bottom one. */
export function back(count = 1) {
  const length = Math.max(1, stack.value.length - count)
  if (length < stack.value.length) settle(stack.value.slice(0, length), 'pop')
}

/** Makes the stack that the addresses describe, keeping the pages they share with the present one. */
export function restore(urls: string[]) {
  const present = stack.value
  let shared = 0
  while (shared < urls.length && present[shared]?.url === urls[shared]) shared++
  const fresh = urls.slice(shared).map((url, index) => shared + index === 0 && isOwnTab(url) ? tabPage(url) : createPage(url))
  if (fresh.length) settle([...present.slice(0, shared), ...fresh], shared ? 'push' : 'none')
  else settle(present.slice(0, shared), 'pop')
}
