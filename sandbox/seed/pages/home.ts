/*
 * Lays out the shop's front page from top to bottom: search, banner, categories, coupons, a
 * countdown, themed goods and suggestions. The order of the array is the order of the component
 * list, with blanks as spacing between blocks. Most links come from the helpers in `design.ts`,
 * while the countdown and the themes are written by hand and bring their own link tables.
 */
import { categories } from '../categories'
import { banner, blank, design, goods, iconNav, pictures, searchBar, title, toGoods, toMerchantPage, toPage } from './design'

/**
 * Leads to a group of goods. Group numbers and category numbers are passed to different pages, so
 * `group(5)` and `category(5)` aren't interchangeable.
 */
const group = (id: number) => toPage(`/pages/goods/group-goods-list?id=${id}`)
/**
 * Used for the icon row, where one category id gives both this link and the icon: id 3 needs
 * `/static/category/3.webp` to exist.
 */
const category = (id: number) => toPage(`/pages/goods/category-goods-list?id=${id}`)

/**
 * In the handwritten widgets, link keys must equal the ids in the values: `more` for the
 * countdown, `spring` and `single` for the themes. The countdown names group 7 twice, once for the
 * goods it shows and once for its link, so change both to point it at another group.
 */
export default design({ title: '山野集 · 好东西来自山里', bgColor: '#f5f6f8', shareDesc: '春茶、鲜果、粮油和手作器物，从产地直接到家', shareIcon: '/static/pages/share.webp' }, [
  searchBar('搜樱桃、龙井、挂耳咖啡'),
  banner([
    { img: '/static/banner/cherry.webp', link: toGoods(1006) },
    { img: '/static/banner/tea.webp', link: toMerchantPage(401) },
    { img: '/static/banner/kitchen.webp', link: group(5) },
    { img: '/static/banner/lamp.webp', link: toGoods(7006) },
  ]),
  blank(12),
  iconNav(categories.map(({ id, name }) => ({ title: name, img: `/static/category/${id}.webp`, link: category(id) })), { position: '4' }),
  blank(16),
  { name: 'coupon', values: { addType: 2, showNum: 6, layoutMode: 4, styleType: 1 } },
  blank(12),
  {
    name: 'actCountdown',
    values: {
      styleType: 1, mTit: { type: 1, value: '今日限时购' }, sTit: { type: 1, value: '看看全部' }, isRepeat: 1,
      activeTime: ['2026-01-01 00:00:00', '2026-12-31 23:59:59'], goods: { type: 2, groupId: 7 }, link: { id: 'more' }, interval: 3,
      mBgcolor: '#ffffff',
    },
    links: { linkComponent: { more: group(7) } },
  },
  blank(12),
  pictures(5, [
    { img: '/static/pages/tile-tea.webp', link: toMerchantPage(401) },
    { img: '/static/pages/tile-kitchen.webp', link: group(5) },
    { img: '/static/pages/tile-home.webp', link: group(6) },
  ]),
  title('今日鲜到', group(1), { type: 2, size: 'lg' }),
  goods({ group: 1 }, { type: 5, showNum: 10 }),
  blank(12),
  {
    name: 'themeGoods',
    values: {
      styleType: 2, mBgcolor: '#ffffff',
      dataList: [
        { id: 'spring', mTit: '春茶上新', sTit: '明前头采，茶农直寄', poster: { id: 'spring', imgUrl: '/static/pages/tile-tea.webp' }, gType: 2, groupId: 2, num: 6 },
        { id: 'single', mTit: '一人食', sTit: '一个人也要好好吃饭', poster: { id: 'single', imgUrl: '/static/pages/tile-kitchen.webp' }, gType: 2, groupId: 3, num: 6 },
      ],
    },
    links: { linkComponent: { spring: toMerchantPage(401), single: group(3) } },
  },
  title('猜你喜欢', undefined, { type: 3 }),
  goods('liked', { type: 2 }),
])
