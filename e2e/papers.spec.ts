/*
 * Fills in the forms for an invoice and for an online prescription. Each test first sends too
 * early to see what is missing, then completes the form, and ends with the page or the server
 * state that follows from it.
 */
import { expect, memberOf, test } from './shop'

test.use({ member: '86001' })

test('an invoice is asked for once, and then shows how it stands', async ({ page, server }) => {
  const order = memberOf(server).orders.find(({ step }) => step === 'received')!
  await page.goto(`/#/pages/e-invoice/apply-e-invoice?id=${order.orderId}`)
  const send = page.getByRole('button', { name: '提交' })
  await send.tap()
  await expect(page.getByText('请填写发票抬头', { exact: true })).toBeVisible()
  await page.locator('label', { hasText: '个人/非企业单位' }).tap()
  await page.getByPlaceholder('请填写发票抬头').fill('林小满')
  await page.getByPlaceholder('用于接收电子发票邮件').fill('13800138000')
  await page.getByPlaceholder('请填写收票邮箱').fill('lin@example.com')
  await send.tap()
  await expect(page.getByRole('heading', { name: '开票中' })).toBeVisible()
  await expect(page.getByText('lin@example.com')).toBeVisible()
  // A private person has no tax number, so the choice of 个人/非企业单位 must arrive as titleType 2 with
  // an empty taxNo, although the test typed nothing for either.
  expect(order.invoice).toMatchObject({ invoiceTitle: '林小满', titleType: '2', taxNo: '' })
})

test('before medicine is sent a doctor hears whom it is for and asks the rest', async ({ page, server }) => {
  memberOf(server).patients = [{ id: 1, name: '林妈妈', number: '320508196503120025', mobile: '13900139000', relationTag: 1 }]
  await page.goto('/#/pages/prescription/index?orderId=7&drugType=1')
  await expect(page.getByText('林妈妈（家庭成员）')).toBeVisible()
  const send = page.getByRole('button', { name: '免费问诊并开方' })
  await send.tap()
  await expect(page.getByText('线上问诊开方仅针对复诊')).toBeVisible()
  await page.getByRole('radiogroup', { name: '您是否已在医院确诊' }).locator('label', { hasText: '是' }).tap()
  await page.getByLabel('疾病名称').fill('高血压')
  await page.getByRole('button', { name: '确定' }).tap()
  await send.tap()
  // An answer that rules the medicine out can be thought over.
  await page.getByRole('button', { name: '没有用过' }).tap()
  await expect(page.getByRole('alertdialog')).toContainText('不符合在线购买处方药的要求')
  await page.getByRole('button', { name: '取消', exact: true }).tap()
  // The question that ruled the medicine out is answered anew, then the two after it. exact is
  // needed because 没有 is also a part of 没有用过.
  for (const answer of ['用过，效果不错', '没有', '不是']) await page.getByRole('button', { name: answer, exact: true }).tap()
  await expect(page).toHaveURL(/order-list-tab$/)
})
