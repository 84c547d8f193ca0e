import { computed, inject, onBeforeUnmount, provide, shallowReactive, type InjectionKey, type Ref } from 'vue'

const UPLOADS: InjectionKey<Set<Ref<unknown>>> = Symbol('uploads')

/** For a form with pictures: what to tell a shopper who sends it while one of them is still on its way. */
export function useUnsent() {
  const uploads = shallowReactive(new Set<Ref<unknown>>())
  provide(UPLOADS, uploads)
  return computed(() => [...uploads].some(file => file.value) ? '图片还在上传，请稍候~' : undefined)
}

/** For a piece that sends a file: tells the form around it while `file` is on its way. */
export function useSending(file: Ref<unknown>) {
  const uploads = inject(UPLOADS, undefined)
  uploads?.add(file)
  onBeforeUnmount(() => uploads?.delete(file))
}
