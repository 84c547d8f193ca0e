/*
 * Tests the pages that a merchant puts together from widgets, which reach the app as JSON: tabs,
 * anchors, links and floating buttons, and designs that come late, broken or not at all. Some
 * tests use pages of the test server, others put their own designs in place of the gateway's
 * answers before the app asks for them. Counted requests show what is fetched and how often, and
 * positions on the screen show where a tap has led.
 */
import type { Page } from '@playwright/test'
import { logIn } from './login'
import { WIDGET_TYPE } from '../src/builder/format'
import { expect, holdBack, test } from './shop'
import { boxOf } from './touch'

/**
 * Without the g flag the pattern remembers no position, so one and the same object can be tested
 * against request after request.
 */
const HOME = /getShopPage\/1\/1/

/** Puts another answer in the place of the gateway's. */
const answer = (page: Page, url: RegExp, fields: object) =>
  page.route(url, route => route.fulfill({ json: { REP_BODY: { RSPCOD: '000000', RSPMSG: '', ...fields } } }))

test('home, a tab of its own and a page by its id come from the merchant', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByRole('heading', { name: '今日鲜到' })).toBeVisible()
  await page.getByRole('button', { name: '发现' }).tap()
  await expect(page.getByRole('heading', { name: '发现', exact: true })).toBeVisible()
  await expect(page.getByRole('heading', { name: '山里来信' })).toBeVisible()
})

test('the address of a tab opens the tab, and its page with it', async ({ page }) => {
  await page.goto('/#/pages/user-defined/user-defined-tab')
  await expect(page.getByRole('heading', { name: '山里来信' })).toBeVisible()
  // Opening the address directly has to mark the tab as the current one, just as a tap on it
  // would.
  await expect(page.getByRole('button', { name: '发现' })).toHaveAttribute('aria-current', 'page')
})

test('an old link to a page by its id leads on, and back does not return to it', async ({ page }) => {
  await page.goto('/#/pages/user-defined/user-defined?id=302&shareUserId=34')
  await expect(page).toHaveURL(/#\/pages\/decorate\/basic\?id=302&shareUserId=34$/)
  await expect(page.getByRole('heading', { name: '先喝哪一杯' })).toBeVisible()
  await page.getByRole('button', { name: '返回' }).tap()
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
})

test('a page within a tab is fetched when it is first chosen, and once', async ({ page }) => {
  const fetched: string[] = []
  // For other requests match gives null, and the empty list then adds nothing. A hit adds only the
  // matched part, such as getShopPageById/301.
  page.on('request', request => fetched.push(...request.url().match(/getShopPageById\/\d+/) ?? []))
  await page.goto('/#/pages/decorate/basic?id=301')
  await expect(page.getByRole('heading', { name: '山里来信' })).toBeVisible()
  // The page itself and the page of its first tab. Those of the other tabs are not asked for
  // before somebody chooses them.
  expect(fetched).toEqual(['getShopPageById/301', 'getShopPageById/311'])
  await page.getByRole('tab', { name: '喝杯茶' }).tap()
  await expect(page.getByRole('heading', { name: '先喝哪一杯' })).toBeVisible()
  // The choice has brought the tabs up to the page's bar.
  await expect.poll(async () => (await page.getByRole('tablist').first().boundingBox())!.y).toBeLessThan(50)
  await page.getByRole('tab', { name: '读山野' }).tap()
  await expect(page.getByRole('heading', { name: '山里来信' })).toBeVisible()
  await page.getByRole('tab', { name: '喝杯茶' }).tap()
  await expect(page.getByRole('heading', { name: '先喝哪一杯' })).toBeVisible()
  // The choice of 喝杯茶 has added the third request, and going to and fro between the tabs has added
  // none.
  expect(fetched).toHaveLength(3)
})

test('a chosen tab brings its strip to the top, however little is in it', async ({ page }) => {
  await page.goto('/#/pages/user-defined/user-defined-tab')
  const tab = page.getByRole('tab', { name: '喝杯茶' })
  await tab.waitFor()
  // Set once the strip is up and before the tap, so the page that the tap fetches is the empty
  // one. With nothing below it, the strip still has to reach the top.
  await answer(page, /getShopPageById/, { page: { jsonData: '{"componentList": []}' } })
  await tab.tap()
  await expect.poll(async () => (await boxOf(tab)).y).toBeLessThan(60)
})

test('a page that has itself as a tab shows itself once', async ({ page }) => {
  await page.route(/getShopPageById\/301/, async route => {
    const response = await route.fetch()
    // Page 301 names 311 as the page of its tab. With the number replaced throughout the answer,
    // it names itself.
    await route.fulfill({ response, body: (await response.text()).replaceAll('311', '301') })
  })
  await page.goto('/#/pages/decorate/basic?id=301')
  await expect(page.getByRole('tab', { name: '读山野' }).first()).toBeVisible()
  await page.waitForTimeout(500)
  // A page shown within itself would bring its tabs along, and with them at least a second strip.
  await expect(page.getByRole('tablist')).toHaveCount(1)
})

test('a page among categories is fetched once, too', async ({ page }) => {
  const fetched: string[] = []
  page.on('request', request => fetched.push(...request.url().match(/getShopPageById\/30\d/) ?? []))
  await page.goto('/#/pages/decorate/basic?id=901')
  const choose = async (name: string, heading: string) => {
    await page.getByRole('tab', { name }).tap()
    await expect(page.getByRole('heading', { name: heading })).toBeVisible()
  }
  await choose('好器物', '每天都会用到')
  // More than a second passes between the choices, so the single request per page can't be owed to
  // taps that follow closely on each other.
  await page.waitForTimeout(1100)
  await choose('喝杯茶', '先喝哪一杯')
  await choose('好器物', '每天都会用到')
  // The pattern takes only ids from 300 to 309, so the request for page 901 itself is not in the
  // list.
  expect(fetched).toEqual(['getShopPageById/302', 'getShopPageById/303'])
})

test('buttons float over the home page when the merchant wants them there', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByRole('button', { name: '更多' })).toBeVisible()
  await expect(page.getByRole('button', { name: '回到顶部' })).toBeHidden()
  await page.getByRole('heading', { name: '猜你喜欢' }).scrollIntoViewIfNeeded()
  await page.getByRole('button', { name: '回到顶部' }).tap()
  // The scrolling may take a while, hence the poll, and a few pixels are allowed for where it
  // ends.
  await expect.poll(() => page.locator('main').first().evaluate(main => main.scrollTop)).toBeLessThan(5)
  await page.getByRole('button', { name: '更多' }).tap()
  await expect(page.locator('.float-window .column button')).toHaveCount(2)
})

