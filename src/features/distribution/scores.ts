/*
 * Reads and saves the scores between a guide and a customer, for single orders and by month. Both
 * lists are fetched page by page and build their form data with the same function, so a pair means
 * the same people in either. Both saves are deeds, named after what is scored and not after the
 * score.
 */
import { identity, request } from '@/gateway'
import { Id } from '@/lib/id'
import type { Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { pageOf } from '@/store/pages'

/** A guide and a customer of theirs; whoever isn't named is the caller. */
export interface Pair { guideId?: string, customerId?: string }

/**
 * With only `customerId` given, the caller is the guide; with only `guideId`, the customer; with
 * neither, both ids are the caller's own. An empty string counts as named, since `??` replaces
 * only null and undefined.
 */
function questionOf({ guideId, customerId }: Pair, page: number, pageSize: number) {
  const { merchantId = '' } = identity()
  return { body: 'form', data: { page, pageSize, merchantId: customerId ?? merchantId, exclusiveUserId: guideId ?? merchantId } } as const
}

const order = {
  orderId: '',
  orderAmt: 0,
  /** In stars; 0 until the customer has given some. */
  score: 0,
  goods: [{ id: Id, logo: '', name: '', skuName: '', productAmt: 0, num: 0 }],
}
export interface GuidedOrder extends Held<typeof order> {}

export const fetchGuidedOrders = (pair: Pair, page: number, pageSize: number) =>
  request('POST /api/exclusiveUser/getOrderPage', { ...questionOf(pair, page, pageSize), holds: pageOf(order) })

interface OrderScore { orderId: string, score: number }

/**
 * Three and five stars for one order go under the same name, because the name leaves the score
 * out.
 */
export const scoreOrder = deed(({ orderId }: OrderScore) => `score of ${orderId}`, (data: OrderScore) =>
  request('POST /api/exclusiveUser/saveOrderScore', { body: 'form', data }), { done: '提交成功', again: 'harmless' })

export const fetchMonthScores = (pair: Pair, page: number, pageSize: number) => request('POST /api/exclusiveUser/getScoreMonthPage', {
  ...questionOf(pair, page, pageSize), holds: pageOf({ score: 0, remark: '', createTime: '' }),
})

interface MonthScore { firstMerchantId: string, remark: string, score: number }

export const scoreMonth = deed(({ firstMerchantId }: MonthScore) => `month's score of ${firstMerchantId}`, (data: MonthScore) =>
  request('POST /api/exclusiveUser/saveScoreMonth', { data }), { done: '提交成功', again: 'harmless' })
