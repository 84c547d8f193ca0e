import { onBeforeUnmount, type ShallowRef, type VNode } from 'vue'
import { onPageScroll } from '@/navigation'
import { network } from '@/platform/network'

type Video = HTMLVideoElement

let playing: Video | undefined
const inSight = new Set<Video>()
let decision: ReturnType<typeof setTimeout> | undefined

/** Plays a video and pauses the one that played before it. */
export function startVideo(video: Video) {
  if (playing !== video) playing?.pause()
  playing = video
  // A phone that saves power may refuse; the cover then stays.
  video.play().catch(() => {})
}

/** For `@vue:mounted` of a video that a tap brings: iPhones let `autoplay` begin none that has sound. */
export const startBrought = ({ el }: VNode) => startVideo(el as Video)

/** Of the videos wholly in sight the topmost plays, where that costs the shopper no mobile data. */
function decide() {
  if (!['wifi', 'unknown'].includes(network.networkType)) return
  const [top] = [...inSight].sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
  if (top?.paused) startVideo(top)
}

/** Lets a video start by itself once the shopper has begun to scroll, and pauses it when it leaves the screen. */
export function useAutoplay(video: Readonly<ShallowRef<Video | null>>) {
  let observer: IntersectionObserver | undefined

  onPageScroll(() => {
    if (observer) return
    const element = video.value!
    observer = new IntersectionObserver(([entry]) => {
      if (entry!.intersectionRatio > 0.99) {
        inSight.add(element)
        clearTimeout(decision)
        decision = setTimeout(decide, 500)
      } else {
        inSight.delete(element)
        // On the whole screen it has left its place, not the shopper's sight.
        if (document.fullscreenElement !== element) element.pause()
      }
    }, { root: element.closest('main'), threshold: 0.995 })
    observer.observe(element)
  })

  onBeforeUnmount(() => {
    observer?.disconnect()
    inSight.delete(video.value!)
  })
}
