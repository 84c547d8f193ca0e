/*
 * Walks through the order and after-sale pages as a shopper would and checks what the page shows
 * against what the sandbox server holds. The tests take an order out of memberOf(server), put it
 * into the state they need before or between the steps on the page, and go on from there. Those
 * objects are the server's own, so a change made here shows up in its next answer, and what the
 * page brings about can be read back from the same variable. Failing, late and lost answers are
 * set up before the tap whose request they are meant for.
 */
import sharp from 'sharp'
import { changed } from './answers'
import { expect, holdBack, loseAnswer, memberOf, test } from './shop'

const LIST = '/#/pages/store-order/order-list-tab'
const coffee = 'sandbox/static/goods/coffee-1.webp'

test.use({ member: '86001' })

test('an order is paid, sent, received and evaluated, and its card says so', async ({ page, server }) => {
  const order = memberOf(server).orders[0]!
  await page.goto(LIST)
  const card = page.getByRole('article').filter({ hasText: order.orderId })
  await expect(card).toContainText('待付款')

  await card.getByRole('button', { name: '去支付' }).tap()
  await expect(page).toHaveURL(new RegExp(`PayWayList\\?orderNo=${order.orderId}&jumpType=1`))
  // Nothing is paid at the cashier: the server's order is moved on by hand. It is changed in
  // place, as a copy would leave the server with the old one, and times is spread so that
  // createTime stays beside payTime.
  Object.assign(order, { step: 'toSend', times: { ...order.times, payTime: Date.now() } })
  await page.goBack()
  await expect(card).toContainText('等待卖家发货')

  Object.assign(order, { step: 'toGet', times: { ...order.times, sendTime: Date.now() } })
  await page.getByRole('tab', { name: '待收货' }).tap()
  await card.getByRole('button', { name: '查看物流' }).tap()
  await expect(page.getByText('【产地仓】包裹已揽收')).toBeVisible()
  await page.goBack()
  await card.getByRole('button', { name: '确认收货' }).tap()
  // Names match by part, so without exact this would also fit the card's 确认收货, and a tap with two
  // candidates fails.
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await expect(card).toBeHidden()

  await page.getByRole('tab', { name: '待评价' }).tap()
  await card.getByRole('button', { name: '去评价' }).tap()
  await page.getByLabel('评价', { exact: true }).fill('灯光很柔和')
  const photo = await sharp(coffee).jpeg().withExif({ IFD0: { Model: 'a phone of my own' } }).toBuffer()
  await page.getByLabel('添加图片').setInputFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer: photo })
  const remove = (number: number) => page.getByRole('button', { name: `删除图片${number}` })
  await expect(remove(1)).toBeVisible()
  // The true shows that the mark really was in the chosen file. So the false for the uploaded
  // content means that it was taken out on the way, not that it had been missing from the start.
  expect([photo, server.shop.uploads[0]!.content].map(file => file.includes('a phone of my own'))).toEqual([true, false])

  // A second one takes the place of the first while it is on its way, and is waited for.
  const bringUpload = await holdBack(page, /imageUpload/)
  await page.getByLabel('添加图片').last().setInputFiles(coffee)
  // Pictures are numbered by their place. Once the first is gone the second becomes number 1, so
  // from here on remove(1) means the other picture.
  await remove(1).tap()
  await page.getByRole('button', { name: '确认评价' }).tap()
  await expect(page.getByText('图片还在上传，请稍候~')).toBeVisible()
  bringUpload()
  await expect(remove(1)).toBeVisible()
  // The gateway has a bad moment; nothing is lost.
  server.shop.trouble('POST /api/shop/saveProductCommment', { status: 503 }, 1)
  await page.getByRole('button', { name: '确认评价' }).tap()
  await expect(page.getByText('当前服务不可用')).toBeVisible()
  await page.getByRole('button', { name: '确认评价' }).tap()
  await expect(page.getByText('感谢您的评价')).toBeVisible()
  await expect(page).toHaveURL(/user-center/)
  // toMatchObject wants arrays of equal length, so this also proves that one picture was sent. The
  // removed one was uploads[0]; the one left ends in upload/1.jpeg. The test touched no score, so
  // 5 is what the form starts with.
  expect(server.shop.evaluationsOf(order.lines[0]!.item.id)[0]).toMatchObject({ commentContent: '灯光很柔和', score: 5, imgList: [{ url: expect.stringMatching(/upload\/1\.jpeg$/) }] })
})

