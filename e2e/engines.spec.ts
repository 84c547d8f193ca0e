/*
 * Compares the app in other browser engines with Chromium, and checks in WebKit a few things that
 * engines do differently: scrolling, copying, growing fields and focus. The other browsers are
 * driven through small objects that open addresses and run expressions given as text, which is why
 * much of the code here is JavaScript within strings. Layout is compared by running `look` on both
 * sides and matching the lists by name and position. A browser missing on the machine skips its
 * test, and one that was started is closed in `finally`, even after a failure.
 */
import { changed } from './answers'
import { hasOlderBrowser, openOlderBrowser } from './olderBrowser'
import { expect, memberOf, test } from './shop'
import { boxOf } from './touch'
import { startWebKit, webKits } from './webKit'

/** A browser with another engine than this machine's Chromium, which all other tests run in. */
interface Other {
  open(url: string): Promise<unknown>
  /**
   * Takes source text, not a function, so nothing from this module can be used inside the
   * expression.
   */
  run<Answer>(expression: string): Promise<Answer>
  close(): Promise<void>
}

/** Something that can be tapped or read: its name, and where it stands. */
type Thing = [name: string, ...box: number[]]

/** Runs in the browser. What lies under something else doesn't count, as no finger gets there. */
function look() {
  const things: Thing[] = []
  for (const thing of document.querySelectorAll('button, a, input, h1, h2, h3, img')) {
    const { left, top, width, height } = thing.getBoundingClientRect()
    // Tests the middle of the box. Outside the visible window `elementFromPoint` gives null, so
    // things further down the page are left out.
    const hit = document.elementFromPoint(left + width / 2, top + height / 2)
    // Clocks go on.
    const name = (thing.getAttribute('aria-label') || thing.textContent || '').replace(/\d+/g, '0').trim()
    // Either may contain the other: the hit can be a label inside a button, or a wrapper around an
    // image. Names have their runs of digits reduced to 0 by now, so 12:05 and 12:06 both read
    // 0:0.
    if (hit && (thing.contains(hit) || hit.contains(thing))) things.push([`${thing.tagName} ${name}`, left, top, width, height])
  }
  return things
}
/**
 * Turns the source of `look` into a call that can be sent to a browser. `look` must therefore stay
 * self-contained: a helper or constant from this module would be undefined there.
 */
const LOOK = `(${look})()`

/** Letters may differ in size, by a little. */
const isSame = ([name, ...box]: Thing, [otherName, ...otherBox]: Thing) =>
  name === otherName && box.every((side, index) => Math.abs(side - otherBox[index]!) < 6)

/**
 * The values carry their own quotes because they are stored as JSON. Storage belongs to an origin,
 * so a page of the server has to be open before this runs.
 */
const LOGIN = `Object.assign(localStorage, { '1000011_KX_token': '"login-of-86001"', '1000011_KX_merchantId': '"1086001"' })`

async function startOlderChromium(): Promise<Other> {
  const page = await openOlderBrowser()
  return {
    // An address that differs in its hash alone opens no new page.
    open: async url => { await page.goto('about:blank'); await page.goto(url) },
    run: expression => page.evaluate(expression),
    // Closes the whole browser, not just the page, since it was started for one test.
    close: () => page.context().browser()!.close(),
  }
}

const others: { name: string, isThere: boolean, start: () => Promise<Other> }[] = [
  ...webKits.map(webKit => ({ ...webKit, start: () => startWebKit(webKit) })),
  { name: 'Chromium of 2021', isThere: hasOlderBrowser, start: startOlderChromium },
]

for (const { name, isThere, start } of others) {
  test(`all stands in the ${name} where it does in today’s Chromium`, async ({ page, server }) => {
    test.skip(!isThere, 'There is no such browser on this machine')
    test.setTimeout(300_000)
    const other = await start()
    const order = memberOf(server).orders.find(({ step }) => step === 'toPay')!.orderId
    // Names of goods and titles of posts are longer than there is room for.
    server.shop.distort = changed((value, name) => /^(name|prodName|title)$/.test(name ?? '') && (value as string)?.length > 7 ? String(value).repeat(4) : value)
    try {
      // Each path comes with a text that shows its page has arrived. The first is opened as a
      // guest and the rest as a member, as the login is stored at the end of a round and read on
      // the next full load.
      for (const [path, text] of [
        ['/pages/index/index', '今日限时购'],
        ['/pages/category/category', '全部商品'],
        ['/pages/goods/category-goods-list?id=2', '龙井'],
        ['/pages/user-defined/user-defined-tab', '喝杯茶'],
        ['/pages/bbs/index', '推荐'],
        ['/pages/cart/cart', '购物车'],
        ['/pages/user-defined/user-center', '我的订单'],
        ['/pages/goods/goods-detail?id=2003', '立即购买'],
        [`/pages/store-order/order-detail?id=${order}`, '取消订单'],
        [`/pages/cashier/PayWayList?orderNo=${order}&jumpType=1`, '确认支付'],
      ]) {
        await page.goto('about:blank')
        await page.goto(`/#${path}`)
        await other.open(`${server.url}/#${path}`)
        await boxOf(page.getByText(text!).first())
        // Looks at both browsers anew until everything in Chromium has a counterpart with the same
        // name and with all four measures less than 6 pixels off. Things that only the other
        // browser shows don't count. On failure the list names what found no match.
        await expect.poll(async () => {
          const [expected, found] = [await page.evaluate<Thing[]>(LOOK), await other.run<Thing[]>(LOOK)]
          return expected.filter(thing => !found.some(other => isSame(thing, other)))
        }, path).toEqual([])
        // Members are greeted at home, guests aren't.
        await page.evaluate(LOGIN)
        await other.run(LOGIN)
      }
    } finally {
      await other.close()
    }
  })
}

