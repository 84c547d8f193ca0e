/*
 * Runs the shopper's record, the shop's settings, the order counts and the account figures
 * together against a stubbed `fetch`. `answers` maps parts of URLs to what the gateway says, and
 * tests change it midway to make a call fail or tell something new. The stores are shared by the
 * tests; before each one the app is relaunched, the answers are reset and the same member logs in.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { isLoggedIn, logIn, logOut, session } from '@/gateway'
import { dropLogin } from '@/gateway/session'
import { installRoutes, relaunch, tabBarState, topPage } from '@/navigation'
import { appKey, storage } from '@/platform/storage'
import { tenant } from '@/tenant/profile'
import { useAccountFigures } from './accountFigures'
import { useOemConfig } from './oemConfig'
import { useOrderCounts } from './orderCounts'
import { useUser } from './user'

const record = { token: 't2', merchantId: '7', userNickName: '小山', merchantIdcard: '110101199001011234', exclusiveUserId: '9', isBusinessUser: 0 }
let answers: Record<string, object | undefined> = {}
vi.stubGlobal('fetch', async (url: string) => {
  // The first entry whose path occurs in the URL answers. A missing or undefined one gives a 502,
  // which is how a test makes a call fail.
  const [, answer] = Object.entries(answers).find(([path]) => url.includes(path)) ?? []
  return answer ? new Response(JSON.stringify({ REP_BODY: { RSPCOD: '000000', RSPMSG: '', ...answer } })) : new Response('', { status: 502 })
})
const user = useUser()
const config = useOemConfig()
const name = () => user.storeUserInfo.userNickName

beforeEach(async () => {
  installRoutes([{ path: '/pages/index/index' }], { render: () => null })
  relaunch('/pages/index/index')
  answers = {
    '/userCenter/api/userLoginInf': record,
    '/api/shop/orderStatusNum': { initNum: '2' },
    '/oem/getOemConfigMap.do': { data: { distributionConfig: { model: 1, shareColor: '#fff', isHaitao: 1 }, shopConfig: { model: 2, isHaitao: null } } },
    '/merchantAccount/app/getMerchantAccountInf': { integralAmt: 30 },
  }
  // The login brings "t1" and the record "t2"; the session ends up with the record's.
  await logIn({ token: 't1', merchantId: '7' })
  await user.record.load()
})

test('the record is there with the login, and is stored without its secrets', async () => {
  expect([name(), user.storeExclusiveUserId, session.token]).toEqual(['小山', '9', 't2'])
  expect(storage.get('KX_userInfo')).toMatchObject({ userNickName: '小山' })
  expect(JSON.stringify(storage.get('KX_userInfo'))).not.toMatch(/t2|110101/)
  await useOrderCounts().load()
  expect(tabBarState.badges[tenant.tabBar.at(-1)!.path]).toBe('')
})

test('what a login tells of the shopper stands until their record comes, which is asked for until it does', async () => {
  answers['/userCenter/api/userLoginInf'] = undefined
  user.enter({ token: 't3', merchantId: '8', userNickName: '小满' })
  expect(name()).toBe('小满')
  // The failure has to be in before the answer is mended, or the retry below would go untested.
  await vi.waitFor(() => expect(user.record.problem).toBeTruthy())
  answers['/userCenter/api/userLoginInf'] = { ...record, token: 't3', merchantId: '8', userNickName: '满满' }
  // Nothing here calls `load`: the page coming to the top is what asks again.
  relaunch('/pages/index/index')
  await vi.waitFor(() => expect(name()).toBe('满满'))
})

test('the shop is set up anew when somebody else is there; until it is known how, it stays as it was', async () => {
  // `shopConfig` wins over `distributionConfig`, so `model` is 2, but its null leaves the other's
  // `isHaitao` of 1 standing, which is read as true.
  await vi.waitFor(() => expect(config.storeOemConfig).toMatchObject({ model: 2, shareColor: '#fff', isHaitao: true, isShowStock: true }))
  expect(storage.get(appKey('KX_oemConfig'))).toMatchObject({ model: 2 })
  answers['/oem/getOemConfigMap.do'] = {}
  await config.load()
  expect(config.storeOemConfig.model).toBe(2)
  answers['/oem/getOemConfigMap.do'] = { data: { shopConfig: { model: 1 } } }
  logOut()
  // `isHaitao` is false again because the new answer doesn't name it: nothing of the earlier
  // settings shows through.
  await vi.waitFor(() => expect(config.storeOemConfig).toMatchObject({ model: 1, isHaitao: false }))
})

test('a record that comes when its login has run out logs nobody in', async () => {
  // Not awaited yet: the login has to go while the record is still on its way.
  const late = user.record.load()
  dropLogin()
  await late
  expect([isLoggedIn(), user.storeUserInfo]).toEqual([false, {}])
})

test('who has not chosen a role is led to the choice; in older templates they are nobody until then', async () => {
  answers['/userCenter/api/userLoginInf'] = { ...record, isBusinessUser: '-1' }
  await user.record.load()
  await vi.waitFor(() => expect(topPage.value).toMatchObject({ path: '/pages/login/login', query: { isHasBind: '1' } }))
  expect(name()).toBe('小山')
  tenant.profile.SOURCE_VERSION = '1.3.1'
  await user.record.load()
  expect(name()).toBeUndefined()
  // `tenant` is shared by the tests, so those that follow need the newer template again.
  tenant.profile.SOURCE_VERSION = '1.4.4'
})

test.each([['a logout', logOut], ['a login that ran out', dropLogin]])('nothing of the shopper stays after %s', async (_, end) => {
  const figures = useAccountFigures()
  await figures.load()
  // The figures are seen to be there first, so that their absence later means they were cleared.
  expect(figures.data).toMatchObject({ integralAmt: 30 })
  end()
  await vi.waitFor(() => expect([figures.data, user.storeUserInfo, useOrderCounts().data]).toEqual([undefined, {}, undefined]))
  expect(tabBarState.badges[tenant.tabBar.at(-1)!.path]).toBeUndefined()
})
