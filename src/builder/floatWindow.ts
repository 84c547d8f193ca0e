import { action } from '@/store/action'
import { has } from '@/tenant/template'
import type { FloatButton, FloatRecord } from './format'
import { PLATFORM_CODE } from './specialPages'

const floatWindowAction = action<object, { page?: FloatRecord }>('GET /api/shop/getFloatWindow/{platform}', {
  entry: 'floatWin', guest: true, fill: () => ({ params: { platform: PLATFORM_CODE } }),
})

/** The merchant's floating buttons, the same ones all over the app. */
export const floatRecord = () => floatWindowAction.entry().data?.page

/** Asks until there has been an answer, and then no more while the app runs. */
export function loadFloatWindow() {
  const { busy, data } = floatWindowAction.entry()
  if (has('floatWindow') && !busy && !data) void floatWindowAction()
}

/** What there is beside the open column: the buttons in sight while it is closed, and what opens it or a panel of all. */
export function arrange(buttons: FloatButton[], main: boolean) {
  const alone = buttons.filter(button => button.alone).slice(0, 4)
  return { alone, hasMain: main && buttons.length > 1 && alone.length < buttons.length, hasPanel: buttons.length > 4 }
}
