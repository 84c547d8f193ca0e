import { EVERYBODY, request } from '@/gateway'
import { asIs } from '@/lib/shape'
import { sharedAnswer } from '@/store/sharedAnswer'
import { has } from '@/tenant/template'
import { readSettings, type FloatButton, type FloatRecord } from './format'
import { PLATFORM_CODE } from './specialPages'

/** The merchant's floating buttons, the same ones all over the app. */
export const useFloatWindow = sharedAnswer(async () => {
  if (!has('floatWindow')) return
  const params = { platform: PLATFORM_CODE }
  const { page } = await request('GET /api/shop/getFloatWindow/{platform}', { ...EVERYBODY, params, holds: { page: { values: readSettings, linkComponent: asIs } } })
  return page as FloatRecord
})

/** What there is beside the open column: the buttons in sight while it is closed, and what opens it or a panel of all. */
export function arrange(buttons: FloatButton[], main: boolean) {
  const alone = buttons.filter(button => button.alone).slice(0, 4)
  return { alone, hasMain: main && buttons.length > 1 && alone.length < buttons.length, hasPanel: buttons.length > 4 }
}
