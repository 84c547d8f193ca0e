/*
 * Serves the community pages: posts, topics, comments, likes, and who follows whom. Posts and
 * topics live in the shop and are shared by everyone, while likes and follows are lists of ids on
 * the member. Reading endpoints filter the shared posts and pass them through record for the
 * current reader, who may be absent. Changing endpoints mostly start from caller and alter those
 * same lists in place, so the next read shows the result. Fans and follows of the seeded authors
 * are not stored but worked out by rule.
 */
import { caller, type Call, type Endpoints } from '../call'
import { commentRecord, personOf, reader, record } from '../community'
import type { Post } from '../posts'
import { pageOf, Refusal } from '../protocol'
import { authors } from '../seed/community'

const records = (call: Call, posts: Post[]) => pageOf(posts.map(post => record(call, post)), call.params)

/**
 * The id may come from a path, a query or a body, so it is made a number first. Callers can rely
 * on getting a post, since a missing one ends the request.
 */
function findPost({ shop }: Call, id: unknown): Post {
  const post = shop.posts.find(post => post.id === Number(id))
  if (!post) throw new Refusal('100000', '内容已被删除')
  return post
}

/**
 * Brings the list to the wanted state and tells whether that changed anything. Adding what is
 * already there, or removing what isn't, does nothing.
 */
const toggle = <T>(list: T[], item: T, on: boolean) => {
  const index = list.indexOf(item)
  if (on && index < 0) list.push(item)
  if (!on && index >= 0) list.splice(index, 1)
  // The comparison with 0 binds first, so this asks whether the wanted state differs from the one
  // before: on with index -1 is true, on with index 2 is false.
  return on !== index >= 0
}

const like = (on: boolean) => (call: Call) => {
  const post = findPost(call, call.params.id)
  // The counter moves only when the member's list did, so liking the same post twice counts once,
  // and taking back a like that was never given doesn't lower it.
  if (toggle(caller(call).likedPosts, post.id, on)) post.likes += on ? 1 : -1
}
const follow = (on: boolean) => (call: Call) => { toggle(caller(call).followed, call.params.id!, on) }

/** Every other author is a fan of the shopper's, and all of them follow each other. */
const fansOf = (call: Call, id: string) => isReader(call, id)
  ? authors.filter((_, index) => index % 2 === 0).map(({ userId }) => userId)
  : [...authors.map(({ userId }) => userId).filter(other => other !== id), ...reader(call)?.followed.includes(id) ? [reader(call)!.userId] : []]
/**
 * The counterpart of fansOf: the reader has a real list, and anyone else follows all authors but
 * themselves.
 */
const followsOf = (call: Call, id: string) => isReader(call, id) ? reader(call)!.followed : authors.map(({ userId }) => userId).filter(other => other !== id)

/** Apps name a member by either id. */
const isReader = (call: Call, id: string) => {
  const member = reader(call)
  // Without a reader this is false for every id, which is why the true branches above may use
  // reader(call) without a check.
  return !!member && [member.userId, member.merchantId].includes(id)
}

/** Without an id, people mean themselves. */
const named = (call: Call, id: string | undefined) => id || caller(call).userId

/**
 * fansOf is asked about the reader here, not about the person listed, because the status describes
 * how that person stands to the reader.
 */
const people = (call: Call, ids: string[]) => pageOf(ids.map(id => {
  const { userId, userNickname, merchantHead } = personOf(call, id)
  const follows = !!reader(call)?.followed.includes(id)
  const isFan = fansOf(call, reader(call)?.userId ?? '').includes(id)
  // 3 is mutual, 2 means only they follow the reader, 1 means only the reader follows them, and 4
  // is neither.
  return { userId, userName: userNickname, userImgUrl: merchantHead, status: isFan ? (follows ? 3 : 2) : follows ? 1 : 4 }
}), call.params)

