import type { Browser } from '@playwright/test'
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
