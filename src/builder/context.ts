import { inject, provide, toRef, type InjectionKey, type Ref } from 'vue'
import { hold } from '@/lib/shape'
import type { PageJson, WidgetEntry } from './format'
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

const ENTRY: InjectionKey<Readonly<Ref<WidgetEntry>>> = Symbol('widget')

export const provideEntry = (entry: () => WidgetEntry) => provide(ENTRY, toRef(entry))

/** What the page holds of the widget that asks, as it is now. */
export const useEntry = () => inject(ENTRY)!

/** The merchant's settings of the widget that asks, as their shape says. They never change: a widget with other ones starts anew. */
export const useSettings = <Shape extends object>(shape: Shape) => hold(shape, useEntry().value.values)
