/*
 * Declares the calls for reservations and bookings, with the shapes that go out and come back.
 * Checking and saving a reservation and finding a form's page go to the tenant's appointment host,
 * which `fill` puts into the call. The remaining calls name no host and use the gateway's usual
 * one. Answers stay in entries, except for the form's page, which only its caller receives.
 */
import { getStatisticsDate } from '@/statistics'
import { tenant } from '@/tenant/profile'
import { action, type Id } from './action'

/** Reservation forms may live on a host of their own. */
const baseUrl = tenant.profile.APPOINT_API_HOST

/**
 * The check and the save both take this payload, so a field added here can reach both calls.
 */
interface Reservation {
  /** 1 a general form, 2 one for goods. */
  formType: number
  appointInfoId: Id
  addressId?: Id
  address: string
  paramValList: { keyId?: Id, userDefinedName: string, configType: Id, configNameType?: Id, value: unknown }[]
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

/**
 * What `fill` returns replaces the call's own `data`, so the payload has to be spread in again.
 * The statistics fields are read at each save and win over payload fields of the same name.
 */
export const appointSaveGoodsAppointActions = action<Reservation>('POST /api/appoint/saveGoodsAppointOrder', {
  entry: 'appointGoodsOrderSave', fill: data => ({ baseUrl, data: { ...data, ...getStatisticsDate() } }),
})

/**
 * Here `fill` sets the host alone, so `id` still fills the path.
 */
export const getAppointPageAction = action<{ id: Id }, { AppointInfo: { pageId: Id } }>(
  'GET /api/appoint/getAppointPage/{id}',
  { fill: () => ({ baseUrl }) },
)

interface AppointParameter {
  id: Id
  configNameType: Id
  userDefinedName: string
  configName: string
  configType: Id
  configVal: string
}

export interface Saleroom { saleroomId: Id, saleroomName: string }

export interface AppointConfig {
  appointTitle?: string
  headExplain?: string
  footExplain?: string
  formStyle?: Id
  formBackType?: Id
  formBackVai?: string
  selSaleroomStatus?: Id
  excludeWeekendsStatus?: Id
  saleroomList?: Saleroom[]
  paramList: AppointParameter[]
}

/**
 * Keyed by form, so the configurations of several forms are held side by side.
 */
export const appointConfigActions = action<{ appointId: Id }, { appointConfig: AppointConfig }>(
  'GET /api/appoint/getAppointConfig/{appointId}',
  { entry: 'appointConfig', key: ['appointId'] },
)

/** A value that can be booked: a time slot, an option or goods. */
export interface BookingValue { id: Id, startTime?: string, endTime?: string, valName?: string, prodId?: Id, prodName?: string, masterImgUrl?: string }

export interface BookingItem {
  fieldName: string
  /** 1 time slots, 2 options, 3 goods. */
  fieldType: number
  configValList: BookingValue[]
}

export interface BookingTimes {
  startDate: string
  endDate: string
  itemList: BookingItem[]
  /** The places left for a value of each item, their names joined by ">". */
  numList?: { pathCn: string, joinNum: number }[]
}

/**
 * Both ids belong to the key: form 5 in saleroom 9 is held as "appointTime$5$9". Whoever reads the
 * entry must give both, since leaving out the saleroom looks under "appointTime$5$" instead.
 */
export const getSellerConfigActions = action<{ appointId: Id, saleroomId: Id }, { sellerConfig: BookingTimes }>(
  'GET /api/appoint/getSellerConfig/{appointId}/{saleroomId}',
  { entry: 'appointTime', key: ['appointId', 'saleroomId'] },
)

interface Booking {
  appointConfigId: Id
  pathCn?: string
  paramValList: object[]
  appointDate: string
  startTime: string
  endTime: string
  saleroomId?: Id
  itemDescription?: string
}

/**
 * Without a key all bookings share one entry, which follows the latest call.
 */
export const appointSaveAppointActions = action<Booking, { skipUrl?: string }>(
  'POST /api/appoint/saveAppointOrder',
  { entry: 'saveOrder' },
)

/** What a shopper has booked. */
export interface BookingRecord {
  id: Id
  orderNo: string
  orderStatus: number
  /** 1 general, 2 for goods. */
  formType?: number
  checkType?: number
  /**
   * Comes as a number or a boolean, so test whether it is truthy rather than compare it with
   * `true`.
   */
  canCancel?: number | boolean
  remark?: string
  createTime?: string
  custName?: string
  custMobile?: string
  appointDate?: string
  startTime?: string
  endTime?: string
  goodsName?: string
  skuName?: string
  address?: string
  storeInfo?: string
  itemDescription?: string
  /** The picture of the code that the store reads. */
  couponCode?: string
  paramValList?: { userDefinedName: string, value: string, configType: Id, configNameType: Id }[]
}

export const appointOrderActions = action<{ appointId: Id }, { orderList: BookingRecord[] }>(
  'GET /api/appoint/getAppointOrder/{appointId}',
  { entry: 'appointOrder', key: ['appointId'] },
)

/**
 * Cancelling leaves the `appointOrder` entry as it was, so a list read from there shows the old
 * status until it is asked for again or updated. The entry has no key either, so its `busy` does
 * not tell which order is being cancelled.
 */
export const appointCancelActions = action<{ orderId: Id }>(
  'GET /api/appoint/cancelAppointOrder/{orderId}',
  { entry: 'cancelOrder' },
)
