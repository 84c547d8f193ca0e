import { imageUrl } from '@/gateway'

const ADDRESS = /^(https?:\/\/)?[\w-]+[.:]\S+$/

/** The style of a background that a merchant gave as a colour or as the address of a picture. */
export function background(value?: string, placement = 'repeat center/100% auto') {
  if (!value) return undefined
  return { background: ADDRESS.test(value) ? `url(${JSON.stringify(value)}) ${placement}` : value }
}

/** A picture as wide as the screen, as a style's `background-image`. */
export const wideImage = (src?: string) => src ? `url(${JSON.stringify(imageUrl(src, { width: 750 }))})` : undefined
