import { makeQuery, type Query } from './query'
import { findRoute } from './routes'
import { back, push, redirect, relaunch, stack, switchTab, topPage } from './stack'

/** Pages that `jumpTo` switches to where the tenant's bar has them. The community tab is not among them, although the tab bar may show it. */
export const tabRoutes = [
  '/',
  '/pages/index/index',
  '/pages/category/category',
  '/pages/cart/cart',
  '/pages/user-defined/user-center',
  '/pages/user-defined/user-defined-tab',
  '/pages/user-defined/user-defined-tab-1',
  '/pages/user-defined/user-defined-tab-2',
  '/pages/user-defined/user-defined-tab-3',
  '/pages/user-defined/user-defined-tab-4',
  '/pages/user-defined/user-category',
]

/** Opens a page: tabs are switched to, others lie on the page on top, take its place, or are the only one from then on. */
export function jumpTo(url: string, how: 'over' | 'instead' | 'alone' = 'over') {
  const path = url === '/' ? '/pages/index/index' : url
  if (tabRoutes.includes(url) && findRoute(path).tab) switchTab(path)
  else ({ over: push, instead: redirect, alone: relaunch })[how](url)
}

interface PageLocation { pageUrl: string, pageFull: string, pageParam: Query }

/** The page on top, or with `n` the n-th from the top. */
export function currentPageRouter(n = 1): PageLocation {
  const page = stack.value.at(-(n || 1))
  if (!page) return { pageUrl: '', pageFull: '', pageParam: {} }
  return { pageUrl: page.path, pageFull: page.path + makeQuery(page.query), pageParam: page.query }
}

export const isShareCurrentPage = () => !!topPage.value?.route.shareable

/** Returns to a page that lies in the stack, else puts it in place of the page on top. */
export function backPageHandle(path: string) {
  const index = stack.value.findIndex(page => page.path === path)
  if (index > 0) back(stack.value.length - index - 1)
  else redirect(path)
}

/** Closes the pages on top that lie in a folder, and may open another one: whoever goes back must not land in a flow that is done. */
export function leaveFolder(folder: string, next?: string) {
  back(stack.value.length - 1 - stack.value.findLastIndex(({ path }) => !path.startsWith(folder)))
  if (next) jumpTo(next)
}
