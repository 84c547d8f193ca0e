import { guardLogin } from '@/gateway'
import type { Here } from '@/kit/here'
import type { Id } from '@/lib/id'
import { numFormatter } from '@/lib/text'
import { toast } from '@/platform/toast'
import { useUser } from '@/store/user'
import { saveFollow, saveLike } from './api'
import { communityEvents } from './events'
import { changePosts, plus, type Count, type Post } from './posts'

export const isShopper = (userId?: string) => !!userId && userId === useUser().storeUserInfo.userId

/** A count below its sign, or the word for what nobody has done yet. */
export const countOr = (count: Count | undefined, word: string) => count ? numFormatter(count) : word

const underway = new Set<string>()

/** Shows at once what the shopper has switched, and switches it back when the gateway refuses; further taps wait for its answer. */
async function atOnce(subject: string, on: boolean, show: (on: boolean) => void, save: () => Promise<unknown>) {
  if (underway.has(subject)) return
  underway.add(subject)
  show(on)
  try {
    await save()
    // What was asked for meanwhile may not know it yet.
    show(on)
  } catch (failure) {
    show(!on)
    if (failure instanceof Error) throw failure
  } finally {
    underway.delete(subject)
  }
}

function showLike(id: Id, likes: boolean) {
  changePosts(post => {
    if (post.id !== id || !!post.isLike === likes) return
    post.isLike = likes
    post.likes = plus(post.likes, likes ? 1 : -1)
  })
}

export const toggleLike = ({ id, isLike }: Post) => guardLogin(() => atOnce(`like ${id}`, !isLike, likes => showLike(id, likes), async () => {
  await saveLike(id, !isLike)
  toast(isLike ? '取消点赞' : '点赞成功')
}))

function showFollow(userId: string, follows: boolean) {
  changePosts(post => { if (post.userId === userId) post.isFollow = follows })
  communityEvents.emit('follow', { userId, follows })
}

/** Follows somebody, or no longer after a question, over which `title` stands. */
export const toggleFollow = (here: Here, userId: string, follows = false, title?: string) => guardLogin(async () => {
  const subject = `follow ${userId}`
  if (underway.has(subject) || (follows && !await here.confirm({ title, message: '确认不再关注？' }))) return
  await atOnce(subject, !follows, now => showFollow(userId, now), async () => {
    await saveFollow(userId, !follows)
    toast(follows ? '取消关注' : '关注成功')
  })
})
