import { ACTIVITY_TYPE } from '@/features/promotions'
import type { Id } from '@/lib/id'
import { has } from '@/tenant/template'
import { isVirtual, type Goods, type GoodsCoupon } from './goods'
import { PROMOTION } from './promotions'

// Before 1.4 the gateway told in several places what the shopper gets besides the price.

interface Shipping { actId?: Id, title?: string, detail?: string }

export interface OlderGoods extends Omit<Goods, 'salePromotions' | 'couponList'> {
  couponList?: GoodsCoupon[]
  freeShipping?: Shipping
  freightInfo?: Goods['freightInfo'] & Shipping
}

const ABROAD = 3

/** The goods as the newer gateway would tell them. */
export function readOlderGoods({ freeShipping, couponList = [], ...goods }: OlderGoods): Goods {
  const { actList = [], prodSpuKeys, prodType, customsAmt, freightInfo } = goods
  const shipping = has('freeShipping') ? freeShipping : freightInfo
  return {
    ...goods,
    salePromotions: [
      ...actList.filter(({ actType }) => actType === ACTIVITY_TYPE.BUYOUT_PRICE).map(({ id, name, prodsList }) =>
        ({ type: PROMOTION.package, tag: '打包一口价', title: name, actId: id, data: prodsList })),
      ...shipping ? [{ type: PROMOTION.freeShipping, tag: '包邮', title: shipping.title ?? '', detail: shipping.detail, actId: shipping.actId }] : [],
    ],
    couponList: couponList.length ? [{ tag: '领券', coupons: couponList }] : [],
    // Customs codes are no parameters yet.
    prodSpuKeys: prodSpuKeys?.filter(({ specName }) => !specName.includes('HS')),
    prodType: has('goodsFromAbroad') || isVirtual(goods) ? prodType : customsAmt ? ABROAD : 1,
    freightInfo: has('specWords') && freightInfo ? { ...freightInfo, freight: `￥${freightInfo.freight ?? 0}元 -` } : freightInfo,
  }
}
