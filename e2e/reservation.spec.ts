/*
 * Drives the forms by which a member reserves a table or goods, enters a draw, applies to the
 * merchant or books a time. Steps are taken on the page, and the outcome is read both there and in
 * server.shop.reservations, where the tests also change openings and verdicts by hand. Several
 * tests make a request fail, hang or lose its answer, to see that the page recovers and nothing is
 * recorded twice. Such a route has to be in place before the tap that sends the request.
 */
import type { Page } from '@playwright/test'
import { pointsOf } from '../sandbox/belongings'
import { changed } from './answers'
import { expect, loseAnswer, memberOf, test } from './shop'

test.use({ member: '86001' })

/**
 * The query is put behind the id as it stands, so it must bring its own leading &.
 */
const openForm = (page: Page, id: number, query = '') => page.goto(`/#/pages/decorate/basic?id=${id}${query}`)

test('a table is reserved through the form of a merchant’s page, once', async ({ page, server }) => {
  await openForm(page, 403)
  await page.getByRole('textbox', { name: '称呼' }).fill('林小满')
  const reserve = page.getByRole('button', { name: '预约到店', exact: true })
  await reserve.tap()
  await expect(page.getByText('请阅读并同意到店须知')).toBeVisible()
  await page.getByText('我已阅读并同意').tap()
  // The keyboard is put away, and the time can still be chosen.
  await page.getByRole('textbox', { name: '称呼' }).press('Enter')
  await expect(page.getByRole('textbox', { name: '称呼' })).not.toBeFocused()
  await reserve.tap()
  await expect(page.getByText('提交成功！')).toBeVisible()
  // An array must match in length too, so the first tap, made without agreeing, has recorded
  // nothing. The time 周六上午 is in the answers though the test never picks it, so the form has to
  // start with it.
  expect(server.shop.reservations.of(memberOf(server).userId)).toMatchObject([{ appointInfoId: 601, answers: [{ value: '林小满' }, { value: '周六上午' }] }])

  await page.goto('/#/pages/belong-to-mine/tipGoods/appointList')
  await expect(page.getByText('到店时间：周六上午')).toBeVisible()
})

test('a gateway that leaves out zeros has its forms open', async ({ page, server }) => {
  // JSON leaves out a key whose value is undefined, so the page sees no number where it would have
  // seen 0. The forms must take the missing number for 0 and stay open.
  server.shop.distort = changed(value => value === 0 ? undefined : value)
  for (const [id, name] of [[403, '预约到店'], [405, '登记抽签'], [406, '提交申请']] as const) {
    await openForm(page, id)
    await expect(page.getByRole('button', { name, exact: true })).toBeEnabled()
  }
})

test.describe('a guest', () => {
  // Overrides the member set for the whole file, within this group alone.
  test.use({ member: '' })

  test('is asked to log in by the button of the form', async ({ page }) => {
    await openForm(page, 403)
    await page.getByRole('button', { name: '预约到店', exact: true }).tap()
    await expect(page.getByRole('button', { name: '去登录' })).toBeVisible()
  })
})

test('goods are reserved by who can read the picture code, and the form’s link follows', async ({ page, server }) => {
  await openForm(page, 404)
  // Nothing is chosen for the shopper.
  await page.getByRole('button', { name: '预约体验课' }).tap()
  await expect(page.getByText('请选择商品规格')).toBeVisible()
  await page.getByRole('button', { name: '500g' }).tap()
  await page.getByRole('button', { name: '咖啡豆' }).tap()
  await page.getByRole('textbox', { name: '称呼' }).fill('林小满')
  await expect(page.getByText('林小满 13800138000')).toBeVisible()
  // A locator is looked up anew at each use, so this one still finds the button after the page was
  // left and opened again at the end.
  const reserve = page.getByRole('button', { name: '预约体验课' })
  await reserve.tap()
  await expect(page.getByText('请填写验证码')).toBeVisible()
  await page.getByRole('textbox', { name: '验证码' }).fill('coffee')
  await reserve.tap()
  await expect(page.getByText('验证码不正确')).toBeVisible()
  await page.getByRole('textbox', { name: '验证码' }).fill('tea8')
  await reserve.tap()
  await page.getByRole('button', { name: '我知道了' }).tap()

  await expect(page.getByText(/规格：.*500g/)).toBeVisible()
  // One entry after four taps: the attempts without a choice, without a code and with a wrong code
  // must leave nothing behind.
  expect(server.shop.reservations.of('86001')).toMatchObject([{ goodsId: 9005, smsCodeKey: 'K1', addressId: 1, answers: [{ userDefinedName: '称呼' }] }])
  await page.getByRole('button', { name: '取消预约' }).tap()
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('取消预约成功')).toBeVisible()
  await page.goBack()
  // Cancelling frees the goods for the same member, so the form must offer them again.
  await expect(reserve).toBeEnabled()
})

