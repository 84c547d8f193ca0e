/*
 * Tests the choice of options, quantity and price against one mug with two colours and two sizes.
 * Each test hands useSkuChoice a source, makes choices by row and value id, and reads the computed
 * results. Row 0 is the colour and row 1 the size, so choose(0, 2) followed by choose(1, 12) leads
 * to the sku "2>12".
 */
import { expect, it } from 'vitest'
import { shallowRef } from 'vue'
import { readGoods, type Sku } from './goods'
import { useSkuChoice } from './skuChoice'

/**
 * The id is the path without its ">", so "1>12" becomes 112, the number that the tests look for.
 * The price is 1000 unless the fields say otherwise.
 */
const sku = (specPath: string, stock: number, fields: Partial<Sku> = {}): Sku =>
  ({ id: Number(specPath.replace('>', '')), prodId: 1, specPath, skuName: specPath, stock, sellPrice: 1000, ...fields })

/**
 * The stocks add up to the 34 of the mug. "2>11" is there but sold out, and "2>12" alone costs
 * more, which makes the price of the whole mug a "from" price.
 */
const skuList = [sku('1>11', 9, { url: 'green.webp' }), sku('1>12', 5), sku('2>11', 0), sku('2>12', 20, { sellPrice: 1200 })]

const mug = readGoods({
  id: 1, name: '马克杯', masterImgUrl: 'mug.webp', stock: 34, skuList, minPriceSku: skuList[0],
  prodSkuKeys: [
    { id: 1, specName: '颜色', vals: [{ id: 1, specVal: '雾绿' }, { id: 2, specVal: '燕麦' }] },
    { id: 2, specName: '容量', vals: [{ id: 11, specVal: '350ml' }, { id: 12, specVal: '450ml' }] },
  ],
})
/**
 * Goes through readGoods, so that the activity has the same shape as on real goods, including the
 * parts that a test leaves out.
 */
const activity = (actType: number, fields: object = {}) => readGoods({ actList: [{ id: 7, actType, status: 1, ...fields }] }).actList[0]!

it('finds what was chosen, and says what is missing', () => {
  const { choose, missing, sku, stock, price, picture, stockWith } = useSkuChoice(() => ({ goods: mug }))
  expect(missing.value?.specName).toBe('颜色')
  // While an option is missing, the stock is that of all the goods and the picture is their main
  // one.
  expect([stock.value, price.value.isFrom, picture.value]).toEqual([34, true, 'mug.webp'])
  // Nobody knows how many there are of one value alone.
  expect(stockWith(0, 2)).toBeUndefined()

  choose(0, 1)
  expect([missing.value?.specName, picture.value]).toEqual(['容量', 'green.webp'])
  // With colour 1 chosen, each size completes a sku: 1>11 has 9 and 1>12 has 5.
  expect([stockWith(1, 11), stockWith(1, 12)]).toEqual([9, 5])
  choose(1, 12)
  expect([sku.value?.id, stock.value]).toEqual([112, 5])
  // Each number is what there would be if that one value replaced the chosen one of its row: 2>12
  // has 20, 1>11 has 9.
  expect([stockWith(0, 2), stockWith(1, 11)]).toEqual([20, 9])
  // Choosing the same value again takes it back, so the size is missing once more.
  choose(1, 12)
  expect([missing.value?.specName, sku.value]).toEqual(['容量', undefined])
})

it('doesn’t know how many there are of a colour that is goods of its own', () => {
  const [colour, size] = mug.prodSkuKeys
  const { choose, stockWith } = useSkuChoice(() => ({ goods: { ...mug, prodSkuKeys: [{ ...colour!, vals: [colour!.vals[0]!, { id: 3, specVal: '绿', prodId: 9 }] }, size!] } }))
  choose(1, 11)
  // Value 3 belongs to goods 9, not to goods 1, so its stock is undefined rather than 0, which
  // would mean sold out.
  expect([stockWith(0, 1), stockWith(0, 3)]).toEqual([9, undefined])
})

it('gives what was chosen also of goods that the shop has no more of, as prizes are', () => {
  const { choose, sku } = useSkuChoice(() => ({ goods: { ...mug, stock: 0 } }))
  // With a stock of 0 and nothing chosen, the first sku stands in. With stock left it would be
  // undefined until the choice is complete.
  expect(sku.value?.id).toBe(skuList[0]!.id)
  choose(0, 1)
  choose(1, 12)
  expect(sku.value?.id).toBe(112)
})

