import { inject, provide, type InjectionKey } from 'vue'
import type { PageJson } from './format'
import type { PageKind } from './registry'

/** What a widget may know of the merchant's page that it stands on. Its values are live. */
interface PageContext {
  /** The JSON that holds the widget, and with it the links of its items. */
  readonly json: PageJson
  readonly kind: PageKind
  /** Where bars stick, as a length from the top of the page's window; styles have it as `--sticky-top`. */
  readonly stickyTop: string
  /** The id of the page within a tab that the widget stands on, if it does. */
  readonly tabPageId?: string
  /** The pages that tabs on it have fetched for this shopper: chosen again, one shows as it came. */
  readonly fetched?: Set<string>
  /** The ids of the page and of those around it. */
  readonly within?: string[]
}

const CONTEXT: InjectionKey<PageContext> = Symbol('merchant page')

export const providePageContext = (context: PageContext) => provide(CONTEXT, context)

export const usePageContext = () => inject(CONTEXT)!

/** The page around another one, if there is one. */
export const findPageContext = () => inject(CONTEXT, undefined)
