/*
 * Follows an order through the cashier with each way of paying: balance, payment apps, both
 * combined, and wire transfer. The tests change the shop's records while a page is open, or hold
 * and drop answers, so that what the page believes and what the gateway knows drift apart. They
 * then check that an order is paid once, that nothing is called paid before the gateway says so,
 * and where the way back leads. Sums are kept in hundredths: 26800 in a record is shown as 268.
 */
import type { Page } from '@playwright/test'
import { expect, holdBack, test } from './shop'

test.use({ member: '86001' })

/**
 * The order is looked up by its step at the time of the call. Once it is paid it is no longer
 * found here, so tests that go on to pay keep the object instead.
 */
const unpaid = (shop: { members: { byId(id: string): { orders: { step: string, orderId: string, less: number }[] } | undefined } }) =>
  shop.members.byId('86001')!.orders.find(({ step }) => step === 'toPay')!

/** The cashier as an order list opens it. */
async function openCashier(page: Page, orderNo: string) {
  await page.goto(`/#/pages/cashier/PayWayList?orderNo=${orderNo}&jumpType=1`)
  await expect(page.getByText('支付金额')).toBeVisible()
}

test('an order is paid from the balance, once, and not offered for payment again', async ({ page, server: { shop } }) => {
  const order = unpaid(shop)
  const calls: string[] = []
  page.on('request', request => { if (request.url().includes('configPay')) calls.push(request.url()) })
  await openCashier(page, order.orderId)
  // Nothing can be confirmed until a way of paying has been picked.
  await expect(page.getByRole('button', { name: '确认支付' })).toBeDisabled()
  await page.getByText('储值余额').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(page.getByText('268元')).toBeVisible()

  const code = page.getByPlaceholder('请输入验证码')
  const confirm = page.getByRole('button', { name: '确认支付' })
  await page.getByRole('button', { name: '发送验证码' }).tap()
  await page.keyboard.type('00000')
  // Five digits aren't enough to confirm, and the sixth makes the code complete.
  await expect(confirm).toBeDisabled()
  await code.fill('000000')
  await code.press('Enter')
  await expect(page.getByText('验证码错误，请重新输入')).toBeVisible()
  // A wrong code stays in the field with the focus on it, so that it can be corrected without
  // another tap.
  await expect(code).toHaveValue('000000')
  await expect(code).toBeFocused()

  await code.fill('123456')
  // The price falls by 1000 while the code is being entered, from 268 to 258. The next tap must
  // show the new sum and not pay it unasked.
  order.less = 1000
  await confirm.tap()
  await expect(page.getByText('支付金额已更新')).toBeVisible()
  await expect(page.getByText('258元')).toBeVisible()

  const bringPayment = await holdBack(page, /configPay/)
  // Two quick clicks while the payment is held must not send it twice.
  await confirm.dblclick()
  await expect.poll(() => calls.length).toBe(2)
  // Who goes back while it is being paid could pay it another way, too.
  await page.goBack()
  await expect(page.getByText('正在付款，请稍候')).toBeVisible()
  bringPayment()
  await expect(page.getByText('支付成功')).toBeVisible()
  // The poll above stops as soon as it sees two calls. Counting again after the payment shows that
  // neither the second click nor the way back added one.
  expect(calls).toHaveLength(2)
  expect(order.step).toBe('toSend')
  // What is left proves the sum that was taken: 26800 less 25800 is 1000.
  expect(shop.members.byId('86001')!.balance).toBe(1000)

  await page.getByRole('button', { name: '返回', exact: true }).tap()
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
})

test('who goes back before the money is on its way keeps it', async ({ page, server: { shop } }) => {
  const order = unpaid(shop)
  await openCashier(page, order.orderId)
  await page.getByText('储值余额').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.getByPlaceholder('请输入验证码').fill('123456')
  // The page is held at the question that comes before the payment, so going back happens while no
  // money has moved.
  const release = await holdBack(page, /getOrderPayInf/)
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.goBack()
  await expect(page.getByText('支付金额')).toBeVisible()
  const asked = page.waitForResponse(/getUnifiedPayOrder/)
  release()
  await asked
  // A payment sent by mistake would come shortly after the answer. The wait gives it time to show
  // before the order is checked.
  await page.waitForTimeout(500)
  expect(order.step).toBe('toPay')
})

