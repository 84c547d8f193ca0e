/*
 * Builds the service pages of the app: the member's own page, categories, about, live rooms and
 * tasks. Two local helpers produce the repetitive parts, `menu` for lists of entries and `task`
 * for rows of the task list. They store links differently: a menu's go into the page's link tables
 * through `design`, while a task carries its link inside its own values.
 */
import { design, goods, pictures, title, toGoods, toMerchantPage, toPage, type Link } from './design'

/**
 * Links are matched to entries by position, so an entry without one still saves an empty object.
 * In the `cards` menu the first seven are empty and the link to page 401 comes eighth. The
 * caller's `id` replaces the automatic number and has to be unique on the page, or one menu's
 * links would overwrite the other's. `as const` keeps the name a literal, which the type `Widget`
 * requires.
 */
const menu = (entries: { type: number, name: string, logo: string, link?: Link }[], mode: '1' | '2', id: string) => ({
  id,
  name: 'menu' as const,
  values: {
    mode, isLink: 1, showIcon: 1,
    menuList: entries.map(({ type, name, logo }, index) => ({ id: index + 1, type, name, show: 1, logo: `/static/menu/${logo}.svg`, logoType: '2' })),
  },
  links: { menuNav: { oemPictureNavDetails: JSON.stringify(entries.map(({ link }) => link ?? {})) } },
})

/**
 * The id is derived from `taskType`, as in `task-signIn`, so two tasks of one type in a list would
 * share an id. `linkValue` holds the whole link object from `toPage`, not a string. `picture` is
 * only the last part of the file name: `sign` gives `integral_task_sign.png`.
 */
const task = (taskType: string, title: string, desc: string, picture: string, path: string) => ({
  id: `task-${taskType}`, title, taskType, rewardType: 'point', desc, iconUrl: `/static/green/common/integral_task_${picture}.png`,
  linkData: { title, linkValue: toPage(path) }, status: 1,
})

/**
 * The menu entries of type -1 are the ones with a link of their own; the others are told apart by
 * their type number. The sign-in widget lists seven icons, the last one a gift, to match the
 * seven-day streak in its text. That text also states 10 points a day, the same value as the
 * sign-in task in `levels.ts`, so change them together.
 */
export const userCenter = design({ title: '我的', bgColor: '#f5f6f8' }, [
  { name: 'userTop', values: { level: 1, userId: 1, fontColor: '#ffffff', bgImage: { mode: '1', sysColor: '#2f6b4f,#6fa98a' } } },
  { name: 'userPanel', values: { balance: 1, coupon: 1, profit: 1, points: 1 } },
  { name: 'orderBar' },
  { name: 'memberCard' },
  menu([
    { type: 20, name: '收货地址', logo: 'address' },
    { type: 4, name: '优惠券', logo: 'coupon' },
    { type: 19, name: '我的拼团', logo: 'group' },
    { type: 6, name: '会员中心', logo: 'member' },
    { type: 10, name: '推广中心', logo: 'agent' },
    { type: 11, name: '我的二维码', logo: 'code' },
    { type: 17, name: '在线客服', logo: 'service' },
    { type: -1, name: '春茶上新', logo: 'tea', link: toMerchantPage(401) },
    { type: -1, name: '积分中心', logo: 'earn', link: toPage('/pages/integral/integral-center') },
    { type: -1, name: '积分抽奖', logo: 'luck', link: toPage('/pages/integral/luck-draw?tId=16') },
  ], '2', 'cards'),
  {
    name: 'signIn',
    values: {
      pagePadding: 12, backgroundColor: '#6fa98a', textColor: '#ffffff', btnColor: '#2f6b4f', continRewardEXp: '连签7天有惊喜',
      signInIcons: ['/static/menu/points.svg', '/static/menu/points.svg', '/static/menu/points.svg', '/static/menu/points.svg', '/static/menu/points.svg', '/static/menu/points.svg', '/static/menu/gift.svg'],
      signInExplain: '1. 每天可签到一次，签到得10积分。\n2. 连续签到满7天，当天多得50积分。\n3. 中断后从第一天重新计算。',
    },
  },
  { name: 'bbsInfo' },
  menu([
    { type: 16, name: '关于山野集', logo: 'about' },
    { type: 22, name: '用户服务协议', logo: 'agreement' },
    { type: 23, name: '隐私政策', logo: 'privacy' },
    { type: 24, name: '检查更新', logo: 'update' },
  ], '1', 'cells'),
  title('猜你喜欢', undefined, { type: 3 }),
  goods('liked', { type: 2 }),
])

/**
 * The whole page is a single category widget, in the same style 2 that the goods showcase
 * displays.
 */
export const category = design({ title: '分类', bgColor: '#ffffff' }, [
  { name: 'ctegory', values: { styleMode: 2, lineColor: '#2f6b4f', lineHeight: 40, actFontColor: '#2f6b4f', actFontStyle: 1 } },
])

/**
 * The picture links to the spring tea page by its number, 401.
 */
export const about = design({ title: '关于山野集', bgColor: '#ffffff' }, [
  { name: 'application' },
  title('从山里到家里', undefined, { type: 3 }),
  pictures(1, [{ img: '/static/pages/solar-term.webp', link: toMerchantPage(401) }]),
])

/**
 * The list holds `roomid` values from `liveRooms.ts`. Rooms 14 and 15 exist there but aren't
 * listed here.
 */
export const live = design({ title: '直播专区', bgColor: '#f5f6f8' }, [
  pictures(1, [{ img: '/static/banner/cherry.webp', link: toGoods(1006) }], { pagePadding: 0 }),
  { name: 'liveList', values: { title: '正在直播', list: [11, 12, 13], btnColor: '#2f6b4f', showOrderNum: true } },
])

/**
 * Each task's path may carry a query, as the last one does with `active=4`, because `toPage` only
 * removes the first character and keeps the rest.
 */
export const tasks = design({ title: '任务中心', bgColor: '#f5f6f8' }, [
  pictures(1, [{ img: '/static/pages/gift.webp', link: toPage('/pages/store-coupon/coupon-center') }], { pagePadding: 0 }),
  {
    name: 'taskList',
    values: {
      btnBgColor: '#2f6b4f', btnTextColor: '#ffffff', innerTextColor: '#26352d',
      taskList: [
        task('signIn', '每日签到', '签到得10积分', 'sign', '/pages/integral/integral-center'),
        task('profile', '写下生日', '生日那天有礼券', 'material', '/pages/belong-to-mine/personalCenter'),
        task('address', '添加收货地址', '下单快人一步', 'recommend', '/pages/address/address-list'),
        task('comment', '评价收到的商品', '说说它怎么样', 'comment', '/pages/store-order/order-list-tab?active=4'),
      ],
    },
  },
])
