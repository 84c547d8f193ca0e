import { beforeEach, expect, test, vi } from 'vitest'
import { appEvents } from '@/lib/events'
import { personal } from '@/lib/personal'
import { giveConsent } from '@/platform/device'
import { appKey, storage, tabStorage } from '@/platform/storage'
import { guardLogin, holdRecord, isLoggedIn, logIn, logOut, session, dropLogin } from './session'

const nextRun = async () => {
  vi.resetModules()
  return (await import('./session')).session
}

beforeEach(() => logOut())

test('a login survives a restart, with the merchant id as the gateway gave it', async () => {
  await logIn({ token: 't1', merchantId: '7$' })
  expect(await nextRun()).toMatchObject({ token: 't1', merchantId: '7$' })
  expect(storage.get('token')).toBe('t1')
  expect(storage.get('merchantId')).toBe('7$')
  dropLogin()
  expect(await nextRun()).toMatchObject({ token: '', merchantId: '' })
  expect(storage.get('token')).toBeUndefined()
})

test('a stored "undefined" is no login, and another tenant\'s shop is not ours', async () => {
  storage.set(appKey('KX_token'), 'undefined')
  storage.set(appKey('KX_sellerId'), '17')
  storage.set(appKey('KX_oemSellerId'), '999999_17')
  expect(await nextRun()).toMatchObject({ token: '', sellerId: '' })
})

test('the shopper\'s record may lack the login, which stays', async () => {
  await logIn({ token: 't1', merchantId: '7' })
  holdRecord({ userNickName: '小满' })
  expect(session).toMatchObject({ token: 't1', merchantId: '7' })
  expect(storage.get('KX_nickName')).toBe('小满')
})

test('pages ask anew for each login, once it is stored, and for the guest whose login ran out', async () => {
  const heard = vi.fn(() => storage.get(appKey('KX_token')))
  const off = appEvents.on('shopperChanged', heard)
  const login = logIn({ token: 't1', merchantId: '7' })
  expect(heard).not.toHaveBeenCalled()
  await login
  expect(heard).toHaveLastReturnedWith('t1')
  holdRecord({ token: 't1', merchantId: '7$' })
  expect(heard).toHaveBeenCalledTimes(1)
  dropLogin()
  dropLogin()
  expect(heard).toHaveBeenCalledTimes(2)
  off()
})

test('a window takes over what another one has stored: a newer login of the same member at once, somebody else\'s by beginning anew', async () => {
  const reload = vi.spyOn(location, 'reload').mockReturnValue()
  await logIn({ token: 'old', merchantId: '7' })
  storage.set(appKey('KX_token'), 'new')
  dropLogin()
  expect([session.token, reload.mock.calls.length]).toEqual(['new', 0])

  storage.set(appKey('KX_token'), 'theirs')
  storage.set(appKey('KX_merchantId'), '8')
  holdRecord({ token: 'new', merchantId: '7' })
  dropLogin()
  expect(reload).toHaveBeenCalledTimes(2)
  expect(storage.get(appKey('KX_token'))).toBe('theirs')
})

test('a member whose login ran out in two windows logs in once, and goes on in both', async () => {
  vi.spyOn(location, 'reload').mockReturnValue()
  const heard = vi.fn()
  const off = appEvents.on('shopperChanged', heard)
  await logIn({ token: 'old', merchantId: '7' })
  dropLogin()
  heard.mockClear()
  for (const [key, value] of [['KX_token', 'new'], ['KX_merchantId', '7$']] as const) {
    storage.set(appKey(key), value)
    dispatchEvent(new Event('storage'))
  }
  expect([session.token, heard.mock.calls.length]).toEqual(['new', 1])
  off()
})

test('a window begins anew when somebody has logged out in another one, but not when their login has run out there', async () => {
  const reload = vi.spyOn(location, 'reload').mockReset()
  await logIn({ token: 't1', merchantId: '7$' })
  for (const key of ['KX_token', 'KX_merchantId']) storage.set(appKey(key), '')
  dispatchEvent(new Event('storage'))
  expect([session.token, reload.mock.calls.length]).toEqual(['t1', 0])
  storage.clear()
  dispatchEvent(new Event('storage'))
  expect(reload).toHaveBeenCalled()
})

test('another member finds nothing of the one before, whose login ran out; the same one finds everything', async () => {
  const draft = personal(() => '')
  const shopper = { token: 't1', merchantId: '7' }
  await logIn(shopper)
  const leaveSomething = () => {
    draft.value = '送到前台'
    storage.set('editUserAddress', { name: '小满' })
    storage.set('channel', 'C9')
    dropLogin()
  }
  leaveSomething()
  await logIn({ ...shopper, merchantId: '7$' })
  expect([draft.value, storage.get('editUserAddress')]).toEqual(['送到前台', { name: '小满' }])
  leaveSomething()
  await logIn({ token: 't2', merchantId: '8' })
  expect([draft.value, storage.get('editUserAddress'), storage.get('channel')]).toEqual(['', undefined, 'C9'])
})

test('a logout leaves nothing of the person, only the phone\'s own id and that its app may be used', async () => {
  storage.set('deviceId', 'phone')
  giveConsent()
  storage.set(appKey('KX_search_history'), ['药'])
  await logIn({ token: 't1', merchantId: '7', merchantMobile: '13800138000' })
  logOut()
  expect(isLoggedIn()).toBe(false)
  expect({ ...localStorage }).toEqual({ deviceId: '"phone"', hasConsent: 'true', [appKey('KX_is_out_of_auth')]: '"yes"' })
})

test('a tab that the browser brings back after a logout in another one has forgotten the person, too', async () => {
  const login = { token: 't1', merchantId: '7' }
  for (const isGone of [false, true]) {
    await logIn(login)
    tabStorage.set('editUserAddress', { name: '小满' })
    if (isGone) storage.clear()
    await nextRun()
    expect(!tabStorage.get('editUserAddress')).toBe(isGone)
  }
})

test('guardLogin runs the action or asks for the login', async () => {
  const asked = vi.fn()
  const off = appEvents.on('toLogin', asked)
  expect(guardLogin(() => 1)).toBeUndefined()
  expect(asked).toHaveBeenCalledOnce()
  await logIn({ token: 't1' })
  expect(guardLogin(() => 1)).toBe(1)
  expect(asked).toHaveBeenCalledOnce()
  off()
})
