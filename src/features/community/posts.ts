import { reactive } from 'vue'
import { identity } from '@/gateway'
import { appEvents } from '@/lib/events'
import type { Id } from '@/lib/id'
import { escape2Html } from '@/lib/text'
import type { ShareRecord } from '@/navigation'
import { has } from '@/tenant/template'

/** Goods that an author names. On a picture they have a place, measured from its top left corner. */
export interface GoodsLabel {
  id?: Id
  tipContent: string
  /** The id of the goods, and their picture. */
  param: Id
  extParam: string
  /** In pixels of the author's screen. */
  axiaxX?: number
  axiaxY?: number
  /** Were the picture 750 wide. */
  axiaxXRpx?: number
  axiaxYRpx?: number
}

export interface PostPicture {
  id?: Id
  url: string
  width: number
  height: number
  imgTipList?: GoodsLabel[]
}

export interface Post {
  id: Id
  /** 1 pictures, 2 a video. */
  type: number
  title?: string
  content?: string
  masterImgUrl: string
  /** Of the tallest picture, were it 750 wide. */
  height?: number
  imgList?: PostPicture[]
  imgTipList?: GoodsLabel[]
  videoUrl?: string
  userId: Id
  userHead?: string
  userNickname?: string
  isFollow?: boolean
  isLike?: boolean
  /** What some lists call `isLike`. */
  liked?: boolean
  likes?: number
  comments?: number
  commentList?: { id: Id, userName: string, commentContent: string }[]
  address?: string
  createTimeStr?: string
  categoryId?: Id
  views?: number
  topicName?: string
  /** Older gateways know one topic for a post. */
  topicId?: Id
  topicContent?: string
  topicContents?: { id: Id, communityTopicId: Id, content: string }[]
}

const posts = new Map<string, Post>()

/** Every page shows the same record of a post, so what is done to it on one shows on all. */
export function knownPost(record: Post): Post {
  const fresh = { ...record, ...record.content && { content: escape2Html(record.content) }, isLike: record.isLike ?? record.liked }
  const held = posts.get(String(record.id))
  if (held) return Object.assign(held, fresh)
  const post = reactive(fresh)
  posts.set(String(record.id), post)
  return post
}

// What they liked is theirs.
appEvents.on('personLeft', () => posts.forEach(post => Object.assign(post, { isLike: false, isFollow: false })))

export const heldPost = (id: Id) => posts.get(String(id))
export const postsOf = (userId: Id) => [...posts.values()].filter(post => String(post.userId) === String(userId))

export const postPage = ({ id, type }: Pick<Post, 'id' | 'type'>) =>
  `/pages/bbs/${type === 1 ? 'imgDetail' : 'playVideo'}?id=${id}`

/** Whether a text is longer than one line, where a Chinese letter takes the room of two others. */
export const isLong = (text: string) => text.length > 22 && text.replace(/[\u0081-\uffff]/g, '--').length >= 44

const LONGEST_TOPIC = 10

export function topicsOf({ topicContents, topicId, topicContent = '' }: Post) {
  const only = Number(topicId) ? [{ id: topicId!, name: topicContent }] : []
  if (!topicContents || !has('severalTopics')) return only
  return topicContents.map(({ communityTopicId: id, content = '' }) =>
    ({ id, name: content.length > LONGEST_TOPIC ? `${content.slice(0, LONGEST_TOPIC)}...` : content }))
}

/** The credit goes to who shares it. */
export const postShare = (post: Post): ShareRecord => ({
  title: post.title || post.content?.slice(0, 20) || '',
  imageUrl: post.masterImgUrl,
  path: `${postPage(post)}&shareUserId=${identity().userId ?? ''}`,
})
