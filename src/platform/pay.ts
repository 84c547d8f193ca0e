import { tenant } from '@/tenant/profile'
import { choose, vendor } from './vendor'

/** An app that has paid tells the gateway. Its stand-in does, too; only the demo shop takes its word. */
const tellGateway = (order: string) => fetch(`${tenant.profile.API_HOST}/standIn/paid`, {
  method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify({ order }),
})

async function ask(title: string, order: string) {
  const paid = await choose(title, '', { 支付成功: true, 取消支付: false })
  if (paid) await tellGateway(order)
  return paid
}

export type PayProvider = 'wxpay' | 'alipay'
const PROVIDERS = { wxpay: '微信支付', alipay: '支付宝' }

const payment = vendor('AppPayment', {
  pay: async ({ provider, orderInfo }: { provider: PayProvider, orderInfo: string }) => ({ paid: await ask(PROVIDERS[provider], orderInfo) }),
})

/** Pays an order with WeChat Pay or Alipay; `orderInfo` is what the gateway made for them. False when the shopper didn't pay. */
export const pay = async (provider: PayProvider, orderInfo: string): Promise<boolean> =>
  payment(service => service.pay({ provider, orderInfo })).then(({ paid }) => paid, () => false)

interface UnionOrder { payStr: string, wxId?: string, universalLink?: string, scheme?: string }

const answer = async (title: string, { payStr }: UnionOrder) => ({ code: await ask(`云闪付 · ${title}`, payStr) ? '0000' : '1000' })
const unionPay = vendor('vu-riruroravivivu', {
  wxpay: (order: UnionOrder) => answer('微信支付', order),
  alipay: (order: UnionOrder) => answer('支付宝', order),
  unionpay: (order: UnionOrder) => answer('银行卡', order),
})

/** Pays an order that the gateway sent through UnionPay, with the pay string that came with it. */
export async function payByUnion(method: PayProvider | 'unionpay', payStr: string): Promise<boolean> {
  const { WX_KEY, UNIVERSAL_LINK, UNION_CLOUD_PAY_SCHEME } = tenant.profile
  const order: UnionOrder = {
    payStr,
    ...(method === 'wxpay' && { wxId: WX_KEY, universalLink: UNIVERSAL_LINK }),
    ...(method === 'unionpay' && { scheme: UNION_CLOUD_PAY_SCHEME }),
  }
  const { code } = await unionPay(service => service[method](order)).catch(() => ({ code: '' }))
  // WeChat's own code for success comes through shorter.
  return code === '0000' || (method === 'wxpay' && code === '0')
}
