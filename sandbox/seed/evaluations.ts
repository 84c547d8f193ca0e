/*
 * Makes up the evaluations of a goods item from a fixed stock of words. The category picks the
 * words, and the item's id together with the place in the list settles who speaks and how long
 * ago, so nothing is stored and nothing is left to chance. Only the dates move, as they are
 * counted back from the time of the call. A category without words gives an empty list.
 */
import { picture } from '../skus'
import { DAY, moment } from '../time'
import type { Seed } from './goods'

interface Words { text: string, score: number, withPictures?: boolean }

/** What buyers say, by the first digit of the category. */
const WORDS: Record<number, Words[]> = {
  1: [
    { text: '早上发货第二天就到了，冰袋还是硬的。一颗坏的都没有，孩子一口气吃了半盒。', score: 5, withPictures: true },
    { text: '比菜市场的甜，个头也均匀。送了邻居一份，马上来问链接。', score: 5 },
    { text: '有两个磕碰了，拍照给客服，当场就赔了，服务没话说。', score: 4 },
    { text: '味道不错，就是这次的没有上次的大。', score: 3 },
  ],
  2: [
    { text: '一开罐就是香的。玻璃杯泡，看着叶子一根根站起来，心情都好了。', score: 5, withPictures: true },
    { text: '喝了十几年的茶，这个价位很实在，第三泡还有味道。', score: 5 },
    { text: '包装很用心，还附了一张冲泡的小卡片，适合送人。', score: 5, withPictures: true },
    { text: '我口味重，觉得淡了一点，家里老人倒是很喜欢。', score: 3 },
  ],
  3: [
    { text: '第二次回购了，家里人吃惯了这个味道，换别的都说不香。', score: 5 },
    { text: '真空包装，日期很新鲜。配料表干干净净，放心。', score: 5, withPictures: true },
    { text: '品质好，物流慢了一天。', score: 4 },
  ],
  4: [
    { text: '本来想一天吃一点，结果两天就没了……', score: 5, withPictures: true },
    { text: '甜度刚好，不腻。办公室分了一圈，都说好吃。', score: 5 },
    { text: '碎了几块，不影响味道。', score: 4 },
  ],
  5: [
    { text: '冰镇之后特别好喝，配料也简单。', score: 5, withPictures: true },
    { text: '每周都订，准时送到，奶香很足。', score: 5 },
    { text: '味道清爽，瓶子要是再轻一点就好了。', score: 4 },
  ],
  6: [
    { text: '实物比图片还温润，拿在手里有分量。妈妈看了说终于买了件像样的。', score: 5, withPictures: true },
    { text: '用了一个月才来评价：好洗，不挂渍，每天都在用。', score: 5 },
    { text: '颜色和图片略有差别，不过也好看。', score: 4 },
  ],
  7: [
    { text: '放在床头刚刚好，整个房间都安静下来了。', score: 5, withPictures: true },
    { text: '手感软，没有味道，洗过一次没掉色。', score: 5 },
    { text: '香味偏淡，适合小房间。', score: 4 },
  ],
  8: [
    { text: '吸收快，不油。办公桌上放一支，同事都来蹭。', score: 5, withPictures: true },
    { text: '敏感皮用了没事，味道很自然。', score: 5 },
    { text: '好用，就是泵头有点紧。', score: 4 },
  ],
}

/**
 * The place in this list also picks the avatar, from 1 to 10, so another name needs a picture with
 * the next number.
 */
const PEOPLE = ['阿芷', '周末爬山去', '陈小北', '豆豆妈', '山里来的风', '老吴', '一颗青梅', '木木', '小满', '江南旧事']

/** The newest first. The same goods are always judged the same. */
export const evaluationsOf = (item: Seed) => (WORDS[Math.floor(item.category / 100)] ?? []).map(({ text, score, withPictures }, index) => {
  // Steps of three through ten names don't repeat within one item. For 8002 the places are 2, 5
  // and 8: 陈小北, 老吴 and 小满.
  const person = (item.id + index * 3) % PEOPLE.length
  // For 8002 the ids are 80020 to 80022, and the ages are 2, 6 and 10 days, as 8002 % 3 is 1.
  // Names keep their first character: 陈小北 becomes 陈**. The youngest evaluation is at least a day
  // old, so the shop's reply of half a day ago always comes after it.
  return {
    id: item.id * 10 + index,
    isSelf: 0,
    score,
    commentUserHead: `/static/avatar/${person + 1}.webp`,
    commentUserName: PEOPLE[person]!.replace(/(?<=^.).+/u, '**'),
    commentUserLevelName: index % 2 ? '' : '山野会员',
    createTime: moment(Date.now() - (index * 4 + 1 + item.id % 3) * DAY),
    prodName: item.name,
    commentContent: text,
    imgList: withPictures ? [2, 1].map(number => ({ url: picture(item, number) })) : [],
    videoUrl: '',
    videoPageUrl: '',
    // The shop thanks whoever took pictures.
    replyList: (withPictures ? [{ source: 2, replyUserHead: '', replyUserName: '', replyContent: '谢谢您的照片！产地的师傅看到了也很高兴，下次来给您留最好的。', replyTime: moment(Date.now() - DAY / 2) }] : []),
  }
})

export type Evaluation = ReturnType<typeof evaluationsOf>[number]
