/*
 * Takes a shopper from the goods page or the cart through the order form to the cashier, and to
 * the address, coupon and identity forms on the way. openCart puts two goods into the server's
 * cart and waits for their sum; confirmOrder builds on it and returns once the order can be
 * submitted. Many tests then disturb the course through the server, with changed prices, refused
 * or lost answers and deleted addresses, and compare what the page shows in yuan with the server's
 * orders, which count in hundredths.
 */
import type { Page } from '@playwright/test'
import { takeCoupon } from '../sandbox/coupons'
import { findGoods } from '../sandbox/goods'
import { coupons } from '../sandbox/seed/coupons'
import { expect, holdBack, loseAnswer, memberOf, test, type Server } from './shop'
import { boxOf, drag } from './touch'

test.use({ member: '86001' })

const MILLET = 3002
const TEA = 2003
const STRAWBERRY = 1008

/** One of each, both chosen: 29.9 and 79, and the best coupon takes off 20. */
async function openCart(page: Page, server: Server) {
  // The cart is set before the page is opened, so the page finds it when it loads. A skuId is the
  // number of the goods times 100: 3002 becomes 300200.
  memberOf(server).cart = [MILLET, TEA].map(id => ({ skuId: id * 100, num: 1 }))
  await page.goto('/#/pages/cart/cart')
  await page.getByText('全选').tap()
  await expect(bar(page)).toContainText('￥88.9')
}

async function confirmOrder(page: Page, server: Server) {
  await openCart(page, server)
  await page.getByRole('button', { name: '结算' }).tap()
  // The button stays off while the freight is unknown, so callers start with a form whose sum is
  // settled.
  await expect(submit(page)).toBeEnabled()
}

/** The question before goods leave the cart. */
const sure = (page: Page) => page.getByRole('alertdialog', { name: '确定删除所选商品吗？' }).getByRole('button', { name: '确认' })
/**
 * last() takes the bar that comes last in the document, should a page beneath still have one of
 * its own.
 */
const bar = (page: Page) => page.locator('.kit-bottom-bar').last()
const submit = (page: Page) => page.getByRole('button', { name: '确认提交' })

test('goods go from their page through the cart into one order, however often the button is tapped', async ({ page, server }) => {
  await page.goto(`/#/pages/goods/goods-detail?id=${MILLET}`)
  await page.getByRole('button', { name: '加入购物车', exact: true }).tap()
  const sheet = page.getByRole('dialog', { name: '选择规格' })
  await sheet.getByRole('button', { name: '1kg' }).tap()
  await sheet.getByRole('button', { name: '加入购物车' }).tap()
  // The tea goes in behind the page's back, so it isn't chosen like the millet that was just
  // added; 全选 has to bring it in.
  memberOf(server).cart.push({ skuId: TEA * 100, num: 1 })
  await page.getByRole('button', { name: /^(\d+ )?购物车$/ }).tap()
  // What has just been added is chosen.
  await expect(bar(page)).toContainText('￥29.9')
  await page.getByText('全选').tap()
  await expect(bar(page)).toContainText('￥88.9')
  await page.getByRole('button', { name: '结算' }).tap()
  await expect(page.getByText('文三路 478 号')).toBeVisible()
  await expect(bar(page)).toContainText('￥88.9')
  await page.getByPlaceholder('给卖家留言').fill('请放门口')

  const before = memberOf(server).orders.length
  // The answer takes 300 ms, so the second tap comes while the first order is still being made.
  server.shop.trouble('POST /api/shop/creatShopOrder3', { delay: 300 })
  await submit(page).dblclick()
  await expect(page).toHaveURL(/cashier\/PayWayList\?orderNo=\d+&jumpType=1$/)
  const { orders, cart } = memberOf(server)
  expect(orders.length - before).toBe(1)
  // A new order stands at the front of the list. less is the coupon's 20 yuan in hundredths.
  expect(orders[0]).toMatchObject({ remark: '请放门口', less: 2000 })
  expect(cart).toHaveLength(0)
})

