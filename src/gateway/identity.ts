import { storage } from '@/platform/storage'
import { deployment, getEnv } from '@/tenant/profile'
import { session } from './session'

const env = getEnv()

const build = {
  oemId: env.PACK_OEM_ID!,
  appCode: env.PACK_APP_CODE!,
  sysType: '1',
  sysName: 'android',
  appVersion: '1.0.0',
  tkSource: 'APP',
  sourceVersion: env.SOURCE_VERSION!,
}

export function deviceId(): string {
  const known = storage.get('deviceId') || storage.get('openId')
  if (known) return known
  const id = crypto.randomUUID()
  storage.set('deviceId', id)
  return id
}

/** Who is calling, as form envelopes and reports tell it. A guest has no token and no ids. */
export function identity(): Record<string, string> {
  const merchantId = session.merchantId.replace('$', '')
  const fields = { ...build, token: session.token, userId: merchantId, merchantId, sellerId: session.sellerId }
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value))
}

/** Who is calling, as the HTTP header of every call tells it. */
export function postHeader(): Record<string, string> {
  const merchantId = session.merchantId || deployment.DEFAULT_MERCHANT_ID
  return {
    ...build,
    terminalType: '1',
    token: session.token || deployment.DEFAULT_GUEST_TOKEN,
    merchantId,
    userId: merchantId,
    tabBarId: env.PACK_TABBARID!,
    deviceId: deviceId(),
  }
}
