import { beforeEach, expect, test, vi } from 'vitest'
import { activityInternalAction, getActivityDetailAction } from './features/activities/api'
import { orderNegotiationHistoryAction } from './features/aftersale/api'
import { createAction, jobAction } from './features/membership/api'
import { membersLevelInfoAction } from './features/membership/levels'
import { identity, logIn, logOut, sellerId } from './gateway'

vi.mock('@/statistics', async original => ({ ...await original<object>(), getStatisticsDate: () => ({ pvId: 'view' }) }))
vi.mock('@/platform/pay', async original => ({ ...await original<object>(), pay: async () => false, payByUnion: async () => false }))

const rows = vi.hoisted(() => new Set<unknown>())
vi.mock('@/store/action', async original => {
  const { action, ...rest } = await original<typeof import('@/store/action')>()
  return { ...rest, action: (...row: Parameters<typeof action>) => { const made = action(...row); rows.add(made); return made } }
})

const application = { buyerRemark: '破了', reason: '其他', serviceAmt: 990, orderProductIds: [3], orderServiceId: 5, serviceType: '1', expressText: '已收到货' }
const view = { pvId: 'view' }
const tenant = { oemId: '100001', appCode: '1000011' }
const chatAccount = { openId: 'o', unionId: 'u', nickName: '小山', gender: 1, avatarUrl: '', thirdType: '1', registWay: '3' }

