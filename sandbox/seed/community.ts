/** People who write in the community; the members of the demo join them. */
export const authors = [
  { userId: '70001', userNickname: '阿芷的厨房', merchantHead: '/static/avatar/2.webp', userSex: '2' },
  { userId: '70002', userNickname: '周末爬山去', merchantHead: '/static/avatar/9.webp', userSex: '1' },
  { userId: '70003', userNickname: '一只喝茶的熊', merchantHead: '/static/avatar/5.webp', userSex: '1' },
  { userId: '70004', userNickname: '木木与猫', merchantHead: '/static/avatar/1.webp', userSex: '2' },
  { userId: '70005', userNickname: '小院四季', merchantHead: '/static/avatar/4.webp', userSex: '2' },
]

/**
 * Posts point here by `topicId`, so an id that is taken out has to leave the `topics` of the posts
 * as well. Three of the four are hot; 开箱 has `isHot` 0.
 */
export const topics = [
  { topicId: 1, topicContent: '今天吃什么', views: 128600, isHot: 1, backgroundUrl: '/static/goods/bowls-2.webp', shareContent: '来晒晒你家的餐桌' },
  { topicId: 2, topicContent: '春茶日记', views: 86400, isHot: 1, backgroundUrl: '/static/goods/longjing-2.webp', shareContent: '喝到今年的第一口春天了吗' },
  { topicId: 3, topicContent: '我的小家一角', views: 64200, isHot: 1, backgroundUrl: '/static/goods/lamp-2.webp', shareContent: '把喜欢的角落拍给我看' },
  { topicId: 4, topicContent: '开箱', views: 32100, isHot: 0, backgroundUrl: '/static/goods/giftbox-2.webp', shareContent: '一起拆快递' },
]

/**
 * A post as it is written down here, with ids in place of people, topics and goods. Whoever shows
 * it has to look those up and turn its age into a time.
 */
interface PostSeed {
  id: number
  /**
   * A `userId`, not a name. Posts 9 and 10 are by 86001, who isn't among `authors`, so a search in
   * that list alone finds nobody for them.
   */
  author: string
  title: string
  /**
   * Plain text in which line breaks count: post 1 parts its two paragraphs with an empty line.
   */
  content: string
  /**
   * Addresses in the order they are shown. Posts with a video have a picture too.
   */
  pictures: string[]
  /**
   * Ids from `topics`. A post may have several, as post 4 with 2 and 1, or none, as post 11.
   */
  topics: number[]
  /**
   * Ids of the goods that the post is about.
   */
  goods: number[]
  likes: number
  views: number
  /**
   * An age and not a date, so that the posts stay fresh whenever the program runs: 96 means four
   * days before now.
   */
  hoursAgo: number
  /** The name of its file. */
  video?: string
  /**
   * Pairs of a `userId` and what that person said. All who comment here are among `authors`; post
   * 10 has no comments yet.
   */
  comments: [author: string, text: string][]
}

/**
 * The order is that of the ids, not of time: post 11 is 16 hours old and stands after post 10,
 * which is 130 hours old. A list with the newest first has to be sorted by `hoursAgo`.
 */
