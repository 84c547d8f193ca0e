/*
 * Checks how `has` reads the history of template versions, by asking for four features under every
 * version in turn.
 */
import { expect, test } from 'vitest'
import { TEMPLATE_VERSIONS } from '../../tenants/versions'
import { tenant } from './profile'
import { has } from './template'

test.each([
  ['brought once', 'memberSales', '1.2.8 1.3.1 1.3.5 1.4.2 1.4.3 1.4.4'],
  ['there from the start, and dropped', 'memberTag', '1.2.5 1.2.8'],
  ['brought and dropped', 'countsDeletions', '1.3.1 1.3.5'],
  ['brought, dropped and brought again', 'walletUnit', '1.3.5 1.4.4'],
] as const)('a feature %s is in the versions between', (_, feature, versions) => {
  // `has` reads `SOURCE_VERSION` anew at each call, so changing the shared tenant is enough; it
  // keeps the last version afterwards.
  const own = TEMPLATE_VERSIONS.filter(version => {
    tenant.profile.SOURCE_VERSION = version
    return has(feature)
  })
  expect(own.join(' ')).toBe(versions)
})
