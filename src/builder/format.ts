import { Id } from '@/lib/id'
import { parseByPlace, readJson } from '@/lib/json'
import { asIs, hold, type Held } from '@/lib/shape'

/** The kinds of widgets that merchants build their pages from. */
export const WIDGET_TYPE = {
  pageSetting: 1,
  contentTitle: 2,
  goods: 3,
  imageNav: 4,
  banner: 5,
  typeNav: 6,
  searchBar: 7,
  spaceLine: 8,
  userTop: 9,
  userPanel: 10,
  orderBar: 11,
  menu: 12,
  goodsTab: 13,
  article: 14,
  container: 15,
  pageTab: 16,
  income: 17,
  ctegory: 18,
  spellGroup: 19,
  reservationForm: 20,
  memberCard: 21,
  storeHome: 22,
  application: 23,
  coupon: 24,
  pointGoodsList: 25,
  signIn: 26,
  myPoint: 27,
  taskList: 28,
  liveList: 29,
  reservationForm2: 30,
  bbsInfo: 31,
  elevatorTab: 32,
  bbsContList: 33,
  matchingTemp: 34,
  signVideo: 35,
  actCountdown: 36,
  themeGoods: 37,
  appointmentSale: 38,
  floatIcon: 39,
  blank: 100,
} as const

export type WidgetName = keyof typeof WIDGET_TYPE

/** In settings: the other shop whose page template something comes from. It can be looked at, not used. */
export const tempOemId = (shop: unknown) => Id(shop) ? String(shop) : undefined

/** One widget of a page, as the merchant set it up. */
const entry = {
  /** Unique in its page; the link tables know the widget by it. */
  id: '',
  type: 0,
  /** Each widget says itself what they hold: `useSettings()`. */
  values: asIs,
  /** The widgets inside a container. */
  children: readWidgets,
}
export interface WidgetEntry extends Held<typeof entry> {}

function readWidgets(list: unknown): WidgetEntry[] {
  return hold([entry], list).filter(({ type }) => type)
}

const pageInfo = {
  title: '',
  /** 2 shows the picture `bgImg`, anything else the colour. */
  bgType: 1,
  bgColor: '',
  bgImg: '',
  shareIcon: String,
  shareDesc: '',
}

/** Links that stand as a list, or as its JSON text, by the place of the tapped item. */
export type LinkLists = Record<string, { oemPictureNavDetails?: unknown }>

/** Where the items of a page's widgets lead. */
export interface LinkTables {
  titleTxt?: LinkLists
  cateNav?: LinkLists
  rotationChart?: LinkLists
  picNav?: LinkLists
  menuNav?: LinkLists
  /** Links of the areas that can be tapped within an item: by widget, item and area. */
  multiUrlPosition?: Record<string, { urls?: unknown[] }[]>
  appointForm?: Record<string, { formItem?: unknown }>
  appointForm2?: Record<string, { formItem?: unknown }>
  linkComponent?: Record<string, Record<string, unknown>>
}

/** What the page designer saves: the page's settings, its widgets and where their items lead. */
export interface PageJson extends LinkTables {
  pageInfo: Held<typeof pageInfo>
  componentList: WidgetEntry[]
}

/** The id of the element around a widget, by which bars of anchors find it. */
export const anchorId = (widgetId: string) => `uid${widgetId.replace(/[&|\\*^%$#@-]/g, '').slice(0, 10)}`

/** Reads the JSON of a page. A broken one makes an empty page. */
export function readPageJson(text?: string): PageJson {
  // Items find their links by their place.
  const json = readJson<object>(text, {}, parseByPlace)
  return { ...json, ...hold({ pageInfo, componentList: readWidgets }, json) }
}
