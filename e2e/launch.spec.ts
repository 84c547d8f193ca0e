/*
 * Covers the ways into the app and what can go wrong at its start: adverts, push messages, links
 * from outside or from the clipboard, updates, and a gateway or scripts that don't answer. The
 * tests play the phone's part with custom events, stored values and routed requests, then judge by
 * the address and by what is on screen. State that a start depends on is put in place before the
 * page loads. Waits of fixed length stand before checks that something has not happened, since
 * such a check would pass at once.
 */
import type { Page } from '@playwright/test'
import { expect, holdBack, test } from './shop'

const GOODS = /#\/pages\/goods\/goods-detail\?id=88$/
const HOME = /#\/pages\/index\/index$/

/** The phone keeps a message until the app listens. */
const push = (page: Page, payload: unknown) => expect(async () => {
  // An event that fires before the app has a listener is lost, so sending and looking are repeated
  // together until the message shows. The payload goes through as it is given, and the tests send
  // both JSON text and plain objects.
  await page.evaluate(payload => dispatchEvent(new CustomEvent('push', { detail: { title: '春茶到店', text: '给您留了一份', payload } })), payload)
  await expect(page.getByRole('button', { name: '春茶到店' })).toBeVisible({ timeout: 2000 })
}).toPass()

test('the advert of one start greets at the next; a tap follows its link, and back leads home', async ({ page }) => {
  await page.goto('/')
  await expect(page).toHaveURL(HOME)
  // The first start only stores the advert's address for later. Leaving before it is stored could
  // leave the next start with nothing to show.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('ad_image_url'))).toContain('/static/')
  await page.goto('about:blank')

  await page.goto('/')
  await expect(page.getByRole('button', { name: /^\ds 跳过$/ })).toBeVisible()
  await page.getByRole('button', { name: '查看广告' }).tap()
  await expect(page).toHaveURL(/#\/pages\/decorate\/basic\?id=401$/)
  await page.getByRole('button', { name: '返回' }).tap()
  await expect(page).toHaveURL(HOME)
  await page.goto('about:blank')

  await page.goto('/')
  await page.getByRole('button', { name: '跳过' }).tap()
  await expect(page).toHaveURL(HOME)
  await expect(page.getByRole('button', { name: '跳过' })).toBeHidden()
})

test('a tapped push message opens its link and is marked read; one that can’t be read does nothing', async ({ page, server }) => {
  const member = server.shop.members.byMobile('13800138000')!
  // An init script runs before the page's own scripts on every load, so the app finds the login
  // already there. The value is JSON, quotes included.
  await page.addInitScript(token => localStorage.setItem('1000011_KX_token', JSON.stringify(token)), member.token)
  await page.goto('/')
  await expect(page.getByRole('navigation', { name: '主导航' })).toBeVisible()
  // The JSON breaks off after the colon. A tap on such a message only takes it away, and the
  // address stays at home.
  await push(page, '{"skipUrl":')
  await page.getByRole('button', { name: '春茶到店' }).tap()
  await expect(page.getByRole('button', { name: '春茶到店' })).toBeHidden()
  await expect(page).toHaveURL(HOME)

  await push(page, JSON.stringify({ skipUrl: '$router://pages/goods/goods-detail?id=88', docId: 9 }))
  await page.getByRole('button', { name: '春茶到店' }).tap()
  await expect(page).toHaveURL(GOODS)
  // The notice is marked as read by a request of its own, which may end after the goods page has
  // opened, hence the poll. The id went out as the number 9 and is kept as text.
  await expect.poll(() => [...member.readNotices]).toContain('9')

  // Here the payload is an object and its skipUrl a link record instead of an address. The record
  // leads to the merchant's page with the id in definedUrl.
  await push(page, { skipUrl: { urlType: 3, definedUrl: 401 }, docId: 10 })
  await page.getByRole('button', { name: '春茶到店' }).tap()
  await expect(page).toHaveURL(/decorate\/basic\?id=401$/)
  await expect.poll(() => [...member.readNotices]).toContain('10')

  // This link leads to home itself, and its query is what brings up the envelope to open, so the
  // parameters must not get lost on the way.
  await push(page, { skipUrl: '$router://pages/index/index?bId=88&dId=5&fId=7' })
  await page.getByRole('button', { name: '春茶到店' }).tap()
  await expect(page.getByRole('button', { name: '打开红包' })).toBeVisible()
})

test.describe('a member who looks at goods', () => {
  test.use({ member: '86001' })

  test('sees what a message opens, and comes back to the question that it found open', async ({ page }) => {
    // The wait is set up before the navigation, because an answer that came earlier would be
    // missed. The button is tapped only once the chat's configuration has arrived.
    const chatIsKnown = page.waitForResponse('**/getUdeskConfig*')
    await page.goto('/#/pages/goods/goods-detail?id=2001')
    await chatIsKnown
    await page.getByRole('button', { name: '客服' }).tap()
    const call = page.getByRole('button', { name: '拨打客服电话' })
    await expect(call).toBeVisible()
    await push(page, JSON.stringify({ skipUrl: '$router://pages/goods/goods-detail?id=88' }))
    await page.getByRole('button', { name: '春茶到店' }).tap()
    await expect(page).toHaveURL(GOODS)
    // The open question belongs to the page underneath. It must not lie over the goods that the
    // message opens, yet it has to be there, still open, after going back.
    await expect(call).toBeHidden()
    await page.getByRole('button', { name: '返回' }).tap()
    await expect(call).toBeVisible()
  })
})

test('a link from another app opens its goods once, with home below them', async ({ page }) => {
  // The link has a ? and an & of its own. Encoded, it stays one value; otherwise UID would become
  // a parameter of the app's own address.
  await page.goto(`/?launch=${encodeURIComponent('wexley://product/detail?productId=88&UID=5')}`)
  await expect(page).toHaveURL(GOODS)
  await page.getByRole('button', { name: '返回' }).tap()
  await expect(page).toHaveURL(HOME)
  await page.reload()
  await expect(page.getByRole('navigation', { name: '主导航' })).toBeVisible()
  // The reload must not follow the link a second time, and a late move to the goods gets half a
  // second to show itself.
  await page.waitForTimeout(500)
  await expect(page).toHaveURL(HOME)
})

test('a copied goods link is followed once; a channel’s text is taken off the clipboard', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  const copy = (text: string) => page.evaluate(text => navigator.clipboard.writeText(text), text)
  // Fires the event alone. The page was visible all along, so a listener that asks for the
  // visibility state finds it visible, as after a real return.
  const comeBack = () => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await page.goto('/')
  await expect(page.getByRole('navigation', { name: '主导航' })).toBeVisible()
  await copy('wexley://product/detail?productId=88')
  await comeBack()
  await expect(page).toHaveURL(GOODS)
  await page.getByRole('button', { name: '返回' }).tap()
  await expect(page).toHaveURL(HOME)
  // The goods link has just been followed, and another return must not follow it again. The check
  // for home at the end of the test covers this as well.
  await comeBack()
  await copy('chl=Store01&UID=5')
  await comeBack()
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe('')
  // Read once, without a poll, so the channel has to be in storage by the time the clipboard is
  // empty.
  expect(await page.evaluate(() => localStorage.getItem('channel'))).toBe('"Store01"')
  await expect(page).toHaveURL(HOME)
})

