/*
 * Drives the crediting of sharers through app events, with the gateway's `request` and login
 * replaced, and reads the calls that went out. `creditSharers` is set up once; each test starts as
 * a guest with empty storage, emits "sharedBy" and "shopperChanged", and gives the unawaited
 * reports time to finish before it looks.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { request } from '@/gateway'
import { appEvents } from '@/lib/events'
import { appKey, storage } from '@/platform/storage'
import { creditSharers, getStorageRelation } from './relation'

/**
 * `vi.mock` is lifted above the imports, so the login that its factory uses must be hoisted too.
 */
const login = vi.hoisted(() => ({ merchantId: '' }))
vi.mock('@/gateway', async importActual => ({ ...await importActual<object>(), session: login, isLoggedIn: () => !!login.merchantId, request: vi.fn() }))

/**
 * A failure without a `code` counts as unheard, so the sharing stays queued.
 */
const lost = { ok: false, message: '' }
/**
 * Gives each call as sharer>shopper>goods, such as "5>9>88", and so relies on the order in which
 * `createRelation` writes its fields.
 */
const reports = () => vi.mocked(request).mock.calls.map(([, options]) => (options as { data: object }).data).map(data => Object.values(data).join('>'))
const settled = () => new Promise(resolve => setTimeout(resolve, 20))

creditSharers()

beforeEach(() => {
  storage.clear()
  login.merchantId = ''
  vi.mocked(request).mockReset().mockResolvedValue({})
})

test('a guest’s sharers are credited after the login, each sharing once', async () => {
  const goods = { shareUserId: '5', productId: '88' }
  for (const sharing of [goods, goods, { shareUserId: '6' }]) appEvents.emit('sharedBy', sharing)
  expect(request).not.toHaveBeenCalled()
  expect(getStorageRelation()).toEqual({ shareUserId: '6' })

  login.merchantId = '9$'
  vi.mocked(request).mockRejectedValueOnce(lost)
  appEvents.emit('shopperChanged')
  await settled()
  // The last one says that nobody else brought them.
  expect(reports()).toEqual(['5>9>88', '6>9>0', '0>9>0'])
  expect(getStorageRelation()).toEqual({})

  appEvents.emit('shopperChanged')
  await settled()
  // Only the sharing that failed is named again; 6 was heard and has left the queue.
  expect(reports()).toEqual(['5>9>88', '6>9>0', '0>9>0', '5>9>88', '0>9>0'])
})

test.each([
  ['failed', lost],
  ['came with a login that had run out', { ...lost, code: '900101', loginNeeded: true }],
])('a member’s sharer is credited at once, and again after the next login when that %s', async (_, failure) => {
  login.merchantId = '9'
  vi.mocked(request).mockRejectedValueOnce(failure)
  appEvents.emit('sharedBy', { shareUserId: '5' })
  await settled()
  expect(getStorageRelation()).toEqual({ shareUserId: '5' })
  appEvents.emit('shopperChanged')
  await settled()
  expect(reports()).toEqual(['5>9>0', '5>9>0', '0>9>0'])
})

test('all sharers are named at once, and wait for the next login while no answer has come', async () => {
  for (const shareUserId of ['5', '6']) appEvents.emit('sharedBy', { shareUserId })
  login.merchantId = '9'
  // These calls never settle, so all three go out only if none waits for another.
  vi.mocked(request).mockReturnValue(new Promise(() => {}))
  appEvents.emit('shopperChanged')
  await settled()
  expect(reports()).toEqual(['5>9>0', '6>9>0', '0>9>0'])
  expect(storage.get(appKey('KX_recommend_info'))).toHaveLength(2)
})
