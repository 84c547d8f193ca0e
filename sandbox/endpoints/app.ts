import type { Endpoints } from '../call'

/** What the app asks for about itself when it starts. */
export default {
  'POST /content/app/getAdvertiseList': () => ({
    list: [{
      advertisePic: '/static/adverts/spring-tea.webp',
      url: JSON.stringify({ urlType: 3, definedUrl: '401' }),
    }],
  }),
  'POST /login/app/updataApp': ({ shop }) => ({ appVersionList: shop.appVersions, appVersion: '1.0.0' }),
  'POST /api/goodsDistribution/create': ({ data, shop }) => void shop.sharings.push(data),
} satisfies Endpoints
