import { reactive, watch } from 'vue'
import { appEvents } from '@/lib/events'
import { storage } from '@/platform/storage'
import type { Topic } from './api'
import type { GoodsLabel, PostPicture } from './posts'

interface Words { title?: string, content?: string }

const restore = () => ({
  pictures: storage.get<PostPicture[]>('editImgData') ?? [],
  pictureWords: storage.get<Words>('editImgDescData') ?? {},
  video: storage.get<{ videoUrl?: string, masterImgUrl?: string }>('editVideoUrlData') ?? {},
  videoWords: storage.get<Words>('editDescData') ?? {},
  labels: storage.get<GoodsLabel[]>('editVideoData') ?? [],
})

const KEYS = { pictures: 'editImgData', pictureWords: 'editImgDescData', video: 'editVideoUrlData', videoWords: 'editDescData', labels: 'editVideoData' } as const
type Part = keyof typeof KEYS

/** What each kind of post is made of. */
const PARTS: Record<'pictures' | 'video', Part[]> = { pictures: ['pictures', 'pictureWords'], video: ['video', 'videoWords', 'labels'] }

/** The posts that the shopper is writing, one of each kind. The phone keeps them until they are published or given up. */
export const draft = reactive(restore())
for (const part of Object.keys(KEYS) as Part[]) {
  watch(() => draft[part], content => isEmpty(part) ? storage.remove(KEYS[part]) : storage.set(KEYS[part], content), { deep: true })
}

const isEmpty = (part: Part) => !Object.values(draft[part]).some(Boolean)

export const hasDraft = (kind: keyof typeof PARTS) => PARTS[kind].some(part => !isEmpty(part))

export function dropDraft(kind: keyof typeof PARTS) {
  for (const part of PARTS[kind]) Object.assign(draft, { [part]: Array.isArray(draft[part]) ? [] : {} })
}

/** The topic of the next post, if it has one. */
export const chosenTopic = reactive<{ topic?: Partial<Topic> }>({})

appEvents.on('loginOut', () => {
  dropDraft('pictures')
  dropDraft('video')
  chosenTopic.topic = undefined
})
