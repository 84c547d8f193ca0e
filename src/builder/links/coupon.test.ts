/*
 * Checks how coupons are received, from a tapped link and by `takeCoupon` itself. Both end in the
 * mocked `request`, whose calls show what was asked for and whose queued answers play the server.
 * What the shopper reads is taken from the real toast.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { request } from '@/gateway'
import { hereOnTop } from '@/kit/here'
import { Link } from '@/lib/link'
import { shownToast } from '@/platform/toast'
import { handleMultiRoleLink } from './configuredLink'
import { takeCoupon } from './coupon'

vi.mock('@/gateway', async original => ({ ...await original<object>(), guardLogin: (action: () => unknown) => action(), request: vi.fn() }))
const asked = vi.mocked(request)

beforeEach(() => {
  // A reset also drops answers that were queued but not used, which the last row of the last table
  // leaves behind.
  asked.mockReset().mockResolvedValue({})
  vi.spyOn(console, 'warn').mockReturnValue()
})

test.each([
  ['[{"sendId":"5","isOpen":1}]', [5]],
  [[{ sendId: 5 }, { sendId: 6 }], [5]],
  ['[{', []],
  [undefined, []],
  ['{}', []],
])('a link with %j takes the coupons %j', async (callBackData, taken) => {
  handleMultiRoleLink(Link({ urlType: 1, pageSkipType: 0, callBackData }))
  await new Promise(resolve => setTimeout(resolve))
  // The lists must be equally long, so a link with two coupons may take the first only, and an
  // unreadable one must ask for nothing.
  expect(asked.mock.calls.map(([, call]) => call)).toMatchObject(taken.map(sendId => ({ params: { sendId } })))
})

test('a second tap takes no second coupon', async () => {
  let answer!: (taken: object) => void
  // The answer is held back until both taps are made, so the second finds the first still under
  // way.
  asked.mockReturnValueOnce(new Promise(resolve => { answer = resolve }))
  const link = Link({ urlType: 1, pageSkipType: 0, callBackData: [{ sendId: 8 }] })
  handleMultiRoleLink(link)
  handleMultiRoleLink(link)
  answer({})
  await vi.waitFor(() => expect(shownToast.value).toBe('领取成功'))
  expect(asked).toHaveBeenCalledOnce()
})

// Each row has the failure, the coupons then found with the shopper, the outcome and the words
// shown. Coupon 9 in that list turns a refusal into 'received', even with code 100000. The last
// failure has no code, so the list isn't asked for, and nothing counts as changed although 9 is in
// it.
test.each([
  ['the answer that it was taken got lost', { code: '200010', message: '您已经领取过这张优惠券' }, [{ sendId: 9 }], 'received', '您已经领取过这张优惠券'],
  ['it was the last one, and the answer got lost', { code: '100000', message: '来晚了' }, [{ sendId: 9 }], 'received', '您已经领取过这张优惠券'],
  ['others were faster', { code: '100000', message: '来晚了' }, [{ sendId: 3 }], 'noMore', '来晚了'],
  ['the shopper may not have it', { code: '200011', message: '会员等级不足' }, [], undefined, '会员等级不足'],
  ['no answer comes', { message: '网络请求错误' }, [{ sendId: 9 }], undefined, '网络请求错误'],
])('a coupon that is refused as %s', async (_, failure, list, outcome, words) => {
  asked.mockRejectedValueOnce({ ok: false, ...failure }).mockResolvedValueOnce({ list })
  expect(await takeCoupon(hereOnTop(), { sendId: 9, isOpen: 1 })).toBe(outcome)
  expect(shownToast.value).toBe(words)
})
