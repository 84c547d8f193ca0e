// @vitest-environment node
import { existsSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { expect, test } from 'vitest'
import { detail, findGoods } from '../goods'
import { skusOf } from '../skus'
import { articles } from './articles'
import { brands, categories } from './categories'
import { posts } from './community'
import { goods } from './goods'
import { groups } from './groups'
import { levels } from './levels'
import { notices } from './notices'
import { pages, specialPages } from './pages'
import { stores } from './stores'
import { turntables } from './turntables'

test('every picture that the shop names is there', () => {
  // Searching the JSON of the whole seed finds pictures at any depth, also inside longer strings.
  // A path ends at the first character that is not a word character, slash, dot or hyphen.
  const named = JSON.stringify([goods.map(item => detail(item)), articles, posts, stores, levels, pages, specialPages]).match(/\/static\/[\w/.-]+/g)!
  // The path is resolved from this folder's parent, so `/static/…` means `sandbox/static/…`; the
  // set reports a missing picture once, however often it is named.
  const missing = [...new Set(named)].filter(path => !existsSync(fileURLToPath(new URL(`..${path}`, import.meta.url))))
  expect(missing).toEqual([])
})

/**
 * Goods have to stand in one of these child categories, while a link may name a parent category as
 * well.
 */
const children = categories.flatMap(({ childList }) => childList.map(({ id }) => id))

/** Whether there is what a page's address asks for. */
const hasThing: Record<string, (id: string) => unknown> = {
  'goods/goods-detail': findGoods,
  'goods/group-goods-list': id => groups[id],
  'goods/category-goods-list': id => [...children, ...categories.map(({ id }) => id)].find(known => known === Number(id)),
  'article/article-detail': id => articles.find(article => article.id === Number(id)),
  'integral/luck-draw': id => turntables.find(turntable => turntable.id === Number(id)),
}

test('no link of the shop leads nowhere', () => {
  const routes = readFileSync('src/routes.ts', 'utf8')
  // Links that sit in JSON within JSON have escaped quotes. Without the backslashes both patterns
  // below match them too.
  const named = JSON.stringify([articles, notices, pages, specialPages]).replace(/\\/g, '')
  const toPages = [...named.matchAll(/\$router:\/\/pages\/([^"?]+)(?:\?\w+=(\w+))?/g)]
  const toMerchantPages = [...named.matchAll(/"urlType":3,"definedUrl":"(\d+)"/g)]
  // If a pattern stopped matching, the checks below would pass on empty lists; these minimums
  // prevent that.
  expect([toPages.length > 50, toMerchantPages.length > 5]).toEqual([true, true])
  // A page needs a route in the source of the routes, and a page listed in `hasThing` also needs
  // an id that finds something. A link without a query is looked up with an empty id.
  expect(toPages.filter(([, path = '', id = '']) => !routes.includes(`'/pages/${path}'`) || (path in hasThing && !hasThing[path]!(id))).map(([link]) => link)).toEqual([])
  expect(toMerchantPages.map(([, id]) => id!).filter(id => !(id in pages))).toEqual([])
})

test('goods stand in a category, have a known brand and cost less than their market price', () => {
  for (const item of goods) {
    expect(children).toContain(item.category)
    expect(brands.map(({ brandName }) => brandName)).toContain(item.brand)
    for (const { sellPrice, markingPrice } of skusOf(item)) expect(sellPrice).toBeLessThan(markingPrice)
    // The cheapest SKU minus the base price is its surcharge, which is added to the lower of the
    // sale and group prices. With a price of 5000, a cheapest SKU of 4000 and a sale at 3000 this
    // leaves 2000, which passes.
    expect(Math.min(...skusOf(item).map(({ sellPrice }) => sellPrice)) - item.price + Math.min(item.sale ?? item.price, item.group ?? item.price)).toBeGreaterThan(0)
  }
  expect(new Set(goods.map(({ id }) => id)).size).toBe(goods.length)
  expect(Object.values(groups).flatMap(({ ids }) => ids).filter(id => !findGoods(id))).toEqual([])
})
