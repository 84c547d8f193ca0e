import { shallowRef } from 'vue'
import { isNative, os } from './device'
import { REASONS } from './reasons'
import { storage } from './storage'

export interface Position { longitude: number, latitude: number }

// Maps in China are drawn askew: what a satellite says has to be moved by up to a few hundred metres.
const RADIUS = 6378245
const FLATNESS = 0.00669342162296594323

const wave = (x: number, parts: [factor: number, turns: number][]) =>
  parts.reduce((sum, [factor, turns]) => sum + factor * Math.sin(x * turns * Math.PI), 0) * 2 / 3

/** A satellite's position as Chinese maps have it (GCJ-02). */
export function toChineseMap({ longitude, latitude }: Position): Position {
  if (longitude < 72 || longitude > 137.9 || latitude < 0.8 || latitude > 55.9) return { longitude, latitude }
  const [x, y] = [longitude - 105, latitude - 35]
  const common = wave(x, [[20, 6], [20, 2]])
  const north = -100 + 2 * x + 3 * y + 0.2 * y * y + 0.1 * x * y + 0.2 * Math.sqrt(Math.abs(x))
    + common + wave(y, [[20, 1], [40, 1 / 3], [160, 1 / 12], [320, 1 / 30]])
  const east = 300 + x + 2 * y + 0.1 * x * x + 0.1 * x * y + 0.1 * Math.sqrt(Math.abs(x))
    + common + wave(x, [[20, 1], [40, 1 / 3], [150, 1 / 12], [300, 1 / 30]])
  const angle = latitude * Math.PI / 180
  const magic = 1 - FLATNESS * Math.sin(angle) ** 2
  return {
    latitude: latitude + north * 180 / (RADIUS * (1 - FLATNESS) / (magic * Math.sqrt(magic)) * Math.PI),
    longitude: longitude + east * 180 / (RADIUS / Math.sqrt(magic) * Math.cos(angle) * Math.PI),
  }
}

/** Android asks for the shopper's place without a reason, which China's stores want to see. It stands at the top of the screen meanwhile. */
export const shownReason = shallowRef<string>()
const HAS_ASKED = 'hasAskedForLocation'

/** Where the satellites see the shopper; undefined when they don't want to say or the phone doesn't know. */
export const findCoordinates = () => new Promise<Position | undefined>(resolve => {
  if (!navigator.geolocation) return resolve(undefined)
  if (isNative && os === 'android' && !storage.get(HAS_ASKED)) shownReason.value = `位置权限${REASONS.location}`
  const settle = (found?: Position) => {
    if (shownReason.value) storage.set(HAS_ASKED, true)
    shownReason.value = undefined
    resolve(found)
  }
  navigator.geolocation.getCurrentPosition(({ coords }) => settle(coords), () => settle(), { timeout: 10_000, maximumAge: 300_000 })
})

/** The same place on Chinese maps. */
export const findPosition = () => findCoordinates().then(coordinates => coordinates && toChineseMap(coordinates))
