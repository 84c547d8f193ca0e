/*
 * Covers the goods page: choosing a variant, filling the cart, buying, joining groups, packages,
 * and what guests or goods that are gone meet. Most of the steps pass through the sheet named
 * 选择规格, which is reached from the cart button, the buying button or the row that starts with 选择.
 * Results are checked in the page, in the server's cart and reminders, or in previewOrderData,
 * which the page leaves in localStorage for the order. Slow and failing answers are set up before
 * the tap that asks for them, since the order of the two decides what is tested.
 */
import { expect, holdBack, test } from './shop'
import { drag } from './touch'

const goods = (id: number) => `/#/pages/goods/goods-detail?id=${id}`
const MUG = 6002
/**
 * The token under which the server's data finds member 86001, the one these tests are logged in
 * as.
 */
const DEMO = 'login-of-86001'

test.describe('a member', () => {
  test.use({ member: '86001' })

  test('chooses what exactly, and puts it into the cart', async ({ page, server }) => {
    await page.goto(goods(MUG))
    await page.getByRole('button', { name: '加入购物车', exact: true }).tap()
    const sheet = page.getByRole('dialog', { name: '选择规格' })
    const add = sheet.getByRole('button', { name: '加入购物车' })
    // Before a choice the sheet shows the lowest price, 59起; with 燕麦 and 450ml it becomes the
    // exact ¥69.
    await expect(sheet).toContainText('59起')

    // Nothing is chosen yet, so the tap brings a hint and the sheet stays open.
    await add.tap()
    await expect(page.getByRole('status').getByText('请选择颜色')).toBeVisible()
    await sheet.getByRole('button', { name: '燕麦' }).tap()
    await sheet.getByRole('button', { name: '450ml' }).tap()
    await expect(sheet).toContainText(/已选：.*燕麦.*450ml/)
    await expect(sheet).toContainText('¥69')
    await sheet.getByRole('button', { name: '增加' }).tap()

    // An impatient finger buys no more than it chose.
    server.shop.trouble('POST /api/shop/addCartCheck', { delay: 300 }, 1)
    // The answer takes 300 ms, so the second click comes while the first is still being dealt
    // with.
    await add.dblclick()
    await expect(page.getByText('加入购物车成功')).toBeVisible()
    await expect(sheet).toBeHidden()
    // The sku is 6002 * 100 + 3 = 600203. One entry with num 2 is the quantity set by one tap on
    // 增加; a second add would show here as another entry or a higher number.
    expect(server.shop.members.byToken(DEMO)!.cart).toMatchObject([{ skuId: MUG * 100 + 3, num: 2 }])
    await expect(page.getByRole('navigation').getByRole('button', { name: /^2\s*购物车$/ })).toBeVisible()
  })

  test('chooses the next goods while the last ones are on their way into the cart', async ({ page }) => {
    const release = await holdBack(page, '**/addCartCheck*')
    await page.goto(goods(MUG))
    const sheet = page.getByRole('dialog', { name: '选择规格' })
    await page.getByRole('button', { name: '加入购物车', exact: true }).tap()
    for (const name of ['燕麦', '450ml', '加入购物车']) await sheet.getByRole('button', { name }).tap()
    // What is on its way can't be changed any more.
    await sheet.getByRole('button', { name: '雾绿' }).click({ force: true })
    await expect(sheet).toContainText(/已选：.*燕麦.*450ml/)
    // Going back closes the sheet but doesn't call off the add, whose answer is still held.
    await page.goBack()
    await page.getByRole('button', { name: '立即购买', exact: true }).tap()
    for (const name of ['雾绿', '450ml', '立即购买']) await sheet.getByRole('button', { name }).tap()
    // The second purchase has to wait its turn until the first add is answered.
    await expect(page.getByText('正在处理，请稍候')).toBeVisible()
    release()
    await expect(page.getByText('加入购物车成功')).toBeVisible()
    // The late success belongs to the first choice, so it may neither close the sheet nor reset
    // the second one.
    await expect(sheet).toContainText(/已选：.*雾绿.*450ml/)
  })

  test('buys in two taps where there is nothing to choose, and finds the order as they wanted it', async ({ page }) => {
    await page.goto(goods(4001))
    await page.getByRole('button', { name: '立即购买' }).tap()
    const sheet = page.getByRole('dialog', { name: '选择规格' })
    await sheet.getByRole('button', { name: '30袋' }).tap()
    await sheet.getByRole('button', { name: '立即购买' }).tap()
    await expect(page).toHaveURL(/order-confirm/)
    // The order is handed over through localStorage, so it is read there once the address shows
    // that the page has changed.
    const order = await page.evaluate(() => JSON.parse(localStorage.getItem('previewOrderData')!))
    expect(order).toMatchObject({ isCart: 0, goods: [{ prodId: 4001, skuId: 400101, num: 1, actList: [{ actId: 201, actType: 2 }], stepMax: 5, deliverySet: 1 }] })
  })

  test('hears of the arrival of what is sold out', async ({ page, server }) => {
    await page.goto(goods(1008))
    await expect(page.getByText('所选商品暂无货，非常抱歉')).toBeVisible()
    await expect(page.getByRole('button', { name: '立即购买' })).toBeHidden()
    await page.getByRole('button', { name: '到货通知' }).tap()
    await expect(page.getByRole('button', { name: '已设置到货提醒' })).toBeVisible()
    expect(server.shop.members.byToken(DEMO)!.reminders).toEqual([1008])
  })

  test('sees which choices are sold out, and can’t buy them', async ({ page }) => {
    await page.goto(goods(7001))
    await page.getByRole('button', { name: '立即购买' }).tap()
    const sheet = page.getByRole('dialog', { name: '选择规格' })
    // Until a first value is chosen, no button is marked as sold out.
    await expect(sheet.getByText('暂时缺货')).toBeHidden()
    await sheet.getByRole('button', { name: '两毛一浴' }).tap()
    await expect(sheet.getByRole('button', { name: /苔绿/ })).toContainText('即将售空')
    // The s flag lets the dot cross a line break between the colour and its mark. A sold-out value
    // can still be tapped; only buying is barred.
    await sheet.getByRole('button', { name: /杏.*暂时缺货/s }).tap()
    await expect(sheet).toContainText('库存0')
    await expect(sheet.getByRole('button', { name: '立即购买' })).toBeDisabled()

    // Neither is anything sold before its time, nor what is drawn by lot.
    for (const id of [9004, 9014]) {
      await page.goto(goods(id))
      await page.getByRole('button', { name: /^选择/ }).tap()
      // One value of each group is chosen, so that the buttons are judged on a complete choice.
      for (const value of await sheet.getByRole('group').all()) await value.getByRole('button').first().tap()
      for (const name of ['加入购物车', '立即购买']) await expect(sheet.getByRole('button', { name })).toBeDisabled()
    }
  })

  test('closes the chooser before it is known whether they may buy: nothing is bought, and the cart gets what it should', async ({ page }) => {
    await page.goto(goods(4001))
    await page.getByRole('button', { name: /^选择/ }).tap()
    const sheet = page.getByRole('dialog', { name: '选择规格' })
    // The first round buys and the second fills the cart. Both are closed while the check is still
    // open, and they must end differently.
    for (const name of ['立即购买', '加入购物车']) {
      await sheet.getByRole('button', { name: '30袋' }).tap()
      const release = await holdBack(page, '**/qualificationsCheck/**')
      // Set up before the click and awaited after the release, so that the checks below run only
      // when the answer has reached the page.
      const checked = page.waitForResponse('**/qualificationsCheck/**')
      // The event is sent straight to the button, without the waiting and scrolling that a tap
      // would do first.
      await sheet.getByRole('button', { name }).dispatchEvent('click')
      await page.goBack()
      await expect(sheet).toBeHidden()
      release()
      await checked
      if (name === '加入购物车') await expect(page.getByText('加入购物车成功')).toBeVisible()
      await page.getByRole('button', { name: /^选择/ }).tap()
      await expect(sheet).toBeVisible()
      // Had the late answer gone on with the purchase, the address would be that of the order by
      // now.
      await expect(page).toHaveURL(/goods-detail/)
    }
  })

  test('finds a colour that is goods of its own, and keeps the others when it is gone', async ({ page, server }) => {
    let other = 9999999
    // Rewrites the prodId behind 燕麦 in the answers. The variable is read at each call, so the new
    // value set further down counts from the reload on. With one group in the pattern, "$19999999"
    // is read as group 1 followed by 9999999.
    server.shop.distort = answer => ({ text: JSON.stringify(answer).replace(/("specVal":"燕麦","prodId":)\d+/, `$1${other}`) })
    await page.goto(goods(MUG))
    await page.getByRole('button', { name: '加入购物车', exact: true }).tap()
    const sheet = page.getByRole('dialog', { name: '选择规格' })
    await sheet.getByRole('button', { name: '燕麦' }).tap()
    // Choosing the colour looks up its own goods, and 9999999 doesn't exist.
    await expect(page.getByText('商品不存在或已下架')).toBeVisible()
    await sheet.getByRole('button', { name: '雾绿' }).tap()
    await sheet.getByRole('button', { name: '450ml' }).tap()
    await expect(sheet.getByText('暂时缺货')).toBeHidden()
    const added = page.waitForRequest('**/addCartCheck*')
    await sheet.getByRole('button', { name: '加入购物车' }).tap()
    // The failed switch must leave the sheet with the mug, so that is what goes into the cart.
    expect((await added).postDataJSON()).toMatchObject({ productId: MUG })
    await expect(sheet).toBeHidden()

    other = 4001
    await page.reload()
    await page.getByRole('button', { name: /^选择/ }).tap()
    await sheet.getByRole('button', { name: '燕麦' }).tap()
    // 30袋 is a choice of goods 4001, so the sheet has moved on to the goods behind the colour.
    await expect(sheet.getByRole('button', { name: '30袋' })).toBeVisible()
  })

  test('joins a group that others have opened', async ({ page }) => {
    await page.goto(goods(1003))
    await page.getByRole('button', { name: '去凑团' }).first().tap()
    const sheet = page.getByRole('dialog', { name: '选择规格' })
    await expect(sheet).toContainText('75起')
    await sheet.getByRole('button', { name: '12枚 礼盒' }).tap()
    await sheet.getByRole('button', { name: '立即购买' }).tap()
    await expect(page).toHaveURL(/order-confirm/)
    expect(await page.evaluate(() => localStorage.getItem('previewOrderData'))).toContain('"groupId":31')
  })

  test('is told what is missing before they may buy', async ({ page, server }) => {
    // Only one request fails, so the first tap ends in a message without a sheet and the second
    // gets through.
    server.shop.trouble('GET /api/shop/qualificationsCheck/{id}', { status: 503 }, 1)
    await page.goto(goods(MUG))
    const buy = page.getByRole('button', { name: '立即购买' })
    await buy.tap()
    await expect(page.getByText('当前服务不可用')).toBeVisible()
    await expect(page.getByRole('dialog', { name: '选择规格' })).toBeHidden()
    await buy.tap()
    await expect(page.getByRole('dialog', { name: '选择规格' })).toBeVisible()
  })
})

