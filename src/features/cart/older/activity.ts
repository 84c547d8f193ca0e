import { ACTIVITY_TYPE, DISCOUNT_TYPE, LEVEL_TRIGGER_TYPE } from '@/features/promotions'
import { Id } from '@/lib/id'
import { asIs, byName, hold, readAs, type Held } from '@/lib/shape'
import { has } from '@/tenant/template'

const gift = { id: Id, prodId: Id, skuId: Id, skuName: '', prodName: '', img: '', num: 0, price: 0, stock: Infinity }
/** What a level gives; it bears the level's id. `num` are the pieces each time, `stock` those left to give, where that is known. */
export interface Gift extends Held<typeof gift> {}

const settings = {
  disType: '',
  timeType: '',
  /** One level may stand in the settings themselves. */
  term: 0,
  dis: 0,
  termJson: [{ ...gift, term: 0, dis: 0, isGive: false, giveNum: Infinity, nowNum: 0 }],
  prodList: [gift],
  isCoupon: false,
  limitCount: 0,
  pieceQuantity: 0,
  totalAmount: 0,
}
type Settings = Held<typeof settings>

type Kind = 'none' | 'limited' | 'member' | 'live' | 'internal' | 'reduction' | 'discount' | 'gift' | 'package'

/** What an activity does in a cart whose phone words and checks it. */
export interface ActivityType {
  kind: Kind
  name: string
  /** The activity's code, as the gateway wants it back. */
  code: number
  takesCoupons: boolean
  /** Whether thresholds count cents or pieces. */
  by?: 'price' | 'count'
  /** Levels count for every multiple of their threshold. */
  isRepeated: boolean
  /** Thresholds and what they bring: cents off, or for a discount the part taken off. */
  levels: { id: Id, term: number, dis: number }[]
  gifts: Gift[]
  /** The most pieces of one SKU. */
  limit: number
  /** So many pieces for so many cents. */
  offer?: { pieceQuantity: number, totalAmount: number }
}

const { TIME_LIMITED, DISCOUNT, GIVE, INTERNAL, VIP, BUYOUT_PRICE, LIVE } = ACTIVITY_TYPE

const KIND: Record<number, [Kind, name: string]> = {
  [TIME_LIMITED]: ['limited', '限时购'],
  [GIVE]: ['gift', '满赠'],
  [INTERNAL]: ['internal', '企业购'],
  [VIP]: ['member', '会员'],
  [BUYOUT_PRICE]: ['package', '打包一口价'],
  [LIVE]: ['live', '直播'],
}

const NO_EFFECT: ActivityType =
  { kind: 'none', name: '', code: 0, takesCoupons: false, isRepeated: false, levels: [], gifts: [], limit: Infinity }

const byId = (a: { id: Id }, b: { id: Id }) => Number(a.id > b.id) - Number(a.id < b.id)

/** Gifts have a list of their own; the levels of reductions and discounts may bring some along. */
function giftsOf(kind: Kind, { termJson, prodList }: Settings) {
  if (kind !== 'gift') return termJson.filter(({ isGive }) => isGive)
  return prodList.toSorted(byId).map(gift => {
    const level = termJson.find(({ id }) => id === gift.id)
    return level ? { ...gift, stock: level.giveNum - level.nowNum } : gift
  })
}

function kindOfDiscount(disType: string): typeof KIND[number] {
  const isPart = disType === DISCOUNT_TYPE.discountByPrice || disType === DISCOUNT_TYPE.discountByCount
  return isPart ? ['discount', '满折'] : ['reduction', '满减']
}

/** What nobody knows has no effect on the cart. */
export function readType(code: number, answer: unknown): ActivityType {
  if (code === VIP && !has('memberSales') || code === LIVE && !has('livePrices')) return NO_EFFECT
  const own = hold(settings, answer)
  const known = code === DISCOUNT ? kindOfDiscount(own.disType) : KIND[code]
  if (!known) return NO_EFFECT
  const [kind, name] = known
  const { disType, timeType, term, dis, termJson, pieceQuantity, totalAmount } = own

  const type = { ...NO_EFFECT, kind, name, code }
  if (kind === 'package') return totalAmount ? { ...type, offer: { pieceQuantity, totalAmount } } : type
  const takesCoupons = own.isCoupon
  if (kind === 'limited' || kind === 'member' || kind === 'live') return { ...type, takesCoupons, limit: own.limitCount || Infinity }
  return {
    ...type,
    takesCoupons,
    by: disType === DISCOUNT_TYPE.reductionByCount || disType === DISCOUNT_TYPE.discountByCount ? 'count' : 'price',
    isRepeated: timeType === LEVEL_TRIGGER_TYPE.ALL,
    levels: term ? [{ id: 1, term, dis }] : termJson.toSorted(byId),
    gifts: giftsOf(kind, own),
  }
}

/** An activity of the cart's goods. */
export interface CartActivity { id: Id, name: string, type: ActivityType }

/** Reads one of the cart's activities; those that don't run now don't count. */
export function readActivity(answer: unknown): CartActivity | undefined {
  const { id, name, status, actType } = hold({ id: Id, name: '', status: 0, actType: 0 }, answer)
  if (status !== 1 || Number(id) <= 0) return undefined
  const own = readAs(byName(asIs), answer)?.[`act${actType}Vo`]
  return { id, name, type: own ? readType(actType, own) : NO_EFFECT }
}

/** Goods of one activity stand together in the cart, but for those that only have a price of their own. */
export const bringsTogether = ({ kind }: ActivityType) => !['limited', 'member', 'none'].includes(kind)

/** A company's price stands alone; others go with a member's price and that of a limited purchase. */
export const allowsOtherPrices = ({ kind }: ActivityType) => kind !== 'internal'
