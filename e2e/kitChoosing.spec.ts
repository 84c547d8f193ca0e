/*
 * Tries out the gallery's controls for choosing: wheels, regions, quantities, stars, uploads,
 * radios and checkboxes. Most of the tests change a value and read it back from the row or the
 * page, including after cancelling or closing halfway. Gestures are aimed from measured boxes, so
 * that they follow the place of the control. Uploads are answered by a route or held back, which
 * lets a test act while one is under way.
 */
import type { Page } from '@playwright/test'
import { expect, holdBack, test } from './shop'
import { boxOf, drag, tapAt } from './touch'

test.use({ dist: 'dist-gallery' })

const open = (page: Page, section: string) => page.goto(`/#/pages/dev/kit?section=${section}`)
/**
 * The name matches in part, so a row is found by its label even though its current value is shown
 * beside it.
 */
const row = (page: Page, name: string) => page.getByRole('button', { name })

test('wheels turn under the finger and come to rest on an entry; cancelling keeps the old one', async ({ page }) => {
  await open(page, 'Pickers')
  await row(page, '送货时间').tap()
  const times = page.getByRole('listbox', { name: '送货时间' })
  await expect(times.getByRole('option', { selected: true })).toHaveText('11:00-12:00')
  const { x, y } = await boxOf(times)
  // Two entries and a bit: the wheel goes to the nearest.
  await drag(page, [x + 100, y + 180], [x + 100, y + 80], 40)
  await expect(times.getByRole('option', { selected: true })).not.toHaveText('11:00-12:00')
  await page.getByRole('button', { name: '取消' }).tap()
  await expect(times).toBeHidden()
  // Turning the wheel alone reports nothing; cancelling leaves the row at its old value, and the
  // wheel starts there again.
  await expect(row(page, '送货时间')).toContainText('11:00-12:00')

  await row(page, '送货时间').tap()
  await expect(times.getByRole('option', { selected: true })).toHaveText('11:00-12:00')
  // End turns to the last entry, which is the one confirmed below.
  await times.press('End')
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(row(page, '送货时间')).toContainText('21:00-22:00')
})

test('what is under the bar counts although the wheel still turns', async ({ page }) => {
  await open(page, 'Pickers')
  await row(page, '性别').tap()
  const wheel = page.getByRole('listbox', { name: '性别' })
  await boxOf(wheel)
  await wheel.evaluate(element => element.scrollTo({ top: 0 }))
  // Clicked from within the page at once, because an ordinary tap might give the wheel time to
  // come to rest.
  await page.getByRole('button', { name: '确认' }).evaluate((button: HTMLElement) => button.click())
  await expect(row(page, '性别')).toContainText('男')
})

test('wheels turn at the same time', async ({ page }) => {
  await open(page, 'Pickers')
  await row(page, '生日').tap()
  // The three places are measured beforehand, so that the taps can follow each other quickly while
  // the earlier wheels still turn.
  const entries = await Promise.all(['1993年', '02月', '30日'].map(name => boxOf(page.getByRole('option', { name }))))
  for (const { x, y } of entries) await page.touchscreen.tap(x + 20, y + 20)
  // February 1993 has 28 days, so the tapped 30日 ends as 28日 however the wheels overtake each
  // other.
  await expect(page.getByRole('option', { selected: true })).toHaveText(['1993年', '02月', '28日'])
})

test('a day that the month lacks becomes its last one', async ({ page }) => {
  await open(page, 'Pickers')
  await row(page, '生日').tap()
  await page.getByRole('option', { name: '02月' }).tap()
  // Only the entries for days contain 日, so this finds the third wheel's choice.
  await expect(page.getByRole('option', { name: '日', selected: true })).toHaveText('28日')
  await expect(page.getByRole('option', { name: '29日' })).toHaveCount(0)
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(row(page, '生日')).toContainText('1991-02-28')
})

test('a region is chosen level by level; closed halfway, the earlier one stays', async ({ page }) => {
  await open(page, 'Pickers')
  const cell = row(page, '地区').first()
  await cell.tap()
  const sheet = page.getByRole('dialog')
  for (const name of ['浙江省', '杭州市', '西湖区']) await sheet.getByRole('button', { name }).tap()
  // The last level closes the sheet by itself; there is nothing to confirm.
  await expect(sheet).toBeHidden()
  await expect(cell).toContainText('浙江省/杭州市/西湖区')

  await cell.tap()
  await expect(sheet.getByRole('button', { name: '西湖区', pressed: true })).toBeVisible()
  await sheet.getByRole('tab', { name: '浙江省' }).tap()
  // Choosing the province anew starts the choice over, but the row changes only when it is
  // complete.
  await sheet.getByRole('button', { name: '浙江省' }).tap()
  await sheet.getByRole('button', { name: '关闭' }).tap()
  await expect(cell).toContainText('浙江省/杭州市/西湖区')
})