test('a newer version is offered, downloaded and installed; a failure leaves the choice', async ({ page, server }) => {
  // With pushType '2' the update can be declined, while '1' in the next test forces it. The file
  // can't be downloaded at first, which gives the first of two failures.
  server.shop.appVersions.push({ appFileUrl: '/static/missing.apk', appDesc: '更快了', pushType: '2' })
  await page.goto('/')
  const prompt = page.getByRole('dialog', { name: '发现新版本' })
  await prompt.getByRole('button', { name: '马上升级' }).tap()
  await expect(page.getByText('APP更新失败')).toBeVisible()
  // From here on the download succeeds, so the same button gets as far as the installation, which
  // is then made to fail separately.
  await page.route('**/missing.apk', route => route.fulfill({ body: 'package' }))
  await prompt.getByRole('button', { name: '马上升级' }).tap()
  await page.getByRole('button', { name: '安装失败' }).tap()
  await expect(page.getByText('APP安装失败')).toBeVisible()
  await prompt.getByRole('button', { name: '取消' }).tap()
  await expect(prompt).toBeHidden()
  // Playwright taps only what nothing else covers, so this also shows that the prompt has left no
  // layer over the page.
  await page.getByRole('button', { name: '分类' }).tap()
  await expect(page).toHaveURL(/category$/)
})

test('a forced update stays, whatever key is pressed; one that may wait makes way for what greets behind it', async ({ page, server }) => {
  // The object stays in hand after the push, because its pushType is changed below for the second
  // load.
  const version = { appFileUrl: '/static/app.apk', appDesc: '更快了', pushType: '1' }
  server.shop.appVersions.push(version)
  await page.addInitScript(() => localStorage.setItem('1000011_KX_token', '"login-of-86001"'))
  await page.goto('/')
  const prompt = page.getByRole('dialog', { name: '发现新版本' })
  await expect(prompt).toBeFocused()
  await page.keyboard.press('Escape')
  await page.goBack()
  // The prompt was visible before the key and the step back, so looking at once would prove
  // little. Half a second gives it the chance to disappear.
  await page.waitForTimeout(500)
  await expect(prompt).toBeVisible()

  version.pushType = '2'
  await page.reload()
  await expect(prompt).toBeVisible()
  // The same step back that a forced update withstood closes this one, and the activity behind it
  // gets its turn.
  await page.goBack()
  await expect(page.getByRole('button', { name: '查看活动' })).toBeVisible()
  await expect(prompt).toBeHidden()
})

