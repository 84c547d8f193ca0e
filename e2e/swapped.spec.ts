/*
 * Takes whole journeys through the app while the `swaps` option makes the gateway's answers carry
 * numbers as texts and texts as numbers. The first test logs in through `openAsMember`; the group
 * after it sets `member`, so its phones start with a stored login. Every test has a shop of its
 * own, so no order, coupon or booking carries over to the next. Several tests end by comparing the
 * gateway's record of the member, in cents, with what the screens showed in yuan.
 */
import type { Page } from '@playwright/test'
import { openAsMember } from './login'
import { expect, memberOf, test } from './shop'

// Gateways write codes, counts, amounts and ids as numbers or as texts, as they like. Shoppers never notice.
test.use({ swaps: true })

const TEA = 2003

/**
 * Playwright refuses to check a locator that matches several elements, so where more than one bar
 * is in the document the last one counts.
 */
const bar = (page: Page) => page.locator('.kit-bottom-bar').last()

test('a guest logs in and finds what is theirs', async ({ page }) => {
  await openAsMember(page, '/pages/user-defined/user-center')
  // The gateway keeps this balance as 26800 cents, so the page has to turn it into 268.00 even
  // when it arrives as a text.
  for (const name of ['林小满 青山会员', '268.00 余额', '1880 积分', '1 待付款']) await expect(page.getByRole('button', { name })).toBeVisible()
})

