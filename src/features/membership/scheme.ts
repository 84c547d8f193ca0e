import { MEMBERS, request } from '@/gateway'
import type { Held } from '@/lib/shape'
import { deed } from '@/store/deed'

// Some tenants have levels of their own, which aren't reached by growth.

const body = 'envelope' as const

const level = { levelId: '', levelCode: '', levelName: '', levelType: '', imgPath: '' }
export interface SchemeLevel extends Held<typeof level> {}

export const fetchLevels = async () => (await request('POST /userCenter/app/getOemUserLevelList', { ...MEMBERS, body, holds: { oemUserLevelList: [level] } })).oemUserLevelList

const upgrade = {
  upgradeLogo: '',
  upgradeName: '',
  upgradeTip: '',
  upgradeHtml: '',
  /** 1 once it is done. */
  upgradeStatus: 0,
  upgradeType: Number,
  oemProductId: '',
}
export interface Upgrade extends Held<typeof upgrade> {}

/** The ways to reach a level. */
export const fetchUpgrades = (levelCode: string) => request('POST /userCenter/app/getMerchantUserLevelInfo', {
  ...MEMBERS, body, data: { levelCode }, holds: { upgradeList: [upgrade], upgradeCondition: '', userLevelConfigText: '' },
})

/** Orders a level, which is theirs once it is paid. */
export const orderLevel = (data: { oemProductId: string, toLevelCode: string }) =>
  request('POST /oemUserLevelOrder/api/createOemUserLevelOrder', { ...MEMBERS, body: 'form', data, holds: { orderId: '' }, needs: 'orderId' })

interface Application {
  levelCode: string
  levelType: string
  provinceName: string
  cityName: string
  countyName: string
  teamStatus: string
}

export const applyForLevel = deed(({ levelCode }) => `level application ${levelCode}`, (data: Application) =>
  request('POST /api/onlineApplication/saveOnlineApplicationOrder', { ...MEMBERS, body, data }), {
  done: '申请已提交',
  again: ['申请可能已经提交，请留意审核结果。', '再次申请'],
})
