/*
 * Plays out payments at the till between the logged-in demo member's phone (`page`), a clerk's
 * phone from `openPhone`, and the sandbox gateway behind both. The id of a pay code ties the
 * phones together, so one side has to create the code before the other can scan it or open its
 * link. Amounts are typed in yuan but kept by the gateway in cents, and `shop` shows what was
 * really booked, whatever a screen says. The tests with a single phone cover links, lost answers
 * and repeated questions.
 */
import { expect, loseAnswer, test } from './shop'

test.use({ member: '86001' })

test('a clerk scans the pay code of a customer, who pays from the balance', async ({ page, openPhone, server: { shop } }) => {
  // The wait starts before the page opens, because the code is requested while it loads and a wait
  // begun after `goto` could miss the answer.
  const answer = page.waitForResponse(/saveOfflinePayQrcode/)
  await page.goto('/#/pages/under-cashier/UnderCashierPayCode')
  const { qrcodeId } = (await (await answer).json()).REP_BODY.qrcode

  const clerk = await openPhone('86002')
  await clerk.goto('/#/pages/under-cashier/UnderCashierBusiness')
  await clerk.getByRole('button', { name: '扫一扫收款' }).tap()
  // One decimal more than cents can hold. The balance check at the end expects 1250 cents to be
  // gone, so the amount is cut to 12.50 and not rounded up to 12.51.
  await clerk.getByPlaceholder('请输入收款金额').fill('12.509')
  // The shop's app has a scanner; here its answer must do.
  const scan = (code: string) => clerk.evaluate(code => (globalThis as unknown as { goCashier(code: string): void }).goCashier(code), code)
  await clerk.getByRole('button', { name: '打开扫一扫' }).tap()
  // A wrong code comes first: the refusal must leave the clerk's page and its amount usable, as
  // the real code is scanned on the same page.
  await scan('nobody')
  await expect(clerk.getByText('二维码错误')).toBeVisible()
  // The letter that tells the clerk of the payment gets lost.
  await loseAnswer(clerk, /waitMsgNotify/)
  await scan(qrcodeId)
  await expect(clerk.getByText('订单支付中')).toBeVisible()

  await page.getByRole('button', { name: '虚拟钱包支付' }).tap()
  await page.getByPlaceholder('请输入短信验证码').fill('123456')
  // The money goes; the answer is lost on the way back.
  await loseAnswer(page, /confirmPay/)
  // The gateway has handled the payment before the answer is dropped, so the receipt expected next
  // can't be drawn from this response.
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(page.getByText('交易时间：')).toBeVisible()
  // A dispatched click skips the wait for rest that `tapAtRest` adds to `tap`, and also
  // Playwright's checks that the button is visible and still.
  await clerk.getByRole('button', { name: '刷新付款状态' }).dispatchEvent('click')
  await expect(clerk.getByText('交易时间：')).toBeVisible()
  // 25550 cents are left, which means one payment despite the lost answer. A repeated one would
  // leave 24300.
  expect(shop.members.byId('86001')!.balance).toBe(26800 - 1250)

  await page.getByRole('button', { name: '返回', exact: true }).tap()
  await expect(page).toHaveURL(/user-center$/)
})

test('a customer scans the code of a clerk, who sees who pays and when it is done', async ({ page, openPhone, server: { shop } }) => {
  const clerk = await openPhone('86002')
  await clerk.goto('/#/pages/under-cashier/UnderCashierBusinessSetPayWay')
  await clerk.getByPlaceholder('请输入收款金额').fill('8')
  await clerk.getByText('虚拟钱包支付').tap()
  // The customer's page isn't open yet, so it is the clerk's question that fails, and it must not
  // end the waiting for a payer.
  shop.trouble('POST /api/payment/waitMsgNotify', { status: 503 }, 1)
  await clerk.getByRole('button', { name: '下一步' }).tap()
  await expect(clerk.getByText('扫一扫 向我付款')).toBeVisible()
  await clerk.getByRole('button', { name: '刷新付款码' }).tap()

  // The clerk's address carries the code in the query behind the hash, so this link names the same
  // code. `{token}` has no dollar sign and stays in the address as plain text.
  await page.goto(`/?token={token}#/third-pay?${clerk.url().split('?')[1]}`)
  await expect(page.getByText('商家向您收款￥8')).toBeVisible()
  await page.getByRole('button', { name: '去付款' }).tap()
  // The payer's name has to show before the payment: at this point the customer has not yet typed
  // the text message's code.
  await expect(clerk.getByText('林小满')).toBeVisible()
  await page.getByPlaceholder('请输入短信验证码').fill('123456')
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(clerk.getByText('支付成功')).toBeVisible()
  // Who looks again later, when all letters are read, still sees it.
  await clerk.reload()
  await expect(clerk.getByText('支付成功')).toBeVisible()
})

