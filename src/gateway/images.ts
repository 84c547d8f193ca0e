import { tenant } from '@/tenant/profile'

interface Size {
  /** In pixels. With one side alone the other follows. */
  width?: number
  height?: number
  /** The whole picture fits into the size, where it would be cut to fill it. */
  contain?: boolean
}

function storagePath(url: string, { width, height }: Size) {
  const sizes = (height ? `,h_${height}` : '') + (width ? `,w_${width}` : '')
  // The address of a video's frame already asks for a picture.
  if (url.includes('x-oss-process=video')) return url + sizes
  return `${url}${url.includes('?') ? '&' : '?'}x-oss-process=image/resize${width && height ? ',m_fill' : ''}${sizes}`
}

/** The address of a picture in the size in which it is shown. Moving pictures and those of other hosts come as they are. */
export function imageUrl(url: string | null | undefined, size: Size): string {
  if (!url) return ''
  if (url.includes('.gif')) return url
  if (url.includes(tenant.deployment.OBJECT_STORAGE_HOST)) return storagePath(url, size)
  if (!url.includes(tenant.profile.IMAGE_CDN)) return url
  const width = Math.trunc(size.width ?? 0)
  const height = Math.trunc(size.height ?? 0)
  if (width && height) return `${url}/${width}x${height}${size.contain ? '/fitCenter' : ''}`
  return width ? `${url}/w${width}` : height ? `${url}/h${height}` : url
}

/** The address of a picture that a page begins with, as wide as the app's column. It is the same before the page stands. */
export const leadPicture = (url: string | undefined) =>
  imageUrl(url, { width: Math.ceil(Math.min(screen.width, 430) * devicePixelRatio / 100) * 100 })
