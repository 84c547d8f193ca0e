import { vendor } from './vendor'

/** A browser has no album: the picture goes to its downloads. */
const service = vendor('AppAlbum', {
  async save({ url }: { url: string }): Promise<{ refused?: boolean }> {
    const response = await fetch(url)
    if (!response.ok) throw new Error(`${url}: ${response.status}`)
    const picture = await response.blob()
    const href = URL.createObjectURL(picture)
    Object.assign(document.createElement('a'), { href, download: `picture.${picture.type.split('/')[1]}` }).click()
    setTimeout(() => URL.revokeObjectURL(href), 1000)
    return {}
  },
  async openSettings() {},
})

/** Puts a picture into the phone's album; false when the shopper doesn't let the app in. Rejects when the picture can't be had. */
export const saveToAlbum = async (url: string) => !(await service(album => album.save({ url }))).refused

/** Opens the place where the shopper can let the app in. */
export const openAlbumSettings = () => service(album => album.openSettings())
