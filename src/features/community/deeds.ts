import { guardLogin } from '@/gateway'
import { confirm } from '@/kit/dialog'
import { appEvents } from '@/lib/events'
import type { Id } from '@/lib/id'
import { numFormatter } from '@/lib/text'
import { toast } from '@/platform/toast'
import { useUser } from '@/store/user'
import { saveFollow, saveLike } from './api'
import { postsOf, type Post } from './posts'

export const isShopper = (userId?: Id) => {
  const own = useUser().storeUserInfo.userId
  return !!own && own === String(userId)
}

/** A count below its sign, or the word for what nobody has done yet. */
export const countOr = (count: number | undefined, word: string) => count ? numFormatter(count) : word

const underway = new Set<string>()

/** Shows at once what the shopper has done and takes it back when the gateway refuses; further taps wait for its answer. */
async function atOnce(subject: string, show: (done: boolean) => void, save: () => Promise<unknown>) {
  if (underway.has(subject)) return
  underway.add(subject)
  show(true)
  try {
    await save()
  } catch (failure) {
    show(false)
    if (failure instanceof Error) throw failure
  } finally {
    underway.delete(subject)
  }
}

export const toggleLike = (post: Post) => guardLogin(() => {
  const likes = !post.isLike
  const before = post.likes ?? 0
  return atOnce(`like ${post.id}`, done => {
    post.isLike = done === likes
    post.likes = done ? Math.max(0, before + (likes ? 1 : -1)) : before
  }, async () => {
    await saveLike(post.id, likes)
    toast(likes ? '点赞成功' : '取消点赞')
  })
})

interface FollowOptions {
  /** Draws the new state where no post tells it. */
  show?: (follows: boolean) => void
  /** Stands over the question. */
  title?: string
}

/** Follows somebody, or no longer after a question. */
export const toggleFollow = (userId: Id, follows: boolean, { show, title }: FollowOptions = {}) => guardLogin(async () => {
  const subject = `follow ${userId}`
  if (underway.has(subject) || follows && !await confirm({ title, message: '确认不再关注？' })) return
  const posts = postsOf(userId)
  await atOnce(subject, done => {
    const now = done !== follows
    for (const post of posts) post.isFollow = now
    show?.(now)
  }, async () => {
    await saveFollow(userId, !follows)
    toast(follows ? '取消关注' : '关注成功')
  })
})

export const toggleAuthor = ({ userId, isFollow }: Post, title?: string) => toggleFollow(userId, !!isFollow, { title })

/** Takes a post out of every list that shows it. */
export const dropPost = ({ id }: Post) => appEvents.emit('delete_post', String(id))
