import { execFileSync } from 'node:child_process'
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { expect, memberOf, test } from './shop'

// A real shop in a browser, where nobody plays for the services of other apps.
const FOLDER = 'dist-browser'
test.use({ dist: FOLDER, member: '86001' })
// Tests in this file run one after another in one worker, so the folder isn't rebuilt under a
// running test.
test.describe.configure({ mode: 'default' })

test.beforeAll(() => {
  const tenant = JSON.parse(readFileSync('tenants/demo.json', 'utf8'))
  delete tenant.deployment.STAND_INS
  // The changed settings go to the test's output folder, so the tenant's own file stays as it is.
  const file = test.info().outputPath('shop.json')
  writeFileSync(file, JSON.stringify(tenant))
  execFileSync('node_modules/.bin/vite', ['build', '--logLevel', 'error', '--outDir', FOLDER], { env: { ...process.env, TENANT: file }, stdio: 'inherit' })
})

test('its build has no stand-ins', () => {
  const scripts = readdirSync(`${FOLDER}/assets`).map(file => readFileSync(`${FOLDER}/assets/${file}`, 'utf8')).join('')
  // Finding a text that must be there shows that scripts were read at all; otherwise the next
  // check would prove nothing.
  expect(scripts).toContain('其他方式登录')
  expect(scripts).not.toContain('浏览器中的模拟服务')
})

test('a browser offers no login, payment, chat or update that only the phone’s app can do', async ({ page, server }) => {
  server.shop.appVersions.push({ appFileUrl: '/static/app.apk', appDesc: '', pushType: '1' })
  await page.goto('/')
  await page.getByRole('button', { name: '分类' }).tap()
  await expect(page).toHaveURL(/category$/)

  const order = memberOf(server).orders.find(({ step }) => step === 'toPay')!
  await page.goto(`/#/pages/cashier/PayWayList?orderNo=${order.orderId}&jumpType=1`)
  await expect(page.getByText('微信、支付宝等支付方式请在手机App中使用')).toBeVisible()
  await expect(page.getByRole('radio')).toHaveCount(2)

  await page.goto('/#/pages/login/login')
  await expect(page.getByPlaceholder('请输入手机号码')).toBeVisible()
  await expect(page.getByText('其他方式登录')).toBeHidden()
})
