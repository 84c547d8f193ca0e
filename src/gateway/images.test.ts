import { expect, test } from 'vitest'
import { tenant } from '@/tenant/profile'
import { imageUrl } from './images'

const cdn = `${tenant.profile.IMAGE_CDN}/tea.jpg`
const stored = `https://${tenant.deployment.OBJECT_STORAGE_HOST}/tea.jpg`
const frame = `${stored}?x-oss-process=video/snapshot,t_0`

test.each([
  [undefined, { width: 200 }, ''],
  [cdn, { width: 200, height: 100.7 }, `${cdn}/200x100`],
  [cdn, { width: 200, height: 200, contain: true }, `${cdn}/200x200/fitCenter`],
  [cdn, { width: 750 }, `${cdn}/w750`],
  [cdn, { height: 240 }, `${cdn}/h240`],
  [`${cdn}.gif`, { width: 200 }, `${cdn}.gif`],
  ['https://elsewhere.example/tea.jpg', { width: 200 }, 'https://elsewhere.example/tea.jpg'],
  [stored, { width: 300, height: 240 }, `${stored}?x-oss-process=image/resize,m_fill,h_240,w_300`],
  [stored, { width: 750 }, `${stored}?x-oss-process=image/resize,w_750`],
  [`${stored}?v=2`, { width: 750 }, `${stored}?v=2&x-oss-process=image/resize,w_750`],
  [frame, { width: 750 }, `${frame},w_750`],
])('%s in %o', (url, size, expected) => expect(imageUrl(url, size)).toBe(expected))
