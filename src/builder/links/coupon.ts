import { guardLogin, identity, type Failure } from '@/gateway'
import type { Id } from '@/lib/id'
import { fromHere } from '@/navigation'
import { toast } from '@/platform/toast'
import { getStoreCouponAction, takesPart } from '@/store/calls'
import { has } from '@/tenant/template'

interface Coupon {
  sendId: Id
  /** 2 is unlocked by sharing it with friends; all others are received at once. */
  isOpen?: string | number
}

/** Whether the shopper has the coupon now, or nobody can have it any more. Otherwise nothing has changed. */
type Outcome = 'received' | 'noMore' | undefined

async function receive(sendId: Coupon['sendId']): Promise<Outcome> {
  try {
    await getStoreCouponAction({ sendId })
  } catch (failure) {
    const { message, code } = failure as Failure
    const isGone = code === '100000'
    if (message) toast(isGone && !has('couponRefusal') ? '优惠券已抢光' : message)
    return isGone ? 'noMore' : undefined
  }
  toast('领取成功')
  return 'received'
}

async function joinSharing(sendId: Coupon['sendId']): Promise<Outcome> {
  const here = fromHere()
  try {
    await takesPart(sendId)
    here.jumpTo(`/pages/fission-coupon/share-coupon?cId=${sendId}&uId=${identity().userId}`)
  } catch {
    // The shopper has been told.
  }
  return undefined
}

/** Receives a coupon, or opens the page where friends unlock it. A guest is asked to log in instead. */
export const toReceiceCoupon = async ({ sendId, isOpen }: Coupon): Promise<Outcome> =>
  guardLogin(() => Number(isOpen) === 2 ? joinSharing(sendId) : receive(sendId))
