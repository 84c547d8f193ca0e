/*
 * These tests drive the shop's showcase page in a browser and look at its widgets as a shopper
 * sees them: coupons, tabs of goods, goods for points, the bar of categories and shelves of goods.
 * Where a test is about one kind of widget, it first has the page's design cut down to that kind,
 * then opens the page, taps and checks what shows, what is requested or where the address leads.
 * Anything that changes an answer is set up before the step that asks for it, because the page
 * starts asking as soon as it opens.
 */
import type { Page } from '@playwright/test'
import { openAsMember } from './login'
import { expect, holdBack, test } from './shop'
import { boxOf, tapAt } from './touch'

/** A page with nothing but some of the showcase's widgets. */
async function showOnly(page: Page, type: number) {
  // The real answer is fetched and only its list of widgets is thinned out. The design is JSON
  // kept as text inside the JSON answer, so it is parsed and put back as text on its own.
  await page.route('**/getShopPageById/901*', async route => {
    const response = await route.fetch()
    const answer = await response.json()
    const design = JSON.parse(answer.REP_BODY.page.jsonData)
    // A type may come as 24 or as "24", so it is made a number before it is compared.
    design.componentList = design.componentList.filter((entry: { type: unknown }) => Number(entry.type) === type)
    answer.REP_BODY.page.jsonData = JSON.stringify(design)
    await route.fulfill({ response, json: answer })
  })
}
/**
 * The id must stay the one in the route of showOnly(), or the page would come with its full
 * design.
 */
const SHOWCASE = '/pages/decorate/basic?id=901'

// Page designers save what merchants have set as numbers or as texts.
test.use({ swaps: true })

test('a coupon that the shopper has taken turns grey, one that is gone too', async ({ page, server }) => {
  await showOnly(page, 24)
  await openAsMember(page, SHOWCASE)
  const coupon = (name: string) => page.getByRole('button', { name }).filter({ visible: true })
  await coupon('茶与咖啡券').tap()
  await expect(page.getByText('领取成功')).toBeVisible()
  await expect(coupon('茶与咖啡券')).toBeDisabled()
  // Set after the first coupon was taken, so that only the second is refused. The third, never
  // tapped, must stay enabled: a refusal greys one coupon and not its neighbours.
  server.shop.trouble('GET /api/market/coupon/getCoupon/{id}', { code: '100000', message: '来晚了，优惠券已被领完' }, 1)
  await coupon('厨房焕新券').tap()
  await expect(page.getByText('来晚了')).toBeVisible()
  await expect(coupon('厨房焕新券')).toBeDisabled()
  await expect(coupon('护手霜兑换券')).toBeEnabled()
})

test('tabs of goods are named by their group or by the merchant', async ({ page }) => {
  await showOnly(page, 13)
  await page.goto(`/#${SHOWCASE}`)
  // Sections may stand in one another, and an outer one holds the tab as well. In document order
  // the inner one comes after it, so last() takes that.
  const tabs = page.locator('section', { has: page.getByRole('tab', { name: '今日鲜到' }) }).last()
  await expect(tabs.getByRole('tab')).toHaveText(['今日鲜到', '春茶上新', '下厨'])
  await tabs.getByRole('tab', { name: '春茶上新' }).tap()
  await expect(tabs.getByRole('article').first()).toContainText('龙井')
  await expect(tabs.getByRole('article')).toHaveCount(4)
})

test('goods for points are asked for in the chosen order and range', async ({ page }) => {
  await showOnly(page, 25)
  await page.goto(`/#${SHOWCASE}`)
  await expect(page.getByRole('article').first()).toBeVisible()
  await page.getByRole('button', { name: '默认排序' }).tap()
  // The wait starts before the tap and is awaited after it; a request sent in between would
  // otherwise be missed.
  const ordered = page.waitForRequest(/sortType=2&integralRange=&/)
  await page.getByRole('option', { name: '积分从低到高' }).tap()
  await ordered
  // The back key closes a menu before it leaves the page.
  await page.getByRole('button', { name: '全部积分' }).tap()
  await expect(page.getByRole('listbox')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('listbox')).toBeHidden()
  await page.getByRole('button', { name: '全部积分' }).tap()
  // %2C is an encoded comma: "500," is a range with a lower end and no upper one. The order chosen
  // before, sortType=2, has to be kept.
  const narrowed = page.waitForRequest(/sortType=2&integralRange=500%2C&/)
  await page.getByRole('option', { name: '500以上' }).tap()
  await narrowed
})

test('the bar of categories leads to their goods', async ({ page }) => {
  await showOnly(page, 18)
  await page.goto(`/#${SHOWCASE}`)
  await page.getByRole('tab', { name: '茶与咖啡' }).tap()
  await page.getByRole('button', { name: '红茶普洱' }).last().tap()
  await expect(page).toHaveURL(/category-goods-list\?id=202$/)
  await expect(page.getByRole('article').first()).toContainText('正山小种')
  // Anywhere on the card, but for its cart button.
  const price = await boxOf(page.getByRole('article').first().locator('.prices'))
  await tapAt(page, price.x + 20, price.y + 10)
  await expect(page).toHaveURL(/goods-detail\?id=/)
})

test('goods on their way have their room: what stands below them stays where it is', async ({ page }) => {
  const bringGoods = await holdBack(page, '**/getIntegralProductListByProdIds*')
  await page.goto(`/#${SHOWCASE}`)
  const next = page.getByRole('heading', { name: '商品 布局 2' })
  // It is the heading's distance from the top of the view. A heading that isn't visible has no
  // box, hence the waitFor() before the first measurement.
  const height = async () => (await next.boundingBox())!.y
  await next.waitFor()
  const before = await height()
  // The goods are still held back here, so this distance can only come from the room kept for
  // them.
  expect(before).toBeGreaterThan(1500)
  bringGoods()
  await expect(page.getByRole('article').first()).toBeVisible()
  expect(Math.abs(await height() - before)).toBeLessThan(20)
})

test('goods that failed to come do so once the shopper is back on the page', async ({ page, server }) => {
  await showOnly(page, 3)
  server.shop.trouble('POST /api/shop/product/getIntegralProductListByProdIds', { status: 503 })
  await page.goto(`/#${SHOWCASE}`)
  await expect(page.locator('.goods-shelf')).not.toHaveCount(0)
  // Gives the 503 time to reach the page before the trouble is taken away in the next step.
  await page.waitForTimeout(300)
  server.shop.trouble('POST /api/shop/product/getIntegralProductListByProdIds', {})
  await expect(page.getByRole('article')).toHaveCount(0)
  // A change of the hash leaves the document loaded, so goBack() returns to the page within the
  // running app.
  await page.evaluate(() => { location.hash = '#/pages/search/search' })
  await expect(page.getByRole('searchbox').or(page.getByPlaceholder('输入以搜索商品'))).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('article').first()).toBeVisible()
})
