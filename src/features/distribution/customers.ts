import { identity, request } from '@/gateway'
import type { Held } from '@/lib/shape'
import { pageOf } from '@/store/pages'
import { has } from '@/tenant/template'

const customer = {
  merchantId: '',
  merchantHead: '',
  merchantLogo: '',
  userNickname: '',
  userMobile: '',
  /** 2 when they are bound to the agent whose number is `refUserMobile`. */
  status: 0,
  refUserMobile: '',
  /** What they think of their guide, in stars. */
  score: 0,
  /** 0 while the agent earns on their orders. */
  validityFlag: Number,
  validityTime: '',
  /** 1 when that ends soon. */
  validityType: 0,
  bindTime: '',
  protectTime: '',
  protectType: false,
  /** They bought something in the last 30 days. */
  trade: false,
}
/** Whoever is bound to an agent or a guide. */
export interface Customer extends Held<typeof customer> {}

export interface CustomerQuestion { timeSort: 'asc' | 'desc', filterList: string[] }

export const fetchCustomers = (data: CustomerQuestion, page: number, pageSize: number) =>
  request('POST /api/distributionUser/myConsumerListV2/{page}/{pageSize}', { params: { page, pageSize }, data, holds: pageOf(customer) })

/** All customers (`expireType` 0), those who count (1) or no longer do (2); with `dateType` 1 only today's. */
export const fetchCustomersByState = (state: { expireType: number, dateType: number }, page: number, pageSize: number) =>
  request('GET /api/distributionUser/myConsumerList/{page}/{pageSize}/{expireType}/{dateType}', {
    params: { page, pageSize, ...state }, holds: pageOf(customer),
  })

/** The customer with a mobile number, if there is one. */
export async function findCustomer(mobile: string): Promise<Customer | undefined> {
  const call = { params: { mobile }, query: { mobile }, holds: customer }
  if (!has('agentFilters')) {
    const found = await request('GET /api/distributionUser/userSearch/{mobile}', call)
    return found.status ? found : undefined
  }
  const found = await request('GET /api/distributionUser/userSearchV2/{mobile}', call)
  return found.merchantId ? found : undefined
}

/** A guide's customers, or the one with a mobile number. */
export const fetchGuidedCustomers = (page: number, pageSize: number, userMobile = '') => request('POST /api/exclusiveUser/getUserPage', {
  body: 'form', data: { page, pageSize, userMobile, exclusiveUserId: identity().merchantId ?? '' }, holds: pageOf(customer),
})
