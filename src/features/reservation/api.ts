import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { getStatisticsDate } from '@/statistics'
import { action } from '@/store/action'
import { tenant } from '@/tenant/profile'
import type { answersOf, FormRecord, ItemDefinition } from './form'

type Payload = ReturnType<typeof answersOf> & { formType: number, appointInfoId: Id, [field: string]: unknown }

/** A picture with signs that only people read. */
export const getAppointSmsCode = () => oldRequest<{ kaptchaImg?: string, kaptchaKey?: string }>('GET /api/login/kaptcha')

export interface ReviewForm {
  formType: number
  state?: number
  keyList?: string | ItemDefinition[]
  isSubmit?: number
  /** 0 in review, 1 approved, 2 refused for `remark`. */
  checkStatus?: number
  /** What is in review may still be changed. */
  checkModifyType?: number
  remark?: string
  /** The shopper is somebody else once approved, and the app starts anew. */
  reLaunchPage?: number
  showAgree?: number
  agreementName?: string
}

export const getReserveFormConfigInfo = async (id: Id) =>
  (await oldRequest<{ result: ReviewForm }>('GET /api/appoint/getReserveFormInfo/{id}', { needs: 'result', params: { id } })).result

export const postOnlyFormApi = (data: Payload) => oldRequest<{ checkStatus?: number }>('POST /api/appoint/saveGoodsAppointOrderOnlyForm', { data })

export interface DrawCode { code: string, appointOrderId?: string, merchantHead?: string, userNickname?: string }

/** A draw for scarce goods, as it stands for the shopper. */
export interface Lottery extends Opening {
  formItem: FormRecord & { infVal?: Id, keyList?: ItemDefinition[], showDrawCodeNum?: number }
  goodsData?: { name: string, img: string }
  state: number
  /** Whose registration the shopper was invited to. */
  userId?: Id
  codeList?: DrawCode[]
  configInfo?: { count?: number, assistedNumber?: number, assist?: number, assistTip?: string }
  integralSelUrlDetail?: object
  thirdUrl?: string
  /** The shopper's own registration. */
  assistantOrderId?: string
  orderId?: string
  isAssistant?: number
  isMax?: number
}

export const getGoodsAppointV2Api = async (appointInfoId: Id, orderId: string) =>
  (await oldRequest<{ result: Lottery }>('POST /api/appoint/getAppointOderDetail', { needs: 'result', data: { appointInfoId, orderId } })).result

export const postSaveGoodsAppointOrderV2Api = (data: Payload) => oldRequest<{ orderId: string }>('POST /api/appoint/saveGoodsAppointOrderV2', { data })

export const postGoodsAppointHelp = (orderId: string) => oldRequest<{ isMax?: number }>('POST /api/appoint/friendsHelp/{orderId}', { params: { orderId } })

export const fetchDrawCodes = (id: Id) => oldRequest<{ list?: DrawCode[] }>('POST /api/shop/getLotteryCodeList/{id}', { params: { id } })

/** When a form opens, and whether the shopper will be told (1). */
export interface Opening { notice?: number, startTime?: string, currentTime?: string }

export const setReminder = action<{ appointInfoId: Id }>('GET /api/appoint/setAppointNotice', { fill: query => ({ query }) })

export interface ReservationRecord {
  id: Id
  orderId: string
  orderNo?: string
  type: Id
  status: Id
  winningCode?: string
  appointInfoId: Id
  goodsData?: { img: string, name: string, skuName: string }
  list?: { configName: string, configVal: string }[]
}

export async function fetchReservations(page: number, size: number) {
  const { result } = await oldRequest<{ result: { result: ReservationRecord[], count: number } }>(
    'GET /api/appoint/getAppointOrderListPage/{page}/{size}',
    { holds: { result: { result: [] } }, params: { page, size } },
  )
  return { list: result.result, totalSize: result.count }
}

/** Reservation forms may live on a host of their own. */
const baseUrl = tenant.profile.APPOINT_API_HOST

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

export interface ReservationState { state: number, notice: 0 | 1, hasOrder: boolean, startTime?: string, currentTime?: string }

/** Whether the shopper may book through a form, and how the booking stands. */
export const appointCheckGoodsOrderActions = action<Reservation, { result: ReservationState }>(
  'POST /api/appoint/checkGoodsAppointOrder',
  { fill: () => ({ baseUrl }) },
)

export const appointSaveGoodsAppointActions = action<Reservation>('POST /api/appoint/saveGoodsAppointOrder', {
  fill: data => ({ baseUrl, data: { ...data, ...getStatisticsDate() } }),
})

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

export const appointConfigActions = action<{ appointId: Id }, { appointConfig: AppointConfig }>(
  'GET /api/appoint/getAppointConfig/{appointId}',
  { needs: 'appointConfig', holds: { appointConfig: { paramList: [] } } },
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

export const getSellerConfigActions = action<{ appointId: Id, saleroomId: Id }, { sellerConfig: BookingTimes }>(
  'GET /api/appoint/getSellerConfig/{appointId}/{saleroomId}',
  { needs: 'sellerConfig', holds: { sellerConfig: { itemList: [{ configValList: [] }] } } },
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

export const appointSaveAppointActions = action<Booking, { skipUrl?: string }>('POST /api/appoint/saveAppointOrder')

/** What a shopper has booked. */
export interface BookingRecord {
  id: Id
  orderNo: string
  orderStatus: number
  /** 1 general, 2 for goods. */
  formType?: number
  checkType?: number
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
  { holds: { orderList: [] } },
)

export const appointCancelActions = action<{ orderId: Id }>('GET /api/appoint/cancelAppointOrder/{orderId}')
