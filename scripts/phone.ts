import type { Browser, Page } from '@playwright/test'
import config from '../playwright.config'

const SLOW_4G = { offline: false, latency: 150, downloadThroughput: 1.6e6 / 8, uploadThroughput: 750e3 / 8 }

/** A page on a phone; a throttled one has a slow network and a quarter of this machine's speed. */
export async function openPhone(browser: Browser, throttled = true) {
  const page = await browser.newPage(config.use)
  const client = await page.context().newCDPSession(page)
  if (throttled) {
    await client.send('Network.enable')
    await client.send('Network.emulateNetworkConditions', SLOW_4G)
    await client.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  }
  return page
}

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1]!

/** Scrolls through the page on top, faster than anybody reads, and counts the late ones of 400 frames. */
export const scrollThrough = (page: Page) => page.evaluate<number>(`new Promise(resolve => {
  const window = document.querySelector('section:not([inert]) main')
  const frames = []
  const step = now => {
    frames.push(now)
    window.scrollTop += 24
    if (frames.length < 400) requestAnimationFrame(step)
    else resolve(frames.filter((time, index) => index && time - frames[index - 1] > 25).length)
  }
  requestAnimationFrame(step)
})`)
