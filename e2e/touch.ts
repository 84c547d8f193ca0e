import type { Page } from '@playwright/test'

type Point = [x: number, y: number]

/** Moves one finger over the screen in steps, as a person would. */
export async function drag(page: Page, [fromX, fromY]: Point, [toX, toY]: Point, steps = 12) {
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