test('who leaves without paying learns where the order is, and has no receipt', async ({ page, server: { shop } }) => {
  await openCashier(page, unpaid(shop).orderId)
  await page.goBack()
  await expect(page.getByText('订单已保留')).toBeVisible()
  // The address claims success, but the order is still unpaid, and the page has to go by the
  // gateway.
  await page.goto(`/#/pages/cashier/CashierResult?orderNo=${unpaid(shop).orderId}&isSuccess=1&jumpType=1`)
  await expect(page.getByRole('heading', { name: '等待支付' })).toBeVisible()
})

test('who cancels in the payment app still owes the order and can pay another way', async ({ page, server: { shop } }) => {
  const order = unpaid(shop)
  await openCashier(page, order.orderId)
  await page.getByText('支付宝').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.getByRole('button', { name: '取消支付' }).tap()
  // After this cancellation the member is back at the cashier and can pick another way at once.
  await expect(page.getByText('支付金额')).toBeVisible()

  await page.getByText('云闪付').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.getByRole('button', { name: '取消支付' }).tap()
  // Giving up 云闪付 leads to the result page instead, which shows the order as waiting.
  await expect(page.getByText('等待支付')).toBeVisible()
  // Saying that it is paid only makes the page look again; the order stays open because the
  // gateway knows of no payment.
  await page.getByRole('button', { name: '我已支付' }).tap()
  await expect(page.getByText('等待支付')).toBeVisible()
  expect(order.step).toBe('toPay')

  await page.getByRole('button', { name: '重新支付' }).tap()
  await page.getByText('微信支付').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.getByRole('button', { name: '支付成功' }).tap()
  await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
  expect(order.step).toBe('toSend')
})

test('a payment that nobody reported is found before the order is paid a second time', async ({ page, server: { shop } }) => {
  const order = unpaid(shop)
  await openCashier(page, order.orderId)
  await page.getByText('支付宝').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.getByRole('button', { name: '取消支付' }).tap()
  // The app said no, its maker yes.
  order.step = 'toSend'
  // The second attempt has to end at the result without opening a payment app, since no button of
  // one is tapped here.
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
})

test('an order that was paid elsewhere is never paid again, nor shown as open to who comes back to the app', async ({ page, server: { shop } }) => {
  const order = unpaid(shop)
  const calls: string[] = []
  page.on('request', request => { if (/createWechat/.test(request.url())) calls.push(request.url()) })
  await openCashier(page, order.orderId)
  // The order is paid after the cashier has loaded, so the page still shows it as open and has to
  // ask before it starts a payment.
  order.step = 'toSend'
  await page.getByText('微信支付').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
  expect(calls).toEqual([])

  order.step = 'toPay'
  await openCashier(page, order.orderId)
  order.step = 'toSend'
  // Browsers fire this event when a page comes to the front again. Nothing is tapped, so the page
  // must look up the order by itself.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
})

test('what a phone says is paid isn\'t paid another way without a question', async ({ page, server: { shop } }) => {
  const order = unpaid(shop)
  await openCashier(page, order.orderId)
  // The gateway hears of it late.
  await page.route(/standIn\/paid/, route => route.fulfill({ json: {} }))
  await page.getByText('微信支付').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.getByRole('button', { name: '支付成功' }).tap()
  await expect(page.getByRole('heading', { name: '等待支付' })).toBeVisible()
  await page.getByRole('button', { name: '重新支付' }).tap()
  await page.getByText('储值余额').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await page.getByRole('button', { name: '确认支付' }).tap()
  // A locator is looked up anew each time it is used, so this one serves for both times the
  // question appears.
  const question = page.getByRole('alertdialog', { name: /可能已经付过款/ })
  await question.getByRole('button', { name: '取消' }).tap()
  expect(order.step).toBe('toPay')
  // Cancelling the question must not count as an answer for later: the next attempt has to ask
  // again.
  await page.getByRole('button', { name: '确认支付' }).tap()
  await question.getByRole('button', { name: '仍要付款' }).tap()
  await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
  expect(order.step).toBe('toSend')
})

