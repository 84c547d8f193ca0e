import { readdirSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import sharp from 'sharp'

/** The tenant's sign and the colour behind it. */
interface Sign { ICON: string, GROUND: string }

/** How much of a picture's shorter side the tenant's sign takes. Phones cut icons to shapes of their own. */
const SHARES: [file: RegExp, share: number][] = [[/splash/i, 0.24], [/foreground/, 0.5], [/./, 0.7]]

const CIRCLE = Buffer.from('<svg width="100" height="100"><circle cx="50" cy="50" r="50"/></svg>')

/** The sign on its ground, as the name of the picture's file asks for it. */
export async function drawPicture({ ICON, GROUND }: Sign, name: string, width: number, height = width) {
  const size = Math.round(Math.min(width, height) * SHARES.find(([kind]) => kind.test(name))![1])
  const sign = await sharp(ICON, { density: 600 }).resize(size, size, { fit: 'contain', background: 'transparent' }).toBuffer()
  // Android lays the ground below this one itself.
  const isBare = name.includes('foreground')
  const picture = sharp({ create: { width, height, channels: 4, background: isBare ? 'transparent' : GROUND } })
  if (name.includes('round')) picture.composite([{ input: sign }, { input: await sharp(CIRCLE).resize(width, height).toBuffer(), blend: 'dest-in' }])
  else picture.composite([{ input: sign }])
  // Apple's store takes no icon that could be seen through.
  if (!isBare && !name.includes('round')) picture.removeAlpha()
  return picture.png().toBuffer()
}

/** Puts the tenant's sign in the place of each picture below a folder, in that picture's size. */
export async function drawPictures(folder: string, sign: Sign) {
  for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(name => name.endsWith('.png'))) {
    const file = path.join(folder, name)
    const { width, height } = await sharp(file).metadata()
    writeFileSync(file, await drawPicture(sign, name, width, height))
  }
}
