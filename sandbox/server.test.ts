// @vitest-environment node
import { get } from 'node:http'
import { afterAll, beforeAll, expect, test } from 'vitest'
import sharp from 'sharp'
import { readTenant } from '../tenants/read'
import { GATEWAY } from './protocol'
import { serve } from './server'

const { SIGN, DEFAULT_GUEST_TOKEN } = readTenant('demo').deployment

/**
 * All tests here share one server and the state of its shop, so what one test leaves behind, such
 * as a cart or a spent balance, is there for the next.
 */
let server: Awaited<ReturnType<typeof serve>>
// Port 0 lets the system pick a free port; the tests read it from `server.url`.
beforeAll(async () => { server = await serve('dist', 0, { log: () => {} }) })
afterAll(() => { server.server.close() })

/**
 * Sends a call named as `METHOD /path` and returns the fields of `REP_BODY` beside the HTTP
 * status. An object is sent as JSON and a string as it stands. A `status` field in the answer
 * would replace the HTTP one.
 */
async function call(endpoint: string, { data, token = DEFAULT_GUEST_TOKEN, type = 'application/json' }: { data?: object | string, token?: string, type?: string } = {}) {
  const [method, path] = endpoint.split(' ')
  const body = typeof data === 'object' ? JSON.stringify(data) : data
  const response = await fetch(server.url + GATEWAY + path, { method, body, headers: { token, 'content-type': type } })
  // An HTTP error may come with an empty body, which `JSON.parse` would reject; it is read as
  // `{}`, so just the status is left.
  return { status: response.status, ...(JSON.parse(await response.text() || '{}').REP_BODY ?? {}) }
}

const form = 'application/x-www-form-urlencoded'
/**
 * Login takes a form with one field that holds the whole message as JSON. The signature travels in
 * its head and can be replaced to test a wrong one.
 */
const login = (fields: object, sign = SIGN) =>
  call('POST /login/app/login', { type: form, data: `REQ_MESSAGE=${encodeURIComponent(JSON.stringify({ REQ_BODY: fields, REQ_HEAD: { SIGN: sign } }))}` })
const member = { userMobile: '13800138000', userPwd: 'demo123456' }

test('only the right signature, password and token open the shop\'s doors', async () => {
  expect(await login(member, 'f'.repeat(32))).toMatchObject({ RSPMSG: '签名错误' })
  expect(await login({ ...member, userPwd: 'guess' })).toMatchObject({ RSPMSG: '账号或密码错误' })
  const { token } = await login(member)
  expect(await call('GET /userCenter/api/userLoginInf', { token })).toMatchObject({ RSPCOD: '000000', userName: '林小满' })
  // Without a token of its own the call goes out with the guest token, which is known but belongs
  // to no member. It therefore gets another code than the unknown token below.
  expect(await call('GET /userCenter/api/userLoginInf')).toMatchObject({ RSPCOD: '900101' })
  expect(await call('GET /api/shop/getSellerId', { token: 'nobody' })).toMatchObject({ RSPCOD: '900102' })
})

test('an endpoint gets its trouble for as many calls as were asked for', async () => {
  const endpoint = 'GET /api/shop/getSellerId'
  // With a count of 1 the first call uses the trouble up and the second is answered normally.
  server.shop.trouble(endpoint, { status: 502 }, 1)
  expect(await call(endpoint)).toMatchObject({ status: 502 })
  expect(await call(endpoint)).toMatchObject({ RSPCOD: '000000' })
  // No count means the trouble stays until the empty one replaces it. Leaving it in place would
  // fail the later tests that call this endpoint.
  server.shop.trouble(endpoint, { code: '100401', message: '会员等级不足' })
  expect(await call(endpoint)).toMatchObject({ RSPCOD: '100401', RSPMSG: '会员等级不足' })
  server.shop.trouble(endpoint, {})
  expect(await call(endpoint)).toMatchObject({ RSPCOD: '000000' })
})

// The original is 800 × 800. A width beyond that does not enlarge it, and `fitCenter` keeps the
// square whole, so a frame of 300 × 240 gives 240 × 240.
test.each([
  ['', 800, 800], ['/w200', 200, 200], ['/300x240', 300, 240], ['/300x240/fitCenter', 240, 240], ['/w2000', 800, 800],
])('a picture asked for with "%s" is %i × %i', async (size, width, height) => {
  const response = await fetch(`${server.url}/static/goods/orange-1.webp${size}`)
  expect(await sharp(Buffer.from(await response.arrayBuffer())).metadata()).toMatchObject({ width, height })
})

