import { Id } from '@/lib/id'
import { maybe, type Held } from '@/lib/shape'

/** Amounts are in cents. */
const line = {
  /** Of the line; its goods have an id of their own. */
  id: Id,
  logo: '',
  name: '',
  skuName: '',
  /** 1 not sent, 2 sent, 3 received, 4 completed. */
  status: 0,
  /** 1 marks a gift. */
  isGive: 0,
  /** The price of one piece. */
  productAmt: 0,
  /** The points paid for all pieces together. */
  integralAmt: 0,
  num: 1,
}
export interface OrderGoods extends Held<typeof line> {}

/** An order as lists show it. */
export const orderRecord = {
  orderId: '',
  /** -1 is none that the app knows. */
  status: -1,
  deliveryStatus: 0,
  deliveryType: 0,
  isComment: Boolean,
  isInvoice: false,
  orderType: 0,
  /** How far the prescription of an order of medicine is. */
  newStatus: Number,
  amt: 0,
  /** When an unpaid order is cancelled, and when a sent one counts as received. */
  unpayCloseTime: Number,
  getTime: Number,
  goods: [line],
}
export interface OrderRecord extends Held<typeof orderRecord> {}

const detailLine = {
  ...line,
  prodId: maybe(Id),
  skuId: maybe(Id),
  /** What was paid for the line. */
  actualAmt: 0,
  /** 1 when the merchant has given the money back by hand. */
  isDirect: 0,
  /** How far the shopper's request for money back is. */
  serviceStatus: 0,
  isComment: false,
}
export interface DetailGoods extends Held<typeof detailLine> {}

/** An order on its own page. */
export const orderDetail = {
  order: {
    orderId: '',
    status: -1,
    deliveryStatus: 0,
    newStatus: Number,
    orderType: 0,
    prodType: 0,
    actualAmt: Number,
    deliveryAmt: 0,
    customsAmt: 0,
    customsPreferentialAmt: 0,
    payId: '',
    payType: '',
    createTime: '',
    payTime: '',
    sendTime: '',
    receiveTime: '',
    isComment: false,
    /** 1 while a person still looks at the payment. */
    expressStatus: 0,
    /** 1 when the postage is never given back. */
    isPostage: 0,
  },
  goods: [detailLine],
  address: maybe({ receiveName: '', receiveMobile: '', receiveAddress: '', deliveryType: 0, receiveAppointedTime: '' }),
  helpActList: [{ actName: '', discountAmt: 0 }],
  invoices: [{ name: '', url: '' }],
}
export interface OrderDetail extends Held<typeof orderDetail> {}

export const parcel = {
  expressIndex: 0,
  expressName: '',
  expressNo: '',
  /** As orders are delivered: 3 by express, the only way with news. */
  expressType: 0,
  goodInfo: { goodsImg: '', goodsName: '', goodsNum: 0 },
  /** The latest news first. */
  expressResult: { deliverystatus: '', list: [{ status: '', time: '' }], updateTime: '' },
}
export interface Parcel extends Held<typeof parcel> {}

/** A group of people who buy together. */
export const groupInfo = {
  goods: [{ ...line, prodId: Id }],
  shopGroupInf: { groupId: Id, groupStatus: '', needNum: 0, payNum: 0, endTime: '', actId: Id },
  /** Pictures of those who have joined. */
  list: [''],
  /** The shopper is one of them. */
  isScrabble: false,
  isLeader: false,
  marketShareConfig: { shareTitle: '', shareSubTitle: '', actEndTime: '' },
}
export interface GroupInfo extends Held<typeof groupInfo> {}

export const groupOrder = { orderId: '', needNum: 0, groupStatus: '', goods: [line] }
export interface GroupOrder extends Held<typeof groupOrder> {}
