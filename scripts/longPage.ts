// Measures a merchant's long page: its first screen beside that of a short page, and how it scrolls.
import type { Browser } from '@playwright/test'
import { design, goods, pictures, title } from '../sandbox/seed/pages/design'
import { median, openPhone, scrollThrough } from './phone'

/** A third of the widgets are lists of ten goods. */
const pageOf = (count: number) => design({}, Array.from({ length: count }, (_, index) => [
  title(`第 ${index} 组`),
  pictures(4, [1, 2, 3, 4].map(number => ({ img: `/static/category/${number}.webp` }))),
  goods({ group: 1 + index % 6 }, { showNum: 10 }),
][index % 3]!))

/** Notes when the page's first widget is on the screen. */
const NOTE_FIRST_WIDGET = `new MutationObserver((_, observer) => {
  if (!document.querySelector('.widget-list h2')) return
  observer.disconnect()
  requestAnimationFrame(() => setTimeout(() => { window.firstWidget = performance.now() }))
}).observe(document, { childList: true, subtree: true })`

/**
 * The route and the init script must be in place before `goto`: the design request would otherwise
 * reach the server, and the observer could miss the first heading. The design goes as a JSON
 * string inside the answer. Resolves once the observer has noted its time.
 */
async function open(browser: Browser, url: string, count: number) {
  const page = await openPhone(browser)
  const answer = { REP_BODY: { RSPCOD: '000000', RSPMSG: '', page: { jsonData: JSON.stringify(pageOf(count)) } } }
  await page.route(/getShopPageById/, route => route.fulfill({ json: answer }))
  await page.addInitScript(NOTE_FIRST_WIDGET)
  await page.goto(`${url}/#/pages/decorate/basic?id=1`)
  await page.waitForFunction(() => 'firstWidget' in window)
  return page
}

/**
 * `performance.now()` counts from the start of the navigation, so the noted time is already the
 * whole wait. Each run takes a new page and closes it, so that no run begins with what another one
 * loaded.
 */
async function firstScreen(browser: Browser, url: string, count: number) {
  const page = await open(browser, url, count)
  const time = await page.evaluate<number>('window.firstWidget')
  await page.close()
  return time
}

export async function measureLongPage(browser: Browser, url: string) {
  const long = []
  const short = []
  // Long and short pages take turns, so that a machine that slows down meanwhile affects both
  // medians. Of 60 widgets those with `index % 3 === 2` are lists: 20 lists of ten, the 200 goods
  // printed below.
  for (let run = 0; run < 5; run++) {
    long.push(await firstScreen(browser, url, 60))
    short.push(await firstScreen(browser, url, 10))
  }
  const page = await open(browser, url, 60)
  await page.waitForTimeout(3000)
  const late = await scrollThrough(page)
  await page.close()
  console.log(`long page   ${median(long).toFixed(0)} ms to the first of 60 widgets with 200 goods, ${median(short).toFixed(0)} ms with 10 widgets`)
  console.log(`            ${late} of 400 frames late while it is scrolled through`)
}
