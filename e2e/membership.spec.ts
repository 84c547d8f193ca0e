import { logIn } from './login'
import { expect, test } from './shop'

const USER_CENTER = '/#/pages/user-defined/user-center'

test('a guest looks around in the user centre, and a tap leads through the login', async ({ page }) => {
  await page.goto(USER_CENTER)
  await expect(page.getByRole('button', { name: '0.00 余额' })).toBeVisible()
  await page.getByRole('button', { name: '请登录' }).tap()
  await page.getByRole('button', { name: '去登录' }).tap()
  await logIn(page)
  await expect(page.getByRole('button', { name: '林小满 青山会员' })).toBeVisible()
  await expect(page.getByRole('button', { name: '268.00 余额' })).toBeVisible()
  await expect(page.getByRole('button', { name: '1 待付款' })).toBeVisible()
})

test.describe('a member', () => {
  test.use({ member: '86001' })

  test('finds orders, tools and the merchant’s own entries from the user centre', async ({ page }) => {
    await page.goto(USER_CENTER)
    for (const [button, address] of [
      ['1 待收货', /order-list-tab\?active=3$/],
      ['售后退货', /after-sale\/service-order$/],
      ['收货地址', /address-list$/],
      ['春茶上新', /decorate\/basic\?id=401$/],
      ['隐私政策', /protocol\?type=2$/],
    ] as const) {
      await page.getByRole('button', { name: button }).tap()
      await expect(page).toHaveURL(address)
      await page.goBack()
    }
    await page.getByRole('button', { name: '检查更新' }).tap()
    await expect(page.getByText('当前已是最新版本')).toBeVisible()
    await expect(page.getByRole('button', { name: '推广中心' })).toBeHidden()
  })

  test('signs in once a day, and the points follow', async ({ page, server }) => {
    await page.goto(USER_CENTER)
    await expect(page.getByRole('button', { name: '1880 积分' })).toBeVisible()
    await page.getByRole('button', { name: '立即签到' }).tap()
    await expect(page.getByRole('button', { name: '今日已签到' })).toBeDisabled()
    await expect(page.getByText('已签到4天')).toBeVisible()
    await expect(page.getByRole('button', { name: '1890 积分' })).toBeVisible()
    await page.reload()
    await expect(page.getByRole('button', { name: '今日已签到' })).toBeDisabled()
    expect(server.shop.members.byId('86001')!.signed).toHaveLength(4)
  })
})