test('the sum follows quantities and choices; what the gateway refuses goes back', async ({ page, server }) => {
  await openCart(page, server)
  const millet = page.getByRole('article').filter({ hasText: '黄小米' })
  await millet.getByRole('button', { name: '增加' }).dblclick()
  await expect(millet.getByRole('spinbutton')).toHaveValue('3')
  // 3 × 29.9 + 79 − 20
  await expect(bar(page)).toContainText('￥148.7')
  await millet.locator('label').tap()
  // Without the millet the goods come to 79, and the coupon no longer takes anything off, or 59
  // would be shown.
  await expect(bar(page)).toContainText('￥79')

  server.shop.trouble('PUT /api/shop/cartOperation/{num}/{skuId}', { code: '200405', message: '库存不足' })
  await millet.getByRole('button', { name: '增加' }).tap()
  await expect(page.getByText('库存不足')).toBeVisible()
  // The message is awaited first, so this sees the 4 taken back and not the 3 from before the tap.
  await expect(millet.getByRole('spinbutton')).toHaveValue('3')
})

test('what is sold out stays in sight, is never ordered, and can be pulled aside to delete it', async ({ page, server }) => {
  memberOf(server).cart = [STRAWBERRY, TEA].map(id => ({ skuId: id * 100, num: 1 }))
  await page.goto('/#/pages/cart/cart')
  await page.getByText('全选').tap()
  await expect(bar(page)).toContainText('￥79')
  const strawberry = page.getByRole('article').filter({ hasText: '草莓' })
  await expect(strawberry).toContainText('已售空')
  await expect(strawberry.getByRole('checkbox')).toHaveCount(0)
  const { x, y } = await boxOf(strawberry)
  // The finger goes 160 pixels to the left, 40 below the card's upper edge, which uncovers the
  // button for deleting.
  await drag(page, [x + 280, y + 40], [x + 120, y + 40])
  await page.getByRole('button', { name: '删除' }).first().tap()
  await sure(page).tap()
  await expect(page.getByText('共1件商品')).toBeVisible()
  await expect(bar(page)).toContainText('￥79')
})

test('in edit mode the chosen goods are deleted', async ({ page, server }) => {
  await openCart(page, server)
  await page.getByRole('button', { name: '编辑' }).tap()
  await page.getByRole('article').filter({ hasText: '黄小米' }).locator('label').tap()
  await bar(page).getByRole('button', { name: '删除' }).tap()
  await page.getByRole('button', { name: '取消' }).tap()
  await expect(page.getByText('共2件商品')).toBeVisible()
  await bar(page).getByRole('button', { name: '删除' }).tap()
  await sure(page).tap()
  await expect(page.getByText('共1件商品')).toBeVisible()
  await expect(bar(page).getByRole('button', { name: '删除' })).toBeDisabled()
  await bar(page).getByText('全选').tap()
  await page.getByRole('navigation').getByRole('button', { name: '发现' }).tap()
  await page.getByRole('navigation').getByRole('button', { name: '购物车' }).tap()
  // Leaving for another tab of the shop ends the edit mode, so the bar offers 结算 again. What was
  // chosen stays, as the next deletion works without choosing anew.
  await expect(bar(page).getByRole('button', { name: '结算' })).toBeVisible()
  await page.getByRole('button', { name: '编辑' }).tap()
  await bar(page).getByRole('button', { name: '删除' }).tap()
  await sure(page).tap()
  await expect(page.getByText('购物车居然是空的')).toBeVisible()
})

test('for a coupon that spares the sale, goods can be had at their regular price', async ({ page, server }) => {
  takeCoupon(memberOf(server), coupons.find(({ notOnSale }) => notOnSale)!)
  await openCart(page, server)
  await page.getByRole('button', { name: /去看看/ }).tap()
  await page.getByRole('button', { name: '我知道了' }).tap()
  const coupon = page.getByRole('article').filter({ hasText: '茶与咖啡券' })
  await expect(coupon).toContainText('以下商品暂不适用该券')
  await coupon.locator('label').tap()
  await page.getByRole('button', { name: '确定用券结算' }).tap()
  // 98 is the regular price of the tea, in place of its 79 on sale, and brings it within reach of
  // the coupon.
  await expect(coupon).toContainText('￥98')
  await coupon.getByRole('button', { name: '去凑单' }).tap()
  await expect(page).toHaveURL(/coupon-receive-detail/)
  // The way to the coupon's goods and back must not undo the choice, so the sum is checked after
  // it.
  await page.goBack()
  // 29.9 + 98 − 20
  await expect(bar(page)).toContainText('￥107.9')
})

