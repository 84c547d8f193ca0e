import { anySort, GOODS, listedGoods, SEARCH, searchBody, type ListedGoods, type Search } from '@/features/catalogue'
import { ACTIVITY_TYPE } from '@/features/promotions'
import { EVERYBODY, MEMBERS, request } from '@/gateway'
import { Id } from '@/lib/id'
import { Link } from '@/lib/link'
import { visitFields } from '@/statistics'
import { has } from '@/tenant/template'
import { readActivity, readOffer } from './detail'

export const fetchActivity = (id: Id) => request('GET /api/shop/getMarketDetail/{id}', { ...EVERYBODY, holds: readActivity, params: { id } })

/** The activities of a type that the shopper's group may join. */
export const fetchJoinable = async (actType: number) =>
  (await request('GET /api/shop/getUserGroupActs/{actType}', { ...MEMBERS, holds: { list: [Id] }, params: { actType } })).list

/** The picture that lies over a place of the app: "1" appointments, "2" a payment, "3" the home page. */
export const fetchAdvert = async (place: string) => (await request('GET /api/popup/getPopup/{place}', {
  ...EVERYBODY, holds: { info: { pic: '', oemPictureNavDetail: Link } }, params: { place },
})).info

type About = Search & { id: Id }

/** Goods of an activity. */
export async function searchActivity({ id, ...search }: About): Promise<ListedGoods> {
  const { list, ...page } = await request(SEARCH, {
    ...EVERYBODY, needsSeller: true, holds: listedGoods, data: { ...searchBody({ actId: [id] }, search), ...visitFields() },
  })
  return { ...page, list: list.map(goods => ({ ...goods, actId: has('ownActivity') && goods.actId || id })) }
}

/** Goods that count towards the condition of a free-postage template. */
export async function searchForPostage({ sort, isAsc, ...search }: Search & { tempId: Id }): Promise<ListedGoods> {
  const { list, ...page } = await request(SEARCH, { ...EVERYBODY, holds: listedGoods, data: { ...searchBody({}, search), ...anySort(sort, isAsc) } })
  // They are bought as they are, under no activity.
  return { ...page, list: list.map(goods => ({ ...goods, actId: undefined })) }
}

/** Goods of the purchases that the shopper's company may take part in. */
export const searchInternal = ({ pageSize = 15, ...search }: Search): Promise<ListedGoods> => request(`POST ${GOODS}/getUserGroupProductList`, {
  ...MEMBERS, holds: listedGoods, data: searchBody({ actType: ACTIVITY_TYPE.INTERNAL, actId: [] }, { ...search, pageSize }),
})

/** What the shopper may still buy at their company's price this month; a limit below 0 or none is no limit. */
export const fetchQuota = () => request('GET /api/market/insideBuyLimit', { holds: { useAmt: 0, limitAmt: -1 } })

export const fetchOffer = () => request('GET /api/shop/getNewbieMarketDetail', { holds: readOffer })
