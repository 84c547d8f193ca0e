import { yuanToCent } from '@/lib/money'
import { sum } from '@/lib/sum'
import type { Query } from '@/navigation'
import { readReturnGoods, type ReturnGoods } from '@/store/returnGoods'
import { isSent } from './choice'
import { SERVICE_TYPE } from './codes'

const RECEIVED = '已收到货'
export const GOODS_STATES = ['未收到货', RECEIVED]
/** The reason behind which the shopper writes their own. */
export const OTHER = '其他原因'

/** The goods that a request is about: an order's, or with a `type` those of a request that is being changed. */
export const goodsToReturn = ({ id, type }: Query) => readReturnGoods(`${type ? 'service' : 'order'} ${id}`)

/** Rows of the after-sale list tell of their goods in `prodStatus`. */
const areSent = (goods: ReturnGoods[]) => goods.every(({ prodStatus, status }) => isSent({ status: prodStatus || status }))

/** Only who keeps sent goods is asked whether they have arrived. */
export const asksForState = (goods: ReturnGoods[], applyType: number) => applyType === SERVICE_TYPE.refund && areSent(goods)

/** The platform's dictionary with the reasons that fit. */
export function reasonKey(goods: ReturnGoods[], applyType: number, expressText: string): string {
  if (applyType !== SERVICE_TYPE.refund) return 'ORDER_SERVICE_REASON_2'
  if (!areSent(goods)) return 'ORDER_SERVICE_REASON_1'
  return expressText === RECEIVED ? 'ORDER_SERVICE_REASON_3' : 'ORDER_SERVICE_REASON_4'
}

/** The most that can be asked for, in cents. */
export const most = (goods: ReturnGoods[], postage: number) => postage + sum(goods, ({ actualAmt = 0 }) => actualAmt)

/** What stands in the field after an input: no more than there is to get, in whole cents. */
export const withinMost = (typed: string, cents: number) => {
  const isTooMuch = typed !== '' && !(Number(yuanToCent(typed)) <= cents)
  return isTooMuch ? String(cents / 100) : typed.replace(/(\.\d\d).*/, '$1')
}
