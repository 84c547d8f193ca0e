/*
 * Checks what the home page does on arrival: the red envelope of a link, the greetings that
 * follow, loading after a lost connection, and who is credited for a guest. The greetings come one
 * by one, each after the one before is closed, so the order of the taps matters. Credits are read
 * from localStorage or gathered from the requests sent.
 */
import { logIn } from './login'
import { expect, test } from './shop'
import { tapAt } from './touch'

test('a guest opens the red envelope of a shared link after logging in, and the home page greets in turn', async ({ page, server }) => {
  await page.goto('/#/pages/index/index?bId=88&dId=5&fId=7')
  const open = page.getByRole('button', { name: '打开红包' })
  await open.tap()
  await expect(page).toHaveURL(/login\/login/)
  await logIn(page)

  // The envelope has survived the way through the login and has to be opened once more, now as a
  // member.
  await open.tap()
  await expect(page.getByText('— 恭喜您获得 —')).toBeVisible()
  await expect(page.getByText('8.88')).toBeVisible()
  expect(server.shop.redEnvelopes[0]!.log.remainCount).toBe(3)

  // The advert waits for the envelope, the coupons for the advert.
  const advert = page.getByRole('button', { name: '查看活动' })
  await expect(advert).toBeHidden()
  // A tap beside it doesn't lose it.
  await tapAt(page, 20, 20)
  await expect(page.getByText('8.88')).toBeVisible()
  await page.getByRole('button', { name: '关闭' }).tap()
  await expect(advert).toBeVisible()
  await expect(page.getByText('查看我的优惠券')).toBeHidden()
  await page.getByRole('button', { name: '关闭' }).tap()
  await expect(page.getByText('查看我的优惠券')).toBeVisible()

  // The same link, followed once more in the running app.
  await page.goto('/#/pages/index/index?bId=88&dId=5&fId=7')
  await expect(page.getByText('已领取该红包')).toBeVisible()
})

test('what a lost connection kept away comes by itself when it is back', async ({ page, context }) => {
  await page.goto('/')
  await expect(page.getByText('今日限时购')).toBeVisible()
  await context.setOffline(true)
  // Scrolling down is what makes this part load, so it happens while the phone is offline.
  await page.getByText('猜你喜欢').scrollIntoViewIfNeeded()
  await expect(page.getByText('加载失败')).toBeVisible()
  await context.setOffline(false)
  await expect(page.getByText('加载失败')).toBeHidden()
  // Nothing was tapped in between: the goods appear because the connection is back.
  await expect(page.getByRole('button', { name: '每日坚果 六种果仁 30袋', exact: true })).toBeVisible()
})

test('whoever printed a code of the shop is credited with the guest that it brings', async ({ page }) => {
  // The scene is encoded once more within the address: suid%3D34 stands for suid=34.
  await page.goto('/#/pages/index/index?scene=suid%3D34')
  await expect.poll(() => page.evaluate(() => localStorage.getItem('1000011_KX_recommend_info'))).toContain('"34"')
})

test('who shared a link is credited once with the member who follows it, also in the running app', async ({ openPhone, server }) => {
  const page = await openPhone('86001')
  const credited: string[] = []
  page.on('request', request => {
    const told = new URLSearchParams(request.postData() ?? '')
    if (request.url().includes('goodsDistribution/create')) credited.push(`${told.get('fromUserId')} ${told.get('goodsId')}`)
  })
  // Addresses that differ only behind the # leave the app running instead of loading it anew.
  const follow = (address: string) => page.goto(`${server.url}/#/pages/${address}`)
  await follow('decorate/basic?id=302&shareUserId=34')
  await expect.poll(() => credited).toEqual(['34 0'])
  await follow('goods/category-goods-list?id=2&shareUserId=35')
  await page.getByRole('button', { name: /^茉莉龙珠/ }).tap()
  await follow('goods/goods-detail?id=2001&suid=36')
  await page.goBack()
  // Exact equality proves that neither opening goods from the list nor going back credits anyone
  // again. Lists are credited with goods 0, a goods page with its id.
  await expect.poll(() => credited).toEqual(['34 0', '35 0', '36 2001'])
})
