/*
 * Runs the shop's older build from the first visit to the paid order, for guests and for members.
 * A test sets the member's cart and balance on the object from `memberOf`, acts on the page, and
 * reads the same object afterwards to see what the gateway kept. The last part repeats the
 * purchase with the version number in the script bundle rewritten, so the route for it has to be
 * in place before the first page loads.
 */
import type { Page } from '@playwright/test'
import { expect, loseAnswer, memberOf, test } from './shop'
import { logIn } from './login'

// A shop on an older template: its cart, prices and orders speak an earlier form of the gateway's protocol.
test.use({ dist: 'dist-classic', appCode: '1000021' })

/**
 * Ids of goods. The carts below need the id of a variant, which is the goods' id times 100: 2003
 * gives 200300.
 */
const TEA = 2003
const MILLET = 3002
const COOKIES = 4004
const STRAWBERRY = 1008
const CART = '/#/pages/cart/cart'

test('a guest finds goods, logs in on the way to the cart and has them there', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: '搜樱桃、龙井、挂耳咖啡' }).tap()
  await page.getByRole('button', { name: '狮峰龙井', exact: true }).tap()
  await page.getByRole('button', { name: '明前狮峰龙井 头采特级 125g', exact: true }).tap()
  await page.getByRole('button', { name: '加入购物车', exact: true }).tap()
  await page.getByRole('button', { name: '去登录' }).tap()
  await logIn(page)
  // The first tap led only to the login. Afterwards the shopper is back at the goods and has to
  // ask for the cart again.
  await page.getByRole('button', { name: '加入购物车', exact: true }).tap()
  const sheet = page.getByRole('dialog', { name: '选择规格' })
  await sheet.getByRole('button', { name: /125g/ }).tap()
  await sheet.getByRole('button', { name: '加入购物车' }).tap()
  await expect(sheet).toBeHidden()
  // The name may begin with a count and a space, as in "1 购物车". The anchors keep 加入购物车 from
  // matching.
  await page.getByRole('button', { name: /^(\d+ )?购物车$/ }).tap()
  await expect(page.getByRole('article').filter({ hasText: '明前狮峰龙井' }).getByRole('checkbox')).toBeChecked()
})

test('a guest who wants no login is led from the cart back to the shop', async ({ page }) => {
  await page.goto(CART)
  // Closing the login mustn't lead back to the cart, which would ask for it again; the guest ends
  // on the home page.
  await page.getByRole('button', { name: '关闭' }).tap()
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
})

test('a link to a category opens it, though the shop has no tab for categories', async ({ page }) => {
  await page.goto('/#/pages/category/category?id=2')
  await expect(page.getByRole('tab', { name: '茶与咖啡' }).first()).toHaveAttribute('aria-selected', 'true')
})

