import { identity } from '@/gateway'
import { confirm } from '@/kit/dialog'
import { jumpTo } from '@/navigation'
import { toast } from '@/platform/toast'
import { useOemConfig } from '@/store/oemConfig'
import { useUser } from '@/store/user'
import { bindExclusiveRight, unbindExclusiveRight, type Guide } from './api'

const tell = (message: string) => confirm({ title: '提示', message, showConfirmButton: false, cancelButtonText: '关闭' })

/** The member whom a scanned code names; codes of other kinds name none. */
export function memberInCode(text: string) {
  const pairs = (text.split('?')[1] ?? '').split('&').map(pair => pair.split('='))
  return pairs.find(([name]) => name === 'UID')?.[1]
}

/** The shopper's own record knows their guide; the user centre shows who has one. */
function leave(message: string) {
  toast(message)
  void useUser().record.load()
  jumpTo('/pages/user-defined/user-center')
}

/** Binds a guide once the shopper has said yes. */
export async function confirmGuide({ userId, userNickname, userMobile }: Guide) {
  if (!await confirm({ title: '提示', message: `是否确定将专属导购员：${userNickname}（${userMobile}）添加为您的专属导购` })) return
  await bindExclusiveRight(userId)
  leave('绑定成功')
}

/** Takes a guide that was found by `keyword`. Some shops want to know of the shopper's child first. */
export async function chooseGuide(guide: Guide | undefined, keyword: string) {
  if (!guide?.userId) return tell('该用户不是专属导购员')
  if ([identity().merchantId, useUser().storeUserInfo.userId].includes(String(guide.userId))) return tell('无法添加本人为专属导购员')
  if (useOemConfig().storeOemConfig.isShowExclusiveInfo) return jumpTo(`/pages/distribution-sale/baby-info?keyword=${encodeURIComponent(keyword)}`)
  await confirmGuide(guide)
}

export async function dismissGuide({ userNickname, userMobile }: Guide) {
  if (!await confirm({ title: '提示', message: `确定要将您的专属导购员：${userNickname}（${userMobile}）解除绑定吗？解除后需重新绑定哦~` })) return
  await unbindExclusiveRight()
  leave('解绑成功')
}
