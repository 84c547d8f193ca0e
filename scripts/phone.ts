import type { Browser, Page } from '@playwright/test'
import config from '../playwright.config'

const SLOW_4G = { offline: false, latency: 150, downloadThroughput: 1.6e6 / 8, uploadThroughput: 750e3 / 8 }

/** Gives a page a slow network and a quarter of this machine's speed. */
export async function throttle(page: Page) {
  const client = await page.context().newCDPSession(page)
  await client.send('Network.enable')
  await client.send('Network.emulateNetworkConditions', SLOW_4G)
  await client.send('Emulation.setCPUThrottlingRate', { rate: 4 })
}

/** A page on a phone. */
export async function openPhone(browser: Browser, throttled = true) {
  const page = await browser.newPage(config.use)
  if (throttled) await throttle(page)
  return page
}

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1]!

/** Measures several things in turn, so that a busy machine slows all of them alike. */
export async function inTurn<T>(runs: number, measures: (() => Promise<T>)[]): Promise<T[][]> {
  const results: T[][] = measures.map(() => [])
  for (let run = 0; run < runs; run++) for (const [index, measure] of measures.entries()) results[index]!.push(await measure())
  return results
}

/** How much slower the first of two is, run by run. */
export const ratio = (ours: number[], theirs: number[]) => median(ours.map((time, run) => time / theirs[run]!))

interface TraceEvent { name: string, pid: number, ts: number }

const FRAMES = 400
const FRAME = 1000 / 60

/** Scrolls through the page on top as a finger does, faster than anybody reads, and counts the frames of 400 that didn't reach the screen. */
export async function scrollThrough(page: Page) {
  const browser = page.context().browser()!
  await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline.frame', 'blink.user_timing'] })
  await page.evaluate('performance.mark("scroll")')
  const client = await page.context().newCDPSession(page)
  await client.send('Input.synthesizeScrollGesture', { x: 180, y: 600, yDistance: -24 * FRAMES, speed: 24 * 60, gestureSourceType: 'mouse' })
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as { traceEvents: TraceEvent[] }
  const start = traceEvents.find(({ name }) => name === 'scroll')!
  // The first frame waits for the gesture.
  const frames = traceEvents.filter(({ name, pid, ts }) => name === 'DrawFrame' && pid === start.pid && ts > start.ts)
    .map(({ ts }) => ts / 1000).toSorted((a, b) => a - b).slice(1, FRAMES)
  return Math.round((frames.at(-1)! - frames[0]!) / FRAME) + 1 - frames.length
}
