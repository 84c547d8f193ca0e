import { tryCalls } from '@/gateway/tryCalls'
import { fetchAppointPage, getProductDetail, saveUserTrackAction } from './api'

tryCalls([
  [() => saveUserTrackAction({ prodId: 8 }), 'GET /api/shop/saveUserTrack/8'],
  [() => getProductDetail({ prodId: 8 }), 'GET /api/shop/getProductDetail?prodId=8'],
  [() => fetchAppointPage(8), 'GET /api/appoint/getAppointPage/8'],
])
