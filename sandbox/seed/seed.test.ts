// @vitest-environment node
import { existsSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { expect, test } from 'vitest'
import { detail, findGoods, skusOf } from '../goods'
import { articles } from './articles'
import { brands, categories } from './categories'
import { posts } from './community'
import { goods } from './goods'
import { groups } from './groups'
import { levels } from './levels'
import { pages, specialPages } from './pages'
import { stores } from './stores'

test('every picture that the shop names is there', () => {
  const named = JSON.stringify([goods.map(item => detail(item)), articles, posts, stores, levels, pages, specialPages]).match(/\/static\/[\w/.-]+/g)!
  const missing = [...new Set(named)].filter(path => !existsSync(fileURLToPath(new URL(`..${path}`, import.meta.url))))
  expect(missing).toEqual([])
})

test('goods stand in a category, have a known brand and cost less than their market price', () => {
  const children = categories.flatMap(({ childList }) => childList.map(({ id }) => id))
  for (const item of goods) {
    expect(children).toContain(item.category)
    expect(brands.map(({ brandName }) => brandName)).toContain(item.brand)
    for (const { sellPrice, markingPrice } of skusOf(item)) expect(sellPrice).toBeLessThan(markingPrice)
    expect(Math.min(...skusOf(item).map(({ sellPrice }) => sellPrice)) - item.price + Math.min(item.sale ?? item.price, item.group ?? item.price)).toBeGreaterThan(0)
  }
  expect(new Set(goods.map(({ id }) => id)).size).toBe(goods.length)
  expect(Object.values(groups).flatMap(({ ids }) => ids).filter(id => !findGoods(id))).toEqual([])
})
