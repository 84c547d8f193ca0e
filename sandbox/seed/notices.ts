/** What the shop has written to its members, newest first. */
export const notices = [
  { docId: 'n9', templateName: '您的包裹正在派送', sendTime: '2025-06-18 08:42', content: '订单中的“高山云雾绿茶”已到达杭州西湖区营业点，快递员正在为您派送，请保持手机畅通。', skipUrl: '$router://pages/store-order/order-list-tab' },
  { docId: 'n8', templateName: '优惠券即将到期', sendTime: '2025-06-17 10:00', content: '您有1张满99减20元的优惠券将于明天24:00到期，别忘了使用。', skipUrl: '$router://pages/store-coupon/coupon-list-tab' },
  { docId: 'n7', templateName: '端午发货安排', sendTime: '2025-05-28 09:00', content: '端午假期（5月31日至6月2日）仓库照常发货，部分山区的快递停收，送达时间会晚1至2天。\n生鲜礼盒为保证新鲜，6月1日暂停发货一天，6月2日起按付款先后依次发出。\n节日期间客服在线时间为9:00至18:00，给您带来不便，敬请谅解。', skipUrl: '' },
  { docId: 'n6', templateName: '会员等级提升', sendTime: '2025-05-20 12:30', content: '恭喜您成为山野会员，购物享会员价，生日当月积分翻倍。', skipUrl: '$router://pages/vip-center/VipCenter' },
  ...Array.from({ length: 22 }, (_, index) => ({
    docId: `p${index}`,
    templateName: '积分到账',
    sendTime: `2025-04-${String(30 - index).padStart(2, '0')} 20:00`,
    content: `您的订单已完成，${20 + index * 3}积分已到账。`,
    skipUrl: '',
  })),
]

/** Articles that the shop has pointed its members to. */
export const news = [
  { id: 1, docId: 'a3', title: '谷雨前的一周，我们在海拔八百米采茶', contentDesc: '清晨五点上山，一芽两叶，四斤鲜叶才出一斤茶。', issueDate: '2025-06-12', contentImage: '/static/news/tea.png', source: '山野集' },
  { id: 2, docId: 'a2', title: '蜂箱搬到野花开的地方', contentDesc: '养蜂人老周的一年，和一罐百花蜜的来历。', issueDate: '2025-05-30', contentImage: '/static/news/honey.png,/static/news/hill.png,/static/news/tea.png', source: '山野集' },
  { id: 3, docId: 'a1', title: '夏天的三条徒步路线', contentDesc: '都在两小时车程内，带上一壶凉茶就能出发。', issueDate: '2025-05-11', contentImage: '', source: '山野集' },
]
