import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { appEvents } from '@/lib/events'
import { shownToast } from '@/platform/toast'
import { sendAhead } from './ahead'
import { API_CODE } from './protocol'
import { request } from './request'
import { PAGE_ROAD, STORE_ROAD, type Road } from './roads'
import { send } from './send'
import { isLoggedIn, logIn, logOut, session } from './session'

const fetched = vi.fn<(url: string, init: RequestInit) => Promise<Response>>()
const reports = vi.fn()
const loginAsked = vi.fn()
appEvents.on('callFailed', reports)
appEvents.on('toLogin', loginAsked)

const answer = (status: number, body: unknown) =>
  fetched.mockImplementation(async () => new Response(typeof body === 'string' ? body : JSON.stringify(body), { status }))
const reply = (RSPCOD?: string | number, RSPMSG = '', fields = {}) => ({ REP_BODY: { RSPCOD, RSPMSG, ...fields } })

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', fetched)
  vi.spyOn(console, 'error').mockImplementation(() => {})
  logOut()
  vi.clearAllMocks()
})
afterEach(() => vi.useRealTimers())

test.each<[string, Road, number, unknown, string, boolean]>([
  ['an HTTP error', PAGE_ROAD, 502, '<html>', '业务系统繁忙，请稍候重试（502）', true],
  ['an HTTP error without a text of its own', STORE_ROAD, 404, {}, '未定义的错误，请截图并联系客服处理(404)', true],
  ['status 400 on the page road', PAGE_ROAD, 400, reply('1', '参数错误'), '参数错误', true],
  ['status 400 on the store road', STORE_ROAD, 400, reply('1', '参数错误'), '未定义的错误，请截图并联系客服处理(400)', true],
  ['a failure with a message', PAGE_ROAD, 200, reply('100000', '已领完'), '已领完', true],
  ['a failure without one', STORE_ROAD, 200, reply('123456'), '未知错误，错误代码123456', true],
  ['too little money on the page road', PAGE_ROAD, 200, reply(API_CODE.balanceNotEnough, 'x'), '余额不足', false],
  ['too little money on the store road', STORE_ROAD, 200, reply(API_CODE.balanceNotEnough, 'x'), 'x', true],
  ['too few points on the page road', PAGE_ROAD, 200, reply(API_CODE.pointsNotEnough, 'x'), '', false],
  ['a level that is too low', STORE_ROAD, 200, reply(API_CODE.levelLimit, 'x'), '会员等级不足', false],
  ['no envelope', PAGE_ROAD, 200, { hello: 1 }, '网络请求错误', true],
  ['an empty answer', STORE_ROAD, 200, '', '网络请求失败', true],
  ['the login page of a café', PAGE_ROAD, 200, '<html>please pay</html>', '网络请求错误', true],
  ['a plain text', PAGE_ROAD, 200, '系统维护中', '系统维护中', true],
])('%s is told in words', async (_, road, status, body, message, isReported) => {
  answer(status, body)
  expect(await send({ endpoint: 'GET /x' }, road)).toMatchObject({ ok: false, message })
  expect(reports).toHaveBeenCalledTimes(isReported ? 1 : 0)
})

test('a network that is gone is a failure with a message', async () => {
  fetched.mockRejectedValue(new TypeError('Failed to fetch'))
  expect(await send({ endpoint: 'GET /x' }, STORE_ROAD)).toEqual({ ok: false, message: '网络请求失败' })
})

test('several calls without a network have one text; what else goes wrong takes its place', async () => {
  const told = async (road: Road) => {
    await request('GET /x', { road }).catch(() => {})
    return shownToast.value
  }
  fetched.mockRejectedValue(new TypeError('Failed to fetch'))
  expect([await told(STORE_ROAD), await told(PAGE_ROAD)]).toEqual(['网络请求失败', '网络请求失败'])
  answer(200, reply('100000', '已领完'))
  expect(await told(PAGE_ROAD)).toBe('已领完')
})

test('a guest is asked to log in before anything is sent', async () => {
  expect(await send({ endpoint: 'GET /x', mustLogin: true }, PAGE_ROAD)).toMatchObject({ ok: false, loginNeeded: true })
  vi.advanceTimersByTime(499)
  expect(loginAsked).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(loginAsked).toHaveBeenCalledOnce()
  expect(fetched).not.toHaveBeenCalled()
})

test('a result code says the same as a number, and nothing where there is none', async () => {
  const outcomes = []
  for (const code of [0, 900101, undefined]) {
    answer(200, reply(code))
    outcomes.push(await send({ endpoint: 'GET /x' }, PAGE_ROAD))
  }
  expect(outcomes).toMatchObject([{ ok: true }, { ok: false, code: API_CODE.authorizedOver, loginNeeded: true }, { ok: false }])
})