test('in today’s WebKit late pictures move nothing that is being read, the first tap copies, and a field grows with its words', async ({ server }) => {
  test.skip(!webKits[1]!.isThere, 'There is no such browser on this machine')
  const { open, run, tap, close } = await startWebKit(webKits[1]!)
  const details = "document.querySelector('.kit-rich-text')"
  const end = `${details}.getBoundingClientRect().bottom`
  // Brings the end of the details to 200 pixels below the top of the window: with the end at 1700,
  // it scrolls on by 1500.
  const scroll = () => run(`${details}.closest('main').scrollTop += ${end} - 200`)
  try {
    await open(`${server.url}/#/pages/goods/goods-detail?id=2001`)
    await expect.poll(() => run(`!!${details}?.querySelector('img')`)).toBe(true)
    await scroll()
    await expect.poll(() => run(`${details}.querySelectorAll('img[data-src]').length`)).toBe(0)
    // They have taken their room by then.
    await new Promise(resolve => setTimeout(resolve, 300))
    // Pictures that loaded meanwhile may have pushed the end away, so it is put back at 200 before
    // the real trial.
    await scroll()
    // Makes a picture above the end grow, as a late one would. The end has to stay within 5 pixels
    // of 200, so the scroll position must make up for the growth.
    await run(`void (${details}.querySelector('img').style.minHeight = '900px')`)
    await expect.poll(async () => Math.abs(await run<number>(end) - 200)).toBeLessThan(5)

    await run(LOGIN)
    await open(`${server.url}/#/pages/store-order/order-detail?id=${memberOf(server).orders[0]!.orderId}`)
    await expect(() => tap('[aria-label="复制订单编号"]')).toPass()
    await expect.poll(() => run(`document.querySelector('.kit-toast[role=status]').textContent`)).toContain('复制成功')

    await open(`${server.url}/#/pages/address/address-edit`)
    const height = "document.querySelector('textarea')?.clientHeight"
    await expect.poll(() => run(height)).toBeGreaterThan(0)
    // As when other pages' styles come.
    await run('void (document.adoptedStyleSheets = [new CSSStyleSheet()])')
    const line = await run<number>(height)
    // Setting `value` from a script fires no event, so `input` is sent by hand for the field to
    // notice its 60 characters.
    await run(`(field => { field.value = '${'树'.repeat(60)}'; field.dispatchEvent(new Event('input')) })(document.querySelector('textarea'))`)
    await expect.poll(() => run(height)).toBeGreaterThan(3 * line)
  } finally {
    await close()
  }
})

for (const webKit of webKits) {
  test(`in the ${webKit.name} nobody writes into what is being sent, and whoever was refused writes on`, async ({ server }) => {
    test.skip(!webKit.isThere, 'There is no such browser on this machine')
    const { open, run, type, close } = await startWebKit(webKit)
    // The delay of a second leaves time to see the form locked and to type into it; the refusal
    // then has to unlock it.
    server.shop.trouble('POST /login/app/updateUserDetail', { delay: 1000, code: '900001', message: '昵称含有敏感词' })
    const isSending = () => run("!!document.querySelector('form[inert]')")
    try {
      // Any address of the server will do for storing the login. An image doesn't start the app,
      // which thus finds the login on its first start.
      await open(`${server.url}/icon.png`)
      await run(LOGIN)
      await open(`${server.url}/#/pages/belong-to-mine/membersNickname`)
      await expect.poll(() => run("!!document.querySelector('input:focus')")).toBe(true)
      // The second character is the Enter key in WebDriver, which sends the form.
      await type('a\uE007')
      await expect.poll(isSending).toBe(true)
      await type('b')
      await expect.poll(isSending).toBe(false)
      await type('c')
      // The `b` was typed while the form was inert and must be lost, or the value would end in
      // `abc`. The `c` was typed without tapping the field again, so it also shows that the focus
      // is back.
      expect(await run("document.querySelector('input').value")).toMatch(/ac$/)
    } finally {
      await close()
    }
  })
}
