/*
 * Follows a shopper's way to the goods: from the address to an entry, from there to the credit for
 * whoever led them, and on to the question put to the gateway. The template version decides which
 * channels are kept and which fields are asked, so it is set before the calls that depend on it.
 */
import { beforeEach, expect, it } from 'vitest'
import { logIn, logOut } from '@/gateway'
import { appEvents } from '@/lib/events'
import { storage } from '@/platform/storage'
import { tenant } from '@/tenant/profile'
import { creditPage } from './credit'
import { GOODS_PAGE, goodsCall, questionOf, readEntry } from './entry'

// The last row shows that an empty name gives way to the next one, `suid` to `U`, while the text
// "0" counts as a value and isn't replaced by the default "1".
it.each([
  [{ id: '5', shareUserId: '86', actId: '7', room_id: '3' }, { prodId: 5, shareUserId: '86', actId: 7, roomId: '3', selectAct: '1' }],
  [{ G: '5', U: '86', A: '7', R: '3', C: 'c1' }, { prodId: 5, shareUserId: '86', actId: 7, roomId: '3', channel: 'c1' }],
  [{ scene: encodeURIComponent('G=5&A=7&U=86') }, { prodId: 5, shareUserId: '86', actId: 7 }],
  [{ id: '5', suid: '', U: '86', isFromnItegral: 'true', selectAct: '0' }, { shareUserId: '86', byPoints: true, selectAct: '0' }],
])('reads how the shopper came by %j', (query, entry) => {
  expect(readEntry(query)).toMatchObject(entry)
})

/**
 * The listener stays for all tests and holds this very array, which is why it is emptied in place
 * rather than replaced.
 */
const sharers: string[] = []
appEvents.on('sharedBy', ({ shareUserId }) => sharers.push(shareUserId))
beforeEach(() => {
  tenant.profile.SOURCE_VERSION = '1.4.4'
  logOut()
  sharers.length = 0
})

// A guest's channel is kept either way, but with a printed code it displaces the person. For a
// member under this version the channel isn't kept, so the person gets the credit.
it.each([
  ['a guest by a link', false, false, ['86'], 'c1'],
  ['a guest by a printed code', false, true, [], 'c1'],
  ['a member by a printed code', true, true, ['86'], undefined],
])('credits who led %s', async (_, isMember, isCode, credited, channel) => {
  if (isMember) await logIn({ token: 't', merchantId: '1' })
  creditPage({ path: GOODS_PAGE, query: isCode ? { scene: 'id=5&suid=86&chl=c1' } : { id: '5', suid: '86', chl: 'c1' } })
  expect([sharers, storage.get('channel')]).toEqual([credited, channel])
})

it('credits nobody but the channel of a printed code before 1.3', async () => {
  tenant.profile.SOURCE_VERSION = '1.2.8'
  await logIn({ token: 't', merchantId: '1' })
  const query = { scene: 'id=5&suid=86&chl=c1' }
  creditPage({ path: GOODS_PAGE, query })
  // With the sharer dropped, the question falls back on the member's own id, here "1".
  expect([sharers, storage.get('channel'), questionOf(readEntry(query)).shareUserId]).toEqual([[], 'c1', '1'])
})

it.each([
  ['1.3.1', 'actId clientType shareMerchantId'],
  ['1.3.5', 'actId clientType roomId shareMerchantId'],
  ['1.4.4', 'actId clientType requestId roomId scene selectAct shareMerchantId'],
] as const)('asks for goods as template %s does', (version, fields) => {
  tenant.profile.SOURCE_VERSION = version
  // Field names are compared, not values: `actId` is undefined here and still counts as a key.
  // Sorting frees the check from the order in which they are spread.
  expect(Object.keys(goodsCall({ prodId: 5 }).query).sort().join(' ')).toBe(fields)
})
