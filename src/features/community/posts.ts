import { reactive } from 'vue'
import { identity } from '@/gateway'
import { appEvents } from '@/lib/events'
import { Id } from '@/lib/id'
import { maybe, readAs, type Held } from '@/lib/shape'
import { escape2Html } from '@/lib/text'
import type { ShareRecord } from '@/navigation'
import { has } from '@/tenant/template'

/** Goods that an author names. On a picture they have a place, measured from its top left corner. */
export const label = {
  id: maybe(Id),
  tipContent: '',
  /** The id of the goods, and their picture. */
  param: maybe(Id),
  extParam: '',
  /** In pixels of the author's screen. */
  axiaxX: Number,
  axiaxY: Number,
  /** Were the picture 750 wide. */
  axiaxXRpx: Number,
  axiaxYRpx: Number,
}
export interface GoodsLabel extends Held<typeof label> {}

export const picture = { id: maybe(Id), url: '', width: 0, height: 0, imgTipList: [label] }
export interface PostPicture extends Held<typeof picture> {}

/** How many, or the gateway's own words for it: 1.2万, 999+. */
export type Count = number | string
export const Count = (value: unknown): Count | undefined => readAs(Number, value) ?? readAs(String, value)
/** Words stay, as nobody can count on from them. */
export const plus = (count: Count = 0, more: number) => typeof count === 'string' ? count : Math.max(0, count + more)

/** Lists tell less of a post than its own page: what may be missing stays as it was known before. */
export const postRecord = {
  id: Id,
  /** 1 pictures, 2 a video. */
  type: 1,
  title: String,
  content: String,
  masterImgUrl: '',
  /** Of the tallest picture, were it 750 wide. */
  height: Number,
  imgList: maybe([picture]),
  imgTipList: maybe([label]),
  videoUrl: String,
  userId: '',
  userHead: String,
  userNickname: String,
  isFollow: Boolean,
  isLike: Boolean,
  /** What some lists call `isLike`. */
  liked: Boolean,
  likes: Count,
  comments: Count,
  commentList: maybe([{ id: Id, userName: '', commentContent: '' }]),
  address: String,
  createTimeStr: String,
  categoryId: maybe(Id),
  views: Count,
  topicName: String,
  /** Older gateways know one topic for a post. */
  topicId: maybe(Id),
  topicContent: String,
  topicContents: maybe([{ communityTopicId: Id, content: '' }]),
}
export interface Post extends Held<typeof postRecord> {}

const posts = new Map<Id, Post>()

/** What the shopper has done to posts, in order. Done twice, an edit is as done once. */
const edits: ((post: Post) => void)[] = []

/** Shows what the shopper has done, and does the same to answers that were asked for before. */
export function changePosts(edit: (post: Post) => void) {
  edits.push(edit)
  posts.forEach(edit)
}

/**
 * Takes in the records that the gateway is just being asked for. Every page shows the same record of a post, so what is
 * done to it on one shows on all.
 */
export function expectPosts() {
  const editsBefore = edits.length
  return (record: Post) => {
    const fresh = { ...record, ...record.content && { content: escape2Html(record.content) }, isLike: record.isLike ?? record.liked }
    const post = posts.get(record.id) ?? reactive(fresh)
    posts.set(record.id, Object.assign(post, fresh))
    edits.slice(editsBefore).forEach(edit => edit(post))
    return post
  }
}

// What they liked is theirs.
appEvents.on('personLeft', () => posts.forEach(post => Object.assign(post, { isLike: false, isFollow: false })))

export const heldPost = (id: Id) => posts.get(id)
export const postsOf = (userId: string) => [...posts.values()].filter(post => post.userId === userId)

export const isVideo = ({ type }: Pick<Post, 'type'>) => type === 2

export const postPage = (post: Pick<Post, 'id' | 'type'>) =>
  `/pages/bbs/${isVideo(post) ? 'playVideo' : 'imgDetail'}?id=${post.id}`

/** Whether a text is longer than one line, where a Chinese letter takes the room of two others. */
export const isLong = (text: string) => text.length > 22 && text.replace(/[\u0081-\uffff]/g, '--').length >= 44

/** An emoji is one letter, and stays whole. */
const beginning = (text: string, letters: number) => [...text].slice(0, letters).join('')
const LONGEST_TOPIC = 10

export function topicsOf({ topicContents, topicId, topicContent = '' }: Post) {
  const only = topicId ? [{ id: topicId, name: topicContent }] : []
  if (!topicContents?.length || !has('severalTopics')) return only
  return topicContents.map(({ communityTopicId: id, content }) => {
    const name = beginning(content, LONGEST_TOPIC)
    return { id, name: name === content ? content : `${name}...` }
  })
}

/** The credit goes to who shares it. */
export const postShare = (post: Post): ShareRecord => ({
  title: post.title || beginning(post.content ?? '', 20),
  imageUrl: post.masterImgUrl,
  path: `${postPage(post)}&shareUserId=${identity().userId ?? ''}`,
})
