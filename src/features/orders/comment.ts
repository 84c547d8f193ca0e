/*
 * Holds the draft of a shopper's review and maps it to the fields that the API takes for one order
 * line.
 */
import type { Id } from '@/lib/id'
import { hold, type Held } from '@/lib/shape'
import type { Comment } from './api'

export const commentDraft = {
  /** Stars. */
  result: 5,
  /** How clothes fit, counted from 1; 3 is as they should. */
  sizeLevel: 3,
  marks: '',
  pictures: [''],
  video: String,
}
export interface CommentDraft extends Held<typeof commentDraft> {}

export const newComment = (): CommentDraft => hold(commentDraft, {})

/**
 * Pictures become one text, 'a,b' for two of them; sizeLevel stays undefined unless withSize is
 * set.
 */
export const commentOf = (orderProductId: Id, { result, sizeLevel, marks, pictures, video }: CommentDraft, withSize: boolean): Comment => ({
  orderProductId,
  commentGrade: result,
  sizeLevel: withSize ? sizeLevel : undefined,
  commentContent: marks,
  imgsStr: pictures.join(','),
  videoPageUrl: video,
})