test('a refused login ends, but not one that came after it', async () => {
  answer(200, reply(API_CODE.authorizedOver))
  void logIn({ token: 'old', merchantId: '7' })
  await send({ endpoint: 'GET /x' }, PAGE_ROAD)
  await send({ endpoint: 'GET /y' }, PAGE_ROAD)
  vi.advanceTimersByTime(500)
  expect(isLoggedIn()).toBe(false)
  expect(loginAsked).toHaveBeenCalledOnce()

  void logIn({ token: 'older', merchantId: '7' })
  await send({ endpoint: 'GET /x' }, PAGE_ROAD)
  void logIn({ token: 'new', merchantId: '7' })
  vi.advanceTimersByTime(500)
  expect(session.token).toBe('new')
})

test('guests may ask: what they would get comes also with a login that has run out', async () => {
  void logIn({ token: 'old', merchantId: '7' })
  fetched.mockImplementation(async (_, { headers }) => new Response(JSON.stringify(
    (headers as Record<string, string>).token === 'old' ? reply(API_CODE.authorizedOver) : reply(API_CODE.success, '', { title: '春茶' }))))
  expect(await send({ endpoint: 'GET /article', holds: { title: '' } }, PAGE_ROAD)).toMatchObject({ ok: true, body: { title: '春茶' } })
  expect(await send({ endpoint: 'GET /orders', mustLogin: true }, PAGE_ROAD)).toMatchObject({ ok: false, loginNeeded: true })
})

test('an answer has the shape that the call names', async () => {
  answer(200, reply(API_CODE.success, '', { total: '2', goods: [{ num: '1', tags: null }, null] }))
  const call = { endpoint: 'GET /x', holds: { total: 0, goods: [{ num: 0, tags: [''] }], form: { name: '' } } } as const
  expect(await send(call, PAGE_ROAD)).toEqual({ ok: true, body: { total: 2, goods: [{ num: 1, tags: [] }], form: { name: '' } } })
  expect(await send({ ...call, needs: 'order' }, PAGE_ROAD)).toMatchObject({ ok: false, message: '暂无数据' })
})

test('an answer for a shopper who has logged out since is dropped', async () => {
  void logIn({ token: 't', merchantId: '7' })
  answer(200, reply(API_CODE.success, '', { orders: 3 }))
  const outcome = send({ endpoint: 'GET /orders' }, STORE_ROAD)
  logOut()
  expect(await outcome).toEqual({ ok: false, message: '' })
})

test('the form envelope carries the identity, the header the "$" of a merchant id', async () => {
  answer(200, reply(API_CODE.success))
  void logIn({ token: 't', merchantId: '7$' })
  const envelope = async (road: Road) => {
    await send({ endpoint: 'POST /x', body: 'envelope', data: { merchantId: '8', page: 1 } }, road)
    const { body, headers } = fetched.mock.lastCall![1]
    expect(headers).toMatchObject({ merchantId: '7$', token: 't' })
    return JSON.parse(new URLSearchParams(body as string).get('REQ_MESSAGE')!)
  }
  expect(await envelope(PAGE_ROAD)).toMatchObject({ REQ_BODY: { merchantId: '7', token: 't', page: 1 }, REQ_HEAD: { SIGN: expect.any(String) } })
  expect(await envelope(STORE_ROAD)).toMatchObject({ REQ_BODY: { merchantId: '8' } })
})

test('the roads stamp their addresses against caches', async () => {
  vi.setSystemTime(1_700_000_000_000)
  answer(200, reply(API_CODE.success))
  const address = async (endpoint: 'GET /x' | 'POST /x', road: Road) => {
    await send({ endpoint, query: { q: '茶 叶', none: undefined, list: [1] } }, road)
    return fetched.mock.lastCall![0].split('?')[1]
  }
  const own = 'q=%E8%8C%B6%20%E5%8F%B6&list%5B0%5D=1'
  expect(await address('GET /x', PAGE_ROAD)).toBe(`${own}&markingTimeTwo=1700000000000`)
  expect(await address('POST /x', PAGE_ROAD)).toBe(own)
  expect(await address('POST /x', STORE_ROAD)).toBe(`${own}&markingTime=1700000000000`)
})

test('an answer asked for ahead serves one call, of the same shopper, and not for long', async () => {
  const call = { endpoint: 'GET /goods' } as const
  const ask = async () => {
    await send(call, STORE_ROAD)
    return fetched.mock.calls.splice(0).length
  }
  answer(200, reply(API_CODE.success))
  void sendAhead(call)
  expect([await ask(), await ask()]).toEqual([1, 1])
  void sendAhead(call)
  vi.advanceTimersByTime(STORE_ROAD.timeout)
  expect(await ask()).toBe(2)
  void sendAhead(call)
  void logIn({ token: 'T', merchantId: '5' })
  expect(await ask()).toBe(2)
})
