/*
 * Answers the shop's requests for goods: searches, group and category lists, points goods,
 * suggestions, favourites, a member's selection, and the category and brand menus. Most lists take
 * the same path: ids or filters yield seed goods, card turns each into what the app shows, and
 * pageOf cuts out the page asked for. Search holds the filtering and ordering and is exported, so
 * its result stays raw goods that callers turn into cards themselves. The goods, groups and
 * categories are shared and only read here, while favourites, orders and selection belong to the
 * member that caller returns.
 */
import { caller, type Endpoint, type Endpoints } from '../call'
import { card, findGoods, goods, ownOffer } from '../goods'
import { withOffer } from '../offers'
import { pageOf } from '../protocol'
import { campaign, campaigns } from '../seed/campaigns'
import { brands, categories } from '../seed/categories'
import type { Seed } from '../seed/goods'
import { groups, hotWords } from '../seed/groups'

/** Template versions before 1.4 ask for lists of goods without the segment "product". */
const inBothPlaces = (name: string, endpoint: Endpoint): Endpoints =>
  ({ [name]: endpoint, [name.replace('/product/', '/')]: endpoint })

/**
 * A top category matches through the hundreds of the goods' category: goods in 305 fit both 305
 * and 3, since 305 / 100 rounds down to 3.
 */
const inCategory = (id: number) => (item: Seed) => item.category === id || Math.floor(item.category / 100) === id

/**
 * Keeps the order of the ids and drops those that findGoods doesn't know, so a stale id shortens a
 * list instead of breaking it.
 */
const pick = (ids: (string | number)[]) => ids.map(findGoods).filter(item => !!item)

/**
 * Looks through top categories and their children in one flat list, and gives undefined for an
 * unknown id, which callers replace with a title of their own.
 */
const titleOf = (id: number) => categories.flatMap(category => [category, ...category.childList]).find(category => category.id === id)?.name

/** Goods with every word that was typed, in the order and within the bounds that were asked for. */
export function search(data: Record<string, any>): Seed[] {
  // " Green  Tea" becomes "green" and "tea". A missing keyName leaves no words, and every() on an
  // empty list is true, so the text then excludes nothing.
  const words = String(data.keyName ?? '').toLowerCase().split(/\s+/).filter(Boolean)
  const text = (item: Seed) => `${item.name} ${item.usp} ${item.brand} ${titleOf(item.category)} ${titleOf(Math.floor(item.category / 100))}`.toLowerCase()
  const price = (item: Seed) => card(item).sellPrice
  // The body may hold one activity, a list or none. flat() brings all three to a list, and what
  // isn't a positive number is dropped, so an actId of 0 means no restriction.
  const activities = [data.actId ?? []].flat().map(Number).filter(id => id > 0)
  // A group narrows the start to its own goods, and an unknown group leaves none. After that every
  // condition has to hold, but one of several activities or categories is enough. Goods belong to
  // an activity by its category or by standing in their card's actList. Since filter returns a new
  // array, the sorting below can't disturb the shared goods.
  const found = (data.groupId ? pick(groups[data.groupId]?.ids ?? []) : goods).filter(item =>
    words.every(word => text(item).includes(word))
    && (!activities.length || activities.some(id => inCategory(campaign(id)?.category ?? -1)(item) || card(item).actList.some(({ actId }) => actId === id)))
    && (!data.brandId || brands.find(({ brandId }) => brandId === Number(data.brandId))?.brandName === item.brand)
    && (!data.categoryIds?.length || data.categoryIds.some((id: string) => inCategory(Number(id))(item)))
    && price(item) >= Number(data.minPrice || 0) && price(item) <= Number(data.maxPrice || Infinity))
  // The place in this list is the priority: when several directions are sent, sales volume beats
  // price and price beats the time of listing, which is read from the last three digits of the id
  // (1006 counts as 6).
  const orders: [string | undefined, (item: Seed) => number][] = [[data.orderSalesVolume, item => item.sold], [data.orderPrice, price], [data.orderUpTime, item => item.id % 1000]]
  const [way, key] = orders.find(([way]) => way) ?? []
  // What is called so comes before what only lies beside it.
  const isCalled = ({ name }: Seed) => Number(words.every(word => name.toLowerCase().includes(word)))
  // The sort is stable, so goods that tie keep their former order. Without words all of them tie
  // and nothing moves.
  if (!key) return found.sort((a, b) => isCalled(b) - isCalled(a))
  // Any direction other than "asc" sorts downwards: for prices 300 and 500, (300 - 500) * -1 is
  // 200, which puts 500 first.
  return found.sort((a, b) => (key(a) - key(b)) * (way === 'asc' ? 1 : -1))
}

