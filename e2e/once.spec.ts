/*
 * Loses the answer to a call that must not be made twice, starts the app again and repeats the
 * same steps. Each entry of the table gives the call, the steps and the words that the second try
 * has to show, and the loop at the end makes one test of it. Requests are counted over both tries.
 */
import type { Page } from '@playwright/test'
import { expect, loseAnswer, test, type Server } from './shop'

test.use({ member: '86001' })

interface Deed {
  /**
   * Used both to lose the answer and to count requests. It must not have the g flag, with which
   * test() would remember its last position between calls.
   */
  call: RegExp
  /** From the start of the page to the last tap. */
  begin(page: Page, server: Server): Promise<void>
  /** What the shopper reads when they try again: that it is done, or whether it may be. */
  reads: string
}

/**
 * Several buttons can bear the same name, and a tap on more than one match fails. The last one in
 * the document is taken.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last()

/** What costs money, takes a place or speaks for the shopper. */
const DEEDS: Record<string, Deed> = {
  'an order': {
    call: /creatShopOrder3/,
    async begin(page) {
      await page.goto('/#/pages/goods/goods-detail?id=3002')
      await button(page, '立即购买').tap()
      await page.getByRole('button', { name: '1kg' }).tap()
      await button(page, '立即购买').tap()
      await button(page, '确认提交').tap()
    },
    reads: '订单可能已经提交成功',
  },
  'a withdrawal': {
    call: /merchantCashWithdrawApply/,
    async begin(page) {
      await page.goto('/#/pages/wallet/walletWithDraw')
      await page.getByPlaceholder('请输入提现金额').fill('20')
      await page.getByText('支付宝', { exact: true }).tap()
      await button(page, '确认提现').tap()
    },
    reads: '提现申请可能已经提交成功',
  },
  'a gift of earnings': {
    call: /transferAccount/,
    async begin(page) {
      await page.goto('/#/pages/wallet/giveIntegral')
      await page.getByPlaceholder('请输入手机号码').fill('13600136000')
      await page.getByPlaceholder('请输入转账金额').fill('20')
      await page.getByPlaceholder('请输入验证码').fill('123456')
      await button(page, '确认转账').tap()
    },
    reads: '收益可能已经转出',
  },
  'a booking': {
    call: /saveAppointOrder/,
    async begin(page) {
      await page.goto('/#/pages/belong-to-mine/appointConfig?appointId=702')
      await page.getByRole('button', { name: '10:00~11:30' }).tap()
      await button(page, '确定预约').tap()
    },
    reads: '可能已预约成功',
  },
  'a draw': {
    call: /doLottery/,
    async begin(page, server) {
      server.shop.nextPrize = 3
      await page.emulateMedia({ reducedMotion: 'reduce' })
      await page.goto('/#/pages/integral/luck-draw?tId=16')
      await page.getByRole('button', { name: '抽奖 试试手气' }).tap()
    },
    reads: '可能已抽过奖并扣除积分',
  },
}

for (const [name, { call, begin, reads }] of Object.entries(DEEDS)) {
  test(`${name} happens once, though its answer is lost and the app begins anew`, async ({ page, server }) => {
    let sent = 0
    // Counts when a request leaves, so one whose answer is lost counts too.
    page.on('request', request => { if (call.test(request.url())) sent++ })
    await loseAnswer(page, call)
    await begin(page, server)
    // The app has to have noticed the loss before it is left.
    await expect(page.getByText(/网络请求/)).toBeVisible()
    // From one hash to another the document would stay loaded. The blank page between makes the
    // app start anew, with only what the browser has stored.
    await page.goto('about:blank')
    await begin(page, server)
    await expect(page.getByText(reads).first()).toBeVisible()
    expect(sent).toBe(1)
  })
}
