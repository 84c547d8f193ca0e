/*
 * Answers what the app asks about campaigns, group offers and the deals on given products. The
 * handlers put their answers together from the seeds and from `offers` at each call, and store
 * nothing.
 */
import { caller, type Endpoints } from '../call'
import { detail, findGoods } from '../goods'
import { offers } from '../offers'
import { activities } from '../seed/activities'
import { campaign, campaigns } from '../seed/campaigns'

/**
 * Campaigns go before activities. When neither has the id the result is undefined, which adds
 * nothing when spread, so the detail call then answers with its blank defaults.
 */
const byId = (id: unknown) => campaign(id) ?? Object.values(activities).map(activity => activity()).find(activity => activity.id === Number(id))

export default {
  'GET /api/shop/getMarketDetail/{id}': ({ params }) => ({ isCoupon: '1', shareTitle: '', shareSubTitle: '', shareImage: '', ...byId(params.id) }),
  'GET /api/shop/getUserGroupActs/{type}': ({ params }) => ({ list: Object.values(offers).map(offer => offer()).filter(({ actType }) => actType === Number(params.type)).map(({ id }) => id) }),
  'GET /api/shop/getNewbieMarketDetail': () => campaigns.newcomers(),
  'GET /api/market/insideBuyLimit': call => {
    // Called just to refuse guests; the figures below are the same for every member.
    caller(call)
    return { useAmt: 25050, limitAmt: 100000 }
  },
  'POST /api/shop/getProdMarketData': ({ data }) => ({
    prodList: data.prodIds.map(findGoods).filter(Boolean).map(detail).map(({ id, name, masterImgUrl, actMinPriceSku, minPriceSku, totalSalesVolume, actList }: ReturnType<typeof detail>) => ({
      id, name, masterImgUrl, actMinPriceSku: { ...actMinPriceSku ?? minPriceSku, actualSalesVolume: totalSalesVolume },
      actList: actList.filter(({ actType }) => actType === data.actType),
    })),
  }),
} satisfies Endpoints
