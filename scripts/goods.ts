// Measures how a list of 2,000 goods scrolls, and how fast one of them opens.
import type { Browser, Page } from '@playwright/test'
import { median, openPhone, scrollThrough } from './phone'

async function openList(browser: Browser, url: string) {
  const page = await openPhone(browser)
  await page.route(/searchProductListByKeyName/, async route => {
    const question = route.request().postDataJSON()
    const answer = await (await route.fetch({ postData: { ...question, page: 1 } })).json()
    const { REP_BODY: body } = answer
    const first = (question.page - 1) * question.pageSize
    // Only the first one is opened.
    body.list = Array.from({ length: question.pageSize }, (_, index) => ({ ...body.list[index % body.list.length], prodId: 2001 + (first + index) * 10_000 }))
    body.page = question.page
    body.totalSize = 2000
    await route.fulfill({ json: answer })
  })
  await page.goto(`${url}/#/pages/goods/group-goods-list?id=5`)
  await page.waitForSelector('.goods-card')
  // The shopper looks around, and the app makes the next pages ready.
  await page.waitForTimeout(5000)
  return page
}

/** Milliseconds from the tap until the goods' name is on the screen, without the time that the gateway and the line took. */
const tapGoods = (page: Page) => page.evaluate<number>(`new Promise(resolve => {
  const card = document.querySelector('.goods-card .name')
  const tap = performance.now()
  card.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))
  card.click()
  new MutationObserver((_, observer) => {
    const name = document.querySelector('.goods-title h2')
    if (!name) return
    observer.disconnect()
    name.setAttribute('elementtiming', 'name')
  }).observe(document, { childList: true, subtree: true })
  new PerformanceObserver(list => {
    const [call] = performance.getEntriesByType('resource').filter(({ name, startTime }) => startTime > tap && name.includes('getNewPithyProductInfo'))
    resolve(list.getEntries()[0].renderTime - tap - call.duration)
  }).observe({ type: 'element' })
})`)

export async function measureGoods(browser: Browser, url: string) {
  const page = await openList(browser, url)
  const late = await scrollThrough(page)
  const size = await page.evaluate(() => document.querySelectorAll('*').length)
  await page.close()
  const times = []
  for (let run = 0; run < 5; run++) {
    const list = await openList(browser, url)
    times.push(await tapGoods(list))
    await list.close()
  }
  console.log(`2,000 goods ${late} of 400 frames late while they are scrolled through, ${size} elements in the document`)
  console.log(`goods page  ${median(times).toFixed(0)} ms to open, beside its request`)
}
