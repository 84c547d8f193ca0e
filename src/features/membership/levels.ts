import type { Id } from '@/lib/id'
import { readJson } from '@/lib/json'
import { action } from '@/store/action'
import { PAGED, type Page, type Paging } from '@/store/pages'

export interface OemLevel { levelId: Id, levelCode: string, levelName: string, levelType: Id, imgPath: string }
export const getUserLevelListAction = action<object, { oemUserLevelList: OemLevel[] }>(
  'POST /userCenter/app/getOemUserLevelList',
  { holds: { oemUserLevelList: [] }, body: 'envelope' },
)

export interface Upgrade {
  upgradeLogo: string
  upgradeName: string
  upgradeTip: string
  upgradeHtml: string
  upgradeStatus: Id
  upgradeType: Id
  oemProductId?: Id
}

interface Upgrades { upgradeList: Upgrade[], upgradeCondition: string, userLevelConfigText: string }

/** The ways to reach a level. */
export const merchantUserLevelInfoAction = action<{ levelCode: string }, Upgrades>(
  'POST /userCenter/app/getMerchantUserLevelInfo',
  { entry: 'merchantUserLevelInfo', key: ['levelCode'], body: 'envelope' },
)

export const oemUserLevelOrderAction = action<{ oemProductId: Id, toLevelCode: string }, { orderId: Id }>(
  'POST /oemUserLevelOrder/api/createOemUserLevelOrder',
  { body: 'form' },
)

interface LevelApplication {
  levelCode: string
  levelType: Id
  provinceName: string
  cityName: string
  countyName: string
  teamStatus: Id
}

export const applicationOrderAction = action<LevelApplication>(
  'POST /api/onlineApplication/saveOnlineApplicationOrder',
  { body: 'envelope' },
)

/** Buys a level; the `orderId` "-1" means that nothing is left to pay. */
export const buyUserLevelOrderAction = action<{ toLevelCode: string, month: number }, { orderId: string, payType?: string }>(
  'POST /oemUserLevelOrder/api/createOemUserLevelOrderV2',
  { body: 'form' },
)

/** Counts a task towards the growth value. */
export const membersAccumulationAction = action<{ type: Id }>(
  'GET /membershipValue/cumulationValue/',
  { fill: query => ({ query }) },
)

export interface Level {
  levelCode: string
  levelName: string
  levelOrder: number
  membershipValue: number
  isShipValueShow: Id
  imgPath?: string
  memberCardImgUrl?: string
  fontColor?: string
  levelImgType?: Id
  vipPrivilegeText?: string
  /** For how many months the level can be bought, and for how much. */
  sellList: { month: number, name: string, amt: number }[]
}

export interface LevelInfo {
  levelCode: string
  levelName: string
  levelOrder: number
  value: number
  vipOverTime?: string
  levelList: Level[]
}

/** A level as the gateway gives it has its prices in a text. */
const readPrices = (level: Level & { sellList: string }): Level => ({ ...level, sellList: readJson(level.sellList, []) })

export const membersLevelInfoAction = action<object, LevelInfo>('GET /membershipValue/levelInfo', {
  entry: 'membersLevelInfo', read: ({ levelList, ...info }) => ({ ...info, levelList: (levelList ?? []).map(readPrices) }),
})

interface Growth { changeDesc: string, createTime: string, changeValue: number }

export const membersLogListAction = action<Paging, Page<Growth> & { value: number }>(
  'GET /membershipValue/logList/{page}/{pageSize}',
  { defaults: PAGED },
)
