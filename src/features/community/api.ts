import { GOODS } from '@/features/catalogue'
import { oldRequest } from '@/gateway'
import type { AppEvents } from '@/lib/events'
import type { Id } from '@/lib/id'
import type { PageAnswer } from '@/lib/paging'
import { has } from '@/tenant/template'
import { knownPost, type GoodsLabel, type Post } from './posts'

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

async function known(answer: Promise<PageAnswer<Post>>): Promise<PageAnswer<Post>> {
  const { list, totalSize } = await answer
  return { list: (list ?? []).map(knownPost), totalSize }
}

export const fetchPosts = (page: number, pageSize: number, { orderType = 1, ...query }: PostQuery = {}) =>
  known(oldRequest('GET /api/community/getRecommendList/{page}/{pageSize}/{orderType}', {
    params: { page, pageSize, orderType },
    query: { userId: '', type: '', id: '', excludeId: '', ...has('pickedPosts') && { ids: '' }, ...query },
  }))

/** Posts of the people whom the shopper follows. */
export const fetchFollowedPosts = (page: number, pageSize: number) =>
  known(oldRequest('GET /api/community/getConcernedList/{page}/{pageSize}', { params: { page, pageSize } }))

export const fetchLikedPosts = (page: number, pageSize: number) =>
  known(oldRequest('GET /api/community/getUserLikeList/{page}/{pageSize}', { params: { page, pageSize } }))

export const fetchPostsOf = (userId: string, page: number, pageSize: number) =>
  known(oldRequest('GET /api/community/getNewContent/{page}/{pageSize}', { params: { page, pageSize }, query: { userId } }))

export async function fetchPost(id: Id) {
  const { communityDetail }: { communityDetail: Post } =
    await oldRequest('GET /api/community/getCommunityDetail/{id}', { needs: 'communityDetail', params: { id } })
  return knownPost(communityDetail)
}

export const saveLike = (id: Id, on: boolean) =>
  oldRequest(`PUT /api/community/like/${on ? 'doLike' : 'unLike'}/{id}`, { params: { id } })

export const saveFollow = (userId: Id, on: boolean) =>
  oldRequest(`PUT /api/community/follow/${on ? 'doFollow' : 'unFollow'}/{userId}`, { params: { userId } })

export const countShare = (id: Id) => oldRequest('GET /api/community/share/{id}', { params: { id } })
export const deletePost = (id: Id) => oldRequest('POST /api/community/delCommunity', { data: { id }, body: 'form' })
export const hideAuthor = (unlikeId: Id) => oldRequest('POST /api/community/unlikeAuthor', { data: { unlikeId }, body: 'form' })

/** Tells the merchant of a post (1) or a comment (2) that doesn't belong here. */
export const report = (objectId: Id, objectType: 1 | 2) =>
  oldRequest('POST /api/community/communityReport', { data: { objectId, objectType }, body: 'form' })

export interface Comment {
  id: Id
  userId: Id
  userName: string
  merchantHead?: string
  commentContent: string
  commentTime: string
  /** Its replies, on the gateway's side. */
  count?: number
}

/** Comments on a post, or the replies to one of them. */
export const fetchComments = (
  page: number, pageSize: number, commentObjectId: Id, commentId: Id = '',
): Promise<PageAnswer<Comment> & { commentCount?: number }> =>
  oldRequest('GET /api/community/comment/list/{page}/{pageSize}', { holds: { list: [] },
    params: { page, pageSize }, query: { commentId, commentObjectId },
  })

export const saveComment = (commentObjectId: Id, commentId: Id, commentContent: string): Promise<{ commitId: Id }> =>
  oldRequest('POST /api/community/comment/commit', { data: { commentObjectId, commentId, commentContent } })

export const deleteComment = (commentId: Id) => oldRequest('DELETE /api/community/comment/delete/{commentId}', { params: { commentId } })

export interface Topic {
  topicId: Id
  topicContent: string
  views?: number
  backgroundUrl?: string
  shareContent?: string
}

export const fetchTopics = async (topicContent: string) =>
  (await oldRequest<{ topicList?: Topic[] }>('GET /api/community/getTopTopicList', { query: { topicContent } })).topicList ?? []

export async function fetchTopic(topicId: Id): Promise<Topic> {
  const { topicDetail }: { topicDetail: Topic } = await oldRequest('GET /api/community/getTopicDetail/{topicId}', { needs: 'topicDetail', params: { topicId } })
  return { ...topicDetail, topicId }
}

export interface CommunityFigures {
  likeCount?: number
  fansCount?: number
  followCount?: number
  contentCount?: number
}

export interface Person extends CommunityFigures {
  userId: Id
  userNickname?: string
  merchantHead?: string
  /** "1" is a man. */
  userSex?: string
  /** The shopper follows them. */
  follow?: boolean
}

/** A member and their figures; without an id, the shopper. */
export const fetchFigures = async (userId: Id = ''): Promise<Person> =>
  (await oldRequest<{ data: Person }>('GET /api/community/userCenter', { query: { userId } })).data

export interface Relation {
  userId: Id
  userName?: string
  userImgUrl?: string
  status: number
}

export const fetchFollows = (userId: Id, followUserName: string, page: number, pageSize: number): Promise<PageAnswer<Relation>> =>
  oldRequest('GET /api/community/follow/getFollowPage/{page}/{pageSize}/{userId}', { params: { page, pageSize, userId }, query: { followUserName } })

export const fetchFans = (userId: Id, page: number, pageSize: number): Promise<PageAnswer<Relation>> =>
  oldRequest('GET /api/community/follow/getFansPage/{page}/{pageSize}/{userId}', { params: { page, pageSize, userId } })

export interface NewPost extends Partial<Pick<Post, 'imgList' | 'height' | 'videoUrl'>> {
  type: 1 | 2
  title?: string
  content: string
  masterImgUrl: string
  imgTipList?: GoodsLabel[]
  topicId?: Id
  topicContent?: string
  longitude: number | ''
  latitude: number | ''
  address: string
}

export const savePost = (data: NewPost) => oldRequest('POST /api/community/saveCommunity', { data })

export const uploadFile = (data: object) => oldRequest('POST /app/fileUpload/uploadFileToAliOSS', { data })

type NamedGoods = AppEvents['labelChooseGoods']

/** Goods that an author can name. */
export const searchGoods = async (keyName: string) => (await oldRequest<{ list: NamedGoods[] }>(
  `POST ${GOODS}/searchProductListByKeyName`, { data: { keyName, page: 1, pageSize: 30 } })).list
