// @vitest-environment node
import { readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { policyOf } from './policy'
import { checkTenant } from './read'

it.each([
  ['https://api.shop.example', 'https:', true],
  // A demo shop's phones find it on this machine.
  ['http://localhost:5173', 'https: http:', false],
])('a build calls the hosts of its tenant alone, here %s, and runs nobody’s scripts but its own', (origin, anybody, isSecure) => {
  const tenant = checkTenant(JSON.parse(readFileSync(new URL('./demo.json', import.meta.url), 'utf8')))
  const policy = policyOf(JSON.parse(JSON.stringify(tenant).replaceAll('{origin}', origin)))
  expect(policy).toMatch(/; script-src 'self' capacitor:\/\/localhost 'sha256-[^ ]+'; /)
  // Paths are cut off and repeats dropped, so each host stands once, in the order `policyOf` meets
  // it.
  expect(policy).toContain(`; connect-src 'self' capacitor://localhost ${origin} https://pictures.shop.example data: blob:; `)
  expect(policy).toContain(`; img-src 'self' capacitor://localhost ${anybody} data: blob:; `)
  // This rule is pushed last, so the end of the text tells whether it is there.
  expect(policy.endsWith('; upgrade-insecure-requests')).toBe(isSecure)
})
