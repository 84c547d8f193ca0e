import { imageUrl } from '@/gateway'
import { drawSquare } from '@/kit/codes'
import { drawPoster, loadPicture, type PosterPart } from '@/kit/poster'

export interface PosterContent {
  picture: string
  name: string
  price: string
  /** What the QR code says. */
  link: string
  /** The mini program's code, where the tenant shares that. */
  code?: string
  /** Who recommends the goods; a guest doesn't. */
  sharer?: { name: string, avatar?: string }
}

const WIDTH = 750
const EDGE = 44
const CODE = 188

const optional = (src?: string) => src ? loadPicture(src).catch(() => undefined) : undefined

const NAME_SIZE = 36
/** Letters of the West take about half the room of a sign. */
const isLong = (name: string) => [...name].reduce((width, sign) => width + (sign > 'ÿ' ? 1 : 0.56), 0) * NAME_SIZE > WIDTH - 2 * EDGE

/** A picture of the goods that somebody would like to be sent. Its code leads to them. */
export async function drawGoodsPoster({ picture, name, price, link, code, sharer }: PosterContent): Promise<Blob> {
  const [goods, avatar, own] = await Promise.all([loadPicture(imageUrl(picture, { width: WIDTH, height: WIDTH })), optional(sharer?.avatar), optional(code)])
  const square = own ?? await loadPicture(await drawSquare(link))
  const colour = getComputedStyle(document.documentElement).getPropertyValue('--price')
  const priceY = WIDTH + (isLong(name) ? 204 : 154)
  const foot = priceY + 46
  const codeX = sharer ? WIDTH - EDGE - CODE : (WIDTH - CODE) / 2
  const textX = avatar ? EDGE + 116 : EDGE
  const parts: PosterPart[] = [
    { picture: goods, x: 0, y: 0, width: WIDTH, height: WIDTH },
    { text: name, x: EDGE, y: WIDTH + 76, size: NAME_SIZE, color: '#1f2430', bold: true, width: WIDTH - 2 * EDGE, lines: 2 },
    { text: price, x: EDGE, y: priceY, size: 48, color: colour, bold: true, width: WIDTH - 2 * EDGE },
    { fill: '#ebedf1', x: EDGE, y: foot, width: WIDTH - 2 * EDGE, height: 1 },
    { picture: square, x: codeX, y: foot + 36, width: CODE, height: CODE },
  ]
  if (avatar) parts.push({ picture: avatar, x: EDGE, y: foot + 80, width: 92, height: 92, isRound: true })
  if (sharer) parts.push(
    { text: sharer.name, x: textX, y: foot + 118, size: 32, color: '#1f2430', bold: true, width: codeX - textX - 20 },
    { text: '推荐给你，长按识别二维码', x: textX, y: foot + 160, size: 24, color: '#68707f', width: codeX - textX - 20 },
  )
  return drawPoster(WIDTH, foot + CODE + 76, parts)
}
