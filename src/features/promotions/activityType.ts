import { readJson } from '@/lib/json'
import { has } from '@/tenant/template'
import { ACTIVITY_TYPE, DISCOUNT_TYPE, LEVEL_TRIGGER_TYPE } from './codes'

/** A threshold of an activity and what it brings: cents off, or for a discount the part taken off. */
interface ActivityLevel { id: number, triggerValue: number, discount: number }

/** What a level gives; it bears the level's id. */
export interface ActivityGift {
  id: number
  productId: number
  skuId: number
  skuName: string
  name: string
  url: string
  /** How many pieces, each time. */
  num: number
  price: number
  /** How many are left to give. */
  stock: number
}

type ActivityKind = 'none' | 'limited' | 'member' | 'live' | 'internal' | 'reduction' | 'discount' | 'gift' | 'package'

/** What an activity does in the cart of templates before 1.4, where the phone words and checks it. */
export interface ActivityType {
  kind: ActivityKind
  name: string
  /** The activity's code, as the gateway wants it back. */
  rawType: number
  couponSupported: boolean
  /** Whether thresholds count cents or pieces. */
  by?: 'price' | 'count'
  /** Levels count for every multiple of their threshold. */
  isRepeated: boolean
  levels: ActivityLevel[]
  gifts: ActivityGift[]
  /** The most pieces of one SKU. */
  limit: number
  /** So many pieces for so many cents. */
  term?: { pieceQuantity: number, totalAmount: number }
}

type Field = number | string | null | undefined
type Settings = Record<string, Field>

const { TIME_LIMITED, DISCOUNT, GIVE, INTERNAL, VIP, BUYOUT_PRICE, LIVE } = ACTIVITY_TYPE

const KIND: Record<number, [ActivityKind, name: string]> = {
  [TIME_LIMITED]: ['limited', '限时购'],
  [GIVE]: ['gift', '满赠'],
  [INTERNAL]: ['internal', '企业购'],
  [VIP]: ['member', '会员'],
  [BUYOUT_PRICE]: ['package', '打包一口价'],
  [LIVE]: ['live', '直播'],
}

const NO_ACTIVITY: ActivityType =
  { kind: 'none', name: '', rawType: 0, couponSupported: false, isRepeated: false, levels: [], gifts: [], limit: Infinity }

const number = (value: Field) => Number(value) || 0
const text = (value: Field) => String(value ?? '')
const byId = (a: Settings, b: Settings) => number(a.id) - number(b.id)

/** One level may stand in the settings themselves; several come as JSON text. */
const levelsOf = ({ term, dis, termJson }: Settings): Settings[] =>
  term ? [{ id: 1, term, dis }] : readJson<Settings[]>(text(termJson), []).sort(byId)

const readGift = (gift: Settings, level?: Settings): ActivityGift => ({
  id: number(gift.id), productId: number(gift.prodId), skuId: number(gift.skuId), skuName: text(gift.skuName),
  name: text(gift.prodName), url: text(gift.img), num: number(gift.num), price: number(gift.price),
  stock: level ? number(level.giveNum) - number(level.nowNum) : number(gift.stock),
})

/** Gifts have a list of their own; the levels of reductions and discounts may bring some along. */
function giftsOf(kind: ActivityKind, settings: Settings, levels: Settings[]) {
  if (kind !== 'gift') return levels.filter(({ isGive }) => number(isGive)).map(level => readGift(level))
  return readJson<Settings[]>(text(settings.prodList), []).sort(byId)
    .map(gift => readGift(gift, levels.find(({ id }) => number(id) === number(gift.id))))
}

function discountKind(disType: string): typeof KIND[number] {
  const isPart = disType === DISCOUNT_TYPE.discountByPrice || disType === DISCOUNT_TYPE.discountByCount
  return isPart ? ['discount', '满折'] : ['reduction', '满减']
}

/** The type of an activity, by its code and its settings. What nobody knows has no effect on the cart. */
export function getActivityTypeFrom(actType: number, settings: Settings): ActivityType {
  if (actType === VIP && !has('memberSales') || actType === LIVE && !has('livePrices')) return NO_ACTIVITY
  const disType = text(settings.disType)
  const known = actType === DISCOUNT ? discountKind(disType) : KIND[actType]
  if (!known) return NO_ACTIVITY
  const [kind, name] = known

  const type = { ...NO_ACTIVITY, kind, name, rawType: actType }
  if (kind === 'package') {
    const [pieceQuantity, totalAmount] = [number(settings.pieceQuantity), number(settings.totalAmount)]
    return totalAmount ? { ...type, term: { pieceQuantity, totalAmount } } : type
  }
  const couponSupported = !!number(settings.isCoupon)
  if (kind === 'limited' || kind === 'member' || kind === 'live') return { ...type, couponSupported, limit: number(settings.limitCount) || Infinity }

  const levels = levelsOf(settings)
  return {
    ...type,
    couponSupported,
    by: disType === DISCOUNT_TYPE.reductionByCount || disType === DISCOUNT_TYPE.discountByCount ? 'count' : 'price',
    isRepeated: text(settings.timeType) === LEVEL_TRIGGER_TYPE.ALL,
    levels: levels.map(({ id, term, dis }) => ({ id: number(id), triggerValue: Number(term), discount: number(dis) })),
    gifts: giftsOf(kind, settings, levels),
  }
}

/** An activity of the cart's goods. */
export interface Activity { id: number, name: string, type: ActivityType }

interface GatewayActivity { id?: Field, actType?: number, name?: string, status?: Field, [terms: string]: unknown }

/** Reads one of the cart's activities; those that don't run now don't count. */
export function readActivity(activity?: GatewayActivity): Activity | undefined {
  const id = number(activity?.id)
  if (!activity || number(activity.status) !== 1 || id <= 0) return undefined
  const { actType = 0, name = '' } = activity
  const settings = activity[`act${actType}Vo`] as Settings | undefined
  return { id, name, type: settings ? getActivityTypeFrom(actType, settings) : NO_ACTIVITY }
}
