/*
 * Answers with the tenant's settings, texts and links, which are the same for each caller apart
 * from the logo address. The one computed answer is the signature for sharing in WeChat, made
 * afresh on each call from a random nonce, the time and the page's address.
 */
import { createHash, randomUUID } from 'node:crypto'
import type { Endpoints } from '../call'
import { agreements, recruitment } from '../seed/agreements'
import { toMerchantPage } from '../seed/pages/design'

/** What the tenant tells everybody. */
export default {
  'POST /oem/getOemConfigMap.do': () => ({
    data: {
      distributionConfig: {
        distributionName: '山野推广师', commissionBalanceUnit: '元', wxMiniProgramId: '',
        distributionTemplet: recruitment, shareBackgroupimgList: ['/static/poster/peach.webp', '/static/poster/gift.webp', '/static/poster/vase.webp'],
        shareBackgroupimg: '/static/poster/gift.webp', shareColor: '#1f2430',
      },
      shopConfig: {
        sellerName: '山野集', shareContent: '把山里的好东西带回家', sellerLogo: '/static/logo/100001.png', shareType: 1, model: 2,
        isShowSalesVolume: 1, productIsActivity: 1, isShowComment: 1, isShowSaleroom: 1, isShowStock: 1, isShowExclusiveInfo: 1,
      },
    },
  }),
  'POST /oem/getShopUrlConfigMap': () => ({ cardHomeUrl: '$router://pages/goods/group-goods-list?id=1', integralShopHomeUrl: toMerchantPage(402) }),
  'POST /userCenter/app/contactus': () => ({ INPUT_KEFU_TEL: '400-800-1234', requiredFields: '' }),
  // No page has settings of its own here.
  'POST /pageconfig/getConfig': () => {},
  'POST /api/wechat/wxShareInfo': ({ data }) => {
    // WeChat counts this timestamp in seconds, not in the milliseconds of Date.now.
    const [nonceStr, timestamp] = [randomUUID(), Math.floor(Date.now() / 1000)]
    // The names stand in alphabetical order and in lower case, as WeChat's signature wants them,
    // so noncestr here differs on purpose from nonceStr in the answer.
    const signed = `jsapi_ticket=demo&noncestr=${nonceStr}&timestamp=${timestamp}&url=${data.url}`
    // The nonce and timestamp sent back must be the very ones that were signed, or the signature
    // no longer matches them.
    return { appId: 'wx0123456789abcdef', nonceStr, timestamp, signature: createHash('sha1').update(signed).digest('hex') }
  },
  'GET /api/udesk/getUdeskConfig': () => ({ serviceDomain: 'shanye.chat.example', serviceAppId: 'demo', serviceAppKey: 'demo' }),
  'GET /api/content/agreement': () => ({ agreement: agreements }),
  'POST /api/login/h5DownLoadConfig': ({ data }) => ({ logoImg: `/static/logo/${data.oemId}.png` }),
  'POST /thirdapi/cvr/agreementTime': () => {},
} satisfies Endpoints
