import { guardLogin, identity, MEMBERS, request, type Failure } from '@/gateway'
import { hereOnTop, type Here } from '@/kit/here'
import { Id } from '@/lib/id'
import { toast } from '@/platform/toast'
import { deed } from '@/store/deed'
import { has } from '@/tenant/template'

/** `isOpen` 2 is unlocked by sharing it with friends; all others are received at once. */
interface Offer { sendId: Id, isOpen: number }

/** Whether the shopper has the coupon now, or nobody can have it any more. Otherwise nothing has changed. */
type Outcome = 'received' | 'noMore' | undefined

const NONE_LEFT = '100000'

const claim = deed((sendId: Id) => `coupon ${sendId}`, sendId => request('GET /api/market/coupon/getCoupon/{sendId}', {
  ...MEMBERS, quiet: true, params: { sendId }, query: has('couponCodes') ? { couponCode: '' } : {},
}), { done: '领取成功', again: 'harmless' })

const isHeld = async (sendId: Id) => (await request('GET /api/market/coupon/getSelfList/{page}/{pageSize}/{status}', {
  ...MEMBERS, quiet: true, params: { page: 0, pageSize: 200, status: 0 }, holds: { list: [{ sendId: Id }] },
})).list.some(coupon => coupon.sendId === sendId)

/** Whether the shopper takes part already in sharing a coupon; rejects when they may not. */
export const takesPart = async (sendId: Id) => (await request('GET /api/market/coupon/receiveQualifications/{sendId}', {
  mustLogin: true, params: { sendId }, holds: { data: { isParticipate: 0 } },
})).data.isParticipate === 1

async function receive(here: Here, sendId: Id): Promise<Outcome> {
  try {
    await claim(here, sendId)
  } catch (failure) {
    const { message, code } = failure as Failure
    // It may be theirs since a try whose answer was lost.
    if (code && await isHeld(sendId).catch(() => false)) {
      toast('您已经领取过这张优惠券')
      return 'received'
    }
    const isGone = code === NONE_LEFT
    if (message) toast(isGone && !has('couponRefusal') ? '优惠券已抢光' : message)
    return isGone ? 'noMore' : undefined
  }
  toast('领取成功')
  return 'received'
}

async function share(here: Here, sendId: Id): Promise<Outcome> {
  await takesPart(sendId)
  here.jumpTo(`/pages/fission-coupon/share-coupon?cId=${sendId}&uId=${identity().userId}`)
  return undefined
}

/** Receives a coupon, or opens the page where friends unlock it. A guest is asked to log in instead. */
export const takeCoupon = async (here: Here, { sendId, isOpen }: Offer): Promise<Outcome> =>
  guardLogin(() => isOpen === 2 ? share(here, sendId) : receive(here, sendId))

export function takeLinkedCoupon(offer: Offer) {
  const here = hereOnTop()
  return here.run(() => takeCoupon(here, offer))
}
