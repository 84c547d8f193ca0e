import { h, type Component } from 'vue'
import { lazy } from '@/lib/later'
import { has, type Feature } from '@/tenant/template'
import { WIDGET_TYPE, type WidgetName } from './format'
import WidgetSpace from './WidgetSpace.vue'

type Load = () => Promise<{ default: Component }>

/**
 * A widget is one file, here in `widgets/` or in the feature it belongs to, and one row in `src/widgets.ts`.
 * `widgets/ContentTitle.vue` is a short example. It says with `useSettings()` what its settings hold, and gets exactly that,
 * however the page designer wrote them. It tells of taps with `defineEmits<WidgetEmits>()`: `tap` opens the link that the
 * merchant gave the item. Most links are found by the item's place: such lists are `byPlace()`.
 *
 * A tap that always leads to the same page calls `jumpTo`; goods are shown by `GoodsCard`, which answers its taps itself.
 * What a widget wants to know of the page around it, `usePageContext()` tells; bars within a widget stick to
 * `top: var(--sticky-top)`.
 *
 * A widget that throws while it is drawn leaves its place empty; the rest of the page lives.
 */
export interface Widget {
  /** The component itself for widgets of first screens, else what loads it. */
  component: Component | Load
  /** Loads, and asks for its data, only when the shopper comes near. */
  lazy?: true
  /** About how high it is, in rpx: so much room is kept until it comes. */
  height?: number
  /** Stands once above all others, wherever the merchant put it: a bar that sticks to the top. */
  above?: true
  /** The template's feature that brings the widget. */
  needs?: Feature
  /** The kinds of pages that show it; all that show general widgets, when not given. */
  on?: PageKind[]
}

/** Tabs and special pages, pages opened by their id, the live rooms' home and the task centre. */
export type PageKind = 'tab' | 'byId' | 'live' | 'tasks'

/** Says which item was tapped; the page knows where it leads. */
export interface WidgetTap {
  /** The item's place in the widget's list, 0 when not given. */
  index?: number
  /** The tapped area within the item; only where the areas carry the links, not the item. */
  areaIndex?: number
  /** The key of the link, for widgets that have their links by key. */
  linkId?: string
  /** Set on what comes from another shop's page template: it can be looked at, not used. */
  tempOemId?: string
}

export interface WidgetEmits {
  tap: [tap: WidgetTap]
}

export type WidgetTable = Partial<Record<WidgetName, Widget>>

export type InstalledWidget = Widget & { component: Component }

const table = new Map<number, InstalledWidget>()

export function installWidgets(widgets: WidgetTable) {
  for (const [name, widget] of Object.entries(widgets)) {
    if (widget.needs && !has(widget.needs)) continue
    const { component } = widget
    table.set(WIDGET_TYPE[name as WidgetName], {
      ...widget,
      component: typeof component === 'function' ? lazy(component as Load, () => h(WidgetSpace, { height: widget.height })) : component,
    })
  }
}

const GENERAL: PageKind[] = ['tab', 'byId']
const reported = new Set<number>([WIDGET_TYPE.pageSetting])

/** The widget for an entry of a page, if there is one. */
export function findWidget(type: number, kind: PageKind) {
  const widget = table.get(type)
  if (import.meta.env.DEV && !widget && !reported.has(type)) {
    reported.add(type)
    console.info(`No widget of type ${type} yet: its place stays empty`)
  }
  return (widget?.on ?? GENERAL).includes(kind) ? widget : undefined
}