test('a tap opens the link of its widget, also from within a container and a tab', async ({ page }) => {
  await page.goto('/#/pages/decorate/basic?id=301')
  await page.getByRole('tab', { name: '喝杯茶' }).tap()
  await page.getByRole('heading', { name: '配一把好壶' }).tap()
  await expect(page).toHaveURL(/group-goods-list\?id=5$/)
})

test.describe('a member', () => {
  test.use({ member: '86001' })

  test('reaches the merchant’s questionnaire logged in, but its address can be passed on without the login', async ({ page, openPhone }) => {
    const asked: string[] = []
    // Answers for the outside address within the test and notes each query. It is decoded, so that
    // braces compare equal whether or not they were sent encoded.
    const openSurvey = (phone: Page) => phone.route('https://survey.example/**', route => {
      asked.push(decodeURIComponent(new URL(route.request().url()).search))
      return route.fulfill({ contentType: 'text/html; charset=utf-8', body: '<script>document.write(origin)</script>' })
    })
    await openSurvey(page)
    // Widget and link are held together by the id: the entry 1 in titleTxt belongs to the
    // component whose id is 1. The placeholder in its address is filled in only when the link is
    // opened.
    await answer(page, /getShopPageById\/401/, { page: { jsonData: JSON.stringify({
      componentList: [{ id: 1, type: 2, values: { type: 1, text: '填问卷' } }],
      titleTxt: { 1: { oemPictureNavDetails: [{ urlType: 2, definedUrl: 'survey.example/?t={token}' }] } },
    }) } })
    await page.goto('/#/pages/decorate/basic?id=401')
    await page.getByText('填问卷').tap()
    // The framed page writes its own origin. In a sandbox without allow-same-origin it would write
    // null.
    await expect(page.frameLocator('iframe').getByText('https://survey.example')).toBeVisible()

    const stranger = await openPhone('86002')
    await openSurvey(stranger)
    await stranger.goto(page.url())
    // The stranger opens the very address that the member's page had. The placeholder goes out as
    // it is written, so the address carries nobody's login, neither the member's nor the
    // stranger's.
    await expect.poll(() => asked).toEqual(['?t=login-of-86001', '?t={token}'])
  })
})

test('floating buttons are as easy to hit among goods as anywhere', async ({ page }) => {
  await page.goto('/#/pages/goods/group-goods-list?id=5')
  await expect(page.getByRole('button', { name: '加入购物车' }).first()).toBeVisible()
  await page.locator('main').last().evaluate(main => main.scrollTo(0, 300))
  const { width, height } = (await page.getByRole('button', { name: '更多', exact: true }).boundingBox())!
  // The smaller side decides, so a button that is wide but flat would not pass.
  expect(Math.min(width, height)).toBeGreaterThan(44)
})

