import type { BookingRecord } from './api'
import { RESERVITION_FORM_TYPES } from './form'

const { general, goods } = RESERVITION_FORM_TYPES

export function bookingStatus({ orderStatus, formType }: BookingRecord): string {
  const isGeneral = formType === general
  return ['已预约', '预约结束', '预约已取消', isGeneral ? '预约成功' : '已中签', isGeneral ? '预约失败' : '未中签',
    isGeneral ? '待审核' : formType === goods ? '待开奖' : ''][orderStatus] ?? ''
}

export function canCancelBooking({ canCancel, orderStatus, formType, checkType }: BookingRecord): boolean {
  if (!canCancel || orderStatus === 1 || orderStatus === 2 || orderStatus === 4) return false
  if (formType === general && checkType === 1) return orderStatus === 0 || orderStatus === 5
  return formType !== goods || orderStatus === 5
}
