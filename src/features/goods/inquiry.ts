/*
 * Opens a customer service chat with a product card, whose price is worded for the activity that
 * the goods are shown under.
 */
import { ACTIVITY_TYPE } from '@/features/promotions'
import { launchServer } from '@/features/service'
import { centToYuan } from '@/lib/money'
import type { Goods, GoodsActivity } from './goods'
import { pointsText, priceUnder } from './prices'

/** Asks customer service about goods, which they see with their price. */
export function askAboutGoods(goods: Goods, activity: GoodsActivity | undefined, url: string) {
  const price = priceUnder(goods, activity)
  // Points carry the currency sign only when money is due besides: 1000 cents and 500 points read
  // ￥10+500积分, points alone 500积分.
  const cost = activity?.actType === ACTIVITY_TYPE.POINTS ? (price.integralPrice ? '￥' : '') + pointsText(price) : `￥${centToYuan(price.sellPrice)}`
  launchServer({ product: { title: goods.name, image: goods.masterImgUrl, url, price: cost } })
}
