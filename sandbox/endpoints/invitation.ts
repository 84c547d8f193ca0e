/*
 * Registers a new member who follows a friend's invitation and gives the pages around it their
 * settings. The mobile is checked when the message is requested, and the code when the member is
 * added.
 */
import type { Endpoints } from '../call'
import { checkSms } from '../members'
import { Refusal } from '../protocol'

/** Registration through a friend's invitation. */
export default {
  'POST /api/login/h5SendRegistSms': ({ shop, data }) => {
    if (shop.members.byMobile(data.mobileNo)) throw new Refusal('200000', '该手机号已注册')
  },
  'POST /api/login/h5RegisterUser': ({ shop, data }) => {
    // Stands before add, so a code on which it throws leaves no new member behind. An unknown
    // inviter is no obstacle: superiorUser just stays undefined.
    checkSms(data.smsCode)
    shop.members.add({ mobile: data.mobileNo, password: data.passWord, superiorUser: shop.members.byId(data.tId)?.nickname })
  },
  'POST /merchant/app/sendInvitationAuthSms': () => {},
  'POST /api/login/h5RegistConfig': ({ headers }) => ({ appFileUrl: `http://${headers.host}/appdown/`, kefuTel: '400-800-1234' }),
  // One of the demo's two brands is orange.
  'POST /inviteRegister/api/getRegisterConfig': ({ headers }) => headers.oemid === '100002'
    ? { RegClass: 'orange', BgPic: '/static/invite/background.png' }
    : { RegClass: '', BgPic: '/static/invite/background-green.png' },
} satisfies Endpoints
