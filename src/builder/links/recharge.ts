import { guardLogin } from '@/gateway'
import { hereOnTop } from '@/kit/here'
import { hideLoading, showLoading } from '@/platform/toast'
import { orderRecharge } from '@/store/recharge'

/** Orders a stored-value product and opens the cashier for it. */
export const rechargeByLink = (oemProductId: string) => guardLogin(() => {
  const here = hereOnTop()
  showLoading('请稍后')
  return here.run(() => orderRecharge(here, { account: 'virtualIndex', oemProductId })).finally(hideLoading)
})
