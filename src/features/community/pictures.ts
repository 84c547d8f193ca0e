import { request } from '@/gateway'
import { readBase64 } from '@/gateway/upload'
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
  request<Stored>('POST /app/fileUpload/uploadBase64FileToAliOSS', { data: { base64: await readBase64(file), ...kind }, timeout: 5 * 60_000 })

/** Where a picture's lower edge is when it is as wide as the screen. */
export const heightOf = ({ width, height }: { width: number, height: number }) => Math.min(MOST_HEIGHT, height * WIDTH / width)

async function cut(photo: Blob) {
  const bitmap = await createImageBitmap(photo)
  const height = heightOf(bitmap)
  const canvas = Object.assign(document.createElement('canvas'), { width: WIDTH, height })
  const pen = canvas.getContext('2d')!
  // A JPEG would show what is see-through as black.
  pen.fillStyle = '#fff'
  pen.fillRect(0, 0, WIDTH, height)
  pen.drawImage(bitmap, 0, 0, WIDTH, bitmap.height * WIDTH / bitmap.width)
  const file = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', 1))
  return { file: file!, height }
}

/** Brings a photo into the form of a post's pictures and sends it. */
export async function storePicture(photo: Blob): Promise<PostPicture> {
  const { file, height } = await cut(photo)
  const { platFileUrl: url } = await store(file, { value: '' })
  return { url, width: WIDTH, height, imgTipList: [] }
}

export const storeVideo = (video: Blob) => store(video, { flag: 'video' })
export const storeCover = async (photo: Blob) => (await store(photo)).platFileUrl
