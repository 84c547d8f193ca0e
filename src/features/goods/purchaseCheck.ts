import { handleMultiRoleLink } from '@/builder/links'
import { isLoggedIn } from '@/gateway'
import type { Here } from '@/kit/here'
import { appEvents } from '@/lib/events'
import type { Id } from '@/lib/id'
import { lacksRole, useUser } from '@/store/user'
import { tenant } from '@/tenant/profile'
import { has } from '@/tenant/template'
import { checkBuyer } from './api'

function certificationText() {
  if (!has('buyerRoles')) return '购买药品需先进行企业认证'
  return tenant.deployment.sellsToMerchants
    ? `您正在浏览${tenant.deployment.COMPANY_NAME}商家版，须补充商家信息认证方可下单。`
    : '您正在浏览的是个人消费页面，您选中的是企业采购需求，请尽快前往补充信息认证。'
}

/** Whether this shopper may buy the goods. Who may not yet is led to what is missing: the login, a buyer's role, a certification. */
export async function mayBuy(here: Here, prodId: Id): Promise<boolean> {
  if (!isLoggedIn()) {
    appEvents.emit('toLogin')
    return false
  }
  if (has('buyerRoles') && lacksRole(useUser().storeUserInfo)) {
    here.jumpTo('/pages/login/login?isHasBind=1')
    return false
  }
  const { type, jumpUrl } = await checkBuyer(prodId)
  if (!has('purchaseRefusals')) return true
  if (type === 2 && await here.confirm({ message: certificationText(), confirmButtonText: '去认证' })) here.go(() => handleMultiRoleLink(jumpUrl))
  return type === 0
}
