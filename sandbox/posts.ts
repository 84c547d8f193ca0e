/*
 * Makes the first community posts from the seed, with ages in hours turned into times counted back
 * from the call.
 */
import { posts } from './seed/community'

const HOUR = 3_600_000

interface Comment { id: number, parent: number, userId: string, text: string, time: number }

export interface Post {
  id: number
  userId: string
  title: string
  content: string
  pictures: string[]
  videoUrl: string
  topics: number[]
  goods: number[]
  /** What an author has sent from the app, as it came. */
  sent?: { height?: number, imgList?: { imgTipList?: object[] }[], imgTipList?: object[] }
  likes: number
  views: number
  time: number
  comments: Comment[]
}

/**
 * Comments start at half the post's age and follow six minutes apart: a post 3 from 10 hours ago
 * gets comments 300 and 301, made 5 and 4.9 hours ago.
 */
export const firstPosts = (): Post[] => posts.map(({ author, hoursAgo, video, comments, ...post }) => ({
  ...post,
  userId: author,
  videoUrl: video ? `/static/video/${video}.mp4` : '',
  time: Date.now() - hoursAgo * HOUR,
  comments: comments.map(([userId, text], index) => ({ id: post.id * 100 + index, parent: 0, userId, text, time: Date.now() - (hoursAgo / 2 - index * 0.1) * HOUR })),
}))
