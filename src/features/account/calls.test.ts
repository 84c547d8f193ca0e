/*
 * Pins the requests behind the account calls of five modules: the method and path, and the fields
 * that go out as a form or in an envelope. Every row is a function that makes the call, the
 * endpoint it must reach and, if there is a body to check, its fields under the name of their
 * packing. The constants above the table are inputs that several rows share, so changing one
 * changes what those rows must expect.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { bindPushClient, drawCode, sendInvitationSms } from './api'
import { fetchCampaign, fetchDownload, registerInvited, sendInvitedSms } from './invitation'
import { bindChat, bindMobile, checkMobile, endLogin, logInByChat, logInByMobile, logInByPassword, sendLoginSms } from './login'
import { checkPassword, fetchSecretCode, fetchWeixinMobile, leaveWeixin, logInBySecretCode, makeGuestAccount, register, registerBySecretCode, registerWithoutMobile, resetPassword, sendPasswordSms, sendRegisterSms, setPassword } from './otherLogins'
import { changePassword, replaceForgotten, sendForgottenSms } from './password'

/**
 * The type and way of registering are those of `CHAT_APPS.weixin`. The rows below show the
 * renaming: `openId` goes out as `thirdId`, `nickName` as `thirdName`, `gender` as `thirdSex`,
 * `avatarUrl` as `thirdUrl` and `thirdType` as `type`.
 */
const chatAccount = { openId: 'o', unionId: 'u', nickName: '小山', gender: 1, avatarUrl: '', thirdType: '1', registWay: '3' } as const
/**
 * Stands in for the page that `registerInvited`, `replaceForgotten` and `changePassword` take as
 * their first argument: the shopper is still on it and says yes to any question.
 */
const here = { isHere: () => true, confirm: async () => true }
const sealed = { encryptedData: 'e', iv: 'i', userSessionCode: 's' }
/**
 * Must equal the codes in the tenant's profile, since most calls read them there. Only the calls
 * that take a `Member` get them from here. The app code also goes out as `details`, hence the
 * literal '1000011' in some rows.
 */
const tenant = { oemId: '100001', appCode: '1000011' }

