import { isRecord, parseByPlace, readJson } from '@/lib/json'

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

/** One widget of a page, as the merchant set it up. */
export interface WidgetEntry {
  /** Unique in its page; the link tables know the widget by it. */
  id: string
  type: number
  values: Record<string, unknown>
  /** The widgets inside a container. */
  children?: WidgetEntry[]
}

/** Links that stand as a list, or as its JSON text, by the place of the tapped item. */
export type LinkLists = Record<string, { oemPictureNavDetails?: unknown }>

/** What the page designer saves: the page's settings, its widgets and where their items lead. */
export interface PageJson {
  pageInfo?: {
    title?: string
    /** 2 shows the picture `bgImg`, anything else the colour. */
    bgType?: number
    bgColor?: string
    bgImg?: string
    shareIcon?: string
    shareDesc?: string
  }
  componentList?: WidgetEntry[]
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

/** The names by which merchants choose the pages of the app that show the window. */
export type FloatPage = 'home' | 'goodsList' | 'goodsDetail'

export interface FloatButton {
  id: string
  img?: string
  /** What the button does; one without it opens its link. */
  func?: 'backTop' | 'distribution' | ''
  enable?: boolean | number
  /** Stays in sight while the window is closed. */
  alone?: boolean | number
}

/** The merchant's floating buttons, the same ones all over the app. */
export interface FloatRecord {
  values?: {
    main?: boolean | number
    mData?: { opImg?: string, cloImg?: string }
    cList?: FloatButton[]
    include?: { fixed?: FloatPage[] }
  }
  linkComponent?: Record<string, Record<string, unknown>>
}

/** The id of the element around a widget, by which bars of anchors find it. */
export const anchorId = (widgetId: string | number) => `uid${String(widgetId).replace(/[&|\\*^%$#@-]/g, '').slice(0, 10)}`

/** Page designers save a number now as itself, now as its text. Widgets get all short ones as numbers. */
export const readSettings = (values: unknown): Record<string, unknown> =>
  Object.fromEntries(Object.entries(isRecord(values) ? values : {}).map(([name, value]) => [name, readSetting(value)]))

function readSetting(value: unknown): unknown {
  // Widgets find their items by place: an empty one stays, as an item that says nothing.
  if (Array.isArray(value)) return Array.from(value, item => readSetting(item ?? (value.some(isRecord) ? {} : undefined)))
  if (isRecord(value)) return readSettings(value)
  return typeof value === 'string' && /^(0|-?[1-9]\d{0,3})$/.test(value) ? Number(value) : value
}

const readWidgets = (list: unknown): WidgetEntry[] => (Array.isArray(list) ? list : []).filter(isRecord).map(entry => ({
  id: String(entry.id ?? ''),
  type: Number(entry.type),
  // Tasks go back to the gateway as they were written.
  values: Number(entry.type) === WIDGET_TYPE.taskList && isRecord(entry.values) ? entry.values : readSettings(entry.values),
  ...(entry.children !== undefined && { children: readWidgets(entry.children) }),
}))

/** Reads the JSON of a page. A broken one makes an empty page. */
export function readPageJson(text: string | undefined): PageJson {
  // Items find their links by their place.
  const json = readJson<unknown>(text, {}, parseByPlace)
  return isRecord(json) ? { ...json, componentList: readWidgets(json.componentList) } : {}
}
