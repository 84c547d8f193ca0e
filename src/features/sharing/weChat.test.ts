/*
 * Runs `shareToWeChat` against a mocked platform and a faked gateway reply, and compares the
 * message that reaches `share`. The mini program's id in the shop settings decides between a card
 * and a link.
 */
import { expect, test, vi } from 'vitest'
import { share } from '@/platform/share'
import { useOemConfig } from '@/store/oemConfig'
import { shareToWeChat } from './weChat'

vi.mock('@/platform/share', () => ({ canShare: true, share: vi.fn(async () => true) }))
vi.mock('@/platform/openUrl', () => ({ isInstalled: async () => true }))

const path = '/pages/gift-card/giving-card?id=5'

test.each([
  ['a card of the mini program', 'gh_1', { kind: 'miniProgram', miniProgram: { id: 'gh_1', path } }],
  ['a link, where there is no mini program', '', { kind: 'web', href: expect.stringContaining(`#${path}`) }],
  ['a link, where the settings don’t name one', undefined, { kind: 'web' }],
])('a gift goes to a friend as %s', async (_, componentAppId, message) => {
  const shopConfig = { componentAppId, sellerLogo: 'https://shop.example/logo.png' }
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify({ REP_BODY: { RSPCOD: '000000', data: { shopConfig } } })))
  // Loaded for each row, because `shareToWeChat` itself loads the settings only while they aren't
  // known and could otherwise go by an earlier row's id.
  await useOemConfig().load()
  expect(await shareToWeChat({ title: '送你一张礼品卡', path }, { asCard: true })).toBe(true)
  expect(vi.mocked(share).mock.lastCall![0]).toMatchObject(message)
})
