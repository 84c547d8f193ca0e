import { MEMBERS, request } from '@/gateway'
import type { Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { pageOf } from '@/store/pages'

const sale = { month: 0, name: '', amt: '' }

const level = {
  levelCode: '',
  levelName: '',
  levelOrder: 0,
  membershipValue: 0,
  /** Growth shows on the level's card. */
  isShipValueShow: false,
  imgPath: '',
  memberCardImgUrl: '',
  fontColor: String,
  /** 1 has the name beside the picture, not in it. */
  levelImgType: Number,
  vipPrivilegeText: '',
  /** For how many months the level can be bought, and for how much. */
  sellList: [sale],
}
export interface Level extends Held<typeof level> {}

const levelInfo = { levelCode: '', levelName: '', levelOrder: 0, value: 0, vipOverTime: '', levelList: [level] }
/** The shopper's level and growth among all levels. */
export interface LevelInfo extends Held<typeof levelInfo> {}

export const fetchLevelInfo = () => request('GET /membershipValue/levelInfo', { ...MEMBERS, holds: levelInfo })

const growth = { changeDesc: '', createTime: '', changeValue: 0 }

export const fetchGrowth = (page: number, pageSize: number) => request('GET /membershipValue/logList/{page}/{pageSize}', {
  ...MEMBERS, params: { page, pageSize }, holds: { ...pageOf(growth), value: 0 },
})

/** Buys a level; the `orderId` "-1" means that nothing is left to pay. */
export const buyLevel = deed(({ toLevelCode }) => `level ${toLevelCode}`, (data: { toLevelCode: string, month: number }) =>
  request('POST /oemUserLevelOrder/api/createOemUserLevelOrderV2', { ...MEMBERS, body: 'form', data, holds: { orderId: '', payType: '' }, needs: 'orderId' }), {
  done: '开通订单已提交',
  again: ['刚才可能已经开通。\n请先看看等级和有效期。', '继续开通'],
})
