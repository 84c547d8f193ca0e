import { WIDGET_TYPE, type LinkTables, type WidgetName } from '../../../src/builder/format'

/** Where a tap leads, as the page designer saves it. */
export type Link = Record<string, unknown>

/** A page of the app. */
export const toPage = (path: string): Link => ({ urlType: 1, pageSkipType: 1, definedUrl: `$router://${path.slice(1)}` })
export const toGoods = (id: string | number) => toPage(`/pages/goods/goods-detail?id=${id}`)
/** Another page that the merchant designed. */
export const toMerchantPage = (id: string | number): Link => ({ urlType: 3, definedUrl: String(id) })

export interface Widget {
  name: WidgetName
  values?: object
  children?: Widget[]
  /** The widget's entries in the page's link tables. */
  links?: Partial<Record<keyof LinkTables, unknown>>
  /** A name of its own, for widgets that others point at. */
  id?: string
}

const linkList = (links: (Link | undefined)[]) => ({ oemPictureNavDetails: JSON.stringify(links.map(link => link ?? {})) })

export interface Picture { img: string, link?: Link, title?: string, areas?: Area[] }
/** A part of a picture that leads somewhere: left, top, width and height as shares of the picture. */
interface Area { box: [number, number, number, number], link: Link }

const areaLinks = (pictures: Picture[]) => pictures.map(({ areas = [] }) => ({ urls: areas.map(({ link }) => link) }))
const pictureValues = (pictures: Picture[]) => pictures.map(({ img, areas = [] }, index) => ({
  id: index + 1,
  imgUrl: img,
  areaList: areas.map(({ box: [leftPer, topPer, widthPer, heightPer] }) => ({ leftPer, topPer, widthPer, heightPer })),
}))

export const blank = (height: number): Widget => ({ name: 'blank', values: { height } })

export const searchBar = (placeholder: string, values = {}): Widget =>
  ({ name: 'searchBar', values: { placeholder, padding: 8, mainColor: '#ffffff', textColor: '#76716a', textCenter: 'left', ...values } })

export const title = (text: string, link?: Link, values = {}): Widget =>
  ({ name: 'contentTitle', values: { text, type: 1, size: 'md', weight: '600', position: 'left', height: 44, ...values }, links: { titleTxt: linkList([link]) } })

export const banner = (slides: Picture[], values = {}): Widget => ({
  name: 'banner',
  values: { styleMode: '1', list: pictureValues(slides), interval: 4, fillMode: '2', padding: 12, ...values },
  links: { rotationChart: linkList(slides.map(({ link }) => link)), multiUrlPosition: areaLinks(slides) },
})

/** Pictures in the layouts 1 to 8, or with areas to tap in 9 and 10. */
export const pictures = (mode: number, items: Picture[], values = {}): Widget => ({
  name: 'imageNav',
  values: { mode: { mode, links: pictureValues(items) }, pagePadding: 12, imagePadding: 8, ...values },
  links: { picNav: linkList(items.map(({ link }) => link)), multiUrlPosition: areaLinks(items) },
})

export const iconNav = (items: Picture[], values = {}): Widget => ({
  name: 'typeNav',
  values: {
    modalType: '1', position: '5', color: '#1c1b1a', pagePadding: 12, imagePadding: 20,
    typeLinks: items.map(({ img, title }, index) => ({ id: index + 1, imgUrl: img, linkInfo: { title } })),
    ...values,
  },
  links: { cateNav: linkList(items.map(({ link }) => link)) },
})

export const container = (children: Widget[], values = {}): Widget =>
  ({ name: 'container', children, values: { pagePadding: 12, tbPadding: 6, bgColor: '#ffffff', borderStyle: 1, ...values } })

/** A part of the page that a bar of anchors leads to. */
export const section = (id: string, children: Widget[]): Widget =>
  ({ ...container(children, { pagePadding: 0, tbPadding: 0, bgColor: '', borderStyle: 2 }), id })

/** Other pages of the merchant under a row of tabs. */
export const pageTabs = (tabs: { title: string, page: number, img?: string }[], values = {}, more?: Link): Widget => ({
  name: 'pageTab',
  values: {
    typesMode: 1, styleMode: 1, silder: tabs.length > 4 ? 2 : 1,
    tabList: tabs.map(({ title, page, img }) => ({ imgUrl: img, linkInfo: { title, linkValue: String(page) } })),
    ...values,
  },
  links: { multiUrlPosition: [{ urls: more ? [more] : [] }] },
})

/** Goods picked one by one, those of a group, or those the shopper may like. */
export const goods = (from: { ids: (string | number)[] } | { group: string | number } | 'liked', values = {}): Widget => ({
  name: 'goods',
  values: {
    ...(from === 'liked' ? { data: 3 } : 'ids' in from
      ? { data: 1, goodsList: from.ids.map(id => ({ goods: { id } })) }
      : { data: 2, group: { id: from.group } }),
    type: 2, showNum: 0, corner: 1, showTitle: 1, showPrice: 1, showCart: 1, showMarking: 1, pagePadding: 8, containerPadding: 4,
    ...values,
  },
})

/** A form by which shoppers reserve something. */
export const reservation = (formItem: object, values = {}): Widget =>
  ({ name: 'reservationForm', values: { formBgMode: 1, formBgColor: '#ffffff', ...values }, links: { appointForm: { formItem } } })

/** Lays out a page: numbers its widgets and fills its link tables. */
export function design(pageInfo: object, widgets: Widget[]) {
  const tables: Record<string, object> = {}
  let count = 0
  const place = ({ name, values = {}, children, links = {}, id = `w${++count}` }: Widget): object => {
    for (const [table, entry] of Object.entries(links)) Object.assign(tables[table] ??= {}, { [id]: entry })
    return { id, type: WIDGET_TYPE[name], values, children: children?.map(place) }
  }
  return { pageInfo: { bgType: 1, ...pageInfo }, componentList: widgets.map(place), ...tables }
}
