/*
 * Fetches the orders that an agent earns on, and the goods within one order. The shop's template
 * decides which route lists the orders and how much of the question reaches the gateway. Whichever
 * route is taken, the answer is read in the same shape, so callers needn't know the difference.
 */
import { request } from '@/gateway'
import { Id } from '@/lib/id'
import type { Held } from '@/lib/shape'
import { pageOf } from '@/store/pages'
import { has } from '@/tenant/template'

const order = {
  orderId: '',
  /** 1 when an own customer ordered, anything else through an invited agent. */
  stage: 0,
  status: 0,
  productPic: '',
  productName: '',
  orderAmt: 0,
  /** What the agent earns. */
  amt: 0,
  placeAnOrderTime: '',
  createTime: '',
  sourceMerchantName: '',
  sourceMerchantMobile: '',
}
/** An order on which an agent earns. */
export interface CommissionOrder extends Held<typeof order> {}

/**
 * Comes as `stat` beside the page of orders.
 */
const totals = { totalOrderAmt: 0, totalProfitAmt: 0, totalOrderNumber: 0 }
export interface OrderTotals extends Held<typeof totals> {}

/**
 * `tab` goes into the address; the other fields can go into the body.
 */
export interface OrderQuestion { tab: number, beginDate: string, endDate: string, timeSort: 'asc' | 'desc', filterList: string[] }

export function fetchCommissionOrders({ tab, ...data }: OrderQuestion, page: number, pageSize: number) {
  // Shared by all three routes, so a change to the shape or the paging reaches each of them.
  const call = { params: { page, pageSize, tab }, holds: { ...pageOf(order), stat: totals } }
  // This comes first, so `agentFilters` wins over `commissionPeriod`. It is the one route that
  // sends `timeSort` and `filterList`; the second sends just the two dates, and the last neither.
  if (has('agentFilters')) return request('POST /api/distributionOrder/list/{page}/{pageSize}/{tab}', { ...call, data })
  const { beginDate, endDate } = data
  return has('commissionPeriod')
    ? request('POST /api/distributionOrder/myDistributionOrderList/{page}/{pageSize}/{tab}', { ...call, body: 'form', data: { beginDate, endDate } })
    : request('GET /api/distributionOrder/myDistributionOrderList/{page}/{pageSize}/{tab}', call)
}

/**
 * `profitAmt` is held as text here, unlike the numeric `amt` of an order.
 */
const line = { id: Id, logo: '', name: '', skuName: '', isGive: false, actualAmt: 0, num: 0, profitAmt: '', profitStatus: '', remark: '' }

/** The goods of an order, with what each brings. */
export const fetchCommissionLines = async (orderType: string, orderId: string) =>
  (await request('GET /api/distributionOrder/myDistributionOrderDetail/{orderType}/{orderId}', {
    params: { orderType, orderId }, query: { orderType, orderId }, holds: { list: [line] },
  })).list
