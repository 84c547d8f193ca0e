/*
 * Designs a page about spring teas: a tab bar, a picture with two links, a timed sale of one tea,
 * and then lists of goods by kind. The bar finds its targets by id, so each `linkId` has to equal
 * the id of a section or container further down. `teas` sets that id for three of them, and the
 * container with the teaware gets its own by being spread into a new object.
 */
import { SEASON } from '../../time'
import { container, design, goods, pictures, section, title, toGoods, toPage } from './design'

/**
 * The category serves just the link in the title, while `ids` decides what is listed. Green and
 * scented teas both link to category 201, yet each shows its own two goods.
 */
const teas = (id: string, name: string, color: string, category: number, ids: number[]) => section(id, [
  title(name, toPage(`/pages/goods/category-goods-list?id=${category}`), { type: 2, spaceLineColor: color }),
  goods({ ids }, { type: 2 }),
])

/** A page that links lead to: the year's first teas, with a bar that leads from one to the next. */
export default design({ title: '春茶上新', bgColor: '#eef4e8', shareDesc: '明前头采，喝到今年的第一口春天', shareIcon: '/static/goods/longjing-1.webp' }, [
  {
    name: 'elevatorTab',
    values: {
      modalType: 2, activeColor: '#2f6b4f',
      linkList: [{ linkId: 'green', title: '绿茶' }, { linkId: 'red', title: '红茶' }, { linkId: 'scented', title: '花茶' }, { linkId: 'ware', title: '茶具' }],
    },
  },
  // The picture's two halves lead to two teas.
  pictures(9, [{
    img: '/static/banner/tea.webp',
    areas: [{ box: [0, 0, 0.5, 1], link: toPage('/pages/goods/group-goods-list?id=2') }, { box: [0.5, 0, 0.5, 1], link: toGoods(2001) }],
  }], { pagePadding: 0 }),
  {
    name: 'appointmentSale',
    values: {
      title: '头采龙井 限量开售', showBtnTxt: 1, btnInfo: { id: 'rule', linkInfo: { title: '购买须知' } }, poster: { id: 'poster', imgUrl: '/static/goods/longjing-1.webp' },
      goodsId: 2001, activeTime: SEASON, cDwonBgColor: '#2f6b4f', cDwonTxtColor: '#ffffff',
    },
    links: { linkComponent: { rule: toPage('/pages/article/article-detail?id=1'), poster: toGoods(2001) } },
  },
  teas('green', '绿茶 · 一口鲜', '#2f6b4f', 201, [2001, 2002]),
  teas('red', '红茶 · 一壶暖', '#a4442e', 202, [2004, 2005]),
  teas('scented', '花茶 · 一室香', '#d79b2b', 201, [2003, 2006]),
  { ...container([title('配一把好壶', undefined, { type: 3 }), goods({ ids: [6001, 6004, 6002] }, { type: 6, showCart: 0 })]), id: 'ware' },
])
