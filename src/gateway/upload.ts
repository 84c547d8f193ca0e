import type { Held } from '@/lib/shape'
import { redraw } from '@/platform/photo'
import { toast } from '@/platform/toast'
import { request } from './request'
import type { Failure } from './send'

/** A photo's longer side on the tenant's servers. Phones take them far larger than any screen shows them. */
const LONGEST = 2000
/** The shorter side that long screenshots keep, so that they can be read. */
const READABLE = 1080
/** Phones draw nothing larger. */
const MOST_PIXELS = 16_000_000
/** Of a short video, in seconds. */
const MOST_SECONDS = 20

/** The code of a file that no second try can send. */
export const UNFIT = 'unfit'

function refuse(message: string): never {
  toast(message)
  throw { ok: false, message, code: UNFIT } satisfies Failure
}

/** As a data URL. */
export async function readBase64(file: Blob) {
  const url = await new Promise<string>(resolve => {
    const reader = new FileReader()
    reader.onloadend = () => resolve(reader.result as string)
    reader.readAsDataURL(file)
  })
  // A file that is too large for the phone's memory gives nothing, and no error.
  return file.size && url || refuse('文件太大或无法读取，请换一个')
}

/** A photo that the browser can't draw isn't sent: it would tell where it was taken, and others couldn't see it either. */
export const drawPhoto: typeof redraw = (...how) => redraw(...how).catch(() => refuse('无法读取这张图片，请换成JPG或PNG格式'))

export function publicSize({ width, height }: { width: number, height: number }) {
  const scale = Math.max(LONGEST / Math.max(width, height), READABLE / Math.min(width, height))
  const shown = Math.round(width * Math.min(1, scale, Math.sqrt(MOST_PIXELS / width / height)))
  return { width: shown, height: Math.round(height * shown / width) }
}

/** A photo as others may have it. */
export const publicPhoto = async (photo: Blob): Promise<Blob> =>
  photo.type === 'image/gif' ? photo : (await drawPhoto(photo, publicSize, 0.85)).file

/** In seconds; nothing when the browser can't tell. */
async function durationOf(video: Blob) {
  const player = Object.assign(document.createElement('video'), { preload: 'metadata', src: URL.createObjectURL(video) })
  await new Promise(resolve => {
    player.onloadedmetadata = player.onerror = resolve
    setTimeout(resolve, 3000)
  })
  URL.revokeObjectURL(player.src)
  return player.duration
}

const upload = {
  platFileUrl: '',
  /** A video's cover picture. */
  videoPageUrl: String,
}
export interface Upload extends Held<typeof upload> {}

/** Sends a picture or a short video to the tenant's servers and tells its address there. */
export async function uploadFile(file: Blob): Promise<Upload> {
  const isVideo = file.type.startsWith('video/')
  // A recording stops a little late.
  if (isVideo && await durationOf(file) >= MOST_SECONDS + 1) refuse(`视频不能超过${MOST_SECONDS}秒`)
  return request('POST /app/fileUpload/imageUpload', {
    data: { base64: await readBase64(isVideo ? file : await publicPhoto(file)), flag: isVideo ? 'video' : undefined },
    timeout: 5 * 60_000,
    holds: upload,
  })
}
