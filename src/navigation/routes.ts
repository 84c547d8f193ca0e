import { h, type Component } from 'vue'
import { lazy } from '@/lib/later'
import { tenant } from '@/tenant/profile'
import PageLoading from './PageLoading.vue'

export interface Route {
  path: string
  title?: string
  /** Loads the screen when the page is first opened. */
  screen?: () => Promise<{ default: Component }>
  /** The screen itself, where the app always starts with it. */
  component?: Component
  /** The page draws its own navigation bar. */
  bare?: boolean
  /** May be shared as itself. */
  shareable?: boolean
  /** Belongs to members: a guest who declines to log in here is led home. */
  personal?: boolean
  /** Here people log in. */
  entrance?: boolean
}

/** A route as the stack uses it: the screen's component is made once and shared by all its pages. */
export interface OpenRoute extends Route {
  /** A tab of this tenant's bar: reached by switching, kept alive once visited. */
  tab?: boolean
  component: Component
}

const table = new Map<string, Route & Partial<OpenRoute>>()
let missing: Component

/** Gives the stack its pages; `notFound` is what addresses show that no page has. */
export function installRoutes(routes: Route[], notFound: Component) {
  missing = notFound
  for (const route of routes) table.set(route.path, route)
}

const load = (screen: Route['screen']): Component =>
  screen ? lazy(screen, isMissing => h(PageLoading, { isMissing }), 120) : missing

export function findRoute(path: string): OpenRoute {
  const route = table.get(path) ?? { path }
  route.component ??= load(route.screen)
  route.tab ??= !tenant.deployment.hidesTabBar && tenant.tabBar.some(item => item.path === path)
  return route as OpenRoute
}

export const isKnownPath = (path: string) => table.has(path)

export const titleOf = (path = '') => table.get(path)?.title

/** Loads a page's script ahead of its opening. */
export const preloadPage = (path: string) => void table.get(path)?.screen?.().catch(() => {})
