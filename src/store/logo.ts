/*
 * Asks for the logo with the tenant's two profile values, through `sharedAnswer`, with an empty
 * `logoImg` as the shape.
 */
import { EVERYBODY, request } from '@/gateway'
import { tenant } from '@/tenant/profile'
import { sharedAnswer } from './sharedAnswer'

const { PACK_OEM_ID: oemId, PACK_APP_CODE: appCode } = tenant.profile

/** The tenant's logo. */
export const useLogo = sharedAnswer(() => request('POST /api/login/h5DownLoadConfig', {
  ...EVERYBODY, body: 'form', data: { oemId, appCode }, holds: { logoImg: '' },
}))
