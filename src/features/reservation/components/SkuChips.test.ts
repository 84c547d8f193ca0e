/*
 * Mounts `SkuChips` in a bare element and plays its parent: `show` keeps the chosen kind in a ref
 * that the component reads and updates, and `tap` presses a chip by its text. The tests look at
 * what the ref holds afterwards.
 */
import { expect, test } from 'vitest'
import { createApp, h, nextTick, shallowRef } from 'vue'
import { hold } from '@/lib/shape'
import { FORM_TYPE, formRecord, type Sku } from '../form'
import SkuChips from './SkuChips.vue'

function show(record: object) {
  const form = hold(formRecord, record)
  const place = document.createElement('div')
  const sku = shallowRef<Sku>()
  createApp({ render: () => h(SkuChips, { form, modelValue: sku.value, 'onUpdate:modelValue': (value?: Sku) => { sku.value = value } }) }).mount(place)
  const tap = async (value: string) => {
    // Just the button's first node is compared, so whatever follows it doesn't matter.
    [...place.querySelectorAll('button')].find(button => button.firstChild!.textContent!.trim() === value)!.click()
    // The new choice must be rendered before the next tap.
    await nextTick()
  }
  return { sku, tap }
}

const skuKeys = [{ id: 1, specName: '颜色', vals: [{ id: 1, specVal: '红' }, { id: 2, specVal: '蓝' }] }, { id: 2, specName: '尺码', vals: [{ id: 3, specVal: '41' }, { id: 4, specVal: '42' }] }]
/**
 * Stock is left for 1>3 and 2>4, which differ in both values, so changing one value alone leads to
 * a kind that is sold out.
 */
const shoes = { skuKeys, skuList: ['1>3', '1>4', '2>3', '2>4'].map((specPath, id) => ({ id, specPath, skuName: '', stock: id === 0 || id === 3 ? 5 : 0 })) }

test('every kind in stock can be chosen, also where others are sold out', async () => {
  const { sku, tap } = show({ ...shoes, formType: FORM_TYPE.draw })
  expect(sku.value?.specPath).toBe('1>3')
  for (const value of ['红', '42', '蓝']) await tap(value)
  expect(sku.value?.specPath).toBe('2>4')
})

test.each([
  ['nothing where there is a choice', shoes, undefined],
  ['the only kind', { skuList: [{ id: 7, specPath: '', stock: 1, skuName: '' }] }, 7],
  ['the only kind, though nothing says where', { skuList: [{ id: 7, stock: 1, skuName: '' }] }, 7],
])('a form begins with %s', (_, form, id) => expect(show(form).sku.value?.id).toBe(id))
