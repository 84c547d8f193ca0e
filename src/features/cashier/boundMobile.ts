import { watch } from 'vue'
import type { Here } from '@/kit/here'
import { toast } from '@/platform/toast'
import { useUser } from '@/store/user'

/** Codes go to the shopper's own phone. Who has none on record is led to where it is bound. */
export function useBoundMobile(here: Here) {
  const user = useUser()
  watch(() => user.storeUserInfo, ({ userId, merchantMobile }) => {
    if (!userId || merchantMobile) return
    toast('检测到您未绑定手机号，请先前往绑定')
    setTimeout(() => here.redirect('/pages/belong-to-mine/bindMobile'))
  }, { immediate: true })
}
