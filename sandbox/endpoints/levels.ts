/*
 * Lists the member levels, explains how to reach one and opens orders to buy one. Prices come from
 * the level's sellList, a JSON text with an amount for each number of months. Both buying handlers
 * look up a price there and leave the order to the function below, which stores it as unpaid and
 * doesn't change the member's level.
 */
import { caller, type Call, type Endpoints } from '../call'
import { Refusal } from '../protocol'
import { levels } from '../seed/levels'

/** Buying a level gives its growth value to who lacks it. */
function order(call: Call, months: number, price: number) {
  const { levelOrders, userId } = caller(call)
  // The time in milliseconds and the last two characters of the userId make up the number.
  const orderId = `L${Date.now()}${userId.slice(-2)}`
  // The price is in yuan and the amount in hundredths. Rounding is needed because 19.9 * 100 gives
  // 1989.9999999999998, which becomes 1990.
  levelOrders.unshift({ orderId, levelCode: String(call.data.toLevelCode), months, amount: Math.round(price * 100), isPaid: false })
  return { orderId, payType: '' }
}

/**
 * Codes are compared as text, so 3 and '3' find the same level; an unknown code ends the request
 * with a refusal.
 */
const find = (levelCode: unknown) => {
  const level = levels.find(level => level.levelCode === String(levelCode))
  if (!level) throw new Refusal('200404', '等级不存在')
  return level
}

const YEAR = 12
const yearly = (levelCode: unknown) => {
  const options: { amt: number, month: number }[] = JSON.parse(find(levelCode).sellList || '[]')
  // Gives 0 when the level isn't sold by the year, which the page of ways takes as a sign to leave
  // out payment.
  return options.find(({ month }) => month === YEAR)?.amt ?? 0
}

/** Levels that are bought, applied for or earned. */
export default {
  'POST /userCenter/app/getOemUserLevelList': () => ({
    oemUserLevelList: levels.map(({ levelCode, levelName }) => ({ levelId: `10${levelCode}`, levelCode, levelName, levelType: 1, imgPath: `/static/member/level-${levelCode}.webp` })),
  }),
  'POST /userCenter/app/getMerchantUserLevelInfo': call => {
    const { levelCode, levelName, membershipValue, vipPrivilegeText } = find(call.data.levelCode)
    // Growth alone decides, and each way shows the same status.
    const isReached = caller(call).growth >= membershipValue
    const way = (upgradeType: string, upgradeName: string, upgradeTip: string, upgradeHtml: string, picture: string) => ({
      upgradeType, upgradeName, upgradeTip, upgradeHtml, upgradeLogo: `/static/green/common/integral_task_${picture}.png`, upgradeStatus: isReached ? '1' : '0', oemProductId: `90${levelCode}`,
    })
    // For level 2 the first way asks for 6 friends. Payment and spending appear only when their
    // amount isn't 0; spreading an empty array leaves no gap in the list.
    return {
      upgradeCondition: '任意一种',
      upgradeList: [
        way('0', '推荐好友', `${Number(levelCode) * 3}位`, '好友注册成功后计数\r\n一年内有效', 'recommend'),
        ...yearly(levelCode) ? [way('1', '付费开通', `${yearly(levelCode)}元/年`, '支付后立即生效', 'recharge')] : [],
        ...membershipValue ? [way('2', '储值消费', `满${membershipValue}元`, '用储值余额购物累计', 'consumption')] : [],
        way('3', '在线申请', '团长专享', '提交后三个工作日内答复', 'material'),
      ],
      userLevelConfigText: `<h3>${levelName}权益</h3>${vipPrivilegeText}`,
    }
  },
  'POST /oemUserLevelOrder/api/createOemUserLevelOrder': call => order(call, YEAR, yearly(call.data.toLevelCode)),
  'POST /oemUserLevelOrder/api/createOemUserLevelOrderV2': call => {
    const options: { amt: number, month: number }[] = JSON.parse(find(call.data.toLevelCode).sellList || '[]')
    const option = options.find(({ month }) => month === Number(call.data.month))
    // The months must match an option on sale exactly, so the price comes from the level and not
    // from the request.
    if (!option) throw new Refusal('200026', '该权限已下架')
    return order(call, option.month, option.amt)
  },
  'POST /api/onlineApplication/saveOnlineApplicationOrder': call => { caller(call) },
} satisfies Endpoints
