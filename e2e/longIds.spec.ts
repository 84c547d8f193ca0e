/*
 * Buys goods, from the list through the cart to the order, while the app sees ids too long for a
 * JavaScript number to hold exactly. The server's answers pass through lengthened and the app's
 * requests through shortened, so the server keeps working with short ids such as 200300. An id
 * that was rounded in the app would not come back as the same one.
 */
import { lengthened, shortened } from './answers'
import { expect, memberOf, test } from './shop'

test.use({ member: '86001' })

test('goods are found, chosen and ordered by ids that no number can hold', async ({ page, server }) => {
  server.shop.distort = lengthened
  await page.route('/zuul/**', route => {
    const request = route.request()
    // A request without a body gives null, then '', and at last undefined, which tells Playwright
    // to leave the body alone.
    return route.continue({ url: shortened(request.url()), postData: shortened(request.postData() ?? '') || undefined })
  })
  const member = memberOf(server)
  await page.goto('/#/pages/goods/category-goods-list?id=2')
  await page.getByRole('button', { name: /^茉莉龙珠/ }).tap()
  await page.getByRole('button', { name: '加入购物车', exact: true }).tap()
  const sheet = page.getByRole('dialog', { name: '选择规格' })
  await sheet.getByRole('button', { name: '80g 罐装' }).tap()
  await sheet.getByRole('button', { name: '加入购物车' }).tap()
  await expect(sheet).toBeHidden()
  expect(member.cart).toMatchObject([{ skuId: 200300, num: 1 }])

  await page.getByRole('button', { name: '1 购物车' }).tap()
  // Two tins come to 158 before the coupon.
  await page.getByRole('button', { name: '增加' }).tap()
  // What has just been added is chosen, and the best coupon takes off 20.
  await expect(page.locator('.kit-bottom-bar').last()).toContainText('￥138')
  await page.getByRole('button', { name: '结算' }).tap()
  await expect(page.getByText('文三路 478 号')).toBeVisible()
  await page.getByRole('button', { name: '确认提交' }).tap()
  await expect(page).toHaveURL(/PayWayList/)
  expect(member.orders[0]!.lines).toMatchObject([{ sku: { id: 200300 }, num: 2 }])
})
