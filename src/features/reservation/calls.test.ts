/*
 * Compares calls with the requests they make: `fetchStanding` sends its data as given, while
 * `reserve` spreads the visit fields last, so their `pvId` replaces the caller's own.
 */
import { vi } from 'vitest'
import { tryCalls } from '@/gateway/tryCalls'
import { fetchStanding, reserve, setReminder } from './api'

// The module's other exports stay real.
vi.mock('@/statistics', async original => ({ ...await original<object>(), visitFields: () => ({ pvId: 'view' }) }))

const here = { isHere: () => true, confirm: async () => true }

tryCalls([
  [() => fetchStanding({ formType: 1, pvId: 'own' } as never), 'POST /api/appoint/checkGoodsAppointOrder', { json: { formType: 1, pvId: 'own' } }],
  [() => reserve(here, { formType: 1, pvId: 'own' } as never), 'POST /api/appoint/saveGoodsAppointOrder', { json: { formType: 1, pvId: 'view' } }],
  [() => setReminder(8), 'GET /api/appoint/setAppointNotice?appointInfoId=8'],
])
