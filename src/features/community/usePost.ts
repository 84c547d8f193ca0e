import { onScopeDispose } from 'vue'
import type { Failure } from '@/gateway'
import { useHere } from '@/kit/here'
import { Id } from '@/lib/id'
import { useLoaded } from '@/lib/loaded'
import { back, stack, switchTab, usePage } from '@/navigation'
import { toast } from '@/platform/toast'
import { fetchPost, GONE } from './api'
import { communityEvents } from './events'
import { heldPost } from './posts'

const READING_TIME = 1200

/** Leaves a page whose subject is no longer there. */
export function leavePage() {
  if (stack.value.length > 1) back()
  else switchTab('/pages/index/index')
}

/** What a page is about, by the id in its address. When the gateway answers `goneCode`, the page leaves once the shopper has read why. */
export function useSubject<Subject>(fetch: (id: Id) => Promise<Subject>, goneCode: string, withoutId: string) {
  const here = useHere()
  let timer: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => clearTimeout(timer))

  const id = Id(usePage().query.id)
  if (!id) toast(withoutId)
  return useLoaded(async () => {
    if (!id) throw { message: withoutId }
    try {
      return await fetch(id)
    } catch (failure) {
      if ((failure as Failure).code === goneCode) timer = setTimeout(() => here.go(leavePage), READING_TIME)
      throw failure
    }
  })
}

/** The post that a page is about. What a list has told of it is there at once. */
export function usePost() {
  const post = useSubject(id => fetchPost(id).catch((failure: Failure) => {
    if (failure.code === GONE) communityEvents.emit('drop', id)
    throw failure
  }), GONE, '参数不能为空')
  post.data ??= heldPost(Id(usePage().query.id))
  return post
}
