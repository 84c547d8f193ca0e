import { deployment, getEnv } from '@/tenant/profile'
import { session } from './session'

const env = getEnv()

/** The fields that every call carries in its HTTP header. */
export function postHeader(): Record<string, string> {
  const merchantId = session.merchantId || deployment.DEFAULT_MERCHANT_ID
  return {
    tkSource: 'APP',
    terminalType: '1',
    token: session.token || deployment.DEFAULT_GUEST_TOKEN,
    merchantId,
    userId: merchantId,
    tabBarId: env.PACK_TABBARID!,
    appCode: env.PACK_APP_CODE!,
    oemId: env.PACK_OEM_ID!,
    sourceVersion: env.SOURCE_VERSION!,
  }
}
