import { inject, onMounted, onScopeDispose, provide, ref, watch, type InjectionKey } from 'vue'
import { provideSight } from '@/lib/sight'
import { pauseVideos } from '@/lib/videos'
import { topPage, type Page, type PageHooks, type ShareRecord } from './stack'

const PAGE: InjectionKey<Page> = Symbol('page')

export function providePage(page: Page) {
  provide(PAGE, page)
  provideSight(() => topPage.value === page)
}

/** The page that a component stands in, if any. */
export const findPage = () => inject(PAGE, undefined)

/** The page that a component stands in: its query as received, and its title, which may be set. */
export function usePage(): Page {
  const page = findPage()
  if (!page) throw new Error('usePage() needs a page around it')
  return page
}

function listen<Name extends keyof PageHooks>(name: Name, hook: (payload: PageHooks[Name]) => void) {
  const hooks = usePage().listeners[name]
  hooks.add(hook)
  onScopeDispose(() => hooks.delete(hook))
}

/** Runs whenever the page comes to the top, the first time included. */
export function onShow(hook: () => void) {
  const page = usePage()
  onMounted(() => { if (topPage.value === page) hook() })
  onReturn(hook)
}

/** Counts what makes the page on top look anew although no other page lay over it. */
const looks = ref(0)

/** What the page on top shows may be out of date: something that was begun elsewhere has ended. */
export const lookAgain = () => { looks.value++ }

/** The videos that the shopper left with the app. */
let interrupted: HTMLVideoElement[] = []

// Who comes back to the app comes back to the page on top.
document.addEventListener('visibilitychange', () => {
  if (document.hidden) {
    interrupted = pauseVideos(document)
  } else {
    interrupted.forEach(video => void video.play().catch(() => {}))
    lookAgain()
  }
})

/** Runs whenever the page on top may have to look anew, whichever that is. */
export const onAnyReturn = (hook: () => void) => watch([topPage, looks], () => hook(), { flush: 'post' })

/** Runs whenever the shopper comes back to the page, from another one or from outside the app. */
export function onReturn(hook: () => void) {
  const page = usePage()
  onAnyReturn(() => { if (topPage.value === page) hook() })
}

/** Asks anew for what changes while the shopper is elsewhere: when they come back, and when they pull the page down. */
export function keepFresh(refresh: () => unknown) {
  onReturn(refresh)
  onPullDownRefresh(refresh)
}

/** Runs when another page covers this one or takes its place. */
export function onHide(hook: () => void) {
  const page = usePage()
  watch(topPage, (_, before) => before === page && hook())
}

export const onTabTap = (hook: () => void) => listen('tabTap', hook)
export const onPageScroll = (hook: (scroll: { scrollTop: number }) => void) => listen('pageScroll', hook)

/** Lets the shopper pull the page down; the sign turns until the returned promise settles. Each part of a page may have its own. */
export function onPullDownRefresh(refresh: () => unknown) {
  const { refreshes } = usePage()
  refreshes.add(refresh)
  onScopeDispose(() => refreshes.delete(refresh))
}

/** A hook that returns true keeps the page open. */
export const onBackPress = (hook: () => boolean | void) => { usePage().backPress = hook }

export const onShare = (share: () => ShareRecord) => { usePage().share = share }
