import { MEMBERS, request } from '@/gateway'
import { Id } from '@/lib/id'
import type { Held } from '@/lib/shape'
import { FORM_TYPE } from './form'

export const bookingRecord = {
  id: Id,
  orderNo: '',
  orderStatus: -1,
  /** 1 general, 2 for goods. */
  formType: 0,
  checkType: 0,
  canCancel: false,
  remark: '',
  createTime: '',
  custName: '',
  custMobile: '',
  appointDate: '',
  startTime: '',
  endTime: '',
  goodsName: '',
  skuName: '',
  address: '',
  storeInfo: '',
  itemDescription: '',
  /** The picture of the code that the store reads. */
  couponCode: '',
  paramValList: [{ userDefinedName: '', value: '', configType: 0, configNameType: Number }],
}
/** What a shopper has booked. */
export interface BookingRecord extends Held<typeof bookingRecord> {}

export const fetchBookings = async (appointId: string) => (await request('GET /api/appoint/getAppointOrder/{appointId}', {
  ...MEMBERS, params: { appointId }, holds: { orderList: [bookingRecord] },
})).orderList

const { general, goods } = FORM_TYPE

export function bookingStatus({ orderStatus, formType }: BookingRecord): string {
  const texts = formType === general
    ? ['已预约', '预约结束', '预约已取消', '预约成功', '预约失败', '待审核']
    : ['已预约', '预约结束', '预约已取消', '已中签', '未中签', formType === goods ? '待开奖' : '']
  return texts[orderStatus] ?? ''
}

export function canCancelBooking({ canCancel, orderStatus, formType, checkType }: BookingRecord): boolean {
  if (!canCancel || orderStatus === 1 || orderStatus === 2 || orderStatus === 4) return false
  if (formType === general && checkType === 1) return orderStatus === 0 || orderStatus === 5
  return formType !== goods || orderStatus === 5
}
