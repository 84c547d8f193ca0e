import { listedGoods, SEARCH, searchBody, type Search } from '@/features/catalogue'
import { EVERYBODY, MEMBERS, request } from '@/gateway'
import { asIs } from '@/lib/shape'
import { pageOf } from '@/store/pages'

/** The agents whom the shopper has invited. */
export const fetchInvited = async () => (await request('GET /api/distributionUser/myDistributionUserList', {
  holds: { list: [{ merchantHead: '', userNickname: '', userMobile: '' }] },
})).list

export const fetchNickname = async (userId: string) =>
  (await request('GET /userCenter/getUserInf/{userId}', { params: { userId }, holds: { userNickname: '' } })).userNickname

/** Makes the shopper an agent, invited by the sharer. */
export const becomeAgent = (sharerId: string) => request('GET /api/distributionUser/bindDistributionUser/{sharerId}', { params: { sharerId } })

export const fetchAgreement = async () => (await request('POST /oem/getDistributionProtocol', { holds: { data: '' } })).data

/** Goods that an agent can promote. They are opened for themselves, not under an activity. */
export async function searchPromotedGoods(search: Search) {
  const { list, ...page } = await request(SEARCH, { ...EVERYBODY, data: searchBody({ defaultPartake: 1 }, search), holds: listedGoods })
  return { ...page, list: list.map(({ actId: _, ...goods }) => goods) }
}

export const fetchRelationCounts = () => request('POST /merchant/app/getMerchantRelationCountInf', { ...MEMBERS, body: 'envelope' })
export const fetchRecommended = (type: number, page: number, pageSize: number) =>
  request('POST /merchant/app/getMerchantRecommendList', { ...MEMBERS, body: 'envelope', data: { type, pageNum: page, pageSize }, holds: pageOf(asIs) })
