const EARTH = 6_378_245
const FLATNESS = 0.00669342162296594323

/** Chinese maps shift every place by a few hundred metres; within China positions are shifted along (GCJ-02). */
function shift({ longitude, latitude }: Position) {
  if (longitude < 72 || longitude > 138 || latitude < 0.8 || latitude > 55.9) return { longitude, latitude }
  const { sin, cos, sqrt, abs, PI } = Math
  const x = longitude - 105
  const y = latitude - 35
  const ripple = (20 * sin(6 * x * PI) + 20 * sin(2 * x * PI)) * 2 / 3
  const north = -100 + 2 * x + 3 * y + 0.2 * y * y + 0.1 * x * y + 0.2 * sqrt(abs(x)) + ripple
    + (20 * sin(y * PI) + 40 * sin(y / 3 * PI)) * 2 / 3 + (160 * sin(y / 12 * PI) + 320 * sin(y * PI / 30)) * 2 / 3
  const east = 300 + x + 2 * y + 0.1 * x * x + 0.1 * x * y + 0.1 * sqrt(abs(x)) + ripple
    + (20 * sin(x * PI) + 40 * sin(x / 3 * PI)) * 2 / 3 + (150 * sin(x / 12 * PI) + 300 * sin(x / 30 * PI)) * 2 / 3
  const radians = latitude / 180 * PI
  const curve = 1 - FLATNESS * sin(radians) ** 2
  return {
    longitude: longitude + east * 180 / (EARTH / sqrt(curve) * cos(radians) * PI),
    latitude: latitude + north * 180 / (EARTH * (1 - FLATNESS) / (curve * sqrt(curve)) * PI),
  }
}

export interface Position { longitude: number, latitude: number }

/** Where the phone is, as Chinese maps count. Rejects when the shopper or the phone doesn't tell. */
export const getLocation = () => new Promise<Position>((resolve, reject) => {
  navigator.geolocation.getCurrentPosition(({ coords }) => resolve(shift(coords)), reject, { timeout: 8000, maximumAge: 60_000 })
})
