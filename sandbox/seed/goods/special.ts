/*
 * Builds goods that are sold in unusual ways: for points, under an activity, by drawing lots, or
 * to companies. `like` copies an ordinary item and changes some fields, and `forPoints` adds a
 * price in points to such a copy. Where the page has more to say, `record` holds a function that
 * runs only when it is called, so its times are fresh and it can look back at the finished item.
 * Most activities in those records come from `under`.
 */
import { offered, picture, skusOf } from '../../skus'
import { moment } from '../../time'
import { care } from './care'
import { fresh } from './fresh'
import { home } from './home'
import { pantry } from './pantry'
import type { Seed } from './seed'
import { snacks } from './snacks'
import { tea } from './tea'

const HOUR = 3_600_000

const known = [...fresh, ...tea, ...pantry, ...snacks, ...home, ...care]

/** Goods like others, but for what is said of them here. */
function like(pictureName: string, fields: Partial<Seed> & Pick<Seed, 'id' | 'name' | 'usp'>): Seed {
  // The model's limited sale and group price are left out, so the copy of the hand cream doesn't
  // inherit its 4500. Everything else stays unless `fields` replaces it. A picture name that no
  // item has stops the module from loading.
  const { sale: _, group: __, ...model } = known.find(({ picture }) => picture === pictureName)!
  return { ...model, ...fields }
}

/** An activity, the first that the goods take part in, and what they cost under it. */
function under(item: () => Seed, actType: number, offer: number, fields: object = {}, price: object = {}) {
  // One reading of the clock serves all three times, so they agree with each other. `fields` is
  // spread last and may replace any of them.
  const now = Date.now()
  // `price` comes after `sellPrice` and can add to it or replace it. At least one SKU is needed,
  // because the search for the cheapest has no value to start from; among equals the first wins.
  const actSkuList = skusOf(item()).map(sku => ({ ...sku, sellPrice: offered(item(), sku, offer), ...price, actType }))
  // Goods under the same type share this id: all that points buy get 9017. It names an activity,
  // though an item in `special` has the same number.
  const id = 9000 + actType
  return {
    actList: [{ id, actId: id, actType, status: 1, actStartTime: moment(now - 48 * HOUR), actEndTime: moment(now + 53 * HOUR), currentDate: moment(now), ...fields }],
    actSkuList,
    actMinPriceSku: actSkuList.reduce((a, b) => b.sellPrice < a.sellPrice ? b : a),
  }
}

/** Goods that points buy, some with a little money on top. */
function forPoints(pictureName: string, fields: Parameters<typeof like>[1], integral: number, cash = 0, buyers?: string): Seed {
  // `record` refers to `item` before it is assigned, which works because it isn't called until
  // later.
  const item: Seed = like(pictureName, {
    ...fields,
    points: { integral, cash },
    // With 990 cents on top the type is 1, with points alone it is 2. Naming `buyers` turns
    // `actRate` to 2 and puts their name in the remark.
    record: () => ({
      integralSaleType: cash ? 1 : 2,
      ...under(() => item, 17, cash, { isCanJoin: 1, actRate: buyers ? 2 : 1, userTypeRemark: buyers ?? '全部会员' }, { integral, integralPrice: cash }),
    }),
  })
  return item
}

const pictures = (...names: string[]) => names.map(name => {
  // Searches the ordinary goods only, so the jam shows its usual price here and not the 3600 of
  // its copy. An unknown name fails when the record is asked for, not at loading.
  const item = known.find(({ picture }) => picture === name)!
  return { img: picture(item), sellPrice: item.price }
})

/**
 * The item below takes its id from here. Its face values are its prices: 500元 costs 10000 + 40000
 * = 50000 cents.
 */
export const GIFT_CARD_GOODS = 9003

