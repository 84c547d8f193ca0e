import { tenant } from '@/tenant/profile'
import { hasPlugin, usePlugin } from './plugin'
import { useWeChat } from './weChat'

type PayProvider = 'wxpay' | 'alipay'

const UNION = 'vu-riruroravivivu'
const OWN = { wxpay: 'CapacitorWechat', alipay: 'AppAlipay' } as const

export const hasUnionPay = hasPlugin(UNION)

/** Whether this phone can pay that way. The gateway decides later whether UnionPay carries it. */
export const canPay = (method: PayProvider | 'unionpay') => hasUnionPay || method !== 'unionpay' && hasPlugin(OWN[method])

/** What the gateway made for WeChat Pay, as WeChat names it. */
interface WeChatOrder { partnerid: string, prepayid: string, noncestr: string, timestamp: string | number, package: string, sign: string }

async function payWithWeChat(orderInfo: string) {
  const { partnerid: partnerId, prepayid: prepayId, noncestr: nonceStr, timestamp, package: content, sign }: WeChatOrder = JSON.parse(orderInfo)
  const payment = { partnerId, prepayId, nonceStr, timeStamp: String(timestamp), package: content, sign }
  await useWeChat(weChat => weChat.sendPaymentRequest(payment))
  return true
}

const payWithAlipay = async (orderInfo: string) => (await usePlugin('AppAlipay', alipay => alipay.pay({ orderInfo }))).paid

/** Pays an order with WeChat Pay or Alipay; `orderInfo` is what the gateway made for them. False when the shopper didn't pay. */
export const pay = (provider: PayProvider, orderInfo: string): Promise<boolean> =>
  (provider === 'wxpay' ? payWithWeChat : payWithAlipay)(orderInfo).catch(() => false)

/** Pays an order that the gateway sent through UnionPay, with the pay string that came with it. */
export async function payByUnion(method: PayProvider | 'unionpay', payStr: string): Promise<boolean> {
  const { WX_KEY, UNIVERSAL_LINK, UNION_CLOUD_PAY_SCHEME } = tenant.profile
  const { code } = await usePlugin(UNION, union => {
    if (method === 'wxpay') return union.wxpay({ payStr, wxId: WX_KEY, universalLink: UNIVERSAL_LINK })
    return method === 'alipay' ? union.alipay({ payStr }) : union.unionpay({ payStr, scheme: UNION_CLOUD_PAY_SCHEME })
  }).catch(() => ({ code: '' }))
  // WeChat's own code for success comes through shorter.
  return code === '0000' || (method === 'wxpay' && code === '0')
}
