import { beforeEach, expect, test, vi } from 'vitest'
import { logIn } from '@/gateway'
import { installRoutes, relaunch, topPage } from '@/navigation'
import { pay, payByUnion } from '@/platform/pay'
import { storage } from '@/platform/storage'
import { shownToast } from '@/platform/toast'
import { createCloudPayAction, createWxAppOrderAction, createZfbAppOrderAction, payAlone } from './payments'

const phone = vi.hoisted(() => ({ hasUnionPay: true }))
vi.mock('@/platform/pay', () => ({ get hasUnionPay() { return phone.hasUnionPay }, pay: vi.fn(), payByUnion: vi.fn() }))

const CASHIER = '/pages/cashier/PayWayList'
const RESULT = '/pages/cashier/CashierResult'
const order = { orderId: 'U1', jumpType: 2 }
const weChat = { appid: 'wx1', noncestr: 'n', partnerid: 'p', prepayid: 'x', timestamp: '1', sign: 's' }
const fetched = vi.fn()

const gateway = (code: string, fields = {}) => fetched.mockImplementation(async () =>
  new Response(JSON.stringify({ REP_BODY: { RSPCOD: code, RSPMSG: '余额不足', ...fields } })))
const calls = () => fetched.mock.calls.map(([url]) => url.match(/\w+(?=\?)/)![0])

beforeEach(async () => {
  vi.stubGlobal('fetch', fetched)
  vi.clearAllMocks()
  storage.clear()
  installRoutes([{ path: CASHIER }, { path: RESULT }], { render: () => null })
  relaunch(CASHIER)
  await logIn({ token: 't', merchantId: '7' })
})

test('WeChat gets exactly what it signs', async () => {
  gateway('000000', { ...weChat, extra: 1 })
  vi.mocked(pay).mockResolvedValue(true)
  await createWxAppOrderAction({ ...order, wxAppId: 'wx1' })
  expect(pay).toHaveBeenCalledExactlyOnceWith('wxpay', '{"appid":"wx1","noncestr":"n","package":"Sign=WXPay","partnerid":"p","prepayid":"x","timestamp":"1","sign":"s"}')
  expect(topPage.value).toMatchObject({ path: RESULT, query: { jumpType: '2', orderNo: 'U1' } })
})

test('who does not pay stays at the cashier', async () => {
  gateway('000000', { paramStr: 'alipay-order' })
  vi.mocked(pay).mockResolvedValue(false)
  await createZfbAppOrderAction(order)
  expect(calls()).toEqual(['createZfbAppOrder'])
  expect(topPage.value!.path).toBe(CASHIER)
})

test.each([
  ['WeChat', 'wxpay', () => createWxAppOrderAction({ ...order, wxAppId: 'wx1' }), undefined],
  ['Alipay', 'alipay', () => createZfbAppOrderAction(order), 'U1'],
  ['a bank', 'unionpay', () => createCloudPayAction(order), undefined],
] as const)('through UnionPay, %s always ends on the result page', async (_, method, start, handedOn) => {
  gateway('000000', { unionpay: '1', paramStr: 'union-order' })
  vi.mocked(payByUnion).mockImplementation(async () => {
    expect(storage.get('orderId')).toBe(handedOn)
    return false
  })
  await start()
  expect(payByUnion).toHaveBeenCalledExactlyOnceWith(method, 'union-order')
  expect(topPage.value).toMatchObject({ path: RESULT, query: { error: '支付取消', jumpType: '2', orderNo: 'U1' } })
})

test('a phone without UnionPay says so, and the cashier stays', async () => {
  gateway('000000', { unionpay: '1', paramStr: 'union-order' })
  phone.hasUnionPay = false
  await createCloudPayAction(order)
  phone.hasUnionPay = true
  expect(payByUnion).not.toHaveBeenCalled()
  expect(shownToast.value).toContain('不支持云闪付')
  expect(topPage.value!.path).toBe(CASHIER)
})

test('two taps start one payment, and a failed one can be tried again', async () => {
  gateway('900003')
  await Promise.all([createZfbAppOrderAction(order), createZfbAppOrderAction(order)])
  expect(calls()).toEqual(['createZfbAppOrder'])
  await createZfbAppOrderAction(order)
  expect(calls()).toHaveLength(2)
  expect(pay).not.toHaveBeenCalled()
})

test('while an order is being paid from an account, no app is asked to pay it', async () => {
  gateway('000000', weChat)
  vi.mocked(pay).mockResolvedValue(true)
  let finish = () => {}
  const payment = payAlone('U1', () => new Promise<void>(resolve => { finish = resolve }))
  await createWxAppOrderAction({ ...order, wxAppId: 'wx1' })
  expect(fetched).not.toHaveBeenCalled()
  finish()
  await payment
  await createWxAppOrderAction({ ...order, wxAppId: 'wx1' })
  expect(pay).toHaveBeenCalledOnce()
})

test('who has left the cashier while the payment was made ready isn\'t asked for money', async () => {
  gateway('000000', weChat)
  const started = createWxAppOrderAction({ ...order, wxAppId: 'wx1' })
  relaunch(RESULT)
  await started
  expect(pay).not.toHaveBeenCalled()
})