test.describe('a member', () => {
  test.use({ member: '86001' })

  test('orders under the promotion that they chose and pays from the balance', async ({ page, server }) => {
    // The object is the gateway's own record, so what is set here counts for the requests below,
    // and it shows the result at the end.
    const member = memberOf(server)
    member.balance = 50000
    member.cart = [MILLET, COOKIES, TEA].map(id => ({ skuId: id * 100, num: 2 }))
    await page.goto(CART)
    await page.getByText('全选').tap()
    const bar = page.locator('.kit-bottom-bar').last()
    // 2 × (29.9 + 68 + 79), 20 less by coupon.
    await expect(bar).toContainText('￥333.8')
    // The third bag makes 3 × 29.9 + 2 × 68 = 225.7 for the two goods under the promotion.
    await page.getByRole('article').filter({ hasText: '黄小米' }).getByRole('button', { name: '增加' }).tap()
    // Three bags of millet and two of cookies come to more than 200: 30 less.
    await expect(bar).toContainText('￥333.7')
    await page.getByRole('article').filter({ hasText: '黄油曲奇' }).getByRole('button', { name: '换促销' }).tap()
    const promotions = page.getByRole('dialog', { name: '促销修改' })
    await promotions.getByText('零食任选').tap()
    // The gateway changes it though its answer is lost.
    await loseAnswer(page, /addCartCheck/)
    await promotions.getByRole('button', { name: '确认' }).tap()
    // The cookies have left the promotion, and the millet alone, 89.7, doesn't reach 200. The 30
    // are gone and the coupon's 20 remain: 383.7 − 20 = 363.7.
    await expect(bar).toContainText('￥363.7')
    // The dialog is still open after the lost answer. Confirming the same choice again must do no
    // harm.
    await promotions.getByRole('button', { name: '确认' }).tap()
    await page.getByRole('button', { name: '结算' }).tap()
    // The locator is looked up anew, so this is the bar of the order page, and its total must
    // agree with the cart's.
    await expect(bar).toContainText('￥363.7')
    await page.getByRole('button', { name: '确认提交' }).tap()

    await page.getByText('储值余额').tap()
    await page.getByRole('button', { name: '确认支付' }).tap()
    await page.getByRole('button', { name: '获取验证码' }).tap()
    await page.getByPlaceholder('请输入短信验证码').fill('123456')
    await page.getByRole('button', { name: '确认支付' }).tap()
    await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
    // The balance counts in hundredths: 363.7 is 36370, which leaves 13630. The cart is empty
    // because everything in it was ordered.
    expect([member.balance, member.cart]).toEqual([50000 - 36370, []])
  })

  test('while the cart is edited, whatever is in it can go', async ({ page, server }) => {
    memberOf(server).cart = [STRAWBERRY, TEA].map(id => ({ skuId: id * 100, num: 1 }))
    await page.goto(CART)
    const strawberry = page.getByRole('article').filter({ hasText: '草莓' })
    await expect(strawberry).toContainText('已售罄')
    // Sold-out goods can't be chosen for an order, so they have no checkbox until the cart is
    // edited.
    await expect(strawberry.getByRole('checkbox')).toHaveCount(0)
    await page.getByRole('article').filter({ hasText: '茉莉龙珠' }).locator('label').tap()
    await page.getByRole('button', { name: '编辑' }).tap()
    // The tick set before editing carries over, and this second tap takes it off. Left as it was,
    // the tea would be deleted along with the strawberries.
    await page.getByRole('article').filter({ hasText: '茉莉龙珠' }).locator('label').tap()
    await strawberry.locator('label').tap()
    await page.locator('.kit-bottom-bar').last().getByRole('button', { name: '删除' }).tap()
    await page.getByRole('button', { name: '确认' }).tap()
    await expect(page.getByText('删除成功')).toBeVisible()
    await expect(page.getByText('共1件商品')).toBeVisible()
    // Checks the gateway's cart as well, since the page could drop the strawberries without having
    // deleted them.
    expect(memberOf(server).cart).toMatchObject([{ skuId: TEA * 100 }])
  })

  test('asks for the money of an order back, and finds their customers', async ({ page, server }) => {
    await page.goto('/#/pages/user-defined/user-center')
    await page.getByRole('button', { name: /待发货/ }).tap()
    await page.getByRole('article').first().tap()
    await page.getByRole('button', { name: '申请退款' }).first().tap()
    await page.getByRole('button', { name: '退款原因' }).tap()
    await page.getByText('不想要了').tap()
    await page.getByRole('button', { name: '提交' }).tap()
    await expect(page.getByText('待商家处理')).toBeVisible()
    // The reason tapped on the page has to arrive with the request; the one entry also shows that
    // it was sent once.
    expect(memberOf(server).services).toMatchObject([{ reason: '不想要了' }])

    await page.goto('/#/pages/user-defined/user-center')
    await page.getByRole('button', { name: '推广中心' }).tap()
    await page.getByRole('button', { name: /总客户/ }).tap()
    await expect(page.getByText('13821000000')).toBeVisible()
  })
})

/** The same build, as a shop on another version of the template. */
const asTemplate = (page: Page, version: string) => page.route('**/assets/index-*.js', async route => {
  // The real script is fetched and changed on its way, so nothing but the version differs from the
  // build under test.
  const response = await route.fetch()
  // The group keeps the key and the one character after the colon, so only the number is
  // exchanged. With a single group in the pattern, `$11.2.5` is read as `$1` followed by 1.2.5.
  await route.fulfill({ response, body: (await response.text()).replace(/(SOURCE_VERSION:.)1\.2\.8/, `$1${version}`) })
})

// Each version is paired with the unit that its payment page has to show behind an amount. `as
// const` keeps the pairs as tuples, so both parts are typed as strings of their own.
for (const [version, unit] of [['1.2.5', '余额'], ['1.3.5', '元']] as const) {
  test.describe(`a member of a shop on template ${version}`, () => {
    // These gateways, too, write numbers as texts and texts as numbers.
    test.use({ member: '86001', swaps: true })

    test('puts goods into the cart, orders and pays', async ({ page, server }) => {
      const member = memberOf(server)
      // An empty cart makes sure that the order holds only what the test puts in.
      Object.assign(member, { balance: 50000, cart: [] })
      // Has to come before `goto`: a script that is already loaded would keep its own version.
      await asTemplate(page, version)
      await page.goto(`/#/pages/goods/goods-detail?id=${TEA}`)
      await page.getByRole('button', { name: '加入购物车', exact: true }).tap()
      const sheet = page.getByRole('dialog', { name: '选择规格' })
      await sheet.getByRole('button', { name: /80g/ }).tap()
      await sheet.getByRole('button', { name: '加入购物车' }).tap()
      await page.getByRole('button', { name: /^(\d+ )?购物车$/ }).tap()
      await page.getByRole('button', { name: '结算' }).tap()
      await page.getByRole('button', { name: '确认提交' }).tap()
      await page.getByText('储值余额').tap()
      await page.getByRole('button', { name: '确认支付' }).tap()
      await expect(page.locator('.kit-amount').last()).toContainText(unit)
      await page.getByRole('button', { name: '获取验证码' }).tap()
      await page.getByPlaceholder('请输入短信验证码').fill('123456')
      await page.getByRole('button', { name: '确认支付' }).tap()
      await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
      // The order took the goods out of the cart at the gateway, too.
      expect(member.cart).toEqual([])
      await page.getByRole('button', { name: '返回首页' }).tap()
      await expect(page.getByRole('button', { name: '购物车', exact: true })).toBeVisible()
    })
  })
}
