/*
 * Translates an older gateway answer into the `Goods` that the rest of the feature reads. `hold`
 * first shapes the raw answer by `olderRecord`; then package activities and free shipping become
 * `salePromotions`, the flat coupons become one group, and type and freight are adjusted to the
 * template.
 */
import { ACTIVITY_TYPE } from '@/features/promotions'
import { Id } from '@/lib/id'
import { hold, maybe } from '@/lib/shape'
import { PRODUCT_TYPE } from '@/store/productType'
import { has } from '@/tenant/template'
import { fullRecord, isVirtual, offeredCoupon, type Goods } from './goods'
import { PROMOTION } from './promotions'

// Before 1.4 the gateway told in several places what the shopper gets besides the price.

const shipping = { actId: maybe(Id), title: '', detail: String }
/**
 * The later keys replace those of `fullRecord`: here coupons are a flat list, not yet grouped.
 */
const olderRecord = {
  ...fullRecord,
  couponList: [offeredCoupon],
  freeShipping: maybe(shipping),
  freightInfo: maybe({ ...shipping, freight: '0', detail: '' }),
}

/** The goods as the newer gateway would tell them. */
export function readOlderGoods(answer: unknown): Goods {
  const { freeShipping, couponList, ...goods } = hold(olderRecord, answer)
  const { actList, prodSpuKeys, prodType, customsAmt, freightInfo } = goods
  const free = has('freeShipping') ? freeShipping : freightInfo
  // The spread comes first so that the fields below win over it. Without `goodsFromAbroad`, goods
  // that aren't virtual get their type from the duty: a `customsAmt` of 300 gives `haitao`, 0
  // gives 1. No coupons give an empty list, not a group with nothing in it.
  return {
    ...goods,
    salePromotions: [
      ...actList.filter(({ actType }) => actType === ACTIVITY_TYPE.BUYOUT_PRICE).map(({ id, name, prodsList }) =>
        ({ type: PROMOTION.package, tag: '打包一口价', title: name, actId: id, data: prodsList })),
      ...free ? [{ type: PROMOTION.freeShipping, tag: '包邮', title: free.title, detail: free.detail, actId: free.actId, data: undefined }] : [],
    ],
    couponList: couponList.length ? [{ tag: '领券', coupons: couponList }] : [],
    // Customs codes are no parameters yet.
    prodSpuKeys: prodSpuKeys.filter(({ specName }) => !specName.includes('HS')),
    prodType: has('goodsFromAbroad') || isVirtual(goods) ? prodType : customsAmt ? PRODUCT_TYPE.haitao : 1,
    freightInfo: has('specWords') && freightInfo ? { ...freightInfo, freight: `￥${freightInfo.freight}元 -` } : freightInfo,
  }
}
