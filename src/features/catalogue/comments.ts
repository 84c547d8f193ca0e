import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { themePicture } from '@/tenant/profile'

/** How clothes turn out, from much too small to much too large, counted from 1. */
export const SIZES = ['很小', '偏小', '合适', '偏大', '很大']

export interface Reply {
  /** 1 a shopper, 2 the merchant. */
  source: number
  replyUserHead?: string
  replyUserName?: string
  replyContent: string
  replyTime: string | number
}

/** What somebody says of goods that they have bought. */
export interface Comment {
  id: number
  /** 1 when the merchant wrote it. */
  isSelf: number
  commentUserHead?: string
  commentUserName: string
  commentUserLevelName?: string
  createTime: string | number
  prodName?: string
  /** 1 much too small to 5 much too large. */
  sizeLevel?: number | string
  commentContent?: string
  imgList?: { url: string }[]
  videoUrl?: string
  /** The cover of the video; without one there is no video. */
  videoPageUrl?: string
  replyNum?: number
  /** The first few replies. */
  replyList?: Reply[]
}

export interface CommentCounts { goodNum: number, middleNum: number, badNum: number, imgNum: number, videoNum: number }

interface Answer<Item> { list: Item[], totalSize: number }

export const fetchCommentCounts = (prodId: Id): Promise<CommentCounts> =>
  oldRequest('GET /api/shop/getProductCommentStat/{prodId}', { params: { prodId } })

/** `filter`: 0 all, 1 good, 2 middling, 3 bad, 4 with pictures, 5 with a video, 6 the newest. */
export const fetchComments = (prodId: Id, page: number, pageSize: number, filter: number): Promise<Answer<Comment>> =>
  oldRequest('GET /api/shop/getProductCommentList/{prodId}/{page}/{pageSize}/{filter}', { holds: { list: [] }, params: { prodId, page, pageSize, filter } })

export const fetchReplies = (commentId: Id, page: number, pageSize: number): Promise<Answer<Reply>> =>
  oldRequest('GET /api/shop/getCommentReplyList/{commentId}/{page}/{pageSize}', { holds: { list: [] }, params: { commentId, page, pageSize } })

export const saveReply = (commentId: Id, replyContent: string) =>
  oldRequest('POST /api/shop/saveCommmentReply', { body: 'form', data: { commentId, replyContent } })

const picture = (name: string) => themePicture(`common/comment-${name}.png`)

/** The face beside what somebody wrote. */
export const faceOf = (byMerchant: boolean, head?: string) => byMerchant ? picture('merchant') : head || picture('user')
