import { onBeforeUnmount, onMounted, type Ref } from 'vue'

/** Calls back before the element is painted in a size that it did not have: at first, when it turns, and when it comes back into sight. */
export function onSize(element: Ref<HTMLElement | undefined>, callback: () => void) {
  let observer: ResizeObserver | undefined
  onMounted(() => {
    observer = new ResizeObserver(() => { if (element.value?.clientWidth) callback() })
    observer.observe(element.value!)
  })
  onBeforeUnmount(() => observer?.disconnect())
}
