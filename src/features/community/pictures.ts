import { toRaw } from 'vue'
import { request, type Failure } from '@/gateway'
import { drawPhoto, publicPhoto, readBase64, UNFIT } from '@/gateway/upload'
import type { Draft, Photo } from './postDraft'

const WIDTH = 750
/** What is below is cut off. */
const MOST_HEIGHT = 1000

/** Puts a file of a post where everybody can see it. A video comes back with its first cover. */
const store = async (file: Blob, kind: { flag?: 'video', value?: '' } = {}) =>
  request('POST /app/fileUpload/uploadBase64FileToAliOSS', {
    holds: { platFileUrl: '', videoPageUrl: String }, data: { base64: await readBase64(file), ...kind }, timeout: 5 * 60_000,
  })

/** Where a picture's lower edge is when it is as wide as the screen. */
export const heightOf = ({ width, height }: { width: number, height: number }) => Math.min(MOST_HEIGHT, height * WIDTH / width)

/** Brings a photo into the form of a post's pictures and sends it. */
async function sendPhoto(photo: Photo) {
  try {
    const { file, ...size } = await drawPhoto(photo.file!, size => ({ width: WIDTH, height: heightOf(size) }), 1)
    const { platFileUrl: url } = await store(file, { value: '' })
    forgetPreview(photo)
    Object.assign(photo, { url, ...size, file: undefined })
  } catch (failure) {
    photo.problem = (failure as Failure).code === UNFIT ? 'unfit' : 'failed'
  }
}

export function forgetPreview(photo: Photo) {
  if (photo.preview) URL.revokeObjectURL(photo.preview)
  photo.preview = undefined
}

const isWaiting = ({ file, problem }: Photo) => file && !problem
async function sendAll(post: Draft) {
  for (let next; (next = post.pictures.find(isWaiting));) await sendPhoto(next)
}

const underway = new WeakMap<Draft, Promise<void>>()

/** Sends the photos of a post one after the other, wherever its author is by then. Ends when none is left to try. */
export function sendPhotos(post: Draft) {
  const own = toRaw(post)
  if (!underway.has(own)) underway.set(own, sendAll(post).finally(() => underway.delete(own)))
  return underway.get(own)!
}

/** Sends the video of a post, or a cover in place of its first one. True when it counts: the author may have given it up, or picked another since. */
export async function sendFilm(post: Draft, file: File, what: 'video' | 'cover') {
  const own = post.sending = Symbol(what)
  try {
    const stored = what === 'video' ? await store(file, { flag: 'video' }) : await store(await publicPhoto(file))
    if (post.sending !== own) return false
    post.video = what === 'video'
      ? { videoUrl: stored.platFileUrl, masterImgUrl: stored.videoPageUrl }
      : { ...post.video, masterImgUrl: stored.platFileUrl }
    return true
  } finally {
    if (post.sending === own) post.sending = undefined
  }
}
