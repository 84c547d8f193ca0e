/*
 * Runs the navigation helpers against the real stack, and the query helpers on plain addresses.
 * The stack and its visited tabs are module state that outlives a test, so each test starts from a
 * relaunch. Addresses show which pages are open, while object identity shows whether a page was
 * kept or made anew.
 */
import { beforeEach, describe, expect, it, test } from 'vitest'
import { backPageHandle, currentPageRouter, isShareCurrentPage, jumpTo } from './jump'
import { entryQuery, makeQuery, parseUrl } from './query'
import { installRoutes } from './routes'
import { alivePages, back, relaunch, restore, stack } from './stack'
import { tellableUrl } from './tellableUrl'

const paths = () => stack.value.map(page => page.url)

beforeEach(() => {
  // Routes go in before the relaunch, which looks up the first page's route and whether it is a
  // tab.
  installRoutes([
    ...['/pages/index/index', '/pages/cart/cart', '/pages/user-defined/user-center', '/pages/user-defined/user-defined-tab-2'].map(path => ({ path })),
    { path: '/pages/goods/goods-detail', shareable: true },
  ], { render: () => null })
  relaunch('/pages/index/index')
})

describe('jumpTo', () => {
  it.each([
    ['/pages/cart/cart', undefined, ['/pages/cart/cart']],
    ['/pages/cart/cart?from=x', undefined, ['/pages/index/index', '/pages/wallet/a', '/pages/cart/cart?from=x']],
    ['/pages/user-defined/user-center', 'alone', ['/pages/user-defined/user-center']],
    ['/', undefined, ['/pages/index/index']],
    ['/pages/a/b', 'instead', ['/pages/index/index', '/pages/a/b']],
    ['/pages/a/b', 'alone', ['/pages/a/b']],
    // An address stays as it was written.
    ['/pages/a/b?id=1&id=2', 'instead', ['/pages/index/index', '/pages/a/b?id=1&id=2']],
    ['/pages/a/b', 'over', ['/pages/index/index', '/pages/wallet/a', '/pages/a/b']],
    // A tab that this tenant's bar doesn't have can still be looked at.
    ['/pages/user-defined/user-defined-tab-2', undefined, ['/pages/index/index', '/pages/wallet/a', '/pages/user-defined/user-defined-tab-2']],
  ] as const)('%s %s', (url, how, expected) => {
    // A second page makes the modes differ: "instead" replaces it, "over" lies on it, "alone"
    // clears both.
    jumpTo('/pages/wallet/a')
    jumpTo(url, how)
    expect(paths()).toEqual(expected)
  })

  it('keeps visited tabs alive and lets go of what lay on them', () => {
    const home = stack.value[0]
    jumpTo('/pages/goods/goods-detail?id=1')
    jumpTo('/pages/cart/cart')
    // The goods page was held by the stack alone and went with it; the home page stays through the
    // visited tabs.
    expect(alivePages.value.map(page => page.path)).toEqual(['/pages/index/index', '/pages/cart/cart'])
    jumpTo('/pages/index/index')
    expect(stack.value[0]).toBe(home)
  })
})

it('opens one page twice with different queries and goes back by several', () => {
  jumpTo('/pages/goods/goods-detail?id=1')
  jumpTo('/pages/goods/goods-detail?id=2')
  expect(currentPageRouter(2).pageParam).toEqual({ id: '1' })
  expect(isShareCurrentPage()).toBe(true)
  // Three pages less nine would fall below zero; the count is held at one, so the bottom page
  // stays.
  back(9)
  expect(paths()).toEqual(['/pages/index/index'])
})

// A /w above the bottom is gone back to; with /w at the bottom or missing, another /w takes the
// top page's place.
it.each([
  [['/pages/index/index', '/w', '/pay', '/result'], ['/pages/index/index', '/w']],
  [['/w', '/result'], ['/w', '/w']],
  [['/pages/index/index', '/result'], ['/pages/index/index', '/w']],
])('backPageHandle from %j', (before, after) => {
  restore(before)
  backPageHandle('/w')
  expect(paths()).toEqual(after)
})

it('hands over queries as they were written', () => {
  const url = '/pages/a/b?id=7&text=x y&link=a?b=c&flag='
  const { path, query } = parseUrl(url)
  expect(query).toEqual({ id: '7', text: 'x y', link: 'a?b=c', flag: '' })
  expect(path + makeQuery(query)).toBe(url)
})

it('rebuilds a stack from its addresses and keeps the pages they share', () => {
  const home = stack.value[0]
  restore(['/pages/index/index', '/a', '/b'])
  expect(stack.value[0]).toBe(home)
  // Only the top page gets opened: /a was made beneath /b and has no screen until the next restore
  // uncovers it.
  expect(stack.value.map(page => page.opened)).toEqual([true, false, true])
  restore(['/pages/index/index', '/a'])
  expect(stack.value.map(page => page.opened)).toEqual([true, true])
})

it('opens a tab by a shared address as the tab itself, and anew for another sharer', () => {
  restore(['/pages/cart/cart?shareUserId=3'])
  const cart = stack.value[0]
  jumpTo('/pages/index/index')
  jumpTo('/pages/cart/cart')
  // A tab matches by its bare path, so the plain address finds the page opened with sharer 3. The
  // address with sharer 4 equals neither that path nor that url, so a new page replaces it among
  // the tabs.
  expect(stack.value).toEqual([cart])
  restore(['/pages/cart/cart?shareUserId=4'])
  expect(paths()).toEqual(['/pages/cart/cart?shareUserId=4'])
  expect(alivePages.value.map(page => page.path)).toEqual(['/pages/index/index', '/pages/cart/cart'])
})

test('an address is told without what isn’t a thing of the shop, also where a printed code holds it', () => {
  expect(tellableUrl(parseUrl('/pages/gift-card/giving-card?userId=1&cardId=4&code=AB12345678'))).toBe('/pages/gift-card/giving-card?userId=1')
  // The scene unpacks to id=7&token=abc, of which only the id is told.
  expect(tellableUrl(parseUrl('/pages/decorate/basic?scene=id%3D7%26token%3Dabc'))).toBe('/pages/decorate/basic?id=7')
})

test('a printed code adds to what the address names', () => {
  expect(entryQuery({ id: '2', scene: 'suid%3D86' })).toEqual({ id: '2', suid: '86' })
})
