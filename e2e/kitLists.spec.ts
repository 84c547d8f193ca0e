/*
 * Exercises the list and slide components on a development page, run from the dist-gallery build.
 * The hook opens the Lists section before each test, and the slide test then moves on to Pictures
 * by itself. Fingers are played by drags between screen points, and lists are judged by goods
 * whose text begins with their number.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './shop'
import { drag } from './touch'

test.use({ dist: 'dist-gallery' })
test.beforeEach(({ page }) => page.goto('/#/pages/dev/kit?section=Lists'))

/**
 * 件 right after the number keeps 1 from matching 第10件商品 or 第21件商品.
 */
const goods = (page: Page, number: number) => page.getByText(new RegExp(`^第${number}件商品`)).locator('visible=true')
const swipeUp = (page: Page) => drag(page, [180, 700], [180, 100], 4)

test('a long list loads as it goes, asks again for a page that failed, and keeps the document small', async ({ page }) => {
  await expect(goods(page, 1)).toBeVisible()
  await expect(async () => {
    await swipeUp(page)
    await expect(page.getByRole('button', { name: '重试' })).toBeInViewport({ timeout: 300 })
  }).toPass()
  await expect(goods(page, 40)).toBeVisible()
  // Playwright counts a row that is merely scrolled off as visible, so a count of 0 means that the
  // row is no longer laid out at all.
  await expect(goods(page, 1)).toHaveCount(0)
  await page.getByRole('button', { name: '重试' }).tap()
  await expect(async () => {
    await swipeUp(page)
    // Takes 60 to 99 and any number of three digits or more, well past the 40 goods that were
    // there before the retry.
    await expect(page.getByText(/^第([6-9]\d|\d{3,})件商品/).first()).toBeAttached({ timeout: 300 })
  }).toPass()
  expect(await page.locator('article').count()).toBeLessThan(30)
})

test('each tab keeps its place, and a pull loads the one in sight anew', async ({ page }) => {
  const place = () => page.locator('.page-body').last().evaluate(body => body.scrollTop)
  await expect(goods(page, 1)).toBeVisible()
  await swipeUp(page)
  let before = 0
  // The array reads the old value before the assignment replaces it, so the poll ends once two
  // readings in a row agree above 0: [0, 300] fails, [300, 300] passes. The resting place stays in
  // before for the comparison further down.
  await expect.poll(async () => [before, before = await place()].every(top => top > 0 && top === before)).toBe(true)

  await page.getByRole('tab', { name: '瀑布流' }).tap()
  await expect(goods(page, 1)).toBeInViewport()
  await drag(page, [180, 200], [180, 600])
  await expect(page.getByText('第2次').first()).toBeInViewport()

  await page.getByRole('tab', { name: '一列' }).tap()
  await expect.poll(place).toBe(before)
  // The pull in the other tab must not have loaded this one again, so it still shows its first
  // load.
  await expect(page.getByText('第1次').locator('visible=true').first()).toBeAttached()
})

test('columns of a waterfall end near each other', async ({ page }) => {
  await page.getByRole('tab', { name: '瀑布流' }).tap()
  await expect(goods(page, 6)).toBeVisible()
  const ends = await page.getByRole('list').locator('visible=true').evaluateAll(lanes => lanes.map(lane => lane.getBoundingClientRect().bottom))
  expect(ends).toHaveLength(2)
  expect(Math.abs(ends[0]! - ends[1]!)).toBeLessThan(250)
})

test('slides follow the finger, round in a ring', async ({ page }) => {
  await page.goto('/#/pages/dev/kit?section=Pictures')
  const slides = page.getByRole('group', { name: '活动' }).locator('.slide:not([inert]) img')
  await expect(slides).toHaveAccessibleName('春茶上新')
  for (const name of ['会员日', '满199减30', '春茶上新', '会员日']) {
    // The names repeat after three drags, so the third one closes the ring and the fourth goes on
    // past the seam.
    await drag(page, [60, 200], [350, 200], 6)
    await expect(slides).toHaveAccessibleName(name)
    await page.waitForTimeout(400)
  }
})