/** In an activity's list the goods are under that activity. */
const cards = (items: Seed[], paging: Record<string, any>, actId?: number) =>
  pageOf(items.map(item => ({ ...card(item), ...withOffer(item, actId), ...actId && { actId } })), paging)

/** Goods as the shop for points lists them, in the order and range of points that were asked for. */
function pointCards(items: Seed[], { sortType, integralRange = '' }: Record<string, any>) {
  const points = (item: Seed) => item.points?.integral ?? 0
  // "100,500" gives both bounds. An empty range gives 0 and undefined, and the fallbacks below
  // turn a missing or zero upper bound into no bound.
  const [from, to] = integralRange.split(',').map(Number)
  const found = items.filter(item => points(item) >= (from || 0) && points(item) <= (to || Infinity))
  const orders: Record<string, (a: Seed, b: Seed) => number> = { 1: (a, b) => points(b) - points(a), 2: (a, b) => points(a) - points(b), 3: (a, b) => b.sold - a.sold }
  // An unknown sortType compares everything as equal and so keeps the given order. For goods with
  // points the later spread overrides the card's sellPrice with the cash part alone. Such goods
  // need an offer of their own, as its id is read without a check.
  return found.sort(orders[sortType] ?? (() => 0)).map(item => ({ ...card(item), ...item.points && { actId: ownOffer(item)!.id, integralPrice: item.points.integral, sellPrice: item.points.cash } }))
}

/** What a shopper may like: one of each category in turn, the best sold first. */
const liked = [...goods].sort((a, b) => a.id % 1000 - b.id % 1000 || b.sold - a.sold)

/**
 * In the search by key name the cards carry an activity only if exactly one was asked for, because
 * with several it would be unclear which one applies. In getProductList a negative category stands
 * for all goods, and the fixed title steps in wherever titleOf finds none.
 */