test('an order opened by its number alone says until when it waits, and shows its invoice', async ({ page, server }) => {
  const [unpaid] = memberOf(server).orders
  await page.goto(`/#/pages/store-order/order-detail?id=${unpaid!.orderId}`)
  // The last digit stays open because the clock runs on during the test. Of 24 hours to pay, 21
  // hours and 50 to 59 minutes are left, so the order was made a little over two hours ago.
  await expect(page.getByText(/^还剩00天21时5\d分自动取消订单$/)).toBeVisible()

  const old = memberOf(server).orders.find(({ step }) => step === 'commented')!
  await page.goto(`/#/pages/store-order/order-detail?id=${old.orderId}`)
  await page.getByRole('button', { name: '电子发票' }).tap()
  await page.getByRole('button', { name: '查看详情' }).tap()
  await expect(page.frameLocator('iframe').getByRole('heading', { name: `电子发票 ${old.orderId}` })).toBeVisible()
})

test('an impatient finger cancels an order once', async ({ page, server }) => {
  const [order] = memberOf(server).orders
  let calls = 0
  page.on('request', request => { if (request.method() === 'PUT') calls++ })
  // The first change is answered 400 ms late, which leaves it under way when the second tap of the
  // double one arrives.
  server.shop.trouble('PUT /api/shop/orderStatus/{change}/{id}', { delay: 400 }, 1)

  await page.goto(`${LIST}?active=1`)
  await page.getByRole('button', { name: '取消订单' }).dblclick()
  // The second tap falls where the dialog has just been. It must neither bring the dialog back nor
  // lead away through what lies below, hence the two checks that follow.
  await page.getByRole('button', { name: '再想想' }).dblclick()
  await expect(page.getByRole('alertdialog')).toBeHidden()
  await expect(page).toHaveURL(/order-list-tab/)
  await page.getByRole('button', { name: '取消订单' }).tap()
  await page.getByRole('button', { name: '确认', exact: true }).dblclick()
  await expect(page.getByText('暂无相关订单')).toBeVisible()
  await expect(page.getByRole('alertdialog')).toBeHidden()
  expect([order!.step, calls]).toEqual(['closed', 1])

  await page.getByRole('tab', { name: '全部' }).tap()
  await expect(page.getByRole('article').filter({ hasText: order!.orderId })).toContainText('订单已关闭')
})

test('every list shows what has become of an order, also when the answer is late or lost', async ({ page, server }) => {
  const order = memberOf(server).orders.find(({ step }) => step === 'toGet')!
  await page.goto(`${LIST}?active=3`)
  const bringAnswer = await holdBack(page, /orderStatus/)
  await page.getByRole('button', { name: '确认收货' }).tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await page.getByRole('tab', { name: '全部' }).tap()
  // The tab that was left may still have a card of the same order in the page, so the search is
  // kept to this panel.
  const card = page.getByRole('tabpanel', { name: '全部' }).getByRole('article').filter({ hasText: order.orderId })
  await expect(card).toContainText('卖家已发货')
  bringAnswer()
  await expect(card).toContainText('交易成功')

  // Here the server does cancel, but the page isn't told. The tab still has to end up empty, since
  // the order is closed on the server.
  await loseAnswer(page, /orderStatus/)
  await page.getByRole('tab', { name: '待付款' }).tap()
  await page.getByRole('button', { name: '取消订单' }).tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await expect(page.getByText('暂无相关订单')).toBeVisible()
})

