/*
 * Follows gift cards from the list into the balance, and from a giver's link to the friend who
 * takes them. The page is driven by taps, and the outcome is read from the list or from the
 * server's own data. Answers are held back or lost on purpose, to show that the app copes with
 * leaving early and with not hearing of a success.
 */
import { expect, holdBack, loseAnswer, test } from './shop'

test.describe('a member', () => {
  test.use({ member: '86001' })

  test('has the value of a gift card credited', async ({ page }) => {
    await page.goto('/#/pages/gift-card/my-card-list?active=1')
    const card = page.getByRole('article').filter({ hasText: '8800 2026 0011' })
    await expect(card.getByText('CH****6M')).toBeVisible()
    await card.getByRole('button', { name: '充值到余额' }).tap()
    await page.getByRole('dialog', { name: '200元礼品卡' }).getByRole('button', { name: '充值' }).tap()
    await expect(page).toHaveURL(/exchangeResult$/)
    await expect(page.getByText('已到账200元')).toBeVisible()
    await page.goBack()
    await expect(page.getByText('8800 2026 0012')).toBeVisible()
    // The locator is looked up anew here, so a count of 0 means that the credited card has left
    // the list.
    await expect(card).toHaveCount(0)
  })

  test('needn’t wait for the credit, and is told when it is there', async ({ page }) => {
    await page.goto('/#/pages/gift-card/my-card-list?active=1')
    const card = page.getByRole('article').filter({ hasText: '8800 2026 0011' })
    await card.getByRole('button', { name: '充值到余额' }).tap()
    const question = page.getByRole('dialog', { name: '200元礼品卡' })
    // The hold has to be set before the button is tapped, otherwise the answer could arrive before
    // the shopper leaves.
    const bringAnswer = await holdBack(page, /rechargeById/)
    await question.getByRole('button', { name: '充值' }).tap()
    await page.goBack()
    await expect(question).toBeHidden()
    bringAnswer()
    await expect(page.getByText('礼品卡已充值到余额')).toBeVisible()
    await expect(card).toHaveCount(0)
    // The late answer brings a message only; it must not carry the shopper off to the result page
    // as in the test before.
    await expect(page).toHaveURL(/my-card-list/)
  })
})

test.describe('a friend', () => {
  test.use({ member: '86002' })

  test('takes a card that was given to them, once', async ({ page, server }) => {
    await page.goto('/#/pages/gift-card/giving-card?userId=1086001&cardId=12&code=QIU5T7W3XA')
    await expect(page.getByRole('heading', { name: '林小满' })).toBeVisible()
    await expect(page.getByText('QIU5T7W3XA')).toHaveCount(0)
    await page.getByRole('button', { name: '立即领取' }).tap()
    await expect(page.getByRole('button', { name: '礼品卡已被领取' })).toBeDisabled()
    await page.getByRole('button', { name: '查看我的礼品卡' }).tap()
    await expect(page.getByRole('article').getByText('未充值')).toBeVisible()
    // An array matches only at equal length, so a card credited twice to the friend would fail
    // here.
    expect(server.shop.giftCards.filter(({ holder }) => holder === '86002')).toMatchObject([{ amt: 10000, status: 1 }])
  })
  test('is led to their card when the answer that they have it gets lost', async ({ page }) => {
    await loseAnswer(page, /claimValueCardByGive/)
    await page.goto('/#/pages/gift-card/giving-card?userId=1086001&cardId=12&code=QIU5T7W3XA')
    await page.getByRole('button', { name: '立即领取' }).tap()
    await page.getByRole('button', { name: '查看我的礼品卡' }).tap()
    await expect(page.getByRole('article').getByText('未充值')).toBeVisible()
  })
})
