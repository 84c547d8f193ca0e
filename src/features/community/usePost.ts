import { onScopeDispose } from 'vue'
import type { Failure } from '@/gateway'
import { useLoaded } from '@/lib/loaded'
import { back, stack, switchTab, topPage, usePage } from '@/navigation'
import { toast } from '@/platform/toast'
import { fetchPost } from './api'
import { heldPost } from './posts'

const READING_TIME = 1200

/** What a page is about. When the gateway answers `goneCode`, the page leaves once the shopper has read why. */
export function useSubject<Subject>(goneCode: string, fetch: () => Promise<Subject>) {
  const page = usePage()
  let timer: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => clearTimeout(timer))

  function leave() {
    if (topPage.value !== page) return
    if (stack.value.length > 1) back()
    else switchTab('/pages/index/index')
  }

  return useLoaded(() => fetch().catch((failure?: Failure) => {
    if (failure?.code === goneCode) timer = setTimeout(leave, READING_TIME)
    throw failure
  }))
}

/** The post that a page is about. What a list has told of it is there at once. */
export function usePost(id: string) {
  if (!id) toast('参数不能为空')
  const post = useSubject('100000', () => id ? fetchPost(id) : Promise.reject())
  post.data ??= heldPost(id)
  return post
}
