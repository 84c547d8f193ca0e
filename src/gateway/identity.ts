import { app, getDeviceUuid, os } from '@/platform/device'
import { tenant } from '@/tenant/profile'
import { caller } from './caller'

const env = tenant.profile

const build = {
  oemId: env.PACK_OEM_ID,
  appCode: env.PACK_APP_CODE,
  sysType: os === 'android' ? '1' : '2',
  sysName: os,
  get appVersion() { return app.version },
  tkSource: 'APP',
  sourceVersion: env.SOURCE_VERSION,
}

/** Who is calling, as form envelopes and reports tell it. A guest has no token and no ids. */
export function identity({ token, sellerId, ...who } = caller): Record<string, string> {
  const merchantId = who.merchantId.replace('$', '')
  const fields = { ...build, token, userId: merchantId, merchantId, sellerId }
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value))
}

/** Who is calling, as the HTTP header of every call tells it. */
export function postHeader(who = caller): Record<string, string> {
  const merchantId = who.merchantId || tenant.deployment.DEFAULT_MERCHANT_ID
  return {
    ...build,
    terminalType: '1',
    token: who.token || tenant.deployment.DEFAULT_GUEST_TOKEN,
    merchantId,
    userId: merchantId,
    tabBarId: env.PACK_TABBARID,
    deviceId: getDeviceUuid(),
  }
}