/** Posts, comments, likes and who follows whom. */
export default {
  'GET /api/community/getRecommendList/{page}/{pageSize}/{order}': call => {
    const { userId, type, id, ids, excludeId } = call.query
    // Filters that weren't sent let everything through. Type "1" accepts a topic anywhere in the
    // post and needs no id, while type "2" looks at the first topic alone.
    const posts = call.shop.posts.filter(post =>
      (!userId || post.userId === userId) && (!ids || ids.split(',').includes(String(post.id)))
      && (type !== '1' || !id || post.topics.includes(Number(id))) && (type !== '2' || post.topics[0] === Number(id)) && String(post.id) !== excludeId)
    // Order "2" puts the newest first, any other the most liked. Sorting works on the filtered
    // copy, so the shop's own order stays.
    return records(call, posts.sort((a, b) => call.params.order === '2' ? b.time - a.time : b.likes - a.likes))
  },
  'GET /api/community/getConcernedList/{page}/{pageSize}': call => records(call, call.shop.posts.filter(({ userId }) => caller(call).followed.includes(userId))),
  'GET /api/community/getUserLikeList/{page}/{pageSize}': call => records(call, call.shop.posts.filter(({ id }) => caller(call).likedPosts.includes(id))),
  'GET /api/community/getNewContent/{page}/{pageSize}': call => records(call, call.shop.posts.filter(({ userId }) => userId === named(call, call.query.userId))),
  'GET /api/community/getCommunityDetail/{id}': call => {
    const post = findPost(call, call.params.id)
    // The view is counted before the record is made, so this visit is already part of the post's
    // count.
    post.views++
    return { communityDetail: record(call, post) }
  },
  'GET /api/community/share/{id}': () => {},

  'GET /api/community/getTopTopicList': ({ query, shop }) => ({ topicList: shop.topics.filter(({ topicContent }) => topicContent.includes(query.topicContent ?? '')) }),
  'GET /api/community/getTopicDetail/{id}': ({ params, shop }) => {
    const topicDetail = shop.topics.find(({ topicId }) => topicId === Number(params.id))
    if (!topicDetail) throw new Refusal('100001', '话题不存在')
    return { topicDetail }
  },

  'GET /api/community/userCenter': call => {
    const member = reader(call)
    const person = personOf(call, named(call, call.query.userId))
    // From here on the id comes from person and not from the query, which can be empty or hold the
    // other of a member's two ids.
    const posts = call.shop.posts.filter(({ userId }) => userId === person.userId)
    const fans = fansOf(call, person.userId).length
    return {
      data: {
        ...person, contentCount: posts.length, likeCount: posts.reduce((sum, { likes }) => sum + likes, 0), fansCount: fans, fansNum: fans,
        followCount: followsOf(call, person.userId).length, follow: !!member?.followed.includes(person.userId),
      },
    }
  },
  'PUT /api/community/like/doLike/{id}': like(true),
  'PUT /api/community/like/unLike/{id}': like(false),
  'PUT /api/community/follow/doFollow/{id}': follow(true),
  'PUT /api/community/follow/unFollow/{id}': follow(false),
  'GET /api/community/follow/getFollowPage/{page}/{pageSize}/{id}': call =>
    people(call, followsOf(call, named(call, call.params.id)).filter(id => personOf(call, id).userNickname.includes(call.query.followUserName ?? ''))),
  'GET /api/community/follow/getFansPage/{page}/{pageSize}/{id}': call => people(call, fansOf(call, named(call, call.params.id))),

  'GET /api/community/comment/list/{page}/{pageSize}': call => {
    const { comments } = findPost(call, call.query.commentObjectId)
    // Parent 0 marks comments on the post itself. With a commentId the same endpoint lists the
    // replies to that comment.
    const parent = Number(call.query.commentId) || 0
    const list = comments.filter(comment => comment.parent === parent)
      .map(comment => commentRecord(call, comment, comments.filter(reply => reply.parent === comment.id).length))
    // commentCount covers replies too, so it can exceed the comments in this list: two comments
    // with three replies between them give 5.
    return { ...pageOf(list, call.params), commentCount: comments.length }
  },
  'POST /api/community/comment/commit': call => {
    const { userId } = caller(call)
    const { comments } = findPost(call, call.data.commentObjectId)
    // One timestamp serves as both id and time, and the app gets it back to refer to the new
    // comment.
    const id = Date.now()
    comments.unshift({ id, parent: Number(call.data.commentId) || 0, userId, text: call.data.commentContent, time: id })
    return { commitId: id }
  },
  'DELETE /api/community/comment/delete/{id}': ({ shop, params }) => {
    const id = Number(params.id)
    // Only the comment's id is sent, so all posts are searched. Direct replies go along with it,
    // since they would have no parent left to be listed under.
    for (const post of shop.posts) post.comments = post.comments.filter(comment => comment.id !== id && comment.parent !== id)
  },

  'POST /api/community/saveCommunity': call => {
    const { userId } = caller(call)
    const { title = '', content, masterImgUrl, imgList, videoUrl = '', topicId, topicContent } = call.data
    const { topics, posts } = call.shop
    // A topic is found by number or by its exact text, so typing the name of a known topic doesn't
    // create it again.
    let topic = topics.find(known => known.topicId === Number(topicId) || known.topicContent === topicContent)
    // Numbers go on from the length of the list, so 8 topics make the next one 9. This holds only
    // as long as topics are never removed.
    if (!topic && topicContent) topics.push(topic = { topicId: topics.length + 1, topicContent, views: 0, isHot: 0, backgroundUrl: '', shareContent: '' })
    // New posts go to the front, which is what lists without a sort of their own rely on. The
    // pictures come from imgList, or from the single masterImgUrl if there is no list, and sent
    // keeps the body as it arrived.
    posts.unshift({
      id: Date.now(), userId, title, content, videoUrl, time: Date.now(), likes: 0, views: 0, comments: [], sent: call.data, goods: [],
      pictures: imgList?.map(({ url }: { url: string }) => url) ?? [masterImgUrl], topics: topic ? [topic.topicId] : [],
    })
  },
  'POST /api/community/delCommunity': call => {
    const post = findPost(call, call.data.id)
    if (post.userId !== reader(call)?.userId) throw new Refusal('200030', '只能删除自己的动态')
    // The post is taken out of the shared array itself, after the check that the reader wrote it.
    call.shop.posts.splice(call.shop.posts.indexOf(post), 1)
  },
  'POST /api/community/unlikeAuthor': call => { call.shop.posts = call.shop.posts.filter(({ userId }) => userId !== call.data.unlikeId) },
  'POST /api/community/communityReport': () => {},
} satisfies Endpoints
