import type { Comment } from './api'

/** From much too small to much too large, counted from 1. */
export const SIZES = ['很小', '偏小', '合适', '偏大', '很大']

export interface CommentDraft {
  /** Stars. */
  result: number
  sizeLevel: number
  marks: string
  pictures: string[]
  video?: string
}

export const newComment = (): CommentDraft => ({ result: 5, sizeLevel: 1, marks: '', pictures: [] })

export const commentOf = (orderProductId: number, { result, sizeLevel, marks, pictures, video }: CommentDraft, withSize: boolean): Comment => ({
  orderProductId,
  commentGrade: result,
  sizeLevel: withSize ? sizeLevel : undefined,
  commentContent: marks,
  imgsStr: pictures.join(','),
  videoPageUrl: video,
})