test('an order whose time to pay runs out in sight is closed there', async ({ page, server }) => {
  const [order] = memberOf(server).orders
  // Made 24 hours ago less five seconds, the order can be paid for five seconds more. This is set
  // before the page is opened and leaves a moment to see 待付款 first.
  order!.times.createTime = Date.now() - 24 * 3_600_000 + 5000
  await page.goto(LIST)
  const card = page.getByRole('article').filter({ hasText: order!.orderId })
  await expect(card).toContainText('待付款')
  await expect(card).toContainText('订单已关闭')
  await expect(card.getByRole('button', { name: '去支付' })).toBeHidden()
})

test('goods that are not sent back in time are no longer waited for, in sight', async ({ page, server }) => {
  const { orders, services } = memberOf(server)
  const order = orders.find(({ step }) => step === 'received')!
  // The request goes straight into the server's list, with the order object itself and not its
  // number. answerAt lies 48 hours back less five seconds, so the time for sending the goods back
  // ends five seconds from now.
  services.push({
    order, orderServiceId: 'T1', lineIds: [order.lines[0]!.id], serviceType: 2, serviceAmt: 100, reason: '质量问题', buyerRemark: '', expressText: '',
    status: 3, log: [{ opType: 4, opTime: '2027-01-01 10:00:00', opUserName: '', opParam: '{}' }], answerAt: Date.now() - 48 * 3_600_000 + 5000,
  })
  await page.goto('/#/pages/after-sale/refund-detail?orderServiceId=T1')
  await expect(page.getByText('还剩00天00时00分')).toBeVisible()
  await expect(page.getByText('退款关闭')).toBeVisible()
  await expect(page.getByRole('button', { name: '我已寄出' })).toBeHidden()
})

test('several orders are paid together, without one that is being cancelled', async ({ page, server }) => {
  const { orders } = memberOf(server)
  const [first] = orders
  // first is read before unshift, which puts 777 at the front. The copies get line ids of their
  // own, 777 and 888, so that they don't share them with the order they come from.
  orders.unshift(...['777', '888'].map(orderId => ({ ...first!, orderId, lines: first!.lines.map(line => ({ ...line, id: Number(orderId) })) })))
  await page.goto(`${LIST}?active=1`)
  for (const id of [first!.orderId, '777', '888']) await page.getByRole('checkbox', { name: `选择订单${id}` }).check({ force: true })
  await expect(page.getByText('总计￥804')).toBeVisible()
  const bringCancelling = await holdBack(page, /orderStatus/)
  await page.getByRole('article').filter({ hasText: '888' }).getByRole('button', { name: '取消订单' }).tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  // Three orders of 268 made 804, two make 536. The sum drops while the answer is still held back,
  // so an order stops counting as soon as its cancelling is confirmed.
  await expect(page.getByText('总计￥536')).toBeVisible()
  await page.getByRole('button', { name: '合并支付' }).tap()
  await expect(page).toHaveURL(new RegExp(`orderNo=${first!.orderId},777&`))
  bringCancelling()
  await expect.poll(() => orders.find(({ orderId }) => orderId === '888')!.step).toBe('closed')
})

test('money back: what was typed survives, the request is sent once, and the money is found', async ({ page, server }) => {
  const member = memberOf(server)
  const order = member.orders.find(({ step }) => step === 'toSend')!
  await page.goto(`/#/pages/store-order/order-detail?id=${order.orderId}`)
  await page.getByRole('button', { name: '申请退款' }).first().tap()
  await page.getByRole('button', { name: '退款原因' }).tap()
  await page.getByText('其他原因').tap()
  await page.getByPlaceholder('请输入退款原因').fill('想换成浅烘')
  await page.getByLabel('上传凭证').setInputFiles(coffee)
  await expect(page.getByRole('button', { name: '删除图片1' })).toBeVisible()

  await page.reload()
  await expect(page.getByPlaceholder('请输入退款原因')).toHaveValue('想换成浅烘')
  await expect(page.getByRole('button', { name: '删除图片1' })).toBeVisible()
  // No more than 55 can be asked back here, so 999 falls to that. The server holds it as 5500, its
  // amounts being in hundredths of a yuan.
  await page.getByLabel('退款金额').fill('999')
  await expect(page.getByLabel('退款金额')).toHaveValue('55')
  await page.getByRole('button', { name: '提交' }).dblclick()

  await expect(page.getByText('待商家处理')).toBeVisible()
  expect(member.services).toMatchObject([{ reason: '想换成浅烘', serviceAmt: 5500, lineIds: [order.lines[0]!.id] }])
  await page.getByRole('button', { name: '查看详情' }).tap()
  await expect(page.getByText('申请已提交，等待商家处理')).toBeVisible()
  await expect(page.getByRole('button', { name: '买家凭证1' })).toBeVisible()

  // A time far in the past makes the seller's answer due at once, and the next page that asks
  // finds the refund agreed to.
  member.services[0]!.answerAt = 0
  await page.getByRole('button', { name: '协商历史' }).tap()
  await expect(page.getByText('商家已同意了仅退款申请，退款给买家 ￥55元')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('退款成功')).toBeVisible()
  await page.getByRole('button', { name: '钱款去向' }).tap()
  await expect(page.getByText('1-3个工作日到账')).toBeVisible()
})