test('a wire transfer is checked by the shop: its slip is sent, and nothing is called paid', async ({ page, server: { shop } }) => {
  // The account details fail once, which brings up the button to try again; the second request
  // gets the real answer.
  shop.trouble('GET /api/unifiedOrder/getTelegraphicTransferPayAccount', { status: 500 }, 1)
  await openCashier(page, unpaid(shop).orderId)
  await page.getByText('电汇转账').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.getByRole('button', { name: '重试' }).tap()
  await expect(page.getByText('杭州山野集商贸有限公司')).toBeVisible()
  await page.locator('input[type=file]').setInputFiles('sandbox/static/goods/cherry-2.webp')
  await page.getByRole('button', { name: '确认提交' }).tap()
  await expect(page.getByRole('heading', { name: '凭证已提交' })).toBeVisible()
  // The heading above has to be there first, or this would pass simply because the result wasn't
  // shown yet.
  await expect(page.getByText('支付成功')).toHaveCount(0)
})

test('whoever has bought a level is treated by it at once', async ({ page, server: { shop } }) => {
  shop.trouble('POST /api/unifiedOrder/getOrderPayInf', answer({ orderStatus: '00' }))
  await page.goto('/#/pages/cashier/CashierResult?orderNo=L1&jumpType=4')
  await expect(page.getByRole('heading', { name: '等待支付' })).toBeVisible()
  // Waiting starts before the tap that causes the request. There is no further check: if the
  // member's record isn't asked for again, the test fails by running out of time.
  const record = page.waitForRequest(/userLoginInf/)
  shop.trouble('POST /api/unifiedOrder/getOrderPayInf', answer({ orderStatus: '01' }))
  await page.getByRole('button', { name: '我已支付' }).tap()
  await record
})

test('a payment whose answer was lost is found, and nobody gets back to paying it', async ({ page, server: { shop } }) => {
  const order = unpaid(shop)
  await openCashier(page, order.orderId)
  await page.getByText('储值余额').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.getByPlaceholder('请输入验证码').fill('123456')
  let calls = 0
  await page.route(/configPay/, async route => {
    calls++
    // The payment does reach the gateway and is carried out; only then is the page's request
    // broken off, so it sees a failure.
    await route.fetch()
    await route.abort()
  })
  // The gateway is asked before and after, and books it a moment later.
  shop.trouble('POST /api/unifiedOrder/getOrderPayInf', answer({ orderStatus: '00' }), 2)
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(page.getByText('网络请求错误')).toBeVisible()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
  // The second tap led to the result without another payment.
  expect(calls).toBe(1)
  await page.goBack()
  // Going back from the result skips the cashier, where the order could be paid again.
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
})

test('a balance that is too small pays its part, and an app the rest', async ({ page, server: { shop } }) => {
  const member = shop.members.byId('86001')!
  await openCashier(page, unpaid(shop).orderId)
  await page.getByText('储值余额（剩余:¥268）').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(page.getByText('268元')).toBeVisible()
  // Some of it has been spent on another phone.
  member.balance = 10000
  await page.goBack()
  await page.getByText('需合并支付').tap()
  await page.getByRole('button', { name: '前往组合支付￥268' }).tap()
  // The balance has dropped to 10000 since the cashier was opened, so the page must have read it
  // again: 268 less 100 leaves 168 for the other way.
  await expect(page.getByText('还需其他方式支付：¥168')).toBeVisible()
  // The search is limited to the page for combined payment, because the cashier lists 微信支付 as
  // well.
  await page.getByRole('main', { name: '组合支付' }).getByText('微信支付').tap()
  await page.getByRole('button', { name: '余额+微信支付￥268' }).tap()
  await page.getByRole('button', { name: '支付成功' }).tap()
  await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
  // The balance has paid its whole 100, and the app the other 168.
  expect(member.balance).toBe(0)
})

