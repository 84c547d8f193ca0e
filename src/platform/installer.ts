import { choose, vendor } from './vendor'

interface Progress { received: number, total: number }

interface Installer {
  addListener(event: 'progress', listener: (progress: Progress) => void): Promise<{ remove(): unknown }>
  download(options: { url: string }): Promise<{ path: string }>
  install(options: { path: string }): Promise<void>
}

let listener: (progress: Progress) => void

/** A browser really downloads the package, then a person says whether it could be installed. */
const service = vendor<Installer>('AppInstaller', {
  async addListener(_, given) {
    listener = given
    return { remove() {} }
  },
  async download({ url }) {
    const response = await fetch(url)
    if (!response.ok) throw new Error(`${response.status}`)
    const total = Number(response.headers.get('content-length'))
    let received = 0
    for await (const piece of response.body as unknown as AsyncIterable<Uint8Array>) listener({ received: received += piece.length, total })
    return { path: url }
  },
  async install() {
    if (!await choose('安装新版本', '', { 安装成功: true, 安装失败: false })) throw new Error('refused')
  },
})

/** Downloads an Android package and tells how many percent of it are here. Gives what `installPackage` takes. */
export async function downloadPackage(url: string, onProgress: (percent: number) => void): Promise<string> {
  const subscription = await service(phone => phone.addListener('progress', ({ received, total }) => onProgress(Math.floor(received * 100 / total))))
  try {
    return (await service(phone => phone.download({ url }))).path
  } finally {
    subscription.remove()
  }
}

export const installPackage = (path: string) => service(phone => phone.install({ path }))
