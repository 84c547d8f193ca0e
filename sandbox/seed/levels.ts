/**
 * Builds the membership levels, the lookup from a growth value to a level, and the list of tasks
 * that earn points. Each row goes through `level`, which turns the number into a code and picture
 * paths, the rights into an HTML list, and the monthly price into card offers: a price of 18 gives
 * 18, 45 and 144 for 1, 3 and 12 months, while 0 gives an empty string. `levelOf` searches the
 * finished list from its end.
 */
const level = (levelOrder: number, levelName: string, membershipValue: number, fontColor: string, rights: string[], price: number) => ({
  levelOrder,
  levelCode: String(levelOrder),
  levelName,
  membershipValue,
  fontColor,
  levelImgType: '1',
  isShipValueShow: '1',
  imgPath: `/static/member/${levelOrder}.webp`,
  memberCardImgUrl: `/static/member/card-${levelOrder}.webp`,
  sellList: price ? JSON.stringify([{ name: '月卡', amt: price, month: 1 }, { name: '季卡', amt: price * 2.5, month: 3 }, { name: '年卡', amt: price * 8, month: 12 }]) : '',
  vipPrivilegeText: `<ul>${rights.map(right => `<li>${right}</li>`).join('')}</ul>`,
})

/**
 * Keep the rows in ascending order of `membershipValue`, because `levelOf` takes the last row that
 * fits: 999 gives level 1 and 1000 gives level 2. The first row must start at 0, or low growth
 * values would match no level.
 */
export const levels = [
  level(1, '山野会员', 0, '#ffffff', ['每日签到领积分', '生日礼券一张'], 0),
  level(2, '青山会员', 1000, '#ffffff', ['全场95折', '每月包邮券一张', '生日双倍积分'], 18),
  level(3, '云野会员', 5000, '#ffffff', ['全场92折', '每月包邮券三张', '新茶优先购'], 38),
  level(4, '四时会员', 20000, '#f6dfae', ['全场88折', '全年包邮', '专属客服与四季礼盒'], 88),
]

/** The highest level that a growth value reaches. */
export const levelOf = (growth: number) => levels.findLast(({ membershipValue }) => growth >= membershipValue)!

/**
 * `limitCount` stands only on tasks with a cap, so code that reads it has to accept undefined.
 */
export const tasks = [
  { key: '0', name: '每日签到', value: 10, desc: '每天来看看，积分自己长' },
  { key: '2', name: '分享好物', value: 5, desc: '把喜欢的商品分享给朋友', limitCount: 3 },
  { key: '3', name: '完善资料', value: 50, desc: '填写昵称、生日和性别', limitCount: 1 },
  { key: '4', name: '评价商品', value: 20, desc: '说说收到的东西怎么样' },
  { key: '5', name: '推荐新朋友', value: 100, desc: '好友注册成功后到账' },
  { key: '6', name: '商城购物', value: 1, desc: '每消费1元得1点' },
]
