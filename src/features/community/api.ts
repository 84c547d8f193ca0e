import { request } from '@/gateway'

export interface Post {
  id: number
  /** 1 pictures, anything else a video. */
  type: number
  title?: string
  content?: string
  masterImgUrl: string
  /** Of the cover, were it 750 wide. */
  height?: number
  topicName?: string
  views?: number
  likes?: number
}

export interface PostQuery {
  /** 1 the hottest first, 2 the newest first. */
  orderType?: number
  userId?: string
  /** What `id` names: 1 a topic, 2 a category. */
  type?: number
  id?: string | number
  /** Posts picked one by one, joined by ",". */
  ids?: string
  excludeId?: string | number
}

export const fetchPosts = (page: number, pageSize: number, { orderType = 1, ...query }: PostQuery = {}) =>
  request<{ list: Post[], totalSize: number }>('GET /api/community/getRecommendList/{page}/{pageSize}/{orderType}', {
    params: { page, pageSize, orderType },
    query: { userId: '', type: '', id: '', ids: '', excludeId: '', ...query },
  })

export interface CommunityFigures {
  likeCount?: number
  fansCount?: number
  followCount?: number
  contentCount?: number
}

/** The figures of a member; without an id, those of the shopper. */
export const fetchFigures = async (userId = ''): Promise<CommunityFigures> =>
  (await request<{ data: CommunityFigures }>('GET /api/community/userCenter', { query: { userId } })).data

export const postPage = ({ id, type }: Pick<Post, 'id' | 'type'>) =>
  type === 1 ? `/pages/bbs/imgDetail?id=${id}` : `/pages/bbs/playVideo?id=${id}`