test('who has no address yet gives one on the way, and nothing typed is lost', async ({ page, server }) => {
  memberOf(server).addresses = []
  await confirmOrder(page, server)
  await page.getByPlaceholder('给卖家留言').fill('送人的')
  await page.getByRole('button', { name: '点击设置地址' }).tap()
  await page.getByRole('button', { name: '保存' }).tap()
  await expect(page.getByText('请输入用户名')).toBeVisible()
  await page.getByPlaceholder('请输入用户名').fill('林小满')
  await page.getByPlaceholder('请输入手机号').fill('13800138000')
  await page.getByRole('button', { name: '地区' }).tap()
  for (const region of ['浙江省', '杭州市', '西湖区']) await page.getByRole('button', { name: region, exact: true }).tap()
  await page.getByPlaceholder('请输入详细地址').fill('满觉陇路 1 号')
  await page.getByRole('button', { name: '保存' }).tap()
  await expect(page.getByText('浙江省杭州市西湖区满觉陇路 1 号')).toBeVisible()
  await expect(page.getByPlaceholder('给卖家留言')).toHaveValue('送人的')
  await submit(page).tap()
  await expect(page).toHaveURL(/PayWayList/)
})

test('a half typed address is still there after a reload, and gone once it is saved', async ({ page }) => {
  await page.goto('/#/pages/address/address-edit')
  const name = page.getByPlaceholder('请输入用户名')
  await name.fill('李雷')
  await page.getByPlaceholder('请输入手机号').fill('13800138001')
  await page.reload()
  await expect(name).toHaveValue('李雷')
  await page.getByRole('button', { name: '地区' }).tap()
  for (const region of ['浙江省', '杭州市', '西湖区']) await page.getByRole('button', { name: region, exact: true }).tap()
  await page.getByPlaceholder('请输入详细地址').fill('满觉陇路 2 号')
  await page.getByRole('button', { name: '保存' }).tap()
  // The form closes once the address is saved; a new one opened before that could still find the
  // draft.
  await expect(name).toBeHidden()
  await page.goto('/#/pages/address/address-edit')
  await expect(name).toHaveValue('')

  // An address that is changed doesn't lie about on the phone, and is there after a reload all the same.
  await page.goto('/#/pages/address/address-list')
  await page.getByRole('button', { name: '编辑' }).first().tap()
  // The first round looks at the form as it was opened, the second after a reload. In both the
  // address must be there without a copy under editUserAddress.
  for (const again of [false, true]) {
    if (again) await page.reload()
    await expect(page.getByRole('textbox', { name: '收货人' })).toHaveValue('林小满')
    expect(await page.evaluate(() => localStorage.getItem('editUserAddress'))).toBeNull()
  }
})

test('an address whose form was left, or whose answer was lost, is in the list once', async ({ page, server }) => {
  const { addresses } = memberOf(server)
  const before = addresses.length
  const fillIn = async (address: string) => {
    // As it was typed before.
    const form = { name: '李雷', mobile: '13800138001', areaName1: '浙江省', areaCode1: 330000, address }
    // The draft is stored before the form is opened, because the form takes it up on opening. This
    // spares the way through the choice of regions.
    await page.evaluate(draft => localStorage.setItem('1000011_KX_draft_address', draft), JSON.stringify({ about: '', form }))
    await page.getByRole('button', { name: '新增地址' }).tap()
    await expect(page.getByPlaceholder('请输入详细地址')).toHaveValue(address)
  }
  const save = page.getByRole('button', { name: '保存' })
  await page.goto('/#/pages/address/address-list')
  await fillIn('满觉陇路 2 号')
  const bringAnswer = await holdBack(page, /addressOperation/)
  await save.tap()
  await page.goBack()
  bringAnswer()
  await expect(page.getByText('地址已保存')).toBeVisible()
  await expect(page.getByRole('button', { name: '满觉陇路 2 号' })).toBeVisible()

  await fillIn('满觉陇路 3 号')
  await loseAnswer(page, /addressOperation/)
  await save.tap()
  await expect(page.getByText('网络请求错误')).toBeVisible()
  // The first save did reach the server although its answer was lost, so saving again must not add
  // a second entry.
  await save.tap()
  await expect(page.getByRole('button', { name: '满觉陇路 3 号' })).toBeVisible()
  // Two addresses, three taps on 保存: the count goes up by two.
  expect(addresses.length).toBe(before + 2)
})

test('an address is saved as it stands in its form', async ({ page, server }) => {
  await page.goto('/#/pages/address/address-list')
  await page.getByRole('button', { name: '编辑' }).first().tap()
  const street = page.getByPlaceholder('请输入详细地址')
  await street.fill('文三路 12 号')
  const bringAnswer = await holdBack(page, /addressOperation/)
  await page.getByRole('button', { name: '保存' }).tap()
  await street.click({ force: true })
  await page.keyboard.type('楼')
  // Whether the typing gets through is left open. What counts is that the text in the field while
  // the saving is under way is the text that the server ends up with.
  const shown = await street.inputValue()
  bringAnswer()
  await expect(street).toBeHidden()
  expect(memberOf(server).addresses[0]!.address).toBe(shown)
})

