/*
 * Runs the points lottery: shows a turntable, draws a prize against points, and turns won goods
 * into an order. A draw adds a record to the member's wins, and that list also serves as the daily
 * counter and the prize history. Prizes other than goods are settled during the draw, while goods
 * stay at status 0 until receiveAward is called with the recordId that the draw returned. Wins
 * that are not blanks also go to the shop's public winners list.
 */
import { book } from '../accounts'
import { earnPoints, pointsOf, type Win } from '../belongings'
import { caller, type Call, type Endpoints } from '../call'
import { takeCoupon } from '../coupons'
import type { Member } from '../members'
import { lineOf } from '../pricing'
import { pageOf, Refusal } from '../protocol'
import { coupons } from '../seed/coupons'
import { PRIZE, turntables, winners } from '../seed/turntables'

const DRAWS_A_DAY = 10

/**
 * The id in the path is a string and turntables have numeric ids, hence Number.
 */
const find = ({ params }: Call) => {
  const turntable = turntables.find(({ id }) => id === Number(params.id))
  if (!turntable) throw new Refusal('200404', '活动不存在或已结束')
  return turntable
}

const today = () => new Date().toDateString()
/**
 * Counts by calendar day, not by the last 24 hours. Blanks count as well, because doLottery
 * records them in wins too.
 */
const drawsToday = ({ wins }: Member) => wins.filter(({ createTime }) => new Date(createTime).toDateString() === today()).length

/** What comes by itself is there at once; goods wait for an address. */
function hand(member: Member, { prizeType, prizeValue, worth }: typeof turntables[number]['prizeList'][number]) {
  // Goods and blanks match none of these branches, so nothing is handed over for them here.
  if (prizeType === PRIZE.points) earnPoints(member, worth, '抽奖获得')
  if (prizeType === PRIZE.coupon) takeCoupon(member, coupons[0]!)
  if (prizeType === PRIZE.money) book(member, 3, worth, '奖励', prizeValue)
}

export default {
  'GET /api/point/turntableDetail/{id}': call => {
    // Looked up by token so that guests can see the turntable too; they are shown the full 10
    // draws.
    const member = call.shop.members.byToken(call.headers.token)
    const { info, prizeList } = find(call)
    return { info, prizeList, lotteryCount: DRAWS_A_DAY - (member ? drawsToday(member) : 0), backLevelJson: '', backUserJson: '' }
  },
  'GET /api/point/getListOfWinners/{id}': ({ shop }) => ({ list: [...shop.winners, ...winners] }),
  'POST /api/point/doLottery/{id}': call => {
    const member = caller(call)
    const { prizeList, info } = find(call)
    // Both refusals stand before the first change, so a refused draw costs no points and leaves no
    // record.
    if (drawsToday(member) >= DRAWS_A_DAY) throw new Refusal('200022', '今天的抽奖次数用完了')
    if (pointsOf(member) < info.point) throw new Refusal('200023', '积分不足，去做任务攒一攒吧')
    // A prize id set in shop.nextPrize decides the draw. If this turntable has no such prize, all
    // its entries are equally likely, blanks included.
    const prize = prizeList.find(({ id }) => id === call.shop.nextPrize) ?? prizeList[Math.floor(Math.random() * prizeList.length)]!
    earnPoints(member, -info.point, '积分抽奖')
    const win: Win = { id: Date.now(), prodId: prize.prodId, prizeValue: prize.prizeValue, createTime: Date.now(), status: prize.prizeType === PRIZE.goods ? 0 : 1, isNothing: prize.prizeType === PRIZE.none }
    member.wins.unshift(win)
    hand(member, prize)
    // Masks the middle of the number before publishing it: 13800138000 becomes 138****8000.
    if (!win.isNothing) call.shop.winners.unshift({ mobile: member.mobile.replace(/(\d{3})\d{4}/, '$1****'), prizeValue: win.prizeValue, createTime: win.createTime })
    return { prize: { id: prize.id, recordId: win.id } }
  },
  'GET /api/point/turntableOrderList/{page}/{pageSize}': call => {
    const { page, pageSize } = call.params
    // Pages count from 0 here and from 1 in pageOf, so page 0 of the request asks for page 1.
    return pageOf(caller(call).wins.filter(({ isNothing }) => !isNothing), { page: Number(page) + 1, pageSize })
  },
  'POST /api/point/receiveAward': call => {
    const member = caller(call)
    const { recordId, skuId, addressId } = call.data
    // Matches only a win still at status 0, so claiming the same record again ends in the refusal
    // below.
    const win = member.wins.find(({ id, status }) => id === Number(recordId) && !status)
    const address = member.addresses.find(({ id }) => id === Number(addressId))
    const [line] = lineOf({ skuId, num: 1 })
    if (!win) throw new Refusal('200024', '奖品已领取')
    if (!address || line?.item.id !== Number(win.prodId)) throw new Refusal('200025', '请选择规格和地址')
    // Set once all checks have passed, so a claim with a wrong address or sku can be repeated.
    win.status = 1
    // The prize enters the orders as already paid, with payTime set and less equal to the full
    // price.
    member.orders.unshift({
      orderId: `${Date.now()}${member.userId.slice(-2)}`, lines: [{ ...line, id: Date.now() % 1e9 }], total: line.price, less: line.price, deliveryAmt: 0, deliveryType: 3,
      address, remark: '抽奖奖品', step: 'toSend', times: { createTime: Date.now(), payTime: Date.now() },
    })
  },
} satisfies Endpoints
