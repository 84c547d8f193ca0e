import type { Id } from '@/lib/id'
import { jumpTo } from '@/navigation'
import { handOff } from './handOff'

export interface PreviewLine {
  prodId: Id
  skuId: Id
  num: number
  /** The activity that the goods are bought under, if any. */
  actList: { actId?: Id, actType: number }[]
  /** The bounds of the quantity; 0 or nothing where the shopper can't change it. */
  stepMin?: number
  stepMax?: number
  activeType?: number
  deliverySet?: number
  isIntraCityDelivery?: number
  isSelfPick?: number
  roomId?: Id
}

/** What the shopper is about to order, until the order is made. */
export interface PreviewOrder {
  goods: PreviewLine[]
  isCart: 0 | 1
  /** The group of buyers that the order joins. */
  groupId?: Id
  /** The coupon that was handed out with the goods. */
  couponSendId?: number
  ucId?: number
  shareUserId?: string
  /** Set where nothing is delivered. */
  deliveryType?: number | ''
  /** 1 when the quantities are part of the offer. */
  fixNum?: 1
}

const wanted = handOff<PreviewOrder>('previewOrderData')

/** Takes what the shopper wants to the page that confirms the order. */
export function previewOrder(order: PreviewOrder) {
  wanted.give(order)
  jumpTo('/pages/store-order/order-confirm')
}

export const readPreviewOrder = wanted.read