test('who gives up a combined payment is told so, and needs no app once the account holds enough', async ({ page, server: { shop } }) => {
  const member = shop.members.byId('86001')!
  const order = unpaid(shop)
  member.balance = 10000
  await page.goto(`/#/pages/cashier/merge-pay?orderNo=${order.orderId}&type=3&jumpType=1`)
  await page.getByText('微信支付').tap()
  await page.getByRole('button', { name: '余额+微信支付￥268' }).tap()
  await expect(page.getByRole('button', { name: '取消支付' })).toBeVisible()
  // The balance falls while the payment app is open. After cancelling, the missing part has to be
  // worked out anew: 268 less 40 is 228.
  member.balance = 4000
  await page.getByRole('button', { name: '取消支付' }).tap()
  await expect(page.getByText('若余额已扣除，请继续支付或联系客服')).toBeVisible()
  await expect(page.getByText('还需其他方式支付：¥228')).toBeVisible()

  member.balance = 30000
  // Leaving the page and coming back makes it read the balance again, which now covers the whole
  // order.
  await page.goto('/#/pages/virtual/virtualIndex')
  await page.goBack()
  await expect(page.getByText('还需其他方式支付')).toBeHidden()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
  expect(order.step).toBe('toSend')
  // The full price came from the balance, although the member had first set out to split it: 30000
  // less 26800 leaves 3200.
  expect(member.balance).toBe(30000 - 26800)
})

/**
 * Wraps the given fields in a successful answer in the gateway's form. They are spread last, so
 * they could also replace the result code. Tests further up can use this constant because their
 * bodies run only after the whole module has been evaluated.
 */
const answer = (fields: object) => ({ text: JSON.stringify({ REP_BODY: { RSPCOD: '000000', RSPMSG: '', ...fields } }) })

test('who bought medicine is asked for what it takes, and reminded once', async ({ page, server: { shop } }) => {
  shop.trouble('POST /api/unifiedOrder/getOrderPayInf', answer({ orderStatus: '01', orderId: 'X1', orderTypes: [1, 5], prodType: '2' }))
  await page.goto('/#/pages/cashier/CashierResult?orderNo=U1&jumpType=1')
  const dialog = page.getByRole('alertdialog')
  await expect(dialog).toContainText('您下单的商品中包含疫情管控药')
  await dialog.getByRole('button', { name: '稍后再说' }).tap()
  // The same locator now has to show a second dialog: the request for the details comes first, the
  // reminder after it.
  await expect(dialog).toContainText('重要提示')
  await dialog.getByRole('button', { name: '稍后再说' }).tap()
  // After the reminder has been put off as well, no third dialog may follow.
  await expect(dialog).toBeHidden()
  await page.getByRole('button', { name: '填写信息' }).tap()
  // The order's id and its `prodType` are handed on in the address, the latter as `drugType`.
  await expect(page).toHaveURL(/prescription\/index\?orderId=X1&formPayResult=1&drugType=2$/)
})

test('a gift card that was bought can be credited at once', async ({ page, server: { shop } }) => {
  shop.trouble('POST /api/unifiedOrder/getOrderPayInf', answer({ orderStatus: '01', orderTypes: [5] }))
  await page.goto('/#/pages/cashier/CashierResult?orderNo=U1&jumpType=1')
  // The dialog has to be put off before the button for the gift cards beneath it can be tapped.
  await page.getByRole('button', { name: '稍后再说' }).tap()
  await page.getByRole('button', { name: '我的礼品卡' }).tap()
  await expect(page).toHaveURL(/my-card-list$/)
  await page.goBack()
  // One step back from the cards leads home, not to the result of the payment.
  await expect(page).toHaveURL(/index\/index$/)
})

test('what costs nothing is paid without asking', async ({ page }) => {
  // Requests are gathered from before the page opens, so the empty list at the end shows that
  // success was told without asking the gateway about the order.
  const asked: string[] = []
  page.on('request', request => { if (request.url().includes('unifiedOrder')) asked.push(request.url()) })
  await page.goto('/#/pages/cashier/CashierResult?orderNo=-1&jumpType=4')
  await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
  await page.getByRole('button', { name: '返回首页' }).tap()
  // With `jumpType=4` the button 返回首页 leads to the user center and not to the shop's home page.
  await expect(page).toHaveURL(/user-center$/)
  expect(asked).toEqual([])
})
