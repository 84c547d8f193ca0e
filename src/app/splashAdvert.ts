import { EVERYBODY, request } from '@/gateway'
import { Link } from '@/lib/link'
import { storage } from '@/platform/storage'
import { tenant } from '@/tenant/profile'

// The advert that came at one launch shows at the next, when its picture is already here.
const IMAGE = 'ad_image_url'
const LINK = 'ad_url'
const CLICKED = 'ad_clicked'

/** The adverts that may cover the start of the app, which waits no longer for them than it must. */
export const fetchAdverts = () => request('POST /content/app/getAdvertiseList', {
  ...EVERYBODY, quiet: true, body: 'envelope', timeout: 3000,
  data: { advertiseType: 0, naviPage: 6, showPos: 3 }, holds: { list: [{ advertisePic: '', url: Link }] },
})

export const splashImage = () => storage.get(IMAGE) ?? ''

/** Without an advert or a delay to keep, the app starts with the shop itself. */
export const launchPage = () => splashImage() || Number(tenant.profile.SPLASH_DELAY) ? '/pages/ad/ad-splash' : '/pages/index/index'

export async function fetchSplashAdvert() {
  const advert = await fetchAdverts().then(({ list }) => list[0], () => undefined)
  // An app that is being closed fails its calls, too. It gets no further than this, and keeps its advert.
  await new Promise(resolve => setTimeout(resolve))
  storage.set(IMAGE, advert?.advertisePic ?? '')
  storage.set(LINK, advert?.url)
  if (advert) new Image().src = advert.advertisePic
}

/** The launch page leaves the advert's link to the home page. */
export const markSplashTapped = () => storage.set(CLICKED, '1')

/** The link of an advert that was tapped, once. */
export function takeSplashLink() {
  if (storage.get(CLICKED) !== '1') return
  storage.set(CLICKED, '0')
  return Link(storage.get(LINK))
}
