import { shallowRef } from 'vue'

/** The pictures on the whole screen now; the kit's host draws them. */
export const shownPictures = shallowRef<{ urls: string[], index: number }>()

/** Shows pictures on the whole screen, where the shopper swipes and zooms them. */
export const viewPictures = (urls: string[], index = 0) => { shownPictures.value = { urls, index } }
