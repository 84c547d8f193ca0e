import { computed, effectScope, reactive } from 'vue'
import { usePagedList, type OwnList, type PagedList } from '@/lib/paging'
import { useUser } from '@/store/user'
import { deleteComment, fetchComments, saveComment, type Comment } from './api'
import type { Post } from './posts'

/** A comment on a post with its replies, which come when the shopper asks for them. */
export type Thread = Comment & { replies: PagedList<Comment> }

/** The comments on a post. What the shopper writes stands there at once, and goes again when it is refused. */
export function useComments(post: () => Post) {
  // Threads come while the comments are shown, and end with them.
  const life = effectScope()
  const threadOf = (comment: Comment, { id }: Post): Thread => Object.assign(comment, {
    replies: life.run(() => usePagedList((page, pageSize) => fetchComments(page, pageSize, id, comment.id)))!,
  })

  const threads: OwnList<Thread> = usePagedList(async (page, pageSize) => {
    const subject = post()
    const { list, totalSize, commentCount = 0 } = await fetchComments(page, pageSize, subject.id)
    subject.comments = commentCount
    // New comments push older ones onto the next page.
    const fresh = page === 1 ? list : list.filter(({ id }) => !threads.list.some(known => known.id === id))
    return { list: fresh.map(comment => threadOf(comment, subject)), totalSize }
  })

  const count = (subject: Post, more: number) => { subject.comments = Math.max(0, (subject.comments ?? 0) + more) }

  function take(comment: Comment, parent?: Thread) {
    if (parent) parent.replies.list = parent.replies.list.filter(other => other !== comment)
    else threads.list = threads.list.filter(other => other !== comment)
  }

  async function add(commentContent: string, parent?: Thread) {
    const subject = post()
    const user = useUser()
    const comment = threadOf(reactive({
      id: '',
      commentContent,
      commentTime: '刚刚',
      // Who writes may not be known yet, just after the app has opened.
      userId: computed(() => user.storeUserInfo.userId ?? ''),
      userName: computed(() => user.storeUserInfo.userNickName ?? ''),
      merchantHead: computed(() => user.storeUserInfo.merchantLogo),
    }), subject)
    if (parent) parent.replies.list.unshift(comment)
    else threads.list.unshift(comment)
    count(subject, 1)
    try {
      comment.id = (await saveComment(subject.id, parent?.id ?? '', commentContent)).commitId
    } catch (failure) {
      take(comment, parent)
      count(subject, -1)
      throw failure
    }
    if (parent) parent.count = (parent.count ?? 0) + 1
    else subject.commentList?.unshift(comment)
  }

  /** Replies go with the comment that they answer. */
  async function remove(comment: Comment, parent?: Thread) {
    const subject = post()
    await deleteComment(comment.id)
    take(comment, parent)
    count(subject, -1 - (comment.count ?? 0))
    if (parent) parent.count = Math.max(0, (parent.count ?? 0) - 1)
    else subject.commentList = subject.commentList?.filter(({ id }) => String(id) !== String(comment.id))
  }

  return { threads, add, remove }
}