test('a page that does not come offers to try again, and asks nobody to log in', async ({ page }) => {
  // The gateway does answer, but with a code other than the 000000 that a good answer carries. The
  // app has to treat this as a failure of the page and not as a missing login.
  await page.route(HOME, route => route.fulfill({ json: { REP_BODY: { RSPCOD: '900101', RSPMSG: '' } } }))
  await page.goto('/')
  await expect(page.getByText('页面没有加载成功')).toBeVisible()
  await page.unroute(HOME)
  await page.getByRole('button', { name: '重新加载' }).tap()
  await expect(page.getByRole('heading', { name: '今日鲜到' })).toBeVisible()
  // Checked after the page has come, so a dialog opened by the first answer would still be found
  // here.
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a login in the middle of a page fetches it again and leaves it where it was', async ({ page }) => {
  let fetched = 0
  page.on('request', request => { if (HOME.test(request.url())) fetched++ })
  await page.goto('/')
  await page.getByRole('heading', { name: '猜你喜欢' }).scrollIntoViewIfNeeded()
  const cart = page.getByRole('button', { name: '加入购物车' }).last()
  // Rows give way to others while the list grows.
  await expect(() => cart.scrollIntoViewIfNeeded({ timeout: 1000 })).toPass()
  await page.waitForTimeout(1100)
  const place = () => page.locator('main').first().evaluate(main => main.scrollTop)
  await cart.tap()
  // Read after the tap, as Playwright may scroll a button into view before it taps.
  const before = await place()
  // Near the top the test would prove nothing, because a page that had lost its place would start
  // there as well.
  expect(before).toBeGreaterThan(300)
  await page.getByRole('button', { name: '去登录' }).tap()
  await logIn(page)
  await expect(page).toHaveURL(/index\/index$/)
  // One request from the start and one after the login. The place is compared only once the second
  // has gone out.
  await expect.poll(() => fetched).toBe(2)
  expect(Math.abs(await place() - before)).toBeLessThan(5)
})

test('broken designs do no harm', async ({ page }) => {
  // The list breaks off, so it can't be parsed. The page then counts as empty instead of failing.
  await answer(page, HOME, { page: { jsonData: '{"componentList": [' } })
  await page.goto('/')
  await expect(page.getByText('这里还没有内容')).toBeVisible()

  // A null, a bar whose linkList is a number, and a sound heading. The first two must not keep the
  // third from being shown.
  const widgets = [null, { id: 'bar', type: 32, values: { linkList: 5 } }, { id: 1, type: 2, values: { type: 1, text: '还在' } }]
  // Of two routes for the same address Playwright asks the newer one first, so the earlier answer
  // needn't be removed.
  await answer(page, HOME, { page: { jsonData: JSON.stringify({ componentList: widgets }) } })
  await page.reload()
  await expect(page.getByRole('heading', { name: '还在' })).toBeVisible()
})

test('a bar of anchors leads to its part of the page though pictures above it come late', async ({ page }) => {
  const bringPictures = await holdBack(page, '**/*.webp*')
  await page.goto('/#/pages/decorate/basic?id=900')
  const bar = page.getByRole('navigation').filter({ hasText: '文章' })
  const heading = page.getByRole('heading', { name: '文章', exact: true })
  const isUnderBar = async () => {
    const [above, below] = [await bar.boundingBox(), await heading.boundingBox()]
    // The heading's top may be up to 15 pixels from the bar's lower edge. A bar at 44 with a
    // height of 40 ends at 84, so a heading at 90 is 6 away and passes.
    return Math.abs(below!.y - above!.y - above!.height) < 15
  }
  await bar.getByRole('button', { name: '文章' }).tap()
  await expect.poll(isUnderBar).toBe(true)
  bringPictures()
  // The late pictures push the heading down. Measuring before they are shown would find it still
  // in its old place and prove nothing.
  await expect(page.locator('.image-nav .shown').last()).toBeAttached()
  await expect.poll(isUnderBar).toBe(true)
  await expect(bar.getByRole('button', { name: '文章' })).toHaveAttribute('aria-current', 'true')
})

