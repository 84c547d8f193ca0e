/*
 * Makes the activities that have their own page. Each entry is a function, so its times are worked
 * out from the clock at every call and an activity never runs out while the program stays up.
 * `campaign` finds one by its id.
 */
import { DAY, moment } from '../time'

const running = (days: number) => ({ status: 1, actStartTime: moment(Date.now() - DAY), actEndTime: moment(Date.now() + days * DAY), pageType: '1', isCoupon: '1' })

/** What so many pieces bring, as long as it lasts. */
export const GIFTS = [
  { id: 1, term: 2, giveNum: 200, nowNum: 87, prodId: 6002, skuId: 600200, prodName: '手作陶杯', skuName: '米白', img: '/static/goods/mug-1.webp', num: 1, remark: '颜色随机' },
  { id: 2, term: 4, giveNum: 50, nowNum: 50, prodId: 6001, skuId: 600100, prodName: '玻璃茶壶', skuName: '600ml', img: '/static/goods/teapot-1.webp', num: 1, remark: '' },
]

/** So many snacks for so many cents. */
export const PACKAGE = { totalAmount: 9900, pieceQuantity: 3 }

/** Activities with a page of their own, and the category whose goods they are about. */
export const campaigns = {
  // The terms and the gifts are JSON inside strings, so a reader has to parse them a second time.
  // The same `id` ties a term to its gift: 1 asks for two pieces and brings the cup.
  gifts: () => ({
    id: 112, actType: 12, category: 2, name: '喝好茶送好礼', ...running(9),
    act12Vo: {
      disType: '2', timeType: '1',
      termJson: JSON.stringify(GIFTS.map(({ id, term, giveNum, nowNum }) => ({ id, term, giveNum, nowNum }))),
      prodList: JSON.stringify(GIFTS),
    },
  }),
  package: () => ({ id: 118, actType: 18, category: 4, name: '零食任选', ...running(5), act18Vo: PACKAGE }),
  company: () => ({ id: 113, actType: 13, category: 6, name: '企业购', ...running(30) }),
  newcomers: () => ({
    id: 120, actType: 20, category: 1, name: '新人鲜果专场', ...running(30), isCanJoin: true,
    shareTitle: '新人第一箱水果，特价尝鲜', shareSubTitle: '产地直发', shareImage: '/static/pages/share.webp',
    act20Vo: { activeImage: '/static/banner/cherry.webp', activeRuleText: '&lt;p&gt;从未下过单的新朋友可享，每人限购一件。&lt;/p&gt;' },
  }),
}

/**
 * Ids may come as text: '118' finds the snacks. An unknown id gives undefined.
 */
export const campaign = (id: unknown) => Object.values(campaigns).map(make => make()).find(found => found.id === Number(id))