test('a draw opens on time; who registers invites friends, whose help gives both a code', async ({ page, server, openPhone }) => {
  // Installed before the page loads, so that the countdown runs on the clock that is moved on
  // below.
  await page.clock.install()
  server.shop.reservations.openings.set(603, Date.now() + 3_600_000)
  await openForm(page, 405)
  await page.getByRole('button', { name: /预约开始提醒/ }).tap()
  await expect(page.getByRole('button', { name: /已设置预约提醒.*倒计时/ })).toBeVisible()
  // The page's clock doesn't move the server's, which would still hold the draw closed for an
  // hour. The opening is therefore dropped there, while the page goes 5 seconds past the 3,600,000
  // ms it was counting down.
  server.shop.reservations.openings.clear()
  await page.clock.fastForward('01:00:05')

  await page.getByRole('button', { name: '登记抽签' }).tap()
  // Friends can be invited before the draw has been loaded again.
  await page.route('**/getAppointOderDetail*', () => {})
  await page.getByRole('button', { name: '确认登记' }).tap()
  await expect(page.getByText('登记成功 抽签码+1')).toBeVisible()
  await expect(page.getByText('邀请好友助力 中签几率加倍')).toHaveCount(2)
  // The id of this registration goes into the link below, which ties the friend's help to it.
  const [own] = server.shop.reservations.of('86001')
  expect(own).toMatchObject({ goodsId: 9014, formType: 3, addressId: 1 })

  const friend = await openPhone('86002')
  // As the shared card names the page.
  await friend.goto(`/#/pages/user-defined/user-defined?id=405&shareUserId=1086001&orderId=${own!.id}`)
  await friend.getByRole('button', { name: '助力好友' }).tap()
  await expect(friend.getByText('您已帮好友成功助力,送您1张抽签码')).toBeVisible()
  await friend.getByRole('button', { name: '我也要抽签' }).tap()
  await expect(friend.getByRole('button', { name: '待激活' })).toBeVisible()
  // Help is given once per activity. After a reload the page has to learn that from the server,
  // not from what it remembered.
  await friend.reload()
  await expect(friend.getByText('你已助力过该活动')).toBeVisible()

  await page.goto('/#/pages/belong-to-mine/tipGoods/invitaList?appontId=603')
  // One code came with the registration and one with the friend's help, which makes 2.
  await expect(page.getByText(/抽签码：/)).toHaveCount(2)
})

test('an application that the merchant refused is mended and sent again', async ({ page, server }) => {
  await openForm(page, 406)
  // Used before and after the refusal: the same field is filled, then locked while the application
  // waits, then filled again.
  const name = page.getByRole('textbox', { name: '店铺名称' })
  await name.fill('小满茶馆')
  await page.getByText('《合作须知》').tap()
  await expect(page.getByText('首批进货不少于 3000 元')).toBeVisible()
  await page.goBack()
  await page.getByText('我已阅读并同意').tap()
  await page.getByRole('button', { name: '提交申请' }).tap()
  await page.getByRole('button', { name: '我知道了' }).tap()
  await expect(name).toBeDisabled()

  // Plays the merchant's part by changing the stored record itself. The page hears nothing of it,
  // hence the reload.
  Object.assign(server.shop.reservations.of('86001')[0]!, { checkStatus: 2, remark: '名称与执照不符' })
  await page.reload()
  await expect(page.getByText('名称与执照不符')).toBeVisible()
  await page.getByRole('button', { name: /审核未通过.*修改材料/ }).tap()
  await name.fill('小满茶舍')
  // The agreement has to be given anew for the second sending.
  await page.getByText('我已阅读并同意').tap()
  await page.getByRole('button', { name: '提交申请' }).tap()
  await expect(page.getByText('提交成功！')).toBeVisible()
  // A single entry shows that the mended application took the place of the refused one, and
  // checkStatus 0 that it waits for a verdict again. The empty object asks no more than that there
  // is a third answer.
  expect(server.shop.reservations.of('86001')).toMatchObject([{ checkStatus: 0, answers: [{ value: '小满茶舍' }, { value: '茶馆' }, {}] }])
})

