import type { Page } from '@playwright/test'
import { expect, test } from './shop'
import { drag } from './touch'

test.use({ dist: 'dist-gallery' })

const open = (page: Page, section: string) => page.goto(`/#/pages/dev/kit?section=${section}`)

test('a sheet closes by its mask, the back key, Escape and a pull, and gives the focus back', async ({ page }) => {
  await open(page, 'Popups')
  const row = page.getByRole('button', { name: '底部弹层' })
  const sheet = page.getByRole('dialog', { name: '选择配送方式' })
  await row.tap()
  await expect(sheet).toBeFocused()
  await page.touchscreen.tap(180, 40)
  await expect(sheet).toBeHidden()
  await expect(row).toBeFocused()

  await row.tap()
  await expect(sheet).toBeVisible()
  await page.goBack()
  await expect(sheet).toBeHidden()
  await expect(row).toBeVisible()

  await row.press('Enter')
  await expect(sheet).toBeFocused()
  await page.keyboard.press('Shift+Tab')
  await expect(sheet.getByRole('button', { name: '确定' })).toBeFocused()
  await page.keyboard.press('Tab')
  await expect(sheet.getByRole('button', { name: '关闭' })).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(sheet).toBeHidden()
})

test('a sheet is pulled away, springs back from a short pull, and scrolls before it moves', async ({ page }) => {
  await open(page, 'Popups')
  await page.getByRole('button', { name: '底部弹层' }).tap()
  const sheet = page.getByRole('dialog', { name: '选择配送方式' })
  const top = async () => Math.round((await sheet.boundingBox())!.y)
  await expect.poll(top).toBe(122)

  await drag(page, [180, 300], [180, 360], 30)
  await expect.poll(top).toBe(122)

  const rows = sheet.getByRole('button', { name: '配送方式 20' })
  await drag(page, [180, 600], [180, 200])
  await expect(rows).toBeInViewport()
  await drag(page, [180, 300], [180, 500])
  await expect(sheet).toBeVisible()

  await drag(page, [180, 140], [180, 600])
  await expect(sheet).toBeHidden()
  await page.getByRole('button', { name: '底部弹层' }).tap()
  await expect.poll(top).toBe(122)
})

test('questions wait for each other, and a cancelled one is no error', async ({ page }) => {
  const errors: Error[] = []
  page.on('pageerror', error => errors.push(error))
  await open(page, 'Popups')
  const ask = page.getByRole('button', { name: '询问' })
  const dialog = page.getByRole('alertdialog')

  await ask.tap()
  await expect(dialog).toContainText('确定要取消这笔订单吗？')
  await page.touchscreen.tap(180, 40)
  await expect(dialog).toBeVisible()
  await dialog.getByRole('button', { name: '取消' }).tap()
  await expect(dialog).toBeHidden()
  await expect(ask).toContainText('false')

  await ask.tap()
  await dialog.getByRole('button', { name: '确认' }).tap()
  await expect(ask).toContainText('true')

  await page.getByRole('button', { name: '带格式' }).tap()
  await expect(dialog.getByText('￥12.30')).toHaveCSS('color', 'rgb(230, 1, 20)')
  await page.touchscreen.tap(180, 40)
  await expect(dialog).toBeHidden()
  expect(errors).toEqual([])
})
