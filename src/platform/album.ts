import { tenant } from '@/tenant/profile'
import { isNative, os } from './device'
import { openUrl, plainUrl } from './openUrl'
import { usePlugin } from './plugin'

/** A browser has no album: the picture goes to its downloads. */
async function download(url: string) {
  const response = await fetch(url)
  if (!response.ok) throw new Error(`${url}: ${response.status}`)
  const picture = await response.blob()
  const href = URL.createObjectURL(picture)
  Object.assign(document.createElement('a'), { href, download: `picture.${picture.type.split('/')[1]}` }).click()
  // An iPhone asks first whether to download it.
  setTimeout(() => URL.revokeObjectURL(href), 60_000)
}

/** The shop's own album: Android lets an app add to no other. */
async function ownAlbum() {
  const name = tenant.profile.NAME
  // It may be there already.
  await usePlugin('Media', media => media.createAlbum({ name })).catch(() => {})
  return `${(await usePlugin('Media', media => media.getAlbumsPath())).path}/${name}`
}

/** A picture that the app has drawn, as the phone can read it. */
const asData = async (url: string) => {
  const picture = await (await fetch(url)).blob()
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(picture)
  })
}

/** Puts a picture into the phone's album; false when the shopper doesn't let the app in. Rejects when the picture can't be had. */
export async function saveToAlbum(url: string): Promise<boolean> {
  if (!isNative) return download(url).then(() => true)
  const path = url.startsWith('blob:') ? await asData(url) : plainUrl(url)
  const albumIdentifier = os === 'android' ? await ownAlbum() : undefined
  return usePlugin('Media', media => media.savePhoto({ path, albumIdentifier })).then(() => true, error => {
    if (error.code === 'accessDenied') return false
    throw error
  })
}

/** Opens the place where the shopper can let the app in. Only iPhones ask for it. */
export const openAlbumSettings = () => openUrl('app-settings:')