test.each([
  ['that a payment has come', 'POST /api/payment/msgNotify', { orderId: '1', type: 'payStatus', msg: '1' }],
  ['a web page for a picture', 'POST /app/fileUpload/imageUpload', { base64: 'data:text/html;base64,PHNjcmlwdD4=' }],
])('nobody can tell the gateway %s', async (_, endpoint, data) => {
  expect(await call(endpoint, { data })).toMatchObject({ RSPCOD: '100001' })
})

test.each(['/%', '/%00', '/static/%', '//', `${GATEWAY}/api/shop/getNewPithyProductInfo/%`])('a request for %s ends nothing', async path => {
  // `get` takes the path as a plain string, so even `//`, which cannot be resolved to a URL,
  // reaches the server unchanged.
  const status = await new Promise(resolve => get({ port: new URL(server.url).port, path }, response => resolve(response.statusCode)))
  expect(status).toBe(500)
  // An ordinary call afterwards shows that the server still runs.
  expect(await call('GET /api/shop/getSellerId')).toMatchObject({ RSPCOD: '000000' })
})

test('a shared link leads to the app, with its query', async () => {
  // `fetch` follows the redirect by itself, so `url` is the address where it ended.
  const { url } = await fetch(`${server.url}/web-app/index.html?oemId=100001`)
  expect(url).toBe(`${server.url}/?oemId=100001`)
})

test('a coupon is taken once, and is still there afterwards', async () => {
  // This is another member than in the other tests, because the list of coupons has to be empty at
  // the start.
  const { token } = await login({ ...member, userMobile: '13900139000' })
  const list = async () => (await call('GET /api/market/coupon/getSelfList/0/10/0', { token })).list
  expect(await list()).toEqual([])
  expect(await call('GET /api/market/coupon/getCoupon/501?couponCode=', { token })).toMatchObject({ RSPCOD: '000000' })
  expect(await call('GET /api/market/coupon/getCoupon/501?couponCode=', { token })).toMatchObject({ RSPMSG: '您已经领取过这张优惠券' })
  expect(await call('GET /api/market/coupon/getCoupon/506?couponCode=', { token })).toMatchObject({ RSPCOD: '100000' })
  // `toMatchObject` also compares the length of an array, so neither the repeated nor the refused
  // attempt may have added a coupon.
  expect(await list()).toMatchObject([{ sendId: 501, amt: 2000 }])
})

test('goods that a company pays a part of cost as little in the cart as in their list', async () => {
  const { token } = await login(member)
  const ask = (endpoint: string, data?: object) => call(endpoint, { token, data })
  const { list: [{ prodId, actId, insidePrice }] } = await ask('POST /api/shop/product/getUserGroupProductList', { page: 1, pageSize: 5 })
  const { shopProduct: { skuList, actMinPriceSku } } = await ask(`GET /api/shop/getNewPithyProductInfo/${prodId}?actId=${actId}`)
  expect(insidePrice).toBeLessThan(skuList[0].sellPrice)
  // The price has to agree in three places: the list, the goods' page opened with the `actId`, and
  // the cart row below.
  expect(actMinPriceSku).toMatchObject({ actType: 13, sellPrice: insidePrice })
  await ask('POST /api/shop/addCartCheck', { skuId: actMinPriceSku.id, num: 1, actId })
  expect((await ask('GET /api/shop/cartList4')).skuList).toMatchObject([{ goods: [{ sellPrice: insidePrice, addActType: 13 }] }])
  // The cart is emptied because a later test logs in as the same member and expects an empty cart
  // after its order.
  await ask(`DELETE /api/shop/cartOperation/${actMinPriceSku.id}`)
})

test('what points buy can be had for money, and its page leads to the points', async () => {
  const ask = async (query = '') => (await call(`GET /api/shop/getNewPithyProductInfo/9001${query}`)).shopProduct
  const { actList, minPriceSku, salePromotions: [toPoints] } = await ask()
  // Without an `actId` the goods have a plain price of 4900 and no running offer; the promotion
  // carries the `actId` that leads to 1200 points plus 990.
  expect([actList, minPriceSku.sellPrice]).toEqual([[], 4900])
  expect((await ask(`?actId=${toPoints.actId}`)).actMinPriceSku).toMatchObject({ integral: 1200, sellPrice: 990 })
})