/** What each call sends: its payload, the address, and the body by how it travels. */
const calls: Record<string, [payload: unknown, address: string, body?: { json?: object, form?: object, envelope?: object }]> = {
  // Catalogue
  listUserLikeAction: [undefined, 'GET /api/shop/product/getUserLikeProductList/1/10'],
  listStoreGoodsInCategoryAction: [{ categoryId: 8, page: 2 }, 'GET /api/shop/product/getProductList/8/2/10'],
  getRecommendProductListAction: [{ prodId: 8 }, 'GET /api/shop/product/getRecommendProductList/8/1/10'],
  listGoodsByConditionAction: [{ queryId: 8, pageSize: 4 }, 'GET /api/shop/product/getProductListByCondition/8/1/4?oemId='],
  listGoodsByGroupAction: [{ groupId: 8, sortType: '2', integralRange: '100,500' }, 'GET /api/shop/getProductListByGroupId/8/1/10/2/100,500'],
  fetchPicked: [[3, 5], 'POST /api/shop/product/getIntegralProductListByProdIds', { form: { prodIdsStr: '[3,5]', sortType: '', integralRange: '' } }],
  getGroupByConditionAction: [{ queryIds: '3,5', componentId: 'w1' }, 'GET /api/shop/getGroupByCondition/3,5'],
  getProdMarketData: [{ prodIds: [3, 5], componentId: 'w1' }, 'POST /api/shop/getProdMarketData', { json: { prodIds: [3, 5], actType: 3 } }],
  getGoodsCollectAction: [{ flag: 1 }, 'GET /api/shop/getFavoritesList/1/1/10'],
  saveUserTrackAction: [{ prodId: 8 }, 'GET /api/shop/saveUserTrack/8'],
  listCategoryAction: [undefined, 'GET /api/shop/getCategoryList/2'],
  listSideBarCategoryAction: [undefined, 'GET /api/shop/getCategoryList/3'],
  getCategoryListAction: [{ keyword: '茶' }, 'POST /api/shop/getNewCategoryList', { json: { keyword: '茶' } }],
  getBrandListAction: [{ keyword: '茶' }, 'POST /api/shop/getNewBrandList', { json: { keyword: '茶' } }],
  // Search
  storeGoodsSearchAction: [{ keyword: '茶', sort: 'orderPrice', isAsc: true, minPrice: 10, maxPrice: 99.9, brandId: 4, pvId: 'own' }, 'POST /api/shop/product/searchProductListByKeyName',
    { json: { keywordRedirect: 0, keyName: '茶', page: 1, pageSize: 10, orderPrice: 'asc', minPrice: '1000', maxPrice: '9990', brandId: 4, ...view } }],
  listGoodsForCouponAction: [{ sendId: 3, ucId: 5 }, 'POST /api/shop/product/searchProductListByCoupon', { json: { couponSendId: 3, userCouponId: 5, page: 1, pageSize: 10 } }],
  listStoreGoodsInGroupAction: [{ groupId: '12', sort: 'zh', minPrice: 0, maxPrice: '', keyName: '酒' }, 'POST /api/shop/product/searchProductListByKeyName',
    { json: { keyName: '酒', groupId: 12, page: 1, pageSize: 10, minPrice: 0, maxPrice: '', ...view } }],
  sortGoodsInCategoryAction: [{ categoryId: '2', below: [201], sort: 'orderPrice', isAsc: true }, 'POST /api/shop/product/searchProductListByKeyName',
    { json: { categoryIds: [2, 201], page: 1, pageSize: 10, orderPrice: 'asc', ...view } }],
  getActivityGoodsListAction: [{ id: 7, actType: 20 }, 'POST /api/shop/product/searchProductListByKeyName', { json: { page: 1, pageSize: 10, actId: [7], actType: 20, ...view } }],
  listGoodsForPostageAction: [{ tempId: 401, sort: 'orderPrice', grid: false }, 'POST /api/shop/product/searchProductListByKeyName',
    { json: { tempId: 401, grid: false, page: 1, pageSize: 10, orderPrice: 'desc' } }],
  listGoodsDistributionAction: [{ sort: 'orderUpTime', grid: false }, 'POST /api/shop/product/searchProductListByKeyName',
    { json: { page: 1, pageSize: 10, defaultPartake: 1, orderUpTime: 'desc', grid: false } }],
  activityInternalAction: [{ actType: 13, actId: [31] }, 'POST /api/shop/product/getUserGroupProductList', { json: { actType: 13, page: 1, pageSize: 15, actId: [31] } }],
  getHotKeyNameListAction: [{ querySize: 8 }, 'GET /api/shop/getHotKeyNameList/8'],
  getActivitiesIdsAction: [{ actType: 11 }, 'GET /api/shop/getUserGroupActs/11'],
  getActivityDetailAction: [{ id: 7 }, 'GET /api/shop/getMarketDetail/7'],
  getProductDetail: [{ prodId: 8 }, 'GET /api/shop/getProductDetail?prodId=8'],
  // Content
  tabBarDesignAction: [undefined, 'GET /api/shop/getShopPage/2/1'],
  pageConfigAction: [{ path: '/pages/index/index' }, 'POST /pageconfig/getConfig', { form: { pageCode: '/pages/index/index', oemId: '100001' } }],
  uploadFile: [{ base64: 'a' }, 'POST /app/fileUpload/uploadFileToAliOSS', { json: { base64: 'a' } }],
  downLoadImgAction: [undefined, 'POST /api/login/h5DownLoadConfig', { form: tenant }],
  popupAction: [{ place: '3' }, 'GET /api/popup/getPopup/3'],
  getStoreSwipeAction: [undefined, 'GET /api/content/advertiseList/1/0/10007/1'],
  getStoreHomeAdAction: [undefined, 'GET /api/content/advertiseList/1/0/10007/2'],
  getCategoryAdAction: [undefined, 'GET /api/content/advertiseList/1/0/10007/3'],
  getSearchAdAction: [undefined, 'GET /api/content/advertiseList/1/0/10007/4'],
  advertisingImageAction: [undefined, 'GET /api/content/advertiseList/0/0/10007/2'],
  appAdvertiseListAction: [undefined, 'POST /content/app/getAdvertiseList', { envelope: { advertiseType: 0, naviPage: 6, showPos: 3 } }],
  articleListByIdAction: [{ ids: [3, 5, 8], componentId: 'w1' }, 'GET /api/content/trendList/3,5,8'],
  articleListByTypeAction: [{ trendType: 2 }, 'GET /api/content/trendList/1/10/2?oemId='],
  articleDetailAction: [{ id: 3 }, 'GET /api/content/contentDetail/3/TREND'],
  registerProtocolAction: [undefined, 'GET /api/content/agreement'],
  wxShareInfoAction: [{ url: 'https://a.example/?b=1' }, 'POST /api/wechat/wxShareInfo', { form: { url: 'https://a.example/?b=1' } }],
  qvAddUserSelectionAction: [{ prodId: 8 }, 'POST /api/selection/addUserSelection', { form: { prodId: '8' } }],
  qvRemoveUserSelectionAction: [{ prodIds: '8,9' }, 'POST /api/selection/removeUserSelection', { form: { prodIds: '8,9' } }],
  qvSelectionListAction: [undefined, 'POST /api/selection/selectionList', { form: { page: '1', pageSize: '10' } }],
  qvCheckUserTagAction: [{ tagName: '茶客' }, 'POST /api/selection/checkUserTag', { form: { tagName: '茶客' } }],
  // Cart of the older templates
  cartAction: [undefined, 'GET /api/shop/cartList3'],
  listCartAction: [undefined, 'GET /api/shop/cartList/0/10'],
  delCartOperation: [['12', '45'], 'DELETE /api/shop/cartOperation/12,45'],
  changePromotion: [{ skuId: 45, productId: 8, actId: 7 }, 'POST /api/shop/addCartCheck', { json: { num: 0, skuId: 45, productId: 8, actId: 7, actType: 0, ...view } }],
  cartActCalcPriceAction: [
    { skuList: [{ id: 45, prodId: 8, num: 2, sellPrice: 990 }, { skuId: 46, productId: 9, num: 1, sellPrice: 500, isVipPrice: true, activity: { id: 7, type: { rawType: 11, couponSupported: false } } }] },
    'POST /api/shop/calcPrice',
    { json: { calcList: [
      { isCoupon: '1', isVipRatio: '0', amt: 1980, num: 2, price: 990, productId: 8, skuId: 45 },
      { isCoupon: '0', isVipRatio: '1', amt: 500, num: 1, price: 500, productId: 9, skuId: 46, actList: [{ actId: 7, actType: 11 }] },
    ] } },
  ],
  // Addresses
  listAreaAction: [{ id: 0 }, 'POST /api/shop/getAreaList', { form: { id: '0' } }],
  getAddressList: [undefined, 'GET /api/shop/addressList/0/30'],
  getDefaultAddressAction: [undefined, 'GET /api/shop/getDefaultAddress'],
  getRealNameInfoAction: [undefined, 'POST /api/shop/getIdentity'],
  setRealNameInfoAction: [{ name: '小山', cardNo: '1' }, 'POST /api/shop/setIdentity', { form: { name: '小山', cardNo: '1' } }],
  // Orders
  listStoreOrderAction: [{ status: -1, isComment: -1, deliveryStatus: -1 }, 'GET /api/shop/orderList/-1/-1/-1/1/10'],
  updateOrderStatusAction: [{ id: 5, type: '2' }, 'PUT /api/shop/orderStatus/2/5'],
  orderStatusNumAction: [undefined, 'GET /api/shop/orderStatusNum'],
  applyOrderPayAction: [{ ids: '5,6' }, 'POST /api/shop/orderPay', { json: { ids: '5,6' } }],
  orderExpressDetailAction: [{ orderId: 5 }, 'GET /api/shop/orderExpress/5'],
  groupOrderInfoAction: [{ orderId: 5 }, 'GET /api/groupShop/groupOrderInfo/5'],
  groupOrderListAction: [undefined, 'GET /api/groupShop/groupShopOrderList/1/10'],
  applyInvoiceVerifyAction: [{ orderId: 5 }, 'GET /api/invoice/applyOrderInvoiceVerify/5'],
  applyOrderInvoiceAction: [{ orderId: 5, titleType: 1, invoiceTitle: '山野', taxNo: undefined }, 'POST /api/invoice/applyOrderInvoice', { form: { orderId: '5', titleType: '1', invoiceTitle: '山野' } }],
  getInvoiceDetailAction: [{ orderId: 5 }, 'GET /api/invoice/getOrderInvoice/5'],
  // After-sale
  listOrderServiceAction: [undefined, 'GET /api/shop/orderServiceList/1/10'],
  serviceDetailAction: [{ orderProductId: 7 }, 'POST /api/shop/serviceDetailByProdId', { form: { orderProductId: '7' } }],
  afterSaleServiceDetailAction: [{ orderServiceId: 7 }, 'POST /api/shop/serviceDetail', { form: { orderServiceId: '7' } }],
  applyOrderServiceAction: [application, 'POST /api/shop/addOrderService', { json: application }],
  updateOrderServiceAction: [application, 'POST /api/shop/updOrderService', { json: application }],
  cancelServiceAction: [{ orderServiceId: 7, userName: '小山' }, 'POST /api/shop/cancelService', { form: { orderServiceId: '7', userName: '小山' } }],
  userSaveDeliveryAction: [{ orderServiceId: 7, expressNo: 'SF1', expressName: '顺丰', mobile: '1', deliveryPrice: 0 }, 'POST /api/shop/userSaveDelivery',
    { form: { orderServiceId: '7', expressNo: 'SF1', expressName: '顺丰', mobile: '1', deliveryPrice: '0' } }],
  submitPickUpAction: [{ orderServiceId: 7, sendStartTime: '9:00' }, 'POST /api/shop/sumbitPickUp', { json: { orderServiceId: 7, sendStartTime: '9:00' } }],
  cancelSendProdAction: [{ orderServiceId: 7, userName: '小山' }, 'POST /api/shop/cancelSendProd', { form: { orderServiceId: '7', userName: '小山' } }],
  returnProdInfoAction: [{ orderServiceId: 7 }, 'GET /api/shop/returnProdInfo/7'],
  orderNegotiationHistoryAction: [{ orderServiceId: 7 }, 'POST /api/shop/orderServiceLogList', { form: { orderServiceId: '7' } }],
  // Coupons
  getStoreCouponListAction: [undefined, 'POST /api/market/coupon/getReceiveListV2', { json: { page: 0, pageSize: 200 } }],
  getReceiveCouponListByIdAction: [{ componentId: 'w1' }, 'POST /api/market/coupon/getReceiveListV2', { json: { ids: null, page: 1, pageSize: 10, oemId: '' } }],
  getStoreCouponAction: [{ sendId: 5 }, 'GET /api/market/coupon/getCoupon/5?couponCode='],
  getStoreCouponSelfAction: [{ status: 0 }, 'GET /api/market/coupon/getSelfList/0/10/0'],
  getStoreExchangeCodeSelfAction: [{ status: 0 }, 'GET /api/market/coupon/exchangeCodeList/1/10/0'],
  giveCouponAction: [{ coupons: [3], mobile: '13800138000' }, 'POST /api/market/coupon/giveCoupon', { json: { coupons: [3], mobile: '13800138000' } }],
  shareCouponAction: [{ ucId: 3 }, 'POST /api/market/coupon/shareCoupon/3'],
  getStoreCouponPopupListAction: [undefined, 'GET /api/market/coupon/getPopupList/10007'],
  cancelExchangeCodeAction: [{ code: 'A1' }, 'POST /api/market/coupon/cancelExchangeCode/A1'],
  // Points
  pointsAction: [undefined, 'GET /api/point/base/'],
  homeListAction: [undefined, 'GET /api/point/homeList/'],
  jobAction: [undefined, 'GET /api/point/job/'],
  createAction: [{ jobId: 7 }, 'POST /api/point/creat/7'],
  receiveAction: [{ jobId: 7 }, 'POST /api/point/receive/7'],
  // Appointments
  appointCheckGoodsOrderActions: [{ formType: 1, pvId: 'own' }, 'POST /api/appoint/checkGoodsAppointOrder', { json: { formType: 1, pvId: 'own' } }],
  appointSaveGoodsAppointActions: [{ formType: 1, pvId: 'own' }, 'POST /api/appoint/saveGoodsAppointOrder', { json: { formType: 1, ...view } }],
  fetchAppointPage: [8, 'GET /api/appoint/getAppointPage/8'],
  setReminder: [{ appointInfoId: 8 }, 'GET /api/appoint/setAppointNotice?appointInfoId=8'],
  appointConfigActions: [{ appointId: 8 }, 'GET /api/appoint/getAppointConfig/8'],
  getSellerConfigActions: [{ appointId: 8, saleroomId: 2 }, 'GET /api/appoint/getSellerConfig/8/2'],
  appointSaveAppointActions: [{ appointConfigId: 8 }, 'POST /api/appoint/saveAppointOrder', { json: { appointConfigId: 8 } }],
  appointOrderActions: [{ appointId: 8 }, 'GET /api/appoint/getAppointOrder/8'],
  appointCancelActions: [{ orderId: 8 }, 'GET /api/appoint/cancelAppointOrder/8'],
  // Cashier
  getCashierOrderInfoAction: [{ orderNo: 'U1', payTypes: '5,6', scene: 1001 }, 'POST /api/unifiedOrder/getUnifiedPayOrder/U1', { form: { payTypes: '5,6', scene: '1001' } }],
  getCashierThirdPayUrlAction: [{ orderId: 'U1', payType: '6', paySuccessUrl: '/done' }, 'POST /api/unifiedOrder/createOrder', { form: { orderId: 'U1', payType: '6', paySuccessUrl: '/done' } }],
  getCashierSmsCodeAction: [undefined, 'GET /api/unifiedOrder/sendUserAccountPaySms'],
  cashierApplyPayAction: [{ payType: '1', busOrderId: 'U1', smsCode: '1' }, 'POST /api/unifiedOrder/configPay', { json: { payType: '1', busOrderId: 'U1', smsCode: '1' } }],
  underCashierSendMsgAction: [{ orderId: 'Q1', type: 'store', msg: '{}' }, 'POST /api/payment/msgNotify', { form: { orderId: 'Q1', type: 'store', msg: '{}' } }],
  underCashierWaitMsgAction: [{ orderId: 'Q1', type: 'store' }, 'POST /api/payment/waitMsgNotify', { form: { orderId: 'Q1', type: 'store' } }],
  saveOfflinePayCodeAction: [{ payAmt: 100, source: 2 }, 'POST /api/offlinePay/saveOfflinePayQrcode', { json: { payAmt: 100, source: 2 } }],
  saveOfflinePayOrderAction: [{ qrcodeId: 'Q1', source: 0 }, 'POST /api/offlinePay/saveOfflinePayOrder', { json: { qrcodeId: 'Q1', source: 0 } }],
  getQrcodeAction: [{ qrcodeId: 'Q1' }, 'GET /api/offlinePay/getQrcode/Q1'],
  saveUnifiedPayOrderAction: [{ qrcodeId: 'Q1' }, 'POST /api/offlinePay/saveUnifiedPayOrder?qrcodeId=Q1'],
  sendPayCodeAction: [{ userId: 7, appCode: '1' }, 'POST /api/payment/sendUserPaySms', { form: { userId: '7', appCode: '1' } }],
  createPayOrderAction: [{ orderId: 'U1', payType: '6', paySuccessUrl: '/done' }, 'POST /api/payment/createPayOrder', { form: { orderId: 'U1', payType: '6', paySuccessUrl: '/done' } }],
  confirmPayAction: [{ userId: 7, orderId: 'U1', payType: '1', appCode: '1', param: '123456' }, 'POST /api/payment/confirmPay', { form: { userId: '7', orderId: 'U1', payType: '1', appCode: '1', param: '123456' } }],
  offlinePaymentAction: [undefined, 'GET /offlinePayment/getOfflinePaymentConfiguration'],
  createWxAppOrderAction: [{ orderId: 'U1', wxAppId: 'wx1', jumpType: 1 }, 'POST /api/payment/createWechatAppOrder', { form: { orderId: 'U1', wxAppId: 'wx1', mergePay: '0' } }],
  createZfbAppOrderAction: [{ orderId: 'U1', jumpType: 1 }, 'POST /api/payment/createZfbAppOrder', { form: { orderId: 'U1' } }],
  createCloudPayAction: [{ orderId: 'U1', jumpType: 1 }, 'POST /api/payment/createUnionpayAppOrder', { form: { orderId: 'U1' } }],
  // Wallet
  getMerchantAccountInfoAction: [undefined, 'POST /merchantAccount/app/getMerchantAccountInf', { envelope: {} }],
  getOemAuthListAction: [undefined, 'POST /oem/app/getOemAuthList', { envelope: {} }],
  getMerchantProfitInfo: [undefined, 'POST /merchantAccount/app/getMerchantAccountProfitInf', { envelope: {} }],
  getAccountListAction: [{ accountType: 3, changeAmtType: 1, page: 2 }, 'POST /userAccount/app/getAccountList', { envelope: { accountType: 3, changeAmtType: 1, pageNum: 2, pageSize: 10 } }],
  getRechargeListAction: [{ accountType: 3 }, 'POST /userAccount/app/getRechargeList', { envelope: { accountType: 3, pageNum: 1, pageSize: 10 } }],
  getAccountCashListAction: [undefined, 'POST /merchantAccount/app/getAccountCashList', { envelope: { pageNum: 1, pageSize: 10 } }],
  getCashRechargeListAction: [undefined, 'POST /userAccountRecharge/app/getCashRechargeProductList', { envelope: {} }],
  getVirtualRechargeListAction: [undefined, 'POST /userAccountRecharge/app/getVirtualRechargeProductList', { envelope: {} }],
  createRechargeOrderAction: [{ oemProductId: 4 }, 'POST /userAccountRecharge/app/createRechargeOrder', { envelope: { oemProductId: 4 } }],
  createVirtualOrderAction: [{ oemProductId: 4 }, 'POST /userAccountRecharge/app/createVirtualRechargeOrder', { envelope: { oemProductId: 4 } }],
  bindCardListAction: [{ cardType: '' }, 'POST /bindBank/app/getBindBankList', { envelope: { cardType: '' } }],
  cashierBankCardSetAction: [{ bankId: 12 }, 'POST /bindBank/app/cashierBankCardSet', { envelope: { bankId: 12 } }],
  unBindBankAction: [{ bankId: 12 }, 'POST /bindBank/app/unBindBank', { envelope: { bankId: 12 } }],
  bindCardBankInfoAction: [{ cardNo: '6222' }, 'POST /bindBank/app/getBankInf', { envelope: { cardNo: '6222' } }],
  sendBindBankSmsAction: [{ userMobile: '138' }, 'POST /bindBank/app/sendBindBankSms', { envelope: { userMobile: '138' } }],
  bindCreditCardAction: [{ cardNo: '6222', extData: { a: 1 } }, 'POST /bindBank/app/bindDebitCard', { envelope: { cardNo: '6222', extData: { a: 1 } } }],
  bindAliPaySendBindSmsAction: [{ userMobile: '138' }, 'POST /bindZfb/app/sendBindSms', { envelope: { userMobile: '138' } }],
  merchantRelationCountAction: [undefined, 'POST /merchant/app/getMerchantRelationCountInf', { envelope: {} }],
  merchantRecommendListAction: [{ type: 1 }, 'POST /merchant/app/getMerchantRecommendList', { envelope: { type: 1, pageNum: 1, pageSize: 10 } }],
  sendInvitationAuthSmsAction: [{ userMobile: '138' }, 'POST /merchant/app/sendInvitationAuthSms', { envelope: { userMobile: '138', appVersion: '1.0.3' } }],
  // Login
  loginCheckAction: [{ userMobile: '138' }, 'POST /api/login/loginCheckMap', { form: { ...tenant, userMobile: '138', details: '1000011' } }],
  sendSmsAction: [{ userMobile: '138', smsType: 12 }, 'POST /api/login/sendSms', { form: { ...tenant, userMobile: '138', smsType: '12' } }],
  loginMobileAction: [{ userMobile: '138', smsCode: '' }, 'POST /api/login/loginMobileAndRegiste', { form: { ...tenant, userMobile: '138', channelCode: '', smsCode: '' } }],
  loginPasswordAction: [{ userMobile: '138', userPwd: 'demo' }, 'POST /login/app/login', { envelope: { userMobile: '138', userPwd: 'demo' } }],
  bindUserMobileAction: [{ userMobile: '138', smsCode: '1' }, 'POST /api/login/bindUserMobile', { form: { userMobile: '138', smsCode: '1' } }],
  logoutAction: [undefined, 'POST /api/login/logout'],
  thirdLoginAction: [chatAccount, 'POST /login/app/loginThird', { envelope: { thirdId: 'o', unionId: 'u', type: '1' } }],
  thirdPartyLoginBindAction: [{ ...chatAccount, userMobile: '138', smsCode: '1' }, 'POST /login/app/registThird',
    { envelope: { userMobile: '138', smsCode: '1', thirdId: 'o', thirdName: '小山', thirdSex: 1, thirdUrl: '', unionId: 'u', type: '1' } }],
  loginAction: [{ ...tenant, userMobile: '138', userPwd: 'demo' }, 'POST /api/login/login', { form: { ...tenant, userMobile: '138', userPwd: 'demo' } }],
  setPwdAction: [{ ...tenant, userMobile: '138', userPwd: 'demo', smsCode: '1' }, 'POST /api/login/loginSetPwd', { form: { ...tenant, userMobile: '138', userPwd: 'demo', smsCode: '1' } }],
  sendRegisterSmsAction: [{ ...tenant, userMobile: '138' }, 'POST /api/login/sendRegistSms', { form: { ...tenant, userMobile: '138' } }],
  sendPwdSmsAction: [{ ...tenant, userMobile: '138' }, 'POST /api/login/sendResetPwdSms', { form: { ...tenant, userMobile: '138' } }],
  resetPwdAction: [{ ...tenant, userMobile: '138', smsCode: '1', userPwd: 'demo' }, 'POST /api/login/resetPwd', { form: { ...tenant, userMobile: '138', smsCode: '1', userPwd: 'demo' } }],
  trueRegisterAction: [{ userMobile: '138', registWay: '3', recommendUserMobile: '', userPwd: '', secretCode: 's' }, 'POST /api/login/trueRegist',
    { form: { oemId: '100001', userMobile: '138', registWay: '3', recommendUserMobile: '', userPwd: '', secretCode: 's', channelCode: '', details: '1000011' } }],
  getUserInfoBySecretCodeAction: [{ secretCode: 's' }, 'POST /api/login/getUserInfBySecretCode', { form: { secretCode: 's', ...tenant, details: '1000011' } }],
  skipRegisterAction: [{ secretCode: 's' }, 'POST /api/login/trueRegist4ThirdId', { form: { secretCode: 's', details: '1000011', channelCode: '' } }],
  registerThirdAction: [{ userMobile: '138', smsCode: '1', secretCode: 's' }, 'POST /api/login/bindUserMobile4SecretCode',
    { form: { oemId: '100001', userMobile: '138', smsCode: '1', secretCode: 's', channelCode: '', details: '1000011' } }],
  anonymousLoginAction: [undefined, 'POST /api/login/anonymousLogin'],
  deleteUserThirdLoginAction: [undefined, 'POST /api/login/deleteUserThirdLogin', { form: { type: '1', details: '1000011' } }],
  // Account
  usercenterContactusAction: [undefined, 'POST /userCenter/app/contactus', { envelope: {} }],
  resetLoginPasswordSmsAction: [{ userMobile: '138' }, 'POST /login/app/sendResetPwdSms', { envelope: { userMobile: '138' } }],
  resetLoginPasswordAction: [{ userMobile: '138', userPwd: 'demo', smsCode: '1' }, 'POST /login/app/resetPwd', { envelope: { userMobile: '138', userPwd: 'demo', smsCode: '1' } }],
  updateLoginPasswordAction: [{ oldPwd: 'a', newPwd: 'b' }, 'POST /login/app/updateLoginPassword', { envelope: { oldPwd: 'a', newPwd: 'b' } }],
  registerAction: [{ mobileNo: '138', passWord: 'demo' }, 'POST /api/login/h5RegisterUser', { form: { mobileNo: '138', passWord: 'demo' } }],
  registerSmsAction: [{ mobileNo: '138' }, 'POST /api/login/h5SendRegistSms', { form: { mobileNo: '138' } }],
  registerConfigAction: [{ appPlatform: 2 }, 'POST /api/login/h5RegistConfig', { form: { appPlatform: '2' } }],
  getRegisterConfigAction: [{ invite: 7 }, 'POST /inviteRegister/api/getRegisterConfig', { form: { invite: '7' } }],
  bindPushClientIdAction: [{ clientId: 'c' }, 'POST /api/login/bindUserClientId', { form: { clientId: 'c' } }],
  appUpdateVersionAction: [{ appVersion: '0.1' }, 'POST /login/app/updataApp', { envelope: { appVersion: '0.1' } }],
  getQrcodeImageAction: [{ scene: 's', pageUrl: 'p' }, 'POST /userCenter/app/getQRCodeImage', { envelope: { scene: 's', pageUrl: 'p' } }],
  // Levels
  getUserLevelListAction: [undefined, 'POST /userCenter/app/getOemUserLevelList', { envelope: {} }],
  merchantUserLevelInfoAction: [{ levelCode: 'A' }, 'POST /userCenter/app/getMerchantUserLevelInfo', { envelope: { levelCode: 'A' } }],
  oemUserLevelOrderAction: [{ oemProductId: 4, toLevelCode: 'A' }, 'POST /oemUserLevelOrder/api/createOemUserLevelOrder', { form: { oemProductId: '4', toLevelCode: 'A' } }],
  applicationOrderAction: [{ levelCode: 'A' }, 'POST /api/onlineApplication/saveOnlineApplicationOrder', { envelope: { levelCode: 'A' } }],
  buyUserLevelOrderAction: [{ toLevelCode: 'A', month: 12 }, 'POST /oemUserLevelOrder/api/createOemUserLevelOrderV2', { form: { toLevelCode: 'A', month: '12' } }],
  membersAccumulationAction: [{ type: '1' }, 'GET /membershipValue/cumulationValue/?type=1'],
  membersLevelInfoAction: [undefined, 'GET /membershipValue/levelInfo'],
  membersLogListAction: [undefined, 'GET /membershipValue/logList/1/10'],
}