it('takes a choice that has no stock, or that is not made at all, as sold out', () => {
  // The slice drops 1>11. The first choice below thus finds 2>11 with a stock of 0, the second
  // finds no sku at all; both must give 0.
  const { choose, stock, max } = useSkuChoice(() => ({ goods: { ...mug, skuList: skuList.slice(1) } }))
  choose(1, 11)
  choose(0, 2)
  expect([stock.value, max.value]).toEqual([0, 0])
  choose(0, 1)
  expect(stock.value).toBe(0)
})

it('lets have what nobody counts', () => {
  // These goods have no options, so nothing is missing and the first sku counts. Its absent stock
  // reads as Infinity.
  const { stock, max } = useSkuChoice(() => ({ goods: readGoods({ skuList: [{ id: 5 }] }) }))
  expect([stock.value, max.value]).toEqual([Infinity, Infinity])
})

it('makes the only choice there is', () => {
  // A single sku that is in stock is chosen from the start, so 2>12 is found without any call of
  // choose.
  const { missing, sku } = useSkuChoice(() => ({ goods: { ...mug, skuList: [skuList[3]!] } }))
  expect([missing.value, sku.value?.id]).toEqual([undefined, 212])
})

// Each row gives the name, further fields of the offer, the activity and the expected maximum. The
// 20 is the stock of 2>12; the lower of stock and limit wins, and a limit of 0 counts as none.
it.each([
  ['the stock', {}, undefined, 20],
  ['the limit of a sale', {}, activity(2, { act2Vo: { limitCount: 5 } }), 5],
  ['the stock, below the limit', {}, activity(2, { act2Vo: { limitCount: 50 } }), 20],
  ['the stock, without a limit', {}, activity(2, { act2Vo: { limitCount: 0 } }), 20],
  ['what a member of a group may buy', {}, activity(3, { act3Vo: { singlePayNum: 2 } }), 2],
  ['the stock for who buys alone', { alone: true }, activity(3, { act3Vo: { singlePayNum: 2 } }), 20],
  ['the limit of a package', {}, activity(18, { act18Vo: { limitBuyNum: 3 } }), 3],
  ['one piece for a package of goods', { onePiece: true }, undefined, 1],
])('lets the quantity go up to %s', (_, fields, activity, most) => {
  const { choose, max } = useSkuChoice(() => ({ goods: { ...mug, actList: activity ? [activity] : [] }, activity, ...fields }))
  choose(0, 2)
  choose(1, 12)
  expect(max.value).toBe(most)
})

it('starts every choice with the least quantity', () => {
  const { choose, num, min } = useSkuChoice(() => ({ goods: { ...mug, leastBuyNumber: 3 } }))
  expect(num.value).toBe(3)
  num.value = 7
  choose(0, 1)
  expect([num.value, min.value]).toEqual([3, 3])
})

it('sells at the activity’s prices, and at the own ones before a sale and to who buys alone', () => {
  const actSkuList = [sku('1>11', 4, { sellPrice: 700, actType: 2 }), sku('1>12', 4, { sellPrice: 600, actType: 3 })]
  const offer = shallowRef({ goods: { ...mug, actSkuList, actMinPriceSku: actSkuList[0], actList: [activity(2)] }, activity: activity(2), alone: false })
  const { price } = useSkuChoice(() => offer.value)
  // Replaces the whole offer, as a shallowRef doesn't notice changes inside its value. The
  // activity must also be the one in actList, where a running sale is looked for.
  const change = (actType: number, status: number, alone = false) => {
    const own = activity(actType, { status })
    offer.value = { goods: { ...offer.value.goods, actList: [own] }, activity: own, alone }
    return price.value.sellPrice
  }
  expect([price.value.sellPrice, price.value.isFrom]).toEqual([700, false])
  // A sale with status 0 hasn't begun, so 1000 stands. The group price of 600 comes from the sku
  // with actType 3, and buying alone brings back 1000.
  expect([change(2, 0), change(3, 1), change(3, 1, true)]).toEqual([1000, 600, 1000])
})
