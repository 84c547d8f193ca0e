/*
 * Checks how records and sizes become what a page shows: text length, topics, likes, picture
 * heights and label places. Held posts, edits and the tenant's version are module state that
 * outlasts a test.
 */
import { expect, test } from 'vitest'
import { hold } from '@/lib/shape'
import { tenant } from '@/tenant/profile'
import { placeLabel } from './labels'
import { heightOf } from './pictures'
import { changePosts, expectPosts, isLong, postRecord, topicsOf, type GoodsLabel } from './posts'

// Both conditions must hold: over 22 letters, and at least 44 with a Chinese letter counted as
// two. The 23 Chinese letters make 46; forty "a" pass the first and fail the second.
test.each([
  ['二十二个中国字放得下一行所以后面没有字全了', false],
  ['二十三个中国字在一行放不下所以后面有两个字还有', true],
  ['a'.repeat(40), false],
  ['a'.repeat(44), true],
])('%s is longer than a line: %s', (text, isLonger) => expect(isLong(text)).toBe(isLonger))

test('a post has the topics that newer gateways list, or the one that older ones name', () => {
  const listed = { topicContents: [{ id: 9, communityTopicId: 3, content: '十个字的话题刚刚好放' }, { id: 8, communityTopicId: 4, content: '十一个字的话题放不下了' }] }
  // The id comes from `communityTopicId`, not `id`. Ten letters stay whole, eleven are cut to ten
  // plus dots.
  expect(topicsOf(hold(postRecord, listed))).toEqual([{ id: 3, name: '十个字的话题刚刚好放' }, { id: 4, name: '十一个字的话题放不下...' }])
  expect(topicsOf(hold(postRecord, { topicId: 5, topicContent: '春茶' }))).toEqual([{ id: 5, name: '春茶' }])
  expect(topicsOf(hold(postRecord, { topicId: '' }))).toEqual([])
  // Under this version the list is passed over, and the single topic is shown uncut.
  tenant.profile.SOURCE_VERSION = '1.3.5'
  expect(topicsOf(hold(postRecord, { ...listed, topicId: 4, topicContent: '十一个字的话题放不下了' }))).toEqual([{ id: 4, name: '十一个字的话题放不下了' }])
  tenant.profile.SOURCE_VERSION = '1.4.4'
})

test('what the shopper does to a post outweighs the answers that were asked for before', () => {
  const record = (fields = {}) => hold(postRecord, { id: 7, likes: 3, isLike: false, ...fields })
  const post = expectPosts()(record())
  const takeOld = expectPosts()
  changePosts(other => { if (other.id === 7) other.isLike = true })
  // `takeOld` was made before the edit, so it replays it over the stale `isLike`. A taker made
  // afterwards starts beyond the edit and keeps its record's answer.
  expect([takeOld(record()), post.isLike]).toEqual([post, true])
  expect(expectPosts()(record()).isLike).toBe(false)
})

// Scaled to a width of 750, 3000 * 750 / 1000 = 2250 is capped at 1000, and 1000 * 750 / 3000
// gives 250.
test.each([[{ width: 1000, height: 3000 }, 1000], [{ width: 3000, height: 1000 }, 250]])('a photo of %o is shown %i high', (photo, height) =>
  expect(heightOf(photo)).toBe(height))

test('a label keeps within its picture and knows its place on any screen', () => {
  const picture = { url: '', width: 750, height: 500 }
  const label = {} as GoodsLabel
  placeLabel(label, { x: 200, y: 100 }, picture, 414)
  expect(label).toMatchObject({ axiaxXRpx: 200, axiaxYRpx: 100, axiaxX: 110.4, axiaxY: 55.2 })
  // The furthest left edge is 750 - 317 = 433, and a negative place becomes 0.
  placeLabel(label, { x: 900, y: -20 }, picture, 375)
  expect(label).toMatchObject({ axiaxXRpx: 433, axiaxYRpx: 0 })
})
