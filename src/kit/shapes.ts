import { storage } from '@/platform/storage'

const KEY = 'pictureShapes'
const MOST = 300

/** Width by height of pictures that came before, so that they have their room when they come again. */
const shapes = new Map<string, number>()
const stored = storage.get<unknown>(KEY)
// Another version of the app may have written it in another form.
if (Array.isArray(stored)) for (const pair of stored) if (Array.isArray(pair)) shapes.set(pair[0], Number(pair[1]))
let writing: ReturnType<typeof setTimeout> | undefined

export const shapeOf = (address?: string) => shapes.get(address ?? '')

export function rememberShape(address: string, { naturalWidth, naturalHeight }: HTMLImageElement) {
  const shape = Number((naturalWidth / naturalHeight).toFixed(3))
  if (!shape || shapes.get(address) === shape) return
  shapes.set(address, shape)
  clearTimeout(writing)
  writing = setTimeout(() => storage.set(KEY, [...shapes].slice(-MOST)), 1000)
}
