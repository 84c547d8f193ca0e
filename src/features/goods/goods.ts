import { coupon } from '@/features/coupons'
import { activity } from '@/features/promotions'
import { Id } from '@/lib/id'
import { asIs, byName, hold, maybe, type Held } from '@/lib/shape'
import { PRODUCT_TYPE } from '@/store/productType'

const sku = {
  id: Id,
  prodId: Id,
  /** The ids of its options' values, in their order, joined by ">". */
  specPath: '',
  skuName: '',
  /** What isn't counted is there. */
  stock: Infinity,
  sellPrice: 0,
  markingPrice: Number,
  /** Before the activity. */
  sellPriceOld: Number,
  /** What goods for points cost besides their points. */
  integralPrice: Number,
  integral: Number,
  url: String,
  /** The activity that the price belongs to. */
  actType: Number,
}
/** A value for every option, with its price and stock. Amounts are in cents. */
export interface Sku extends Held<typeof sku> {}

/** A value with the id of other goods leads there. */
const spec = { id: Id, specName: '', vals: [{ id: Id, specVal: '', prodId: maybe(Id) }] }
export interface Spec extends Held<typeof spec> {}

const banner = {
  bgImg: String,
  actTitle: String,
  priceRemark: String,
  /** 1 a countdown, 2 what the shopper saves. */
  saleRemarkType: Number,
  saleRemark: String,
}
/** How the merchant wants an activity's price to be shown. */
export interface BannerSettings extends Held<typeof banner> {}

const waitingGroup = { groupId: Id, merchantHead: '', userNickname: '', stillNeedNum: 0, endTime: '' }
export interface WaitingGroup extends Held<typeof waitingGroup> {}

export const promoted = [{ img: '', sellPrice: 0 }]

const goodsActivity = {
  ...activity,
  actId: maybe(Id),
  shareTitle: String,
  shareSubTitle: String,
  shareImage: String,
  isCanJoin: Boolean,
  /** Who may spend points on the goods. */
  userTypeRemark: String,
  /** 1 when points are taken between start and end only. */
  actRate: Number,
  actExplain: String,
  waitGroupList: [waitingGroup],
  payOrderCount: 0,
  /** 1 when the shopper may open no further group. */
  overOpenCount: Number,
  /** The goods of a package. */
  prodsList: promoted,
  act2Vo: { ...banner, limitCount: Number },
  act3Vo: { groupNum: 0, singlePayNum: Number },
  act11Vo: byName(asIs),
  act17Vo: { isCanJoin: Boolean, actRate: Number, userTypeRemark: String },
  act18Vo: { limitBuyNum: Number },
  act20Vo: banner,
  /** Before 1.4, of a live room. */
  act22Vo: banner,
  act24Vo: banner,
}
export interface GoodsActivity extends Held<typeof goodsActivity> {}

/** The id by which the gateway wants an activity named. */
export const actIdOf = ({ actId, id }: Pick<GoodsActivity, 'actId' | 'id'>) => actId ?? id

/** What the shopper gets besides the price: `type` 21 free shipping, 17 points, 18 a package price, 12 gifts, 6 a coupon. */
const promotion = {
  type: 0,
  tag: '',
  title: '',
  /** More than the title says. */
  detail: String,
  actId: maybe(Id),
  /** Goods or a coupon, as the type says. */
  data: asIs,
}
export interface Promotion extends Held<typeof promotion> {}

export const offeredCoupon = {
  ...coupon,
  couponId: Id,
  /** 0 when the shopper has it already. */
  receiveStatus: Number,
}

export const pack = {
  /** The goods that it is about. */
  prodId: Id,
  actId: Id,
  actName: '',
  mainImg: '',
  minPrice: 0,
  saving: 0,
}
/** Goods that are cheaper together. Amounts are in cents. */
export interface Package extends Held<typeof pack> {}

export const fullRecord = {
  id: Id,
  name: '',
  masterImgUrl: '',
  prodImgs: [{ url: '' }],
  prodVideoUrl: '',
  prodVideoPageUrl: '',
  description: '',
  usp: '',
  prodTags: [{ tagName: '' }],
  shareDescription: '',
  prodCode: '',
  prodType: 1,
  saleType: 1,
  stock: Infinity,
  /** Set while the goods are announced but not on sale. */
  advanceStatus: 0,
  advanceTime: '',
  /** 1 for points or money, 2 for points only. */
  integralSaleType: 0,
  leastBuyNumber: 0,
  limitBuyRemark: '',
  minPriceSku: maybe(sku),
  skuList: [sku],
  actMinPriceSku: maybe(sku),
  actSkuList: [sku],
  prodSkuKeys: [spec],
  prodSpuKeys: [spec],
  /** The first one is the activity that the goods are shown under. */
  actList: [goodsActivity],
  salePromotions: [promotion],
  couponList: [{ tag: '', coupons: [offeredCoupon] }],
  freightInfo: maybe({ freight: '0', title: '', detail: '' }),
  prodServices: [{ serviceName: '', descript: '' }],
  delivery: { deliverySet: Number, isIntraCityDelivery: Number, isSelfPick: Number },
  matchBuyProdList: [pack],
  liveRoomIds: [''],
  /** The estimated tax on goods from abroad. */
  customsAmt: 0,
  isVipRatio: 0,
  /** In one template before 1.4: how many of them the shopper has in the cart. */
  cartNum: 0,
  /** What an agent earns who shares the goods. */
  prodProfitMinPrice: 0,
  prodProfitMaxPrice: 0,
  sellPrice: 0,
  initSalesVolume: 0,
  totalSalesVolume: 0,
  sizeLevelAvg: 0,
  detailReminderList: [{ avatar: '', remark: '' }],
}
/** Goods as their own page shows them. */
export interface Goods extends Held<typeof fullRecord> {}

export const readGoods = (answer: unknown): Goods => hold(fullRecord, answer)

export const SALE_TYPE = { normal: 1, preSale: 2, booking: 3, preheat: 4, lottery: 6 } as const

export const isVirtual = ({ prodType }: Pick<Goods, 'prodType'>) => prodType === PRODUCT_TYPE.virtual
export const isForPointsAlone = ({ integralSaleType }: Goods) => integralSaleType === 2
