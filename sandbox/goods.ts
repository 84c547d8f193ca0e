/*
 * Turns seeded goods into what the shop shows: a short card for lists and a full record for the
 * goods' own page, built on top of the card. Prices start from the skus; an activity or an offer
 * of the goods' own can replace them. The order of the spreads matters throughout, since later
 * fields overwrite earlier ones and the seed's own record comes last. Lookups by goods id or sku
 * id give undefined when nothing matches.
 */
import { activities } from './seed/activities'
import { brands } from './seed/categories'
import { coupons } from './seed/coupons'
import { goods, type Seed } from './seed/goods'
import { GIFT_CARD_GOODS, special } from './seed/goods/special'
import { cheapest, offered, picture, skusOf, stockOf, valueId } from './skus'

export { goods }

/**
 * Ordinary goods are searched first, so they win if a special one had the same id. Ids may come as
 * text.
 */
export const findGoods = (id: string | number) => goods.find(item => item.id === Number(id)) ?? special.find(item => item.id === Number(id))

/** It needs no parcel, and no coupon makes it cheaper. */
export const isGiftCard = ({ item }: { item: Seed }) => item.id === GIFT_CARD_GOODS

/**
 * The short labels on cards, keyed like activities. The threshold and discount named for reduction
 * are repeated in the salePromotions of detail.
 */
export const TAGS = { sale: '限时购', group: '拼团', reduction: '满200减30' }

type ActivityName = keyof typeof activities

/** The activities that goods take part in; the first one is shown. */
export const activitiesOf = (item: Seed): ActivityName[] => [
  ...item.sale ? ['sale'] as const : [],
  ...item.group ? ['group'] as const : [],
  ...item.category > 300 && item.category < 500 ? ['reduction'] as const : [],
]

/** An offer that only these goods have, and what they cost there. */
interface OwnOffer { id: number, actType: number, status: number, name?: string, skus: { id: number, sellPrice: number, integral?: number }[] }

/**
 * The actType of offers that lists leave out: underOwnOffer adds nothing for them, so the card
 * keeps its usual price.
 */
export const POINTS = 17

export function ownOffer({ record }: Seed): OwnOffer | undefined {
  // Goods without a record, or with one that has no offer, fall through to the defaults. Only the
  // first entry of actList is looked at.
  const { actList: [offer] = [], actSkuList = [] } = (record?.() ?? {}) as { actList?: OwnOffer[], actSkuList?: OwnOffer['skus'] }
  // An offer counts only with status 1. Its skus stand beside it in the record and are joined to
  // it here.
  return offer?.status === 1 ? { ...offer, skus: actSkuList } : undefined
}

/** How lists show them. Points are named by the shop for points alone. */
function underOwnOffer(item: Seed) {
  // Without a valid offer the names are all undefined, and the missing skus end the function with
  // nothing to add.
  const { id, actType, name, skus } = ownOffer(item) ?? {}
  if (!skus || actType === POINTS) return {}
  const { sellPrice } = cheapest(skus)
  // These fields replace the card's own, because card spreads them last: price, activity id, type
  // and tags then all speak of the own offer.
  return { sellPrice, actTagPrice: sellPrice, actId: id, actType, actTagList: name ? [{ id, type: actType, name }] : [] }
}

/** How the goods stand in every list. */
export function card(item: Seed) {
  const names = activitiesOf(item)
  // The cheapest sku stands for the goods, so both sellPrice and marketPrice come from the same
  // one.
  const sku = cheapest(skusOf(item))
  // The sale is the one shared activity whose price enters a card; group and reduction show up as
  // tags alone.
  const sellPrice = offered(item, sku, item.sale)
  // The profit range is 5% to 8% of the goods' base price, not of the offered one: 9900 cents give
  // 495 to 792. Stock counts the goods as a whole, and at 0 they are shown as sold out.
  return {
    prodId: item.id,
    id: item.id,
    name: item.name,
    img: picture(item),
    usp: item.usp,
    sellPrice,
    // What a group pays stands on the goods' own page: from a list they are bought alone.
    actTagPrice: sellPrice,
    marketPrice: sku.markingPrice,
    salesVolume: item.sold,
    stock: stockOf(item),
    isSellOut: !stockOf(item),
    prodType: isGiftCard({ item }) ? 2 : 1,
    actTagList: names.map(name => ({ id: activities[name]().id, type: activities[name]().actType, name: TAGS[name] })),
    actList: names.map(name => ({ actId: activities[name]().id, actType: activities[name]().actType })),
    actId: item.sale ? activities.sale().id : '',
    actType: item.sale ? activities.sale().actType : 0,
    prodProfitMinPrice: Math.round(item.price * 0.05),
    prodProfitMaxPrice: Math.round(item.price * 0.08),
    ...underOwnOffer(item),
  }
}

export function findSku(id: string | number) {
  // A sku's id is its goods' id times 100 plus a number below 100, so 901403 leads to goods 9014.
  // The exact sku is still searched for, as not every such number exists.
  const item = findGoods(Math.floor(Number(id) / 100))
  const sku = item && skusOf(item).find(({ id: skuId }) => skuId === Number(id))
  // A sku is found only if its goods were, which makes the non-null mark on item hold.
  return sku && { item: item!, sku }
}

