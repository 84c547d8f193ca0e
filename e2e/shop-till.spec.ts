/*
 * Plays a payment at the till with two pages side by side, the customer's and a clerk's. In the
 * first test the customer's code goes to the clerk, in the second the clerk's goes to the
 * customer. Nothing is really scanned: the tests carry the code from one page to the other
 * themselves. What one side does must then show on the other without a reload.
 */
import { expect, test } from './shop'

test.use({ member: '86001' })

/**
 * Runs inside the browser before the app's own scripts, so the app finds the login when it starts.
 * It is sent over as text and can't use variables of this file, so the values come in as its
 * argument.
 */
const asMember = ({ member, merchant }: { member: string, merchant: string }) => {
  localStorage.setItem('1000011_KX_token', JSON.stringify(member))
  localStorage.setItem('1000011_KX_merchantId', JSON.stringify(merchant))
}

test('a clerk scans the pay code of a customer, who pays from the balance', async ({ page, context, server: { shop } }) => {
  // Waits from before the page opens, since the code is fetched while it loads.
  const answer = page.waitForResponse(/saveOfflinePayQrcode/)
  await page.goto('/#/pages/under-cashier/UnderCashierPayCode')
  const { qrcodeId } = (await (await answer).json()).REP_BODY.qrcode

  const clerk = await context.newPage()
  await clerk.addInitScript(asMember, { member: 'login-of-86002', merchant: '1086002' })
  await clerk.goto('/#/pages/under-cashier/UnderCashierBusiness')
  await clerk.getByRole('button', { name: '扫一扫收款' }).tap()
  await clerk.getByPlaceholder('请输入收款金额').fill('12.509')
  // The shop's app has a scanner; here its answer must do.
  const scan = (code: string) => clerk.evaluate(code => (globalThis as unknown as { goCashier(code: string): void }).goCashier(code), code)
  await clerk.getByRole('button', { name: '打开扫一扫' }).tap()
  await scan('nobody')
  await expect(clerk.getByText('二维码错误')).toBeVisible()
  await scan(qrcodeId)
  await expect(clerk.getByText('订单支付中')).toBeVisible()

  await page.getByRole('button', { name: '虚拟钱包支付' }).tap()
  await page.getByPlaceholder('请输入短信验证码').fill('123456')
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(page.getByText('交易时间：')).toBeVisible()
  await expect(clerk.getByText('交易时间：')).toBeVisible()
  // The balance is kept in hundredths. Of 12.509 the third decimal is cut off, not rounded up, so
  // 1250 is taken and 25550 remains.
  expect(shop.members.byId('86001')!.balance).toBe(26800 - 1250)

  await page.getByRole('button', { name: '返回', exact: true }).tap()
  await expect(page).toHaveURL(/user-center$/)
})

test('a customer scans the code of a clerk, who sees who pays and when it is done', async ({ page, context }) => {
  const clerk = await context.newPage()
  await clerk.addInitScript(asMember, { member: 'login-of-86002', merchant: '1086002' })
  await clerk.goto('/#/pages/under-cashier/UnderCashierBusinessSetPayWay')
  await clerk.getByPlaceholder('请输入收款金额').fill('8')
  await clerk.getByText('虚拟钱包支付').tap()
  await clerk.getByRole('button', { name: '下一步' }).tap()
  await expect(clerk.getByText('扫一扫 向我付款')).toBeVisible()

  // Takes what follows the first question mark of the clerk's address, which describes the
  // payment, over into the customer's.
  await page.goto(`/?token={token}#/third-pay?${clerk.url().split('?')[1]}`)
  await expect(clerk.getByText('林小满')).toBeVisible()
  await page.getByPlaceholder('请输入短信验证码').fill('123456')
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(clerk.getByText('支付成功')).toBeVisible()
})