test('what is bought leaves the cart, costs what the cart said and becomes an order', async () => {
  const { token } = await login(member)
  const ask = (endpoint: string, data?: object) => call(endpoint, { token, data })
  // SKU ids are the goods' id times 100 plus an index from 0, so 400101 is the second SKU of goods
  // 4001.
  const order = { skuId: 400101, productId: 4001, num: 3 }
  await ask('POST /api/shop/addCartCheck', order)
  const [{ goods: [row] }] = (await ask('GET /api/shop/cartList4')).skuList
  expect(row).toMatchObject({ id: 400101, num: 3, prodName: '每日坚果 六种果仁 30袋' })

  const { helpActList, ucId } = await ask('POST /api/shop/calcPrice4', { calcList: [{ skuId: row.id, num: 3 }] })
  // The entry of type 3 carries the sum that the cart shows; the order has to come to this sum
  // plus the fees.
  const total = helpActList.find(({ type }: { type: number }) => type === 3).actReduceAmt
  const { orders, bInf } = await ask('POST /api/shop/getOrder4', { goods: [order] })
  // Each step needs the result of the one before: `getOrder4` gives the orders, `calcFee3` returns
  // them with fees, and those go into the new order.
  const { inf } = await ask('POST /api/shop/calcFee3', { orders, bInf, addressId: 1, deliveryType: 3 })
  const create = (fields: object) => ask('POST /api/shop/creatShopOrder3', { orders: inf.orders, bInf, addressId: 1, deliveryType: 3, ...fields })
  const { orderNo } = await create({ couponId: ucId, iscar: 1 })
  expect((await ask('GET /api/shop/cartList4')).skuList).toEqual([])
  // Another window still shows them there.
  expect(await create({ iscar: 1 })).toMatchObject({ RSPMSG: expect.stringContaining('商品已不在购物车') })
  expect(await ask(`POST /api/unifiedOrder/getUnifiedPayOrder/${orderNo}`)).toMatchObject({ orderAmt: total + inf.sumFee })

  const pay = (smsCode: string) => ask('POST /api/unifiedOrder/configPay', { payType: '3', busOrderId: orderNo, smsCode })
  // A wrong code must leave the order payable, since the next line pays the same order.
  expect(await pay('000000')).toMatchObject({ RSPMSG: '验证码错误，请重新输入' })
  expect(await pay('123456')).toMatchObject({ RSPCOD: '000000' })
  expect((await ask('GET /api/shop/orderList/2/-1/-1/1/10')).list[0]).toMatchObject({ orderId: orderNo, status: 2, amt: total + inf.sumFee })
  // The coupon spent on this order now stands before one that was in this list already.
  expect((await ask('GET /api/market/coupon/getSelfList/0/10/1')).list).toMatchObject([{ ucId }, { name: '冬茶尝鲜券' }])
})

test('of an order that was paid in two ways the balance gets its part back', async () => {
  const { token } = await login(member)
  const ask = (endpoint: string, data?: object) => call(endpoint, { token, data })
  // The server runs in the same process, so this is the live member: its balance changes with the
  // calls, and the test can alter its data directly.
  const own = server.shop.members.byMobile(member.userMobile)!
  const { orderId, total, lines } = own.orders.find(({ step }) => step === 'toPay')!
  // The balance is noted as a number before paying, since earlier tests may have changed it.
  const { balance } = own
  const { prepayid } = await ask('POST /api/payment/createWechatAppOrder', { orderId, mergePay: 1, balanceAmt: 5000 })
  // Reports the outside payment as made; after it the 5000 from the balance are gone.
  await ask('POST /standIn/paid', { order: prepayid })
  expect(own.balance).toBe(balance - 5000)

  await ask('POST /api/shop/addOrderService', { orderServiceId: orderId, orderProductIds: [lines[0]!.id], serviceType: 1, serviceAmt: total, reason: '不想要了' })
  // Puts the moment of the answer into the past, so that the test need not wait for it. The list
  // has to be asked for after this and before the balance is read.
  own.services[0]!.answerAt = 0
  await ask('GET /api/shop/orderServiceList/1/10')
  // The refund was for the whole total, yet the balance rises by no more than the 5000 it had
  // paid.
  expect(own.balance).toBe(balance)
})
