/*
 * Prices goods that are bought together, from a fixed table of packages. A package's part is the
 * share of the usual price that is still paid, so 0.88 takes 12% off. Cards, records and the
 * prices of single goods all work from the same entries, and the SKUs with reduced prices come
 * from one helper, so that what a page shows and what pricing charges agree.
 */
import { findGoods } from './goods'
import type { Seed } from './seed/goods'
import { offered, picture, skusOf } from './skus'
import { moment } from './time'

const MATCH_BUY = 19

/** Goods that are cheaper together: the first is the main one. */
const packages = [
  { id: 601, name: '围炉煮茶', ids: [6001, 2004, 4004, 7004], least: 2, part: 0.88 },
  { id: 602, name: '一人一壶 不将就', ids: [6001, 2001], least: 2, part: 0.9 },
  { id: 603, name: '早安厨房', ids: [6002, 2008, 3008, 4001], least: 3, part: 0.85 },
]

const itemsOf = ({ ids }: typeof packages[number]) => ids.map(id => findGoods(id)!)
const cheapestOf = (item: Seed) => Math.min(...skusOf(item).map(({ sellPrice }) => sellPrice))

/**
 * The share is taken of the item's price, not the SKU's, and rounded to whole cents before offered
 * turns it into a price for this SKU: 5900 at 0.85 gives 5015.
 */
const skusWithin = (item: Seed, part: number) =>
  skusOf(item).map(sku => ({ ...sku, sellPrice: offered(item, sku, Math.round(item.price * part)), actType: MATCH_BUY }))

export const findPackages = (prodId: string | number) => packages.filter(({ ids }) => ids.includes(Number(prodId)))

/**
 * Counts the cheapest SKU of each of the goods: for a total of 25000 at 0.9, minPrice is 22500 and
 * saving 2500.
 */
export function packageCard(entry: typeof packages[number]) {
  const total = itemsOf(entry).reduce((sum, item) => sum + cheapestOf(item), 0)
  return {
    prodId: entry.ids[0], actId: entry.id, actName: entry.name, mainImg: picture(itemsOf(entry)[0]!, 2),
    minPrice: Math.round(total * entry.part), saving: Math.round(total * (1 - entry.part)),
  }
}

export function packageRecord(id: string | number) {
  const entry = packages.find(other => other.id === Number(id))
  if (!entry) return undefined
  // The period is reckoned from the moment of the call, so a package is always running.
  const now = Date.now()
  return {
    ...packageCard(entry),
    actStartTime: moment(now - 86_400_000 * 3), actEndTime: moment(now + 86_400_000 * 20), buyLimit: String(entry.least),
    mostThrift: packageCard(entry).saving, mainProdId: entry.ids[0],
    actProdList: itemsOf(entry).map(item => {
      const skuList = skusWithin(item, entry.part)
      const actPrice = Math.min(...skuList.map(({ sellPrice }) => sellPrice))
      return { prodId: item.id, actId: entry.id, name: item.name, prodPic: picture(item), price: cheapestOf(item), actPrice, skuList }
    }),
    moreMatchActList: packages.filter(other => other !== entry && other.ids[0] === entry.ids[0]).map(packageCard),
  }
}

/** What the goods cost within a package, as their page's record says it. */
export function withinPackage(item: Seed, actId: unknown) {
  // Only packages that hold these goods are searched, so another's id, or none, gives an empty
  // record and the caller falls back to other prices.
  const entry = findPackages(item.id).find(({ id }) => id === Number(actId))
  if (!entry) return {}
  const actSkuList = skusWithin(item, entry.part)
  return { actList: [{ id: entry.id, actId: entry.id, actType: MATCH_BUY, status: 1, name: entry.name }], actSkuList, actMinPriceSku: actSkuList[0] }
}