test('a gateway that is down at the start leaves a home page that can be tried again', async ({ page }) => {
  await page.route('**/zuul/**', route => route.abort())
  await page.goto('/')
  const retry = page.getByRole('button', { name: '重新加载' })
  await expect(retry).toBeVisible()
  // With the route gone, requests reach the gateway again, so the retry can succeed without a
  // reload of the document.
  await page.unroute('**/zuul/**')
  await retry.tap()
  await expect(page.getByText('看看全部').first()).toBeVisible()
  await page.getByText('看看全部').first().tap()
  await expect(page).not.toHaveURL(HOME)
})

test('a browser that is too old for the app asks for an update', async ({ page }) => {
  // Array.prototype.at has to be gone before any script of the page looks for it, which is why an
  // init script takes it away.
  await page.addInitScript('delete Array.prototype.at')
  await page.goto('/')
  await expect(page.getByText('请更新手机系统或浏览器后再打开')).toBeInViewport()
})

test('a script that does not come can be asked for again', async ({ page }) => {
  // Only the first two requests for the script are cut off. The ones after that go through, so the
  // retry finds it.
  await page.route(/assets\/app-.*\.js/, route => route.abort(), { times: 2 })
  await page.goto('/')
  await page.getByRole('button', { name: '没有加载成功，点此重试' }).tap()
  await expect(page.getByRole('navigation', { name: '主导航' })).toBeVisible()
})

async function searchTea(page: Page) {
  const search = page.getByPlaceholder('输入以搜索商品')
  await search.fill('茶')
  await search.press('Enter')
  // The field is handed back so that a test can check later whether the typed text is still in it.
  return search
}

test.describe('when a new build has taken the old one’s scripts away', () => {
  test.use({ member: '86001' })

  /** The shop has been open for a while, and its next start finds all scripts again. */
  async function openOld(page: Page, address: string, gone: RegExp) {
    // The clock is put in place before the page loads, so that the timers and dates of the app
    // follow the jump of 60 seconds below.
    await page.clock.install()
    await page.goto(address)
    await expect(page.getByRole('button', { name: /首页|返回/ }).first()).toBeVisible()
    await page.clock.fastForward(60_000)
    // Set only after the page is up, so it hits scripts that are fetched later and leaves alone
    // those already running.
    await page.route(gone, route => route.fulfill({ status: 404 }))
    // Moving by hash fires no load event, so the route stays until the document itself is loaded
    // again.
    page.once('load', () => page.unroute(gone))
  }

  test('the app loads itself anew where a page opens without them', async ({ page }) => {
    // The user centre needs the script that is gone here. After loading itself anew, the app still
    // has to end up on the page that was tapped.
    await openOld(page, '/#/pages/category/category', /OrderBar-.*\.js/)
    await page.getByRole('button', { name: '我的' }).tap()
    await expect(page.getByText('我的订单')).toBeVisible()
    await expect(page).toHaveURL(/user-center$/)
  })

  test('whoever has typed something decides when', async ({ page }) => {
    await openOld(page, '/#/pages/search/search', /(FilterDrawer|ArticleSearch)-.*\.js/)
    const search = await searchTea(page)
    await page.getByRole('button', { name: '筛选' }).tap()
    await page.getByRole('button', { name: '重新加载' }).waitFor()
    // A change of hash keeps the document and with it the typed text, while the page it leads to
    // lacks its script as well.
    await page.evaluate(() => { location.hash = '#/pages/article/search' })
    await expect(page.getByText('页面没有加载成功')).toBeVisible()
    await page.goBack()
    // With something typed, the app must not reload by itself after either failure. It offers a
    // button, and the text has to be there until that is tapped.
    await expect(search).toHaveValue('茶')
    await page.getByRole('button', { name: '重新加载' }).tap()
    await expect(page.getByRole('button', { name: '重新加载' })).toBeHidden()
    await expect(page).toHaveURL(/search\/search/)
  })

  test('photos on their way count as well', async ({ page }) => {
    await openOld(page, '/#/pages/bbs/releaseImg', /ArticleSearch-.*\.js/)
    // The function that would let the upload go is not kept, so the photo stays on its way until
    // the test ends.
    await holdBack(page, /uploadBase64FileToAliOSS/)
    await page.getByLabel('添加图片').setInputFiles('sandbox/static/goods/cherry-2.webp')
    await page.evaluate(() => { location.hash = '#/pages/article/search' })
    await page.getByRole('button', { name: '有内容没有加载成功' }).waitFor()
    await page.goBack()
    await expect(page.getByText('上传中')).toBeVisible()
  })
})

test('a sheet whose script a lost connection kept away comes once it is back', async ({ page, context }) => {
  await page.goto('/#/pages/search/search')
  await searchTea(page)
  const filter = page.getByRole('button', { name: '筛选' })
  await expect(filter).toBeVisible()
  await context.setOffline(true)
  await filter.tap()
  // Time for the script's request to fail while offline. Nobody taps again afterwards, so the
  // sheet has to open by itself on the strength of the first tap.
  await page.waitForTimeout(500)
  await context.setOffline(false)
  await expect(page.getByRole('dialog', { name: '筛选' })).toBeVisible()
})