// Numbers turn into text in a form: `smsType` 12 is expected as '12' and the `type` 1 of
// `leaveWeixin` as '1', while `thirdSex` stays the number 1 in an envelope. An empty `channelCode`
// means that the template counts by channels and none is stored; without such a template
// `channel()` gives undefined. The `appPlatform` '1' holds for any system but iOS. Rows needn't
// name every field: that of `logInByChat` leaves out `oemId` and `appCode`, though the call passes
// both.
tryCalls([
  [() => sendInvitationSms({ userMobile: '138' } as never), 'POST /merchant/app/sendInvitationAuthSms', { envelope: { userMobile: '138', appVersion: '1.0.3' } }],
  [() => checkMobile('138'), 'POST /api/login/loginCheckMap', { form: { ...tenant, userMobile: '138', details: '1000011' } }],
  [() => sendLoginSms('138', 12), 'POST /api/login/sendSms', { form: { ...tenant, userMobile: '138', smsType: '12' } }],
  [() => logInByMobile('138', ''), 'POST /api/login/loginMobileAndRegiste', { form: { ...tenant, userMobile: '138', channelCode: '', smsCode: '' } }],
  [() => logInByPassword('138', 'demo'), 'POST /login/app/login', { envelope: { userMobile: '138', userPwd: 'demo' } }],
  [() => bindMobile({ userMobile: '138', smsCode: '1' }), 'POST /api/login/bindUserMobile', { form: { userMobile: '138', smsCode: '1' } }],
  [() => endLogin(), 'POST /api/login/logout'],
  [() => logInByChat(chatAccount), 'POST /login/app/loginThird', { envelope: { thirdId: 'o', unionId: 'u', type: '1' } }],
  [() => bindChat({ ...chatAccount, userMobile: '138', smsCode: '1' }), 'POST /login/app/registThird',
    { envelope: { userMobile: '138', smsCode: '1', thirdId: 'o', thirdName: '小山', thirdSex: 1, thirdUrl: '', unionId: 'u', type: '1' } }],
  [() => checkPassword({ ...tenant, userMobile: '138', userPwd: 'demo' }), 'POST /api/login/login', { form: { ...tenant, userMobile: '138', userPwd: 'demo' } }],
  [() => setPassword({ ...tenant, userMobile: '138', userPwd: 'demo', smsCode: '1' }), 'POST /api/login/loginSetPwd', { form: { ...tenant, userMobile: '138', userPwd: 'demo', smsCode: '1' } }],
  [() => sendRegisterSms({ ...tenant, userMobile: '138' }), 'POST /api/login/sendRegistSms', { form: { ...tenant, userMobile: '138' } }],
  [() => sendPasswordSms({ ...tenant, userMobile: '138' }), 'POST /api/login/sendResetPwdSms', { form: { ...tenant, userMobile: '138' } }],
  [() => resetPassword({ ...tenant, userMobile: '138', smsCode: '1', userPwd: 'demo' }), 'POST /api/login/resetPwd', { form: { ...tenant, userMobile: '138', smsCode: '1', userPwd: 'demo' } }],
  [() => register({ userMobile: '138', registWay: '3', recommendUserMobile: '', userPwd: '', secretCode: 's' }), 'POST /api/login/trueRegist',
    { form: { oemId: '100001', userMobile: '138', registWay: '3', recommendUserMobile: '', userPwd: '', secretCode: 's', channelCode: '', details: '1000011' } }],
  [() => fetchSecretCode(sealed), 'POST /api/wechat/smallAppGetUserInfo', { form: sealed }],
  [() => fetchWeixinMobile(sealed), 'POST /api/wechat/smallAppDecryptData', { form: sealed }],
  [() => logInBySecretCode('s'), 'POST /api/login/getUserInfBySecretCode', { form: { secretCode: 's', ...tenant, details: '1000011' } }],
  [() => registerWithoutMobile('s'), 'POST /api/login/trueRegist4ThirdId', { form: { secretCode: 's', details: '1000011', channelCode: '' } }],
  [() => registerBySecretCode({ userMobile: '138', smsCode: '1', secretCode: 's' }), 'POST /api/login/bindUserMobile4SecretCode',
    { form: { oemId: '100001', userMobile: '138', smsCode: '1', secretCode: 's', channelCode: '', details: '1000011' } }],
  [() => makeGuestAccount(), 'POST /api/login/anonymousLogin'],
  [() => leaveWeixin(), 'POST /api/login/deleteUserThirdLogin', { form: { type: '1', details: '1000011' } }],
  [() => sendForgottenSms('138'), 'POST /login/app/sendResetPwdSms', { envelope: { userMobile: '138' } }],
  [() => replaceForgotten(here, { userMobile: '138', userPwd: 'demo', smsCode: '1' }), 'POST /login/app/resetPwd', { envelope: { userMobile: '138', userPwd: 'demo', smsCode: '1' } }],
  [() => changePassword(here, { oldPwd: 'a', newPwd: 'b' }), 'POST /login/app/updateLoginPassword', { envelope: { oldPwd: 'a', newPwd: 'b' } }],
  [() => registerInvited(here, { mobileNo: '138', smsCode: '1', passWord: 'demo' }), 'POST /api/login/h5RegisterUser', { form: { ...tenant, mobileNo: '138', smsCode: '1', passWord: 'demo' } }],
  [() => sendInvitedSms('138'), 'POST /api/login/h5SendRegistSms', { form: { ...tenant, mobileNo: '138' } }],
  [() => fetchDownload(), 'POST /api/login/h5RegistConfig', { form: { ...tenant, appPlatform: '1' } }],
  [() => fetchCampaign('7'), 'POST /inviteRegister/api/getRegisterConfig', { form: { invite: '7' } }],
  [() => bindPushClient('c'), 'POST /api/login/bindUserClientId', { form: { clientId: 'c' } }],
  [() => drawCode('p'), 'POST /userCenter/app/getQRCodeImage', { envelope: { authorizerAppid: '', scene: '', pageUrl: 'p' } }],
])