test('another address comes back to the same order', async ({ page, server }) => {
  await confirmOrder(page, server)
  await page.getByPlaceholder('给卖家留言').fill('给妈妈')
  await page.getByRole('button', { name: /林小满/ }).tap()
  const bringFee = await holdBack(page, /calcFee3/)
  await page.getByRole('button', { name: /平江路/ }).tap()
  await expect(page.getByRole('button', { name: /平江路/ })).toBeVisible()
  await expect(page.getByPlaceholder('给卖家留言')).toHaveValue('给妈妈')
  // Nothing is ordered with the freight to the address before.
  await expect(bar(page).getByRole('button')).toBeDisabled()
  bringFee()
  await expect(submit(page)).toBeEnabled()
})

test('the address can’t be changed any more while the order is on its way there', async ({ page, server }) => {
  await confirmOrder(page, server)
  const bringAnswer = await holdBack(page, /creatShopOrder3/)
  await submit(page).tap()
  // force taps without waiting for the place to be ready, as it may be blocked just now. If the
  // tap still counted, the page would leave for the addresses instead of the cashier.
  await page.getByText('文三路 478 号').click({ force: true })
  bringAnswer()
  await expect(page).toHaveURL(/PayWayList/)
})

test('address and quantity outlive a reload; later orders start with that address, while it is there', async ({ page, server }) => {
  const orderMillet = async () => {
    await page.goto(`/#/pages/goods/goods-detail?id=${MILLET}`)
    await page.getByRole('button', { name: '立即购买', exact: true }).tap()
    const sheet = page.getByRole('dialog', { name: '选择规格' })
    await sheet.getByRole('button', { name: '1kg' }).tap()
    await sheet.getByRole('button', { name: '立即购买' }).tap()
    await expect(submit(page)).toBeEnabled()
  }
  await orderMillet()
  await page.getByRole('button', { name: /林小满/ }).tap()
  await page.getByRole('button', { name: /平江路/ }).tap()
  await page.getByRole('button', { name: '增加' }).tap()
  await expect(bar(page)).toContainText('￥59.8')
  await page.reload()
  await expect(page.getByRole('button', { name: /平江路/ })).toBeVisible()
  await expect(page.getByRole('spinbutton')).toHaveValue('2')
  await submit(page).tap()
  await expect(page).toHaveURL(/PayWayList/)
  expect(memberOf(server).orders[0]).toMatchObject({ total: 5980, address: { areaName1: '江苏省' } })

  await orderMillet()
  await expect(page.getByRole('button', { name: /平江路/ })).toBeVisible()
  // Just the default address is left on the server, so the one used last is gone and the next
  // order has to fall back.
  memberOf(server).addresses = memberOf(server).addresses.filter(({ isDefault }) => isDefault)
  await orderMillet()
  await expect(page.getByRole('button', { name: /文三路/ })).toBeVisible()
})

test('who adds an address to their only one keeps that on the order, and hears when it is gone', async ({ page, server }) => {
  const member = memberOf(server)
  // The only address isn't marked as default, so it is on the order just for being the one there
  // is.
  member.addresses = [{ ...member.addresses[0]!, isDefault: 0 }]
  await confirmOrder(page, server)
  member.addresses.push({ ...member.addresses[0]!, id: 99, address: '平江路 1 号' })
  await page.getByRole('button', { name: /文三路/ }).tap()
  await expect(page.getByText('平江路 1 号')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('button', { name: /文三路/ })).toBeVisible()
  // It is deleted on another phone.
  member.addresses.shift()
  // A browser sends this event when a page comes back into sight; here it makes the app look at
  // the addresses again.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(page.getByRole('button', { name: /平江路 1 号/ })).toBeVisible()
  await expect(page.getByText('收货地址已变更')).toBeVisible()
})