/** Pages of the merchant by their ids, each with its widgets. */
const design = async (page: Page, pages: Record<number, object[]>) => {
  // The pattern is open at its end, so an id must not be the beginning of another: 70 would catch
  // 701 as well. Pages that are not listed here still come from the test server.
  for (const [id, componentList] of Object.entries(pages)) await answer(page, new RegExp(`getShopPageById/${id}`), { page: { jsonData: JSON.stringify({ componentList }) } })
}
/**
 * The text serves as the id, so anchors can name a heading by its text, and two headings on one
 * page need different texts.
 */
const heading = (text: string) => ({ id: text, type: WIDGET_TYPE.contentTitle, values: { type: 1, text } })
/**
 * The id comes from the height, so blanks on the same page need different heights.
 */
const blank = (height: number) => ({ id: `blank${height}`, type: WIDGET_TYPE.blank, values: { height } })
/**
 * Needs at least one page, since the first one's number makes the id: tabs(['茶', 702]) becomes
 * tabs702.
 */
const tabs = (...pages: [title: string, page: number][]) =>
  ({ id: `tabs${pages[0]![1]}`, type: WIDGET_TYPE.pageTab, values: { tabList: pages.map(([title, linkValue]) => ({ linkInfo: { title, linkValue } })) } })

test('the beginning of a page within tabs of tabs stands below both rows of them', async ({ page }) => {
  // Page 701 holds a tab with page 702, which has its own strip of two tabs 300 pixels further
  // down. The blanks of 3000 give both inner pages room to scroll.
  await design(page, { 701: [tabs(['茶', 702])], 702: [blank(300), tabs(['绿茶', 703], ['红茶', 704])], 703: [heading('绿茶篇'), blank(3000)], 704: [heading('红茶篇'), blank(3000)] })
  await page.goto('/#/pages/decorate/basic?id=701')
  await expect(page.getByRole('heading', { name: '绿茶篇' })).toBeVisible()
  await page.locator('main').last().evaluate(main => main.scrollTo(0, 900))
  const tab = page.getByRole('tab', { name: '红茶' })
  await tab.tap()
  const row = await boxOf(tab)
  const top = await boxOf(page.getByRole('heading', { name: '红茶篇' }))
  // The heading has to begin where the inner row ends or lower, less a pixel for rounding: a row
  // at 80 with a height of 40 needs it at 119 or more.
  expect(top.y).toBeGreaterThanOrEqual(row.y + row.height - 1)
})

test('the first tap on an anchor within a tab leads to its part', async ({ page }) => {
  // Each linkId equals the id that heading gives to the same text, which ties the anchor to its
  // part of the page.
  const bar = { id: 'bar', type: WIDGET_TYPE.elevatorTab, values: { modalType: 2, linkList: ['第1段', '第2段'].map(title => ({ linkId: title, title })) } }
  await design(page, { 701: [blank(300), tabs(['茶', 702])], 702: [bar, heading('第1段'), blank(1000), heading('第2段'), blank(2000)] })
  await page.goto('/#/pages/decorate/basic?id=701')
  const anchors = page.getByRole('navigation').filter({ hasText: '第2段' })
  // Nothing is scrolled beforehand. The bar still stands below the blank of 300 and the strip of
  // tabs, and a single tap has to lead all the way.
  await anchors.getByRole('button', { name: '第2段' }).tap()
  await expect.poll(async () => {
    const [above, below] = [await anchors.boundingBox(), await page.getByRole('heading', { name: '第2段' }).boundingBox()]
    return Math.abs(below!.y - above!.y - above!.height)
  }).toBeLessThan(15)
})

test('a page that comes when another tab is in sight asks for its goods only once it is shown', async ({ page }) => {
  // Page 303 is not replaced, because the test needs the goods on the server's own page.
  await design(page, { 701: [tabs(['器物', 303], ['茶', 703])], 703: [heading('茶篇')] })
  const bringPage = await holdBack(page, /getShopPageById\/303/)
  await page.goto('/#/pages/decorate/basic?id=701')
  await page.getByRole('tab', { name: '茶' }).click()
  await expect(page.getByRole('heading', { name: '茶篇' })).toBeVisible()
  let asked = 0
  // The count starts only when the other tab is in sight, and sortType in the address is taken as
  // the sign of a request for goods.
  page.on('request', request => { if (request.url().includes('sortType=')) asked++ })
  // The wait is set up before the page is let go, or its answer could slip by unnoticed.
  const arrival = page.waitForResponse(/getShopPageById\/303/)
  bringPage()
  await arrival
  // Requests for goods would follow the page's arrival, so they get half a second before the count
  // has to be 0.
  await page.waitForTimeout(500)
  expect(asked).toBe(0)
  await page.getByRole('tab', { name: '器物' }).tap()
  await expect.poll(() => asked).toBeGreaterThan(0)
})
