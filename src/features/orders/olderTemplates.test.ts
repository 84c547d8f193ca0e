import { expect, test } from 'vitest'
import { tenant } from '@/tenant/profile'
import type { TemplateVersion } from '@/tenant/template'
import type { OrderRecord } from './api'
import type { DetailGoods, OrderDetail } from './detail'
import { postageBack } from './moneyBack'
import { cardDeeds, cardStatus } from './order'


test.each([
  ['1.2.8', 1, '等待补充信息', 'supplement'],
  ['1.2.8', 11, '等待卖家发货', ''],
  ['1.3.5', 11, '等待补充信息', 'supplement'],
  ['1.3.5', 10, '等待卖家发货', 'supplement'],
  ['1.3.5', 13, '等待卖家发货', ''],
  ['1.4.2', 10, '等待补充信息', 'supplement'],
])('template %s: an order of medicine in state %i reads %s and offers: %s', (version, newStatus, text, deeds) => {
  tenant.profile.SOURCE_VERSION = version as TemplateVersion
  const order: OrderRecord = { orderId: 1, status: 2, deliveryStatus: 0, deliveryType: 3, isComment: 0, orderType: 1, amt: 1, goods: [], newStatus }
  expect(cardStatus(order)).toBe(text)
  expect(cardDeeds(order).join(' ')).toBe(deeds)
})

test.each([
  ['1.2.5', 1, 0],
  ['1.2.8', 1, 500],
  ['1.4.4', 1, 0],
  ['1.4.4', 0, 500],
])('template %s: with isPostage %i the last of the goods, a gift beside it, brings back %i cents of postage', (version, isPostage, postage) => {
  tenant.profile.SOURCE_VERSION = version as TemplateVersion
  const line = { id: 1, status: 1, isGive: 0 } as DetailGoods
  const detail = { order: { status: 2, deliveryAmt: 500, isPostage }, goods: [line, { ...line, isGive: 1 }] } as OrderDetail
  expect(postageBack(detail)).toBe(postage)
})