test('a price that has changed meanwhile is shown before the order is made', async ({ page, server }) => {
  const tea = findGoods(TEA)!
  const { sale } = tea
  // The goods belong to the whole sandbox and aren't set up per member. So the old price is kept
  // here and put back in finally, or later tests in the same process would reckon with 89 yuan.
  try {
    await confirmOrder(page, server)
    await expect(bar(page)).toContainText('￥88.9')
    tea.sale = 8900
    await submit(page).tap()
    await expect(page.getByText('商品价格有变化')).toBeVisible()
    // 29.9 + 89 − 20. The first tap showed the new price instead of ordering; the second one
    // accepts it.
    await expect(bar(page)).toContainText('￥98.9')
    await submit(page).tap()
    await expect(page).toHaveURL(/PayWayList/)
    // total is the sum of the goods before the coupon, here 11890.
    expect(memberOf(server).orders[0]!.total).toBe(2990 + 8900)
  } finally {
    tea.sale = sale
  }
})

test('after an order whose answer was lost the shopper is warned of a second one', async ({ page, server }) => {
  await confirmOrder(page, server)
  await page.getByPlaceholder('给卖家留言').fill('请放门口')
  await loseAnswer(page, /creatShopOrder3/)
  await submit(page).tap()
  await expect(page.getByText('网络请求错误')).toBeVisible()
  // The order may exist by now, so the second tap has to ask before it sends anything.
  await submit(page).tap()
  await expect(page.getByRole('alertdialog')).toContainText('订单可能已经提交成功')
  await page.getByRole('button', { name: '取消' }).tap()
  await expect(page.getByPlaceholder('给卖家留言')).toHaveValue('请放门口')
})

test('bought at once, in another quantity and fetched from a shop', async ({ page, server }) => {
  await page.goto(`/#/pages/goods/goods-detail?id=${MILLET}`)
  await page.getByRole('button', { name: '立即购买', exact: true }).tap()
  const sheet = page.getByRole('dialog', { name: '选择规格' })
  await sheet.getByRole('button', { name: '1kg' }).tap()
  await sheet.getByRole('button', { name: '立即购买' }).tap()
  // Less than 99 yuan: the postage is on the bill, and the coupon for it takes it off.
  await expect(bar(page)).toContainText('￥29.9')
  await page.getByRole('button', { name: /^包邮券/ }).tap()
  await page.getByRole('button', { name: '不使用包邮券' }).tap()
  // The 8 yuan more are the postage that the coupon had taken off.
  await expect(bar(page)).toContainText('￥37.9')
  // Another quantity is another order, for which it is offered again.
  await page.getByRole('button', { name: '增加' }).tap()
  await expect(bar(page)).toContainText('￥59.8')
  // Nobody gets more than there is, and the order says so.
  await page.route(/getOrder4/, async route => {
    const json = await (await route.fetch()).json()
    const [line] = json.REP_BODY.orders[0].goods
    // The real answer is rewritten to two pieces, with an amount that fits them, as if the stock
    // ended there.
    Object.assign(line, { num: 2, amt: 2 * line.sellPrice })
    // The half second lets the page show the 3 that was tapped before the answer brings it down to
    // 2; without it the check for 3 could come too late.
    await new Promise(resolve => setTimeout(resolve, 500))
    await route.fulfill({ json })
  }, { times: 1 })
  await page.getByRole('button', { name: '增加' }).tap()
  await expect(page.getByRole('spinbutton')).toHaveValue('3')
  await expect(page.getByRole('spinbutton')).toHaveValue('2')
  // The tap that ends the typing of a number orders nothing whose price the shopper hasn't seen.
  await page.getByRole('spinbutton').fill('3')
  // This tap just ends the typing, so no order is made yet: the page stays and shows 3 × 29.9 =
  // 89.7.
  await submit(page).tap()
  await expect(bar(page)).toContainText('￥89.7')
  await page.getByRole('button', { name: '减少' }).tap()
  await expect(bar(page)).toContainText('￥59.8')

  await page.getByRole('radio', { name: '上门自提' }).tap()
  await page.getByRole('button', { name: /满觉陇店/ }).tap()
  await page.getByRole('button', { name: /天目里店/ }).tap()
  await submit(page).tap()
  // The time was missing, and is asked for.
  const times = page.getByRole('dialog', { name: '自提时间' }).getByRole('button', { name: /:00/ })
  await expect(times.first()).toBeDisabled()
  await times.nth(1).tap()
  await submit(page).tap()
  await expect(page).toHaveURL(/PayWayList/)
  // Goods fetched from the shop cost no postage, and the order carries the shop as its address.
  // 5980 is for the two pieces left after 减少.
  expect(memberOf(server).orders[0]).toMatchObject({ deliveryType: 1, total: 5980, deliveryAmt: 0, address: { name: '山野集·杭州天目里店' } })
})

