import { reactive, watch } from 'vue'
import { appEvents } from '@/lib/events'
import { storage } from '@/platform/storage'
import type { Topic } from './api'
import type { GoodsLabel, PostPicture } from './posts'

interface Words { title?: string, content?: string }

const KEYS = {
  pictures: 'editImgData', pictureWords: 'editImgDescData', video: 'editVideoUrlData', videoWords: 'editDescData', labels: 'editVideoData',
} as const
type Part = keyof typeof KEYS

/** What each kind of post is made of. */
const PARTS = { pictures: ['pictures', 'pictureWords'], video: ['video', 'videoWords', 'labels'] } satisfies Record<string, Part[]>
export type PostKind = keyof typeof PARTS
const partsOf = (kind?: PostKind): Part[] => kind ? PARTS[kind] : Object.keys(KEYS) as Part[]

/** The posts that the shopper is writing, one of each kind. The phone keeps them until they are published or given up. */
export const draft = reactive({
  pictures: storage.get<PostPicture[]>(KEYS.pictures) ?? [],
  pictureWords: storage.get<Words>(KEYS.pictureWords) ?? {},
  video: storage.get<{ videoUrl?: string, masterImgUrl?: string }>(KEYS.video) ?? {},
  videoWords: storage.get<Words>(KEYS.videoWords) ?? {},
  labels: storage.get<GoodsLabel[]>(KEYS.labels) ?? [],
})
for (const part of partsOf()) {
  watch(() => draft[part], content => isEmpty(part) ? storage.remove(KEYS[part]) : storage.set(KEYS[part], content), { deep: true })
}

const isEmpty = (part: Part) => !Object.values(draft[part]).some(Boolean)

/** Without a kind, both of these mean the posts of all kinds. */
export const hasDraft = (kind?: PostKind) => partsOf(kind).some(part => !isEmpty(part))

export function dropDraft(kind?: PostKind) {
  for (const part of partsOf(kind)) Object.assign(draft, { [part]: Array.isArray(draft[part]) ? [] : {} })
}

/** The topic of the next post, if it has one. */
export const chosenTopic = reactive<{ topic?: Partial<Topic> }>({})

appEvents.on('personLeft', () => {
  dropDraft()
  chosenTopic.topic = undefined
})
