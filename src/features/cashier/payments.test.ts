/*
 * Plays payments through from the tap to the page the shopper ends on, with `fetch` and the
 * phone's pay functions mocked and the navigation, storage and dialogs real. It covers what is
 * handed to each app, that one order is paid by one call at a time, and when a payment with an
 * unknown outcome makes the next one ask first. Each test sets the gateway's answer before it
 * starts to pay.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { logIn } from '@/gateway'
import { shownDialog } from '@/kit/dialog'
import { hereOnTop, type Here } from '@/kit/here'
import { installRoutes, relaunch, topPage } from '@/navigation'
import { pay, payByUnion } from '@/platform/pay'
import { storage } from '@/platform/storage'
import { shownToast } from '@/platform/toast'
import { payAtTill } from './offline/api'
import { handedOver, payByApp, payFromAccount, type PayApp } from './payments'

/**
 * Hoisted because `vi.mock` runs before ordinary constants exist. The mock reads it through a
 * getter, so a test can change it later.
 */
const phone = vi.hoisted(() => ({ hasUnionPay: true }))
vi.mock('@/platform/pay', () => ({ get hasUnionPay() { return phone.hasUnionPay }, pay: vi.fn(), payByUnion: vi.fn() }))

const CASHIER = '/pages/cashier/PayWayList'
const RESULT = '/pages/cashier/CashierResult'
const weChat = { appid: 'wx1', noncestr: 'n', partnerid: 'p', prepayid: 'x', timestamp: 1, sign: 's' }
const fetched = vi.fn()

/**
 * Makes a new `Response` for each request, since a body can be read only once.
 */
const gateway = (code: string, fields = {}) => fetched.mockImplementation(async () =>
  new Response(JSON.stringify({ REP_BODY: { RSPCOD: code, RSPMSG: '余额不足', ...fields } })))
/**
 * The last word of each requested path, such as "createZfbAppOrder", in the order of the requests.
 */
const calls = () => fetched.mock.calls.map(([url]) => url.match(/\w+(?=\?|$)/)![0])

let here: Here
beforeEach(async () => {
  vi.stubGlobal('fetch', fetched)
  vi.clearAllMocks()
  storage.clear()
  installRoutes([{ path: CASHIER }, { path: RESULT }], { render: () => null })
  // Comes after the routes are installed and before `hereOnTop`, so that `here` is taken while the
  // cashier is on top.
  relaunch(CASHIER)
  here = hereOnTop()
  await logIn({ token: 't', merchantId: '7' })
})

const start = (app: PayApp, merge = {}) => payByApp(here, { app, orderId: 'U1', jumpType: '2', ...merge })
const fromAccount = () => payFromAccount(here, { orderId: 'U1', busOrderId: 'M1', payType: '3', smsCode: '123456' })
const atTill = () => payAtTill(here, { orderId: 'U1', payType: '1', userId: '7', appCode: '1', param: '123456' })

test('WeChat gets exactly what it signs', async () => {
  gateway('000000', { ...weChat, extra: 1 })
  vi.mocked(pay).mockResolvedValue(true)
  await start('wxpay')
  // Compared as text, so the order of the keys counts too. `extra` is dropped, `package` is added,
  // and the timestamp 1 turns into "1".
  expect(pay).toHaveBeenCalledExactlyOnceWith('wxpay', '{"appid":"wx1","noncestr":"n","package":"Sign=WXPay","partnerid":"p","prepayid":"x","timestamp":"1","sign":"s"}')
  expect(topPage.value).toMatchObject({ path: RESULT, query: { jumpType: '2', orderNo: 'U1' } })
  // The gateway has yet to hear of it.
  expect(handedOver('U1').stands()).toBe(true)
})

test('who does not pay stays at the cashier', async () => {
  gateway('000000', { paramStr: 'alipay-order' })
  vi.mocked(pay).mockResolvedValue(false)
  await start('alipay')
  expect(calls()).toEqual(['createZfbAppOrder'])
  expect([topPage.value!.path, handedOver('U1').stands()]).toEqual([CASHIER, false])
})

