import { createApp } from 'vue'
import { giveConsent } from '@/platform/device'
import Consent from './Consent.vue'

/** Asks the shopper before the shop itself begins. */
export function askConsent(start: () => void) {
  const question = createApp(Consent, {
    onAgree() {
      giveConsent()
      question.unmount()
      start()
    },
  })
  question.mount('#app')
}
