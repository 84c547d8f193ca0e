/*
 * Moves through the app by taps, by addresses after the # and by the browser's own back and
 * forward, and checks which page, tab bar or dialog is then to be seen. Each test loads its own
 * first address and needs nothing from the others. Checks on a locator are tried again until they
 * hold or time out, so a fixed wait stands only where something must not happen.
 */
import { devices } from '@playwright/test'
import { expect, test } from './shop'
import { boxOf, drag } from './touch'

test('the launch page leads to the home tab, and tabs switch', async ({ page }) => {
  await page.goto('/')
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
  await page.getByRole('button', { name: '分类' }).tap()
  await expect(page.getByRole('heading', { name: '分类' })).toBeVisible()
  await expect(page).toHaveURL(/#\/pages\/category\/category$/)
})

test('an address opens its page with home below it, also after a reload', async ({ page }) => {
  await page.goto('/#/pages/search/search?keyWord=茶')
  await expect(page.getByRole('heading', { name: '搜索', exact: true })).toBeVisible()
  await page.reload()
  await expect(page.getByRole('heading', { name: '搜索', exact: true })).toBeVisible()
  await page.getByRole('button', { name: '返回' }).tap()
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
  // Going forward finds the search again only if the button above went back in the history. Had it
  // added an entry for home, there would be nothing ahead.
  await page.goForward()
  await expect(page.getByRole('heading', { name: '搜索', exact: true })).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('navigation', { name: '主导航' })).toBeVisible()
})

test('a shared address of a tab opens it with its bar', async ({ page }) => {
  await page.goto('/#/pages/index/index?shareUserId=34')
  await expect(page.getByRole('button', { name: '首页' })).toHaveAttribute('aria-current', 'page')
  // A count of zero also holds while nothing is drawn yet, so the check for the current tab has to
  // come first.
  await expect(page.getByRole('button', { name: '返回' })).toHaveCount(0)
})

test('a page whose script a lost connection kept away comes by itself, and nothing typed below it is lost', async ({ page, context }) => {
  await page.goto('/#/pages/search/search')
  await page.getByPlaceholder('输入以搜索商品').fill('茶')
  await context.setOffline(true)
  // A new hash loads no document. The app goes on running with its filled field, and only what the
  // new page needs has to come over the lost connection.
  await page.evaluate(() => { location.hash = '#/pages/article/search' })
  await expect(page.getByText('页面没有加载成功')).toBeVisible()
  await context.setOffline(false)
  // Nothing is tapped or reloaded after the connection is back, so the page has to try again on
  // its own.
  await expect(page.getByPlaceholder('请输入文章标题')).toBeVisible()
  await page.goBack()
  await expect(page.getByPlaceholder('输入以搜索商品')).toHaveValue('茶')
})

test('going back closes what lies over a tab, and stays in the app', async ({ page }) => {
  await page.goto('/#/pages/category/category')
  await page.getByRole('button', { name: '加入购物车' }).first().tap()
  await expect(page.getByRole('dialog')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(page.getByRole('navigation', { name: '主导航' })).toBeVisible()
  await page.getByRole('button', { name: '首页' }).tap()
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
})

test('whoever has read on in a web page finds the app as it was, and the way back from there', async ({ page }) => {
  // The random address makes each answer differ from the one before, though the link's text stays
  // the same.
  await page.route('https://news.example/**', route => route.fulfill({ contentType: 'text/html', body: `<a href="/${Math.random()}">Read on</a>` }))
  await page.goto('/')
  await page.evaluate(() => { location.hash = `#/pages/webview/webview?src=${encodeURIComponent('https://news.example/')}` })
  const link = page.frameLocator('iframe').getByText('Read on')
  // Each tap moves the frame on, which adds an entry to the history that the frame shares with the
  // app. The changed address shows that the next page has come before the loop goes on.
  for (let pages = 0; pages < 2; pages++) {
    const before = await link.getAttribute('href')
    await link.tap()
    await expect(link).not.toHaveAttribute('href', before!)
  }
  await page.getByRole('button', { name: '返回' }).tap()
  const search = page.getByRole('button', { name: '搜樱桃' })
  await boxOf(search)
  await search.tap()
  await expect(page).toHaveURL(/search$/)
  // One step back from the search has to end at home, not at an entry that the frame has left
  // behind.
  await page.goBack()
  await expect(page).toHaveURL(/index\/index$/)
  await expect(page.getByRole('navigation', { name: '主导航' })).toBeVisible()
})

test('a page is drawn aside from the edge, or springs back', async ({ page }) => {
  await page.goto('/#/pages/search/search')
  const heading = page.getByRole('heading', { name: '搜索', exact: true })
  await expect(heading).toBeVisible()
  // Both drags begin 4 pixels from the left edge. This one covers 56 pixels and has to leave the
  // page open, the later one covers 296 and has to close it.
  await drag(page, [4, 400], [60, 400], 30)
  // The heading is in view at first in either case, so a page that wrongly leaves gets time to do
  // so.
  await page.waitForTimeout(300)
  await expect(heading).toBeInViewport()
  await drag(page, [4, 400], [300, 410])
  await expect(heading).toBeHidden()
  await expect(page).toHaveURL(/index\/index$/)
})

test('of two pages only the one that comes or goes slides', async ({ page }) => {
  await page.goto('/')
  await page.evaluate(() => {
    const slid: string[] = []
    Object.assign(window, { slid })
    // The event bubbles, so one listener on the window hears it from each page frame. It notes the
    // label of the page inside.
    addEventListener('transitionrun', ({ target, propertyName }) => {
      if (propertyName === 'transform' && (target as Element).matches('.page-frame')) slid.push((target as Element).querySelector('main')!.ariaLabel!)
    })
  })
  const slid = () => page.evaluate(() => (window as unknown as { slid: string[] }).slid)
  await page.getByRole('button', { name: '搜樱桃' }).tap()
  await expect.poll(slid).toEqual(['搜索'])
  // What slides too much does so after the page has come.
  await page.waitForTimeout(500)
  await page.goBack()
  // The list only grows, so a second page that slid during the wait is still in it and fails this
  // check.
  await expect.poll(slid).toEqual(['搜索', '搜索'])
})

test.describe('an iPhone’s browser', () => {
  test.use({ userAgent: devices['iPhone 14'].userAgent })

  test('slides pages itself, so they don’t do it again', async ({ page }) => {
    await page.goto('/#/pages/search/search')
    const screen = page.locator('.page-frame', { has: page.getByRole('heading', { name: '搜索', exact: true }) })
    await expect(screen).toBeVisible()
    await page.evaluate(() => addEventListener('transitionrun', ({ target }) => { if ((target as Element).matches('.page-frame')) document.documentElement.id = 'slid' }))
    await page.goBack()
    // Once the page is gone, a slide would have left its mark, which nothing takes away. Looking
    // for the mark earlier could pass too soon.
    await expect(screen).toHaveCount(0)
    await expect(page.locator('#slid')).toHaveCount(0)
  })

  test('is kept from enlarging the page to a field', async ({ page }) => {
    await page.goto('/#/pages/search/search')
    // The end of the pattern matters: "maximum-scale=10" would not match.
    await expect(page.locator('[name=viewport]')).toHaveAttribute('content', /maximum-scale=1$/)
  })
})