type Calls = Record<string, (payload?: unknown) => Promise<unknown>>
const files = import.meta.glob<Calls>(['./{store,features}/**/*.ts', './builder/api.ts', './app/splashAdvert.ts', '!./**/*.test.ts', '!./features/*/index.ts'], { eager: true })
const exported = Object.fromEntries(Object.values(files).flatMap(file => Object.entries(file)))

const fetched = vi.fn(async (_url: string, _init: RequestInit) => new Response('{"REP_BODY":{"RSPCOD":"000000","RSPMSG":"","sellerId":"17","data":{}}}'))

function carried({ method, headers, body }: RequestInit) {
  if (method === 'GET' || !body || body === '{}') return undefined
  if ((headers as Record<string, string>)['content-type'] === 'application/json') return { json: JSON.parse(body as string) }
  const form = Object.fromEntries(new URLSearchParams(body as string))
  if (!form.REQ_MESSAGE) return { form }
  const caller = identity()
  const own = Object.entries(JSON.parse(form.REQ_MESSAGE).REQ_BODY).filter(([name, value]) => caller[name] !== value)
  return { envelope: Object.fromEntries(own) }
}

beforeEach(async () => {
  vi.stubGlobal('fetch', fetched)
  // What pages share of earlier answers goes with the login.
  logOut()
  await logIn({ token: 't', merchantId: '7' })
  await sellerId()
  fetched.mockClear()
})

