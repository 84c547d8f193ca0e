import { DOUBLE_TAP } from '@/lib/touch'

/** `v-fresh` is for what comes where something has just been tapped: the second tap of a double one isn't meant for it. */
export const vFresh = {
  mounted({ style }: HTMLElement) {
    style.pointerEvents = 'none'
    setTimeout(() => { style.pointerEvents = '' }, DOUBLE_TAP)
  },
}
