/*
 * Checks the method, path and envelope of the adverts' request.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { fetchAdverts } from './splashAdvert'

tryCalls([
  [() => fetchAdverts(), 'POST /content/app/getAdvertiseList', { envelope: { advertiseType: 0, naviPage: 6, showPos: 3 } }],
])