test.each([
  ['WeChat', 'wxpay', undefined], ['Alipay', 'alipay', 'U1'], ['a bank', 'unionpay', undefined],
] as const)('through UnionPay, %s always ends on the result page', async (_, app, handedOn) => {
  gateway('000000', { unionpay: 1, paramStr: 'union-order' })
  vi.mocked(payByUnion).mockImplementation(async () => {
    // Looked at from inside the mock, because the stored id matters at the moment UnionPay is
    // opened. Only Alipay expects one.
    expect(storage.get('orderId')).toBe(handedOn)
    return false
  })
  await start(app)
  expect(payByUnion).toHaveBeenCalledExactlyOnceWith(app, 'union-order')
  expect(topPage.value).toMatchObject({ path: RESULT, query: { error: '支付取消', jumpType: '2', orderNo: 'U1' } })
})

test('a phone without UnionPay says so, and the cashier stays', async () => {
  gateway('000000', { unionpay: '1', paramStr: 'union-order' })
  phone.hasUnionPay = false
  await start('unionpay')
  // Set back before the checks, so that a failed one can't leave it `false` for the tests that
  // follow.
  phone.hasUnionPay = true
  expect(payByUnion).not.toHaveBeenCalled()
  expect(shownToast.value).toContain('不支持云闪付')
  expect(topPage.value!.path).toBe(CASHIER)
})

test.each([
  ['an app', () => start('wxpay')], ['the account', fromAccount], ['the till', atTill],
])('while an order is being paid, nothing else pays it: %s', async (_, pay) => {
  // With the table above this tries all nine pairs, also a way against itself. All three use the
  // order "U1", which is what makes them exclude each other.
  for (const first of [() => start('alipay'), fromAccount, atTill]) {
    fetched.mockClear()
    let answer!: (response: Response) => void
    // Holds the first request open until `answer` is called, so the second payment surely comes
    // while the first is under way.
    fetched.mockReturnValueOnce(new Promise(resolve => { answer = resolve }))
    const payment = first()
    await expect(pay()).rejects.toMatchObject({ ok: false })
    expect(shownToast.value).toBe('正在处理，请稍候')
    // A refusal ends the first payment without paying the order, so the next round can start
    // afresh.
    answer(new Response('{"REP_BODY":{"RSPCOD":"900003"}}'))
    await expect(payment).rejects.toMatchObject({ code: '900003' })
    expect(calls()).toHaveLength(1)
  }
})

function loseAnswer() {
  vi.spyOn(console, 'error').mockReturnValueOnce()
  // A `TypeError` is what `fetch` throws without a network. Only the next request is lost; later
  // ones get what `gateway` has set.
  fetched.mockRejectedValueOnce(new TypeError('Failed to fetch'))
}

const answerDoubt = async (isSure: boolean) => {
  await vi.waitFor(() => expect(shownDialog.value!.message).toContain('付款可能已经成功'))
  shownDialog.value!.answer(isSure)
}

test.each([
  ['from the account', fromAccount], ['in part from the account', () => start('wxpay', { mergePay: 1, balanceAmt: 100 })],
])('after a payment %s without an answer the next one asks first, until it is known how that went', async (_, pay) => {
  loseAnswer()
  await expect(pay()).rejects.toMatchObject({ ok: false })
  gateway('000000', weChat)
  const other = start('wxpay')
  await answerDoubt(true)
  await other
  const next = fromAccount()
  await answerDoubt(false)
  await expect(next).rejects.toMatchObject({ ok: false })
  // The lost request and the one after the shopper agreed. The payment they declined never reached
  // the gateway.
  expect(calls()).toHaveLength(2)
})

test('what was only made ready has cost nothing: the next payment asks nothing', async () => {
  loseAnswer()
  await expect(start('wxpay')).rejects.toMatchObject({ ok: false })
  gateway('000000')
  // Nobody answers a dialog here, so if one were shown this would wait until the test times out.
  await fromAccount()
  expect(calls()).toEqual(['createWechatAppOrder', 'configPay'])
})

test('who has left the cashier while the payment was made ready isn\'t asked for money', async () => {
  gateway('000000', weChat)
  const started = start('wxpay')
  // Runs before the gateway's answer is handled, so the cashier is gone by the time WeChat would
  // be opened.
  relaunch(RESULT)
  await started
  expect(pay).not.toHaveBeenCalled()
})
