import { shallowRef } from 'vue'

/** The message on the screen now; the kit draws it. */
export const shownToast = shallowRef<string>()

let timer: ReturnType<typeof setTimeout> | undefined

/** Shows a message for as long as it takes to read; a newer one takes its place. The gateway may have nothing to say. */
export function toast(message: unknown, seconds?: number) {
  const text = String(message ?? '')
  if (!text) return
  shownToast.value = text
  seconds ??= Math.min(10, Math.max(2, text.length / 8))
  clearTimeout(timer)
  timer = setTimeout(() => { shownToast.value = undefined }, seconds * 1000)
}

/** The text of a wait that covers the whole screen, or undefined. */
export const shownLoading = shallowRef<string>()

export const showLoading = (text = '加载中...') => { shownLoading.value = text }
export const hideLoading = () => { shownLoading.value = undefined }