test('a guest looks at everything and is asked for a login when buying', async ({ page }) => {
  await page.goto(goods(MUG))
  await expect(page.getByRole('heading', { name: '磨砂釉马克杯' })).toBeVisible()
  await expect(page.getByRole('button', { name: '收藏' })).toBeHidden()
  for (const name of ['立即购买', '选择']) {
    await page.getByRole('button', { name }).first().tap()
    await expect(page.getByRole('button', { name: '去登录' })).toBeVisible()
    await page.getByRole('button', { name: '关闭' }).tap()
    await page.waitForTimeout(1000)
  }
})

test('pictures fill the screen, and the back key returns to the page', async ({ page }) => {
  await page.goto(goods(MUG))
  // The ring of slides has copies that nobody can touch.
  await page.locator('.slide:not([inert])').getByRole('button', { name: '看大图' }).tap()
  const viewer = page.getByRole('dialog', { name: '图片' })
  await expect(viewer).toContainText('1 / 3')
  // The finger moves 290 pixels to the left, which brings the next picture.
  await drag(page, [330, 400], [40, 400])
  await expect(viewer).toContainText('2 / 3')
  // The back key takes away the viewer alone; the goods page beneath it stays.
  await page.goBack()
  await expect(viewer).toBeHidden()
  await expect(page).toHaveURL(/goods-detail/)
})

