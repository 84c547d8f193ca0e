import type { Locator, Page, Request } from '@playwright/test'

type Point = [x: number, y: number]

/** What each page has asked for and may still draw. Letters between phones are waited for until there is one. */
const asked = new WeakMap<Page, Set<Request>>()

/** Runs in the browser: nothing slides, and no picture in sight may push away what is below it any more. */
const isStill = () => !document.querySelector('[class*="-enter-active"], [class*="-leave-active"]')
  && [...document.images].every(picture => picture.complete && !(picture.dataset.src && picture.getBoundingClientRect().top < innerHeight))
  && document.getAnimations().every(({ playState, timeline, effect }) =>
    playState !== 'running' || timeline !== document.timeline || effect!.getComputedTiming().endTime === Infinity)

/**
 * All answers are in, and nothing moves. A person waits for that, as a finger on its way would miss. What has just come
 * is drawn a moment later, so the page has to be calm for a while. After `patience` milliseconds they try all the same.
 */
async function rest(page: Page, patience = 10_000) {
  const end = Date.now() + patience
  for (let calm = 0; calm < 3 && Date.now() < end;) {
    const isCalm = !asked.get(page)?.size && await page.evaluate(isStill).catch(() => false)
    calm = isCalm ? calm + 1 : 0
    await new Promise(resolve => setTimeout(resolve, 30))
  }
}

/** From here on every tap of a test waits for that. */
export function tapAtRest(page: Page) {
  const requests = new Set<Request>()
  asked.set(page, requests)
  page.on('request', request => { if (/fetch|script/.test(request.resourceType()) && !request.url().includes('waitMsgNotify')) requests.add(request) })
  for (const end of ['requestfinished', 'requestfailed'] as const) page.on(end as 'requestfinished', request => { requests.delete(request) })

  const locators = Object.getPrototypeOf(page.locator('html')) as Locator & { waits?: boolean }
  if (locators.waits) return
  const { tap } = locators
  Object.assign(locators, {
    waits: true,
    async tap(this: Locator, ...how: Parameters<typeof tap>) {
      // Something may move, or be on its way, for as long as it is there.
      await rest(this.page(), 2000)
      return tap.apply(this, how)
    },
  })
}

/** Where something is once it has come to rest. */
export async function boxOf(thing: Locator) {
  await thing.waitFor()
  await rest(thing.page())
  return (await thing.boundingBox())!
}

/** A tap on whatever is there. */
export async function tapAt(page: Page, ...point: Point) {
  await rest(page)
  await page.touchscreen.tap(...point)
}

/** Moves one finger over the screen in steps, as a person would. */
export async function drag(page: Page, [fromX, fromY]: Point, [toX, toY]: Point, steps = 12) {
  await rest(page)
  const client = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: Point[]) =>
    client.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y]) => ({ x, y })) })
  await touch('touchStart', [[fromX, fromY]])
  for (let step = 1; step <= steps; step++) {
    await touch('touchMove', [[fromX + (toX - fromX) * step / steps, fromY + (toY - fromY) * step / steps]])
    await page.waitForTimeout(16)
  }
  await touch('touchEnd', [])
  await client.detach()
}
