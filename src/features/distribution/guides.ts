import { identity, request } from '@/gateway'
import type { Here } from '@/kit/here'
import { maybe, type Held } from '@/lib/shape'
import { toast } from '@/platform/toast'
import { useOemConfig } from '@/store/oemConfig'
import { useUser } from '@/store/user'

const account = { userId: '', userNickname: '', userMobile: '', merchantHead: '' }
export interface Guide extends Held<typeof account> {}

const card = { img: '', name: '', mobile: '', weixin: '', remark: '' }
export interface GuideCard extends Held<typeof card> {}

/** An exclusive guide's account, and the card that they write themselves. There is none about who is no guide. */
const guide = { data: maybe(account), info: maybe(card) }
export interface GuideAnswer extends Held<typeof guide> {}

export const fetchGuide = (userId: string) =>
  request('GET /api/distributionUser/getDistributionUserInfoByUserId/{userId}', { params: { userId }, holds: guide })

export const fetchOwnCard = () => fetchGuide(identity().merchantId ?? '')
export const saveCard = (data: GuideCard) => request('POST /api/exclusiveUser/saveExclusiveInfo', { data })

/** The guide with a mobile number, if there is one. */
export async function findGuide(mobile: string) {
  const { data } = await request('GET /api/distributionUser/getDistributionUserInfoByMobile/{mobile}', { params: { mobile }, holds: guide })
  return data?.userId ? data : undefined
}

/** The member whom a scanned code names; codes of other kinds name none. */
export function memberInCode(text: string) {
  const pairs = (text.split('?')[1] ?? '').split('&').map(pair => pair.split('='))
  return pairs.find(([name]) => name === 'UID')?.[1]
}

const tell = (here: Here, message: string) =>
  here.confirm({ title: '提示', message, showConfirmButton: false, cancelButtonText: '关闭' })

/** The shopper's own record knows their guide; the user centre shows who has one. */
function leave(here: Here, message: string) {
  toast(message)
  void useUser().record.load()
  here.jumpTo('/pages/user-defined/user-center')
}

/** Binds a guide once the shopper has said yes. */
export async function confirmGuide(here: Here, { userId, userNickname, userMobile }: Guide) {
  if (!await here.confirm({ title: '提示', message: `是否确定将专属导购员：${userNickname}（${userMobile}）添加为您的专属导购` })) return
  await request('GET /api/distributionUser/bindExclusiveRight/{userId}', { params: { userId } })
  leave(here, '绑定成功')
}

/** Takes a guide that was found by `keyword`. Some shops want to know of the shopper's child first. */
export async function chooseGuide(here: Here, guide: Guide | undefined, keyword: string) {
  if (!guide?.userId) return tell(here, '该用户不是专属导购员')
  if ([identity().merchantId, useUser().storeUserInfo.userId].includes(guide.userId)) return tell(here, '无法添加本人为专属导购员')
  if (useOemConfig().storeOemConfig.isShowExclusiveInfo) return here.jumpTo(`/pages/distribution-sale/baby-info?keyword=${encodeURIComponent(keyword)}`)
  await confirmGuide(here, guide)
}

export async function dismissGuide(here: Here, { userNickname, userMobile }: Guide) {
  if (!await here.confirm({ title: '提示', message: `确定要将您的专属导购员：${userNickname}（${userMobile}）解除绑定吗？解除后需重新绑定哦~` })) return
  await request('GET /api/distributionUser/unbindExclusiveRight')
  leave(here, '解绑成功')
}
