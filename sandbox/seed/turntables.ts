/**
 * Sets up two prize draws and a list of their recent winners. Both draws hold the same `prizeList`
 * array, so a change to it shows in both, and the winners take their prize texts from it by
 * position.
 */
const GOODS = 3

/**
 * `worth` depends on the type: an amount of points, cents for money, or the id of the goods, which
 * is then repeated as `prodId`.
 */
const prize = (id: number, prizeType: number, prizeValue: string, picture: string, worth = 0) =>
  ({ id, prizeType, prizeValue, prizePic: `/static/prize/${picture}.svg`, prodId: prizeType === GOODS ? worth : '', worth })

/** What a prize can be: points, a coupon, goods, money for the balance (in cents), or nothing. */
export const PRIZE = { points: 1, coupon: 2, goods: GOODS, money: 4, none: 6 }

const prizeList = [
  prize(1, PRIZE.points, '50积分', 'coins', 50),
  prize(2, PRIZE.coupon, '满减券一张', 'coupon'),
  prize(3, PRIZE.goods, '茉莉龙珠', 'tea', 2003),
  prize(4, PRIZE.none, '谢谢参与', 'thanks'),
  prize(5, PRIZE.money, '2元红包', 'redbag', 200),
  prize(6, PRIZE.points, '200积分', 'gift', 200),
  prize(7, PRIZE.goods, '秦岭土蜂蜜', 'honey', 3007),
  prize(8, PRIZE.none, '下次好运', 'leaf'),
]

const turntable = (id: number, pageClass: number, name: string) => ({
  id,
  prizeList,
  info: {
    name, pageClass, title: `${name}：来试试手气`, shareName: '每天都有好茶和积分', coverPic: '/static/pages/gift.webp', backgroundPic: '',
    point: 100, numType: 2, timeType: 1, isShow: 1,
    explain: '<p>1. 每次抽奖消耗100积分，每天可抽10次。</p><p>2. 积分、红包和优惠券即时到账；实物奖品请在中奖记录里填写地址领取。</p><p>3. 奖品以页面展示为准。</p>',
  },
})

/** A grid and a wheel with the same prizes. */
export const turntables = [turntable(16, 2, '山野好运'), turntable(17, 1, '四时转盘')]

/**
 * The numbers are positions in `prizeList`, not prize ids: the second winner's 4 picks the fifth
 * prize, 2元红包. Each win lies two hours before the previous one, counted from when the module
 * loads.
 */
export const winners = ['138****2046', '159****8813', '186****0927', '135****6620', '177****3108', '139****5571', '152****7790', '188****4432']
  .map((mobile, index) => ({ mobile, prizeValue: prizeList[[0, 4, 6, 1, 0, 2, 5, 4][index]!]!.prizeValue, createTime: Date.now() - (index + 1) * 7_200_000 }))
