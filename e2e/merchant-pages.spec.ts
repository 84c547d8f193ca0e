/*
 * Checks that the home page and the tab 发现 show their headings, and that an old address of a page
 * by its id gives way to the current one.
 */
import { expect, test } from './shop'

test('home, a tab of its own and a page by its id come from the merchant', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByRole('heading', { name: '今日鲜到' })).toBeVisible()
  await page.getByRole('button', { name: '发现' }).tap()
  await expect(page.getByRole('heading', { name: '发现', exact: true })).toBeVisible()
})

test('an old link to a page by its id leads on, and back does not return to it', async ({ page }) => {
  await page.goto('/#/pages/user-defined/user-defined?id=302&shareUserId=34')
  // The whole query moves along, so whoever shared the link stays known.
  await expect(page).toHaveURL(/#\/pages\/decorate\/basic\?id=302&shareUserId=34$/)
  await expect(page.getByRole('heading', { name: '先喝哪一杯' })).toBeVisible()
  // Back leads home, so the old address has left no entry in the history.
  await page.getByRole('button', { name: '返回' }).tap()
  await expect(page).toHaveURL(/#\/pages\/index\/index$/)
})