test('money back for some of the goods, then for the rest: the postage comes with the last, and a lost answer makes no second request', async ({ page, server }) => {
  const member = memberOf(server)
  const order = member.orders.find(({ step }) => step === 'toSend')!
  const [line] = order.lines
  Object.assign(order, { lines: [501, 502, 503].map(id => ({ ...line, id, price: 1000 })), total: 3000, deliveryAmt: 600 })
  const asked: object[] = []
  page.on('request', request => {
    if (!request.url().includes('addOrderService')) return
    const { serviceAmt, orderProductIds } = request.postDataJSON()
    asked.push([serviceAmt, orderProductIds])
  })
  await loseAnswer(page, /addOrderService/)
  const ask = async (...lines: number[]) => {
    await page.goto(`/#/pages/store-order/order-detail?id=${order.orderId}`)
    await page.getByRole('button', { name: '批量退款' }).tap()
    for (const at of lines) await page.getByLabel('选择商品').getByRole('checkbox').nth(at).tap({ force: true })
    await page.getByRole('button', { name: '提交' }).tap()
    await page.getByRole('button', { name: '退款原因' }).tap()
    await page.getByText('不想要了').tap()
    await page.getByRole('button', { name: '提交' }).tap()
  }
  await ask(0)
  await expect(page.getByText('网络请求')).toBeVisible()
  // The first request did reach the server. This tap has to lead on to its result without adding
  // an entry of its own to asked.
  await page.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('待商家处理')).toBeVisible()
  await ask(0, 1)
  await expect(page.getByText('批量退款提交成功')).toBeVisible()
  // The first part is 1000 without postage. The second is 1000 + 1000 + 600 = 2600, since no goods
  // are left after it.
  expect(asked).toEqual([['1000', [501]], ['2600', [502, 503]]])
})

test('a request that is opened by its link is changed with its own goods', async ({ page, server }) => {
  const member = memberOf(server)
  const [first, second] = member.orders.filter(({ step }) => step !== 'toPay')
  const request = (order: typeof first, orderServiceId: string) => ({
    order: order!, orderServiceId, lineIds: [order!.lines[0]!.id], serviceType: 1, serviceAmt: 100, reason: '其他原因', buyerRemark: '', expressText: '',
    status: 1, log: [{ opType: 1, opTime: '2027-01-01 10:00:00', opUserName: '', opParam: '{}' }], answerAt: Infinity,
  })
  member.services.push(request(first, 'T1'), request(second, 'T2'))
  await page.goto('/#/pages/after-sale/service-order')
  await page.getByRole('button', { name: '查看详情' }).first().tap()
  await expect(page.getByText('T1')).toBeVisible()

  // Where nobody says what was paid, no more is asked for than before, and no less.
  server.shop.distort = changed((value, name) => name === 'actualAmt' ? undefined : value)
  // Just the part after # differs from the page before, so the app isn't loaded anew and may still
  // have T1 in memory. Its goods must not slip into the form for T2.
  await page.goto('/#/pages/after-sale/refund-detail?orderServiceId=T2')
  await expect(page.getByRole('main', { name: '退款详情' }).getByText(second!.lines[0]!.item.name)).toBeVisible()
  await page.getByRole('button', { name: '修改申请' }).tap()
  await page.getByText('我要退款退货').tap()
  // The waiting begins before the taps and is awaited after them; begun later, it could miss the
  // request.
  const sent = page.waitForRequest(/updOrderService/)
  await page.getByRole('button', { name: '退款原因' }).tap()
  await page.getByText('质量问题').tap()
  await page.getByRole('button', { name: '提交' }).tap()
  expect((await sent).postDataJSON()).toMatchObject({ orderServiceId: 'T2', serviceAmt: '100', orderProductIds: [second!.lines[0]!.id] })
  // Nothing of the request lies under the list that follows.
  await expect(page).toHaveURL(/service-order$/)
  await page.goBack()
  await expect(page).toHaveURL(/index\/index$/)
})

