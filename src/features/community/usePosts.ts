import { onScopeDispose } from 'vue'
import { usePagedList, type PageAnswer } from '@/lib/paging'
import { onReturn } from '@/navigation'
import { communityEvents } from './events'
import type { Post } from './posts'

/** A list of posts: those that are deleted leave it, and the shopper finds in it what they have just published. */
export function usePosts(
  fetchPage: (page: number, pageSize: number) => Promise<PageAnswer<Post>>, pageSize?: number, isGone?: (post: Post) => boolean,
) {
  const posts = usePagedList(fetchPage, pageSize, 'id', isGone)
  onScopeDispose(communityEvents.on('drop', gone => posts.change(list => list.filter(({ id }) => id !== gone))))

  let isOld = false
  onScopeDispose(communityEvents.on('publish', () => { isOld = posts.page > 0 }))
  onReturn(() => {
    if (isOld) void posts.refresh()
    isOld = false
  })
  return posts
}