test('who scans a code again that they have paid by a provider sees their receipt', async ({ page, server: { shop } }) => {
  const { qrcodeId } = shop.payCodes.create({ payAmt: 800, payType: '5' })
  // A changing query before the hash makes the browser load a new document. With the same address
  // the app would keep running, and the first receipt could still be on screen.
  const scan = () => page.goto(`/?${Date.now()}#/third-pay?qrcodeId=${qrcodeId}`)
  await scan()
  await page.getByRole('button', { name: '去付款' }).tap()
  await expect(page.getByText('交易时间：')).toBeVisible()
  await scan()
  await expect(page.getByText('交易时间：')).toBeVisible()
})

test('an address names a code; what is paid for it, and whether, only the gateway says', async ({ page, server: { shop } }) => {
  // The balance of 26800 covers either code, so what is left tells which of them was charged.
  const [small, large] = [100, 26000].map(payAmt => {
    const code = shop.payCodes.create({ payAmt, payType: '3' })
    return Object.assign(code, { orderId: `F${code.qrcodeId}` })
  })
  const result = `/#/pages/under-cashier/UnderCashierPayResult?qrcodeId=${small!.qrcodeId}&type=3`
  await page.goto(result)
  await expect(page.getByText('还没有查到这笔付款')).toBeVisible()

  // The link pairs the small code with the order of the large one. Going by the code leaves 26700
  // cents, going by the order would leave 800.
  await page.goto(`/#/pages/under-cashier/UnderCashierPayBalance?type=3&qrcodeId=${small!.qrcodeId}&orderId=${large!.orderId}`)
  await page.getByPlaceholder('请输入短信验证码').fill('123456')
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(page.getByText('交易时间：')).toBeVisible()
  expect(shop.members.byId('86001')!.balance).toBe(26800 - 100)

  // A customer's phone claims to have paid.
  shop.payCodes.post(`${large!.qrcodeId} store`, '3')
  await page.goto(`/#/pages/under-cashier/UnderCashierBusinessCheques?qrcodeId=${large!.qrcodeId}`)
  await expect(page.getByText('支付中')).toBeVisible()
})

test('a link alone writes no coupon off', async ({ page }) => {
  const calls: string[] = []
  // Listening begins before the page opens, so a call made while it loads is counted as well.
  page.on('request', request => { if (request.url().includes('cancelExchangeCode')) calls.push(request.url()) })
  await page.goto('/#/pages/under-cashier/UnderCashierWriteOff?code=DH2026')
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).tap()
  await expect(page).toHaveURL(/index\/index$/)
  expect(calls).toEqual([])
})

test('a coupon whose write-off had no answer is neither called refused nor written off again by itself', async ({ page, context }) => {
  const calls: string[] = []
  page.on('request', request => { if (request.url().includes('cancelExchangeCode')) calls.push(request.url()) })
  await loseAnswer(page, /cancelExchangeCode/)
  await page.goto('/#/pages/under-cashier/UnderCashierWriteOff?code=DH2026')
  await page.getByRole('alertdialog').getByRole('button', { name: '核销' }).tap()
  await expect(page.getByText('核销结果未知')).toBeVisible()
  // A connection that comes back is a usual moment for repeating failed requests, and here nothing
  // may be sent again.
  await context.setOffline(true)
  await context.setOffline(false)
  await page.getByRole('button', { name: '再次核销' }).tap()
  // Still one call: the tap before this only brings up the question, and the second call needs the
  // button inside the dialog.
  expect(calls).toHaveLength(1)
  await page.getByRole('alertdialog', { name: /可能已经核销成功/ }).getByRole('button', { name: '再次核销' }).tap()
  await expect(page.getByText('核销成功', { exact: true })).toBeVisible()
})

test('a gateway that doesn\'t hold the question is asked once a second', async ({ page, server: { shop } }) => {
  shop.trouble('POST /api/payment/waitMsgNotify', { code: '100000' })
  let calls = 0
  page.on('request', request => { if (request.url().includes('waitMsgNotify')) calls++ })
  await page.goto('/#/pages/under-cashier/UnderCashierPayCode')
  // The count never falls, so a page that asked without pause would run past 3 between two looks
  // and this would fail.
  await expect.poll(() => calls).toBe(3)
  expect(calls).toBe(3)
})
