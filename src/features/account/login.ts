import { logIn, type Failure, type LoginRecord } from '@/gateway'
import type { ChatUser } from '@/platform/plugins'
import { storage } from '@/platform/storage'
import { action } from '@/store/action'
import { getStorageRelation } from '@/store/relation'
import { useUser } from '@/store/user'
import { tenant } from '@/tenant/profile'
import { has } from '@/tenant/template'

const { PACK_OEM_ID: oemId, PACK_APP_CODE: appCode } = tenant.profile

const loadRecord = () => { useUser().getUserInfo().catch(() => {}) }

export function enter(record: LoginRecord) {
  void logIn(record)
  loadRecord()
}

/** The channel that brought the shopper, for templates that count by channels. */
export const channel = (): string | undefined => has('channelCode') ? storage.get('channel') ?? '' : undefined

/** Guests log in, and the form they use says what went wrong. */
const WAY_IN = { guest: true, quiet: true, after: enter } as const

/** What the gateway knows of a number: 1 when it has an account, opens with a WeChat account, has a password. */
export interface Known { isreg: number, isthird: number, ispwd: number }

export const loginCheckAction = action<{ userMobile: string }, Known>('POST /api/login/loginCheckMap', {
  guest: true, body: 'form', fill: ({ userMobile }) => ({ data: { oemId, appCode, userMobile, details: appCode } }),
})

export const SMS_TYPE = { login: 12, bind: 13 } as const

export const sendSmsAction = action<{ userMobile: string, smsType: number }>('POST /api/login/sendSms', {
  guest: true, quiet: true, body: 'form', fill: ({ userMobile, smsType }) => ({ data: { oemId, appCode, userMobile, smsType } }),
})

/** Logs a number in; one without an account gets it by that. */
export const loginMobileAction = action<{ userMobile: string, smsCode: string }, LoginRecord>('POST /api/login/loginMobileAndRegiste', {
  ...WAY_IN, body: 'form',
  fill: ({ userMobile, smsCode }) => ({ data: { oemId, appCode, userMobile, channelCode: channel(), smsCode, tId: getStorageRelation().shareUserId } }),
})

export const loginPasswordAction = action<{ userMobile: string, userPwd: string }, LoginRecord>('POST /login/app/login', {
  ...WAY_IN, body: 'envelope', fill: typed => ({ data: { ...typed, tId: getStorageRelation().shareUserId } }),
})

/** Gives the account that is logged in a number. */
export const bindUserMobileAction = action<{ userMobile: string, smsCode: string }>('POST /api/login/bindUserMobile', {
  quiet: true, body: 'form', after: loadRecord,
})

export const logoutAction = action('POST /api/login/logout')

/** Chat apps as the gateway counts them. */
export const CHAT_APPS = {
  weixin: { thirdType: '1', registWay: '3' },
  qq: { thirdType: '2', registWay: '4' },
} as const

export type ChatAccount = ChatUser & (typeof CHAT_APPS)[keyof typeof CHAT_APPS]

/** The gateway's word for somebody who has no account yet. */
const UNKNOWN = 'zc'
export const isUnknown = (failure: Failure) => failure.message === UNKNOWN

export const thirdLoginAction = action<ChatAccount, LoginRecord>('POST /login/app/loginThird', {
  ...WAY_IN, body: 'envelope',
  fill: ({ openId, unionId, thirdType }) => ({ data: { oemId, appCode, thirdId: openId, unionId, type: thirdType }, expected: UNKNOWN }),
})

const registThird = action<object, LoginRecord>('POST /login/app/registThird', { ...WAY_IN, body: 'envelope', fill: data => ({ data, expected: UNKNOWN }) })
const trueRegist = action<object, LoginRecord>('POST /login/app/trueRegist', { ...WAY_IN, body: 'envelope' })

/** Ties a chat app's account to a number and logs in; a number without an account gets it by that. */
export async function thirdPartyLoginBindAction({ userMobile, smsCode, ...account }: ChatAccount & { userMobile: string, smsCode: string }) {
  const { openId: thirdId, nickName: thirdName, gender: thirdSex, avatarUrl: thirdUrl, unionId, thirdType, registWay } = account
  const profile = { thirdId, thirdName, thirdSex, thirdUrl, unionId }
  try {
    await registThird({ userMobile, smsCode, ...profile, type: thirdType })
  } catch (failure) {
    if (!isUnknown(failure as Failure) && (failure as Failure).code !== '900106') throw failure
    await trueRegist({ userMobile, registWay, recommendUserMobile: '', userPwd: '', ...profile, tId: getStorageRelation().shareUserId })
  }
}
