import { expect, test, vi } from 'vitest'
import { appEvents } from '@/lib/events'
import { shownToast } from '@/platform/toast'
import { sellerId } from './seller'

test('who waits for the shop\'s id gets it once the network is back', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const fetched = vi.fn().mockRejectedValueOnce(new TypeError('offline'))
    .mockImplementation(async () => new Response(JSON.stringify({ REP_BODY: { RSPCOD: '000000', sellerId: 17 } })))
  vi.stubGlobal('fetch', fetched)
  const hadProblem = vi.fn()
  const waiting = sellerId(hadProblem)
  await vi.waitFor(() => expect(hadProblem).toHaveBeenCalledOnce())
  expect(shownToast.value).toBe('网络请求失败')
  appEvents.emit('network-change', { isConnected: true, networkType: 'wifi' })
  expect(await waiting).toBe('17')
  expect(await sellerId()).toBe('17')
  expect(fetched).toHaveBeenCalledTimes(2)
})
