import { computed, effectScope, onScopeDispose, reactive } from 'vue'
import { request } from '@/gateway'
import type { Here } from '@/kit/here'
import { Id } from '@/lib/id'
import { usePagedList, type OwnList } from '@/lib/paging'
import type { Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { pageOf } from '@/store/pages'
import { useUser } from '@/store/user'
import { Count, plus, type Post } from './posts'

const commentRecord = {
  id: Id,
  userId: '',
  userName: '',
  merchantHead: String,
  commentContent: '',
  commentTime: '',
  /** Its replies, on the gateway's side. */
  count: 0,
}
export interface Comment extends Held<typeof commentRecord> {}

/** Comments on a post, or the replies to one of them. */
const fetchComments = (page: number, pageSize: number, commentObjectId: Id, commentId: Id | '' = '') =>
  request('GET /api/community/comment/list/{page}/{pageSize}', {
    holds: { ...pageOf(commentRecord), commentCount: Count }, params: { page, pageSize }, query: { commentId, commentObjectId },
  })

interface NewComment { commentObjectId: Id, commentId: Id | '', commentContent: string }

const saveComment = deed(
  ({ commentObjectId, commentId }: NewComment) => `comment ${commentObjectId} ${commentId}`,
  async data => (await request('POST /api/community/comment/commit', { holds: { commitId: Id }, data })).commitId,
  {
    done: '发送成功',
    async look({ commentObjectId, commentId, commentContent }) {
      const { list } = await fetchComments(1, 20, commentObjectId, commentId)
      const { userId } = useUser().storeUserInfo
      return list.find(known => known.userId === userId && known.commentContent === commentContent)?.id
    },
  },
)

const deleteComment = (commentId: Id) => request('DELETE /api/community/comment/delete/{commentId}', { params: { commentId } })

/** A comment on a post with its replies, which come when the shopper asks for them. */
export type Thread = Comment & { replies: OwnList<Comment> }

/** The comments on a post. What the shopper writes stands there at once, and goes again when it is refused. */
export function useComments(post: () => Post) {
  // Threads come while the comments are shown, and end with them, or when these are read anew.
  let life = effectScope(true)
  onScopeDispose(() => life.stop())
  const threadOf = (comment: Comment, { id }: Post): Thread => Object.assign(comment, {
    replies: life.run(() => usePagedList((page, pageSize) => fetchComments(page, pageSize, id, comment.id), 20, 'id'))!,
  })

  const threads: OwnList<Thread> = usePagedList(async (page, pageSize) => {
    const subject = post()
    if (page === 1) {
      life.stop()
      life = effectScope(true)
    }
    const { list, commentCount, ...counts } = await fetchComments(page, pageSize, subject.id)
    subject.comments = commentCount ?? subject.comments
    return { list: list.map(comment => threadOf(comment, subject)), ...counts }
  }, 20, 'id')

  const count = (subject: Post, more: number) => { subject.comments = plus(subject.comments, more) }
  const listOf = (parent?: Thread) => (parent?.replies ?? threads) as OwnList<Comment>
  const without = (gone: Comment) => (list: Comment[]) => list.filter(({ id }) => id !== gone.id)

  async function add(here: Here, commentContent: string, parent?: Thread) {
    const subject = post()
    const user = useUser()
    const comment = threadOf(reactive({
      id: Id(0),
      commentContent,
      commentTime: '刚刚',
      count: 0,
      // Who writes may not be known yet, just after the app has opened.
      userId: computed(() => user.storeUserInfo.userId ?? ''),
      userName: computed(() => user.storeUserInfo.userNickName ?? ''),
      merchantHead: computed(() => user.storeUserInfo.merchantLogo),
    }), subject)
    const isCounting = threads.isLoading
    const show = () => listOf(parent).change(list => [comment, ...without(comment)(list)])
    show()
    count(subject, 1)
    try {
      comment.id = await saveComment(here, { commentObjectId: subject.id, commentId: parent?.id ?? '', commentContent })
    } catch (failure) {
      listOf(parent).change(without(comment))
      count(subject, -1)
      throw failure
    }
    // An answer that came meanwhile may hold it already, or have counted without it.
    show()
    if (isCounting) void threads.refresh()
    if (parent) parent.count++
    else subject.commentList?.unshift(comment)
  }

  /** Replies go with the comment that they answer. */
  async function remove(comment: Comment, parent?: Thread) {
    const subject = post()
    await deleteComment(comment.id)
    listOf(parent).change(without(comment))
    count(subject, -1 - comment.count)
    if (parent) parent.count = Math.max(0, parent.count - 1)
    else subject.commentList = subject.commentList?.filter(({ id }) => id !== comment.id)
  }

  return { threads, add, remove }
}
