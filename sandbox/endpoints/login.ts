/*
 * Maps the login, registration and password requests onto the shop's member store. Handlers find a
 * member by mobile or by third-party id, throw a Refusal with its code when the lookup fails, and
 * answer a successful login or registration with loginRecord of the member. Passwords and
 * third-party ids are written straight onto the member found, so later requests see them. Routes
 * with an empty body just acknowledge the call.
 */
import { caller, type Call, type Endpoints } from '../call'
import { checkSms, loginRecord } from '../members'
import { DEFAULT_GUEST, Refusal } from '../protocol'

/**
 * The key in thirdIds under which the secretCode of a request is kept and looked up.
 */
const WECHAT = '1'

/**
 * Refuses an unknown mobile itself, so callers get a member without checking. The two routes that
 * send a reset code call it for that refusal alone and drop the result.
 */
function known({ shop, data }: Call) {
  const member = shop.members.byMobile(data.userMobile)
  if (!member) throw new Refusal('200005', '该手机号还没有注册')
  return member
}

function logIn({ shop, data }: Call) {
  const member = shop.members.byMobile(data.userMobile)
  // An unknown number and a wrong password share one refusal, so the answer doesn't tell which it
  // was.
  if (!member || member.password !== data.userPwd) throw new Refusal('200003', '账号或密码错误')
  return loginRecord(member)
}

function setPassword(call: Call) {
  // The member is looked up before the code is checked, so an unregistered number is reported as
  // such whatever code came with it.
  const member = known(call)
  checkSms(call.data.smsCode)
  member.password = call.data.userPwd
}

/** The account of who came by the shop's mini program. */
function bySecret({ shop, data }: Call) {
  const member = shop.members.byThird(WECHAT, data.secretCode)
  if (!member) throw new Refusal('200004', 'zc')
  return member
}

/** Every way into an account. */
export default {
  'POST /api/login/sendSms': () => {},
  'POST /api/login/loginMobileAndRegiste': ({ shop, data }) => {
    checkSms(data.smsCode)
    // An unknown mobile is registered on the spot instead of being refused.
    return loginRecord(shop.members.byMobile(data.userMobile) ?? shop.members.add({ mobile: data.userMobile }))
  },
  'POST /login/app/login': logIn,
  'POST /api/login/login': logIn,
  'POST /api/login/anonymousLogin': () => DEFAULT_GUEST,
  'POST /api/login/logout': () => {},
  'POST /api/login/bindUserClientId': () => {},

  'POST /api/login/loginCheckMap': ({ shop, data }) => {
    const member = shop.members.byMobile(data.userMobile)
    // thirdIds[1] is the same entry as thirdIds[WECHAT], because object keys are strings.
    return { isreg: member ? 1 : 0, isthird: member?.thirdIds[1] ? 1 : 0, ispwd: member?.password ? 1 : 0 }
  },

  'POST /login/app/loginThird': ({ shop, data }) => {
    const member = shop.members.byThird(data.type, data.thirdId)
    if (!member) throw new Refusal('200004', 'zc')
    return loginRecord(member)
  },
  'POST /login/app/registThird': ({ shop, data }) => {
    checkSms(data.smsCode)
    const member = shop.members.byMobile(data.userMobile)
    if (!member) throw new Refusal('900106', 'zc')
    // Adds the id for this type, or replaces the one the member had; ids of other types stay.
    member.thirdIds[data.type] = data.thirdId
    return loginRecord(member)
  },
  'POST /login/app/trueRegist': ({ shop, data }) => {
    // Turns registWay into the key for thirdIds: way 4, for example, files thirdId under '2'.
    const type = { 3: '1', 4: '2', 6: '3' }[data.registWay as string]!
    return loginRecord(shop.members.add({ mobile: data.userMobile, thirdIds: { [type]: data.thirdId }, nickname: data.thirdName, head: data.thirdUrl }))
  },

  'POST /api/login/sendRegistSms': ({ shop, data }) => {
    if (shop.members.byMobile(data.userMobile)) throw new Refusal('200007', '该手机号已注册')
  },
  'POST /api/login/trueRegist': ({ shop, data }) => {
    if (shop.members.byMobile(data.userMobile)) throw new Refusal('200007', '该手机号已注册')
    return loginRecord(shop.members.add({ mobile: data.userMobile, password: data.userPwd, thirdIds: { [WECHAT]: data.secretCode } }))
  },

  'POST /api/login/getUserInfBySecretCode': call => loginRecord(bySecret(call)),
  'POST /api/login/trueRegist4ThirdId': ({ shop, data }) => loginRecord(shop.members.add({ thirdIds: { [WECHAT]: data.secretCode } })),
  'POST /api/login/bindUserMobile4SecretCode': call => {
    if (call.data.smsCode) checkSms(call.data.smsCode)
    // Object.assign changes the member that was found and returns that same object, so the record
    // already carries the new mobile.
    return loginRecord(Object.assign(bySecret(call), { mobile: call.data.userMobile }))
  },
  'POST /api/login/deleteUserThirdLogin': call => { delete caller(call).thirdIds[WECHAT] },

  'POST /login/app/sendResetPwdSms': call => void known(call),
  'POST /api/login/sendResetPwdSms': call => void known(call),
  'POST /login/app/resetPwd': setPassword,
  'POST /api/login/resetPwd': setPassword,
  'POST /api/login/loginSetPwd': setPassword,
  'POST /login/app/updateLoginPassword': call => {
    const member = caller(call)
    if (member.password !== call.data.oldPwd) throw new Refusal('200006', '旧密码不正确')
    member.password = call.data.newPwd
  },
} satisfies Endpoints
