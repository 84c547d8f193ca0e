import { request } from '@/gateway'
import { Id } from '@/lib/id'
import { maybe, type Held } from '@/lib/shape'
import { visitFields } from '@/statistics'
import { has } from '@/tenant/template'

/** An offer that goods can be bought under. Amounts are in cents, here and in all that follows. */
const promotion = {
  actId: Id,
  actType: 0,
  name: '',
  /** Whether coupons go with it, as the price calculation wants to hear it. */
  isCoupon: '0',
  choose: false,
  sellPrice: Number,
}

/** Why there are few of some goods or none, as `prodStatus` says. */
export const SUPPLY = { scarce: 1, withdrawn: 2, none: 3 } as const

const row = {
  /** The SKU, by which calls name the row. */
  id: Id,
  /** By this one reductions name it. */
  skuId: maybe(Id),
  prodId: Id,
  prodName: '',
  url: '',
  skuName: '',
  sellPrice: 0,
  /** The price when the goods came into the cart. */
  addCartPrice: 0,
  num: 1,
  /** Whether it is sold out `prodStatus` says. */
  stock: Infinity,
  /** Codes of the ways in which the goods can reach the shopper. */
  deliveryType: [0],
  /** The activity under which they came into the cart. */
  addActType: 0,
  addActId: Id,
  prodStatus: 0,
  customsAmt: 0,
  saleList: [promotion],
  actTypeName: [''],
  isVipRatio: 0,
}
export interface CartRow extends Held<typeof row> {
  /** The most pieces that the activity allows, where the phone has to see to it. */
  limit?: number
}

const tag = { label: '', title: '', actId: Id }
export interface CartGroup {
  /** The activity that brings the goods together, if any. A sale in a live room has no page of its own. */
  tag: Held<typeof tag> & { isLive?: boolean }
  groupTip: string
  goods: CartRow[]
}
export interface CartContents { skuList: CartGroup[], couponNumber: number }

export const fetchCart = (): Promise<CartContents> =>
  request('GET /api/shop/cartList4', { holds: { skuList: [{ tag, groupTip: '', goods: [row] }], couponNumber: 0 } })

const priceItem = {
  /** 2 is all that is taken off, 3 what remains to pay. */
  type: 0,
  actLabel: '',
  actReduceAmt: 0,
  detail: maybe({ actTitle: '', actReduceAmt: 0, remark: '', skuIds: [Id] }),
}
/** A line of the sum, and what made it. */
export interface PriceItem extends Held<typeof priceItem> {}

export const prices = {
  /** Free postage: `pass` 0 while something is missing to it. */
  preferential: { title: '', pass: Number, tempId: Id, detail: '' },
  /** The coupon that the prices are reckoned with. */
  couponSendId: maybe(Id),
  ucId: maybe(Id),
  /** What each row costs after all discounts. */
  goods: [{ skuId: Id, amt: 0, num: 1 }],
  /** How far each activity's goods have come. */
  actList: [{ actId: Id, groupTip: maybe('') }],
  helpActList: [priceItem],
}
export interface CartPrices extends Held<typeof prices> {}

export const calcPrices = (calcList: object[]) => request('POST /api/shop/calcPrice4', { holds: prices, data: { calcList } })

export const saveQuantity = (id: Id, num: number) => request('PUT /api/shop/cartOperation/{num}/{id}', { params: { num, id } })

export const deleteRows = (ids: Id[]) => request('DELETE /api/shop/cartOperation/{ids}', { params: { ids: ids.join() } })

interface Addition { num: number, skuId: Id, productId: Id, actId: Id, actType?: number, amt?: number }

/** `amt` is the price of one piece. */
export const addToCart = (goods: Addition) => request('POST /api/shop/addCartCheck', { data: { ...goods, ...visitFields() } })

/** Moves a row to another promotion; its quantity stays. */
export const changePromotion = ({ actType = 0, ...row }: Omit<Addition, 'num'>) =>
  addToCart({ num: 0, ...row, ...has('cartActType') && { actType } })
