import { Id } from '@/lib/id'
import { maybe, readAs, type Held } from '@/lib/shape'
import { pageOf } from '@/store/pages'

const card = {
  prodId: Id,
  /** What older lists have in place of `prodId`. */
  id: Id,
  name: '',
  img: '',
  sellPrice: 0,
  marketPrice: Number,
  actTagPrice: Number,
  /** What members of the shopper's company pay. */
  insidePrice: Number,
  actTagList: [{ id: Id, type: 0, name: '' }],
  /** The activity under which the list shows the goods. */
  actId: maybe(Id),
  actType: Number,
  prodType: Number,
  /** -1 goods for points, 1 goods of a live room. */
  cardType: Number,
  isSellOut: Boolean,
  stock: Number,
  salesVolume: Number,
  /** What an agent earns on one of them, at least and at most. */
  prodProfitMinPrice: Number,
  prodProfitMaxPrice: Number,
  /** A picture that lies over the goods' own. */
  masterImgMarking: String,
  /** The selling point, in a line. */
  usp: String,
  /** The points that goods for points cost, besides their price. */
  integralPrice: Number,
  extraData: { yongjin: Number },
}

/** Goods as every list shows them. Amounts are in cents. */
export interface GoodsRecord extends Omit<Held<typeof card>, 'id' | 'extraData'> {
  /** What sharing goods of a live room earns. */
  commission?: number
  /** 0 keeps the gateway from picking an activity when their page opens. */
  selectAct?: 0
  /** Set on goods of another shop's page template: they can be looked at, not used. */
  tempOemId?: string
}

export function goodsRecord(answer: unknown): GoodsRecord | undefined {
  const held = readAs(card, answer)
  if (!held) return undefined
  const { id, extraData, ...goods } = held
  return { ...goods, prodId: goods.prodId || id, commission: extraData.yongjin }
}

/** The shape of a page of goods. */
export const listedGoods = { ...pageOf(goodsRecord), extData: { title: String, userGroupName: String } }
export interface ListedGoods extends Held<typeof listedGoods> {}
