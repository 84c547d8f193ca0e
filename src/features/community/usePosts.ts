import { onScopeDispose } from 'vue'
import { appEvents } from '@/lib/events'
import { usePagedList, type PageAnswer } from '@/lib/paging'
import type { Post } from './posts'

/** A list of posts: those that are deleted leave it, and a login asks for it anew. */
export function usePosts(fetchPage: (page: number, pageSize: number) => Promise<PageAnswer<Post>>) {
  const posts = usePagedList(fetchPage)
  onScopeDispose(appEvents.on('delete_post', id => { posts.list = posts.list.filter(post => String(post.id) !== id) }))
  return posts
}
