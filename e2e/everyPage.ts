/*
 * Lists the app's pages and supplies the queries that some of them need, so that tests can open
 * them one after another. The list is read from the text of `src/routes.ts` on import, with a path
 * relative to the working directory. A route is found by its `path: '/pages/…'`, and its
 * `personal: true` counts only if it follows on the same line; of two routes on one line the
 * second would be missed. `queriesFor` then takes its ids from the running server, so its result
 * fits that server alone.
 */
import { readFileSync } from 'node:fs'
import { memberOf, type Server } from './shop'

/** Every page of the app, and whether it belongs to members. */
export const routes = [...readFileSync('src/routes.ts', 'utf8').matchAll(/path: '(\/pages\/[^']+)'(.*)/g)]
  .map(([, path = '', flags = '']) => ({ path, personal: flags.includes('personal: true') }))
  .filter(({ path }) => !path.startsWith('/pages/dev/'))

/** What those pages are opened with that have to be told what to show. */
export function queriesFor(server: Server): Record<string, string | string[]> {
  // Calling this changes the server: it creates a payment code and adds a service to the member.
  // Call it once for a server, as a second call would add another service under the same id `T1`.
  const member = memberOf(server)
  // Gives the id of the first order at a step, such as `toPay`. If the member has no order there,
  // reading `orderId` of undefined throws, and no queries are returned at all.
  const order = (step: string) => member.orders.find(order => order.step === step)!.orderId
  // Payment codes get their id when they are created, so one is made here and shared by all the
  // `/pages/under-cashier/` entries that take a `qrcodeId`.
  const qrcodeId = server.shop.payCodes.create({ payAmt: 1 }).qrcodeId
  // The whole order is kept, not just its id, because the service below refers to the order itself
  // and to its first line.
  const sent = member.orders.find(({ step }) => step === 'toGet')!
  // The after-sale pages that open `T1` need a case to show. With `answerAt` at Infinity it names
  // a moment that no clock reaches, so comparing it with the time never finds it due. The log has
  // one entry, to give the history something to list.
  member.services.push({
    orderServiceId: 'T1', order: sent, lineIds: [sent.lines[0]!.id], serviceType: 2, serviceAmt: 100, reason: '不想要了', buyerRemark: '', expressText: '', status: 3,
    log: [{ opType: 4, opTime: '2026-04-01 10:00:00', opUserName: '山野集', opParam: '{}' }], answerAt: Infinity,
  })
  // Keys are paths as in `routes`, and values are queries without the leading question mark. An
  // array stands for several openings of one page: `order-detail` gets four, for an order to pay,
  // to send, to get and closed. Pages without an entry need no query. All the ids are looked up
  // while this object is built, so the member must have at least two recharges, a withdrawal and a
  // group order, or the call throws.
  return {
    '/pages/user-defined/user-defined': 'id=401',
    '/pages/decorate/basic': ['id=401', 'id=403', 'id=404', 'id=405', 'id=406', 'id=900', 'id=901'],
    '/pages/goods/category-goods-list': 'id=2',
    '/pages/goods/group-goods-list': 'id=5',
    '/pages/goods/store-detail': 'id=1',
    '/pages/comment/commentList': 'prodId=2001',
    '/pages/address/address-edit': 'type=0',
    '/pages/e-invoice/apply-e-invoice': `id=${order('received')}`,
    '/pages/e-invoice/e-invoice-result': `id=${order('commented')}`,
    '/pages/prescription/index': `orderId=${order('toSend')}&drugType=1`,
    '/pages/prescription/IM': `orderId=${order('toSend')}&patientId=1&id=1`,
    '/pages/login-about/protocol': 'type=1',
    '/pages/invite-register/inviteRegister': 'invite=7&tId=86001',
    '/pages/kids/kids-info-detail': 'id=1',
    '/pages/activity/activity-detail': ['id=111', 'id=112', 'id=118'],
    '/pages/activity/package-mail': 'id=111',
    '/pages/activity/red-bag-list': 'id=88',
    '/pages/activity/red-bag-detail': 'bId=88&dId=86001',
    '/pages/goods/range-buying/range-buying-detail': 'prodId=2001&actId=601',
    '/pages/goods/range-buying/range-buying-list': 'id=2001',
    '/pages/belong-to-mine/onLineOrder': 'levelId=102',
    '/pages/vip-center/vip-code': 'levelOrder=1',
    '/pages/integral/luck-draw': 'tId=16',
    '/pages/integral/luck-goods': 'id=2003&giftId=1',
    '/pages/belong-to-mine/appointConfig': ['appointId=701', 'appointId=702'],
    '/pages/belong-to-mine/tipGoods/invitaList': 'appontId=603',
    '/pages/belong-to-mine/appointOrder': 'appointId=701',
    '/pages/belong-to-mine/appointWriteCode': 'appointId=701&orderNo=B7001',
    '/pages/virtual/virtualRecordDetail': `orderId=${member.recharges[1]!.orderId}`,
    '/pages/wallet/walletRecordDetail': `orderId=${member.recharges[0]!.orderId}`,
    '/pages/wallet/walletWithDrawDetail': `cashId=${member.withdrawals[0]!.cashId}`,
    '/pages/cardPackage/CardPackageFillInCard': 'cardNo=6222021234567890123',
    '/pages/cashier/PayWayList': `orderNo=${order('toPay')}&jumpType=1`,
    '/pages/cashier/PayForm': `orderNo=${order('toPay')}&type=3&jumpType=1`,
    '/pages/cashier/CashierResult': `orderNo=${order('toSend')}&jumpType=1`,
    '/pages/cashier/merge-pay': `orderNo=${order('toPay')}&type=3&jumpType=1`,
    '/pages/cashier/wireTransfer': `orderNo=${order('toPay')}`,
    '/pages/under-cashier/UnderCashierPayWayList': `qrcodeId=${qrcodeId}`,
    '/pages/under-cashier/UnderCashierPayBalance': `type=3&qrcodeId=${qrcodeId}`,
    '/pages/under-cashier/UnderCashierPayResult': `qrcodeId=${qrcodeId}&type=1`,
    '/pages/under-cashier/UnderCashierBusinessStatus': `qrcodeId=${qrcodeId}`,
    '/pages/under-cashier/UnderCashierBusinessCheques': `qrcodeId=${qrcodeId}`,
    '/pages/under-cashier/UnderCashierThirdPay': `qrcodeId=${qrcodeId}`,
    '/pages/under-cashier/UnderCashierWriteOff': 'code=DH2026',
    '/pages/scan/bindRecom': 'uid=1086002',
    '/pages/distribution-sale/sale-order-detail': `id=${server.shop.agency.sales[0]!.orderId}&type=0`,
    '/pages/distribution-sale/shoppers-score': `id=${server.shop.agency.sales[0]!.customer.userId}`,
    '/pages/distribution-sale/score-records': 'id=1086001',
    '/pages/distribution-sale/baby-info': 'keyword=86001',
    '/pages/goods/goods-detail': ['id=2001', 'id=1003', 'id=9001', 'id=9009', 'id=9019'],
    '/pages/goods/freight': 'actId=111',
    '/pages/store-coupon/coupon-receive-detail': 'sendId=501',
    '/pages/gift-card/giving-card': 'userId=1086001&cardId=12&code=QIU5T7W3XA',
    '/pages/fission-coupon/share-coupon': 'uId=1086001&cId=505',
    '/pages/store-order/order-detail': ['toPay', 'toSend', 'toGet', 'closed'].map(step => `id=${order(step)}`),
    '/pages/store-order/assemble-order-detail': `id=${member.orders.find(({ group }) => group)!.orderId}`,
    '/pages/store-order/order-evaluation': `id=${order('received')}`,
    '/pages/store-order/order-express-list': `id=${order('toGet')}`,
    '/pages/store-order/order-express-detail': `id=${order('toGet')}&index=1`,
    '/pages/after-sale/goods-return': `id=${order('toGet')}`,
    '/pages/after-sale/order-amt-goes': 'orderServiceId=T1',
    '/pages/after-sale/order-express': 'id=T1',
    '/pages/after-sale/order-negotiation-history': 'id=T1',
    '/pages/after-sale/order-return': `id=${order('toGet')}&deliveryAmt=0&applyType=1`,
    '/pages/after-sale/refund-detail': 'orderServiceId=T1',
    '/pages/after-sale/return-type': `id=${order('toGet')}&deliveryAmt=0`,
    '/pages/after-sale/write-mail': 'id=T1',
    '/pages/article/article-detail': 'id=1',
    '/pages/webview/webview': 'src=about:blank',
    '/pages/bbs/playVideo': 'id=8',
    '/pages/bbs/topic': 'id=1',
    '/pages/bbs/personalHome': 'id=70005',
    '/pages/bbs/imgDetail': 'id=4',
  }
}
