import { vi } from 'vitest'
import { tryCalls } from '@/gateway/tryCalls'
import { appointCancelActions, appointCheckGoodsOrderActions, appointConfigActions, appointOrderActions, appointSaveAppointActions, appointSaveGoodsAppointActions, getSellerConfigActions, setReminder } from './api'

vi.mock('@/statistics', async original => ({ ...await original<object>(), getStatisticsDate: () => ({ pvId: 'view' }) }))
const view = { pvId: 'view' }

tryCalls([
  [() => appointCheckGoodsOrderActions({ formType: 1, pvId: 'own' } as never), 'POST /api/appoint/checkGoodsAppointOrder', { json: { formType: 1, pvId: 'own' } }],
  [() => appointSaveGoodsAppointActions({ formType: 1, pvId: 'own' } as never), 'POST /api/appoint/saveGoodsAppointOrder', { json: { formType: 1, ...view } }],
  [() => setReminder({ appointInfoId: 8 }), 'GET /api/appoint/setAppointNotice?appointInfoId=8'],
  [() => appointConfigActions({ appointId: 8 }), 'GET /api/appoint/getAppointConfig/8'],
  [() => getSellerConfigActions({ appointId: 8, saleroomId: 2 }), 'GET /api/appoint/getSellerConfig/8/2'],
  [() => appointSaveAppointActions({ appointConfigId: 8 } as never), 'POST /api/appoint/saveAppointOrder', { json: { appointConfigId: 8 } }],
  [() => appointOrderActions({ appointId: 8 }), 'GET /api/appoint/getAppointOrder/8'],
  [() => appointCancelActions({ orderId: 8 }), 'GET /api/appoint/cancelAppointOrder/8'],
])
