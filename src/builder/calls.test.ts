/*
 * Checks what the builder's calls send and how an answer is unpacked.
 */
import { expect, test, vi } from 'vitest'
import { tryCalls } from '@/gateway/tryCalls'
import { fetchPageConfig, fetchTabBarDesign } from './api'

tryCalls([
  [() => fetchPageConfig('/pages/index/index'), 'POST /pageconfig/getConfig', { form: { pageCode: '/pages/index/index', oemId: '100001' } }],
])

test('the tab bar comes as a text within a text', async () => {
  // `tabBar` is encoded twice, as a text within the text of `page`; the number 7 must come out as
  // '7'.
  const page = JSON.stringify({ tabBar: JSON.stringify({ list: [1] }), tabBarId: 7 })
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify({ REP_BODY: { RSPCOD: '000000', page } })))
  expect(await fetchTabBarDesign()).toEqual({ tabBar: { list: [1] }, tabBarId: '7' })
})
