import { expect, memberOf, test } from './shop'

test.use({ member: '86001' })

test('a table is reserved through the form of a merchant’s page, once', async ({ page, server }) => {
  await page.goto('/#/pages/decorate/basic?id=403')
  await page.getByRole('textbox', { name: '称呼' }).fill('林小满')
  const reserve = page.getByRole('button', { name: '预约到店', exact: true })
  await reserve.tap()
  await expect(page.getByText('请阅读并同意到店须知')).toBeVisible()
  await page.getByText('我已阅读并同意').tap()
  await reserve.tap()
  await expect(page.getByText('提交成功！')).toBeVisible()
  expect(server.shop.reservations.of(memberOf(server).userId)).toMatchObject([{ appointInfoId: 601, answers: [{ value: '林小满' }, { value: '周六上午' }] }])

  await page.goto('/#/pages/belong-to-mine/tipGoods/appointList')
  await expect(page.getByText('到店时间：周六上午')).toBeVisible()
})

test('a time is booked, and what is full cannot be', async ({ page }) => {
  await page.goto('/#/pages/belong-to-mine/appointConfig?appointId=701')
  await page.getByRole('textbox', { name: '称呼' }).fill('林小满')
  await expect(page.getByRole('button', { name: /14:00~15:30\s*已满/ })).toBeDisabled()
  await page.getByRole('button', { name: '10:00~11:30' }).tap()
  await page.getByRole('button', { name: '确定预约' }).tap()
  await expect(page.getByText(/预约时间：.*10:00~11:30/)).toBeVisible()
  await page.getByRole('button', { name: '取消预约' }).tap()
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('预约已取消')).toBeVisible()
})
