/*
 * Drives the shop's browsing pages in a browser: search, filters, categories, favourites,
 * evaluations and stores. The helpers read goods names and prices from the page, and the sorting
 * tests poll them, because a list is loaded anew after each change of order. The tests that need a
 * failing or slow gateway arrange it through `server.shop.trouble` or `holdBack` just before the
 * tap that sends the request. Favourites and evaluations log in through `openAsMember`; the other
 * tests run as a guest.
 */
import type { Page } from '@playwright/test'
import { openAsMember } from './login'
import { expect, holdBack, test } from './shop'
import { boxOf, tapAt } from './touch'

/**
 * Buttons within goods cards whose accessible name doesn't begin with 把. The lookahead consumes
 * nothing, so `.first()` is the first remaining button in page order.
 */
const names = (page: Page) => page.getByRole('article').getByRole('button', { name: /^(?!把)/ })
/**
 * Prices come back in page order as numbers, so "¥29.9" gives 29.9. `replace` with a string takes
 * away one sign; a text with other words in it would give NaN, which fails the comparison in
 * `ascending`.
 */
const prices = async (page: Page) => (await page.locator('.goods-list .kit-price').allTextContents()).map(text => Number(text.replace('¥', '')))
/**
 * The first number has no predecessor and passes through `!index`. Equal neighbours are in order:
 * [20, 20, 35] passes, [35, 20] doesn't. An empty list passes too, so the callers wait for goods
 * before they ask.
 */
const ascending = (numbers: number[]) => numbers.every((number, index) => !index || numbers[index - 1]! <= number)

test('a search starts from what is typed, a hot word or the history, and can be sorted', async ({ page }) => {
  await page.goto('/#/pages/search/search')
  const field = page.getByRole('textbox')
  await expect(field).toBeFocused()
  await field.fill('酒')
  // Its edge is its own, not the scanner's beside it.
  const clear = await boxOf(page.getByRole('button', { name: '清空' }))
  // `x + width` is the right edge, and two pixels less is still inside the button. A plain `tap()`
  // would hit the middle and prove nothing about the edge.
  await tapAt(page, clear.x + clear.width - 2, clear.y + clear.height / 2)
  await expect(field).toHaveValue('')
  await field.fill('茶')
  await page.getByRole('button', { name: '绿茶白茶' }).tap()
  await expect(field).toHaveValue('绿茶白茶')
  await expect(names(page).first()).toBeVisible()

  await field.fill('咖啡')
  await field.press('Enter')
  await expect(page.getByRole('article').filter({ hasText: '咖啡' }).first()).toBeVisible()
  // The first tap puts the dearest first, the second turns the order round to the cheapest first.
  await page.getByRole('button', { name: '价格' }).tap()
  await page.getByRole('button', { name: '价格' }).tap()
  // The old order may still be on the page right after the tap, so the prices are read again until
  // they are sorted.
  await expect.poll(async () => ascending(await prices(page))).toBe(true)
  // A word needn't be sent by itself.
  await field.fill('普洱')
  // 普洱 is only typed, without Enter. Choosing an order has to search for what stands in the field,
  // not for 咖啡, which was sent last.
  await page.getByRole('button', { name: '销量' }).tap()
  await expect(page.getByRole('article').filter({ hasText: '普洱' }).first()).toBeVisible()

  await page.getByRole('button', { name: '取消' }).tap()
  await page.goto('/#/pages/search/search')
  const history = page.locator('.search-words', { hasText: '历史搜索' })
  // The newest word comes first. 普洱 counts although a sort button sent it, while 酒 and 茶 were
  // typed but replaced before any search and so are missing.
  await expect(history.locator('.word')).toHaveText(['普洱', '咖啡', '绿茶白茶'])
  await history.getByRole('button', { name: '清除历史搜索' }).tap()
  await expect(history).toBeHidden()
})

test('a word that the merchant gave a page opens it; a word for nothing helps on', async ({ page }) => {
  await page.route('**/searchProductListByKeyName*', async route => {
    const { keyName, keywordRedirect } = route.request().postDataJSON()
    // Only the request that asks for a redirect for 龙井 gets the made-up answer. Others go on to
    // the gateway, which the later search for 飞机 relies on.
    if (keyName !== '龙井' || !keywordRedirect) return route.continue()
    // The answer is a success with no goods but with a `url`, so the app has to follow the address
    // rather than show an empty result.
    await route.fulfill({ json: { REP_BODY: { RSPCOD: '000000', list: [], page: 1, totalSize: 0, url: '$router://pages/goods/group-goods-list?id=2' } } })
  })
  await page.goto('/#/pages/search/search')
  await page.getByRole('textbox').fill('龙井')
  await page.getByRole('textbox').press('Enter')
  await expect(page.getByRole('heading', { name: '春茶上新' })).toBeVisible()
  await page.getByRole('button', { name: '返回' }).tap()
  await page.getByRole('textbox').fill('飞机')
  await page.getByRole('textbox').press('Enter')
  await expect(page.getByText('没有找到相关商品')).toBeVisible()
  await expect(page.getByRole('heading', { name: '更多推荐' })).toBeVisible()
  // With nothing found there is nothing to sort, so the order buttons go away although
  // recommendations are shown.
  await expect(page.getByRole('button', { name: '价格' })).toBeHidden()
})