/** Goods that are bought in another way than most. They stand in a group of their own. */
export const special: Seed[] = [
  forPoints('towel', { id: 9001, name: '积分兑换 长绒棉毛巾两条', usp: '1200 积分，再加一点钱', price: 4900, market: 6900, specs: { 颜色: { 燕麦: 0, 苔绿: 0 } } }, 1200, 990),
  forPoints('handcream', { id: 9002, name: '积分兑换 玫瑰护手霜', usp: '只要积分，不要钱', price: 2900, market: 3900, specs: { 香型: { 玫瑰: 0 } } }, 800, 0, '山野会员'),
  like('giftbox', {
    id: GIFT_CARD_GOODS, name: '山野集电子礼品卡', usp: '买了就到账，不用等快递', price: 10000, market: 10000, specs: { 面值: { '100元': 0, '200元': 10000, '500元': 40000 } },
    tags: ['即买即到'], story: '付款后出现在“我的礼品卡”里，充进余额自己用，或者送给朋友。', facts: { 有效期: '长期有效' },
  }),
  like('grape', { id: 9004, name: '阳光玫瑰 头茬鲜果预告', usp: '明早十点开园', record: () => ({ advanceStatus: 1, advanceTime: `${moment(Date.now() + 24 * HOUR).slice(0, 10)} 10:00:00` }) }),
  like('coffee', { id: 9005, name: '手冲咖啡体验课 两小时', usp: '到店亲手冲一杯', record: () => ({ saleType: 3 }) }),
  like('honey', { id: 9006, name: '新人专享 秦岭土蜂蜜 500g', usp: '第一单，多给一点甜', record: () => under(() => special[5]!, 20, 9900, { isCanJoin: 1 }) }),
  like('lamp', { id: 9007, name: '直播间同款 蘑菇床头灯', usp: '主播床头的那一盏', record: () => ({ liveRoomIds: [88], ...under(() => special[6]!, 24, 21800) }) }),
  like('choc', { id: 9008, name: '比利时黑巧克力礼盒 保税仓直发', usp: '七天到家，含税价透明', price: 12800, market: 16800, record: () => ({ prodType: 3, customsAmt: 1165, limitBuyRemark: '每个身份证每年限购 26000 元' }) }),
  like('jam', {
    id: 9009, name: '手熬果酱 99元任选3件', usp: '蓝莓、草莓、青梅，随便搭', price: 3600, market: 4800,
    // Here and in the other records the item is found by its place in `special`, so an entry put
    // in before it would make the record speak of other goods. The first promotion's `actId` has
    // to stay equal to the id that `under` makes, 9000 + 18. Three jars at 3600 would be 10800;
    // together they cost 9900.
    record: () => ({
      ...under(() => special[8]!, 18, 3600, { name: '99元任选3件', act18Vo: { limitBuyNum: 6, pieceQuantity: 3, totalAmount: 9900 } }),
      salePromotions: [
        { type: 18, tag: '打包一口价', title: '99元任选3件', actId: 9018, data: pictures('jam', 'honey', 'chili', 'mango') },
        { type: 12, tag: '满赠', title: '满199元送竹柄牙刷', actId: 9012, data: pictures('toothbrush') },
        { type: 21, tag: '包邮', title: '满99元包邮', actId: 401 },
      ],
    }),
  }),
  like('serum', { id: 9010, name: '会员价 山茶花精华油 30ml', usp: '会员日，每一滴都便宜', record: () => under(() => special[9]!, 15, 13800) }),
  like('rice', { id: 9011, name: '企业福利 五常大米 5kg × 50袋', usp: '公司发福利，一次备齐', price: 398000, market: 445000, specs: { 规格: { '50袋': 0 } }, buyers: 'companies' }),
  like('hongcha', {
    id: 9012, name: '正山小种 买茶送茶巾', usp: '满两罐，茶巾带回家',
    // Terms and gifts belong together by `id`: two tins bring the tea towel, four the pitcher.
    record: () => under(() => special[11]!, 12, 18800, {
      name: '买茶送礼', disType: '2', timeType: '1', termJson: JSON.stringify([{ id: 1, term: 2 }, { id: 2, term: 4 }]),
      prodList: JSON.stringify([{ id: 1, prodName: '棉麻茶巾' }, { id: 2, prodName: '陶瓷公道杯' }]),
    }),
  }),
  like('blanket', {
    id: 9013, name: '流苏针织毯 今晚八折', usp: '再等一等',
    // Replaces the running state: the sale starts in three hours, while the end stays 53 hours
    // away, which leaves it 50 hours to run.
    record: () => under(() => special[12]!, 2, 15800, { status: 0, actStartTime: moment(Date.now() + 3 * HOUR), act2Vo: { limitCount: 2, priceRemark: '原价', saleRemark: '距结束仅剩' } }),
  }),
  like('giftbox', { id: 9014, name: '山野四时礼盒 手绘限量版', usp: '一共两百盒，抽签发售', record: () => ({ saleType: 6 }) }),
  forPoints('toothbrush', { id: 9015, name: '积分兑换 竹柄软毛牙刷', usp: '攒几天签到就够了', price: 990, market: 1500, specs: { 颜色: { 原竹: 0 } } }, 200),
  forPoints('mug', { id: 9016, name: '积分兑换 磨砂釉马克杯', usp: '一人一只，配你的早晨', price: 4900, market: 6900, specs: { 颜色: { 米白: 0, 青灰: 0 } } }, 1500),
  forPoints('candle', { id: 9017, name: '积分兑换 松间香薰蜡烛', usp: '点一支，像走进松林', price: 12800, market: 16800, specs: { 香型: { 雪松: 0 } } }, 2000, 1990),
  // One of its kind: nothing to choose.
  like('mug', { id: 9019, name: '柴烧盖碗 一窑一只', usp: '开窑才知道颜色', price: 26800, market: 32800, specs: {}, record: () => ({ saleType: 6 }) }),
  forPoints('soap', { id: 9018, name: '积分兑换 艾草手工皂', usp: '冷制四十天', price: 1900, market: 2900, specs: { 香型: { 艾草: 0 } } }, 300),
]
