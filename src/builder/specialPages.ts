import type { Call } from '@/gateway'

/** The pages with a fixed job. */
export const SPECIAL_PAGE = { home: 1, tabBar: 2, userCenter: 3, category: 4, about: 5, live: 6, tasks: 7 } as const

/** The app's number among the merchant's clients. */
export const PLATFORM_CODE = 1

export const specialPageCall = (type: number) =>
  ({ endpoint: 'GET /api/shop/getShopPage/{type}/{platform}', params: { type, platform: PLATFORM_CODE } }) satisfies Call