test('a time is booked, and what is full cannot be', async ({ page }) => {
  await page.goto('/#/pages/belong-to-mine/appointConfig?appointId=701')
  await page.getByRole('textbox', { name: '称呼' }).fill('林小满')
  // The name joins the time and the note 已满, with or without space between them, which \s* allows
  // for.
  await expect(page.getByRole('button', { name: /14:00~15:30\s*已满/ })).toBeDisabled()
  await page.getByRole('button', { name: '10:00~11:30' }).tap()
  // What was chosen in one shop says nothing in another.
  await page.getByText('门店选择').tap()
  await page.getByRole('option', { name: /良渚店/ }).tap()
  // The page's own 确定预约 contains 确 as well, and a tap needs a single match, so the last one in the
  // document is taken.
  await page.getByRole('button', { name: /确/ }).last().tap()
  await expect(page.getByRole('button', { name: '10:00~11:30' })).toBeHidden()
  await expect(page.getByRole('button', { name: '确定预约' })).toBeDisabled()
  await page.getByRole('button', { name: '13:00~14:30' }).tap()
  // A time alone isn't enough here: the number of people is still open. Below, confirming the
  // picker without moving it accepts the value it shows.
  await expect(page.getByRole('button', { name: '确定预约' })).toBeDisabled()
  await page.getByRole('button', { name: '人数 请选择' }).tap()
  await page.getByRole('dialog', { name: '人数' }).getByRole('button', { name: '确认' }).tap()
  await page.getByRole('button', { name: '确定预约' }).tap()
  await expect(page.getByText(/预约时间：.*13:00~14:30/)).toBeVisible()
  await page.getByRole('button', { name: '查看核销券' }).tap()
  await expect(page.getByRole('img', { name: '核销码' })).toBeVisible()
  await page.goto('/#/pages/belong-to-mine/appointOrder?appointId=701')
  await page.getByRole('button', { name: '取消预约' }).tap()
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('预约已取消')).toBeVisible()
})

test('a time chosen for a day that has gone by is chosen anew', async ({ page }) => {
  await page.goto('/#/pages/belong-to-mine/appointConfig?appointId=702')
  const time = page.getByRole('button', { name: '10:00~11:30' })
  await time.tap()
  // Sets the page's date 2 × 86,400,000 ms ahead, which is two days, and keeps it there while
  // timers run on. Leaving for the records and coming back makes the page look at its choice
  // again.
  await page.clock.setFixedTime(Date.now() + 2 * 86_400_000)
  await page.getByRole('button', { name: '查看预约记录' }).tap()
  await page.goBack()
  await expect(time).toHaveAttribute('aria-pressed', 'false')
  await expect(page.getByRole('button', { name: '确定预约' })).toBeDisabled()
})

test('forms that ask for little can be sent, too', async ({ page, server }) => {
  // A function, so that the list is read when it is called and not when the test begins.
  const sent = () => server.shop.reservations.of('86001').map(({ appointInfoId }) => appointInfoId)
  // No questions, and an agreement without a title.
  await openForm(page, 407)
  await page.getByRole('button', { name: '报名观礼' }).tap()
  await expect(page.getByText('请阅读并同意预约协议')).toBeVisible()
  await page.getByText('我已阅读并同意').tap()
  await page.getByRole('button', { name: '报名观礼' }).tap()
  await page.getByRole('button', { name: '我知道了' }).tap()

  // Goods with nothing to choose.
  await openForm(page, 408)
  await page.getByRole('textbox', { name: '验证码' }).fill('tea8')
  await page.getByRole('button', { name: '预约盖碗' }).tap()
  await page.getByRole('button', { name: '我知道了' }).tap()

  // A draw that wants an address alone.
  await openForm(page, 409)
  await expect(page.getByText('林小满 13800138000')).toBeVisible()
  await page.getByRole('button', { name: '登记抽签' }).tap()
  await page.getByRole('button', { name: '确认登记' }).tap()
  await expect(page.getByText('登记成功 抽签码+1')).toBeVisible()
  // The newest comes first: form 407 made 605, 408 made 606 and 409 made 607. Bookings of a time
  // land in the same list, so this is checked before the one below.
  expect(sent()).toEqual([607, 606, 605])

  await page.goto('/#/pages/belong-to-mine/appointConfig?appointId=702')
  await page.getByRole('button', { name: '10:00~11:30' }).tap()
  await page.getByRole('button', { name: '确定预约' }).tap()
  await expect(page.getByText(/预约时间：.*10:00~11:30/)).toBeVisible()
})