test('filters narrow a list at once and can be taken back', async ({ page }) => {
  await page.goto('/#/pages/goods/group-goods-list?id=5')
  await expect(page.getByRole('heading', { name: '厨房好物' })).toBeVisible()
  await page.getByRole('button', { name: '筛选' }).tap()
  const drawer = page.getByRole('dialog', { name: '筛选' })
  // The lowest price is above the highest, 200 against 100, and stays so until the highest becomes
  // 400.
  await drawer.getByPlaceholder('最低价').fill('200')
  await drawer.getByPlaceholder('最高价').fill('100')
  // What makes no sense yet stays for the shopper to mend.
  await drawer.getByRole('button', { name: '云起茶舍' }).tap()
  await expect(drawer.getByPlaceholder('最低价')).toHaveValue('200')
  // The second tap takes the store back, so that only the prices are at fault when 确认 is tapped.
  await drawer.getByRole('button', { name: '云起茶舍' }).tap()
  await drawer.getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('最大金额不能小于最小金额~')).toBeVisible()
  await drawer.getByPlaceholder('最高价').fill('400')
  // Nobody has tapped 确认 since 400 was filled in: the list behind the open drawer must follow the
  // field by itself.
  await expect.poll(async () => Math.min(...await prices(page))).toBeGreaterThanOrEqual(200)
  await drawer.getByRole('button', { name: '云起茶舍' }).tap()
  await drawer.getByRole('button', { name: '确认' }).tap()
  await expect(drawer).toBeHidden()
  await page.getByRole('button', { name: '清除筛选' }).tap()
  await expect(names(page).first()).toBeVisible()
})

test('categories keep the chosen tab, and goods their place while one is looked at', async ({ page }) => {
  await page.goto('/#/pages/index/index')
  await page.getByRole('navigation', { name: '主导航' }).getByRole('button', { name: '分类' }).tap()
  await page.getByRole('tab', { name: '茶与咖啡' }).first().tap()
  await page.getByRole('tab', { name: '红茶普洱' }).tap()
  await expect(names(page).first()).toContainText('正山小种')
  await page.getByRole('tab', { name: '厨房器皿' }).first().tap()
  await page.getByRole('tab', { name: '茶与咖啡' }).first().tap()
  // 红茶普洱 was chosen under 茶与咖啡 before the visit to 厨房器皿, and must still be chosen on return.
  await expect(page.getByRole('tab', { name: '红茶普洱' })).toHaveAttribute('aria-selected', 'true')

  await page.getByRole('tab', { name: '全部商品' }).tap()
  const place = () => page.getByRole('main').evaluate(element => element.scrollTop)
  // As far as the goods that have come allow.
  await expect.poll(async () => {
    // The browser stops at the end of the content, so a short list scrolls less than 900. Each
    // round scrolls again until enough goods have loaded to pass 500.
    await page.getByRole('main').evaluate(element => element.scrollTo(0, 900))
    return place()
  }).toBeGreaterThan(500)
  // Read after the scrolling has settled, since the exact place reached isn't known beforehand.
  const before = await place()
  // A tap at a point leaves the list where it is. A locator's `tap()` may scroll its target into
  // view first and so change the place that is compared below.
  await tapAt(page, 280, 400)
  await expect(page).toHaveURL(/goods-detail\?id=\d+/)
  await page.getByRole('button', { name: '返回' }).tap()
  await expect(page).toHaveURL(/category$/)
  await expect.poll(place).toBe(before)
})

test('the goods of a category can be put in order', async ({ page }) => {
  await page.goto('/#/pages/goods/category-goods-list?id=2')
  await expect(names(page).first()).toBeVisible()
  await page.getByRole('button', { name: '价格' }).tap()
  await page.getByRole('button', { name: '价格' }).tap()
  // As in the search, two taps on 价格 give the cheapest first.
  await expect.poll(async () => ascending(await prices(page))).toBe(true)
  await expect(names(page).first()).toContainText('咖啡豆')
})

