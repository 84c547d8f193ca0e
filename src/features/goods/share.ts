import { miniProgramCode, pageLink } from '@/builder/share'
import { GOODS_PAGE } from '@/features/catalogue'
import { ACTIVITY_TYPE } from '@/features/promotions'
import type { Id } from '@/lib/id'
import { centToYuan } from '@/lib/money'
import { makeQuery } from '@/navigation'
import { has } from '@/tenant/template'
import { isForPointsAlone, type Goods, type GoodsActivity } from './goods'
import { pointsText, priceUnder } from './prices'

const PATH = GOODS_PAGE.slice(1)

/** Whom a purchase through shared goods is credited to. */
export interface Sharing {
  prodId: Id
  actId?: Id
  actType?: number
  roomId?: string
  /** The shopper's own id; empty for a guest. */
  suid: string
  channelCode?: string
  /** 1 when the channel stands alone. */
  isChannelUser?: number
}

const isAlone = ({ channelCode, isChannelUser }: Sharing) => !!channelCode && isChannelUser === 1

export const shareQuery = (sharing: Sharing) => makeQuery(!has('shortShareNames') ? { id: String(sharing.prodId), shareUserId: sharing.suid } : {
  id: String(sharing.prodId),
  ...has('sharedActivity') && { actId: String(sharing.actId || '') },
  ...has('livePrices') && { room_id: sharing.roomId ?? '' },
  ...sharing.channelCode && { chl: sharing.channelCode },
  ...!isAlone(sharing) && { suid: sharing.suid },
}).slice(1)

export const sharePath = (sharing: Sharing) => `/${PATH}?${shareQuery(sharing)}`

export const shareLink = (sharing: Sharing) => pageLink(sharePath(sharing))

/** What the mini program's code carries. It has little room, so every name is one letter. */
export function codeScene(sharing: Sharing) {
  const { prodId, actId, actType, roomId, suid, channelCode, isChannelUser } = sharing
  if (!has('shortShareNames')) return makeQuery({ id: String(prodId), suid }).slice(1)
  const person = isAlone(sharing) ? '' : suid
  return makeQuery({
    G: String(prodId),
    ...person && { ...has('sharedActivity') && { A: String(actId || '') }, U: person },
    ...roomId && { R: roomId },
    ...channelCode && (actType !== ACTIVITY_TYPE.LIVE || isChannelUser === 1) && { C: channelCode },
  }).slice(1)
}

export const codePicture = (sharing: Sharing) => miniProgramCode(PATH, codeScene(sharing))

const LABEL: Record<number, string> = {
  2: '限时购', 3: '拼团', 11: '满减', 12: '满赠', 15: '会员折扣', 17: '积分兑换', 18: '打包一口价', 20: '新人专享', 22: '直播价',
}

const EARLIER_LABEL: Record<number, string> = { ...LABEL, 2: '限时价', 3: '团购价', 11: '活动价', 12: '优惠价', 13: '企业购' }

function labelOf({ isVipRatio }: Goods, actType: number, hasMemberPrice: boolean): string | undefined {
  const member = has('firstWords') ? '会员价' : '会员折扣'
  if (has('earlierWords')) return isVipRatio && actType !== ACTIVITY_TYPE.POINTS ? member : EARLIER_LABEL[actType]
  return actType ? LABEL[actType] : hasMemberPrice ? member : undefined
}

/** The poster goes to all, so it doesn't tell what companies pay; of goods for members it names what others pay. */
function priceIn(goods: Goods, activity: GoodsActivity | undefined, hasMemberPrice: boolean) {
  if (activity && activity.actType !== ACTIVITY_TYPE.INTERNAL) return priceUnder(goods, activity).sellPrice
  return !activity && hasMemberPrice ? goods.minPriceSku?.markingPrice : goods.minPriceSku?.sellPrice
}

/** What the goods cost, as their poster says it: ￥59起（限时购）. */
export function posterPrice(goods: Goods, activity?: GoodsActivity, hasMemberPrice = false): string {
  const price = priceUnder(goods, activity)
  const from = price.isFrom && !isForPointsAlone(goods) ? '起' : ''
  const label = labelOf(goods, activity?.actType ?? 0, hasMemberPrice)
  const tail = from + (label ? `（${label}）` : '')
  if (activity?.actType === ACTIVITY_TYPE.POINTS) return (price.integralPrice ? '￥' : '') + pointsText(price) + tail
  return `￥${centToYuan(priceIn(goods, activity, hasMemberPrice))}${tail}`
}
