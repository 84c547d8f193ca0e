import { anySort, GOODS, goodsPage, SEARCH, searchBody, type GoodsPage, type Search } from '@/features/catalogue'
import { liftTerms, type ActivityRecord } from '@/features/promotions'
import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { hold } from '@/lib/shape'
import { getStatisticsDate } from '@/statistics'
import { action } from '@/store/action'
import { PAGED } from '@/store/pages'
import { has } from '@/tenant/template'
import type { ActivityDetail } from './detail'

export const getActivityDetailAction = action<{ id: Id }, ActivityRecord>('GET /api/shop/getMarketDetail/{id}', {
  guest: true, read: activity => liftTerms(activity, [11, 12, 18]),
})

/** The activities of a type that the shopper's group may join. */
export const getActivitiesIdsAction = action<{ actType: number }>('GET /api/shop/getUserGroupActs/{actType}')

export interface PopupPicture { pic?: string, oemPictureNavDetail?: object }

/** The picture that lies over a place of the app: "1" appointments, "2" a payment, "3" the home page. */
export const popupAction = action<{ place: string }, { info?: PopupPicture }>('GET /api/popup/getPopup/{place}', {
  entry: 'popupState', key: ['place'], guest: true,
})

/** Goods of one activity or of several. */
export const getActivityGoodsListAction = action<Search & { id: Id | Id[] }, GoodsPage>(SEARCH, {
  defaults: PAGED, guest: true, needsSeller: true,
  fill: ({ id, ...search }) => ({ data: { ...searchBody({ actId: [id].flat() }, search), ...getStatisticsDate() } }),
  read(answer, { id }) {
    const { list, ...page } = hold(goodsPage, answer)
    return { ...page, list: Array.isArray(id) ? list : list.map(goods => ({ ...goods, actId: has('ownActivity') && goods.actId || Number(id) })) }
  },
})

/** Goods that count towards the condition of a free-postage template. */
export const listGoodsForPostageAction = action<Search & { tempId: Id }, GoodsPage>(SEARCH, {
  defaults: PAGED, guest: true,
  fill: ({ sort, isAsc, ...search }) => ({ data: { ...searchBody({}, search), ...anySort(sort, isAsc) } }),
  // They are bought as they are, under no activity.
  read(answer) {
    const { list, ...page } = hold(goodsPage, answer)
    return { ...page, list: list.map(goods => ({ ...goods, actId: undefined })) }
  },
})

/** Goods of the internal purchases that the shopper's company may take part in; `actId` picks some of its activities. */
export const activityInternalAction = action<Search & { actType: number, actId?: Id[] }, GoodsPage>(
  `POST ${GOODS}/getUserGroupProductList`,
  {
    entry: 'activityInternal', defaults: { ...PAGED, pageSize: 15 },
    fill: search => ({ data: searchBody({}, search) }),
    read(answer, { actId }) {
      const page = hold(goodsPage, answer)
      // An answer for some activities tells nothing of the whole.
      return actId?.length ? { ...page, extData: {} } : page
    },
  },
)

/** What the shopper may still buy at their company's price this month; a limit below 0 or none is no limit. */
export interface Quota { useAmt: number, limitAmt?: number | null }
export const fetchQuota = () => oldRequest<Quota>('GET /api/market/insideBuyLimit')

/** What the shop offers new members. */
interface Offer extends ActivityDetail { isCanJoin?: boolean, activeImage?: string, activeRuleText?: string, act20Vo?: Partial<Offer> }
export const fetchOffer = () => oldRequest<Offer>('GET /api/shop/getNewbieMarketDetail')
