/*
 * Follows a form from its definitions to what is sent: `itemsOf` makes the items to fill in,
 * `missingIn` finds the first gap, and `answersOf` turns the items and an address into the
 * request's fields. The button's text and the complaints about a chosen kind are checked apart
 * from that, as tables.
 */
import { expect, it } from 'vitest'
import { hold } from '@/lib/shape'
import { answersOf, askFor, buttonOf, FORM_TYPE, formRecord, itemsOf, missingIn, skuProblem } from './form'

const keyList = [
  { keyId: 1, configName: '姓名', configType: 1, status: 1 },
  { keyId: 2, configName: '时段', configType: 2, configVal: '上午；下午；晚上', status: 1 },
  { keyId: 3, configName: '地址', configType: 4, status: 1 },
]
const { keyList: definitions } = hold(formRecord, { keyList })

it('chooses the first option and keeps what was entered', () => {
  const items = itemsOf(definitions)
  expect(items.map(({ value }) => value)).toEqual(['', '上午', ''])
  items[0]!.value = '林小满'
  expect(itemsOf(definitions, items)[0]!.value).toBe('林小满')
})

it('names the first thing that is missing', () => {
  const items = itemsOf(definitions)
  expect(askFor(missingIn(items)!)).toBe('请填写姓名')
  items[0]!.value = '林小满'
  expect(askFor(missingIn(items)!)).toBe('请选择地址')
  // The address isn't kept in its item but passed beside the items, and fills the gap from there.
  expect(missingIn(items, { id: 5 })).toBeUndefined()
  expect(answersOf(items, { id: 5, areaName1: '浙江省', areaName2: '杭州市', address: '文三路 1 号' }))
    .toMatchObject({ addressId: 5, address: '浙江省杭州市文三路 1 号', paramValList: [{ keyId: 1, userDefinedName: '姓名' }, { keyId: 2, value: '上午' }] })
})

// A reservation already made outranks states 0 and 5, but not 8, where the end is told instead.
it.each([
  [-1, false, '确定预约', false],
  [0, false, '约起来', true],
  [0, true, '已预约', false],
  [5, false, '该预约名额已满', false],
  [5, true, '已预约', false],
  [8, true, '预约已结束', false],
  [9, false, '约起来', true],
  [10, false, '确定预约', false],
])('in state %s, booked %s, the button says %s', (state, hasOrder, text, isReady) => {
  expect(buttonOf({ state, hasOrder, submitText: '约起来' })).toEqual({ text, isReady })
})

// The numbers are the stock of the chosen kind and of the one on the list; undefined means that
// nothing is chosen.
it.each([
  ['请选择商品规格', undefined, 3],
  ['该商品已约满', undefined, 0],
  ['该规格已约满，请换一个', 0, 3],
  ['该规格暂时缺货，请换一个', 0, 3, FORM_TYPE.draw],
  [undefined, 3, 3],
])('says %s of a choice with %s pieces where others have %s', (problem, chosen, others, formType: number = FORM_TYPE.goods) => {
  const kind = (stock: number) => ({ id: stock, specPath: '', skuName: '', stock })
  // A stock of 0 is still a choice, hence the comparison with undefined.
  expect(skuProblem(chosen === undefined ? undefined : kind(chosen), { formType, skuList: [kind(others)] })).toBe(problem)
})