test('older templates have their goods elsewhere and know no keyword links', async () => {
  vi.resetModules()
  vi.doMock('@/tenant/template', () => ({ has: () => false }))
  const { storeGoodsSearchAction } = await import('./features/catalogue/search')
  await storeGoodsSearchAction({ keyword: '茶' })
  const [url, { body }] = fetched.mock.calls[0]!
  expect(url).toContain('/api/shop/searchProductListByKeyName?')
  expect(JSON.parse(body as string)).toEqual({ keyName: '茶', page: 1, pageSize: 10, ...view })
})

test('every call is tried', () => {
  expect(Object.keys(exported).filter(name => rows.has(exported[name]) && !(name in calls))).toEqual([])
})

test.each(Object.entries(calls))('%s', async (name, [payload, address, body]) => {
  // What counts is what went out; some calls need more of an answer than they get here.
  await exported[name]!(payload).catch(failure => { if (failure instanceof Error) throw failure })
  const [url, init] = fetched.mock.calls[0]!
  const [path] = url.split('/ve-dero-vevevo-zadoda')[1]!.split(/[?&]markingTime(?:Two)?=\d+/)
  expect(`${init.method} ${path}`).toBe(address)
  expect(carried(init)).toEqual(body)
})

const answerNext = (fields: object) => fetched.mockResolvedValueOnce(new Response(JSON.stringify({ REP_BODY: { RSPCOD: '000000', ...fields } })))

