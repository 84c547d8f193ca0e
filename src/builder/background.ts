import { imageUrl } from '@/gateway'

const ADDRESS = /^(https?:\/\/)?[\w-]+[.:]\S+$/

/** The style of a background that a merchant gave as a colour or as the address of a picture. */
export function background(value?: string, placement = 'repeat center/100% auto') {
  if (!value) return undefined
  return { background: ADDRESS.test(value) ? `url(${JSON.stringify(value)}) ${placement}` : value }
}

/** What merchants set behind a person or figures: with mode 2 a picture, else colours that run into each other. */
export const ground = { mode: 0, imgUrl: '', sysColor: (colours: unknown) => String(colours ?? '') }

/** A picture as wide as the screen, as a style's `background-image`. */
export const wideImage = (src?: string) => src ? `url(${JSON.stringify(imageUrl(src, { width: 750 }))})` : undefined
