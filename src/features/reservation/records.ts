import type { BookingRecord } from './api'
import { RESERVITION_FORM_TYPES } from './form'

const { general, goods } = RESERVITION_FORM_TYPES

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
