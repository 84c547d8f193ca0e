/*
 * Runs the application form against a stubbed fetch to check what it keeps, recalculates and
 * sends. Tests set order and answer, which the stub reads at each call, so the order can change
 * between opening the form and sending it. Sending first compares the form with the order as it is
 * now, and only then makes the request that requests() counts.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { logIn } from '@/gateway'
import type { Here } from '@/kit/here'
import { storage } from '@/platform/storage'
import { shownToast } from '@/platform/toast'
import type { ReturnGoods } from '@/store/returnGoods'
import { useApplication } from './applicationForm'

const LINE: ReturnGoods = { id: 3, logo: '', name: '茶', skuName: '', status: 1, actualAmt: 1250 }
const TO_SEND = 2
const SENT = 3

/**
 * Stays on the page and agrees to each question, so neither can hold up a send.
 */
const here = { isHere: () => true, confirm: async () => true } as unknown as Here
const fetched = vi.fn()
/** The order as the gateway has it, and what becomes of a request for money back. */
let order: object
/**
 * A function, because the body of a Response can be read only once and a test may send repeatedly.
 */
let answer: () => Response
const reply = (body: object) => new Response(JSON.stringify({ REP_BODY: { RSPCOD: '000000', ...body } }))
beforeEach(async () => {
  vi.stubGlobal('fetch', fetched)
  // What was typed outlives a form, so a draft left by one test would show up in the next.
  storage.clear()
  answer = () => reply({})
  fetched.mockReset().mockImplementation(async (url: string) => url.includes('addOrderService') ? answer() : reply(order))
  await logIn({ token: 't', merchantId: '7' })
})
const requests = () => fetched.mock.calls.filter(([url]) => url.includes('addOrderService'))

const open = (postage: number, goods = [LINE]) => useApplication({ goods, id: 'O1', isChange: false, applyType: 1, postage })

test('a form that is opened again keeps what was typed, and asks for as much as there is to get now', async () => {
  const { form } = open(500)
  expect(form.amt).toBe('17.5')
  form.buyerRemark = '拍错了'
  // Vue runs watchers by the next tick, so the draft needs this wait before the form is opened
  // again.
  await nextTick()
  expect(open(0).form).toMatchObject({ buyerRemark: '拍错了', amt: '12.5' })
  await nextTick()
  const again = open(500).form
  expect(again.amt).toBe('17.5')
  // An amount nobody touched follows the maximum, 17.5 to 12.5 and back; a typed 13 stays, being
  // within 17.5.
  again.amt = '13'
  await nextTick()
  expect(open(500).form.amt).toBe('13')

  const several = [LINE, { ...LINE, id: 4 }]
  open(500, several).form.buyerRemark = '拍错了'
  await nextTick()
  expect(open(0, several).form).toMatchObject({ buyerRemark: '拍错了', amt: '25' })
})

// The number is the postage known at opening, the text the amount after the check. Sent goods lose
// the 5 yuan. A request for 1500 on a line of 1000 has taken the postage of 500; one for exactly
// 1000 has left it, so 1250 + 500 gives 17.5. In the last case the list outweighs serInfo, as the
// row with 1500 has status 5.
test.each([
  ['the goods were sent', 500, '12.5', { order: { status: SENT, deliveryAmt: 500 }, goods: [{ id: 3, status: 2, isGive: 0 }] }],
  ['another request has asked for the postage', 500, '12.5', {
    order: { status: TO_SEND, deliveryAmt: 500 },
    goods: [{ id: 3, status: 1, isGive: 0 }, { id: 4, status: 1, isGive: 0, actualAmt: 1000, serviceStatus: 1 }],
    serInfo: { serviceAmt: 1500 },
  }],
  ['all others have their request', 0, '17.5', {
    order: { status: TO_SEND, deliveryAmt: 500 },
    goods: [{ id: 3, status: 1, isGive: 0 }, { id: 4, status: 1, isGive: 0, actualAmt: 1000, serviceStatus: 1 }],
    serInfo: { serviceAmt: 1000 },
  }],
  ['the list tells that only a withdrawn request had asked for the postage', 0, '17.5', {
    order: { status: TO_SEND, deliveryAmt: 500 },
    goods: [{ id: 3, status: 1, isGive: 0 }, { id: 4, status: 1, isGive: 0, actualAmt: 1000, serviceStatus: 1 }],
    list: [{ id: 4, status: 1, serviceAmt: 1000 }, { id: 4, status: 5, serviceAmt: 1500 }],
    serInfo: { serviceAmt: 1500 },
  }],
])('when %s meanwhile, the shopper looks at the new amount first', async (_, postage, amount, now) => {
  const { form, send } = open(postage)
  order = now
  // False means that nothing was sent: the shopper has to see the new amount, and a second send
  // then goes through.
  expect(await send(here)).toBe(false)
  expect(form.amt).toBe(amount)
  expect(shownToast.value).toContain(`￥${amount}`)
  expect(requests()).toHaveLength(0)
  expect(await send(here)).toBe(true)
  // The field holds yuan, the request cents as text: 12.5 becomes "1250".
  expect(JSON.parse(requests()[0]![1].body)).toMatchObject({ serviceAmt: String(Number(amount) * 100), orderProductIds: [3] })
})

test('a request whose answer was lost is sent once; where the goods had an earlier one, that proves nothing', async () => {
  order = { order: { status: TO_SEND, deliveryAmt: 500 }, goods: [{ id: 3, status: 1, isGive: 0, serviceStatus: 1 }] }
  const first = open(500)
  answer = () => new Response('', { status: 502 })
  await expect(first.send(here)).rejects.toMatchObject({ ok: false })
  // The second send finds that status and succeeds without another request, so the count stays at
  // 1.
  expect([await first.send(here), requests().length]).toEqual([true, 1])

  // This line had a request when the form was opened, so its status can't confirm the new one. The
  // next send goes out again, and the gateway's refusal reaches the caller.
  const again = open(500, [{ ...LINE, serviceStatus: 4 }])
  await expect(again.send(here)).rejects.toMatchObject({ ok: false })
  answer = () => reply({ RSPCOD: '200409', RSPMSG: '请勿重复提交' })
  await expect(again.send(here)).rejects.toMatchObject({ code: '200409' })
})

test('a request that is changed begins with what it said, and leaves alone what was written before that came', async () => {
  order = { serInfo: { reason: '不想要了', buyerRemark: '太大' } }
  const change = (id: string) => useApplication({ goods: [LINE], id, isChange: true, applyType: 1, postage: 0 }).form
  const [fresh, begun] = [change('S1'), change('S2')]
  // Written before the gateway's answer is there, so the answer may fill the reason but not this
  // field.
  begun.buyerRemark = '太小'
  await vi.waitFor(() => expect(begun.refundReason).toBe('不想要了'))
  expect([fresh.buyerRemark, begun.buyerRemark]).toEqual(['太大', '太小'])
})

test('nobody asks for nothing, except for goods that were paid in points', () => {
  const { form, problem } = open(0)
  form.amt = '0'
  expect(problem()).toBe('退款金额须大于0')
  // With nothing paid the maximum is 0, so the amount passes and the missing reason is the next
  // complaint.
  expect(open(0, [{ ...LINE, id: 5, actualAmt: 0 }]).problem()).toContain('退款原因')
})
