/*
 * Turns stored posts and comments into the records that the app shows, as the calling member or a
 * guest sees them. `record` builds a whole post with its first four comments through
 * `commentRecord`, and both get names and portraits from `personOf`. Likes and follows come from
 * the `reader`. Nothing here changes the shop's state.
 */
import type { Call } from './call'
import { findGoods } from './goods'
import type { Member } from './members'
import type { Post } from './posts'
import { authors } from './seed/community'
import { picture } from './skus'

/** Who reads: a member with what he likes and follows, or a guest. */
export const reader = ({ shop, headers }: Call): Member | undefined => shop.members.byToken(headers.token)

/**
 * Looks among the members first, then among the seeded authors. An id found in neither still gets
 * a record, so posts and comments of people who are gone can be shown.
 */
export function personOf({ shop }: Call, userId: string) {
  const member = shop.members.byId(userId)
  return member
    ? { userId, userNickname: member.nickname, merchantHead: member.head, userSex: member.sex }
    : authors.find(author => author.userId === userId) ?? { userId, userNickname: '已注销', merchantHead: '', userSex: '' }
}

/**
 * Rounds down: 90 minutes give 1小时前, and 47 hours give 1天前.
 */
const ago = (time: number) => {
  const hours = Math.floor((Date.now() - time) / 3_600_000)
  return hours < 1 ? '刚刚' : hours < 24 ? `${hours}小时前` : `${Math.floor(hours / 24)}天前`
}

export const commentRecord = (call: Call, { id, userId, text, time }: Post['comments'][number], count = 0) => {
  const { userNickname, merchantHead } = personOf(call, userId)
  return { id, userId, userName: userNickname, merchantHead, commentContent: text, commentTime: ago(time), count }
}

/** Pictures stand higher or lower, as people cut them. */
const heightOf = ({ id, videoUrl, sent }: Post) => videoUrl ? undefined : sent?.height ?? [1000, 750, 900][id % 3]!

export function record(call: Call, post: Post) {
  const height = heightOf(post)
  // A sent post may carry its labels itself or on its single pictures; the latter are joined into
  // one list. Posts without `sent` get labels made from their goods instead.
  const labels = post.sent?.imgTipList ?? post.sent?.imgList?.flatMap(({ imgTipList = [] }) => imgTipList)
  // Undefined for a guest, for whom `isLike` and `isFollow` then come out false.
  const own = reader(call)
  const { userNickname, merchantHead } = personOf(call, post.userId)
  const isLike = !!own?.likedPosts.includes(post.id)
  // Keeps the order of the post's own topics, since the first one found fills the single `topicId`
  // and `topicName` fields. Ids that the shop doesn't know drop out.
  const named = post.topics.flatMap(id => call.shop.topics.filter(topic => topic.topicId === id))
  return {
    id: post.id, type: post.videoUrl ? 2 : 1, title: post.title, content: post.content, masterImgUrl: post.pictures[0], height,
    imgList: post.sent?.imgList ?? post.pictures.map((url, index) => ({ id: index + 1, url, width: 750, height, imgTipList: [] })),
    imgTipList: post.sent ? labels : post.goods.flatMap(id => findGoods(id) ?? []).map(item => ({ id: item.id, tipContent: item.name, param: item.id, extParam: picture(item) })),
    videoUrl: post.videoUrl,
    likes: post.likes, isLike, liked: isLike, views: post.views,
    comments: post.comments.length,
    commentList: post.comments.slice(0, 4).map(comment => commentRecord(call, comment)),
    userId: post.userId, userHead: merchantHead, userNickname, isFollow: !!own?.followed.includes(post.userId),
    address: '', categoryId: post.topics[0] ?? '', createTimeStr: ago(post.time),
    topicId: named[0]?.topicId ?? '', topicContent: named[0]?.topicContent ?? '', topicName: named[0]?.topicContent ?? '',
    topicContents: named.map(({ topicId, topicContent }) => ({ id: topicId, communityTopicId: topicId, content: topicContent })),
  }
}