export const posts: PostSeed[] = [
  { id: 1, author: '70003', title: '第一泡明前龙井，值得请半天假', content: '水烧到八十度，先倒水再放茶。看着芽头一根一根站起来，会议就不重要了。\n\n第二泡最好喝，别急着续水。', pictures: ['/static/goods/longjing-2.webp', '/static/goods/longjing-1.webp'], topics: [2], goods: [2001, 6001], likes: 1286, views: 20400, hoursAgo: 3, comments: [['70001', '这个绿太治愈了'], ['70004', '求茶杯同款！'], ['70002', '请假理由学到了']] },
  { id: 2, author: '70001', title: '一颗番茄的三种吃法', content: '生吃撒糖、炒蛋、煮一锅浓汤。普罗旺斯的沙瓤真的不一样，汤都不用加水。', pictures: ['/static/goods/tomato-1.webp', '/static/goods/pot-1.webp', '/static/goods/board-1.webp'], topics: [1], goods: [1009, 6007], likes: 863, views: 12800, hoursAgo: 9, comments: [['70005', '撒糖是童年'], ['70003', '锅的颜色好好看']] },
  { id: 3, author: '70004', title: '给床头换了一朵蘑菇', content: '晚上只开这一盏，猫会自己过来躺在光里。', pictures: ['/static/goods/lamp-1.webp', '/static/goods/lamp-2.webp'], topics: [3], goods: [7006, 7003], likes: 2310, views: 38600, hoursAgo: 20, comments: [['70001', '猫呢？要看猫！'], ['70002', '这个光好暖'], ['70005', '已下单']] },
  { id: 4, author: '70005', title: '院子里的桂花，冬天也能喝到', content: '去年秋天收的桂花乌龙，冷泡一晚，第二天带去上班。', pictures: ['/static/goods/osmanthus-1.webp'], topics: [2, 1], goods: [2006], likes: 542, views: 9100, hoursAgo: 30, comments: [['70003', '冷泡多久？']] },
  { id: 5, author: '70002', title: '下山第一件事：一碗小米粥', content: '走了十六公里，膝盖在抗议，胃只想要热的。小米先泡半小时，米油会更厚。', pictures: ['/static/scenery/3.webp', '/static/goods/millet-1.webp'], topics: [1], goods: [3002], likes: 718, views: 11200, hoursAgo: 44, comments: [['70001', '山上好美']] },
  { id: 6, author: '70004', title: '租来的房子，也要有一枝花', content: '粗陶瓶收口很小，随便插一枝就站得住。', pictures: ['/static/goods/vase-1.webp', '/static/goods/vase-2.webp', '/static/goods/cushion-1.webp'], topics: [3], goods: [7007, 7002], likes: 1975, views: 30100, hoursAgo: 52, comments: [['70005', '好有春天的感觉']] },
  { id: 7, author: '70001', title: '拆了一箱樱桃，全家安静了十分钟', content: '28毫米是真的大。洗的时候别去梗，吃之前再摘。', pictures: ['/static/goods/cherry-2.webp', '/static/goods/cherry-1.webp'], topics: [4, 1], goods: [1006], likes: 3120, views: 52300, hoursAgo: 70, comments: [['70002', '哈哈哈哈真实'], ['70003', '今年甜吗'], ['70004', '链接在哪']] },
  { id: 8, author: '70003', title: '三分钟，看一杯茶醒过来', content: '没有配乐，只有水声。', pictures: ['/static/goods/jasmine-2.webp'], topics: [2], goods: [2003], likes: 946, views: 15700, hoursAgo: 96, video: 'tea', comments: [['70005', '循环播放中']] },
  { id: 9, author: '86001', title: '周末的下午茶，自己做主', content: '曲奇配挂耳，窗户开一条缝，风刚好。', pictures: ['/static/goods/cookies-1.webp', '/static/goods/drip-1.webp'], topics: [1], goods: [4004, 2009], likes: 86, views: 1240, hoursAgo: 60, comments: [['70004', '求一块！']] },
  { id: 10, author: '86001', title: '阳台新成员', content: '叶尖已经开始红了，每天看它三次。', pictures: ['/static/goods/succulent-1.webp'], topics: [3], goods: [7008], likes: 132, views: 1890, hoursAgo: 130, comments: [] },
  { id: 11, author: '70002', title: '云从山脊上漫过来', content: '在观景台坐了一个小时，什么也没做。', pictures: ['/static/scenery/3.webp'], topics: [], goods: [3002], likes: 1530, views: 26400, hoursAgo: 16, video: 'mountain', comments: [['70005', '想去！'], ['70001', '求定位']] },
  { id: 12, author: '70004', title: '关灯前的三十秒', content: '把灯调到最暗，再读一页就睡。', pictures: ['/static/goods/lamp-2.webp'], topics: [3], goods: [7006], likes: 688, views: 9800, hoursAgo: 36, video: 'lamp', comments: [['70003', '晚安']] },
]
