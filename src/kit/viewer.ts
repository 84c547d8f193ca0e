import { computed, shallowRef } from 'vue'
import { topPage, type Page } from '@/navigation'

const opened = shallowRef<{ urls: string[], index: number, page?: Page }>()

/** The pictures on the whole screen now; the kit's host draws them. They belong to their page: what opens over that lies over them. */
export const shownPictures = computed(() => opened.value?.page === topPage.value ? opened.value : undefined)

/** Shows pictures on the whole screen, where the shopper swipes and zooms them. */
export const viewPictures = (urls: string[], index = 0) => { opened.value = { urls, index, page: topPage.value } }

export const closePictures = () => { opened.value = undefined }
