import { appKey, storage } from '@/platform/storage'
import { tenant } from '@/tenant/profile'

/** What the phone has stored for this tenant's app, as a text. */
export function restore(name: string) {
  const value = storage.get(appKey(name))
  return value && value !== 'undefined' ? String(value) : ''
}

export const OEM = `${tenant.profile.PACK_OEM_ID}_`

export interface Caller { token: string, merchantId: string, sellerId: string }

/** For whom the gateway is called. Only the session changes it. */
export const caller: Caller = {
  /** Both are empty for a guest. The merchant id may end in "$", as the gateway gave it. */
  token: restore('KX_token'),
  merchantId: restore('KX_merchantId'),
  /** The tenant's shop; empty until the gateway has told it. */
  sellerId: restore('KX_oemSellerId').startsWith(OEM) ? restore('KX_sellerId') : '',
}

/** The same phone without its login. */
export const guest = (): Caller => ({ ...caller, token: '', merchantId: '' })
