/*
 * Follows a guest and several members through the user centre, points, tasks, prize draws and
 * levels. The guest uses the login form, and the others start out logged in through the member
 * fixture. Tests steer the outcome on the test server, by changing the member's record, setting
 * the next prize or making an endpoint fail, and then read the result from the page. The record
 * itself is checked where something may happen only once. A return to the app is played by a
 * visibilitychange event or by changing tabs, upon which the page has to ask again.
 */
import { logIn } from './login'
import { expect, holdBack, loseAnswer, memberOf, test } from './shop'

const USER_CENTER = '/#/pages/user-defined/user-center'

test('a guest looks around in the user centre, and a tap leads through the login', async ({ page }) => {
  await page.goto(USER_CENTER)
  await expect(page.getByRole('button', { name: '0.00 余额' })).toBeVisible()
  await page.getByRole('button', { name: '请登录' }).tap()
  await page.getByRole('button', { name: '去登录' }).tap()
  await logIn(page)
  // Nothing navigates after the login, so the app itself has to lead back to where the member's
  // name and figures are shown.
  await expect(page.getByRole('button', { name: '林小满 青山会员' })).toBeVisible()
  await expect(page.getByRole('button', { name: '268.00 余额' })).toBeVisible()
  await expect(page.getByRole('button', { name: '1 待付款' })).toBeVisible()
})

test.describe('who is no agent', () => {
  test.use({ member: '86002' })

  test('has no promotion centre', async ({ page }) => {
    await page.goto(USER_CENTER)
    // An entry that is there for everybody is awaited first. Before the page is drawn, the missing
    // one would count as hidden, too.
    await expect(page.getByRole('button', { name: '收货地址' })).toBeVisible()
    await expect(page.getByRole('button', { name: '推广中心' })).toBeHidden()
  })
})

