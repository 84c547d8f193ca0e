/*
 * Fetches the bookings of one appointment and derives from a record its status text and whether it
 * can be cancelled. Both answers need `orderStatus` together with `formType`, since one number
 * reads differently by form: 3 is 预约成功 on a general form and 已中签 on the others.
 */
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

/** What has become of a booking. */
export const BOOKING_STATUS = { booked: 0, over: 1, cancelled: 2, granted: 3, refused: 4, open: 5 } as const
const { booked, over, cancelled, refused, open } = BOOKING_STATUS

export function bookingStatus({ orderStatus, formType }: BookingRecord): string {
  // A text's place is its status number in `BOOKING_STATUS`, so both lists must keep that order. A
  // number outside them, such as the template's -1, gives an empty text.
  const texts = formType === general
    ? ['已预约', '预约结束', '预约已取消', '预约成功', '预约失败', '待审核']
    : ['已预约', '预约结束', '预约已取消', '已中签', '未中签', formType === goods ? '待开奖' : '']
  return texts[orderStatus] ?? ''
}

export function canCancelBooking({ canCancel, orderStatus, formType, checkType }: BookingRecord): boolean {
  if (!canCancel || orderStatus === over || orderStatus === cancelled || orderStatus === refused) return false
  // With `checkType` 1 a general booking can be cancelled at 0 or 5, but no longer once it is
  // granted (3).
  if (formType === general && checkType === 1) return orderStatus === booked || orderStatus === open
  // Goods can be given up only at 5; with other forms, 0, 3 and 5 all pass.
  return formType !== goods || orderStatus === open
}
