/*
 * Fetches regions anew at each call, while the logo goes through `sharedAnswer`.
 */
import { EVERYBODY, request } from '@/gateway'
import type { Id } from '@/lib/id'
import { tenant } from '@/tenant/profile'
import { sharedAnswer } from './sharedAnswer'

/** The regions within one; 0 is the whole country. */
export const fetchRegions = async (id: Id) => (await request('POST /api/shop/getAreaList', {
  ...EVERYBODY, body: 'form', data: { id }, holds: { list: [{ id: 0, name: '' }] },
})).list

/**
 * Read once when the module loads, and renamed to the field names that the request's body uses.
 */
const { PACK_OEM_ID: oemId, PACK_APP_CODE: appCode } = tenant.profile

/** The tenant's logo. */
export const useLogo = sharedAnswer(() => request('POST /api/login/h5DownLoadConfig', {
  ...EVERYBODY, body: 'form', data: { oemId, appCode }, holds: { logoImg: '' },
}))