test('favourites are removed by choice, and a failure leaves the choice', async ({ page, server }) => {
  await openAsMember(page, '/pages/collect/collect-list')
  const goods = page.getByRole('article')
  await expect(goods).toHaveCount(6)
  await expect(goods.filter({ hasText: '赣南脐橙' })).toContainText('比收藏时降价')
  await page.getByRole('button', { name: '编辑' }).tap()
  // Nothing is chosen yet, so the tap must bring a hint and remove nothing: the count further down
  // starts from the same six.
  await page.getByRole('button', { name: '取消收藏' }).tap()
  await expect(page.getByText('请选择商品哦')).toBeVisible()

  const first = page.getByRole('checkbox', { name: /^选择/ }).first()
  // `force` skips the checks on whether the box can be reached, but `check` still makes sure that
  // it ends up ticked.
  await first.check({ force: true })
  // The last argument limits the trouble to one request, so the same button works at the next tap.
  server.shop.trouble('POST /api/shop/delUserFavorites', { code: '500001', message: '服务繁忙' }, 1)
  await page.getByRole('button', { name: '取消收藏' }).tap()
  await expect(page.getByText('服务繁忙')).toBeVisible()
  await expect(first).toBeChecked()
  await page.getByRole('button', { name: '取消收藏' }).tap()
  // Six less the one that stayed chosen through the failure.
  await expect(goods).toHaveCount(5)
  await page.getByText('全选').tap()
  await page.getByRole('button', { name: '取消收藏' }).tap()
  await expect(page.getByText('暂无收藏')).toBeVisible()
})

test('an answer to an evaluation stands below it, and waits while it can’t be sent', async ({ page, server }) => {
  await openAsMember(page, '/pages/comment/commentList?prodId=2001')
  await page.getByRole('button', { name: '回复' }).first().tap()
  server.shop.trouble('POST /api/shop/saveCommmentReply', { code: '500001', message: '服务繁忙' }, 1)
  const text = page.getByPlaceholder('说点什么呗')
  await text.fill('第几泡最好喝？')
  await page.getByRole('button', { name: '发送' }).tap()
  await expect(page.getByText('服务繁忙')).toBeVisible()

  // The next one is begun meanwhile, and somebody else has written, too.
  const bringAnswer = await holdBack(page, /saveCommmentReply/)
  // The text isn't filled in again: the failed attempt must have left it in the field.
  await page.getByRole('button', { name: '发送' }).tap()
  await text.fill('水温多少？')
  const evaluations = server.shop.evaluationsOf(2001)
  // Taken before the `unshift` below, so this stays the evaluation being answered when its
  // position changes.
  const [answered] = evaluations
  // The new evaluation goes to the front and pushes the answered one from position 0 to 1, hence
  // `nth(1)` below. An app that files the answer by position would put it under the wrong one.
  evaluations.unshift({ ...answered!, id: 1, commentContent: '刚刚收到', replyList: [] })
  bringAnswer()
  await expect(page.getByRole('article').nth(1)).toContainText('林小满:第几泡最好喝？')
  // The answer belongs to the first text and mustn't clear the one typed since.
  await expect(text).toHaveValue('水温多少？')

  // Who closes the sheet and opens it again to read isn't turned out.
  const bringLast = await holdBack(page, /saveCommmentReply/)
  await page.getByRole('button', { name: '发送' }).tap()
  // Going back closes the sheet while the second answer is still held.
  await page.goBack()
  await page.getByRole('article').nth(1).getByRole('button', { name: '回复' }).first().tap()
  bringLast()
  await expect(page.getByRole('dialog').getByText('水温多少？')).toBeVisible()
  await expect(text).toHaveValue('')
  expect(answered!.replyList.at(-1)!.replyContent).toBe('水温多少？')
})

test('a new order that fails can be asked for again', async ({ page, server }) => {
  await page.goto('/#/pages/goods/group-goods-list?id=5')
  await expect(names(page).first()).toBeVisible()
  server.shop.trouble('POST /api/shop/product/searchProductListByKeyName', { code: '500001', message: '服务繁忙' }, 1)
  await page.getByRole('button', { name: '价格' }).tap()
  // Scrolling to the button would ask again, too.
  await page.getByRole('button', { name: '重试' }).dispatchEvent('click')
  // One tap sorts by falling price, so the reversed list has to ascend: [90, 50, 20] becomes [20,
  // 50, 90].
  await expect.poll(async () => ascending((await prices(page)).reverse())).toBe(true)
})

test('the keyboard asks again for a word whose goods didn’t come', async ({ page, server }) => {
  await page.goto('/#/pages/search/search')
  const field = page.getByRole('textbox')
  await field.fill('咖啡')
  await field.press('Enter')
  await expect(names(page).first()).toContainText('咖啡')
  server.shop.trouble('POST /api/shop/product/searchProductListByKeyName', { code: '500001', message: '服务繁忙' }, 1)
  await field.fill('茶')
  await field.press('Enter')
  await expect(page.getByText('加载失败')).toBeVisible()
  // The word hasn't changed since the failure; Enter must still send it again.
  await field.press('Enter')
  await expect(names(page).first()).toContainText('茶')
})

test('a shared store shows itself to who has no list of stores behind them', async ({ page }) => {
  await page.goto('/#/pages/goods/store-detail?id=3')
  await expect(page.getByRole('heading', { name: '山野集·上海安福路店' })).toBeVisible()
})
