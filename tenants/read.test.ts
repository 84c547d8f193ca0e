// @vitest-environment node
import { readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { checkTenant, readTenant } from './read'

const demo = () => JSON.parse(readFileSync(new URL('./demo.json', import.meta.url), 'utf8'))

it('reads the demo tenants', () => {
  expect(readTenant('demo').profile.SOURCE_VERSION).toBe('1.4.4')
  expect(readTenant('demo-classic').profile.BUILD).toMatch(/^\d{14}$/)
  expect(() => readTenant('nobody')).toThrow('There is no tenant "nobody"')
})

it.each([
  ['PACK_OEM_ID', '12', 'six digits'],
  ['API_HOST', 'http://shop.example', 'an https address ending in'],
  ['SOURCE_VERSION', '1.5.0', 'one of 1.2.5'],
  ['SERVICE_APP_KEY', undefined, 'environment variable SERVICE_APP_KEY'],
  ['STATIC_HOST', 'https://elsewhere.example/static', 'SHARE_HOST_ORIGIN followed by "/static"'],
])('refuses a tenant whose %s is %s', (key, value, form) => {
  const tenant = demo()
  tenant.profile[key] = value
  expect(() => checkTenant(tenant)).toThrow(new RegExp(`profile\\.${key} is (missing|malformed).*${form}`))
})

it('takes secrets from the environment', () => {
  const tenant = demo()
  delete tenant.deployment.SIGN
  expect(checkTenant(tenant, { SIGN: 'f'.repeat(32) }).deployment.SIGN).toBe('f'.repeat(32))
})
