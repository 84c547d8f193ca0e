import { beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { logIn } from '@/gateway'
import { storage } from '@/platform/storage'
import { shownToast } from '@/platform/toast'
import type { ReturnGoods } from '@/store/returnGoods'
import { useApplication } from './applicationForm'

const LINE: ReturnGoods = { id: 3, logo: '', name: '茶', skuName: '', status: 1, actualAmt: 1250 }
const TO_SEND = 2
const SENT = 3

const fetched = vi.fn()
let order: object
beforeEach(async () => {
  vi.stubGlobal('fetch', fetched)
  storage.clear()
  fetched.mockReset().mockImplementation(async (url: string) => new Response(JSON.stringify({ REP_BODY:
    url.includes('addOrderService') && 'refusal' in order ? { RSPCOD: '200409', RSPMSG: '请勿重复提交' } : { RSPCOD: '000000', ...order } })))
  await logIn({ token: 't', merchantId: '7' })
})
const requests = () => fetched.mock.calls.filter(([url]) => url.includes('addOrderService'))

const open = (postage: number, goods = [LINE]) => useApplication({ goods, id: 'O1', isChange: false, applyType: 1, postage })

test('a form that is opened again keeps what was typed, and asks for no more than there is to get now', async () => {
  const { form } = open(500)
  expect(form.amt).toBe('17.5')
  form.buyerRemark = '拍错了'
  await nextTick()
  expect(open(0).form).toMatchObject({ buyerRemark: '拍错了', amt: '12.5' })

  const several = [LINE, { ...LINE, id: 4 }]
  open(500, several).form.buyerRemark = '拍错了'
  await nextTick()
  expect(open(0, several).form).toMatchObject({ buyerRemark: '拍错了', amt: '25' })
})

test('whose goods are sent while they fill in the form looks at the new amount first', async () => {
  order = { order: { status: TO_SEND, deliveryAmt: 500 }, goods: [{ id: 3, status: 1, isGive: 0 }] }
  const { form, send } = open(500)
  order = { order: { status: SENT, deliveryAmt: 500 }, goods: [{ id: 3, status: 2, isGive: 0 }] }
  expect(await send()).toBe(false)
  expect(form.amt).toBe('12.5')
  expect(shownToast.value).toContain('￥12.5')
  expect(requests()).toHaveLength(0)
  expect(await send()).toBe(true)
  expect(JSON.parse(requests()[0]![1].body)).toMatchObject({ serviceAmt: '1250', orderProductIds: [3] })
})

test('a request that the gateway has already is as good as sent', async () => {
  order = { refusal: true, order: { status: TO_SEND, deliveryAmt: 0 }, goods: [{ id: 3, status: 1, isGive: 0, serviceStatus: 1 }] }
  expect(await open(0).send()).toBe(true)
  order = { refusal: true, order: { status: TO_SEND, deliveryAmt: 0 }, goods: [{ id: 3, status: 1, isGive: 0, serviceStatus: 0 }] }
  await expect(open(0).send()).rejects.toMatchObject({ code: '200409' })
})
