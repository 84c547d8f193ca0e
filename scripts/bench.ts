// Measures on a throttled phone: the home page beside a static page with the same content, a merchant's long page, and goods.
import { mkdtempSync, rmSync } from 'node:fs'
import { createServer } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { brotliCompressSync } from 'node:zlib'
import { chromium, type Browser } from '@playwright/test'
import config from '../playwright.config'
import { serve } from '../sandbox/server'
import { measureGoods } from './goods'
import { measureLongPage } from './longPage'
import { inTurn, median, openPhone, ratio, throttle } from './phone'

const RUNS = 9

/** When the largest piece of content was painted, and the script that had come by then. */
const CONTENT = `new Promise(resolve => new PerformanceObserver(list => {
  const time = list.getEntries().at(-1).startTime
  const scripts = performance.getEntriesByType('resource').filter(entry => entry.name.endsWith('.js') && entry.responseEnd < time)
  resolve({ time, script: scripts.reduce((sum, entry) => sum + entry.encodedBodySize, 0) })
}).observe({ type: 'largest-contentful-paint', buffered: true }))`

/** Opens a page for the first time on a phone, and then once more, as shoppers do who have closed the browser meanwhile. */
async function measure(url: string) {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'))
  const open = async () => {
    const phone = await chromium.launchPersistentContext(folder, { ...config.use, ...config.use!.launchOptions })
    const page = phone.pages()[0]!
    await throttle(page)
    await page.goto(url)
    await page.waitForTimeout(4000)
    const content = await page.evaluate<{ time: number, script: number }>(CONTENT)
    // At the next start an advert would cover the page.
    await page.evaluate('localStorage.removeItem("ad_image_url")')
    await phone.close()
    return content
  }
  const first = await open()
  const again = await open()
  rmSync(folder, { recursive: true })
  return { first: first.time, again: again.time, script: first.script }
}

type Times = Awaited<ReturnType<typeof measure>>[]

/** All of the home page as plain markup and styles, without a script; pictures below the first screen wait, as in the app. */
async function writeStaticPage(browser: Browser, url: string) {
  const page = await openPhone(browser, false)
  await page.goto(url)
  await page.waitForTimeout(3000)
  await page.evaluate(`(async () => {
    const window = document.querySelector('.page-frame:not([inert]) main')
    for (let top = 0; top < window.scrollHeight; top += 400) {
      window.scrollTop = top
      await new Promise(resolve => setTimeout(resolve, 100))
    }
    window.scrollTop = 0
  })()`)
  await page.waitForTimeout(1000)
  const html = await page.evaluate(() => {
    const styles = [...document.styleSheets].flatMap(sheet => [...sheet.cssRules].map(rule => rule.cssText)).join('\n')
    const copy = document.documentElement.cloneNode(true) as HTMLElement
    copy.querySelectorAll('script, link, style, meta[http-equiv], [role=dialog]').forEach(node => node.remove())
    // The banner stands at its first slide.
    const slide = copy.querySelector('img.first')!.closest('.track > *')!
    slide.parentElement!.replaceChildren(slide)
    copy.querySelectorAll('.kit-image').forEach(picture => picture.classList.add('shown'))
    copy.querySelectorAll('img:not(.first)').forEach(picture => picture.setAttribute('loading', 'lazy'))
    copy.querySelector('head')!.insertAdjacentHTML('beforeend', `<base href="${location.origin}"><style>${styles}</style>`)
    return `<!doctype html>${copy.outerHTML}`
  })
  await page.close()
  return html
}

const { server, url } = await serve('dist', 0)
const browser = await chromium.launch(config.use!.launchOptions)
const html = brotliCompressSync(await writeStaticPage(browser, url))
const plain = createServer((_, response) => response.writeHead(200, { 'content-type': 'text/html', 'content-encoding': 'br' }).end(html)).listen(0)
const address = plain.address() as { port: number }

const [app, still] = await inTurn(RUNS, [url, `http://localhost:${address.port}`].map(page => () => measure(page))) as [Times, Times]
for (const [name, start] of [['home page  ', 'first'], ['second time', 'again']] as const) {
  const [ours, theirs] = [app, still].map(runs => runs.map(run => run[start])) as [number[], number[]]
  console.log(`${name} ${median(ours).toFixed(0)} ms to its content, a static page ${median(theirs).toFixed(0)} ms: ${ratio(ours, theirs).toFixed(2)} times`)
}
console.log(`script      ${(median(app.map(run => run.script)) / 1000).toFixed(1)} kB, compressed, before the first content`)
await measureLongPage(browser, url)
await measureGoods(browser, url)

await browser.close()
server.close()
plain.close()
process.exit(0)
