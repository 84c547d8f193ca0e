/*
 * Runs `usePackageChoice` on a package of three goods, of which goods 1 are the main ones, and
 * varies how many must be bought. The choices are changed as a page would, then the computed
 * totals and lines are read.
 */
import { expect, it } from 'vitest'
import { nextTick, ref } from 'vue'
import type { PackageRecord } from './api'
import { usePackageChoice } from './choice'

const sku = (prodId: number, id: number, sellPrice: number) => ({ id, prodId, skuName: '', stock: 3, sellPrice, sellPriceOld: sellPrice + 100, actType: 19 })
const goods = (prodId: number, ...skuList: ReturnType<typeof sku>[]) => ({ prodId, actId: 6, name: '', prodPic: '', price: 1100, actPrice: 1000, skuList })

function open(buyLimit: number) {
  const record = ref<PackageRecord>({
    actName: '', mainImg: '', actStartTime: '', actEndTime: '', buyLimit, mostThrift: 0, mainProdId: 1, moreMatchActList: [],
    actProdList: [goods(1, sku(1, 11, 900)), goods(2, sku(2, 21, 800), sku(2, 22, 700)), goods(3, sku(3, 31, 600))],
  })
  return { record, ...usePackageChoice(record) }
}

it('starts with the main goods, whose only choice is made', () => {
  const { choices, total, saving, isOpen, isEnough } = open(2)
  expect(choices.value.map(({ isChosen, isFixed, sku }) => [isChosen, isFixed, sku?.id])).toEqual([[true, true, 11], [false, false, undefined], [false, false, undefined]])
  // SKU 11 sells at 900 and cost 1000 before, hence the saving of 100.
  expect([total.value, saving.value, isOpen.value, isEnough.value]).toEqual([900, 100, false, false])
})

it('is enough once as many are chosen, each with what exactly', () => {
  const { choices, takeSku, total, isOpen, isEnough, lines } = open(2)
  choices.value[1]!.isChosen = true
  // Until a SKU is taken, goods 2 count at their own package price: 900 + 1000. They don't count
  // towards `isEnough` yet.
  expect([isOpen.value, isEnough.value, total.value]).toEqual([true, false, 1900])
  takeSku(sku(2, 22, 700))
  // SKU 22 replaces that price: 900 + 700.
  expect([isOpen.value, isEnough.value, total.value]).toEqual([false, true, 1600])
  expect(lines.value).toMatchObject([{ skuId: 11, num: 1 }, { skuId: 22, actList: [{ actId: 6, actType: 19 }] }])
})

it('keeps what has been chosen when the package comes anew, as after a login', async () => {
  const { record, choices, takeSku, lines } = open(2)
  choices.value[1]!.isChosen = true
  takeSku(sku(2, 22, 700))
  // A new object sets off the watcher, which runs only by the next tick; the SKUs are carried over
  // by `prodId`.
  record.value = { ...record.value }
  await nextTick()
  expect(lines.value.map(({ skuId }) => skuId)).toEqual([11, 22])
})

it('takes all goods of a package that needs them all', () => {
  const { choices, isOpen } = open(3)
  expect(choices.value.every(({ isFixed, isChosen }) => isFixed && isChosen)).toBe(true)
  // Goods 2 are fixed but have two SKUs, so none is picked for the shopper.
  expect(isOpen.value).toBe(true)
})
