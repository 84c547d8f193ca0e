import { onBeforeUnmount, onMounted, ref, type ShallowRef } from 'vue'

/** Turns true, once and for good, when the element has come within `ahead` heights of the page's window, or been passed. */
export function useNear(element: Readonly<ShallowRef<HTMLElement | null>>, ahead = 0.5) {
  const near = ref(false)
  let observer: IntersectionObserver | undefined

  onMounted(() => {
    const window = element.value!.closest('main')
    const { bottom = 0, height = 0 } = window?.getBoundingClientRect() ?? {}
    // What lies on the first screen is in the first frame; an observer would only answer after it.
    near.value = !window || height > 0 && element.value!.getBoundingClientRect().top < bottom + height * ahead
    if (near.value) return
    observer = new IntersectionObserver(entries => {
      if (!entries.some(entry => entry.isIntersecting)) return
      near.value = true
      observer!.disconnect()
    }, { root: window, rootMargin: `1000000px 0px ${ahead * 100}%` })
    observer.observe(element.value!)
  })
  onBeforeUnmount(() => observer?.disconnect())

  return near
}