test.describe('what was done though its answer was lost is not done twice:', () => {
  // Asks for no more of the server than the one method it uses. The result is compared as a whole
  // list, so a second entry would show.
  const own = (server: { shop: { reservations: { of(member: string): { appointInfoId: number }[] } } }) => server.shop.reservations.of('86001').map(({ appointInfoId }) => appointInfoId)

  test('a draw says what it costs, and takes the points once', async ({ page, server }) => {
    // Read before the draw, as the points are compared with this number afterwards.
    const points = pointsOf(memberOf(server))
    await openForm(page, 405)
    await loseAnswer(page, '**/saveGoodsAppointOrderV2*')
    // Nobody knows yet how the registration stands.
    await page.getByRole('button', { name: '登记抽签' }).tap()
    await expect(page.getByText('并扣除100积分')).toBeVisible()
    // Fails the first request for the details and lets later ones through. With the answer to the
    // registration lost as well, the page can't tell how things stand and must offer a retry.
    await page.route('**/getAppointOderDetail*', route => route.abort(), { times: 1 })
    await page.getByRole('button', { name: '确认登记' }).tap()
    await page.getByRole('button', { name: '没有加载成功，点此重试' }).tap()
    await expect(page.getByRole('button', { name: '邀请好友助力' })).toBeVisible()
    // The retry must ask for the state and not register again: one entry, and 100 points taken,
    // not 200.
    expect([own(server), pointsOf(memberOf(server))]).toEqual([[603], points - 100])
  })

  test('a reservation', async ({ page, server }) => {
    await openForm(page, 403)
    await page.getByRole('textbox', { name: '称呼' }).fill('林小满')
    await page.getByText('我已阅读并同意').tap()
    await loseAnswer(page, '**/saveGoodsAppointOrder?*')
    await page.getByRole('button', { name: '预约到店', exact: true }).tap()
    // No second tap is made: the page must find out by itself that the reservation exists.
    await expect(page.getByRole('button', { name: '已预约' })).toBeDisabled()
    expect(own(server)).toEqual([601])
  })

  test('a booking, which is found by who looks for it', async ({ page, server }) => {
    await page.goto('/#/pages/belong-to-mine/appointConfig?appointId=702')
    await page.getByRole('button', { name: '10:00~11:30' }).tap()
    await loseAnswer(page, '**/saveAppointOrder*')
    const book = page.getByRole('button', { name: '确定预约' })
    await book.tap()
    await expect(page.getByText('网络请求失败')).toBeVisible()
    // The first tap did reach the server, though the page reported a failure. The second must
    // therefore warn before it sends, and declining leaves the one booking 702.
    await book.tap()
    await expect(page.getByText('刚才可能已预约成功')).toBeVisible()
    await page.getByRole('button', { name: '取消' }).tap()
    expect(own(server)).toEqual([702])
    await page.getByRole('button', { name: '查看预约记录' }).tap()
    await expect(page.getByText(/预约时间：.*10:00~11:30/)).toBeVisible()
  })
})

test('a shop without times leaves the others open', async ({ page }) => {
  // Answers for shop 701 alone with a refusal, while requests for the other shop go on to the
  // server. It is set before the page opens, which asks for these times at once.
  await page.route('**/getSellerConfig/701/1?*', route => route.fulfill({ json: { REP_BODY: { RSPCOD: '200504', RSPMSG: '该门店暂未开放预约' } } }))
  await page.goto('/#/pages/belong-to-mine/appointConfig?appointId=701')
  // Looked for inside main, so the words must stand in the page itself.
  await expect(page.getByRole('main').getByText('该门店暂未开放预约')).toBeVisible()
  await page.getByText('门店选择').tap()
  await page.getByRole('option', { name: /良渚店/ }).tap()
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(page.getByRole('button', { name: '13:00~14:30' })).toBeEnabled()
})