test('who has bought nothing finds the way to the shop in every list', async ({ page, server }) => {
  Object.assign(memberOf(server), { orders: [] })
  await page.goto(LIST)
  for (const name of ['全部', '待付款', '待发货', '待收货', '待评价']) {
    await page.getByRole('tab', { name }).tap()
    await expect(page.getByRole('tabpanel', { name }).getByText('暂无相关订单')).toBeVisible()
  }
  await page.goto('/#/pages/after-sale/service-order')
  await expect(page.getByText('您没有相关订单')).toBeVisible()
})

test('a long list keeps its place when an order far down changes', async ({ page, server }) => {
  const { orders } = memberOf(server)
  const [sample] = orders
  const many = Array.from({ length: 25 }, (_, index) => ({ ...sample!, orderId: `many-${index}`, lines: sample!.lines.map(line => ({ ...line, id: index })) }))
  // The array is refilled in place because it is the server's own; a new array in this variable
  // wouldn't reach the server.
  orders.splice(0, orders.length, ...many)
  await page.goto(LIST)
  // Text matches by part: many-1 would also find many-10 to many-19, while many-18 fits a single
  // card.
  const card = page.getByRole('article').filter({ hasText: 'many-18' })
  // The card may not be in the page yet. Scrolling to the last one brings more, and the short
  // timeout of 200 ms lets the next round scroll on soon instead of waiting in vain.
  await expect(async () => {
    await page.getByRole('article').last().scrollIntoViewIfNeeded()
    await expect(card).toBeVisible({ timeout: 200 })
  }).toPass()

  await card.scrollIntoViewIfNeeded()
  await card.getByRole('button', { name: '取消订单' }).tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await expect(card).toContainText('订单已关闭')
  await expect(card).toBeInViewport()
  await card.getByRole('button', { name: '删除订单' }).tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await expect(card).toBeHidden()
  await expect(page.getByRole('article').filter({ hasText: 'many-19' })).toBeInViewport()
})

test.describe('a friend', () => {
  test.use({ member: '86002' })

  test('joins a group through the link that they got', async ({ page, server }) => {
    const { orderId, group } = memberOf(server).orders.find(({ group }) => group)!
    await page.goto(`/#/pages/store-order/assemble-order-detail?id=${orderId}&shareUserId=1086001`)
    await expect(page.getByText('还差1人拼购成功')).toBeVisible()
    await page.getByRole('button', { name: '立即参团' }).tap()
    const sheet = page.getByRole('dialog', { name: '选择规格' })
    await sheet.getByRole('button', { name: '8枚' }).tap()
    await sheet.getByRole('button', { name: '立即购买' }).tap()
    await expect(page).toHaveURL(/order-confirm/)
    // The address of the page says nothing about the group, so the stored order is looked at: it
    // must carry the groupId of the order in the link.
    expect(await page.evaluate(() => JSON.parse(localStorage.getItem('previewOrderData')!))).toMatchObject({ groupId: group!.groupId, goods: [{ activeType: 3 }] })
  })
})
