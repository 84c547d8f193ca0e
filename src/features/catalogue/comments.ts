import { request } from '@/gateway'
import { Id } from '@/lib/id'
import type { Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { pageOf } from '@/store/pages'
import { themePicture } from '@/tenant/profile'

/** How clothes turn out, from much too small to much too large, counted from 1. */
export const SIZES = ['很小', '偏小', '合适', '偏大', '很大']

const reply = {
  /** 1 a shopper, 2 the merchant. */
  source: 1,
  replyUserHead: '',
  replyUserName: '',
  replyContent: '',
  replyTime: '',
}
export const isFromMerchant = ({ source }: Pick<Held<typeof reply>, 'source'>) => source === 2

const comment = {
  id: Id,
  /** 1 when the merchant wrote it. */
  isSelf: 0,
  commentUserHead: '',
  commentUserName: '',
  commentUserLevelName: '',
  createTime: '',
  prodName: '',
  /** A place in `SIZES`, or words of the gateway's own. */
  sizeLevel: '',
  commentContent: '',
  imgList: [{ url: '' }],
  videoUrl: '',
  /** The cover of the video; without one there is no video. */
  videoPageUrl: '',
  replyNum: 0,
  /** The first few replies. */
  replyList: [reply],
}
/** What somebody says of goods that they have bought. */
export interface Comment extends Held<typeof comment> {}

const counts = { goodNum: 0, middleNum: 0, badNum: 0, imgNum: 0, videoNum: 0 }
export type CommentCounts = typeof counts

export const fetchCommentCounts = (prodId: Id) =>
  request('GET /api/shop/getProductCommentStat/{prodId}', { holds: counts, params: { prodId } })

/** `filter`: 0 all, 1 good, 2 middling, 3 bad, 4 with pictures, 5 with a video, 6 the newest. */
export const fetchComments = (prodId: Id, page: number, pageSize: number, filter: number) =>
  request('GET /api/shop/getProductCommentList/{prodId}/{page}/{pageSize}/{filter}', { holds: pageOf(comment), params: { prodId, page, pageSize, filter } })

export const fetchReplies = (commentId: Id, page: number, pageSize: number) =>
  request('GET /api/shop/getCommentReplyList/{commentId}/{page}/{pageSize}', { holds: pageOf(reply), params: { commentId, page, pageSize } })

interface NewReply { commentId: Id, replyContent: string }

export const saveReply = deed(({ commentId, replyContent }: NewReply) => `reply ${commentId} ${replyContent}`, (data: NewReply) =>
  request('POST /api/shop/saveCommmentReply', { body: 'form', data }), {
  done: '回复已发送',
  again: ['这条回复可能已经发出。\n请先看看评论下的回复，以免重复。', '仍要发送'],
})

const picture = (name: string) => themePicture(`common/comment-${name}.png`)

/** The face beside what somebody wrote. */
export const faceOf = (byMerchant: boolean, head?: string) => byMerchant ? picture('merchant') : head || picture('user')
