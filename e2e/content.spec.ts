/*
 * Checks what the shop shows but didn't write itself, namely articles, web pages and merchants'
 * texts, and how pages are shared or lead to customer service. Foreign content is supplied by
 * routes or by `server.shop.distort`, which rewrites the gateway's answers, and both have to be
 * set before the page opens. The tests then look at the outcome in the browser: a frame's text, a
 * console message, measured edges or the clipboard.
 */
import { expect, test } from './shop'

test('an article is found by its title and leads to its goods', async ({ page }) => {
  await page.goto('/#/pages/article/search')
  await page.getByPlaceholder('请输入文章标题').fill('龙井')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: /头采龙井只等七天/ }).tap()
  await expect(page.getByRole('heading', { name: /凌晨四点的狮峰山/ })).toBeVisible()
  await page.getByText('看看文中的好物').tap()
  await expect(page).toHaveURL(/goods-detail\?id=2001$/)
  // The first step leads from the goods to the article, the second to the search.
  await page.goBack()
  await page.goBack()
  await page.getByRole('button', { name: '取消' }).tap()
  // The word was only sent with Enter, yet it must be offered again as history once the search is
  // cancelled.
  await expect(page.getByRole('button', { name: '龙井', exact: true })).toBeVisible()
})

test('a web page opens inside the app with its whole address but without what the app keeps, a script does not', async ({ page }) => {
  await page.route('https://elsewhere.example/**', route => route.fulfill({ contentType: 'text/html; charset=utf-8', body: '<h1>别处</h1>' }))
  // The address has a query, an escaped character and a fragment. `encodeURIComponent` keeps its
  // `&` and `#` from being read as parts of the app's own address.
  const address = 'https://elsewhere.example/page?a=1&b=%E8%8C%B6#c'
  await page.goto(`/#/pages/webview/webview?src=${encodeURIComponent(address)}`)
  await expect(page.frameLocator('iframe').getByRole('heading', { name: '别处' })).toBeVisible()
  await expect(page.locator('iframe')).toHaveAttribute('src', address)

  // Another shopper may have put it on the shop's own host.
  await page.route('**/static/trap', route => route.fulfill({ contentType: 'text/html', body: '<script>try { document.write(localStorage.length) } catch { document.write("kept out") }</script>' }))
  // The address is built from the page's own, so both share a host. Without isolation the frame
  // could read the shop's `localStorage` and would show a number; access denied throws and shows
  // "kept out".
  await page.goto(`/#/pages/webview/webview?src=${encodeURIComponent(new URL('/static/trap', page.url()).href)}`)
  await expect(page.frameLocator('iframe').last().getByText('kept out')).toBeVisible()

  await page.goto(`/#/pages/webview/webview?src=${encodeURIComponent('javascript:alert(1)')}`)
  await expect(page.getByText('这个网址打不开')).toBeVisible()
})

test('a script in a merchant’s text doesn’t run, even if nothing cleans the text', async ({ page, server }) => {
  // `JSON.stringify` calls the function for each key at any depth. Only texts named `info` are
  // replaced; an object of that name passes through and is searched further.
  server.shop.distort = answer => ({
    text: JSON.stringify(answer, (name, value) => name === 'info' && typeof value === 'string' ? '<p>读到这里</p><video src="/nothing" onerror="document.body.textContent = localStorage.length">' : value),
  })
  // Without this the sanitiser gives texts back as they came.
  await page.addInitScript(() => Object.assign(document.implementation, { createHTMLDocument: undefined }))
  // Waits from before the page opens, since the message may come while it loads.
  const refusal = page.waitForEvent('console', message => /inline event handler/.test(message.text()))
  await page.goto('/#/pages/article/article-detail?id=1')
  // The message shows that the handler got as far as the page and was refused there. Had it run,
  // it would have replaced the whole body, and the paragraph checked next would be gone.
  await refusal
  await expect(page.getByText('读到这里')).toBeVisible()
})

