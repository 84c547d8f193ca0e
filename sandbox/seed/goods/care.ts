/*
 * Lists the goods for personal care and cleaning, as plain data in cents.
 */
import type { Seed } from './seed'

/**
 * A choice costs `price` plus what each of its values adds: three bars of the soap 8003 come to
 * 2900 + 4900 = 7800. The first value of each option adds nothing, so `price` is what the first
 * choice costs. `special.ts` finds its models by `picture`, so renaming `serum`, `handcream`,
 * `soap` or `toothbrush` here makes that module fail as it loads. Ids are used elsewhere too: a
 * coupon for free goods names 8002.
 */
export const care: Seed[] = [
  { id: 8001, picture: 'serum', name: '山茶花精华油 以油养肤 30ml', usp: '三滴，掌心温热再按压', category: 801, brand: '沐禾', price: 16800, market: 23800, sold: 6240, tags: ['七天无理由'],
    specs: { 规格: { '30ml': 0, '30ml × 2': 15000 } }, story: '冷榨山茶籽油配角鲨烷，三秒就进去，不留油光。', facts: { 净含量: '30ml', 保质期: '3 年' } },
  { id: 8002, picture: 'handcream', name: '玫瑰护手霜 75g 两支装', usp: '润而不腻，打字也不沾键盘', category: 801, brand: '沐禾', price: 5900, market: 8900, sale: 4500, sold: 27640,
    specs: { 香型: { 玫瑰: 0, 桂花: 0, 无香: 0 } }, story: '平阴玫瑰纯露和乳木果油，抹开就吸收，闻着像刚摘的花。', facts: { 净含量: '75g × 2', 保质期: '3 年' } },
  { id: 8003, picture: 'soap', name: '艾草手工皂 冷制 45 天 100g', usp: '洗完不紧绷', category: 801, brand: '沐禾', price: 2900, market: 3900, sold: 14980,
    specs: { 款式: { 艾草: 0, 羊奶燕麦: 0 }, 规格: { 一块: 0, 三块: 4900 } }, story: '五月的艾草煮水入皂，晾四十五天才切。泡沫细，留一点草木香。', facts: { 净含量: '100g', 保质期: '2 年' } },
  { id: 8004, picture: 'shampoo', name: '茶籽洗发露 控油蓬松 500ml', usp: '氨基酸表活，洗完头皮会呼吸', category: 802, brand: '沐禾', price: 7900, market: 10900, sold: 12460,
    specs: { 发质: { 控油蓬松: 0, 滋润修护: 0 } }, story: '外婆用茶枯洗头的办法，换成了一按就有的泡沫。', facts: { 净含量: '500ml', 保质期: '3 年' } },
  { id: 8005, picture: 'toothbrush', name: '竹柄软毛牙刷 两支装', usp: '柄能降解，毛很温柔', category: 802, brand: '沐禾', price: 1900, market: 2900, sold: 31570,
    specs: { 规格: { 两支: 0, 六支: 3200 } }, story: '毛竹柄打磨得光滑，刷毛细到 0.1 毫米。用旧了，剪掉刷头插在花盆里。', facts: { 材质: '毛竹、尼龙', 刷毛: '软毛' } },
  { id: 8006, picture: 'laundry', name: '皂角洗衣液 中性低泡 2L', usp: '贴身衣物和宝宝衣服都能洗', category: 802, brand: '沐禾', price: 4900, market: 6900, sold: 22190,
    specs: { 规格: { '2L': 0, '2L × 2': 4200 } }, story: '皂角、椰油和小苏打，漂一遍就干净。晒干后只有阳光味。', facts: { 净含量: '2L', 保质期: '3 年' } },
  { id: 8007, picture: 'tissue', name: '本色竹浆抽纸 100抽 × 24包', usp: '湿水不破，不掉屑', category: 802, brand: '沐禾', price: 4590, market: 6900, group: 3990, sold: 68420,
    specs: { 规格: { '24包': 0, '48包': 4000 } }, story: '竹子三年就成材，不漂白，本来就是这个颜色。', facts: { 规格: '100抽 × 24包', 材质: '100% 竹浆' } },
]
