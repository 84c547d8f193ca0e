import { request } from './request'

/** A photo's longer side on the tenant's servers. Phones take them far larger than any screen shows them. */
const LONGEST = 2000

async function shrink(photo: Blob): Promise<Blob> {
  const bitmap = await createImageBitmap(photo)
  const scale = LONGEST / Math.max(bitmap.width, bitmap.height)
  if (scale >= 1) return photo
  const canvas = document.createElement('canvas')
  canvas.width = bitmap.width * scale
  canvas.height = bitmap.height * scale
  canvas.getContext('2d')!.drawImage(bitmap, 0, 0, canvas.width, canvas.height)
  return new Promise(resolve => canvas.toBlob(small => resolve(small ?? photo), photo.type, 0.85))
}

/** As a data URL. */
export const readBase64 = (file: Blob) => new Promise<string>((resolve, reject) => {
  const reader = new FileReader()
  reader.onload = () => resolve(reader.result as string)
  reader.onerror = () => reject(reader.error)
  reader.readAsDataURL(file)
})

export interface Upload {
  platFileUrl: string
  /** A video's cover picture. */
  videoPageUrl?: string
}

/** Sends a picture or a short video to the tenant's servers and tells its address there. */
export async function uploadFile(file: Blob): Promise<Upload> {
  const isVideo = file.type.startsWith('video/')
  // What the browser can't draw may still be what the server takes.
  const sent = isVideo || file.type === 'image/gif' ? file : await shrink(file).catch(() => file)
  return request('POST /app/fileUpload/imageUpload', {
    data: { base64: await readBase64(sent), flag: isVideo ? 'video' : undefined },
    timeout: 5 * 60_000,
  })
}