export default {
  ...inBothPlaces('POST /api/shop/product/searchProductListByKeyName', ({ data }) => ({
    ...cards(search(data), data, data.actId?.length === 1 ? Number(data.actId[0]) : undefined), extData: { title: groups[data.groupId]?.name ?? '' },
  })),
  ...inBothPlaces('POST /api/shop/product/getUserGroupProductList', ({ data }) => {
    const { id, name } = campaigns.company()
    // actId comes after the spread so that the company campaign replaces whatever activity the
    // body names. The same id goes to cards, so the goods are priced under it.
    return { ...cards(search({ ...data, actId: id }), data, id), actIds: [], extData: { userGroupName: name } }
  }),
  ...inBothPlaces('GET /api/shop/product/getProductList/{category}/{page}/{pageSize}', ({ params }) => ({
    ...cards(Number(params.category) < 0 ? goods : goods.filter(inCategory(Number(params.category))), params),
    extData: { title: titleOf(Number(params.category)) ?? '全部商品' },
  })),
  ...inBothPlaces('GET /api/shop/product/getProductListByGroupId/{group}/{page}/{pageSize}', ({ params, query }) => pageOf(pointCards(pick(groups[params.group!]?.ids ?? []), query), params)),
  'GET /api/shop/getProductListByGroupId/{group}/{page}/{pageSize}/{sortType}/{integralRange}': ({ params }) => pageOf(pointCards(pick(groups[params.group!]?.ids ?? []), params), params),
  ...inBothPlaces('GET /api/shop/product/getProductListByCondition/{group}/{page}/{pageSize}', ({ params }) => cards(pick(groups[params.group!]?.ids ?? []), params)),
  ...inBothPlaces('POST /api/shop/product/getIntegralProductListByProdIds', ({ data }) => {
    // The ids arrive as JSON text, such as "[1006,1007]", under either of two names. Without them
    // the list is empty.
    const items = pointCards(pick(JSON.parse(data.prodIdsStr || data.prodIds || '[]')), data)
    // The page is as large as the result, so all the goods asked for come back at once.
    return pageOf(items, { pageSize: items.length })
  }),
  ...inBothPlaces('GET /api/shop/product/getUserLikeProductList/{page}/{pageSize}', ({ params }) => cards(liked, params)),
  ...inBothPlaces('GET /api/shop/product/getRecommendProductList/{id}/{page}/{pageSize}', ({ params }) => {
    const item = findGoods(params.id!)
    // Goods of the same category move to the front, and the stable sort keeps the order of liked
    // within both halves. The filter also makes the copy that sort needs, as liked is shared by
    // all requests. For an unknown id nothing is left out or moved.
    return cards(liked.filter(other => other !== item).sort((a, b) => Number(b.category === item?.category) - Number(a.category === item?.category)), params)
  }),
  'GET /api/shop/getGroupByCondition/{ids}': ({ params }) => ({ data: Object.fromEntries(params.ids!.split(',').map(id => [id, groups[id]?.name ?? ''])) }),

  'GET /api/shop/getFavoritesList/{flag}/{page}/{pageSize}': call => {
    const { favourites, orders } = caller(call)
    // Goods count as bought once they are in any order, whatever step that order has reached.
    const bought = new Set(orders.flatMap(({ lines }) => lines.map(({ item }) => item.id)))
    // Flag "0" shows all favourites, any other flag only those that were also bought.
    const kept = pick(favourites).filter(({ id }) => call.params.flag === '0' || bought.has(id))
    return pageOf(kept.map(item => {
      const { prodId, name, img, sellPrice } = card(item)
      // They were kept before any sale began.
      return { prodId, name, masterImgUrl: img, sellPrice, favoritesSellPrice: item.price, favoritesCount: Math.round(item.sold / 9) }
    }), call.params)
  },
  'POST /api/selection/addUserSelection': call => {
    const { selection } = caller(call)
    const [item] = pick([call.data.prodId])
    // The newest choice goes first. Goods already selected keep their place, and an unknown id
    // changes nothing.
    if (item && !selection.includes(item.id)) selection.unshift(item.id)
  },
  'POST /api/selection/removeUserSelection': call => {
    const member = caller(call)
    // String() lets a single number pass as well as text like "1006,1007". The ids become numbers
    // because includes compares strictly.
    const ids = String(call.data.prodIds).split(',').map(Number)
    member.selection = member.selection.filter(id => !ids.includes(id))
  },
  'POST /api/selection/selectionList': call => cards(pick(caller(call).selection), call.data),
  // Nobody has a tag here.
  'POST /api/selection/checkUserTag': call => { caller(call) },

  'GET /api/shop/getCategoryList/{levels}': () => ({
    categoryList: categories.map(category => ({
      ...category,
      logo: `/static/category/${category.id}.webp`,
      prodNum: goods.filter(inCategory(category.id)).length,
      childList: category.childList.map(child => ({ ...child, logo: card(goods.find(inCategory(child.id))!).img })),
    })),
  }),
  'POST /api/shop/getNewCategoryList': () => ({ categoryId: categories }),
  'POST /api/shop/getNewBrandList': () => ({ brandList: brands }),
  'GET /api/shop/getHotKeyNameList/{size}': ({ params }) => ({ keyNames: hotWords.slice(0, Number(params.size)) }),
  'GET /api/shop/getProdIdBySpecCode/{code}': ({ params }) => ({ prodId: findGoods(params.code!.slice(-4))?.id ?? '' }),
} satisfies Endpoints
