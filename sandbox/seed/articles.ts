/*
 * Holds the merchant's stories and notices as one fixed list, each with its summary, its text and
 * the pictures and goods that go with it. The list is built once, when the module loads, so the
 * issue dates count back from that moment and don't move while the program runs. `goods` turns
 * short picture names into the one string that `contentImage` needs.
 */
import { daysAgo } from '../time'

export interface Article {
  id: number
  title: string
  /**
   * A summary of its own, not cut from the text: a change to `paragraphs` has to be carried over
   * here by hand.
   */
  contentDesc: string
  source: string
  issueDate: string
  /** Pictures' addresses, separated by commas. */
  contentImage: string
  /**
   * The text in reading order, one entry for each paragraph, as plain text without markup.
   */
  paragraphs: string[]
  /** Goods that the text ends with a link to. */
  goods?: number
}

/**
 * Takes the second picture of each name: `goods('longjing', 'baicha')` gives
 * `/static/goods/longjing-2.webp,/static/goods/baicha-2.webp`. A notice without pictures has an
 * empty string instead, and splitting that at commas gives one empty address, not none.
 */
const goods = (...names: string[]) => names.map(name => `/static/goods/${name}-2.webp`).join(',')

/** Articles of the merchant; `trendType` 1 are stories, 2 are the shop's notices. */
export const articles: (Article & { trendType: string })[] = [
  {
    id: 1, trendType: '1', title: '凌晨四点的狮峰山：头采龙井只等七天', source: '山野来信', issueDate: daysAgo(2), contentImage: goods('longjing', 'baicha', 'jasmine'), goods: 2001,
    contentDesc: '清明前的露水还没干，采茶人已经上了山。一斤干茶，要五万多个芽头。',
    paragraphs: [
      '手电的光在茶垄间晃，像一串慢慢移动的星星。六十三岁的陈师傅说，头采只有七天，太阳一出来，芽就老了。',
      '采回来的青叶摊在竹匾上，等它自己把水汽走掉。下午开锅，两百度的铁锅里，手不离茶，茶不离锅。抓、抖、搭、捺，十个手势，练了四十年。',
      '炒完已是深夜。第一杯总是先敬灶台，再递给客人。别急着喝，先闻一闻：豆香、栗香，然后才是春天。',
    ],
  },
  {
    id: 2, trendType: '1', title: '一口铸铁锅，怎么用十年', source: '好好吃饭', issueDate: daysAgo(9), contentImage: goods('pot'), goods: 6007,
    contentDesc: '开锅、保养、去渍，三件小事做对，它会比你更耐心。',
    paragraphs: [
      '第一次用之前，倒一碗米汤小火煮十分钟，锅就“认识”你了。',
      '炖肉别放太多水，盖子内侧的小凸点会把水汽变成雨，自己下回锅里。',
      '糊底了别刮。倒一点小苏打和水，煮开放凉，用木铲轻轻一推就下来。',
    ],
  },
  {
    id: 3, trendType: '1', title: '蜂农老周：给蜜蜂留一半过冬', source: '山野来信', issueDate: daysAgo(17), contentImage: goods('honey', 'osmanthus'), goods: 3007,
    contentDesc: '秦岭深处的土蜂蜜一年只取一次。他说，做人不能把人家的口粮都拿走。',
    paragraphs: [
      '老周的蜂箱是掏空的老树段，外面糊着黄泥，冬暖夏凉。蜜蜂自己飞，从三月的油菜一直采到十月的野菊。',
      '霜降那天取蜜。割下来的巢脾沉甸甸的，蜜流得很慢，慢到可以看清楚光。',
      '留下一半，用棉布把箱口裹好。开春的时候，它们会记得回来。',
    ],
  },
  {
    id: 4, trendType: '1', title: '五种颜色的餐具，一桌家常菜的好脾气', source: '好好吃饭', issueDate: daysAgo(26), contentImage: goods('bowls', 'plate', 'mug'), goods: 6005,
    contentDesc: '米白盛汤，苔绿配番茄炒蛋，陶土色留给一碗米饭。',
    paragraphs: ['不用买一整套一样的。选同一种明度，颜色就会自己商量好。', '深色食物配浅碗，浅色食物配深盘。最后撒一点葱花，就齐了。'],
  },
  {
    id: 5, trendType: '1', title: '在阳台养一盆不会死的多肉', source: '住得舒服', issueDate: daysAgo(33), contentImage: goods('succulent'), goods: 7008,
    contentDesc: '少浇水，多晒太阳，剩下的交给它。',
    paragraphs: ['把手指伸进土里两厘米，是干的再浇。浇就浇透，别让盆底积水。', '叶尖发红不是生病，是晒得开心。'],
  },
  {
    id: 6, trendType: '2', title: '节日假期发货安排', source: '山野集', issueDate: daysAgo(5), contentImage: '',
    contentDesc: '假期正常接单，生鲜照常发货，其他商品节后按顺序发出。',
    paragraphs: ['假期正常接单。生鲜冷链照常发货，其他商品从节后第一天起按付款顺序发出。', '假期客服在线时间为每日10:00至18:00。祝您假期愉快。'],
  },
  {
    id: 7, trendType: '2', title: '关于樱桃坏果的赔付说明', source: '山野集', issueDate: daysAgo(12), contentImage: goods('cherry'), goods: 1006,
    contentDesc: '签收24小时内拍照联系客服，按坏果比例当天赔付。',
    paragraphs: ['生鲜路上难免磕碰。签收后24小时内，把坏果摆在一起拍一张照片发给客服，我们按比例当天赔付，不用寄回。'],
  },
]
