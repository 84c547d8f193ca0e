import type { Plugin } from 'vite'
import type { Tenant } from './keys.ts'

const ICON = 'icon.png'

/** The page itself has the tenant's name and sign: for the preview of a link in a chat, and for a phone's home screen. */
export const brand = ({ profile: { NAME }, phone }: Tenant): Plugin => ({
  name: 'brand',
  // While one works on the app its page does without.
  apply: 'build',
  async generateBundle() {
    if (!phone) return
    const { drawPicture } = await import('../phone/pictures.ts')
    this.emitFile({ type: 'asset', fileName: ICON, source: await drawPicture(phone, ICON, 192) })
  },
  transformIndexHtml: () => [
    { tag: 'title', children: NAME.replace(/&/g, '&amp;').replace(/</g, '&lt;'), injectTo: 'head' },
    // Browsers need not ask for a sign that isn't there.
    ...(phone ? ['icon', 'apple-touch-icon'] : ['icon']).map(rel =>
      ({ tag: 'link', attrs: { rel, href: phone ? `./${ICON}` : 'data:,' }, injectTo: 'head' as const })),
  ],
})
