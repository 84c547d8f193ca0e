/*
 * Lays out the discovery tab and the three pages that its row of tabs opens. The tab row names
 * those pages only by number (311, 302 and 303), and the page table in `index.ts` gives the same
 * numbers to `stories`, `tea` and `wares`, so both places have to change together. Each page is
 * built once, when the module loads.
 */
import { banner, container, design, goods, pageTabs, pictures, title, toGoods, toMerchantPage, toPage } from './design'

/** The tab "发现": what is in season, and three pages under a row of tabs. */
export const discover = design({ title: '发现山野', bgColor: '#ffffff', shareDesc: '跟着节气，看看山里又有了什么' }, [
  banner([
    { img: '/static/pages/solar-term.webp', link: toMerchantPage(401) },
    { img: '/static/pages/gift.webp', link: toPage('/pages/goods/group-goods-list?id=4') },
  ], { fillMode: '1' }),
  pageTabs([{ title: '读山野', page: 311 }, { title: '喝杯茶', page: 302 }, { title: '好器物', page: 303 }], { styleMode: 1 }),
])

/**
 * The article and forum widgets are written out by hand, with no `links`, so `design` adds nothing
 * to the link tables for them. The title has no link either, but its entry is still saved, as an
 * empty object.
 */
export const stories = design({ title: '读山野', bgColor: '#ffffff' }, [
  title('山里来信', undefined, { size: 'lg' }),
  { name: 'article', values: { addType: 2, selType: '1', showNum: 4, multMode: 1, singleMode: 1, picRadius: 1, abstract: 1, source: 1, publicTime: 1, titleStyle: '600', titleColor: '#1f2430', titleSize: 'md' } },
  { name: 'bbsContList', values: { title: '大家在晒', more: true, round: true, textBold: true, label: true, likes: true, styleType: 1 } },
])

/**
 * Values given here override the helper's defaults, so `goods` gets type 3 and 7 items instead of
 * 2 and 0. The container sets its children on white against the tinted page, and the three picked
 * goods keep the order of their ids.
 */
export const tea = design({ title: '喝杯茶', bgColor: '#f4f7f0' }, [
  pictures(1, [{ img: '/static/banner/tea.webp', link: toMerchantPage(401) }], { pagePadding: 12 }),
  title('先喝哪一杯', toPage('/pages/goods/group-goods-list?id=2'), { type: 2, spaceLineColor: '#2f6b4f' }),
  goods({ group: 2 }, { type: 3, showNum: 7 }),
  container([
    title('配一把好壶', toPage('/pages/goods/group-goods-list?id=5'), { type: 2, spaceLineColor: '#2f6b4f' }),
    goods({ ids: [6001, 6004, 6003] }, { type: 6, showCart: 0 }),
  ]),
  title('到茶舍坐坐', toMerchantPage(403), { type: 2, spaceLineColor: '#2f6b4f' }),
])

/**
 * The order of the pictures matters: their links are saved as a list in the same order, so the
 * first picture leads to group 5 and the next two to single goods.
 */
export const wares = design({ title: '好器物', bgColor: '#f6f3ee' }, [
  pictures(7, [
    { img: '/static/pages/wares.webp', link: toPage('/pages/goods/group-goods-list?id=5') },
    { img: '/static/goods/teapot-1.webp', link: toGoods(6001) },
    { img: '/static/goods/lamp-1.webp', link: toGoods(7006) },
  ]),
  title('每天都会用到', undefined, { type: 3 }),
  goods({ group: 5 }, { type: 2, showNum: 8 }),
  goods({ group: 6 }, { type: 4, showNum: 8 }),
])
