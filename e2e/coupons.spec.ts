/*
 * Drives the coupon pages in a browser and compares what they show with the state of the server
 * behind them. Where a test takes `server` or `shop`, it can change that state directly, as when a
 * coupon is used up or a share is seeded, and read afterwards what the taps have left there. The
 * `member` option decides who is logged in within a `describe` block; tests outside the blocks go
 * through `openAsMember` instead. Two tests lose an answer on purpose, to check that a request
 * which was carried out isn't paid out twice or reported as failed.
 */
import { openAsMember } from './login'
import { expect, loseAnswer, memberOf, test } from './shop'

test.describe('a member', () => {
  test.use({ member: '86001' })

  test('takes a coupon, finds it among their own and buys what it is for', async ({ page }) => {
    await page.goto('/#/pages/store-coupon/coupon-center')
    const coupon = page.getByRole('article').filter({ hasText: '茶与咖啡券' })
    await coupon.getByRole('button', { name: '立即领取' }).tap()
    await expect(page.getByText('领取成功')).toBeVisible()
    // Taking the coupon turns the button of the same card from 立即领取 into 立即使用, so the locator for
    // the card stays good for both taps.
    await coupon.getByRole('button', { name: '立即使用' }).tap()
    await expect(page.getByText('以下商品可使用当前优惠券')).toBeVisible()
    await page.goBack()

    await page.getByRole('button', { name: '使用优惠券' }).tap()
    // The member starts with two coupons, and the one just taken makes three. The next step
    // searches within 我的优惠券, as the coupon centre has a card with the same words.
    await expect(page.getByText('共3张优惠券')).toBeVisible()
    await page.getByLabel('我的优惠券').getByRole('article').filter({ hasText: '茶与咖啡券' }).getByRole('button', { name: '立即使用' }).tap()
    await expect(page).toHaveURL(/coupon-receive-detail\?sendId=502&ucId=\d+$/)
    await expect(page.getByText('满199元可用')).toBeVisible()
    await page.getByRole('button', { name: /^明前狮峰龙井/ }).first().tap()
    await expect(page).toHaveURL(/goods-detail\?id=2001&.*selectAct=0/)
  })

  test('hears that a coupon is gone, and can go on', async ({ page }) => {
    await page.goto('/#/pages/store-coupon/coupon-center')
    const gone = page.getByRole('article').filter({ hasText: '护手霜兑换券' })
    await gone.getByRole('button', { name: '立即领取' }).tap()
    await expect(page.getByText('来晚了，优惠券已被领完')).toBeVisible()
    await expect(gone.getByRole('button', { name: '立即使用' })).toHaveCount(0)
  })

  test('gives a coupon to a friend', async ({ page, server }) => {
    await page.goto('/#/pages/store-coupon/coupon-list-tab')
    await page.getByRole('button', { name: '赠送好友' }).tap()
    // `force` skips Playwright's check that the box itself can be hit, which a styled checkbox may
    // fail.
    await page.getByRole('checkbox', { name: '选择新人见面礼' }).check({ force: true })
    await page.getByRole('button', { name: '赠送（1张）' }).tap()
    const mobile = page.getByPlaceholder('请输入赠送会员的手机号码')
    // Eleven digits, so the right length alone must not get a number through.
    await mobile.fill('12345678901')
    await page.getByRole('button', { name: '确认' }).tap()
    await expect(page.getByText('请输入正确的手机号码')).toBeVisible()
    await mobile.fill('13600136000')
    await page.getByRole('button', { name: '确认' }).tap()
    await expect(page.getByText('赠送成功')).toBeVisible()
    await expect(page.getByText('共1张优惠券')).toBeVisible()
    // `toMatchObject` compares the length of an array too: the friend must own this one coupon and
    // nothing else.
    expect(server.shop.members.byMobile('13600136000')!.coupons).toMatchObject([{ name: '新人见面礼' }])
  })

  test('sees what is left whenever they open the list, however far they had read on', async ({ page, server }) => {
    const { coupons } = memberOf(server)
    // Twelve copies join the member's two coupons, which makes 14. Each gets its own `ucId` and
    // `id`, from 9000 to 9011, so that they count as different coupons.
    coupons.push(...Array.from({ length: 12 }, (_, index) => ({ ...coupons[0]!, ucId: 9000 + index, id: 9000 + index })))
    await page.goto('/#/pages/store-coupon/coupon-list-tab')
    const own = page.getByLabel('我的优惠券').getByRole('article')
    // The list grows as its end comes into view. Scrolling and counting are therefore repeated
    // together until all 14 are there.
    await expect(async () => {
      await own.last().scrollIntoViewIfNeeded()
      expect(await own.count()).toBe(14)
    }).toPass()
    coupons.find(({ name }) => name === '新人见面礼')!.status = 1
    // Both addresses differ in the hash alone, so the app keeps running and could still hold the
    // 14 coupons it had read. Opening the list again has to show 14 - 1 = 13.
    await page.goto('/#/pages/index/index')
    await page.goto('/#/pages/store-coupon/coupon-list-tab')
    await expect(page.getByText('共13张优惠券')).toBeVisible()
    // Without a visible coupon first, the count of zero below would also hold for a list that is
    // still empty.
    await expect(own.first()).toBeVisible()
    await expect(own.filter({ hasText: '新人见面礼' })).toHaveCount(0)
  })

  test('gives a coupon once, though the answer gets lost', async ({ page, server }) => {
    const friend = server.shop.members.byMobile('13600136000')!
    await loseAnswer(page, /giveCoupon/)
    await page.goto('/#/pages/store-coupon/coupon-list-tab')
    await page.getByRole('button', { name: '赠送好友' }).tap()
    await page.getByRole('checkbox', { name: '选择新人见面礼' }).check({ force: true })
    await page.getByRole('button', { name: '赠送（1张）' }).tap()
    await page.getByPlaceholder('请输入赠送会员的手机号码').fill('13600136000')
    await page.getByRole('button', { name: '确认' }).tap()
    // The message shows that the first attempt has ended for the page, so the next tap is a second
    // attempt at the same gift.
    await expect(page.getByText('网络请求')).toBeVisible()
    await page.getByRole('button', { name: '确认' }).tap()
    await expect(page.getByText('赠送成功')).toBeVisible()
    expect(friend.coupons).toHaveLength(1)
  })

  test('shows a code at the counter', async ({ page }) => {
    await page.goto('/#/pages/store-coupon/coupon-list-tab')
    await page.getByRole('tab', { name: '兑换码' }).tap()
    await page.getByRole('article').filter({ hasText: '手冲咖啡一杯' }).getByRole('button', { name: '查看券码' }).tap()
    await expect(page.getByRole('img', { name: '条形码' })).toHaveAttribute('src', /^data:/)
    await expect(page.getByRole('img', { name: '二维码' })).toHaveAttribute('src', /^data:/)
    await expect(page.getByText('690588201742')).toBeVisible()
  })
})

