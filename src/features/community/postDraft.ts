import { reactive, watch } from 'vue'
import { appEvents } from '@/lib/events'
import { hold, type Held } from '@/lib/shape'
import { keepFromRenewal } from '@/navigation'
import { storage } from '@/platform/storage'
import type { Topic } from './api'
import { label, picture, type PostPicture } from './posts'

const parts = {
  words: { title: String, content: String },
  pictures: [picture],
  video: { videoUrl: String, masterImgUrl: String },
  labels: [label],
}

/** A picture of a post. Until it has arrived there is its file, and an address at which the phone shows it. */
export interface Photo extends PostPicture {
  file?: File
  preview?: string
  problem?: 'failed' | 'unfit'
}
export interface Draft extends Held<typeof parts> {
  pictures: Photo[]
  /** Names the video or the cover that is on its way: the one picked last. */
  sending?: symbol
}

/** Where the phone keeps the parts that each kind of post is made of. */
const KEYS = {
  pictures: { words: 'editImgDescData', pictures: 'editImgData' },
  video: { words: 'editDescData', video: 'editVideoUrlData', labels: 'editVideoData' },
}
export type PostKind = keyof typeof KEYS
const KINDS = Object.keys(KEYS) as PostKind[]
const partsOf = (kind: PostKind) => Object.entries(KEYS[kind]) as [keyof typeof parts, string][]

const newDraft = (): Draft => hold(parts, {})
const keptDraft = (kind: PostKind): Draft => hold(parts, Object.fromEntries(partsOf(kind).map(([part, key]) => [part, storage.get(key)])))

/** The posts that the shopper is writing, one of each kind. The phone keeps them until they are published or given up. */
export const drafts = reactive<Record<PostKind, Draft>>({ pictures: keptDraft('pictures'), video: keptDraft('video') })

/** On their way to the gateway. */
const sent = reactive<Record<PostKind, Draft[]>>({ pictures: [], video: [] })
/** Refused when the next post had been begun already: each is a draft again once that is done with. */
const refused: Record<PostKind, Draft[]> = { pictures: [], video: [] }

const nextDraft = (kind: PostKind) => refused[kind].pop() ?? newDraft()

const isFilled = (part: object) => Object.values(part).some(Boolean)
const isBegun = ({ sending, ...content }: Draft) => !!sending || Object.values(content).some(isFilled)

for (const kind of KINDS) {
  // Whoever closes the app before the answer comes finds the post again.
  watch(() => isBegun(drafts[kind]) ? drafts[kind] : sent[kind][0] ?? drafts[kind], ({ pictures, ...others }) => {
    const content = { ...others, pictures: pictures.filter(({ file }) => !file) }
    for (const [part, key] of partsOf(kind)) {
      if (isFilled(content[part])) storage.set(key, content[part])
      else storage.remove(key)
    }
  }, { deep: true })
}

export const hasDraft = (kind: PostKind) => isBegun(drafts[kind])
// Of what has been begun, the phone keeps all but the files that have yet to arrive.
keepFromRenewal(() => KINDS.some(kind => !!drafts[kind].sending || drafts[kind].pictures.some(({ file }) => file)))

export function dropDraft(kind: PostKind) {
  // What is still on its way for it is given up as well.
  Object.assign(drafts[kind], { pictures: [], sending: undefined })
  drafts[kind] = nextDraft(kind)
}

/** What is being published is no draft any more, and comes back as one only when it is refused. */
export async function publishDraft(kind: PostKind, publish: () => Promise<unknown>) {
  const post = drafts[kind]
  sent[kind].push(post)
  drafts[kind] = nextDraft(kind)
  try {
    await publish()
  } catch (failure) {
    // Whoever has left the phone meanwhile leaves nothing on it.
    if (sent[kind].includes(post)) refused[kind].push(post)
    if (!hasDraft(kind)) drafts[kind] = nextDraft(kind)
    throw failure
  } finally {
    sent[kind] = sent[kind].filter(other => other !== post)
  }
}

/** The topic of the next post, if it has one. */
export const chosenTopic = reactive<{ topic?: Partial<Topic> }>({})

appEvents.on('personLeft', () => {
  for (const waiting of [sent, refused]) Object.assign(waiting, { pictures: [], video: [] })
  KINDS.forEach(dropDraft)
  chosenTopic.topic = undefined
})
