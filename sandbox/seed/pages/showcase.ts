/*
 * Builds a page design that puts the widgets on show, one themed section after another. Small
 * helpers make sample pictures from a fixed list of goods, `parts` arranges them into sections,
 * and the default export adds a tab bar before the sections and a floating icon after them. The
 * bar takes its ids and labels from the sections themselves, so a new part gets its tab without
 * further work.
 */
import { banner, blank, container, design, pictures, searchBar, section, title, toMerchantPage, toPage, type Picture, type Widget } from './design'

const GOODS = ['cherry', 'baicha', 'teapot', 'honey', 'cookies', 'candle', 'bowls', 'blueberry', 'hongcha', 'oil', 'succulent', 'mug', 'giftbox']

/**
 * The number wraps round the list of 13 goods: 1 gives baicha, and 13 gives cherry again.
 */
const picture = (number: number): Picture =>
  ({ img: `/static/goods/${GOODS[number % GOODS.length]}-1.webp`, link: toPage('/pages/search/search') })
/**
 * Consecutive pictures beginning at `from`: `some(4, 5)` takes the numbers 5 to 8, which are
 * candle, bowls, blueberry and hongcha.
 */
const some = (count: number, from = 1) => Array.from({ length: count }, (_, index) => picture(from + index))
/**
 * A box is left, top, width and height as fractions of the picture, so these two areas are the
 * left half and the bottom right quarter.
 */
const withAreas = (number: number): Picture => ({
  ...picture(number),
  areas: [{ box: [0, 0, 0.5, 1], link: toPage('/pages/address/address-list') }, { box: [0.5, 0.5, 0.5, 0.5], link: toMerchantPage(301) }],
})

/**
 * The title has to stay the first child, because the tab bar below reads its label from
 * `children[0]`.
 */
const part = (id: string, name: string, widgets: Widget[]) => section(id, [title(name, undefined, { type: 2 }), ...widgets])

const parts = [
  part('banners', '轮播', [
    banner(some(4)),
    blank(12),
    banner(some(4, 5), { styleMode: '3' }),
    blank(12),
    banner(some(5, 9), { styleMode: '2', imagePadding: 8 }),
    blank(12),
    banner([withAreas(1), withAreas(2)], { linkMode: 2, fillMode: '1' }),
  ]),
  part('pictures', '图片', [
    ...[1, 2, 3, 4, 5, 6, 7, 8].flatMap(mode => [title(`布局 ${mode}`), pictures(mode, some(mode === 8 ? 4 : mode > 4 ? 3 : mode + 1, mode))]),
    title('布局 9'), pictures(9, [withAreas(3)]),
    title('布局 10'), pictures(10, [withAreas(4)], { height: 160 }),
  ]),
  part('articles', '文章', [
    { name: 'article', values: { addType: 2, selType: '1', showNum: 5, singleMode: 1, multMode: 1, picRadius: 1, isSearch: 1 } },
  ]),
  part('posts', '社区', [
    { name: 'bbsInfo' },
    { name: 'bbsContList', values: { styleType: 3, title: '大家都在晒', more: true, round: true, textBold: true, likes: true } },
    { name: 'bbsContList', values: { styleType: 1, round: true, label: true, views: true, likes: true } },
  ]),
  part('points', '会员', [{ name: 'myPoint', values: { pagePadding: 12 } }]),
  part('video', '视频', [
    { name: 'signVideo', values: { cover: picture(6).img, data: '/static/video/tea.mp4', autoplay: true, border: true, mPd: 24 } },
  ]),
  part('titles', '标题', [
    title('左对齐'), title('居中', undefined, { position: 'center', size: 'lg' }), title('两条横线之间', undefined, { type: 3 }),
    searchBar('搜索茶、菌子、蜂蜜'),
    container([title('容器里的标题'), pictures(2, some(2))]),
    { name: 'application' },
  ]),
]

/** Every widget in every layout, for those who build them. */
export default design({ title: '组件一览', bgColor: '#f5f6f8' }, [
  {
    name: 'elevatorTab',
    values: { modalType: 2, linkList: parts.map(({ id, children }) => ({ linkId: id, title: (children![0]!.values as { text: string }).text })) },
  },
  ...parts,
  { name: 'floatIcon', values: { icon: picture(9).img, pos: 2 } },
])
