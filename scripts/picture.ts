// Draws the picture in README.md: screens of the demo shop, side by side.
import { writeFileSync } from 'node:fs'
import { chromium } from '@playwright/test'
import sharp from 'sharp'
import config from '../playwright.config'
import { serve } from '../sandbox/server'
import { openPhone } from './phone'

const SCREENS = ['/pages/index/index', '/pages/category/category', '/pages/goods/goods-detail?id=3002', '/pages/user-defined/user-defined-tab', '/pages/user-defined/user-center']
const [WIDTH, HEIGHT, GAP] = [300, 650, 24]
const MEMBER = { '1000011_KX_token': '"login-of-86001"', '1000011_KX_merchantId': '"1086001"' }

const { url } = await serve('dist', 0)
const browser = await chromium.launch(config.use!.launchOptions)
const page = await openPhone(browser, false)
/**
 * A rounded rectangle as big as a screen. Without a fill of its own SVG paints it black, and as
 * `dest-in` it then cuts off the screenshot's corners. The half pixel of inset keeps the one pixel
 * outline from being clipped.
 */
const glass = (look: string) => Buffer.from(`<svg width="${WIDTH}" height="${HEIGHT}"><rect x="0.5" y="0.5" width="${WIDTH - 1}" height="${HEIGHT - 1}" rx="24" ${look}/></svg>`)

const screens = []
for (const [index, path] of SCREENS.entries()) {
  // Addresses that differ only after the `#` don't load the document again. The blank page in
  // between makes the app start anew, and so read the login written after the first screen.
  await page.goto('about:blank')
  await page.goto(`${url}/#${path}`)
  await page.waitForTimeout(3000)
  const screen = await sharp(await page.screenshot()).resize(WIDTH, HEIGHT)
    .composite([{ input: glass(''), blend: 'dest-in' }, { input: glass('fill="none" stroke="#ccc"') }]).png().toBuffer()
  screens.push({ input: screen, left: index * (WIDTH + GAP), top: 0 })
  // Guests have the home page to themselves: members are greeted there.
  await page.evaluate(login => void Object.assign(localStorage, login), MEMBER)
}

/**
 * The last screen has no gap after it: 5 × 324 − 24 = 1596 pixels.
 */
const picture = sharp({ create: { width: SCREENS.length * (WIDTH + GAP) - GAP, height: HEIGHT, channels: 4, background: 'transparent' } }).composite(screens)
writeFileSync('README.webp', await picture.webp({ quality: 60, effort: 6 }).toBuffer())
// The browser is still open here and would keep the process running.
process.exit()
