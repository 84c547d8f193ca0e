/*
 * Builds one long page that shows the selling widgets side by side in their layouts. Small
 * factories make a widget for a given style, and `flatMap` runs them over the style numbers,
 * putting a heading before each variant. `design` then flattens nothing further: it numbers the
 * widgets in order and files each one's links under its own id, which is why many widgets here can
 * reuse link keys such as `tea` without overwriting each other.
 */
import { SEASON } from '../../time'
import { blank, design, goods, iconNav, title, toGoods, toPage, type Widget } from './design'

/**
 * Passing undefined as the link keeps the third argument free for the title's values; the heading
 * then leads nowhere.
 */
const heading = (text: string): Widget => title(text, undefined, { type: 2 })
const group = (id: number) => toPage(`/pages/goods/group-goods-list?id=${id}`)
/**
 * Takes the first picture of a product: `cherry` gives `/static/goods/cherry-1.webp`.
 */
const picture = (name: string) => `/static/goods/${name}-1.webp`

/**
 * The two themes show both ways to choose goods: `gType` 2 comes with a `groupId` and a number of
 * items, `gType` 1 with a list of ids. The ids `tea` and `kitchen` are also the keys in
 * `linkComponent`, so a renamed theme needs its poster id and its link key renamed too.
 */
const themes = (styleType: number): Widget => ({
  name: 'themeGoods',
  values: {
    styleType, mBgcolor: '#ffffff', dotColor: '#2f6b4f',
    dataList: [
      { id: 'tea', mTit: '喝杯茶', sTit: '清明谷雨之间', poster: { id: 'tea', imgUrl: '/static/pages/tile-tea.webp' }, gType: 2, groupId: 2, num: 6 },
      { id: 'kitchen', mTit: '厨房好物', sTit: '慢慢炖一锅', poster: { id: 'kitchen', imgUrl: '/static/banner/kitchen.webp' }, gType: 1, ids: [6007, 6008] },
    ],
  },
  links: { linkComponent: { tea: group(2), kitchen: group(5) } },
})

/**
 * Here only the poster carries an id, and that id is the key of its link in `linkComponent`. The
 * goods ids come both as numbers and as a string ('6001'), so a reader of this data can't compare
 * them strictly without converting. The page calls this with `modalType` 1 for styles 1 and 2, and
 * with 2 for styles 3 and 4.
 */
const matching = (styleType: number, modalType = 1): Widget => ({
  name: 'matchingTemp',
  values: {
    modalType, styleType, mBgcolor: '#ffffff', dotColor: '#8a8f99',
    dataList: [
      { mTit: '一壶春天', sTit: '茶与器，一次备齐', poster: { id: 'tea', imgUrl: '/static/pages/tile-tea.webp' }, goodsList: [{ id: 2001, imgUrl: picture('longjing'), mTit: '明前狮峰龙井', sTit: '头采特级' }, { id: '6001', imgUrl: picture('teapot'), mTit: '米白陶瓷茶壶套装', sTit: '一壶三杯' }, { id: 4004, imgUrl: picture('cookies'), mTit: '黄油曲奇', sTit: '配茶正好' }] },
      { mTit: '早安厨房', sTit: '十分钟的早饭', poster: { id: 'kitchen', imgUrl: '/static/banner/kitchen.webp' }, goodsList: [{ id: 6003, imgUrl: picture('mug'), mTit: '磨砂釉马克杯', sTit: '一人一只' }] },
    ],
  },
  links: { linkComponent: { tea: group(2), kitchen: group(5) } },
})

/**
 * `moreCouponTipType` is 1 for layout 1 and 0 for the others. The page passes the same number for
 * layout and style, so it shows the pairs 1/1 to 4/4 and no mixed ones.
 */
const coupons = (layoutMode: number, styleType: number): Widget =>
  ({ name: 'coupon', values: { addType: 2, showNum: 6, layoutMode, styleType, moreCouponTipType: layoutMode === 1 ? 1 : 0 } })

