import { MEMBERS, request, type Failure } from '@/gateway'
import { personal } from '@/lib/personal'
import { toast } from '@/platform/toast'
import { useOemConfig } from '@/store/oemConfig'

/** The name as on the ID card, which customs want to know; empty until the gateway has told it. */
const realName = personal(() => '')

export async function fetchIdentity() {
  const { info } = await request('POST /api/shop/getIdentity', { ...MEMBERS, quiet: true, holds: { info: { name: '', cardNo: '' } } })
  realName.value = info.name
  return info
}

export const saveIdentity = (data: { name: string, cardNo: string }) => request('POST /api/shop/setIdentity', { ...MEMBERS, body: 'form', data })

/** Whether this shop may take the shopper's order: what comes from abroad is cleared under a known name. */
export async function isNameKnown(): Promise<boolean> {
  const config = useOemConfig()
  if (!config.isKnown) await config.load()
  if (!config.isKnown) {
    toast('店铺信息没有加载成功，请稍后重试')
    throw { ok: false, message: '' } satisfies Failure
  }
  if (!config.storeOemConfig.isHaitao || realName.value) return true
  return fetchIdentity().then(({ name }) => !!name, () => false)
}
