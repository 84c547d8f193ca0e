/*
 * Puts together the page of goods and handles what a member does there: cart, favourites and
 * reminders. The record from detail is changed in layers: first the price in money, then the count
 * in the cart and the packages, then the activity that the shopper came for. For older apps the
 * finished record is reshaped last. Reading the page works without a member, while changes to cart
 * and favourites go through caller.
 */
import { caller, type Call, type Endpoints } from '../call'
import { detail, findGoods, findSku, ownOffer, POINTS } from '../goods'
import { withOffer } from '../offers'
import { findPackages, packageCard, packageRecord, withinPackage } from '../packages'
import { pageOf, Refusal } from '../protocol'
import type { Seed } from '../seed/goods'

/**
 * The id comes from the path or, where the path has none, from prodId in the query.
 */
const goodsOf = ({ params, query }: Call) => {
  const item = findGoods(params.id ?? query.prodId!)
  if (!item) throw new Refusal('200404', '商品不存在或已下架')
  return item
}

/**
 * Adds up the pieces over all variants of the goods: two of one and three of another give 5.
 * Without a member the whole chain ends early and the count is 0.
 */
const inCart = ({ shop, headers }: Call, id: unknown) => shop.members.byToken(headers.token)?.cart
  .filter(({ skuId }) => findSku(skuId)?.item.id === Number(id))
  .reduce((sum, { num }) => sum + num, 0) ?? 0

/**
 * Before 1.4 the record has no list of all that makes the goods cheaper; coupons stand in no groups, and goods for points
 * have their price in money. The first apps write the unit of the freight themselves.
 */
function olderRecord({ salePromotions: _, couponList, freightInfo, ...record }: Record<string, any>, isFirst: boolean) {
  // Only actType 17 gets its old price back; other records, and a missing one, pass through
  // unchanged.
  const withMoney = (sku: any) => sku?.actType === 17 ? { ...sku, sellPrice: sku.sellPriceOld } : sku
  // The changed fields stand after the spread so that they replace those of the record. For the
  // first apps parseInt cuts the unit off the freight, so '10元' becomes 10; for the others
  // spreading false adds nothing.
  return {
    ...record,
    couponList: couponList.flatMap(({ coupons }: any) => coupons),
    freightInfo: { ...freightInfo, ...isFirst && { freight: parseInt(freightInfo.freight) }, actId: 401 },
    actSkuList: record.actSkuList?.map(withMoney), actMinPriceSku: withMoney(record.actMinPriceSku),
  }
}

/** What can be had for points or money costs money, unless the shopper has come for the points. Before 1.4 the phone chooses. */
function forMoney({ points }: Seed, { actList, salePromotions, ...record }: ReturnType<typeof detail>) {
  // Callers must have checked that the goods have points. Cash is in hundredths: 200 points with
  // 990 read as 200积分+9.9元.
  const { integral, cash } = points!
  const toPoints = { type: POINTS, tag: '积分兑换', title: `${integral}积分+${cash / 100}元`, actId: actList[0]!.id }
  // Emptying the activity fields takes the points price off the page, and toPoints, put first
  // among the promotions, is the way back to it.
  return { ...record, actList: [], actSkuList: [], actMinPriceSku: undefined, salePromotions: [toPoints, ...salePromotions] }
}

