/*
 * Reads and updates the calling member's own profile, WeChat link and children. Changes are
 * written directly onto the member object, and the login and detail routes rename its fields to
 * those the client expects. The WeChat routes all use one fixed OPEN_ID: saveUserThirdLogin stores
 * it under thirdIds[1], and smallAppGetUserInfo then finds that member by it and reports status
 * '2' instead of '1'.
 */
import QRCode from 'qrcode'
import { caller, type Endpoints } from '../call'
import { checkSms, loginRecord } from '../members'
import { levelOf } from '../seed/levels'

/** The shopper's WeChat account. */
const OPEN_ID = 'openid-of-the-demo'

/** What members see and change of themselves. */
export default {
  'GET /userCenter/api/userLoginInf': call => {
    const member = caller(call)
    // Fields a member may lack get a fallback, so the client receives '0', 0 or an empty string
    // instead of a missing key. Having an identity is enough for merchantPersonPassStatus '3'. The
    // fields after the spread win over those of the same name in loginRecord.
    return {
      ...loginRecord(member),
      userName: member.nickname,
      merchantLevel: levelOf(member.growth).levelCode,
      merchantLevelName: levelOf(member.growth).levelName,
      userLeveType: member.userLeveType ?? '0',
      userCardno: `6288${member.merchantId}`,
      distributionUserType: member.agent ?? 0,
      exclusiveUserId: member.guide ?? '',
      isCommunityAuthor: 1,
      superiorUser: member.superiorUser ?? '',
      merchantName: member.identity?.name ?? '',
      merchantIdcard: member.identity?.number ?? '',
      merchantPersonPassStatus: member.identity ? '3' : '0',
      kefuTel: '400-800-1234',
    }
  },
  'POST /userCenter/app/getQRCodeImage': async ({ data }) => ({ merchantQrCode: await QRCode.toDataURL(data.pageUrl, { width: 750, margin: 3 }) }),
  'POST /api/login/bindUserType': call => { caller(call).isBusinessUser = Number(call.data.userType) },
  'POST /api/login/bindUserMobile': call => {
    // Comes before the change, so a refused code leaves the old mobile in place.
    checkSms(call.data.smsCode)
    caller(call).mobile = call.data.userMobile
  },

  'POST /api/login/getUserDetail': call => {
    const { userId, mobile, nickname, head, thirdIds, sex, birthday, address } = caller(call)
    return {
      userId, userMobile: mobile, userNickname: nickname, merchantHead: head, thirdId: thirdIds[1] ?? '',
      userSex: sex, userBirthday: birthday, userBirthdayFixed: 0, merchantAddress: address,
    }
  },
  'POST /login/app/updateUserDetail': call => {
    const member = caller(call)
    // The defaults keep the present value of a field the request leaves out. They apply to
    // undefined only, so an empty string or null that is sent does overwrite.
    const { userNickname = member.nickname, userSex = member.sex, userBirthday = member.birthday } = call.data
    Object.assign(member, { nickname: userNickname, sex: userSex, birthday: userBirthday })
  },
  'POST /merchant/app/merchantHeadUpdate': call => { caller(call).head = call.data.headUrl },
  'POST /merchant/app/editMerchantAddress': call => { caller(call).address = call.data.merchantAddress },
  'POST /api/distributionUser/dissolution': call => { caller(call).superiorUser = undefined },
  'POST /userCenter/api/removeUser': call => { call.shop.members.remove(caller(call)) },

  'POST /api/wechat/smallAppLogin': () => ({ userSessionCode: 'session-of-the-demo', openid: OPEN_ID }),
  'POST /api/wechat/smallAppGetUserInfo': ({ shop }) => ({ userLoginInf: { secretCode: OPEN_ID, status: shop.members.byThird('1', OPEN_ID) ? '2' : '1' } }),
  'POST /api/wechat/smallAppDecryptData': () => ({ userLoginInf: { phoneNumber: '13800138000' } }),
  'POST /api/wechat/saveUserThirdLogin': call => { caller(call).thirdIds[1] = OPEN_ID },

  'POST /api/exclusiveUser/getBabyList': call => ({ list: caller(call).children }),
  'POST /api/exclusiveUser/saveBaby': call => {
    const { children } = caller(call)
    // Compared as strings, since new children get a string id. A match is updated in place, and
    // without one a child is added whose id is the current time.
    const known = children.find(child => child.babyId === String(call.data.babyId))
    if (known) Object.assign(known, call.data)
    else children.push({ ...call.data, babyId: String(Date.now()) })
  },
  'POST /api/exclusiveUser/deleteBaby': call => {
    const member = caller(call)
    // Replaces the list with one lacking that child; an unknown id removes nothing.
    member.children = member.children.filter(child => child.babyId !== String(call.data.babyId))
  },
} satisfies Endpoints