test('a guest who wants coupons logs in and finds them', async ({ page }) => {
  await openAsMember(page, '/pages/store-coupon/coupon-center')
  await expect(page.getByRole('button', { name: '立即领取' }).first()).toBeVisible()
})

test.describe('a friend', () => {
  test.use({ member: '86002' })

  test('helps, gets a coupon for it, and asks friends in turn', async ({ page, server: { shop } }) => {
    // The share already has one friend, so the help given below is the second, which earns the
    // sharer a coupon of their own. The address names the sharer as 1086001, while the shop keeps
    // them under 86001.
    shop.fissions.push({ sendId: 505, userId: '86001', friends: [{ assistId: 'x', assistPic: '' }], since: Date.now() })
    await page.goto('/#/pages/fission-coupon/share-coupon?uId=1086001&cId=505')
    const help = page.getByRole('dialog', { name: '好友助力' })
    await expect(help.getByText('林小满')).toBeVisible()
    await help.getByRole('button', { name: '领取优惠劵，助力好友' }).tap()
    await expect(help.getByRole('button', { name: '领取成功，立即查看' })).toBeVisible()
    expect(shop.members.byId('86002')!.coupons).toMatchObject([{ name: '助力谢礼' }])
    expect(shop.members.byId('86001')!.coupons[0]).toMatchObject({ name: '好友助力券' })

    await help.getByRole('button', { name: '关闭' }).tap()
    await page.getByRole('button', { name: '参与分享领劵活动' }).tap()
    await expect(page.getByText('参与成功')).toBeVisible()
    await page.getByRole('button', { name: '分享领券' }).tap()
    await expect(page.getByText('分享到微信')).toBeVisible()
  })

  test('who has helped has their coupon, though the answer gets lost', async ({ page, server: { shop } }) => {
    shop.fissions.push({ sendId: 505, userId: '86001', friends: [], since: Date.now() })
    // Nothing is tapped a second time here: the page itself has to find out that the help was
    // counted and show the success.
    await loseAnswer(page, /fissionCouponAssist/)
    await page.goto('/#/pages/fission-coupon/share-coupon?uId=1086001&cId=505')
    const help = page.getByRole('dialog', { name: '好友助力' })
    await help.getByRole('button', { name: '领取优惠劵，助力好友' }).tap()
    await expect(help.getByRole('button', { name: '领取成功，立即查看' })).toBeVisible()
  })
})

test('a coupon for sharing leads to its page, and its friends can be followed', async ({ page }) => {
  await openAsMember(page, '/pages/store-coupon/coupon-center')
  await page.getByRole('button', { name: '分享领券' }).tap()
  await expect(page).toHaveURL(/share-coupon\?cId=505&uId=1086001$/)
  await page.getByRole('button', { name: /我的分享/ }).tap()
  await expect(page.getByText('还差2名好友集满')).toBeVisible()
})