/** The page of goods: what it shows, and what members do there. */
export default {
  'GET /api/shop/getNewPithyProductInfo/{id}': call => {
    const item = goodsOf(call)
    // Undefined for a visitor without an account, which differs from a member who holds no
    // coupons.
    const held = call.shop.members.byToken(call.headers.token)?.coupons.map(({ sendId }) => sendId)
    const { actId } = call.query
    const version = call.headers.sourceversion!
    // Versions are compared as text, so '1.3.9' comes before '1.4'. A request without the header
    // compares as false and counts as a new app.
    const isOlder = version < '1.4'
    const record = detail(item, held)
    // Without an actId, Number gives NaN, which equals no id, so the page opens with the price in
    // money. Goods that cost points alone have no cash and keep their points record. The offer is
    // asked for its id only after the check of the points.
    const isForMoney = !isOlder && item.points?.cash && Number(actId) !== ownOffer(item)!.id
    // Later spreads win, so the package and then the offer named by actId override the fields set
    // before them.
    const shopProduct = {
      ...isForMoney ? forMoney(item, record) : record, cartNum: inCart(call, item.id), matchBuyProdList: findPackages(item.id).map(packageCard),
      ...withinPackage(item, actId), ...withOffer(item, actId),
    }
    // Converted last, so that fields brought in by a package or an offer are reshaped too.
    return { shopProduct: isOlder ? olderRecord(shopProduct, version < '1.3') : shopProduct }
  },
  'GET /api/shop/getProductDetail': call => ({ shopProduct: detail(goodsOf(call)) }),
  'GET /api/market/getMatchBuyActList2/{page}/{pageSize}': ({ params, query }) => pageOf(findPackages(query.id!).map(packageCard), params),
  'GET /api/market/getMatchBuyActList/{id}/{page}/{pageSize}': ({ params }) => pageOf(findPackages(params.id!).map(packageCard), params),
  'GET /api/market/getMatchBuyActDetails/{act}/{id}': ({ params }) => ({ data: packageRecord(params.act!) }),
  'GET /api/shop/saveUserTrack/{id}': () => {},
  'GET /api/groupShop/checkJoinGroup/{group}': () => ({ canJoin: true }),
  'POST /api/promotionChannel/getChannelCode': () => ({ channelCode: '', isChannelUser: 0 }),
  'GET /api/shop/getPostageSpecification/{act}': () => ({
    explain: '全场满99元包邮',
    list: [
      { name: '江浙沪皖', deliveryType: 1, detail: '满69元包邮' },
      { name: '新疆、西藏', deliveryType: 1, detail: '满199元包邮' },
      { name: '杭州市', deliveryType: 3, detail: '满49元免配送费' },
    ],
  }),
  'POST /membershipValue/levelInfo': () => ({ levelName: '山野会员价', displayType: 1 }),
  'GET /api/appoint/getAppointPage/{id}': ({ params }) => ({ AppointInfo: { pageId: params.id === '9005' ? 404 : 405 } }),

  'GET /api/shop/qualificationsCheck/{id}': call => {
    // Called for its effect alone; the result isn't used.
    caller(call)
    return { data: goodsOf(call).buyers === 'companies' ? { type: 2, jumpUrl: '/pages/index/index' } : { type: 0 } }
  },
  'POST /api/shop/addCartCheck': call => {
    const { cart } = caller(call)
    const { skuId, actId } = call.data
    const num = Number(call.data.num)
    // The empty object lets an unknown skuId reach the refusal below instead of failing in the
    // destructuring.
    const { sku } = findSku(skuId) ?? {}
    if (!sku) throw new Refusal('200404', '商品不存在或已下架')
    const held = cart.find(line => line.skuId === sku.id)
    // What is already in the cart counts: 3 held and 2 more against a stock of 4 are refused,
    // while reaching the stock exactly is allowed. The check stands before any change to the cart.
    if ((held?.num ?? 0) + num > sku.stock) throw new Refusal('200405', '库存不足')
    // With no more pieces it only moves to another activity.
    if (held) Object.assign(held, { num: held.num + num, actId })
    else cart.push({ skuId: sku.id, num, actId })
  },
  'POST /api/shop/getProductNumInShopCart': call => ({ num: inCart(call, call.data.productId) }),

  'GET /api/shop/getProdFavoritesStatus/{id}': call => ({ status: Number(caller(call).favourites.includes(goodsOf(call).id)) }),
  'POST /api/shop/saveUserFavorites': call => { caller(call).favourites.unshift(goodsOf(call).id) },
  'POST /api/shop/delUserFavorites': call => {
    const member = caller(call)
    // The ids may come as an array or under numbered keys. They are made numbers because includes
    // compares strictly and a text would match no favourite.
    const ids = Object.values(call.data).map(Number)
    member.favourites = member.favourites.filter(id => !ids.includes(id))
  },
  'GET /api/shop/getProdRemindStatus/{id}': call => ({ status: Number(caller(call).reminders.includes(goodsOf(call).id)) }),
  'POST /api/shop/saveUserRemind/': call => { caller(call).reminders.push(goodsOf(call).id) },
} satisfies Endpoints
