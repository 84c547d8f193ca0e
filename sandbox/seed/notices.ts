import { daysAgo } from '../time'
import { articles } from './articles'

/** What the shop has written to its members, newest first. */
export const notices = [
  { docId: 'n9', templateName: '您的包裹正在派送', sendTime: daysAgo(1, '18:42'), content: '订单中的“高山云雾绿茶”已到达杭州西湖区营业点，快递员正在为您派送，请保持手机畅通。', skipUrl: '$router://pages/store-order/order-list-tab' },
  { docId: 'n8', templateName: '优惠券即将到期', sendTime: daysAgo(2, '10:00'), content: '您有1张满99减20元的优惠券将于明天24:00到期，别忘了使用。', skipUrl: '$router://pages/store-coupon/coupon-list-tab' },
  { docId: 'n7', templateName: '节日发货安排', sendTime: daysAgo(12, '09:00'), content: '节日期间仓库照常发货，部分山区的快递停收，送达时间会晚1至2天。\n生鲜礼盒为保证新鲜，节日当天暂停发货，次日起按付款先后依次发出。\n节日期间客服在线时间为9:00至18:00，给您带来不便，敬请谅解。', skipUrl: '' },
  { docId: 'n6', templateName: '会员等级提升', sendTime: daysAgo(20, '12:30'), content: '恭喜您成为山野会员，购物享会员价，生日当月积分翻倍。', skipUrl: '$router://pages/vip-center/VipCenter' },
  ...Array.from({ length: 22 }, (_, index) => ({
    docId: `p${index}`,
    templateName: '积分到账',
    sendTime: daysAgo(24 + 6 * index, '20:00'),
    content: `您的订单已完成，${20 + index * 3}积分已到账。`,
    skipUrl: '',
  })),
]

/** Stories that the shop has pointed its members to. */
export const news = articles
  .filter(({ trendType }) => trendType === '1')
  .map(({ paragraphs: _, goods: __, ...article }) => ({ ...article, docId: `a${article.id}` }))
