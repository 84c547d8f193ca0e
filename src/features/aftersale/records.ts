import { Id } from '@/lib/id'
import { maybe, type Held } from '@/lib/shape'

/** A request for money back in the list of requests, with its goods. Amounts are in cents. */
export const serviceRow = {
  orderServiceId: '',
  /** 1 the money back, 2 the goods too. */
  serviceType: 0,
  serviceAmt: 0,
  status: 0,
  logOpType: 0,
  refundStatus: 0,
  /** When the step that it waits for runs out, in milliseconds. */
  autoTime: 0,
  /** Of the order's line. */
  id: maybe(Id),
  logo: '',
  name: '',
  skuName: '',
  num: 1,
  actualAmt: Number,
  prodStatus: 0,
}
export interface ServiceRow extends Held<typeof serviceRow> {}

/** What somebody said with a step, by the kind of step. */
const details = {
  serviceType: 0,
  reason: '',
  serviceAmt: 0,
  buyerRemark: '',
  /** Pictures of the shopper's, and the merchant's one. */
  pic1: '',
  pic2: '',
  pic3: '',
  pic: '',
  linkman: '',
  contact: '',
  address: '',
  remark: '',
  failReason: '',
  sellerRemark: '',
  expressName: '',
  expressNo: '',
  amt: 0,
}

export const service = {
  serInfo: {
    orderServiceId: '',
    status: 0,
    serviceType: 0,
    serviceAmt: 0,
    autoTime: 0,
    modifyTime: '',
    reason: '',
    expressText: '',
    buyerRemark: '',
    /** Why the merchant refused. */
    failReason: '',
    sellerRemark: '',
    /** The last line of its order, with which the postage comes back. */
    isLast: false,
  },
  refundInfo: [{ refundAmt: 0, refundStatus: 0, refundPic: '', createTime: '', modifyTime: '' }],
  /** Tells where the money goes. */
  payInfo: { payType: '' },
  /** What happened, the newest first. */
  logList: [{ opType: 0, opParam: details }],
  /** Where the goods go back to, and where a courier fetches them. */
  deliveryInfo: { linkman: '', contact: '', address: '', remark: '', expressNo: '', senderName: '', senderTel: '', senderAddress: '' },
  orderInf: { status: 0, deliveryAmt: 0 },
  cfg: { isPickUp: false },
}
export interface ServiceRecord extends Held<typeof service> {}

/** Between whom goods travel back: the shopper, as the order had them, and the merchant. */
export const returnPlaces = {
  orderProductId: maybe(Id),
  receiveName: '',
  receiveMobile: '',
  receiveAddress: '',
  sellerManName: '',
  sellerManMobile: '',
  sellerManAddress: '',
}

export const negotiation = { opType: 0, opTime: '', opUserName: '', opParam: details }
export interface Negotiation extends Held<typeof negotiation> {}