test('the bar leads to the parts of the page', async ({ page }) => {
  await page.goto(goods(MUG))
  await page.getByRole('button', { name: /买家评价/ }).scrollIntoViewIfNeeded()
  await page.getByRole('tab', { name: '详情' }).tap()
  await expect(page.getByRole('tab', { name: '详情' })).toHaveAttribute('aria-selected', 'true')
  // The name may fit more than one heading, and an expectation on a single element fails when it
  // finds several.
  await expect(page.getByRole('heading', { name: '商品详情' }).last()).toBeInViewport()
})

test('goods that are gone say so, and a bad network can be tried again', async ({ page, server }) => {
  await page.goto(goods(9999999))
  await expect(page.getByText('商品不存在或已下架').first()).toBeVisible()
  await page.getByRole('button', { name: '去逛逛' }).tap()
  await expect(page).toHaveURL(/pages\/index\/index/)

  // One failing answer is enough: the first load shows 重试, and the retry is answered as usual.
  server.shop.trouble('GET /api/shop/getNewPithyProductInfo/{id}', { status: 502 }, 1)
  await page.goto(`${goods(MUG)}&again=1`)
  await page.getByRole('button', { name: '重试' }).tap()
  await expect(page.getByRole('heading', { name: '磨砂釉马克杯' })).toBeVisible()
})

