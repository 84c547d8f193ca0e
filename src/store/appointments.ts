import { getStatisticsDate } from '@/statistics'
import { getEnv } from '@/tenant/profile'
import { action, type Id } from './action'

/** Reservation forms may live on a host of their own. */
const baseUrl = getEnv().APPOINT_API_HOST

export interface ReservationItem { keyId: Id, userDefinedName: string, configType: Id, configNameType: Id, value: unknown }

export interface Reservation {
  /** 1 a general form, 2 one for goods. */
  formType: 1 | 2
  appointInfoId: Id
  addressId?: Id
  address: string
  paramValList: ReservationItem[]
  goodsId?: Id
  goodsName?: string
  skuId?: Id
  skuName?: string
  startTime?: string
  endTime?: string
  smsCodeVal?: string
  smsCodeKey?: string
}

interface ReservationState { state: number, notice: 0 | 1, hasOrder: boolean, startTime?: string, currentTime?: string }

/** Whether the shopper may book through a form, and how the booking stands. */
export const appointCheckGoodsOrderActions = action<Reservation, { result: ReservationState }>(
  'POST /api/appoint/checkGoodsAppointOrder',
  { entry: 'appointGoodsCheck', fill: () => ({ baseUrl }) },
)

export const appointSaveGoodsAppointActions = action<Reservation>('POST /api/appoint/saveGoodsAppointOrder', {
  entry: 'appointGoodsOrderSave', fill: data => ({ baseUrl, data: { ...data, ...getStatisticsDate() } }),
})

export const getAppointPageAction = action<{ id: Id }, { AppointInfo: { pageId: Id } }>(
  'GET /api/appoint/getAppointPage/{id}',
  { fill: () => ({ baseUrl }) },
)

export interface AppointParameter {
  id: Id
  configNameType: Id
  userDefinedName: string
  configName: string
  configType: Id
  configVal: string
}

export interface AppointConfig {
  appointTitle?: string
  headExplain?: string
  footExplain?: string
  formStyle?: Id
  formBackType?: Id
  formBackVai?: string
  selSaleroomStatus?: Id
  excludeWeekendsStatus?: Id
  saleroomList?: { id: Id, [field: string]: unknown }[]
  paramList: AppointParameter[]
}

export const appointConfigActions = action<{ appointId: Id }, { appointConfig: AppointConfig }>(
  'GET /api/appoint/getAppointConfig/{appointId}',
  { entry: 'appointConfig', key: ['appointId'] },
)

interface AppointTimes {
  startDate: string
  endDate: string
  itemList: object[]
  /** The places left, by the values chosen on the way there, joined by ">". */
  numList?: { pathCn: string, joinNum: number }[]
}

export const getSellerConfigActions = action<{ appointId: Id, saleroomId: Id }, { sellerConfig: AppointTimes }>(
  'GET /api/appoint/getSellerConfig/{appointId}/{saleroomId}',
  { entry: 'appointTime', key: ['appointId', 'saleroomId'] },
)

interface Booking {
  appointConfigId: Id
  pathCn: string
  paramValList: object[]
  appointDate: string
  startTime: string
  endTime: string
  saleroomId?: Id
  itemDescription?: string
}

export const appointSaveAppointActions = action<Booking, { skipUrl?: string }>(
  'POST /api/appoint/saveAppointOrder',
  { entry: 'saveOrder' },
)

export interface AppointOrder { orderNo: string, couponCode: string, [field: string]: unknown }

export const appointOrderActions = action<{ appointId: Id }, { orderList: AppointOrder[] }>(
  'GET /api/appoint/getAppointOrder/{appointId}',
  { entry: 'appointOrder', key: ['appointId'] },
)

export const appointCancelActions = action<{ orderId: Id }>(
  'GET /api/appoint/cancelAppointOrder/{orderId}',
  { entry: 'cancelOrder' },
)
