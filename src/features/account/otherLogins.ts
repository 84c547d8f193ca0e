import type { LoginRecord } from '@/gateway'
import type { Id } from '@/lib/id'
import { action } from '@/store/action'
import { getStorageRelation } from '@/store/relation'
import { tenant } from '@/tenant/profile'
import { channel, enter } from './login'

// Ways into an account that the gateway knows beside those of the app's own forms.

const { PACK_OEM_ID: oemId, PACK_APP_CODE: appCode } = tenant.profile
const details = appCode

interface Member { oemId: string, appCode: string, userMobile: string }

/** Tells whose number and password these are; nobody is logged in by it. */
export const loginAction = action<Member & { userPwd: string }, LoginRecord>('POST /api/login/login', { guest: true, body: 'form' })
export const setPwdAction = action<Member & { userPwd: string, smsCode: string }>('POST /api/login/loginSetPwd', { guest: true, body: 'form' })

export const sendRegisterSmsAction = action<Member>('POST /api/login/sendRegistSms', { guest: true, body: 'form' })
export const sendPwdSmsAction = action<Member>('POST /api/login/sendResetPwdSms', { guest: true, body: 'form' })

/** For who is logged in, unlike the page for a forgotten password. */
export const resetPwdAction = action<Member & { smsCode: string, userPwd: string }>('POST /api/login/resetPwd', { body: 'form' })

interface Registration {
  userMobile: string
  /** "3" WeChat, "4" QQ, "6" Weibo. */
  registWay: string
  /** Who recommended the shop, if anybody. */
  recommendUserMobile: string
  userPwd: string
  secretCode?: string
}

export const trueRegisterAction = action<Registration, LoginRecord>('POST /api/login/trueRegist', {
  guest: true, body: 'form', after: enter, fill: form => ({ data: { oemId, ...form, channelCode: channel(), details } }),
})

/** A secret code stands for an account of WeChat that a mini program has seen. */
interface Secret { secretCode: string }

export const getUserInfoBySecretCodeAction = action<Secret, LoginRecord>('POST /api/login/getUserInfBySecretCode', {
  guest: true, body: 'form', after: enter, fill: ({ secretCode }) => ({ data: { secretCode, oemId, appCode, details } }),
})

/** Makes an account without a mobile number. */
export const skipRegisterAction = action<Secret, LoginRecord>('POST /api/login/trueRegist4ThirdId', {
  guest: true, body: 'form', after: enter,
  fill: ({ secretCode }) => ({ data: { secretCode, details, channelCode: channel(), tId: getStorageRelation().shareUserId } }),
})

export const registerThirdAction = action<Secret & { userMobile: string, smsCode: string }, LoginRecord>('POST /api/login/bindUserMobile4SecretCode', {
  guest: true, quiet: true, body: 'form', after: enter,
  fill: form => ({ data: { oemId, ...form, channelCode: channel(), tId: getStorageRelation().shareUserId, details } }),
})

/** Makes an account for a guest. */
export const anonymousLoginAction = action<object, { merchantId: Id, token: string }>('POST /api/login/anonymousLogin', { guest: true })

/** Parts the account from WeChat. */
export const deleteUserThirdLoginAction = action('POST /api/login/deleteUserThirdLogin', {
  body: 'form', fill: () => ({ data: { type: 1, details } }),
})