test('a task that is done shows so in the list of tasks', async () => {
  answerNext({ list: [{ id: 6, hasDoTime: 0 }, { id: 7, hasDoTime: 0 }] })
  await jobAction()
  answerNext({ isOver: 1 })
  await createAction({ jobId: 7 })
  expect(jobAction.entry().data!.list).toEqual([{ id: 6, hasDoTime: 0 }, { id: 7, hasDoTime: 1, isOver: 1, canReceiveTime: 1 }])
})

test.each<[string, () => Promise<object>, object, object]>([
  ['the terms of an activity', () => getActivityDetailAction({ id: 7 }), { actType: 11, name: '', act11Vo: { name: '满减' } }, { actType: 11, name: '满减' }],
  ['the prices of levels, where they can be read', membersLevelInfoAction,
    { levelList: [{ sellList: '[{"month":1}]' }, { sellList: '' }] }, { levelList: [{ sellList: [{ month: 1 }] }, { sellList: [] }] }],
  ['the steps of a negotiation', () => orderNegotiationHistoryAction({ orderServiceId: 7 }),
    { list: [{ opType: 1, opParam: '{"reason":"破了"}' }] }, { list: [{ opType: 1, opParam: { reason: '破了' } }] }],
  ['the activities of goods', () => activityInternalAction({ actType: 13 }),
    { page: 1, actIds: [31], list: [{ actList: '[{"actId":30},{"actId":31}]' }, { actList: '?' }] },
    { page: 1, list: [{ actList: [{ actId: 31 }] }, { actList: [] }] }],
])('pages need not unpack %s', async (_, ask, sentBack, expected) => {
  answerNext(sentBack)
  expect(await ask()).toEqual(expected)
})
