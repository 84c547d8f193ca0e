/*
 * Checks that the prescription texts and the returned postage follow the tenant's template
 * version, which is shared state.
 */
import { expect, test } from 'vitest'
import { tenant } from '@/tenant/profile'
import type { TemplateVersion } from '@/tenant/template'
import { hold } from '@/lib/shape'
import { postageBack } from './moneyBack'
import { cardActions, cardStatus } from './order'
import { orderDetail, orderRecord } from './records'

// One state can read differently by version: 11 asks for information in 1.3.5 but not in 1.2.8.
test.each([
  ['1.2.8', 1, '等待补充信息', 'supplement'],
  ['1.2.8', 11, '等待卖家发货', ''],
  ['1.3.5', 11, '等待补充信息', 'supplement'],
  ['1.3.5', 10, '等待卖家发货', 'supplement'],
  ['1.3.5', 13, '等待卖家发货', ''],
  ['1.4.2', 10, '等待补充信息', 'supplement'],
])('template %s: an order of medicine in state %i reads %s and offers: %s', (version, newStatus, text, actions) => {
  // Set before the calls that depend on it and not put back afterwards, so every case sets its
  // own.
  tenant.profile.SOURCE_VERSION = version as TemplateVersion
  const order = hold(orderRecord, { status: 2, newStatus })
  expect(cardStatus(order)).toBe(text)
  expect(cardActions(order).join(' ')).toBe(actions)
})

// In 1.4.4 only isPostage 1 keeps the postage; the gift, which is not asked for, does not hold it.
test.each([
  ['1.2.5', 1, 0],
  ['1.2.8', 1, 500],
  ['1.4.4', 1, 0],
  ['1.4.4', 0, 500],
])('template %s: with isPostage %i the last of the goods, a gift beside it, brings back %i cents of postage', (version, isPostage, postage) => {
  tenant.profile.SOURCE_VERSION = version as TemplateVersion
  const goods = [{ id: 1, status: 1, isGive: 0 }, { id: 2, status: 1, isGive: 1 }]
  const detail = hold(orderDetail, { order: { status: 2, deliveryAmt: 500, isPostage }, goods })
  expect(postageBack(detail, [{ id: 1 }])).toBe(postage)
})
