import { guardLogin } from '@/gateway'
import type { Id } from '@/lib/id'
import { fromHere } from '@/navigation'
import { hideLoading, showLoading, toast } from '@/platform/toast'
import { cashierPage } from '@/store/cashier'
import { createVirtualOrderAction, payOrderOf } from '@/store/calls'

let busy = false

async function order(oemProductId: Id) {
  const here = fromHere()
  if (busy) return
  busy = true
  showLoading('请稍后')
  try {
    const orderNo = payOrderOf(await createVirtualOrderAction({ oemProductId }))
    if (orderNo) here.jumpTo(cashierPage(orderNo, 'virtualIndex'))
    else toast('充值订单创建失败，请稍后重试')
  } catch {
    // The shopper has been told.
  } finally {
    busy = false
    hideLoading()
  }
}

/** Orders a stored-value product and opens the cashier for it. */
export const trigRechange = (productId: Id) => guardLogin(() => order(productId))
