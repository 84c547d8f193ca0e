/*
 * Checks which endpoint and body each function sends; forms carry text, so the region 0 is
 * expected as "0".
 */
import { tryCalls } from '@/gateway/tryCalls'
import { fetchRegions } from './regions'
import { orderRecharge } from './recharge'
import { askVersions } from './update'

/**
 * Stands in for the page: still open, agreeing to every question and going nowhere.
 */
const here = { isHere: () => true, confirm: async () => true, jumpTo: () => {} }

tryCalls([
  [() => fetchRegions(0), 'POST /api/shop/getAreaList', { form: { id: '0' } }],
  [() => orderRecharge(here, { account: 'virtualIndex', oemProductId: '4' }), 'POST /userAccountRecharge/app/createVirtualRechargeOrder', { envelope: { oemProductId: '4' } }],
  [() => orderRecharge(here, { account: 'walletIndex', oemProductId: '4' }), 'POST /userAccountRecharge/app/createRechargeOrder', { envelope: { oemProductId: '4' } }],
  [() => askVersions('0.1'), 'POST /login/app/updataApp', { envelope: { appVersion: '0.1' } }],
])