/** Every widget that sells, in every layout. */
export default design({ title: '商品组件一览', bgColor: '#f5f6f8' }, [
  ...[1, 2, 3, 4, 5, 6].flatMap(type => [heading(`商品 布局 ${type}`), goods({ ids: [1006, 2001, 3001, 4004, 6001] }, { type })]),
  heading('商品标签'),
  {
    name: 'goodsTab',
    values: { tabList: [{ info: { id: 1 } }, { info: { id: 2 } }, { info: { id: 5, showText: '下厨' } }], showNum: 4, styleMode: 1, lineColor: '#2f6b4f', goodsConfig: { type: 2, pagePadding: 8, containerPadding: 4 } },
  },
  { name: 'goodsTab', values: { tabList: [{ info: { id: 3 } }, { info: { id: 4 } }], typesMode: 2, showNum: 5, styleMode: 3, bgColor: '#2f6b4f', tabPosition: 1 } },
  heading('分类导航'),
  iconNav(['当季水果', '绿茶白茶', '粮油干货', '零食糕点'].map((name, index) => ({ title: name, img: picture(['cherry', 'baicha', 'honey', 'cookies'][index]!), link: group(index + 1) })), { position: '4' }),
  iconNav(['水果', '茶', '粮油', '零食', '器皿', '香氛'].map(name => ({ title: name, img: '' })), { modalType: '2', sliderMode: '2', oneScreenNum: '4', bgcolor: '#2f6b4f', color: '#ffffff' }),
  ...[1, 2, 3, 4].flatMap(layout => [heading(`优惠券 布局 ${layout}`), coupons(layout, layout)]),
  heading('倒计时'),
  ...[1, 2].flatMap((styleType): Widget[] => [{
    name: 'actCountdown',
    values: {
      styleType, mTit: { type: 1, value: '今日限时购' }, sTit: { type: 1, value: '看看全部' }, isRepeat: 1, activeTime: ['2026-01-01 00:00:00', '2026-12-31 23:59:59'],
      goods: { type: 2, groupId: 7 }, link: { id: 'more' }, interval: 3, mBgcolor: '#ffffff',
    },
    links: { linkComponent: { more: group(7) } },
  }, blank(12)]),
  ...[1, 2, 3, 4].flatMap(style => [heading(`主题商品 样式 ${style}`), themes(style)]),
  ...[1, 2, 3, 4].flatMap(style => [heading(`搭配 样式 ${style}`), matching(style, style > 2 ? 2 : 1)]),
  heading('预约'),
  {
    name: 'appointmentSale',
    values: {
      title: '头采龙井 限量开售', showBtnTxt: 1, btnInfo: { id: 'more', linkInfo: { title: '购买须知' } }, poster: { id: 'poster', imgUrl: '/static/banner/tea.webp' },
      goodsId: 2001, activeTime: SEASON, cDwonBgColor: '#2f6b4f', cDwonTxtColor: '#ffffff',
    },
    links: { linkComponent: { more: group(2), poster: toGoods(2001) } },
  },
  heading('收益'),
  { name: 'income', values: { styleMode: 1, bgImage: { mode: 1, sysColor: '#2f6b4f,#6fa98a' } } },
  heading('门店'),
  { name: 'storeHome' },
  heading('分类'),
  { name: 'ctegory', values: { styleMode: 1, line: 1, lineColor: '#2f6b4f' } },
  { name: 'ctegory', values: { styleMode: 2, lineColor: '#2f6b4f', actFontColor: '#2f6b4f', lineHeight: 40 } },
  { name: 'ctegory', values: { styleMode: 3, lineColor: '#2f6b4f', tabList: [{ linkInfo: { title: '喝杯茶', linkValue: '302' } }, { linkInfo: { title: '好器物', linkValue: '303' } }] } },
  heading('积分商品'),
  { name: 'pointGoodsList', values: { goodsConfig: { data: 2, group: { id: 9 }, type: 2, pagePadding: 8, containerPadding: 4 }, pointGrading: [{ values: { val1: 0, val2: 500 } }, { values: { val1: 500, val2: '' } }] } },
])
