import { beforeEach, expect, test, vi } from 'vitest'
import { isLoggedIn, logIn, logOut, toLogin } from '@/gateway'
import { appEvents } from '@/lib/events'
import { installRoutes, relaunch, tabBarState, topPage } from '@/navigation'
import { storage } from '@/platform/storage'
import { tenant } from '@/tenant/profile'
import { getMerchantAccountInfoAction } from './calls'
import { useOemConfig } from './oemConfig'
import { useUser } from './user'

const record = { token: 't2', merchantId: '7', userNickName: '小山', merchantIdcard: '110101199001011234', exclusiveUserId: '9', isBusinessUser: 0 }
let answers: Record<string, object>
const announced = vi.fn()
appEvents.on('loginSuccess', () => announced(useUser().storeUserInfo.userNickName))

beforeEach(async () => {
  installRoutes([{ path: '/pages/index/index' }], { render: () => null })
  relaunch('/pages/index/index')
  answers = {
    '/userCenter/api/userLoginInf': record,
    '/api/shop/orderStatusNum': { initNum: 2 },
    '/oem/getOemConfigMap.do': { data: { distributionConfig: { model: 1, shareColor: '#fff' }, shopConfig: { model: 2 } } },
    '/merchantAccount/app/getMerchantAccountInf': { integralAmt: 30 },
  }
  vi.stubGlobal('fetch', async (url: string) => {
    const answer = Object.entries(answers).find(([path]) => url.includes(path))![1]
    return new Response(JSON.stringify({ REP_BODY: { RSPCOD: '000000', RSPMSG: '', ...answer } }))
  })
  await logIn({ token: 't1', merchantId: '7' })
  announced.mockClear()
})

test('the record is in place when the login is announced, and is stored without its secrets', async () => {
  expect(await useUser().getUserInfo()).toMatchObject({ userNickName: '小山' })
  await vi.waitFor(() => expect(announced).toHaveBeenCalledExactlyOnceWith('小山'))
  expect(useUser().storeExclusiveUserId).toBe('9')
  expect(storage.get('KX_userInfo')).toMatchObject({ userNickName: '小山' })
  expect(JSON.stringify(storage.get('KX_userInfo'))).not.toMatch(/t2|110101/)
  expect(tabBarState.badges[tenant.tabBar.at(-1)!.path]).toBe('')
})

test('the shop is set up anew when somebody else logs in, and for the guest after a logout', async () => {
  const config = useOemConfig()
  await logIn({ token: 't3', merchantId: '8' })
  await vi.waitFor(() => expect(config.storeOemConfig).toEqual({ model: 2, shareColor: '#fff' }))
  answers['/oem/getOemConfigMap.do'] = { data: { shopConfig: { model: 1 } } }
  logOut()
  await vi.waitFor(() => expect(config.storeOemConfig).toEqual({ model: 1 }))
})

test('a reload can be kept quiet', async () => {
  await useUser().getUserInfo({ isSendSuccEmit: false })
  await new Promise(resolve => setTimeout(resolve, 5))
  expect(announced).not.toHaveBeenCalled()
})

test('a record that comes when its login has run out logs nobody in', async () => {
  const record = useUser().getUserInfo()
  toLogin()
  expect(await record).toBeUndefined()
  expect([isLoggedIn(), useUser().storeUserInfo]).toEqual([false, {}])
})

test('who has not chosen a role is led to the choice', async () => {
  answers['/userCenter/api/userLoginInf'] = { ...record, isBusinessUser: '-1' }
  expect(await useUser().getUserInfo()).toBeUndefined()
  expect(topPage.value).toMatchObject({ path: '/pages/login/login', query: { isHasBind: '1' } })
  expect(await useUser().getUserInfo()).toBeDefined()
})

test('in older templates a member without a role is not taken in', async () => {
  tenant.profile.SOURCE_VERSION = '1.3.1'
  answers['/userCenter/api/userLoginInf'] = { ...record, isBusinessUser: '-1' }
  await useUser().getUserInfo()
  await new Promise(resolve => setTimeout(resolve, 5))
  expect([topPage.value!.path, announced.mock.calls]).toEqual(['/pages/login/login', []])
  tenant.profile.SOURCE_VERSION = '1.4.4'
})

test.each([['a logout', logOut], ['a login that ran out', toLogin]])('nothing of the shopper stays after %s', async (_, end) => {
  await useUser().getUserInfo()
  await getMerchantAccountInfoAction()
  expect(getMerchantAccountInfoAction.entry().data).toMatchObject({ integralAmt: 30 })
  end()
  expect(isLoggedIn()).toBe(false)
  expect(useUser()).toMatchObject({ storeUserInfo: {}, storeExclusiveUserId: '' })
  expect(getMerchantAccountInfoAction.entry().data).toBeUndefined()
  expect(tabBarState.badges[tenant.tabBar.at(-1)!.path]).toBeUndefined()
})
