// @vitest-environment node
import { readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { checkTenant, readTenant } from './read'

/**
 * Parses the file anew at each call, so a test can change its tenant without touching another's.
 */
const demo = () => JSON.parse(readFileSync(new URL('./demo.json', import.meta.url), 'utf8'))

it('reads the demo tenants', () => {
  expect(readTenant('demo').profile.SOURCE_VERSION).toBe('1.4.4')
  // `buildTime` gives 1.2 versions such bare digits, date and time run together; later ones keep
  // separators.
  expect(readTenant('demo-classic').profile.BUILD).toMatch(/^\d{14}$/)
  expect(() => readTenant('nobody')).toThrow('There is no tenant "nobody"')
})

// The third column becomes part of a pattern. Faults are joined by line breaks, which `.` doesn't
// match, so a second fault would fail the case.
it.each([
  ['profile.PACK_OEM_ID', '12', 'six digits'],
  ['profile.API_HOST', 'http://shop.example', 'an https address ending in'],
  ['profile.SOURCE_VERSION', '1.5.0', 'one of 1.2.5'],
  ['profile.STATIC_HOST', 'https://elsewhere.example/static', '"{origin}/static", or nothing'],
  ['profile.PACK_TABBARID', '0,0', 'one page id for each of the 5 tabs'],
  ['deployment.SIGN', undefined, 'environment variable SIGN'],
  ['tabBar.0', { path: '/pages/home', text: '首页', icon: 'M4 4h16' }, 'one of the paths in src/routes.ts'],
  ['tabBar.0', { path: '/pages/index/index', text: '首页', icon: 'home.svg' }, 'SVG path data'],
  ['phone.KITS', { Push: { package: '@capgo/capacitor-wechat' } }, 'one of CapacitorWechat, .*AppPush'],
  ['phone.KITS', { AppPush: { package: 'nobody-has-it' } }, 'one of the `optionalDependencies`'],
  ['phone.KITS', { AppPush: null }, 'one of the `optionalDependencies`'],
  ['phone.KITS', { AppPush: { package: '@capgo/capacitor-wechat', settings: { KEY: 1 } } }, 'texts alone'],
  ['phone.KITS', { AppPush: { package: '@capgo/capacitor-wechat', setting: { KEY: '1' } } }, 'package, only, settings, .* alone'],
  ['deployment.SHOWS_SIZES', 'false', 'a value such as false'],
])('refuses a tenant whose %s is %s', (place, value, form) => {
  const tenant = demo()
  // For `tabBar.0` the key `0` indexes the list, and the message's `tabBar[0]` still fits the
  // pattern.
  const [part, key] = place.split('.') as [string, string]
  tenant[part][key] = value
  // Exactly one thing is wrong.
  expect(() => checkTenant(tenant)).toThrow(new RegExp(`^${part}.*${key}.* is (missing|malformed).*${form}.*$`))
})

// Faults come a line each in the order of checking, the profile before the deployment.
it('names all that is wrong at once', () => {
  const tenant = demo()
  delete tenant.profile.NAME
  delete tenant.deployment.COMPANY_NAME
  expect(() => checkTenant(tenant)).toThrow(/^profile\.NAME .*\ndeployment\.COMPANY_NAME .*$/)
})

it('knows its own id in the operator’s lists, as a text or a number', () => {
  const tenant = demo()
  // `isListed` turns entries into texts before it looks for the id, so the number 100001 finds
  // "100001".
  tenant.deployment.CHAT_OEM_IDS = [100007, 100001]
  expect(checkTenant(tenant).deployment.hasChat).toBe(true)
})

it('builds in what the app reads: no other secrets, and no other tenants', () => {
  const tenant = demo()
  // `PROFILE` has no such key, and `read` copies only the keys of its table.
  tenant.profile.SERVICE_APP_KEY = 'f'.repeat(32)
  // This list holds only another's id, so `hasChat` is false and the id itself must not show.
  tenant.deployment.CHAT_OEM_IDS = ['100007']
  const { deployment, ...built } = checkTenant(tenant)
  expect(deployment).toMatchObject({ canScan: true, hasChat: false, hidesTabBar: false })
  expect(JSON.stringify({ deployment, built })).not.toMatch(/SERVICE_APP_KEY|100007/)
})

it('takes secrets from the environment', () => {
  const tenant = demo()
  // With the file's value gone, only the second argument can supply it. Where both exist, a
  // non-empty environment value wins.
  delete tenant.deployment.SIGN
  expect(checkTenant(tenant, { SIGN: 'f'.repeat(32) }).deployment.SIGN).toBe('f'.repeat(32))
})
