import { Id } from '@/lib/id'
import { personal } from '@/lib/personal'
import { maybe, type Held } from '@/lib/shape'
import { jumpTo } from '@/navigation'
import { handOff } from './handOff'

const line = {
  prodId: Id,
  skuId: Id,
  num: 1,
  /** The activities that the goods are bought under, if any. */
  actList: [{ actId: maybe(Id), actType: 0 }],
  /** The bounds of the quantity, where it has any. */
  stepMin: Number,
  stepMax: Number,
  activeType: Number,
  deliverySet: Number,
  isIntraCityDelivery: Number,
  isSelfPick: Number,
  roomId: String,
}
export interface PreviewLine extends Held<typeof line> {}

const order = {
  goods: [line],
  /** 1 where the goods come from the cart. */
  isCart: 0,
  /** The group of buyers that the order joins. */
  groupId: maybe(Id),
  /** The coupon that was handed out with the goods. */
  couponSendId: maybe(Id),
  ucId: maybe(Id),
  shareUserId: String,
  /** The address that the shopper has picked. */
  addressId: maybe(Id),
  /** Set where nothing is delivered. */
  deliveryType: Number,
  /** 1 when the quantities are part of the offer. */
  fixNum: Number,
}
/** What the shopper is about to order, until the order is made. */
export interface PreviewOrder extends Held<typeof order> {}

const wanted = handOff('previewOrderData', order)

/** The address that the shopper picked for their last order. While the app runs, the next one starts with it. */
const lastPicked = personal((): Id | undefined => undefined)

/** Takes what the shopper wants to the page that confirms the order. */
export function previewOrder(order: PreviewOrder) {
  wanted.give({ addressId: lastPicked.value, ...order })
  jumpTo('/pages/store-order/order-confirm')
}

export const readPreviewOrder = wanted.read

/** Keeps what the shopper has changed of it. */
export function keepPreviewOrder(order: PreviewOrder) {
  lastPicked.value = order.addressId
  wanted.give(order)
}
