/*
 * Checks how a shopper's choice of coupon outlives new offers.
 */
import { expect, test } from 'vitest'
import { shallowRef } from 'vue'
import { hold } from '@/lib/shape'
import { orderPreview } from './api'
import { useCouponChoice } from './coupons'

test('what the shopper has chosen stays when the page asks anew, none included, while it can be had', () => {
  const offer = (...ids: number[]) => hold(orderPreview.couponList, ids.map(ucId => ({ ucId })))
  const offered = shallowRef(offer(1, 2))
  const choice = useCouponChoice(() => offered.value, () => offered.value[0]?.ucId)
  const after = (...ids: number[]) => {
    offered.value = offer(...ids)
    return choice.chosen?.ucId
  }
  choice.pick()
  // Picking nothing is stored as 0, not undefined, so the gateway's coupon 1 doesn't step in.
  expect(after(1, 2)).toBeUndefined()
  choice.pick(offered.value[1])
  // Once coupon 2 is gone the choice is forgotten: its return doesn't bring it back.
  expect([after(1, 2), after(1), after(1, 2)]).toEqual([2, 1, 1])
})
