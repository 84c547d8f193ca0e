import { caller, checkSms, loginRecord } from '../members'
import { Refusal, type Endpoints } from '../protocol'

/** Every way into an account. */
export default {
  'POST /api/login/sendSms': () => {},
  'POST /api/login/loginMobileAndRegiste': ({ shop, data }) => {
    checkSms(data.smsCode)
    return loginRecord(shop.members.byMobile(data.userMobile) ?? shop.members.add({ mobile: data.userMobile }))
  },
  'POST /login/app/login': ({ shop, data }) => {
    const member = shop.members.byMobile(data.userMobile)
    if (!member || member.password !== data.userPwd) throw new Refusal('200003', '账号或密码错误')
    return loginRecord(member)
  },
  'POST /api/login/logout': () => {},
  'POST /api/login/bindUserClientId': () => {},

  'POST /api/login/loginCheckMap': ({ shop, data }) => {
    const member = shop.members.byMobile(data.userMobile)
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
    member.thirdIds[data.type] = data.thirdId
    return loginRecord(member)
  },
  'POST /login/app/trueRegist': ({ shop, data }) => {
    const type = { 3: '1', 4: '2', 6: '3' }[data.registWay as string]!
    return loginRecord(shop.members.add({ mobile: data.userMobile, thirdIds: { [type]: data.thirdId }, nickname: data.thirdName, head: data.thirdUrl }))
  },

  'POST /login/app/sendResetPwdSms': ({ shop, data }) => {
    if (!shop.members.byMobile(data.userMobile)) throw new Refusal('200005', '该手机号还没有注册')
  },
  'POST /login/app/resetPwd': ({ shop, data }) => {
    const member = shop.members.byMobile(data.userMobile)
    if (!member) throw new Refusal('200005', '该手机号还没有注册')
    checkSms(data.smsCode)
    member.password = data.userPwd
  },
  'POST /login/app/updateLoginPassword': call => {
    const member = caller(call)
    if (member.password !== call.data.oldPwd) throw new Refusal('200006', '旧密码不正确')
    member.password = call.data.newPwd
  },
} satisfies Endpoints
