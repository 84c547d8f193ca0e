import { computed, ref } from 'vue'
import { formValidator, isMobile } from '@/lib/validate'
import { checkMobile, type Known } from './login'

export const mobileRules = () => formValidator('手机号').required().phone()

/** Asks what the gateway knows of a number; `refusal` says why it can't be used here, as long as it stands in the form. */
export function useMobileCheck(typed: { mobile: string }, refuse: (known: Known) => string | false) {
  const refused = ref({ mobile: '', message: '' })

  async function check() {
    const { mobile } = typed
    if (!isMobile(mobile)) return
    const known = await checkMobile(mobile)
    refused.value = { mobile, message: refuse(known) || '' }
  }

  return {
    check: () => check().catch(() => {}),
    refusal: computed(() => refused.value.mobile === typed.mobile ? refused.value.message : ''),
  }
}
