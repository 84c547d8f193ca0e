/*
 * Reads and changes community posts, topics, members and comments' reports through the gateway.
 * The post lists share one record shape and pass through known, which turns each record into a
 * post with the function from expectPosts; fetchPost does the same for a single one. Likes,
 * follows and the like are plain calls that leave the screen's state to the caller. Publishing is
 * wrapped in a deed, which is given a way to look whether the post already exists.
 */
import { GOODS } from '@/features/catalogue'
import { request, type Failure } from '@/gateway'
import { Id } from '@/lib/id'
import type { Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { pageOf } from '@/store/pages'
import { useUser } from '@/store/user'
import { has } from '@/tenant/template'
import { Count, expectPosts, postRecord, type GoodsLabel, type Post, type PostPicture } from './posts'

export interface PostQuery {
  /** 1 the hottest first, 2 the newest first. */
  orderType?: number
  userId?: string
  /** What `id` names: 1 a topic, 2 a category. */
  type?: number
  id?: Id
  /** Posts picked one by one, joined by ",". */
  ids?: string
  excludeId?: Id
}

/**
 * Shared by the post lists, so a field added to postRecord is read in all of them.
 */
const POSTS = { holds: pageOf(postRecord) }

/**
 * expectPosts is called before the wait, not when the answer comes, so take belongs to the moment
 * of asking. Page counts pass through unchanged.
 */
async function known(asked: Promise<Held<typeof POSTS.holds>>) {
  const take = expectPosts()
  const { list, ...counts } = await asked
  return { list: list.map(take), ...counts }
}

/**
 * Filters that aren't given go out as empty texts, because the caller's query is spread last and
 * replaces only what it names. A key that is present but undefined would replace the empty text
 * too. orderType is split off since it belongs in the path.
 */
export const fetchPosts = (page: number, pageSize: number, { orderType = 1, ...query }: PostQuery = {}) =>
  known(request('GET /api/community/getRecommendList/{page}/{pageSize}/{orderType}', {
    ...POSTS,
    params: { page, pageSize, orderType },
    query: { userId: '', type: '', id: '', excludeId: '', ...has('pickedPosts') && { ids: '' }, ...query },
  }))

/** Posts of the people whom the shopper follows. */
export const fetchFollowedPosts = (page: number, pageSize: number) =>
  known(request('GET /api/community/getConcernedList/{page}/{pageSize}', { ...POSTS, params: { page, pageSize } }))

export const fetchLikedPosts = (page: number, pageSize: number) =>
  known(request('GET /api/community/getUserLikeList/{page}/{pageSize}', { ...POSTS, params: { page, pageSize } }))

export const fetchPostsOf = (userId: string, page: number, pageSize: number) =>
  known(request('GET /api/community/getNewContent/{page}/{pageSize}', { ...POSTS, params: { page, pageSize }, query: { userId } }))

/**
 * Takes hold of the converter before asking, in the same order as known.
 */
export async function fetchPost(id: Id) {
  const take = expectPosts()
  const { communityDetail } = await request('GET /api/community/getCommunityDetail/{id}', {
    holds: { communityDetail: postRecord }, needs: 'communityDetail', params: { id },
  })
  return take(communityDetail)
}

/**
 * The wanted state picks the path, so this sets a like or takes it back and doesn't toggle: true
 * calls doLike, false unLike.
 */
export const saveLike = (id: Id, on: boolean) =>
  request(`PUT /api/community/like/${on ? 'doLike' : 'unLike'}/{id}`, { params: { id } })

export const saveFollow = (userId: string, on: boolean) =>
  request(`PUT /api/community/follow/${on ? 'doFollow' : 'unFollow'}/{userId}`, { params: { userId } })

export const countShare = (id: Id) => request('GET /api/community/share/{id}', { params: { id } })

/**
 * deletePost swallows this code alone; any other failure still reaches the caller.
 */
export const GONE = '100000'
/** A post that is gone already is as good as deleted: the answer to an earlier try was lost. */
export const deletePost = (id: Id) => request('POST /api/community/delCommunity', { data: { id }, body: 'form' })
  .catch((failure: Failure) => { if (failure.code !== GONE) throw failure })

export const hideAuthor = (unlikeId: string) => request('POST /api/community/unlikeAuthor', { data: { unlikeId }, body: 'form' })

/** Tells the merchant of a post (1) or a comment (2) that doesn't belong here. */
export const report = (objectId: Id, objectType: 1 | 2) =>
  request('POST /api/community/communityReport', { data: { objectId, objectType }, body: 'form' })

/**
 * Serves both as the shape that answers are held to and as the source of the Topic type, so the
 * two can't drift apart.
 */
const topic = { topicId: Id, topicContent: '', views: Count, backgroundUrl: '', shareContent: '' }
export interface Topic extends Held<typeof topic> {}

export const fetchTopics = async (topicContent: string) =>
  (await request('GET /api/community/getTopTopicList', { holds: { topicList: [topic] }, query: { topicContent } })).topicList

export async function fetchTopic(topicId: Id): Promise<Topic> {
  const { topicDetail } = await request('GET /api/community/getTopicDetail/{topicId}', {
    holds: { topicDetail: topic }, needs: 'topicDetail', params: { topicId },
  })
  // The id that was asked for replaces the one in the answer, so callers can rely on it matching
  // their request.
  return { ...topicDetail, topicId }
}

const person = {
  userId: '',
  userNickname: '',
  merchantHead: '',
  /** "1" is a man. */
  userSex: '',
  /** The shopper follows them. */
  follow: false,
  likeCount: Count,
  fansCount: Count,
  followCount: Count,
  contentCount: Count,
}
export interface Person extends Held<typeof person> {}

/** A member and their figures; without an id, the shopper. */
export const fetchPerson = async (userId = '') =>
  (await request('GET /api/community/userCenter', { holds: { data: person }, needs: 'data', query: { userId } })).data

/**
 * One record for both directions: those whom a member follows, and the member's fans.
 */
const relation = { userId: '', userName: '', userImgUrl: '', status: 0 }

/**
 * The name filters on the gateway's side and goes into the query, while the member and the page
 * are part of the path.
 */
export const fetchFollows = (userId: string, followUserName: string, page: number, pageSize: number) =>
  request('GET /api/community/follow/getFollowPage/{page}/{pageSize}/{userId}', {
    holds: pageOf(relation), params: { page, pageSize, userId }, query: { followUserName },
  })

export const fetchFans = (userId: string, page: number, pageSize: number) =>
  request('GET /api/community/follow/getFansPage/{page}/{pageSize}/{userId}', { holds: pageOf(relation), params: { page, pageSize, userId } })

/**
 * What savePost sends, unchanged. Coordinates may be the empty text, so a place isn't needed to
 * publish.
 */
export interface NewPost extends Partial<Pick<Post, 'height' | 'videoUrl'>> {
  type: 1 | 2
  title?: string
  content: string
  masterImgUrl: string
  imgList?: PostPicture[]
  imgTipList?: GoodsLabel[]
  topicId?: Id
  topicContent?: string
  longitude: number | ''
  latitude: number | ''
  address: string
}

/**
 * The cover picture's address names the deed, so two posts with the same masterImgUrl count as the
 * same one here, even if their words differ.
 */
export const savePost = deed(
  ({ masterImgUrl }: NewPost) => `post ${masterImgUrl}`,
  data => request('POST /api/community/saveCommunity', { data }),
  {
    done: '发布成功',
    // An empty object means that the post was found, undefined that it wasn't. Only the first 20
    // posts of the author are searched, and both cover and words must match exactly.
    async look({ masterImgUrl, content }) {
      const { list } = await fetchPostsOf(useUser().storeUserInfo.userId ?? '', 1, 20)
      // The author may have changed their words since.
      return list.some(post => post.masterImgUrl === masterImgUrl && post.content === content) ? {} : undefined
    },
    // It may not be listed yet.
    again: ['刚才的内容可能已经发布成功。\n请先到个人主页看看，以免重复发布。', '仍要发布'],
  },
)

export const uploadToStorage = (data: object) => request('POST /app/fileUpload/uploadFileToAliOSS', { holds: { platFileUrl: '' }, data })

/**
 * The shape of one search result, from which NamedGoods is derived.
 */
const namedGoods = { name: '', prodId: Id, img: '' }
export interface NamedGoods extends Held<typeof namedGoods> {}

/** Goods that an author can name. */
export const searchGoods = async (keyName: string) =>
  (await request(`POST ${GOODS}/searchProductListByKeyName`, { holds: { list: [namedGoods] }, data: { keyName, page: 1, pageSize: 30 } })).list
