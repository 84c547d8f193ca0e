import { EVERYBODY, MEMBERS, request, type Failure } from '@/gateway'
import type { ChatUser } from '@/platform/plugins'
import { getPushClientId } from '@/platform/push'
import { storage } from '@/platform/storage'
import { deed } from '@/store/deed'
import { getStorageRelation } from '@/store/relation'
import { useUser, userRecord, type UserInfo } from '@/store/user'
import { tenant } from '@/tenant/profile'
import { has } from '@/tenant/template'
import { bindPushClient } from './api'

const { PACK_OEM_ID: oemId, PACK_APP_CODE: appCode } = tenant.profile

let begun = 0
let entered = 0

/** Takes in who has logged in, wherever they are by now. */
export async function enter(login: Promise<UserInfo>) {
  const own = ++begun
  const shopper = await login
  // Of several logins at once the one counts that was begun last, in whatever order they come.
  if (own < entered) throw { ok: false, message: '' } satisfies Failure
  entered = own
  useUser().enter(shopper)
  getPushClientId().then(bindPushClient).catch(() => {})
}

/** The channel that brought the shopper, for templates that count by channels. */
export const channel = () => has('channelCode') ? storage.get('channel') ?? '' : undefined

/** The form that guests log in with says what went wrong. */
const WAY_IN = { ...EVERYBODY, quiet: true, holds: userRecord } as const

const known = { isreg: 0, isthird: 0, ispwd: 0 }
/** What the gateway knows of a number: 1 when it has an account, opens with a WeChat account, has a password. */
export type Known = typeof known

export const checkMobile = (userMobile: string) => request('POST /api/login/loginCheckMap', {
  ...EVERYBODY, holds: known, body: 'form', data: { oemId, appCode, userMobile, details: appCode },
})

export const SMS_TYPE = { login: 12, bind: 13 } as const

export const sendLoginSms = (userMobile: string, smsType: number) =>
  request('POST /api/login/sendSms', { ...EVERYBODY, quiet: true, body: 'form', data: { oemId, appCode, userMobile, smsType } })

/** Who brought the shopper, as a new account names them. */
export const tId = () => getStorageRelation().shareUserId

/** Logs a number in; one without an account gets it by that. */
export const logInByMobile = (userMobile: string, smsCode: string) => enter(request('POST /api/login/loginMobileAndRegiste', {
  ...WAY_IN, body: 'form', data: { oemId, appCode, userMobile, channelCode: channel(), smsCode, tId: tId() },
}))

export const logInByPassword = (userMobile: string, userPwd: string) =>
  enter(request('POST /login/app/login', { ...WAY_IN, body: 'envelope', data: { userMobile, userPwd, tId: tId() } }))

/** Gives the account that is logged in a number. */
export async function bindMobile(data: { userMobile: string, smsCode: string }) {
  await request('POST /api/login/bindUserMobile', { ...MEMBERS, quiet: true, body: 'form', data })
  void useUser().record.load()
}

export const endLogin = () => request('POST /api/login/logout', MEMBERS)

export const removeUser = deed('removal', (_: { mobile?: string }) => request('POST /userCenter/api/removeUser'), {
  done: '账户注销成功',
  // A login that is refused may merely have run out. A number without an account tells for sure.
  look: async ({ mobile }) => mobile && !(await checkMobile(mobile)).isreg ? {} : undefined,
})

/** Chat apps as the gateway counts them. */
export const CHAT_APPS = {
  weixin: { thirdType: '1', registWay: '3' },
  qq: { thirdType: '2', registWay: '4' },
} as const

export type ChatAccount = ChatUser & (typeof CHAT_APPS)[keyof typeof CHAT_APPS]

/** The gateway's word for somebody who has no account yet. */
const UNKNOWN = 'zc'
export const isUnknown = (failure: Failure) => failure.message === UNKNOWN

const CHAT_WAY_IN = { ...WAY_IN, body: 'envelope', expected: UNKNOWN } as const

export const logInByChat = ({ openId: thirdId, unionId, thirdType: type }: ChatAccount) =>
  enter(request('POST /login/app/loginThird', { ...CHAT_WAY_IN, data: { oemId, appCode, thirdId, unionId, type } }))

/** Ties a chat app's account to a number and logs in; a number without an account gets it by that. */
export async function bindChat({ userMobile, smsCode, ...account }: ChatAccount & { userMobile: string, smsCode: string }) {
  const { openId: thirdId, nickName: thirdName, gender: thirdSex, avatarUrl: thirdUrl, unionId, thirdType: type, registWay } = account
  const profile = { thirdId, thirdName, thirdSex, thirdUrl, unionId }
  try {
    await enter(request('POST /login/app/registThird', { ...CHAT_WAY_IN, data: { userMobile, smsCode, ...profile, type } }))
  } catch (failure) {
    if (!isUnknown(failure as Failure) && (failure as Failure).code !== '900106') throw failure
    await enter(request('POST /login/app/trueRegist', {
      ...WAY_IN, body: 'envelope', data: { userMobile, registWay, recommendUserMobile: '', userPwd: '', ...profile, tId: tId() },
    }))
  }
}
