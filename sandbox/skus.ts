import type { Seed } from './seed/goods/seed'

/** The pictures of goods: the first is the main one. */
export const picture = ({ picture }: Seed, number = 1) => `/static/goods/${picture}-${number}.webp`

export const stockOf = (item: Seed) => item.stock ?? 999

export const valueId = (item: Seed, row: number, value: number) => item.id * 100 + row * 10 + value

/** Every combination of the goods' options, with its price. */
export function skusOf(item: Seed) {
  let skus = [{ path: [] as number[], names: [] as string[], extra: 0 }]
  Object.entries(item.specs).forEach(([spec, values], row) => {
    skus = skus.flatMap(sku => Object.entries(values).map(([name, extra], value) => ({
      // A SKU's name lists `option:value`, with blanks between the pairs alone.
      path: [...sku.path, valueId(item, row, value)], names: [...sku.names, `${spec}:${name.replace(/ × /g, '×').replace(/ /g, '·')}`], extra: sku.extra + extra,
    })))
  })
  return skus.map(({ path, names, extra }, index) => ({
    id: item.id * 100 + index,
    prodId: item.id,
    specPath: path.join('>'),
    skuName: names.join(' '),
    stock: item.left?.[names.map(name => name.split(':')[1]).join(' ')] ?? Math.ceil(stockOf(item) / (index + 1)),
    sellPrice: item.price + extra,
    sellPriceOld: item.price + extra,
    markingPrice: item.market + extra,
    url: picture(item),
  }))
}

export type Sku = ReturnType<typeof skusOf>[number]

/** What a SKU costs under an offer that names the price of the goods. */
export const offered = ({ price }: Seed, { sellPrice }: { sellPrice: number }, offer = price) => Math.round(sellPrice * offer / price / 10) * 10

export const cheapest = <T extends { sellPrice: number }>(skus: T[]) => skus.reduce((a, b) => b.sellPrice < a.sellPrice ? b : a)
