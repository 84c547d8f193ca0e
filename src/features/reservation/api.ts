import { MEMBERS, request } from '@/gateway'
import { Id } from '@/lib/id'
import { hold, maybe, type Held } from '@/lib/shape'
import { visitFields } from '@/statistics'
import { deed } from '@/store/deed'
import { tenant } from '@/tenant/profile'
import { FORM_STATE, FORM_TYPE, formRecord, type answersOf } from './form'

/** What every form sends. */
export interface Answers extends ReturnType<typeof answersOf> {
  formType: number
  appointInfoId: Id
  goodsName: string
}

/**
 * How a form stands, when it opens, and whether the shopper will be told (1). Unless the gateway says otherwise a form is
 * open: it looks again at what is sent.
 */
export const opening = { state: 0, notice: 0, startTime: '', currentTime: '' }
export interface Opening extends Held<typeof opening> {}

export const setReminder = (appointInfoId: Id) => request('GET /api/appoint/setAppointNotice', { ...MEMBERS, query: { appointInfoId } })

/** A picture with signs that only people read. */
export const fetchPictureCode = () => request('GET /api/login/kaptcha', { holds: { kaptchaImg: '', kaptchaKey: '' } })

export interface Reservation extends Answers {
  goodsId?: Id
  skuId: Id | ''
  skuName: string
  startTime?: string
  endTime?: string
  smsCodeVal?: string
  smsCodeKey?: string
}

/** Reservation forms may live on a host of their own. */
const FORM_HOST = { ...MEMBERS, baseUrl: tenant.profile.APPOINT_API_HOST }

const standing = { ...opening, hasOrder: false }
export interface Standing extends Held<typeof standing> {}

/** Whether the shopper may reserve through a form, and whether they have. */
export const fetchStanding = async (data: Reservation) =>
  (await request('POST /api/appoint/checkGoodsAppointOrder', { ...FORM_HOST, data, holds: { result: standing } })).result

export const reserve = deed(({ appointInfoId }: Reservation) => `reservation ${appointInfoId}`, (data: Reservation) =>
  request('POST /api/appoint/saveGoodsAppointOrder', { ...FORM_HOST, data: { ...data, ...visitFields() } }), {
  done: '预约提交成功',
  look: async data => (await fetchStanding(data)).hasOrder ? {} : undefined,
})

const application = {
  formType: FORM_TYPE.application,
  state: 0,
  keyList: formRecord.keyList,
  isSubmit: false,
  /** 0 in review, 1 approved, 2 refused for `remark`. */
  checkStatus: 0,
  /** What is in review may still be changed. */
  checkModifyType: false,
  remark: '',
  /** The shopper is somebody else once approved, and the app starts anew. */
  reLaunchPage: false,
  showAgree: Boolean,
  agreementName: String,
}

/** A form that the merchant reviews, with what the shopper has sent. */
export const fetchApplication = async (id: Id) => !id ? hold(application, { state: FORM_STATE.unknown }) :
  (await request('GET /api/appoint/getReserveFormInfo/{id}', { params: { id }, needs: 'result', holds: { result: application } })).result

/** What is sent again takes the place of what was sent before. */
export const apply = deed(({ appointInfoId }: Answers) => `application ${appointInfoId}`, (data: Answers) =>
  request('POST /api/appoint/saveGoodsAppointOrderOnlyForm', { data, holds: { checkStatus: 0 } }), { done: '提交成功！', again: 'harmless' })

const reservation = {
  id: Id,
  orderId: '',
  /** Of a draw that was won. */
  orderNo: '',
  type: 0,
  status: 0,
  winningCode: '',
  appointInfoId: Id,
  goodsData: maybe({ img: '', name: '', skuName: '' }),
  list: [{ configName: '', configVal: '' }],
}
export interface ReservationRecord extends Held<typeof reservation> {}

export async function fetchReservations(page: number, size: number) {
  const { result } = await request('GET /api/appoint/getAppointOrderListPage/{page}/{size}', {
    params: { page, size }, holds: { result: { result: [reservation], count: Number } },
  })
  return { list: result.result, total: result.count }
}

/** Takes back a reservation or a booking. */
export const cancelReservation = deed((id: Id) => `cancelled reservation ${id}`, (id: Id) =>
  request('GET /api/appoint/cancelAppointOrder/{id}', { ...MEMBERS, params: { id } }), { done: '预约已取消', again: 'harmless' })
