/*
 * Tries out the basic parts of the interface on the gallery build: sheets, questions, form fields,
 * search bars and rich text. Each test opens one section of the gallery page and uses it as a
 * finger or a keyboard would. Positions in pixels are chosen to fit the layout, above all the
 * sheet whose upper edge rests at 122. Closing, focus and the history of the browser are checked
 * together, because going back closes what is open before it leaves the page.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './shop'
import { drag, tapAt } from './touch'

test.use({ dist: 'dist-gallery' })

const open = (page: Page, section: string) => page.goto(`/#/pages/dev/kit?section=${section}`)

test('a sheet closes by its mask, the back key, Escape and a pull, and gives the focus back', async ({ page }) => {
  await open(page, 'Popups')
  const row = page.getByRole('button', { name: '底部弹层' })
  const sheet = page.getByRole('dialog', { name: '选择配送方式' })
  await row.tap()
  await expect(sheet).toBeFocused()
  // At 40 pixels from the top the tap lands on the mask, above the sheet that begins at 122.
  await tapAt(page, 180, 40)
  await expect(sheet).toBeHidden()
  await expect(row).toBeFocused()

  // The second tap of a double one isn't beside the sheet.
  await row.dblclick()
  await expect(sheet).toBeFocused()
  await page.goBack()
  await expect(sheet).toBeHidden()
  await expect(row).toBeVisible()

  await row.press('Enter')
  await expect(sheet).toBeFocused()
  // From the sheet itself Shift+Tab goes round to its last button, and Tab from there to its
  // first: the focus can't get out to the page behind.
  await page.keyboard.press('Shift+Tab')
  await expect(sheet.getByRole('button', { name: '确定' })).toBeFocused()
  await page.keyboard.press('Tab')
  await expect(sheet.getByRole('button', { name: '关闭' })).toBeFocused()
  // What was tapped may be gone, and the focus with it.
  await page.evaluate(() => (document.activeElement as HTMLElement).blur())
  // The focus is no longer in the sheet, so Escape must work without it.
  await page.keyboard.press('Escape')
  await expect(sheet).toBeHidden()
})

test('a sheet is pulled away, springs back from a short pull, and scrolls before it moves', async ({ page }) => {
  await open(page, 'Popups')
  await page.getByRole('button', { name: '底部弹层' }).tap()
  const sheet = page.getByRole('dialog', { name: '选择配送方式' })
  const top = async () => Math.round((await sheet.boundingBox())!.y)
  // Polled, because the sheet is still moving when it first becomes visible.
  await expect.poll(top).toBe(122)

  // A pull of 60 pixels is too short to close, so the edge must return to 122.
  await drag(page, [180, 300], [180, 360], 30)
  await expect.poll(top).toBe(122)

  await drag(page, [180, 600], [180, 200])
  await expect(sheet.getByRole('button', { name: '配送方式 1', exact: true })).not.toBeInViewport()
  // The list was scrolled by the drag before, so this downward one scrolls it back and leaves the
  // sheet open.
  await drag(page, [180, 300], [180, 500])
  await expect(sheet).toBeVisible()

  // Starts 18 pixels below the upper edge and goes down 460, which takes the sheet along.
  await drag(page, [180, 140], [180, 600])
  await expect(sheet).toBeHidden()
  await page.getByRole('button', { name: '底部弹层' }).tap()
  // Opened again, it starts from its resting place and not from where it was pulled to.
  await expect.poll(top).toBe(122)
})

test('questions wait for each other, and a cancelled one is no error', async ({ page }) => {
  const errors: Error[] = []
  // Gathers uncaught errors during the whole test; the list is checked at the very end, after the
  // last question is closed.
  page.on('pageerror', error => errors.push(error))
  await open(page, 'Popups')
  const ask = page.getByRole('button', { name: '询问' })
  const dialog = page.getByRole('alertdialog')

  await ask.tap()
  await expect(dialog).toContainText('确定要取消这笔订单吗？')
  // A tap beside the dialog doesn't settle this question; the formatted one further down does
  // close that way.
  await tapAt(page, 180, 40)
  await expect(dialog).toBeVisible()
  await dialog.getByRole('button', { name: '取消' }).tap()
  await expect(dialog).toBeHidden()
  await expect(ask).toContainText('false')

  await ask.tap()
  await dialog.getByRole('button', { name: '确认' }).tap()
  await expect(ask).toContainText('true')

  await ask.tap()
  await expect(dialog).toBeVisible()
  // Going back is no answer.
  await page.goBack()
  await expect(dialog).toBeHidden()
  // The three ways out can be told apart: cancelling gives false, confirming true and going back
  // undefined.
  await expect(ask).toContainText('undefined')
  await page.getByRole('button', { name: '告知' }).tap()
  await expect(dialog).toBeVisible()
  await page.goBack()
  // A double tap answers one question only.
  await dialog.getByRole('button', { name: '我知道了' }).dblclick()
  // Had the second tap reached the following notice, this text would be gone already.
  await expect(dialog).toContainText('审核需要两个工作日')
  await dialog.getByRole('button', { name: '我知道了' }).tap()
  await expect(dialog).toBeHidden()

  await page.getByRole('button', { name: '带格式' }).tap()
  await expect(dialog.getByText('￥12.30')).toHaveCSS('color', 'rgb(230, 1, 20)')
  await tapAt(page, 180, 40)
  await expect(dialog).toBeHidden()
  expect(errors).toEqual([])
})

test('fields take only what fits them, and lose nothing that is typed', async ({ page }) => {
  await open(page, 'Forms')
  const field = (name: string) => page.getByLabel(name, { exact: true })

  await field('手机号').pressSequentially('138-0013x')
  await expect(field('手机号')).toHaveValue('1380013')
  await field('手机号').fill('')
  // Arrives in one piece, as from a suggestion of the phone. The country code and the spaces are
  // dropped, which leaves the eleven digits.
  await page.keyboard.insertText('+86 138 0013 8000')
  await expect(field('手机号')).toHaveValue('13800138000')
  // Whoever mends a digit by typing the right one first doesn't lose the last.
  await field('手机号').evaluate((input: HTMLInputElement) => input.setSelectionRange(3, 3))
  // With the caret after 138 the field is full, so this 9 is refused rather than pushing out the
  // last digit. Backspace then removes the 8, and the next 9 fits: 13900138000.
  await page.keyboard.type('9')
  await page.keyboard.press('Backspace')
  await page.keyboard.type('9')
  await expect(field('手机号')).toHaveValue('13900138000')
  await field('验证码').pressSequentially('12a3')
  await expect(field('验证码')).toHaveValue('123')
  // The phone suggests a code, and the next one when the first was wrong.
  for (const message of ['123456', '尾号8000正在登录，验证码６５４３２１，5分钟内有效']) await page.keyboard.insertText(message)
  // Of the digits in the second message, neither 8000 nor 5 is taken, only the six of the code,
  // turned from full-width into plain ones. They replace the earlier 123456.
  await expect(field('验证码')).toHaveValue('654321')
  await field('退款金额').pressSequentially('.5.5')
  // The leading point gets a 0 before it and the second point is dropped: .5.5 becomes 0.55.
  await expect(field('退款金额')).toHaveValue('0.55')
  await field('退款金额').fill('250')
  // An amount above the limit is cut down to it, here from 250 to 100.
  await expect(field('退款金额')).toHaveValue('100')

  const clear = page.getByRole('button', { name: '清空' })
  await page.getByText('*收货人').tap()
  await expect(clear).toBeHidden()
  // Unfinished input of an input method can't be typed by ordinary key presses, so it is sent
  // through the browser's debugging protocol.
  const keyboard = await page.context().newCDPSession(page)
  await keyboard.send('Input.imeSetComposition', { text: 'lin', selectionStart: 3, selectionEnd: 3 })
  await expect(field('收货人')).toHaveValue('lin')
  await keyboard.send('Input.insertText', { text: '林' })
  await expect(field('收货人')).toHaveValue('林')
  await keyboard.send('Input.imeSetComposition', { text: 'xiao', selectionStart: 4, selectionEnd: 4 })
  // The field is cleared in the middle of a composition, and xiao must not come back afterwards.
  await clear.tap()
  await expect(field('收货人')).toHaveValue('')
  await expect(field('收货人')).toBeFocused()

  await field('登录密码').fill('demo123456')
  await page.getByRole('button', { name: '显示密码' }).tap()
  await expect(field('登录密码')).toHaveAttribute('type', 'text')
  await page.getByRole('button', { name: '保存' }).tap()
  await expect(page.getByText('"password":"demo123456"')).toBeVisible()
})

test('the search bar searches by the keyboard, or leads to the search page', async ({ page }) => {
  await open(page, 'Bars')
  const input = page.getByRole('textbox', { name: '搜索已关注的人' })
  await input.fill('茶 ')
  await input.press('Enter')
  await expect(page.getByRole('status').filter({ hasText: '茶' })).toBeVisible()
  // Searching gives up the focus, which on a phone also puts the keyboard away.
  await expect(input).not.toBeFocused()
  await page.getByRole('button', { name: '输入以搜索商品' }).tap()
  await expect(page).toHaveURL(/pages\/search\/search$/)
})

test('text from outside can neither act nor ask, and its links open within the app', async ({ page }) => {
  await open(page, 'RichText')
  await expect(page.getByText('当日发货')).toBeVisible()
  // The password field within the foreign text must not make it into the page.
  await expect(page.getByPlaceholder('登录密码')).toHaveCount(0)
  await page.getByText('坏链接').tap()
  await expect(page).toHaveTitle('RichText')
  await page.getByRole('link', { name: '看看同类' }).tap()
  await expect(page).toHaveURL(/#\/pages\/category\/category$/)
  await page.goto('/#/pages/dev/kit?section=RichText')
  await page.getByRole('button', { name: '返回' }).tap()
  // The kit was opened after the category page, so the button goes back to that one and not to a
  // fixed place.
  await expect(page).toHaveURL(/#\/pages\/category\/category$/)
})
