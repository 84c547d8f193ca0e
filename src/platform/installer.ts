import { isNative, os } from './device'
import { usePlugin } from './plugin'

/** Whether this is the app that the platform publishes new versions of. A browser always has the newest. */
export const isInstalledApp = isNative || __STAND_INS__

/** Whether the app can bring its own new version. On iPhones the store does. */
export const canInstall = os === 'android'

/** Downloads an Android package and tells how many percent of it are here, if the server has said how large it is. Gives what `installPackage` takes. */
export async function downloadPackage(url: string, onProgress: (percent: number) => void): Promise<string> {
  const { uri } = await usePlugin('Filesystem', files => files.getUri({ directory: 'CACHE', path: 'update.apk' }))
  const subscription = await usePlugin('FileTransfer', transfer =>
    transfer.addListener('progress', ({ bytes, contentLength }) => {
      if (contentLength > 0) onProgress(Math.floor(bytes * 100 / contentLength))
    }))
  try {
    await usePlugin('FileTransfer', transfer => transfer.downloadFile({ url, path: uri, progress: true }))
    return uri
  } finally {
    void subscription.remove()
  }
}

export const installPackage = (filePath: string) =>
  usePlugin('FileOpener', files => files.open({ filePath, contentType: 'application/vnd.android.package-archive' }))
