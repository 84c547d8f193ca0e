/*
 * Buys one item in a browser of version 92, from the home page to the paid order. The page fixture
 * is replaced by one that opens this browser, prepares it and closes it after the test. The server
 * is still the shared fixture, so the test can compare its orders before and after.
 */
import { logIn } from './login'
import { hasOlderBrowser, openOlderBrowser } from './olderBrowser'
import { expect, memberOf, test as base } from './shop'
import { tapAtRest } from './touch'

// The oldest web view that the shop is made for.
const test = base.extend({
  page: async ({ baseURL }, use) => {
    const page = await openOlderBrowser(baseURL)
    tapAtRest(page)
    // Playwright looks at each document from a world of its own, and uses there what came later.
    const client = await page.context().newCDPSession(page)
    client.on('Runtime.executionContextCreated', ({ context: { id, name } }) => {
      // An element that is not displayed has no client rects, so it counts as hidden.
      const expression = 'Element.prototype.checkVisibility ??= function () { return this.getClientRects().length > 0 }'
      // Only worlds with a name get the method, so the app's own scripts still have to do without
      // it. A world may be gone before the call arrives, and that failure must not end the test.
      if (name) client.send('Runtime.evaluate', { contextId: id, expression }).catch(() => {})
    })
    // Enabling also reports the worlds that exist already, so the listener has to be in place
    // before.
    await client.send('Runtime.enable')
    await use(page)
    await page.context().browser()!.close()
  },
})
test.skip(!hasOlderBrowser, 'There is no such browser for this machine')
test.setTimeout(300_000)

test('a phone with an old web view is good for shopping', async ({ page, server }) => {
  expect(page.context().browser()!.version()).toMatch(/^92\./)
  const errors: string[] = []
  page.on('pageerror', error => errors.push(error.message))

  await page.goto('/')
  await page.getByRole('button', { name: /油泼辣子/ }).first().tap()
  await page.getByRole('button', { name: '加入购物车', exact: true }).tap()
  await page.getByRole('button', { name: '去登录' }).tap()
  await logIn(page)
  await page.getByRole('button', { name: '加入购物车', exact: true }).tap()
  const sheet = page.getByRole('dialog', { name: '选择规格' })
  await sheet.getByRole('button', { name: '中辣' }).tap()
  await sheet.getByRole('button', { name: '加入购物车' }).tap()
  await page.getByRole('button', { name: /^(\d+ )?购物车$/ }).tap()
  await page.getByRole('button', { name: '结算' }).tap()
  // Counted before the order is submitted, as the check at the end expects exactly one more: 2
  // would have to become 3.
  const orders = memberOf(server).orders.length
  await page.getByRole('button', { name: '确认提交' }).tap()
  await page.getByText('储值余额').tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
  expect(memberOf(server).orders).toHaveLength(orders + 1)
  expect(errors).toEqual([])
})
