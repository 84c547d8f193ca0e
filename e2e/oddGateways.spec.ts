import type { Page, Route } from '@playwright/test'
import type { run } from 'axe-core'
import type { Shop } from '../sandbox/shop'
import { changed, swapped } from './answers'
import { queriesFor, routes } from './everyPage'
import { expect, test } from './shop'

/** The lists of the answer stay, but their rows hold neither lists nor records. */
const bareRows: Shop['distort'] = answer => ({
  text: JSON.stringify(answer, function (this: object, _, value) {
    return Array.isArray(value) ? value.map(row => row && typeof row === 'object' && !Array.isArray(row) ? Object.fromEntries(Object.entries(row).filter(([, field]) => typeof field !== 'object')) : row) : value
  }),
})

/** What the shop's answers become, or what becomes of the calls on their way. */
const gateways: Record<string, { answers?: Shop['distort'], road?: (call: Route) => unknown }> = {
  'is well': {},
  'sends null for lists': { answers: changed(value => Array.isArray(value) ? null : value) },
  'sends rows with nothing in them': { answers: bareRows },
  'leaves lists out': { answers: changed(value => Array.isArray(value) ? undefined : value) },
  'sends null for records': { answers: changed(value => typeof value === 'object' && !Array.isArray(value) ? null : value) },
  'sends numbers for texts and texts for numbers': { answers: swapped },
  'sends an empty object': { answers: () => ({ text: '{}' }) },
  'says nothing but that all is well': { answers: () => ({ text: '{"REP_BODY":{"RSPCOD":"000000","RSPMSG":"成功"}}' }) },
  'fails': { answers: () => ({ status: 500 }) },
  'sends a web page': { answers: () => ({ text: '<!doctype html><title>Welcome</title><p>Please accept our terms.' }) },
  'can\'t be reached': { road: call => call.abort() },
  'takes its time': { road: () => {} },
}

interface Watch { open: number, calls: number, rest: number, faults: string[] }

/** Keeps count in the browser of the calls that wait for their answer, and of what the app throws. */
function keepWatch() {
  const watch: Watch = { open: 0, calls: 0, rest: 0, faults: [] }
  Object.assign(window, { watch })
  const { fetch } = window
  window.fetch = async (...request) => {
    // Letters between phones are waited for until there is one.
    if (/waitMsgNotify|\/capture\//.test(String(request[0]))) return fetch(...request)
    watch.calls++
    watch.open++
    try {
      return await fetch(...request)
    } finally {
      watch.open--
      watch.rest = performance.now()
    }
  }
  // What is thrown for the shopper to read is in their language.
  const note = (fault: unknown) => { if (fault instanceof Error && /^\w/.test(fault.message)) watch.faults.push(`throws "${fault.message}"`) }
  const { error } = console
  console.error = (...words) => {
    const isLostCall = /^[A-Z]+ \//.test(words[0])
    if (!isLostCall) words.forEach(note)
    error(...words)
  }
  addEventListener('error', event => note(event.error))
  addEventListener('unhandledrejection', event => note(event.reason))
  addEventListener('securitypolicyviolation', ({ effectiveDirective, blockedURI }) => watch.faults.push(`may not load ${blockedURI} (${effectiveDirective})`))
}

/** Runs in the browser: opens a page as its address does, waits until all answers are in, and tells what is wrong with it. */
async function look({ url, isLate }: { url: string, isLate: boolean }): Promise<string[]> {
  const { watch, axe } = window as unknown as { watch: Watch, axe?: { run: typeof run } }
  const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time))
  if (location.hash.slice(1) !== url) {
    Object.assign(watch, { calls: 0, faults: [] })
    const arrival = new Promise(resolve => addEventListener('hashchange', resolve, { once: true }))
    location.hash = url
    await arrival
  }
  const start = performance.now()

  const shown = (signs: string, within: ParentNode | null = document) =>
    [...within?.querySelectorAll(signs) ?? []].filter(element => element.getBoundingClientRect().width)
  const faults = () => {
    const main = document.querySelector<HTMLElement>('.page-frame:not([aria-hidden="true"]) main')
    const typed = shown('input, textarea').map(field => (field as HTMLInputElement).value)
    const code = /.{0,20}(undefined|null|NaN|\[object|Infinity|Cannot|Failed|Unexpected|Invalid|Error).{0,30}/.exec([document.body.innerText, ...typed].join('\n'))
    const isAsking = shown('[role="dialog"], [role="alertdialog"]').length > 0
    const isWaiting = shown('[aria-label="加载中"], [aria-busy="true"]').length > 0
    // iPhones count no lines in them.
    const uncut = shown('button').find(button => getComputedStyle(button).webkitLineClamp !== 'none')
    const isBlank = !main?.innerText.trim() && !shown('input, svg, img, canvas, video, iframe', main).length
    return [
      ...watch.faults,
      ...isBlank && !isAsking && !isWaiting ? ['is blank'] : [],
      ...isWaiting && !isAsking && !isLate ? ['waits'] : [],
      ...uncut ? [`has a button that is cut after some lines: "${uncut.textContent}"`] : [],
      ...code ? [`reads "${code[0]}"`] : [],
      ...watch.calls > 60 ? [`calls ${watch.calls} times`] : [],
    ]
  }
  /** What keeps people out who see little, hear the page or use a keyboard. */
  const hindrances = async () => {
    // A brand's second colour is its own, and the browser itself lets the keyboard into what scrolls.
    const result = await axe?.run({ exclude: '.kit-button--cart' }, { preload: false, rules: { 'scrollable-region-focusable': { enabled: false } } })
    return (result?.violations ?? [])
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .map(({ help, nodes }) => `${help}: ${nodes[0]!.html}`)
  }
  const isBusy = () => !!document.querySelector('.page-loading .turning') || !isLate && (watch.open > 0 || performance.now() - watch.rest < 50)
  const drawn = () => new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(resolve)))
  if (isLate) await wait(300)
  let found: string[] = []
  let isAtEnd = false
  do {
    await wait(30)
    if (isBusy()) continue
    // What comes into sight may ask for more.
    if (!isAtEnd) document.querySelector('.page-frame:not([aria-hidden="true"]) main')?.scrollTo({ top: 1e5, behavior: 'instant' })
    isAtEnd = true
    await drawn()
    if (isBusy()) continue
    found = [...faults(), ...await hindrances()]
    if (!found.length || performance.now() - Math.max(start, watch.rest) > 1500) return found
  } while (performance.now() - start < 20_000)
  return [...found, 'never rests']
}

