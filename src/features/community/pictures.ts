import { oldRequest } from '@/gateway'
import { drawPhoto, publicPhoto, readBase64 } from '@/gateway/upload'
import type { PostPicture } from './posts'

const WIDTH = 750
/** What is below is cut off. */
const MOST_HEIGHT = 1000

interface Stored {
  platFileUrl: string
  /** A video's first cover. */
  videoPageUrl?: string
}

/** Puts a file of a post where everybody can see it. */
const store = async (file: Blob, kind: { flag?: 'video', value?: '' } = {}) =>
  oldRequest<Stored>('POST /app/fileUpload/uploadBase64FileToAliOSS', { data: { base64: await readBase64(file), ...kind }, timeout: 5 * 60_000 })

/** Where a picture's lower edge is when it is as wide as the screen. */
export const heightOf = ({ width, height }: { width: number, height: number }) => Math.min(MOST_HEIGHT, height * WIDTH / width)

/** Brings a photo into the form of a post's pictures and sends it. */
export async function storePicture(photo: Blob): Promise<PostPicture> {
  const { file, ...size } = await drawPhoto(photo, photo => ({ width: WIDTH, height: heightOf(photo) }), 1)
  const { platFileUrl: url } = await store(file, { value: '' })
  return { url, ...size, imgTipList: [] }
}

export const storeVideo = (video: Blob) => store(video, { flag: 'video' })
export const storeCover = async (photo: Blob) => (await store(await publicPhoto(photo))).platFileUrl
