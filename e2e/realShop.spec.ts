import { execFileSync } from 'node:child_process'
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { packageApp } from './phonePackage'
import { expect, memberOf, test } from './shop'

// A real shop, where nobody plays for the services of other apps.
const FOLDER = 'dist-real'
test.use({ dist: FOLDER, member: '86001' })
// Keeps the tests in one worker, one after another. In parallel mode beforeAll would run in
// several workers, whose builds would write to the same folder at once.
test.describe.configure({ mode: 'default' })

test.beforeAll(() => {
  const tenant = JSON.parse(readFileSync('tenants/demo.json', 'utf8'))
  delete tenant.deployment.STAND_INS
  // The changed tenant is written to another folder, from where a path relative to tenants would
  // lead nowhere, so it is made absolute first.
  tenant.phone.ICON = resolve('tenants', tenant.phone.ICON)
  const file = test.info().outputPath('shop.json')
  writeFileSync(file, JSON.stringify(tenant))
  // Blocks until the build ends and throws if it fails, so no test runs against a half-written
  // folder. A given env replaces the inherited one, hence the spread of process.env beside TENANT.
  execFileSync('node_modules/.bin/vite', ['build', '--logLevel', 'error', '--outDir', FOLDER], { env: { ...process.env, TENANT: file }, stdio: 'inherit' })
})

test('its build has no stand-ins', () => {
  const scripts = readdirSync(`${FOLDER}/assets`).map(file => readFileSync(`${FOLDER}/assets/${file}`, 'utf8')).join('')
  // Proves that the joined text really holds the app's words. Without it the next check would also
  // pass on scripts that say nothing readable.
  expect(scripts).toContain('其他方式登录')
  expect(scripts).not.toContain('浏览器中的模拟服务')
})

test('a browser offers no login, payment, chat or update that only the phone’s app can do', async ({ page, server }) => {
  server.shop.appVersions.push({ appFileUrl: '/static/app.apk', appDesc: '', pushType: '1' })
  await page.goto('/')
  // What greets a member comes when there is no update.
  await expect(page.getByRole('dialog')).toBeVisible()
  // A text that isn't there yet counts as hidden, so this means something only after the dialog
  // has come.
  await expect(page.getByText('发现新版本')).toBeHidden()

  const order = memberOf(server).orders.find(({ step }) => step === 'toPay')!
  await page.goto(`/#/pages/cashier/PayWayList?orderNo=${order.orderId}&jumpType=1`)
  await expect(page.getByText('微信、支付宝等支付方式请在手机App中使用')).toBeVisible()
  await expect(page.getByRole('radio')).toHaveCount(2)

  await page.goto('/#/pages/login/login')
  await expect(page.getByPlaceholder('请输入手机号码')).toBeVisible()
  await expect(page.getByText('其他方式登录')).toBeHidden()
})

test('a phone package reads and tells nothing before the shopper has agreed, but for the two texts', async ({ page }) => {
  const phone = await packageApp(page, { App: ['exitApp'], Clipboard: ['read'], SplashScreen: ['hide'] })
  const told: { path: string, deviceId?: string }[] = []
  // Listens before the first page load, so that the earliest requests are caught too. Playwright
  // gives header names in lower case, hence deviceid.
  page.on('request', request => {
    const { pathname: path } = new URL(request.url())
    if (/zuul|capture/.test(path)) told.push({ path, deviceId: request.headers().deviceid })
  })
  await page.goto('/')
  await page.getByRole('button', { name: '《隐私协议》' }).tap()
  await expect(page.getByText('我们收集哪些信息').first()).toBeVisible()
  await phone.tell('App', 'backButton')
  await page.getByRole('button', { name: '不同意' }).tap()
  await page.getByRole('button', { name: '退出应用' }).tap()
  await expect.poll(() => phone.asked('App', 'exitApp')).toBeTruthy()
  // Time for what the app does a while after its start.
  await page.waitForTimeout(1500)
  expect(await phone.asked('Clipboard', 'read')).toBeUndefined()
  expect(await page.evaluate(() => localStorage.getItem('deviceId'))).toBeNull()
  // The list must match as a whole: one request, for the text that was opened, with an empty
  // device id. A second request or a filled id fails here.
  expect(told).toEqual([{ path: expect.stringMatching(/content\/agreement$/), deviceId: '' }])

  // Without exact, the name would also match 不同意, which contains 同意.
  await page.getByRole('button', { name: '同意', exact: true }).tap()
  await expect(page.getByRole('navigation', { name: '主导航' })).toBeVisible()
  await expect.poll(() => phone.asked('Clipboard', 'read')).toBeTruthy()
  await expect.poll(() => told.some(({ path }) => path === '/capture/login')).toBe(true)
  await page.reload()
  await expect(page.getByRole('navigation', { name: '主导航' })).toBeVisible()
})

