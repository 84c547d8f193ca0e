import type { Coupon } from '@/features/coupons'
import type { Terms } from '@/features/promotions'
import type { Id } from '@/lib/id'

/** A value for every option, with its price and stock. Amounts are in cents. */
export interface Sku {
  id: number
  prodId: number
  /** The ids of its options' values, in their order, joined by ">". */
  specPath: string
  skuName: string
  stock: number
  sellPrice: number
  markingPrice?: number
  /** Before the activity. */
  sellPriceOld?: number
  /** What goods for points cost besides their points. */
  integralPrice?: number
  integral?: number
  url?: string
  /** The activity that the price belongs to. */
  actType?: number
}

export interface Spec {
  id: number
  specName: string
  /** A value with the id of other goods leads there. */
  vals: { id: number, specVal: string, prodId?: number }[]
}

export interface GoodsActivity extends Terms {
  id: number
  actId?: number
  name: string
  /** 1 running, 0 not started. */
  status: number
  actStartTime: string
  actEndTime: string
  /** The server's time when it answered. */
  currentDate: string
  shareTitle?: string
  shareSubTitle?: string
  shareImage?: string
  isCanJoin?: boolean | number
  /** Who may spend points on the goods. */
  userTypeRemark?: string
  /** 1 when points are taken between start and end only. */
  actRate?: number
  actExplain?: string
  waitGroupList?: WaitingGroup[]
  payOrderCount?: number
  /** 1 when the shopper may open no further group. */
  overOpenCount?: number
  /** The goods of a package. */
  prodsList?: PromotedGoods[]
  act2Vo?: BannerSettings & { limitCount?: number }
  act3Vo?: { groupNum?: number, singlePayNum?: number }
  act17Vo?: { actRate?: number, userTypeRemark?: string }
  act18Vo?: { limitBuyNum?: number }
  act20Vo?: BannerSettings
  /** Before 1.4, of a live room. */
  act22Vo?: BannerSettings
  act24Vo?: BannerSettings
}

/** The id by which the gateway wants an activity named. */
export const actIdOf = ({ actId, id }: Pick<GoodsActivity, 'actId' | 'id'>) => actId ?? id

/** How the merchant wants an activity's price to be shown. */
export interface BannerSettings {
  bgImg?: string
  actTitle?: string
  priceRemark?: string
  /** 1 a countdown, 2 what the shopper saves. */
  saleRemarkType?: number | string
  saleRemark?: string
}

export interface WaitingGroup {
  groupId: Id
  merchantHead: string
  userNickname: string
  stillNeedNum: number
  endTime: string
}

/** What the shopper gets besides the price: `type` 21 free shipping, 17 points, 18 a package price, 12 gifts, 6 a coupon. */
export interface Promotion {
  type: number
  tag: string
  title: string
  /** More than the title says. */
  detail?: string
  actId?: Id
  data?: PromotedGoods[] | { couponSendId: number, ucId: number }
}
export interface PromotedGoods { img: string, sellPrice: number }

export type GoodsCoupon = Coupon & {
  couponId: Id
  /** 0 when the shopper has it already. */
  receiveStatus?: number
}
export interface CouponGroup { tag: string, coupons: GoodsCoupon[] }

/** Goods as their own page shows them. */
export interface Goods {
  id: number
  name: string
  masterImgUrl: string
  prodImgs?: { url: string }[]
  prodVideoUrl?: string
  prodVideoPageUrl?: string
  description?: string
  usp?: string
  prodTags?: { tagName: string }[]
  shareDescription?: string
  prodCode?: string
  /** 2 virtual goods, 3 from abroad. */
  prodType: number
  saleType: number
  stock: number
  /** Set while the goods are announced but not on sale. */
  advanceStatus?: number
  advanceTime?: string
  /** 1 for points or money, 2 for points only. */
  integralSaleType?: number
  leastBuyNumber?: number
  limitBuyRemark?: string
  minPriceSku?: Sku
  skuList?: Sku[]
  actMinPriceSku?: Sku
  actSkuList?: Sku[]
  prodSkuKeys?: Spec[]
  prodSpuKeys?: Spec[]
  /** The first one is the activity that the goods are shown under. */
  actList?: GoodsActivity[]
  salePromotions?: Promotion[]
  couponList?: CouponGroup[]
  freightInfo?: { freight?: string, title?: string, detail?: string }
  prodServices?: { serviceName: string, descript: string }[]
  delivery?: { deliverySet?: number, isIntraCityDelivery?: number, isSelfPick?: number }
  matchBuyProdList?: Package[]
  liveRoomIds?: Id[]
  /** The estimated tax on goods from abroad. */
  customsAmt?: number
  isVipRatio?: number
  /** In one template before 1.4: how many of them the shopper has in the cart. */
  cartNum?: number
  /** What an agent earns who shares the goods. */
  prodProfitMinPrice?: number
  prodProfitMaxPrice?: number
  sellPrice?: number
  initSalesVolume?: number
  totalSalesVolume?: number
  sizeLevelAvg?: number
  detailReminderList?: { avatar: string, remark: string }[]
}

export const SALE_TYPE = { normal: 1, preSale: 2, booking: 3, preheat: 4, lottery: 6 } as const

export const isVirtual = ({ prodType }: Pick<Goods, 'prodType'>) => prodType === 2

/** Goods that are cheaper together. Amounts are in cents. */
export interface Package {
  /** The goods that it is about. */
  prodId: Id
  actId: Id
  actName: string
  mainImg: string
  minPrice: number
  saving: number
}