test.describe('a member', () => {
  // Holds for this group alone. The guest above needs a phone without a stored login.
  test.use({ member: '86001' })

  test('buys goods from the list to the paid order', async ({ page, server }) => {
    const member = memberOf(server)
    // `member` is the shop's live record, not a snapshot: the app loads this balance of 500 yuan,
    // and the payment is later read from the same object. It is set before the page opens so that
    // no older balance is on screen.
    member.balance = 50000
    await page.goto('/#/pages/goods/category-goods-list?id=2')
    const card = page.getByRole('article').filter({ hasText: '茉莉龙珠' })
    await expect(card).toContainText('¥79.00')
    await card.getByRole('button', { name: /^茉莉龙珠/ }).tap()
    await page.getByRole('button', { name: '加入购物车', exact: true }).tap()
    const sheet = page.getByRole('dialog', { name: '选择规格' })
    await expect(sheet).toContainText('限购5件')
    await sheet.getByRole('button', { name: '80g 罐装' }).tap()
    await sheet.getByRole('button', { name: '增加' }).tap()
    await expect(sheet.getByRole('spinbutton')).toHaveValue('2')
    await sheet.getByRole('button', { name: '加入购物车' }).tap()
    await expect(sheet).toBeHidden()
    // The cart must hold the number 200300, which is 2003 * 100. `toMatchObject` tells numbers
    // from texts, so an id or count stored as '200300' or '2' would fail here.
    expect(member.cart).toMatchObject([{ skuId: TEA * 100, num: 2 }])

    await page.getByRole('button', { name: '2 购物车' }).tap()
    // What has just been added is chosen, and the best coupon takes off 20.
    await expect(bar(page)).toContainText('￥138')
    await page.getByRole('button', { name: '增加' }).tap()
    await expect(page.getByRole('spinbutton')).toHaveValue('3')
    // Three tins at 79 make 237, less the coupon's 20 is 217. With two it was 158 - 20 = 138. A
    // count added as a text would turn 2 and 1 into 21.
    await expect(bar(page)).toContainText('￥217')
    await page.getByRole('button', { name: '结算' }).tap()
    await expect(page.getByText('文三路 478 号')).toBeVisible()
    await expect(page.getByText('共3件商品')).toBeVisible()
    await expect(page.getByText('已自动选择最佳优惠')).toBeVisible()
    await expect(bar(page)).toContainText('￥217')
    await page.getByRole('button', { name: '确认提交' }).tap()

    await expect(page.getByText('¥217')).toBeVisible()
    await page.getByText('储值余额').tap()
    await page.getByRole('button', { name: '确认支付' }).tap()
    await expect(page.getByText('217元')).toBeVisible()
    await page.getByRole('button', { name: '发送验证码' }).tap()
    await page.getByPlaceholder('请输入验证码').fill('123456')
    await page.getByRole('button', { name: '确认支付' }).tap()
    await expect(page.getByRole('heading', { name: '支付成功' })).toBeVisible()
    // 217 yuan are 21700 cents, which leaves 28300. The cart is read from `member` again here, so
    // it doesn't matter whether the shop emptied the list or replaced it.
    expect([member.balance, member.cart]).toEqual([50000 - 21700, []])

    await page.getByRole('button', { name: '查看订单' }).tap()
    // Counts on the shop putting the newest order first, as the member may have older ones.
    const order = page.getByRole('article').filter({ hasText: member.orders[0]!.orderId })
    for (const text of ['等待卖家发货', '¥79', '×3', '实付¥217']) await expect(order).toContainText(text)
  })

  test('asks for the money of an order back', async ({ page, server }) => {
    const { orders, services } = memberOf(server)
    // The order is looked up by its state, so the test depends on the demo member having one that
    // waits to be sent, but not on its id.
    await page.goto(`/#/pages/store-order/order-detail?id=${orders.find(({ step }) => step === 'toSend')!.orderId}`)
    await page.getByRole('button', { name: '申请退款' }).first().tap()
    await page.getByRole('button', { name: '退款原因' }).tap()
    await page.getByText('不想要了').tap()
    await expect(page.getByLabel('退款金额')).toHaveValue('55')
    await page.getByRole('button', { name: '提交' }).tap()
    await expect(page.getByText('待商家处理')).toBeVisible()
    // `services` was taken from the member before the request, so this works as long as the shop
    // adds to that same list. The 55 on screen must be booked as 5500 cents.
    expect(services).toMatchObject([{ reason: '不想要了', serviceAmt: 5500 }])
    await page.getByRole('button', { name: '查看详情' }).tap()
    await expect(page.getByText('申请已提交，等待商家处理')).toBeVisible()
  })

  test('withdraws earnings and passes the rest on', async ({ page, server }) => {
    await page.goto('/#/pages/wallet/walletIndex')
    // Without `exact` a part of a longer text would do, such as 158.6 or 58.61.
    await expect(page.getByText('58.6', { exact: true })).toBeVisible()
    await page.getByRole('button', { name: '提现', exact: true }).tap()
    await page.getByPlaceholder('请输入提现金额').fill('20')
    await page.getByText('支付宝', { exact: true }).tap()
    await page.getByRole('button', { name: '确认提现' }).tap()
    await expect(page.getByText('提现申请成功')).toBeVisible()
    // 0.12 of the 20 is held back from the payout, yet the earnings fall by the full 20, from 58.6
    // to 38.6.
    await expect(page.getByText('19.88元')).toBeVisible()

    await page.getByRole('button', { name: '首页' }).tap()
    await expect(page.getByText('38.6', { exact: true })).toBeVisible()
    await page.getByRole('button', { name: '转赠' }).tap()
    await page.getByPlaceholder('请输入手机号码').fill('13600136000')
    await page.getByRole('button', { name: '全部金额' }).tap()
    await page.getByPlaceholder('请输入验证码').fill('123456')
    await page.getByRole('button', { name: '确认转账' }).tap()
    await expect(page.getByText('收益转赠成功~')).toBeVisible()
    // The withdrawal leaves 5860 - 2000 = 3860 cents, and passing on the whole rest moves exactly
    // that to the other member.
    expect([memberOf(server).earnings, server.shop.members.byMobile('13600136000')!.earnings]).toEqual([0, 3860])
  })

  test('books a time, and what is full cannot be had', async ({ page }) => {
    await page.goto('/#/pages/belong-to-mine/appointConfig?appointId=701')
    await page.getByRole('textbox', { name: '称呼' }).fill('林小满')
    await page.getByRole('button', { name: '人数 请选择' }).tap()
    await page.getByRole('dialog', { name: '人数' }).getByRole('button', { name: '确认' }).tap()
    // The pattern allows for white space of any length, or none, between the time and the word for
    // full.
    await expect(page.getByRole('button', { name: /14:00~15:30\s*已满/ })).toBeDisabled()
    await page.getByRole('button', { name: '10:00~11:30' }).tap()
    await page.getByRole('button', { name: '确定预约' }).tap()
    await expect(page.getByText(/预约时间：.*10:00~11:30/)).toBeVisible()
    await expect(page.getByRole('button', { name: '取消预约' })).toBeVisible()
  })

  test('draws, wins goods and has them sent', async ({ page, server }) => {
    await page.emulateMedia({ reducedMotion: 'reduce' })
    await page.goto('/#/pages/integral/luck-draw?tId=16')
    // Fixes the outcome before the draw is tapped. The steps below need a prize that is goods,
    // since they choose a size and then look for an order.
    server.shop.nextPrize = 3
    await page.getByRole('button', { name: '抽奖 试试手气' }).tap()
    await expect(page.getByText('恭喜您，抽中了')).toBeVisible()
    await page.getByRole('button', { name: '立即领取' }).tap()
    await page.getByRole('button', { name: '80g 罐装' }).tap()
    // The same label a second time: the first tap led to the choice of a size, this one claims the
    // prize with it.
    await page.getByRole('button', { name: '立即领取' }).tap()
    await expect(page).toHaveURL(/order-list-tab\?active=2$/)
    await expect(page.getByRole('article').filter({ hasText: '茉莉龙珠' })).toContainText('等待卖家发货')
  })

  test('posts a picture, and takes back a comment', async ({ page }) => {
    await page.goto('/#/pages/bbs/index')
    await page.getByRole('button', { name: '发布' }).tap()
    await page.getByRole('button', { name: '图片' }).tap()
    // A relative path is resolved from the working directory, so the tests have to be started in
    // the folder that holds `sandbox`.
    await page.getByLabel('添加图片').setInputFiles('sandbox/static/goods/cherry-2.webp')
    await page.getByRole('button', { name: '下一步' }).tap()
    await page.getByLabel('正文').fill('今年的樱桃真甜')
    await page.getByRole('button', { name: '发布', exact: true }).last().tap()
    await page.getByLabel('个人主页').getByRole('article').filter({ hasText: '今年的樱桃真甜' }).getByRole('heading').tap()

    await page.getByRole('button', { name: '评论一下' }).tap()
    await page.getByPlaceholder('精彩评论将被优先展示哦！').fill('明天再买')
    await page.getByRole('button', { name: '发送' }).tap()
    // Locators are looked up anew on each use. Once the comment is gone the dialog's name has
    // changed and this one finds nothing, which is why the last check names the dialog by its new
    // count.
    const comments = page.getByRole('dialog', { name: '1条评论' })
    await comments.getByRole('article').getByRole('button', { name: '更多' }).tap()
    await page.getByRole('button', { name: '删除' }).tap()
    await page.getByRole('alertdialog').getByRole('button', { name: '删除' }).tap()
    await expect(page.getByRole('dialog', { name: '0条评论' })).toBeVisible()
  })

  test('claims a coupon and finds it among their own', async ({ page }) => {
    await page.goto('/#/pages/store-coupon/coupon-center')
    // Found by the coupon's name and not by its button, so the same card is still found after
    // claiming has changed the button's label.
    const coupon = page.getByRole('article').filter({ hasText: '茶与咖啡券' })
    await coupon.getByRole('button', { name: '立即领取' }).tap()
    await expect(page.getByText('领取成功')).toBeVisible()
    await expect(coupon.getByRole('button', { name: '立即使用' })).toBeVisible()
    await page.getByRole('button', { name: '使用优惠券' }).tap()
    await expect(page.getByText('共3张优惠券')).toBeVisible()
    await expect(page.getByLabel('我的优惠券').getByRole('article').filter({ hasText: '茶与咖啡券' })).toContainText('¥30满199可用')
  })
})
