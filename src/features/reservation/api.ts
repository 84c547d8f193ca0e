import { request } from '@/gateway'
import type { Id } from '@/store/action'
import type { answersOf, FormRecord, ItemDefinition } from './form'

type Payload = ReturnType<typeof answersOf> & { formType: number, appointInfoId: Id, [field: string]: unknown }

/** A picture with signs that only people read. */
export const getAppointSmsCode = () => request<{ kaptchaImg?: string, kaptchaKey?: string }>('GET /api/login/kaptcha')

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
  (await request<{ result: ReviewForm }>('GET /api/appoint/getReserveFormInfo/{id}', { params: { id } })).result

export const postOnlyFormApi = (data: Payload) => request<{ checkStatus?: number }>('POST /api/appoint/saveGoodsAppointOrderOnlyForm', { data })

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
  (await request<{ result: Lottery }>('POST /api/appoint/getAppointOderDetail', { data: { appointInfoId, orderId } })).result

export const postSaveGoodsAppointOrderV2Api = (data: Payload) => request<{ orderId: string }>('POST /api/appoint/saveGoodsAppointOrderV2', { data })

export const postGoodsAppointHelp = (orderId: string) => request<{ isMax?: number }>('POST /api/appoint/friendsHelp/{orderId}', { params: { orderId } })

export const fetchDrawCodes = (id: Id) => request<{ list?: DrawCode[] }>('POST /api/shop/getLotteryCodeList/{id}', { params: { id } })

/** When a form opens, and whether the shopper will be told (1). */
export interface Opening { notice?: number, startTime?: string, currentTime?: string }

export const setReminder = (appointInfoId: Id) => request('GET /api/appoint/setAppointNotice', { query: { appointInfoId }, mustLogin: true })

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
  const { result } = await request<{ result: { result: ReservationRecord[], count: number } }>('GET /api/appoint/getAppointOrderListPage/{page}/{size}', { params: { page, size } })
  return { list: result.result, totalSize: result.count }
}

export const cancelReservation = (id: Id) => request('GET /api/appoint/cancelAppointOrder/{id}', { params: { id } })
