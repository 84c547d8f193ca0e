/*
 * Checks one position that toChineseMap moves and one that it returns unchanged.
 */
import { expect, it } from 'vitest'
import { toChineseMap } from './location'

it('moves positions to where Chinese maps have them', () => {
  const { longitude, latitude } = toChineseMap({ longitude: 116.391, latitude: 39.907 })
  expect(longitude).toBeCloseTo(116.39724, 4)
  expect(latitude).toBeCloseTo(39.9084, 3)
  // Longitude 2.35 lies below the limit of 72.
  const abroad = { longitude: 2.35, latitude: 48.85 }
  expect(toChineseMap(abroad)).toEqual(abroad)
})
