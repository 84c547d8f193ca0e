import { detail, findGoods, findSku } from '../goods'
import { caller } from '../members'
import { Refusal, type Call, type Endpoints } from '../protocol'

const goodsOf = ({ params, query }: Call) => {
  const item = findGoods(params.id ?? query.prodId!)
  if (!item) throw new Refusal('200404', '商品不存在或已下架')
  return item
}

/** The page of goods: what it shows, and what members do there. */
export default {
  'GET /api/shop/getNewPithyProductInfo/:id': call => ({ shopProduct: detail(goodsOf(call)) }),
  'GET /api/shop/saveUserTrack/:id': () => {},
  'GET /api/groupShop/checkJoinGroup/:group': () => ({ canJoin: true }),
  'GET /api/appoint/getAppointPage/:id': () => ({ AppointInfo: { pageId: 403 } }),

  'GET /api/shop/qualificationsCheck/:id': call => {
    caller(call)
    return { data: goodsOf(call).buyers === 'companies' ? { type: 2, jumpUrl: '/pages/index/index' } : { type: 0 } }
  },
  'POST /api/shop/addCartCheck': call => {
    const { cart } = caller(call)
    const { skuId, num, actId } = call.data
    const { sku } = findSku(skuId) ?? {}
    if (!sku) throw new Refusal('200404', '商品不存在或已下架')
    const held = cart.find(line => line.skuId === sku.id)
    if ((held?.num ?? 0) + num > sku.stock) throw new Refusal('200405', '库存不足')
    if (held) held.num += num
    else cart.push({ skuId: sku.id, num, actId })
  },
  'POST /api/shop/getProductNumInShopCart': ({ shop, headers, data }) => ({
    num: shop.members.byToken(headers.token)?.cart
      .filter(({ skuId }) => findSku(skuId)?.item.id === Number(data.productId))
      .reduce((sum, { num }) => sum + num, 0) ?? 0,
  }),

  'GET /api/shop/getProdFavoritesStatus/:id': call => ({ status: Number(caller(call).favourites.includes(goodsOf(call).id)) }),
  'POST /api/shop/saveUserFavorites': call => { caller(call).favourites.unshift(goodsOf(call).id) },
  'POST /api/shop/delUserFavorites': call => {
    const member = caller(call)
    const ids = Object.values(call.data).map(Number)
    member.favourites = member.favourites.filter(id => !ids.includes(id))
  },
  'GET /api/shop/getProdRemindStatus/:id': call => ({ status: Number(caller(call).reminders.includes(goodsOf(call).id)) }),
  'POST /api/shop/saveUserRemind/': call => { caller(call).reminders.push(goodsOf(call).id) },
} satisfies Endpoints
