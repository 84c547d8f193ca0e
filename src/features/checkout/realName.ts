import { personal } from '@/lib/personal'
import { action } from '@/store/action'
import { useOemConfig } from '@/store/oemConfig'

/** The name as on the ID card, which customs want to know; empty until the gateway has told it. */
const realName = personal(() => '')

interface Identity { name?: string, cardNo?: string }

export const getRealNameInfoAction = action<object, { info?: Identity }>('POST /api/shop/getIdentity', {
  quiet: true, after: ({ info }) => { realName.value = info?.name ?? '' },
})

export const setRealNameInfoAction = action<Required<Identity>>('POST /api/shop/setIdentity', { body: 'form' })

/** Whether this shop may take the shopper's order: what comes from abroad is cleared under a known name. */
export async function isNameKnown(): Promise<boolean> {
  if (!useOemConfig().storeOemConfig.isHaitao || realName.value) return true
  try {
    return !!(await getRealNameInfoAction()).info?.name
  } catch {
    return false
  }
}