/** Coupons that can be taken for the goods, or have been. */
function couponsFor({ category }: Seed, held: number[]) {
  // A coupon's category is the hundreds of the goods' category: goods in 312 match a coupon for 3.
  // A coupon without a category fits all goods. Those with none left and those of type 5 are not
  // offered.
  const list = coupons.filter(coupon => coupon.left && (!coupon.category || coupon.category === Math.floor(category / 100)) && coupon.type !== 5)
  // receiveStatus is 0 for a coupon the shopper already holds and 1 for one that can be taken.
  // With no coupons the outer list stays empty, so no bare tag appears.
  return list.length ? [{ tag: '可领优惠券', coupons: list.map(coupon => ({ ...coupon, couponId: coupon.sendId, receiveStatus: held.includes(coupon.sendId) ? 0 : 1 })) }] : []
}

const description = (item: Seed) => `
<p style="margin:24px 16px 4px;font-size:20px;font-weight:600;text-align:center">${item.usp}</p>
<p style="margin:12px 20px 20px;line-height:1.9;color:#555">${item.story}</p>
<img src="${picture(item, 3)}" style="display:block;width:100%"><img src="${picture(item, 2)}" style="display:block;width:100%">
<p style="margin:20px;line-height:2;color:#777">${Object.entries(item.facts).map(([name, value]) => `${name}：${value}`).join('<br>')}</p>`

/** The whole record of the goods, for their own page; `held` are the coupons that the shopper has. */
export function detail(item: Seed, held: number[] = []) {
  const skuList = skusOf(item)
  const names = activitiesOf(item)
  // Reduction has no price per sku, since it comes off the sum of an order.
  const price = { sale: item.sale, group: item.group, reduction: undefined }
  // One entry for each pair of activity and sku: two activities and three skus give six entries.
  // Sku ids repeat among them, so an entry is identified by id and actType together.
  const actSkuList = names.flatMap(name => skuList.map(sku => ({ ...sku, sellPrice: offered(item, sku, price[name]), actType: activities[name]().actType })))
  // The card's actId, from a sale or an own offer, is dropped here; only the seed's record can
  // bring one back.
  const { actId: _, ...shown } = card(item)
  // The detail's fuller actList replaces the card's short one, and record at the end overrides
  // anything above it. Spec ids are the goods' id times ten plus the row, 90140 and 90141 for
  // goods 9014. The item's brand must be listed in brands, or reading brandId throws.
  return {
    ...shown,
    masterImgUrl: picture(item),
    prodImgs: [1, 2, 3].map(number => ({ url: picture(item, number) })),
    description: description(item),
    prodTags: (item.tags ?? []).map(tagName => ({ tagName })),
    shareDescription: item.usp,
    prodCode: `SYJ${item.id}`,
    saleType: 1,
    leastBuyNumber: 1,
    skuList,
    minPriceSku: cheapest(skuList),
    actSkuList,
    actMinPriceSku: names[0] && cheapest(actSkuList),
    prodSkuKeys: Object.entries(item.specs).map(([specName, values], row) => ({
      id: item.id * 10 + row,
      specName,
      vals: Object.keys(values).map((specVal, value) => ({ id: valueId(item, row, value), specVal, prodId: item.id })),
    })),
    prodSpuKeys: Object.entries({ 品牌: item.brand, ...item.facts }).map(([specName, specVal], index) => ({ id: index + 1, specName, vals: [{ id: index + 1, specVal }] })),
    actList: names.map(name => activities[name]()),
    freeShipping: { actId: 401, title: '满99元包邮', detail: '全场满99元包邮（偏远地区除外）' },
    salePromotions: [
      ...names.includes('reduction') ? [{ type: 11, tag: '满减', title: '满200元减30元', actId: activities.reduction().id }] : [],
      { type: 21, tag: '包邮', title: '满99元包邮', actId: 401 },
    ],
    couponList: couponsFor(item, held),
    freightInfo: { freight: item.price >= 9900 ? '0元' : '8元', title: item.price >= 9900 ? '包邮' : '满99元包邮', detail: '由产地或就近仓库发货，新疆、西藏运费另计' },
    prodServices: [
      { serviceName: '七天无理由退货', descript: '签收后七天内，商品完好可申请退货（生鲜除外）' },
      { serviceName: '坏损包赔', descript: '签收24小时内拍照联系客服，当天赔付' },
      { serviceName: '48小时内发货', descript: '付款后48小时内发出' },
    ],
    delivery: { deliverySet: 1, isIntraCityDelivery: 0, isSelfPick: 1 },
    initSalesVolume: 0,
    totalSalesVolume: item.sold,
    sizeLevelAvg: 0,
    prodVideoUrl: item.picture === 'jasmine' ? '/static/video/tea.mp4' : '',
    prodVideoPageUrl: item.picture === 'jasmine' ? picture(item, 2) : '',
    detailReminderList: item.sold > 20000 ? [[2, '阿芷 刚刚下单了'], [5, '山里来的风 第三次回购'], [8, '木木 加入了购物车']].map(([face, remark]) => ({ avatar: `/static/avatar/${face}.webp`, remark })) : [],
    brandId: brands.find(({ brandName }) => brandName === item.brand)!.brandId,
    ...item.record?.(),
  }
}
