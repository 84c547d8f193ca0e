import { isNative } from '@/platform/device'

interface Place { x: number, y: number }

interface Lettering { text: string, size: number, bold?: boolean }

/** What stands on a poster, from back to front. Lengths are pixels of the poster; a text's `y` is its base line. */
export type PosterPart =
  | Place & { picture: HTMLImageElement, width: number, height: number, isRound?: boolean }
  | Place & Lettering & { color: string, width?: number, lines?: number }
  | Place & { fill: string, width: number, height: number }

/** Loads a picture so that it may be drawn; tells what is missing when it can't. */
export async function loadPicture(src: string): Promise<HTMLImageElement> {
  const picture = new Image()
  picture.crossOrigin = 'anonymous'
  try {
    // A phone package may fetch from any host; as a picture of another host it needs that host's leave to be drawn.
    picture.src = isNative ? URL.createObjectURL(await (await fetch(src)).blob()) : src
    await picture.decode()
  } catch {
    throw new Error(`图片加载失败: ${src}`)
  }
  return picture
}

/** Breaks a text into lines that fit; what is too long ends in dots. */
export function breakText(text: string, fits: (line: string) => boolean, lines = 1): string[] {
  const result: string[] = []
  let rest = [...text]
  while (rest.length && result.length < lines) {
    let count = rest.length
    const isLast = result.length === lines - 1
    const line = () => rest.slice(0, count).join('') + (isLast && count < rest.length ? '…' : '')
    while (count > 1 && !fits(line())) count--
    result.push(line())
    rest = rest.slice(count)
  }
  return result
}

const fontOf = ({ size, bold }: Lettering) => `${bold ? 600 : 400} ${size}px ${getComputedStyle(document.body).fontFamily}`

/** How wide a text is on the poster. */
export function widthOf(lettering: Lettering) {
  const pen = document.createElement('canvas').getContext('2d')!
  pen.font = fontOf(lettering)
  return pen.measureText(lettering.text).width
}

/** Draws a poster and gives it as a picture file. */
export async function drawPoster(width: number, height: number, parts: PosterPart[]): Promise<Blob> {
  const canvas = document.createElement('canvas')
  Object.assign(canvas, { width, height })
  const pen = canvas.getContext('2d')!
  pen.fillStyle = '#fff'
  pen.fillRect(0, 0, width, height)
  for (const part of parts) {
    pen.save()
    if ('picture' in part) drawPicture(pen, part)
    else if ('text' in part) {
      pen.font = fontOf(part)
      pen.fillStyle = part.color
      breakText(part.text, line => pen.measureText(line).width <= (part.width ?? Infinity), part.lines)
        .forEach((line, index) => pen.fillText(line, part.x, part.y + index * part.size * 1.4))
    } else {
      pen.fillStyle = part.fill
      pen.fillRect(part.x, part.y, part.width, part.height)
    }
    pen.restore()
  }
  return new Promise((resolve, reject) => canvas.toBlob(blob => blob ? resolve(blob) : reject(new Error('海报生成失败')), 'image/png'))
}

/** Fills the place with the middle of the picture. */
function drawPicture(pen: CanvasRenderingContext2D, { picture, x, y, width, height, isRound }: Extract<PosterPart, { picture: unknown }>) {
  if (isRound) {
    pen.beginPath()
    pen.arc(x + width / 2, y + height / 2, width / 2, 0, 2 * Math.PI)
    pen.clip()
  }
  const scale = Math.max(width / picture.naturalWidth, height / picture.naturalHeight)
  const [cutWidth, cutHeight] = [width / scale, height / scale]
  pen.drawImage(picture, (picture.naturalWidth - cutWidth) / 2, (picture.naturalHeight - cutHeight) / 2, cutWidth, cutHeight, x, y, width, height)
}
