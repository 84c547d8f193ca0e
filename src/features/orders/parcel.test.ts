/*
 * Checks the line of news for an order's parcels and the page it leads to, with parcels built from
 * a delivery code, trace texts and a delivery type.
 */
import { expect, test } from 'vitest'
import { hold } from '@/lib/shape'
import { parcelNews, parcelsPath } from './parcel'
import { parcel as shape, type Parcel } from './records'

const parcel = (deliverystatus: string, list: string[] = [], expressType = 3) => hold(shape, {
  expressIndex: 4, expressType, expressResult: { deliverystatus, list: list.map(status => ({ status })), updateTime: '10:04' },
})

// Code 5 ignores its trace, since only 1 to 3 show one; 9 has no text at all. Type 4 is decided
// before the code is read.
test.each<[Parcel[], object | undefined]>([
  [[], undefined],
  [[parcel('0')], { text: '等待揽件中' }],
  [[parcel('1')], { text: '在途中' }],
  [[parcel('2', ['正在派件', '已揽收'])], { text: '正在派件', time: '10:04' }],
  [[parcel('3', ['已放快递柜'])], { text: '已放快递柜', time: '10:04' }],
  [[parcel('3')], { text: '已签收' }],
  [[parcel('5', ['联系不上'])], { text: '疑难件' }],
  [[parcel('9')], undefined],
  [[parcel('', [], 4)], { text: '无需物流' }],
  [[parcel('1'), parcel('1')], { text: '该订单已拆成2个包裹发出，点击可查看物流详情' }],
])('parcels in a line', (parcels, news) => {
  expect(parcelNews(parcels)).toEqual(news)
})

test('several parcels have a list, one has its page', () => {
  expect(parcelsPath('57', [parcel('1'), parcel('1')])).toBe('/pages/store-order/order-express-list?id=57')
  // The index is the parcel's own `expressIndex`, not its place in the array.
  expect(parcelsPath('57', [parcel('1')])).toBe('/pages/store-order/order-express-detail?id=57&index=4')
  expect(parcelsPath('57', [])).toBeUndefined()
})
