/*
 * Builds the pages on which shoppers book a visit, reserve goods, enter a draw or apply as a
 * partner. Each page wraps a form whose `appointInfoId` comes from `FORM`, and `formType` sets the
 * kind: 1 for visits and the kiln opening, 2 for goods, 3 for draws and 4 for partners. Forms
 * about goods take their data from `goodsOf`, which runs while the module loads, so the goods have
 * to be available by then.
 */
import { detail, findGoods } from '../../goods'
import { picture } from '../../skus'
import { SEASON } from '../../time'
import { banner, design, pictures, reservation, title, toMerchantPage, toPage } from './design'

/** Reservations by the ids of their forms. */
export const FORM = { visit: 601, coffeeClass: 602, giftBoxDraw: 603, partners: 604, kiln: 605, bowl: 606, bowlDraw: 607 }

/** The goods that a form is about, and their kinds. */
export function goodsOf(id: number) {
  // The `!` only satisfies the type checker and tests nothing at run time, so pass only ids that
  // `findGoods` knows.
  const item = findGoods(id)!
  // `prodSkuKeys` is renamed because the reservation form carries it as `skuKeys`.
  const { prodSkuKeys: skuKeys, skuList } = detail(item)
  return { item, img: picture(item), skuKeys, skuList }
}

/**
 * A question shared by the visit and the coffee class. It holds `keyId` 1, so the questions that
 * follow it in a form start at 2.
 */
const NAME = { keyId: 1, configName: '称呼', configType: 1, configNameType: 0, status: 1, remark: '怎么称呼您' }

/**
 * `keyList` is saved as a JSON string, not as an array. The choices for the arrival time are one
 * string split by the full-width semicolon, and the agreement's HTML is stored with its angle
 * brackets escaped. The titles below the form serve as links to the other reservation pages, by
 * their numbers in `index.ts`.
 */
export const visit = design({ title: '预约到店', bgColor: '#f6f3ee' }, [
  banner([{ img: '/static/pages/wares.webp' }], { fillMode: '1' }),
  title('云起茶舍 · 杭州满觉陇', undefined, { type: 3 }),
  reservation({
    formType: 1, appointInfoId: FORM.visit,
    keyList: JSON.stringify([
      NAME,
      { keyId: 2, configName: '到店时间', configType: 2, configNameType: 0, status: 1, configVal: '周六上午；周六下午；周日上午；周日下午' },
    ]),
    agreementStatus: 1, agreementName: '到店须知', agreementContent: '&lt;p&gt;请提前 10 分钟到店，茶席保留 15 分钟。&lt;/p&gt;',
  }, { submitText: '预约到店' }),
  title('茶席体验 · 按时段预约', toPage('/pages/belong-to-mine/appointConfig?appointId=701'), { type: 2, spaceLineColor: '#2f6b4f' }),
  title('茶园参观 · 随到随看', toPage('/pages/belong-to-mine/appointConfig?appointId=702'), { type: 2, spaceLineColor: '#2f6b4f' }),
  title('手冲咖啡体验课', toMerchantPage(404), { type: 2, spaceLineColor: '#2f6b4f' }),
  title('四时礼盒 限量抽签', toMerchantPage(405), { type: 2, spaceLineColor: '#2f6b4f' }),
  title('柴烧开窑 报名观礼', toMerchantPage(407), { type: 2, spaceLineColor: '#2f6b4f' }),
  title('成为合作茶舍', toMerchantPage(406), { type: 2, spaceLineColor: '#2f6b4f' }),
])

/**
 * Looked up once, so the page's picture and its form describe the same goods.
 */
const coffee = goodsOf(9005)

/**
 * The form gets the goods' id, name and kinds, and runs from `SEASON[0]` to `SEASON[1]`.
 * `linkInfo` is a plain page link with `sysUrlId` added; the spread makes a new object.
 */
export const coffeeClass = design({ title: '手冲咖啡体验课', bgColor: '#f6f3ee' }, [
  pictures(1, [{ img: coffee.img }], { pagePadding: 0 }),
  reservation({
    formType: 2, appointInfoId: FORM.coffeeClass, prodId: coffee.item.id, prodName: coffee.item.name, skuKeys: coffee.skuKeys, skuList: coffee.skuList,
    startTime: SEASON[0], endTime: SEASON[1],
    keyList: JSON.stringify([NAME, { keyId: 2, configName: '收件地址', configType: 4, configNameType: 0, status: 1, remark: '课后寄咖啡豆' }]),
    linkInfo: { ...toPage('/pages/belong-to-mine/tipGoods/appointList'), sysUrlId: 9 },
  }, { submitText: '预约体验课' }),
])

/**
 * A draw's form names no goods and carries just its type and id, so the id is what ties it to the
 * rest of its data.
 */
export const giftBoxDraw = design({ title: '四时礼盒 限量抽签', bgColor: '#f5f1ea' }, [
  pictures(1, [{ img: '/static/pages/gift.webp' }], { pagePadding: 0 }),
  reservation({ formType: 3, appointInfoId: FORM.giftBoxDraw }, { submitText: '登记抽签' }),
])

/**
 * Shared by two pages: the kiln opening uses only the picture, the bowl reservation also the id,
 * name and kinds. It must stay above both, since they read it while the module loads.
 */
const bowl = goodsOf(9019)

/** Nothing is asked, and the agreement has no title. */
export const kiln = design({ title: '柴烧开窑', bgColor: '#f6f3ee' }, [
  pictures(1, [{ img: bowl.img }], { pagePadding: 0 }),
  reservation({ formType: 1, appointInfoId: FORM.kiln, agreementStatus: 1, agreementContent: '&lt;p&gt;开窑温度高，请听从师傅安排，儿童需家长陪同。&lt;/p&gt;' }, { submitText: '报名观礼' }),
  title('看中了盖碗？先预约', toMerchantPage(408), { type: 2, spaceLineColor: '#2f6b4f' }),
  title('也可以抽签', toMerchantPage(409), { type: 2, spaceLineColor: '#2f6b4f' }),
])

/** There is one kind of these goods. */
export const bowlOrder = design({ title: '预约盖碗', bgColor: '#f6f3ee' }, [
  pictures(1, [{ img: bowl.img }], { pagePadding: 0 }),
  reservation({ formType: 2, appointInfoId: FORM.bowl, prodId: bowl.item.id, prodName: bowl.item.name, skuList: bowl.skuList }, { submitText: '预约盖碗' }),
])

/**
 * The id is `FORM.bowlDraw` (607), not `FORM.bowl` (606), which belongs to the reservation of the
 * same goods.
 */
export const bowlDraw = design({ title: '盖碗抽签', bgColor: '#f6f3ee' }, [
  reservation({ formType: 3, appointInfoId: FORM.bowlDraw }, { submitText: '登记抽签' }),
])

/**
 * `tipTxt` goes with `submitText` into the widget's values, while the agreement belongs to the
 * form item in the link table.
 */
export const partners = design({ title: '成为合作茶舍', bgColor: '#f6f3ee' }, [
  pictures(1, [{ img: '/static/banner/tea.webp' }], { pagePadding: 0 }),
  reservation({
    formType: 4, appointInfoId: FORM.partners,
    agreementName: '合作须知', agreementContent: '&lt;p&gt;合作茶舍享批发价，首批进货不少于 3000 元。&lt;/p&gt;',
  }, { submitText: '提交申请', tipTxt: '一个工作日内回复，结果也会短信告诉您' }),
])