test.describe('a member', () => {
  test.use({ member: '86001' })

  test('finds orders, tools and the merchant’s own entries from the user centre', async ({ page }) => {
    await page.goto(USER_CENTER)
    // as const makes each pair a tuple, so that button is a text and address a pattern; without it
    // both would have the type of either. Every round ends back in the user centre, where the next
    // entry must be ready for a tap.
    for (const [button, address] of [
      ['1 待收货', /order-list-tab\?active=3$/],
      ['售后退货', /after-sale\/service-order$/],
      ['收货地址', /address-list$/],
      ['春茶上新', /decorate\/basic\?id=401$/],
      ['隐私政策', /protocol\?type=2$/],
    ] as const) {
      await page.getByRole('button', { name: button }).tap()
      await expect(page).toHaveURL(address)
      await page.goBack()
    }
    await page.getByRole('button', { name: '检查更新' }).tap()
    await expect(page.getByText('当前已是最新版本')).toBeVisible()
    await expect(page.getByRole('button', { name: '推广中心' })).toBeVisible()
  })

  test('signs in on the next morning, too, without having closed the app', async ({ page, server }) => {
    // The answer is held back until signIns is called, which leaves time to look at the page while
    // nothing is known yet.
    const signIns = await holdBack(page, '**/point/signInfo*')
    await page.goto(USER_CENTER)
    const button = page.getByRole('button', { name: '立即签到' })
    // Before it is known nothing is offered.
    await expect(page.getByText('已签到--天')).toBeVisible()
    await expect(button).toBeHidden()
    signIns()
    await button.tap()
    await expect(page.getByRole('button', { name: '今日已签到' })).toBeDisabled()
    // Taking the latest signing out of the record turns today into a day without one, as the next
    // morning would be.
    memberOf(server).signed.pop()
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    await expect(button).toBeEnabled()
  })

  test('finds in the user centre what hadn’t come, on coming back', async ({ page, server: { shop } }) => {
    // The 1 lets each endpoint fail a single time, so that asking again succeeds. Each of the
    // three feeds a different part of the page: the card, the days signed in and the points.
    for (const endpoint of ['GET /membershipValue/levelInfo', 'POST /api/point/signInfo', 'POST /merchantAccount/app/getMerchantAccountInf']) shop.trouble(endpoint, { status: 502 }, 1)
    await page.goto(USER_CENTER)
    await expect(page.getByText('已签到--天')).toBeVisible()
    // Going to another tab and back keeps the document, so only the return itself can make the
    // page ask again.
    await page.getByRole('button', { name: '发现' }).tap()
    await page.getByRole('button', { name: '我的', exact: true }).tap()
    await expect(page.locator('img[src*="/member/card-"]')).toBeVisible()
    await expect(page.getByText('已签到3天')).toBeVisible()
    await expect(page.getByRole('button', { name: '1880 积分' })).toBeVisible()
  })

  test('sees no mark of a picture that a lost connection kept away, and the picture once it is back', async ({ page, context }) => {
    await page.route('**/menu/address.svg/*', route => route.abort(), { times: 1 })
    await page.goto(USER_CENTER)
    const picture = page.getByRole('button', { name: '收货地址' }).locator('img')
    // A hidden picture keeps its place in the layout, but the browser doesn't draw its sign for a
    // broken one.
    await expect(picture).toHaveCSS('visibility', 'hidden')
    // Going offline and back makes the browser fire its online event. The aborted route was good
    // for one request only, so a new attempt gets the picture.
    await context.setOffline(true)
    await context.setOffline(false)
    await expect(picture).toBeVisible()
  })

  test('is left alone by the chat that they didn’t wait for', async ({ page }) => {
    await page.goto('/#/pages/service/index')
    const chat = page.getByRole('button', { name: '在线客服' })
    await expect(chat).toBeVisible()
    // Held back only now, after the page is up, and before the tap that asks for it. The answer
    // can then be let go when the member has already left.
    const account = await holdBack(page, '**/getUdeskConfig*')
    const answer = page.waitForResponse('**/getUdeskConfig*')
    await chat.tap()
    await page.getByRole('button', { name: '返回' }).tap()
    await expect(page).toHaveURL(/index\/index$/)
    account()
    // Waits for the whole body, and then a little longer, because a chat that opened wrongly would
    // do so only after the answer had been read.
    await (await answer).finished()
    await page.waitForTimeout(300)
    await expect(page.getByText('在线客服')).toBeHidden()
  })

  test('signs in once a day, and the points follow', async ({ page, server }) => {
    await page.goto(USER_CENTER)
    await expect(page.getByRole('button', { name: '1880 积分' })).toBeVisible()
    await page.getByRole('button', { name: '立即签到' }).tap()
    await expect(page.getByRole('button', { name: '今日已签到' })).toBeDisabled()
    await expect(page.getByText('已签到4天')).toBeVisible()
    // One signing brings 10 points, from 1880 to 1890, and the page has to show them without a
    // reload.
    await expect(page.getByRole('button', { name: '1890 积分' })).toBeVisible()
    await page.reload()
    await expect(page.getByRole('button', { name: '今日已签到' })).toBeDisabled()
    // Three days were signed before, so four entries mean that the tap counted once and the reload
    // added nothing.
    expect(server.shop.members.byId('86001')!.signed).toHaveLength(4)
  })

  test('is not told that they have no points while nobody knows', async ({ page, server: { shop } }) => {
    shop.trouble('POST /merchantAccount/app/getMerchantAccountInf', { status: 500 })
    await page.goto('/#/pages/integral/integral-center')
    await expect(page.getByText('每日签到')).toBeVisible()
    // Dashes stand for a balance that nobody knows, where 0 would be a statement about it. The
    // exact match keeps longer texts with dashes, such as 已签到--天, out.
    await expect(page.getByText('--', { exact: true })).toBeVisible()
  })

  test('finishes a task in the points centre and finds it in the ledger', async ({ page }) => {
    await page.goto('/#/pages/integral/integral-center')
    const task = page.getByRole('listitem').filter({ hasText: '每日签到' })
    await task.getByRole('button', { name: '签到' }).tap()
    await expect(task.getByRole('button', { name: '已签到' })).toBeDisabled()
    await expect(task).toContainText('已连续签到4天')
    await expect(page.getByText('1890', { exact: true })).toBeVisible()
    await page.getByRole('button', { name: '查看明细' }).tap()
    await expect(page.getByText('每日签到', { exact: true })).toBeVisible()
    // This tab lists what was spent, so the 300 that went out stay and the points earned by
    // signing in disappear.
    await page.getByRole('tab', { name: '使用' }).tap()
    await expect(page.getByText('-300')).toBeVisible()
    await expect(page.getByText('每日签到', { exact: true })).toBeHidden()
  })

  test('finds a merchant’s task done after doing it', async ({ page }) => {
    await page.goto('/#/pages/task/task-center')
    const task = page.getByRole('listitem').filter({ hasText: '每日签到' })
    await task.getByRole('button', { name: '去完成' }).tap()
    await page.getByRole('button', { name: '签到', exact: true }).tap()
    await expect(page.getByRole('button', { name: '已签到' })).toBeVisible()
    // The task was done on another page. Its row has to show the new state on going back, without
    // a reload.
    await page.goBack()
    await expect(task).toContainText('已完成')
  })

  test('draws, wins goods and has them sent', async ({ page, server }) => {
    await page.emulateMedia({ reducedMotion: 'reduce' })
    await page.goto('/#/pages/integral/luck-draw?tId=16')
    // The next prize is fixed on the server, so chance plays no part: 4 draws a blank and 3 wins
    // goods.
    server.shop.nextPrize = 4
    await page.getByRole('button', { name: '抽奖 试试手气' }).tap()
    await expect(page.getByText('很遗憾，差一点就中奖了')).toBeVisible()
    server.shop.nextPrize = 3
    await page.getByRole('button', { name: '再来一次' }).tap()
    await expect(page.getByText('恭喜您，抽中了')).toBeVisible()
    await page.getByRole('button', { name: '立即领取' }).tap()
    // The button keeps its name from step to step. The first tap leads to the choice of a size,
    // and this one, with none chosen, only brings the request to choose.
    await page.getByRole('button', { name: '立即领取' }).tap()
    await expect(page.getByText('请选择规格')).toBeVisible()
    await page.getByRole('button', { name: '80g 罐装' }).tap()
    await page.getByRole('button', { name: '立即领取' }).tap()
    await expect(page).toHaveURL(/order-list-tab\?active=2$/)
    await page.goto('/#/pages/integral/win-record')
    const records = page.getByRole('main', { name: '我的中奖记录' })
    await expect(records.getByText('茉莉龙珠')).toBeVisible()
    await expect(records.getByText('已领取')).toBeVisible()
  })

  test('whose draw was done though no answer came finds what it won, and pays once', async ({ page, server }) => {
    // Both lists belong to the member's record on the server, so their lengths can be compared
    // before and after the draws.
    const { points, wins } = memberOf(server)
    const before = points.length
    await page.emulateMedia({ reducedMotion: 'reduce' })
    await page.goto('/#/pages/integral/luck-draw?tId=16')
    const draw = page.getByRole('button', { name: '抽奖 试试手气' })
    server.shop.nextPrize = 3
    // The draw reaches the server and is carried out there, but the page never hears of the
    // result.
    await loseAnswer(page, '**/doLottery/**')
    await draw.tap()
    await expect(page.getByText('网络请求错误')).toBeVisible()
    // 1880 less 100 for the draw: the page has found out about the payment, though not yet about
    // the prize.
    await expect(page.getByText('我的积分：1780')).toBeVisible()
    await draw.tap()
    await expect(page.getByText('恭喜您，抽中了')).toBeVisible()
    await expect(page.getByRole('button', { name: '立即领取' })).toBeVisible()
    // The second tap has to bring up the prize already won instead of drawing again, so one
    // payment and one win have been added.
    expect([points.length - before, wins.length]).toEqual([1, 1])

    // Nothing was won this time, so nobody can tell whether it was drawn at all.
    await page.getByRole('button', { name: '关闭' }).tap()
    server.shop.nextPrize = 4
    await loseAnswer(page, '**/doLottery/**')
    await draw.tap()
    await draw.tap()
    // After a lost answer without a win, the next tap asks before it draws. Declining leaves two
    // payments in all, one for each draw that reached the server.
    await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).tap()
    expect(points.length - before).toBe(2)
  })

  test('who has risen finds the new level in the user centre', async ({ page, server }) => {
    await page.goto(USER_CENTER)
    const card = page.locator('img[src*="/member/card-"]')
    await expect(card).toHaveAttribute('src', /card-2/)
    // Enough growth for the next level. The page still shows the old one until it is told that
    // somebody has come back.
    memberOf(server).growth = 6000
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    await expect(page.getByRole('button', { name: '林小满 云野会员' })).toBeVisible()
    await expect(card).toHaveAttribute('src', /card-3/)
  })

  test('orders a higher level', async ({ page }) => {
    await page.goto('/#/pages/vip-center/VipCenter')
    await expect(page.getByText('升级到云野会员还需3720')).toBeVisible()
    await page.getByRole('group', { name: '会员等级' }).evaluate(cards => cards.scrollTo({ left: cards.scrollWidth / 2 }))
    // With no term chosen yet, the tap places no order and only asks for one. The same button goes
    // through once 季卡 is pressed.
    await page.getByRole('button', { name: '立即升级' }).tap()
    await expect(page.getByText('请选择开通权限！')).toBeVisible()
    await page.getByRole('button', { name: '季卡' }).tap()
    await page.getByRole('button', { name: '立即升级' }).tap()
    await expect(page).toHaveURL(/PayWayList\?orderNo=L\d+&jumpType=4/)
    await expect(page.getByText('¥95')).toBeVisible()
    // Whoever wants another term finds what they had chosen.
    await page.goBack()
    await expect(page.getByRole('button', { name: '季卡' })).toHaveAttribute('aria-pressed', 'true')
    // Looks a second time after a pause, because an answer that arrives late could set the choice
    // back after the first look.
    await page.waitForTimeout(500)
    await expect(page.getByRole('button', { name: '季卡' })).toHaveAttribute('aria-pressed', 'true')
  })
})

test.describe('a member of a tenant’s own levels', () => {
  test.use({ member: '86002' })

  test('applies for one', async ({ page }) => {
    await page.goto('/#/pages/belong-to-mine/VipCenter?levelCode=3')
    await expect(page.getByText('云野会员权益')).toBeVisible()
    await page.getByRole('button', { name: '在线申请' }).tap()
    const apply = page.getByRole('button', { name: '立即申请' })
    await expect(apply).toBeDisabled()
    await page.getByRole('button', { name: '当前所在地' }).tap()
    // Province, city and district are tapped in this order, each from the list that follows the
    // choice before it.
    for (const region of ['浙江省', '杭州市', '西湖区']) await page.getByRole('button', { name: region }).tap()
    await expect(page.getByText('浙江省/杭州市/西湖区')).toBeVisible()
    await page.getByRole('button', { name: '是否有团队' }).tap()
    // Confirms the picker as it stands, without choosing anything in it first.
    await page.getByRole('button', { name: '确认' }).tap()
    await apply.tap()
    await expect(page.getByText('保存成功')).toBeVisible()
  })
})
