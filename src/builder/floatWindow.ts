import { EVERYBODY, request } from '@/gateway'
import { Link } from '@/lib/link'
import { byName, type Held } from '@/lib/shape'
import { sharedAnswer } from '@/store/sharedAnswer'
import { has } from '@/tenant/template'
import { PLATFORM_CODE } from './specialPages'

/** The names by which merchants choose the pages of the app that show the window. */
export type FloatPage = 'home' | 'goodsList' | 'goodsDetail'

const button = {
  id: '',
  img: '',
  /** What the button does; one without it opens its link. */
  func: '' as 'backTop' | 'distribution' | '',
  enable: false,
  /** Stays in sight while the window is closed. */
  alone: false,
}
export interface FloatButton extends Held<typeof button> {}

const page = {
  values: { main: false, mData: { opImg: '', cloImg: '' }, cList: [button], include: { fixed: ['' as FloatPage] } },
  linkComponent: byName(byName(Link)),
}

/** The merchant's floating buttons, the same ones all over the app. */
export const useFloatWindow = sharedAnswer(async () => {
  if (!has('floatWindow')) return
  return (await request('GET /api/shop/getFloatWindow/{platform}', { ...EVERYBODY, params: { platform: PLATFORM_CODE }, holds: { page } })).page
})

/** What there is beside the open column: the buttons in sight while it is closed, and what opens it or a panel of all. */
export function arrange(buttons: FloatButton[], main: boolean) {
  const alone = buttons.filter(button => button.alone).slice(0, 4)
  return { alone, hasMain: main && buttons.length > 1 && alone.length < buttons.length, hasPanel: buttons.length > 4 }
}
