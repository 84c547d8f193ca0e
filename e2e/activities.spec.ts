/*
 * Checks that an activity shows its rules and counts goods put in the cart, and that a red
 * envelope waits for a guest's login.
 */
import { logIn } from './login'
import { expect, test } from './shop'

test.use({ member: '86001' })

test('an activity tells its rules, and its goods in the cart count towards it', async ({ page }) => {
  await page.goto('/#/pages/activity/activity-detail?id=111')
  await expect(page.getByRole('heading', { name: '粮油零食满200减30' })).toBeVisible()
  await page.getByRole('button', { name: '详细规则' }).tap()
  await expect(page.getByRole('dialog').getByText('满200元减30元')).toBeVisible()
  await page.getByRole('button', { name: '我知道了' }).tap()

  await page.getByRole('button', { name: /把五常稻花香大米.*加入购物车/ }).tap()
  const sheet = page.getByRole('dialog', { name: '选择规格' })
  await sheet.getByRole('button', { name: '5kg', exact: true }).tap()
  await sheet.getByRole('button', { name: /加入购物车|确定/ }).tap()
  // Only the kind of message is matched, so the sum still missing may change with the price.
  await expect(page.getByText(/再买.*元可减30元/)).toBeVisible()
})

test.describe('a guest', () => {
  // An empty member overrides the 86001 set for the file.
  test.use({ member: '' })

  test('finds the red envelope that they came for after the login that it wants', async ({ page, server: { shop } }) => {
    const state = 'GET /api/market/redEnvelope/getRedEnvelopeResult/{id}'
    shop.trouble(state, { code: '900101', message: '请登录' })
    await page.goto('/#/pages/index/index?bId=88&dId=5&fId=7')
    await page.getByRole('button', { name: '去登录' }).tap()
    // The refusal is lifted before the login, because the page asks for the envelope again once it
    // succeeds.
    shop.trouble(state, {})
    await logIn(page)
    await expect(page.getByRole('button', { name: '打开红包' })).toBeVisible()
  })
})
