import { guardLogin } from '@/gateway'
import { openUrl } from '@/platform/openUrl'
import { toast } from '@/platform/toast'
import { useUser } from '@/store/user'

/** Brings the shopper to the shop's customer service. */
export const launchServer = () => guardLogin(() => {
  const { kefuTel } = useUser().storeUserInfo
  if (kefuTel) openUrl(`tel:${kefuTel}`)
  else toast('暂无客服联系方式~')
})
