/*
 * Plays through what a shopper sees when requests to the gateway fail, when a login ends, and what
 * the app reports about visits and errors. The troubles are answered in the browser by routes,
 * while the refused login is brought about by changing the member's token in the server's own
 * data. Reports are read from the requests that the page sends, so their listeners are in place
 * before the step that triggers them.
 */
import type { Route } from '@playwright/test'
import { agree, logIn, openAsMember } from './login'
import { expect, test } from './shop'

const GATEWAY = '**/zuul/**'

const troubles: Record<string, (route: Route) => Promise<void>> = {
  'cut': route => route.abort(),
  'a café that wants its login page seen first': route => route.fulfill({ contentType: 'text/html', body: '<html>欢迎</html>' }),
  'a gateway that is down': route => route.fulfill({ status: 503 }),
}

for (const [trouble, answer] of Object.entries(troubles)) {
  test(`the shopper is told and can go on: ${trouble}`, async ({ page }) => {
    // The route has to stand before the page is opened, or the first requests would get real
    // answers.
    await page.route(GATEWAY, answer)
    await page.goto('/')
    await expect(page.getByText(/^(网络请求失败|当前服务不可用，请稍候重试（503）)$/)).toBeVisible()
    // Without this the reload button would run into the same trouble again.
    await page.unroute(GATEWAY)
    await page.getByRole('button', { name: '重新加载' }).tap()
    await expect(page.getByRole('heading', { name: '今日鲜到' })).toBeVisible()
  })
}

test('a login survives a restart, and ends when the gateway refuses it', async ({ page, server }) => {
  await openAsMember(page, '/pages/belong-to-mine/personalCenter')
  let records = 0
  // Counting starts after the login, so that only the requests of the reload are in the number.
  page.on('request', request => { if (request.url().includes('/userLoginInf')) records++ })
  await page.reload()
  await expect(page.getByText('林小满')).toBeVisible()
  // Loading the shopper's record announces the login again, which must not load the record again.
  await page.waitForTimeout(1500)
  expect(records).toBeLessThan(2)

  // The token that the phone still holds no longer matches the member's, so the next reload is
  // refused.
  server.shop.members.byMobile('13800138000')!.token = 'another phone'
  await page.reload()
  await page.getByRole('button', { name: '去登录' }).tap()
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('login-of')
  await logIn(page)
  await expect(page.getByText('林小满')).toBeVisible()
})

test('who comes back with a login that ran out still sees the shop', async ({ page }) => {
  await page.addInitScript(() => localStorage.setItem('1000011_KX_token', '"of last year"'))
  await page.goto('/')
  await expect(page.getByRole('button', { name: '去登录' })).toBeVisible()
  await expect(page.getByRole('heading', { name: '今日鲜到' })).toBeVisible()
})

test('the tenant hears of the visit and of each page view, with the page it came from', async ({ page }) => {
  const told: { path: string, body: Record<string, string> }[] = []
  page.on('request', request => {
    const path = new URL(request.url()).pathname
    if (path.startsWith('/capture/')) told.push({ path, body: request.postDataJSON() })
  })
  // The chl of the address comes back as the channel, and stays in refererUrl below, while the
  // token must be missing there.
  await page.goto('/#/pages/search/search?token=secret&chl=spring')
  await expect.poll(() => told.map(({ path }) => path)).toContain('/capture/userAccess')
  expect(told.find(({ path }) => path === '/capture/login')?.body).toMatchObject({ channel: 'spring', oemId: '100001', userId: '' })
  await page.waitForLoadState('networkidle')
  await page.getByRole('button', { name: '返回' }).tap()
  await expect.poll(() => told.at(-1)?.body).toMatchObject({
    pageUrl: '/pages/index/index', refererUrl: '/pages/search/search?chl=spring', refererPvId: expect.any(Number),
  })
})

test('a failed login is reported without the number and the password', async ({ page }) => {
  await page.goto('/#/pages/login/login')
  await page.getByPlaceholder('请输入手机号码').fill('13800138000')
  await page.getByRole('button', { name: '密码登录' }).tap()
  await page.getByPlaceholder('请输入密码').fill('mistyped77')
  await agree(page)
  // Waiting begins before the tap, because a request that has already gone out would not be seen.
  const report = page.waitForRequest('**/capture/errorReport*')
  await page.getByRole('button', { name: '登 录' }).tap()
  const { content } = (await report).postDataJSON() as { content: string }
  expect(JSON.parse(content)).toMatchObject({ eventId: '/login/app/login', currentPage: 'pages/login/login;pages/index/index', oemId: '100001' })
  expect(content).not.toMatch(/13800138000|mistyped77/)
})
