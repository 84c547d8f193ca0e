/*
 * Pins the exact query of the code picture's address, with and without a scene.
 */
import { expect, test } from 'vitest'
import { tenant } from '@/tenant/profile'
import { miniProgramCode } from './share'

// Only the path with its leading slash takes the home form, where the scene stays unencoded;
// 'pages/index/index' takes the general one.
test.each([
  // The home page's code has a form of its own.
  ['/pages/index/index', 'chl=A&suid=5', 'page=pages/index/index&scene=chl=A&suid=5'],
  ['/pages/goods/goods-detail', 'id=1&suid=5', 'page=/pages/goods/goods-detail&scene=id%3D1%26suid%3D5'],
  ['pages/index/index', undefined, 'page=pages/index/index'],
])('the code of %s with %s', (page, scene, query) => {
  expect(miniProgramCode(page, scene, 'wx1')).toBe(`${tenant.profile.API_HOST}/api/wechatApplet/getWxaCodeImage?authorizerAppid=wx1&${query}`)
})
