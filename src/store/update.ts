import { ref, shallowRef } from 'vue'
import { EVERYBODY, request } from '@/gateway'
import type { Held } from '@/lib/shape'
import { app, os } from '@/platform/device'
import { isInstalledApp } from '@/platform/installer'
import { openUrl } from '@/platform/openUrl'

const version = { appFileUrl: '', appDesc: '', pushType: 0 }
interface AppVersion extends Held<typeof version> {}

/** Newer versions of the app than the one that asks; `appVersion` asks as another. */
export const askVersions = (appVersion?: string) => request('POST /login/app/updataApp', {
  ...EVERYBODY, body: 'envelope', data: { appVersion }, holds: { appVersionList: [version], appVersion: '' },
})

/** The newer version that the shopper is being offered. */
export const offeredUpdate = shallowRef<AppVersion>()

/** This build lies with an app store for review: ways to spend money that its rules forbid are hidden. */
export const isReview = ref(false)

/** Whether version `a` is newer than `b`: 1.10 is newer than 1.9. */
const isNewer = (a: string, b: string) => a.localeCompare(b, 'en', { numeric: true }) > 0

/** Offers the newest version, if there is one, and says whether. */
export async function checkForUpdate(): Promise<boolean> {
  if (!isInstalledApp) return false
  const { appVersionList, appVersion } = await askVersions()
  offeredUpdate.value = appVersionList.at(-1)
  // A version that the platform has yet to publish lies with an app store for review.
  if (!offeredUpdate.value && os === 'android') isReview.value = !!appVersion && isNewer(app.version, appVersion)
  return !!offeredUpdate.value
}

/** All published versions: those newer than the first one. */
export const fetchVersions = async () => (await askVersions('1.0.0')).appVersionList

/** Opens the page of the app store where the app can be reviewed. Gives false where there is none. */
export async function jumpAppStoreComment(): Promise<boolean> {
  const url = (await fetchVersions()).at(-1)?.appFileUrl
  if (url) openUrl(`${url}${url.includes('?') ? '&' : '?'}action=write-review`)
  return !!url
}
