import { fetchScript } from '@/lib/later'

/** A text as a picture for scanners: a square, or bars. */
export const drawSquare = async (text: string) => (await fetchScript(() => import('qrcode'))).toDataURL(text, { margin: 0, width: 540 })

export async function drawBars(text: string) {
  const { default: draw } = await fetchScript(() => import('jsbarcode'))
  const canvas = document.createElement('canvas')
  draw(canvas, text, { format: 'code128', height: 200, width: 4, margin: 0, displayValue: false })
  return canvas.toDataURL()
}
