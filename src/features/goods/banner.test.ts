/*
 * Checks what a time-limited sale's banner shows at its right, template by template, for either
 * wish of the merchant, before and during the sale.
 */
import { expect, test } from 'vitest'
import { tenant } from '@/tenant/profile'
import { bannerSide, COUNTDOWN, SAVING } from './banner'

const SALE = 2

test.each([
  ['1.2.5', 'clock', 'clock', 'saving', 'saving'],
  ['1.2.8', 'clock', 'clock', 'clock', 'saving'],
  ['1.3.5', undefined, 'clock', undefined, 'saving'],
  ['1.4.4', 'clock', 'clock', undefined, 'saving'],
] as const)('template %s: beside a sale stand %s before and %s while it runs, or %s and %s where it tells the saving', (version, ...sides) => {
  // Results come in the title's order: countdown before and running, then saving before and
  // running.
  tenant.profile.SOURCE_VERSION = version
  expect([COUNTDOWN, SAVING].flatMap(wanted => [false, true].map(isRunning => bannerSide(SALE, wanted, isRunning)))).toEqual(sides)
})