test('a quantity is within its bounds when it is reported, whatever was typed', async ({ page }) => {
  await open(page, 'Choices')
  const box = page.getByRole('spinbutton').first()
  const [less, more] = [page.getByRole('button', { name: '减少' }).first(), page.getByRole('button', { name: '增加' }).first()]
  // Too much becomes the upper bound 12; an empty field, 0 and what is no number become 1; 7 is
  // left alone. The last pair ends at 1, which the disabled button below relies on.
  for (const [typed, taken] of [['99', '12'], ['', '1'], ['0', '1'], ['7', '7'], ['七', '1']]) {
    await box.fill(typed!)
    // Correction comes when the field is left, so without this the typed text would still stand.
    await box.blur()
    await expect(box).toHaveValue(taken!)
  }
  await expect(less).toBeDisabled()
  await more.tap()
  await more.tap()
  await less.tap()
  // From 1 it goes to 2, to 3 and back to 2.
  await expect(box).toHaveValue('2')
})

test('a finger slides over the stars', async ({ page }) => {
  await open(page, 'Choices')
  const stars = page.getByRole('slider', { name: '评分' })
  const { x, y, height } = await boxOf(stars)
  await tapAt(page, x + 60, y + height / 2)
  await expect(stars).toHaveAttribute('aria-valuenow', '2')
  await drag(page, [x + 10, y + height / 2], [x + 150, y + height / 2])
  // What counts is where the finger ends, 150 pixels in, and not where it began.
  await expect(stars).toHaveAttribute('aria-valuenow', '4')
})

test('a picture that fails to go leaves its slot free for another', async ({ page }) => {
  await open(page, 'Uploaders')
  const answer = { REP_BODY: { RSPCOD: '000000', RSPMSG: '成功', platFileUrl: 'https://pictures.example/1.png' } }
  let calls = 0
  // The first call sees 0 and is cut off; later ones see 1 or more and get the answer.
  await page.route('**/app/fileUpload/imageUpload', route => calls++ ? route.fulfill({ json: answer }) : route.abort())
  const slot = page.getByLabel('上传凭证')
  await slot.setInputFiles('sandbox/static/goods/coffee-1.webp')
  await expect(page.getByText('网络请求错误')).toBeVisible()
  // The label is still offered, so the failure hasn't used up the slot.
  await expect(page.getByText('上传凭证')).toBeVisible()
  await slot.setInputFiles('sandbox/static/goods/cherry-2.webp')
  await page.getByRole('button', { name: answer.REP_BODY.platFileUrl }).tap()
  await expect(page.getByText('上传凭证')).toBeVisible()
})

/** A recording without a sound or a picture, but with a length. */
function recording(seconds: number) {
  const head = Buffer.alloc(44)
  head.write('RIFF    WAVEfmt ')
  head.set([16, 0, 0, 0, 1, 0, 1, 0, 0x40, 0x1f, 0, 0, 0x40, 0x1f, 0, 0, 1, 0, 8, 0], 16)
  head.write('data', 36)
  // The length is given as 8000 bytes for each second: 20 seconds make 160000 bytes, and as many
  // follow the 44 of the head.
  head.writeUInt32LE(seconds * 8000, 40)
  return { name: 'video.mp4', mimeType: 'video/mp4', buffer: Buffer.concat([head, Buffer.alloc(seconds * 8000, 128)]) }
}

test('a video is a short one, and needn’t be waited for', async ({ page }) => {
  await open(page, 'Uploaders')
  // Ten seconds over the limit. The 20 seconds used below are still allowed, so the bound itself
  // belongs to what fits.
  await page.getByLabel('添加视频').setInputFiles(recording(30))
  await expect(page.getByText('视频不能超过20秒')).toBeVisible()
  // From here on the answer waits, so that the upload can be cancelled while it is under way.
  const bringUpload = await holdBack(page, /imageUpload/)
  await page.getByLabel('添加视频').setInputFiles(recording(20))
  await page.getByRole('button', { name: '取消上传' }).tap()
  await expect(page.getByText('添加视频')).toBeVisible()
  // The answer to the cancelled upload may come now; the slot is already free for the next video.
  bringUpload()
  await page.getByLabel('添加视频').setInputFiles(recording(20))
  await expect(page.getByRole('button', { name: '取消上传' })).toBeHidden()
  await expect(page.locator('video')).toBeVisible()
})

test('a choice is made by its mark, its row or the arrow keys; what is disabled stays as it is', async ({ page }) => {
  await open(page, 'Choices')
  const radio = (name: string) => page.getByRole('radio', { name })
  await page.getByText('支付宝').tap()
  await expect(radio('支付宝')).toBeChecked()
  // Taps the element around the radio, so the row is tried and not the mark.
  await radio('微信支付').locator('..').tap()
  await expect(radio('微信支付')).toBeChecked()
  await radio('微信支付').press('ArrowDown')
  await expect(radio('支付宝')).toBeChecked()

  await page.getByText('商品2').tap()
  // Forced, since a tap on something disabled would otherwise wait until it is enabled.
  await page.getByText('商品3').tap({ force: true })
  // Entry 1 was ticked from the start and 2 has joined it; the tap on 3 changed nothing.
  await expect(page.getByText('[ 1, 2 ]')).toBeVisible()
  await page.getByText('商品1').tap()
  await expect(page.getByText('[ 2 ]')).toBeVisible()
})