/** That many share the way; most of the time goes by with waiting. */
const PHONES = 3

/** Opens all pages, one on the other, and tells what is wrong with which. */
async function walk(phones: Page[], urls: string[], isLate: boolean) {
  const faults = new Map<string, string>()
  const left = [...urls]
  const goThrough = async (page: Page) => {
    await page.emulateMedia({ reducedMotion: 'reduce' })
    const start = async (url: string) => {
      await page.goto('about:blank')
      await page.goto(`/#${url}`)
      return page.evaluate(look, { url, isLate })
    }
    for (let count = 0, url; url = left.shift(); count++) {
      // A question that a page has asked would stand before the next ones, too.
      const isAsked = await page.getByRole('alertdialog').isVisible()
      let found = count % 15 && !isAsked ? await page.evaluate(look, { url, isLate }) : await start(url)
      // Once more, without what the pages before it have left.
      if (found.length) found = await start(url)
      if (found.length) faults.set(url, [...new Set(found)].join(', '))
    }
  }
  await Promise.all(phones.map(goThrough))
  return faults
}

for (const [who, member] of [['member', '86001'], ['guest', '']] as const) {
  test.describe(`for a ${who}, each page stands a gateway that`, () => {
    test.use({ member })
    for (const [trouble, { answers, road }] of Object.entries(gateways)) {
      test(trouble, async ({ openPhone, server }) => {
        test.setTimeout(300_000)
        const queries = queriesFor(server)
        const urls = routes
          .filter(({ personal }) => member || !personal || trouble === 'is well')
          .flatMap(({ path }) => [queries[path] ?? ''].flat().map(query => path + (query && `?${query}`)))

        server.shop.distort = answers
        const phones = await Promise.all(Array.from({ length: PHONES }, async () => {
          const phone = await openPhone(member)
          await phone.addInitScript(keepWatch)
          if (trouble === 'is well') await phone.addInitScript({ path: 'node_modules/axe-core/axe.min.js' })
          if (road) await phone.route('**/zuul/**', road)
          return phone
        }))
        const faults = await walk(phones, urls, trouble === 'takes its time')

        expect([...faults].map(([url, fault]) => `${url}: ${fault}`)).toEqual([])
      })
    }
  })
}