test.describe('packages', () => {
  test.use({ member: '86001' })

  test('goods that belong together are bought at the package’s price', async ({ page }) => {
    await page.goto(goods(6001))
    await page.getByRole('button', { name: /围炉煮茶/ }).tap()
    const buy = page.getByRole('button', { name: '立即购买' })
    // The goods of the package still lack a choice, so buying must stop with a hint first.
    await buy.tap()
    await expect(page.getByText('请选择商品规格')).toBeVisible()

    const sheet = page.getByRole('dialog', { name: '选择规格' })
    await page.getByRole('button', { name: /米白陶瓷茶壶套装/ }).tap()
    await sheet.getByRole('button', { name: '一壶三杯' }).tap()
    await sheet.getByRole('button', { name: '确认选择' }).tap()
    await expect(sheet).toBeHidden()
    // Whoever takes more is asked what exactly.
    await page.locator('label').filter({ has: page.getByRole('checkbox', { name: /黄油曲奇/ }) }).tap()
    await sheet.getByRole('button', { name: '原味' }).tap()
    await sheet.getByRole('button', { name: '确认选择' }).tap()
    await expect(page.getByText('为你节省')).toContainText('36.8')
    await buy.tap()
    await expect(page).toHaveURL(/order-confirm/)
    // Matching arrays must be equally long: the order holds the main goods and the one ticked
    // extra, in this order, and nothing else.
    expect(await page.evaluate(() => JSON.parse(localStorage.getItem('previewOrderData')!))).toMatchObject({ fixNum: 1, goods: [{ prodId: 6001 }, { prodId: 4004 }] })
  })
})
