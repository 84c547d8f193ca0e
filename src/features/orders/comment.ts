import type { Comment } from './api'

export interface CommentDraft {
  /** Stars. */
  result: number
  /** How clothes fit, counted from 1. */
  sizeLevel: number
  marks: string
  pictures: string[]
  video?: string
}

const FITS = 3

export const newComment = (): CommentDraft => ({ result: 5, sizeLevel: FITS, marks: '', pictures: [] })

export const commentOf = (orderProductId: number, { result, sizeLevel, marks, pictures, video }: CommentDraft, withSize: boolean): Comment => ({
  orderProductId,
  commentGrade: result,
  sizeLevel: withSize ? sizeLevel : undefined,
  commentContent: marks,
  imgsStr: pictures.join(','),
  videoPageUrl: video,
})
