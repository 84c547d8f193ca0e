/*
 * Follows agents, their customers and their guides through the distribution pages, and checks the
 * outcome in the page as well as in `shop.agency` and the member's record. Expected figures and
 * names are taken from that same data, so they move along with it. Several tests are about timing:
 * `holdBack` keeps an answer waiting until the function it returned is called, and in between the
 * test searches again, opens another sheet or leaves the page. The hold must be in place before
 * the tap or key that sends the request.
 */
import type { Locator } from '@playwright/test'
import { expect, holdBack, memberOf, test } from './shop'

const open = (page: string) => `/#/pages/distribution-sale/${page}`

test.describe('an agent', () => {
  test.use({ member: '86001' })

  test('finds the orders behind the figures, filtered and in either order', async ({ page, server: { shop } }) => {
    const { sales } = shop.agency
    // Sales with status 4 don't count towards the earnings. Profits are kept in hundredths: 1250
    // and 800 would give 20.5, which is also found in a figure written as 20.50.
    const valid = sales.filter(({ status }) => status !== 4)
    const earned = valid.reduce((sum, { profit }) => sum + profit, 0) / 100
    await page.goto(open('distribution-sale-center'))
    await expect(page.getByRole('button', { name: '总收益' })).toContainText(String(earned))
    await page.getByRole('button', { name: '累计推广订单' }).tap()
    const cards = page.getByRole('article')
    await expect(cards.first()).toContainText(sales[0]!.orderId)
    // Tapping the time turns the order round, so the sale that led the list must no longer be
    // first.
    await page.getByRole('button', { name: /^下单时间/ }).tap()
    await expect(cards.first()).not.toContainText(sales[0]!.orderId)
    // The kinds are switches that start switched on, so a tap takes a kind out of the list. The
    // search stays within the group because the cards bear the same words.
    await page.getByRole('group').getByText('推广订单').tap()
    await expect(cards.filter({ has: page.getByText('推广订单', { exact: true }) })).toHaveCount(0)
    // Proves that the list still has cards; the count of zero above would hold for an empty one
    // too.
    await expect(cards.first()).toContainText('邀请订单')
    await page.getByRole('group').getByText('邀请订单').tap()
    await expect(page.getByText('暂无订单数据')).toBeVisible()
  })

  test('looks a customer up, in the list and by their number', async ({ page, server: { shop } }) => {
    const [first, second] = shop.agency.customers
    await page.goto(open('my-customer'))
    await page.getByRole('button', { name: first!.nickname }).tap()
    await page.getByRole('button', { name: second!.nickname }).tap()
    // Opening the second customer has to close the first, or there would be two such lines.
    await expect(page.getByText('客户有效期：')).toHaveCount(1)
    for (const kind of ['有效客户', '失效客户', '今日新增客户']) await page.getByRole('group').getByText(kind).tap()
    await expect(page.getByText('暂无相关信息')).toBeVisible()

    await page.getByRole('button', { name: '请输入手机号搜索' }).tap()
    const search = page.getByPlaceholder('请输入手机号搜索')
    await search.fill('13000000000')
    await search.press('Enter')
    await expect(page.getByText('未搜索到可匹配用户')).toBeVisible()
    await search.fill(second!.mobile)
    await search.press('Enter')
    await expect(page.getByText(second!.nickname).last()).toBeVisible()
  })

  test('binds a guide after telling of the child, scores an order and parts from the guide', async ({ page, server }) => {
    const member = memberOf(server)
    await page.goto(open('search-guide'))
    const search = page.getByPlaceholder('请输入您要查询专属导购员的手机号')
    const add = page.getByRole('button', { name: '添加', exact: true })
    await search.fill(member.mobile)
    await search.press('Enter')
    await page.getByText(member.mobile).tap()
    // The member's own number is found like any other, and is only refused when it is to be added.
    await add.tap()
    await expect(page.getByText('无法添加本人为专属导购员')).toBeVisible()
    await page.getByRole('button', { name: '关闭' }).tap()

    await search.fill('13700137000')
    await search.press('Enter')
    await expect(page.getByText('苏婉清')).toBeVisible()
    // Finding a guide doesn't choose them: adding without tapping the result first only brings a
    // request to choose.
    await add.tap()
    await expect(page.getByText('请选择专属导购员')).toBeVisible()
    await page.getByText('苏婉清').tap()
    await add.tap()
    await page.getByLabel('昵称').fill('小团团')
    await page.getByRole('button', { name: '保存并下一步' }).tap()
    await expect(page.getByText('是否确定将专属导购员：苏婉清（13700137000）添加为您的专属导购')).toBeVisible()
    // The child is saved before the guide is confirmed. At this point the one must be stored and
    // the other not yet set.
    expect(member.children.map(({ name }) => name)).toEqual(['小团团'])
    expect(member.guide).toBeUndefined()
    await page.getByRole('button', { name: '确认' }).tap()
    await expect(page.getByText('绑定成功')).toBeVisible()

    await page.goto(open('customer-evaluation'))
    const order = page.getByRole('article').first()
    await order.getByRole('button', { name: '给他打分' }).tap()
    // Submits without touching the stars, so the score has to be the preset of five.
    await page.getByRole('button', { name: '提交' }).tap()
    await expect(order.getByRole('img', { name: '5分' })).toBeVisible()

    await page.goto(open('call-guide'))
    await expect(page.getByRole('heading', { name: '苏苏' })).toBeVisible()
    await page.getByRole('button', { name: '点击解绑' }).tap()
    await page.getByRole('button', { name: '确认' }).tap()
    await expect(page.getByText('解绑成功')).toBeVisible()
    expect(member.guide).toBeUndefined()
  })

  test('gets the customer of the last number, whichever answer comes last', async ({ page, server: { shop } }) => {
    const [first, second] = shop.agency.customers
    await page.goto(open('my-customer-search'))
    const release = await holdBack(page, `**/userSearchV2/${first!.mobile}*`)
    const search = page.getByPlaceholder('请输入手机号搜索')
    for (const { mobile } of [first!, second!]) {
      await search.fill(mobile)
      await search.press('Enter')
    }
    await expect(page.getByText(second!.nickname)).toBeVisible()
    // The wait starts before the release, or the answer could slip by unseen. It isn't awaited
    // here, since nothing arrives until `release` has been called.
    const late = page.waitForResponse(`**/userSearchV2/${first!.mobile}*`)
    release()
    await (await late).finished()
    // The name is hidden before the late answer as well, so this says something only once that
    // answer has been received in full.
    await expect(page.getByText(first!.nickname)).toBeHidden()
  })

  test('scores one order while the stars of another are still on their way', async ({ page, server }) => {
    const { scores } = server.shop.agency
    // Sets the guide directly, as the orders can be scored only with one and binding isn't the
    // subject here.
    memberOf(server).guide = '1000003'
    await page.goto(open('customer-evaluation'))
    const release = await holdBack(page, '**/saveOrderScore*')
    const [first, second] = [0, 1].map(index => page.getByRole('article').nth(index)) as [Locator, Locator]
    const sheet = page.getByRole('dialog', { name: '打分' })
    await first.getByRole('button', { name: '给他打分' }).tap()
    // Three presses, at 5, 4 and 3, bring the stars from five down to two.
    for (let stars = 5; stars > 2; stars--) await sheet.getByRole('slider').press('ArrowLeft')
    await sheet.getByRole('button', { name: '提交' }).tap()
    // The first score is still held back when its sheet is closed and the one for the second order
    // opened. Its answer must then mark the first order and leave the open sheet alone.
    await page.keyboard.press('Escape')
    await second.getByRole('button', { name: '给他打分' }).tap()
    release()
    await expect(first.getByRole('img', { name: '2分' })).toBeVisible()
    await expect(sheet).toBeVisible()
    expect([...scores.values()].at(-1)).toBe(2)
  })

  test('is left alone by a guide bound on a slow line, and hears of it', async ({ page, server }) => {
    // With this flag at 0 the step that asks for the child is left out, and adding leads straight
    // to the confirmation. The pattern fits because `JSON.stringify` puts no space after a colon;
    // only the first occurrence in an answer is replaced.
    server.shop.distort = answer => ({ text: JSON.stringify(answer).replace('"isShowExclusiveInfo":1', '"isShowExclusiveInfo":0') })
    await page.goto(open('guide-empty'))
    await page.getByRole('button', { name: /^查询专属导购员/ }).tap()
    // The blanks are deliberate: a number typed in groups has to find the guide too.
    await page.getByPlaceholder('请输入您要查询专属导购员的手机号').fill('137 0013 7000')
    await page.keyboard.press('Enter')
    await page.getByText('苏婉清').tap()
    await page.getByRole('button', { name: '添加', exact: true }).tap()
    const release = await holdBack(page, '**/bindExclusiveRight/*')
    await page.getByRole('button', { name: '确认' }).tap()
    await page.goBack()
    // Waits until going back has taken effect, so that the address noted next is the one the
    // member has returned to.
    await expect(page.getByRole('button', { name: '添加', exact: true })).toBeHidden()
    const { href } = new URL(page.url())
    release()
    await expect(page.getByText('绑定成功')).toBeVisible()
    // The binding must have succeeded without moving the member to another page. Compared as a
    // pair, both values appear in one failure.
    expect([page.url(), memberOf(server).guide]).toEqual([href, '1000003'])
  })

  test('draws an invitation card that can be saved', async ({ page }) => {
    await page.goto(open('distribution-invitation-card'))
    await page.getByRole('button', { name: '生成海报' }).tap()
    // A picture that hasn't loaded has a natural width of 0, so this proves that the card was
    // really drawn, and at its full width.
    await expect(page.getByRole('img', { name: '邀请卡' })).toHaveJSProperty('naturalWidth', 674)
  })
})

test.describe('an invited friend', () => {
  test.use({ member: '86002' })

  test('becomes an agent once they have agreed', async ({ page, server: { shop } }) => {
    // The `=` inside `scene` is encoded as `%3D`, so that `shareUserId=1086001` arrives as the
    // value of one parameter.
    await page.goto(open('distributor-recruit?scene=shareUserId%3D1086001'))
    await expect(page.getByText('林小满')).toBeVisible()
    const join = page.getByRole('button', { name: '成为山野推广师', exact: true })
    await join.tap()
    await expect(page.getByText('请阅读并勾选推广服务协议')).toBeVisible()
    // The refusal must have left no trace on the server, beyond the message in the page.
    expect(shop.members.byId('86002')!.agent).toBeUndefined()
    await page.getByText('我已阅读').tap()
    await join.tap()
    await expect(page.getByRole('button', { name: /^推广产品/ })).toBeEnabled()
    await expect(page.getByRole('button', { name: '返回首页' })).toBeVisible()
  })
})
