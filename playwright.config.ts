/*
 * Runs the browser tests in `e2e` as a Chinese-language Android phone with a touch screen.
 */
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { defineConfig, devices } from '@playwright/test'

/**
 * Goes by name before folder: `chromium` anywhere on the path beats `google-chrome`. If none is
 * found, Playwright starts its own browser.
 */
const onPath = ['chromium', 'chromium-browser', 'google-chrome']
  .flatMap(name => process.env.PATH!.split(delimiter).map(folder => join(folder, name)))
  .find(file => existsSync(file))

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: process.env.CI ? 'list' : 'dot',
  use: {
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    // A Mac would be taken for an iPhone.
    userAgent: devices['Pixel 7']!.userAgent,
    locale: 'zh-CN',
    launchOptions: { executablePath: process.env.CHROMIUM ?? onPath },
  },
})
