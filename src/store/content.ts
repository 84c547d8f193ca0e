/*
 * Declares the gateway calls for what surrounds the goods: logo, adverts, pop-up pictures,
 * articles, agreements, sharing data and the shopper's selection. Each call is built by `action`
 * when the module loads, from a method with its path and the options; the type arguments name the
 * input and, where given, the answer. The four selection calls aren't marked `guest`, the others
 * are.
 */
import { tenant } from '@/tenant/profile'
import { action, type Id } from './action'
import { PAGED, type Page, type Paging } from './pages'

/**
 * Read once, when the module loads: `fill` closes over these two constants, so a profile replaced
 * later wouldn't reach the call.
 */
const { PACK_OEM_ID: oemId, PACK_APP_CODE: appCode } = tenant.profile

/** The tenant's logo. */
export const downLoadImgAction = action<object, { logoImg?: string }>('POST /api/login/h5DownLoadConfig', {
  entry: 'downLoadImg', guest: true, body: 'form', fill: () => ({ data: { oemId, appCode } }),
})

export interface Advert { advertisePic: string, url: string }

/** Adverts stand by type, page, business and position; 10007 is the store. */
const adverts = (entry: string, position: number) =>
  action<object, { list: Advert[] }>(`GET /api/content/advertiseList/1/0/10007/${position}`, { entry, guest: true })

/**
 * The `info` around it is optional too, so look for `info` and then for `pic`.
 */
export interface PopupPicture { pic?: string, oemPictureNavDetail?: object }

/** The picture that lies over a place of the app: "1" appointments, "2" a payment, "3" the home page. */
export const popupAction = action<{ place: string }, { info?: PopupPicture }>('GET /api/popup/getPopup/{place}', {
  entry: 'popupState', key: ['place'], guest: true,
})

/**
 * The number ends the path: 1 gives `/api/content/advertiseList/1/0/10007/1`. These four differ
 * only in it and in their entry name.
 */
export const getStoreSwipeAction = adverts('storeSwipe', 1)
export const getStoreHomeAdAction = adverts('storeHomeAD', 2)
export const getCategoryAdAction = adverts('categoryAD', 3)
export const getSearchAdAction = adverts('searchAD', 4)

/** The advert of the invitation pages. */
export const advertisingImageAction = action<object, { list: Advert[] }>(
  'GET /api/content/advertiseList/0/0/10007/2',
  { entry: 'advertising', guest: true },
)

/** The adverts that may cover the start of the app, which waits no longer for them than it must. */
export const appAdvertiseListAction = action<object, { list: Advert[] }>('POST /content/app/getAdvertiseList', {
  entry: 'appAdvertiseList', body: 'envelope', guest: true, quiet: true,
  fill: () => ({ data: { advertiseType: 0, naviPage: 6, showPos: 3 }, timeout: 3000 }),
})

/**
 * Both article lists use it. An absent `isRead` isn't 0, so `!isRead` would also catch articles
 * that come without the field.
 */
export interface Article {
  id: number
  title: string
  contentDesc?: string
  source?: string
  issueDate?: string
  /** Addresses of pictures, joined by ",". */
  contentImage?: string
  /** 0 marks news that nobody has opened. */
  isRead?: number
}

/**
 * `key` names the component alone, so other `ids` for the same component don't change the key.
 */
export const articleListByIdAction = action<{ ids: Id[], componentId: Id }, { trendList: Article[] }>(
  'GET /api/content/trendList/{ids}',
  { entry: 'articleListById', key: ['componentId'], guest: true },
)

export const articleListByTypeAction = action<Paging & { trendType: Id, oemId?: string }, Page<Article> & { trendList: Article[] }>(
  'GET /api/content/trendList/{page}/{pageSize}/{trendType}',
  {
    entry: 'articleListByType', key: ['trendType'], defaults: { ...PAGED, oemId: '' }, guest: true,
    // `oemId` has no placeholder in the path, unlike the page, its size and the type, so it goes
    // into the query.
    fill: ({ oemId }) => ({ query: { oemId } }),
  },
)

/** An article; `info` is markup. */
export const articleDetailAction = action<{ id: Id }, { map: { title: string, source: string, issueDate: string, info: string } }>(
  'GET /api/content/contentDetail/{id}/TREND',
  { entry: 'articleDetail', key: ['id'], guest: true },
)

export const registerProtocolAction = action<object, { agreement: { userServicesAgreement: string, privacyStatement: string } }>(
  'GET /api/content/agreement',
  { entry: 'registerProtocol', guest: true },
)

export const wxShareInfoAction = action<{ url: string }>(
  'POST /api/wechat/wxShareInfo',
  { entry: 'wxShareInfo', body: 'form', guest: true },
)

/**
 * Adding takes one `prodId`, while removing takes `prodIds`, a single string and not an array.
 */
export const qvAddUserSelectionAction = action<{ prodId: Id }>(
  'POST /api/selection/addUserSelection',
  { entry: 'qvAddUserSelection', body: 'form' },
)
export const qvRemoveUserSelectionAction = action<{ prodIds: string }>(
  'POST /api/selection/removeUserSelection',
  { entry: 'qvRemoveUserSelection', body: 'form' },
)
export const qvSelectionListAction = action<Paging, Page<object>>(
  'POST /api/selection/selectionList',
  { entry: 'qvSelectionList', defaults: PAGED, body: 'form' },
)
export const qvCheckUserTagAction = action<{ tagName: string }>(
  'POST /api/selection/checkUserTag',
  { entry: 'qvCheckUserTag', body: 'form' },
)