test('an order that does not load can be asked for again', async ({ page, server }) => {
  await openCart(page, server)
  // The 1 limits the failure to one answer, so asking again succeeds.
  server.shop.trouble('POST /api/shop/getOrder4', { status: 502 }, 1)
  await page.getByRole('button', { name: '结算' }).tap()
  await page.getByRole('button', { name: '重新加载' }).tap()
  await expect(submit(page)).toBeEnabled()
})

test('what comes from abroad is ordered under a name that customs can know', async ({ page, server }) => {
  await page.route(/getOemConfigMap/, async route => {
    const json = await (await route.fetch()).json()
    // The server's real settings are passed on with this one value changed. The route has to stand
    // before the page asks for them.
    json.REP_BODY.data.shopConfig.isHaitao = 1
    await route.fulfill({ json })
  })
  memberOf(server).identity = undefined
  await confirmOrder(page, server)
  await submit(page).tap()
  const dialog = page.getByRole('dialog', { name: '实名信息' })
  await dialog.getByRole('button', { name: '提交' }).tap()
  await expect(dialog.getByText('请输入身份证', { exact: true })).toBeVisible()
  await dialog.getByLabel('真实姓名').fill('林小满')
  // The number ends in a small x, which the form has to accept.
  await dialog.getByLabel('身份证').fill('33010619930521002x')
  await dialog.getByRole('button', { name: '提交' }).tap()
  await expect(dialog).toBeHidden()
  // Giving the name doesn't send the order; the shopper taps once more.
  await submit(page).tap()
  await expect(page).toHaveURL(/PayWayList/)
})

test('an order waits until it is known whether customs want a name', async ({ page, server }) => {
  await page.route(/getOemConfigMap/, route => route.abort())
  const before = memberOf(server).orders.length
  await confirmOrder(page, server)
  await submit(page).tap()
  await expect(page.getByText('店铺信息没有加载成功')).toBeVisible()
  // Routes added later are tried first, so this one takes over from the one that aborts, and the
  // next tap gets settings that ask for a name.
  await page.route(/getOemConfigMap/, async route => {
    const json = await (await route.fetch()).json()
    json.REP_BODY.data.shopConfig.isHaitao = 1
    await route.fulfill({ json })
  })
  memberOf(server).identity = undefined
  await submit(page).tap()
  await expect(page.getByRole('dialog', { name: '实名信息' })).toBeVisible()
  expect(memberOf(server).orders.length).toBe(before)
})

test('why an order can\'t be had stays on the page, and nothing empty is ordered', async ({ page, server }) => {
  server.shop.trouble('POST /api/shop/calcFee3', { code: '200420', message: '该地区暂不配送' }, 1)
  await openCart(page, server)
  await page.getByRole('button', { name: '结算' }).tap()
  // The reason is the label of the button for trying again, so it stays in sight until the shopper
  // acts on it and doesn't fade like a passing message.
  const retry = page.getByRole('button', { name: /该地区暂不配送/ })
  await expect(retry).toBeVisible()
  await expect(submit(page)).toBeDisabled()
  // This answer has the form of a success but no orders in it. The submit button comes on, so the
  // tap itself has to end in a refusal.
  server.shop.trouble('POST /api/shop/calcFee3', { text: '{"REP_BODY":{"RSPCOD":"000000","inf":{"orders":[],"sumFee":0}}}' }, 1)
  await retry.tap()
  const before = memberOf(server).orders.length
  await submit(page).tap()
  await expect(page.getByText('系统异常，请稍后重试')).toBeVisible()
  expect(memberOf(server).orders.length).toBe(before)

  server.shop.trouble('POST /api/shop/getOrder4', { code: '200404', message: '该商品已下架' }, 1)
  await page.reload()
  await expect(page.getByRole('main', { name: '确认订单' })).toContainText('该商品已下架')
  await page.getByRole('button', { name: '重新加载' }).tap()
  await expect(submit(page)).toBeEnabled()
})

test('who has too few points learns it, and where to earn some', async ({ page, server }) => {
  server.shop.trouble('POST /api/shop/creatShopOrder3', { code: '900107', message: '积分不足' })
  await confirmOrder(page, server)
  await submit(page).tap()
  // The dialog is found by the server's own message, and confirming it leads on to the page for
  // earning points instead of the cashier.
  await page.getByRole('alertdialog', { name: /积分不足/ }).getByRole('button', { name: '确认' }).tap()
  await expect(page).toHaveURL(/integral-work$/)
})
