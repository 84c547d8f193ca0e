import { earnPoints, type Belongings } from '../belongings'
import { caller, checkSms } from '../members'
import { dueOf, type Order } from '../orders'
import { Refusal, type Call, type Endpoints } from '../protocol'

/** The orders that one payment is for; its number joins theirs. */
const ordersOf = (call: Call, orderNo: unknown): Order[] => {
  const orders = caller(call).orders.filter(({ orderId }) => String(orderNo).split(',').includes(orderId))
  if (!orders.length) throw new Refusal('200404', '订单不存在')
  return orders
}

const sum = (orders: Order[]) => orders.reduce((total, order) => total + dueOf(order), 0)

function pay(member: Belongings, orders: Order[]) {
  for (const order of orders.filter(({ step }) => step === 'toPay')) Object.assign(order, { step: 'toSend', times: { ...order.times, payTime: Date.now() } })
  member.growth += Math.floor(sum(orders) / 100)
  earnPoints(member, Math.floor(sum(orders) / 100), '购物返积分')
}

const STORED_VALUE = '3'

const way = (payType: string, payTypeName: string, logo: string, availableBalance?: number) => ({ payType, payTypeName, logo: `/static/pay/${logo}.svg`, availableBalance })

export default {
  'POST /api/unifiedOrder/getUnifiedPayOrder/:orderNo': call => {
    const amount = sum(ordersOf(call, call.params.orderNo))
    return {
      orderId: call.params.orderNo, orderAmt: amount, virtualAmt: amount, virtualMoneyName: '余额', integralAmt: amount, productTypeName: '商品订单',
      payTypeList: [way('6', '微信支付', 'wechat'), way('5', '支付宝', 'alipay'), way('11', '云闪付', 'unionpay'), way(STORED_VALUE, '余额支付', 'balance', caller(call).balance), way('44', '电汇转账', 'wire')],
    }
  },
  'GET /api/unifiedOrder/sendUserAccountPaySms': () => {},
  'POST /api/unifiedOrder/configPay': call => {
    const member = caller(call)
    const orders = ordersOf(call, call.data.busOrderId)
    checkSms(call.data.smsCode)
    if (member.balance < sum(orders)) throw new Refusal('900003', '余额不足')
    member.balance -= sum(orders)
    pay(member, orders)
  },
  'POST /api/unifiedOrder/getOrderPayInf': call => {
    const orders = ordersOf(call, call.data.orderId)
    return { orderId: call.data.orderId, orderStatus: orders.every(({ step }) => step !== 'toPay') ? '01' : '00', orderTypes: [1], prodType: 0 }
  },
} satisfies Endpoints