test('an article made for a wide screen fits the phone', async ({ page, server }) => {
  // Each part is too wide in its own way: a fixed and a minimum width, a picture, a table cell,
  // and a run of 60 letters that offers no place to break.
  const wide = '<div style="width:790px;min-width:790px"><p>给大屏幕写的一段话，'.concat('很长'.repeat(40), '</p><img src="/static/goods/coffee-1.webp" width="780"><table width="780"><tr><td width="500">https://shop.example/', 'a'.repeat(60), '</td><td>茶</td></tr></table></div>')
  server.shop.distort = answer => ({ text: JSON.stringify(answer, (name, value) => name === 'info' && typeof value === 'string' ? wide : value) })
  await page.goto('/#/pages/article/article-detail?id=1')
  await expect(page.getByText('给大屏幕写的一段话')).toBeVisible()
  // A picture still carrying `data-src` hasn't been loaded. Measuring then would miss its real
  // width.
  await page.locator('.kit-rich-text img:not([data-src])').waitFor()
  const rights = await page.locator('.kit-rich-text *').evaluateAll(parts => parts.map(part => part.getBoundingClientRect().right))
  // The rightmost edge of any element in the text must lie within the 375 pixels of the phone's
  // width.
  expect(Math.max(...rights)).toBeLessThanOrEqual(375)
})

test('a page is passed on from its bar', async ({ page }) => {
  await page.goto('/#/pages/activity/activity-newuser')
  await expect(page.getByRole('heading', { name: '新人鲜果专场' })).toBeVisible()
  await page.getByRole('button', { name: '转发' }).tap()
  await page.getByRole('button', { name: '朋友圈' }).tap()
  await expect(page.getByText('新人第一箱水果，特价尝鲜')).toBeVisible()
})

test.describe('a member', () => {
  // The browser needs both permissions: the app writes the link, and the test reads it back.
  test.use({ member: '86001', permissions: ['clipboard-read', 'clipboard-write'] })

  test('passes an article on, credited to them', async ({ page }) => {
    await page.goto('/#/pages/article/article-detail?id=2')
    const share = () => page.getByRole('button', { name: '分享给朋友' }).tap()
    await share()
    await page.getByRole('button', { name: '复制链接' }).tap()
    await expect(page.getByText('复制成功')).toBeVisible()
    const link = await page.evaluate(() => navigator.clipboard.readText())
    // The credit is the last part of the link, and `$` lets nothing follow it. The id there is
    // 1086001, not the 86001 that the test logs in with.
    expect(link).toMatch(/#\/pages\/article\/article-detail\?id=2&shareUserId=1086001$/)
    await share()
    await page.getByRole('button', { name: '微信' }).tap()
    await expect(page.getByText('分享到微信')).toBeVisible()
    // The title stands in the article, too; the last one belongs to what is being shared.
    await expect(page.getByText('一口铸铁锅，怎么用十年').last()).toBeVisible()
  })
})

test.describe('a member with a question', () => {
  test.use({ member: '86001' })

  test('asks customer service about goods in the chat', async ({ page }) => {
    // Started before the page opens, so that the response can't slip by. The button is tapped only
    // once the chat's settings are there.
    const chatIsKnown = page.waitForResponse('**/getUdeskConfig*')
    await page.goto('/#/pages/goods/goods-detail?id=2001')
    await chatIsKnown
    await page.getByRole('button', { name: '客服' }).tap()
    await expect(page.getByRole('button', { name: '拨打客服电话' })).toBeVisible()
    await page.getByRole('button', { name: '联系在线客服' }).tap()
    await expect(page.getByText(/正在咨询：明前狮峰龙井/)).toBeVisible()
  })
})

test.describe('an agent', () => {
  test.use({ member: '86001' })

  test('shares the shop from its floating button', async ({ page }) => {
    // Passes the gateway's real answer on with one text exchanged. A string pattern replaces the
    // first match only, and an answer without it stays as it was.
    const change = (url: RegExp, from: string, to: string) => page.route(url, async route => {
      const response = await route.fetch()
      await route.fulfill({ response, body: (await response.text()).replace(from, to) })
    })
    // Turns the ordinary member into an agent in the app's eyes, while the gateway's record stays
    // the same.
    await change(/userLoginInf/, '"distributionUserType":0', '"distributionUserType":1')
    // Empty answers here and below keep popups from opening over the home page and catching the
    // tap.
    await page.route(/getPopup/, route => route.fulfill({ json: { REP_BODY: { RSPCOD: '000000', info: {} } } }))
    await page.route(/getPopupList/, route => route.fulfill({ json: { REP_BODY: { RSPCOD: '000000', list: [] } } }))
    await page.goto('/')
    await page.getByRole('button', { name: '更多', exact: true }).tap()
    await page.getByRole('button', { name: '分享' }).tap()
    await expect(page.getByText('立即分享给好友')).toBeVisible()
    await page.getByRole('button', { name: '生成二维码' }).tap()
    // The code is drawn into the picture's address itself, so it needs no further request.
    await expect(page.getByRole('img', { name: '二维码' })).toHaveAttribute('src', /^data:/)
  })
})