test('a phone package pays, shares and shows web pages through its plugins, and leaves out what it has none for', async ({ page, server }) => {
  const phone = await packageApp(page, {
    App: ['exitApp'], AppLauncher: ['canOpenUrl', 'openUrl'], CapacitorWechat: ['initialize', 'share', 'sendPaymentRequest'], InAppBrowser: ['openInWebView', 'close'], SplashScreen: ['hide'],
  })
  await page.goto('/')
  await expect.poll(() => phone.asked('SplashScreen', 'hide')).toBeTruthy()
  await page.getByRole('button', { name: '同意', exact: true }).tap()

  const address = 'https://news.example/a'
  await page.goto(`/#/pages/webview/webview?src=${encodeURIComponent(address)}`)
  await expect.poll(() => phone.asked('InAppBrowser', 'openInWebView')).toMatchObject({ url: address })
  await expect(page.locator('iframe')).toHaveCount(0)
  await phone.tell('InAppBrowser', 'browserClosed')
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
  await expect(page.locator('.web-frame')).toHaveCount(0)
  // The shopper closed the web page, so the app has nothing to close. This also shows that the
  // call awaited below is a new one.
  expect(await phone.asked('InAppBrowser', 'close')).toBeUndefined()
  // A message may open another page, which the web page mustn't hide.
  await page.goto(`/#/pages/webview/webview?src=${encodeURIComponent(address)}`)
  await expect(page.locator('.web-frame')).toBeVisible()
  await page.goto('/#/pages/index/index')
  await expect.poll(() => phone.asked('InAppBrowser', 'close')).toBeTruthy()

  await page.goto('/#/pages/goods/goods-detail?id=3002')
  await page.getByRole('button', { name: '分享', exact: true }).tap()
  await page.getByRole('button', { name: '朋友圈' }).tap()
  await expect.poll(() => phone.asked('CapacitorWechat', 'share')).toMatchObject({ scene: 1, type: 'link' })
  await phone.tell('App', 'backButton')
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)

  const order = memberOf(server).orders.find(({ step }) => step === 'toPay')!
  await page.goto(`/#/pages/cashier/PayWayList?orderNo=${order.orderId}&jumpType=1`)
  await page.getByText('微信支付').tap()
  await expect(page.getByText('支付宝')).toBeHidden()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect.poll(() => phone.asked('CapacitorWechat', 'sendPaymentRequest')).toMatchObject({ partnerId: '1900000109', package: 'Sign=WXPay' })
  await expect(page.getByText('等待支付')).toBeVisible()

  await page.goto('/#/pages/belong-to-mine/personalCenter')
  const field = page.getByLabel('更换头像')
  // An attribute without a value reads as '' and a missing one as null. So 拍摄 must set capture on
  // the file field, and 从相册选择 must take it off again.
  for (const [choice, capture] of [['拍摄', ''], ['从相册选择', null]] as const) {
    await page.getByText('头像', { exact: true }).locator('..').locator('label').tap()
    // Starts waiting before the tap, as the event could otherwise pass unheard.
    const chooser = page.waitForEvent('filechooser')
    await page.getByRole('button', { name: choice }).tap()
    await chooser
    expect(await field.getAttribute('capture')).toBe(capture)
  }

  // The phone asks, and waits for the shopper's word. The page of goods has asked before.
  await page.evaluate(() => {
    localStorage.removeItem('hasAskedForLocation')
    navigator.geolocation.getCurrentPosition = () => {}
    location.hash = '#/pages/goods/store-list'
  })
  await expect(page.getByText('位置权限用于查找您附近的门店')).toBeInViewport()
})
