import { activitiesOf, TAGS } from './goods'
import { activities, REDUCTION } from './seed/activities'
import { campaigns, GIFTS, PACKAGE } from './seed/campaigns'
import type { Seed } from './seed/goods'
import { cheapest, offered, skusOf, type Sku } from './skus'

/** All that goods can be bought under. */
export const offers = { ...activities, ...campaigns }
type OfferName = keyof typeof offers

/** A line of a purchase, with what one piece costs. Amounts in cents. */
export interface Line {
  item: Seed
  sku: Sku
  num: number
  price: number
  under?: OfferName
  /** Set for a price that the page of the goods or a package has promised; no coupon goes with it. */
  isPromised?: boolean
  /** Points that one piece costs besides. */
  points?: number
}

const isAbout = (name: keyof typeof campaigns, { category }: Seed) => campaigns[name]().category === Math.floor(category / 100)

/** Prices for some shoppers alone, as a share of the usual one. Goods have them for who comes for them. */
const RESERVED = { newcomers: 0.7, company: 0.8 }
const reserved = Object.keys(RESERVED) as (keyof typeof RESERVED)[]

const tags: Record<OfferName, string> = { ...TAGS, gifts: '满赠', package: '99元任选3件', newcomers: '新人专享', company: '企业购' }

/** What the cart offers. Groups are joined on the page of the goods alone. */
export const offersFor = (item: Seed): OfferName[] => [
  ...activitiesOf(item).filter(name => name !== 'group'),
  ...(['gifts', 'package'] as const).filter(name => isAbout(name, item)),
]

/** The offer that the shopper has chosen for the goods. */
export const chosenOffer = (item: Seed, actId: unknown) =>
  [...offersFor(item), ...reserved.filter(name => isAbout(name, item))].find(name => offers[name]().id === Number(actId))

export const priceUnder = (item: Seed, sku: Pick<Sku, 'sellPrice'>, under?: OfferName) => offered(item, sku,
  under === 'newcomers' || under === 'company' ? Math.round(item.price * RESERVED[under]) : under === 'group' || under === 'sale' ? item[under] : undefined)

/** What the goods' records say to those who come for one of their offers: no other counts. */
export function withOffer(item: Seed, actId: unknown) {
  const name = chosenOffer(item, actId)
  if (!name) return {}
  const offer = offers[name]()
  const { id, actType } = offer
  const actSkuList = skusOf(item).map(sku => ({ ...sku, sellPrice: priceUnder(item, sku, name), actType }))
  const actMinPriceSku = cheapest(actSkuList)
  const { sellPrice } = actMinPriceSku
  return {
    actList: [{ ...offer, actId: id }], actTagList: [{ id, type: actType, name: tags[name] }], actId: id, actType,
    sellPrice, actTagPrice: sellPrice, insidePrice: sellPrice, actSkuList, actMinPriceSku,
  }
}

const yuan = (cents: number) => String(cents / 100)
const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)
const prices = (lines: Line[]) => lines.flatMap(({ price, num }) => Array<number>(num).fill(price)).sort((a, b) => b - a)

/** How far goods have come in an offer: what is off, and what is missing to more. */
interface Progress { label: string, title: string, tip: string, levelId: number, isMet: boolean, missing: number, off: number, gift?: typeof GIFTS[number] }

const reckon = {
  reduction(lines: Line[]): Progress {
    const missing = Math.max(0, REDUCTION.term - sum(prices(lines)))
    const tip = missing ? `再买${yuan(missing)}元可减30元` : '已减30元'
    return { label: '满减', title: '满200元减30元', tip, levelId: REDUCTION.id, isMet: !missing, missing, off: missing ? 0 : REDUCTION.dis }
  },
  gifts(lines: Line[]): Progress {
    const count = prices(lines).length
    const left = GIFTS.filter(({ giveNum, nowNum }) => giveNum > nowNum)
    const reached = left.findLast(({ term }) => count >= term)
    const next = left.find(({ term }) => count < term)
    const missing = next ? next.term - count : 0
    const tip = [reached && `已满${reached.term}件赠送${reached.prodName}`, next && `再买${missing}件可获赠${next.prodName}`].filter(Boolean).join('/')
    return { label: '满赠', title: offers.gifts().name, tip, levelId: (reached ?? next!).id, isMet: !!reached, missing, off: 0, gift: reached }
  },
  /** The dearest goods go into the packages. */
  package(lines: Line[]): Progress {
    const { pieceQuantity, totalAmount } = PACKAGE
    const all = prices(lines)
    const packages = Math.floor(all.length / pieceQuantity)
    const missing = packages ? 0 : pieceQuantity - all.length
    const tip = `${missing ? `再买${missing}件` : `已满${pieceQuantity}件`}，下单立享【${yuan(totalAmount)}元任选${pieceQuantity}件】`
    const off = Math.max(0, sum(all.slice(0, packages * pieceQuantity)) - packages * totalAmount)
    return { label: '打包一口价', title: offers.package().name, tip, levelId: 0, isMet: !missing, missing, off }
  },
}

/** The offers under which the lines stand that take something off or give something, each with its lines. */
export const progressOf = (lines: Line[]) => (['reduction', 'gifts', 'package'] as const).flatMap(name => {
  const own = lines.filter(({ under }) => under === name)
  return own.length ? [{ actId: offers[name]().id, lines: own, ...reckon[name](own) }] : []
})

export const offOf = (lines: Line[]) => sum(progressOf(lines).map(({ off }) => off))
