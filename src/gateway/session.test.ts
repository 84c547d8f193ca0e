import { beforeEach, expect, test, vi } from 'vitest'
import { appEvents } from '@/lib/events'
import { personal } from '@/lib/personal'
import { appKey, storage } from '@/platform/storage'
import { guardLogin, isLoggedIn, logIn, logOut, session, toLogin } from './session'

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
  toLogin()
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
  await logIn({ userNickName: '小满' })
  expect(session).toMatchObject({ token: 't1', merchantId: '7' })
})

test('loginSuccess comes when everything is stored, unless it is not wanted', async () => {
  const heard = vi.fn(() => expect(storage.get(appKey('KX_token'))).toBe('t1'))
  const off = appEvents.on('loginSuccess', heard)
  await logIn({ token: 't1' }, { announce: false })
  expect(heard).not.toHaveBeenCalled()
  const record = { token: 't1', isBusinessUser: 0 }
  const done = logIn(record)
  expect(heard).not.toHaveBeenCalled()
  await done
  expect(heard).toHaveBeenCalledExactlyOnceWith(record)
  off()
})

test('a login that only confirms who is there already changes nothing for pages', async () => {
  const heard = vi.fn()
  const off = appEvents.on('shopperChanged', heard)
  const member = { token: 't1', merchantId: '7' }
  await logIn(member)
  await logIn({ ...member, merchantId: '7$', userNickName: '小满' })
  expect(heard).toHaveBeenCalledTimes(1)
  await logIn({ token: 't2', merchantId: '8' })
  expect(heard).toHaveBeenCalledTimes(2)
  // What was refused with the old login is asked for again, for the guest and for the member who returns.
  toLogin()
  expect(heard).toHaveBeenCalledTimes(3)
  toLogin()
  expect(heard).toHaveBeenCalledTimes(3)
  await logIn({ token: 't3', merchantId: '8' })
  expect(heard).toHaveBeenCalledTimes(4)
  off()
})

test('another member finds nothing of the one before, whose login ran out; the same one finds everything', async () => {
  const draft = personal(() => '')
  const shopper = { token: 't1', merchantId: '7' }
  await logIn(shopper)
  const leaveSomething = () => {
    draft.value = '送到前台'
    storage.set('editUserAddress', { name: '小满' })
    storage.set('channel', 'C9')
    toLogin()
  }
  leaveSomething()
  await logIn({ ...shopper, merchantId: '7$' })
  expect([draft.value, storage.get('editUserAddress')]).toEqual(['送到前台', { name: '小满' }])
  leaveSomething()
  await logIn({ token: 't2', merchantId: '8' })
  expect([draft.value, storage.get('editUserAddress'), storage.get('channel')]).toEqual(['', undefined, 'C9'])
})

test('a logout leaves nothing of the person, only the phone\'s own id', async () => {
  storage.set('deviceId', 'phone')
  storage.set(appKey('KX_search_history'), ['药'])
  await logIn({ token: 't1', merchantId: '7', merchantMobile: '13800138000' })
  logOut()
  expect(isLoggedIn()).toBe(false)
  expect({ ...localStorage }).toEqual({ deviceId: '"phone"', [appKey('KX_is_out_of_auth')]: '"yes"' })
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
