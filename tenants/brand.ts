import type { Plugin } from 'vite'
import type { Tenant } from './keys.ts'

const ICON = 'icon.png'

/** The page itself has the tenant's name and sign: for the preview of a link in a chat, and for a phone's home screen. */
export const brand = ({ profile: { NAME }, phone }: Tenant): Plugin => ({
  name: 'brand',
  async generateBundle() {
    if (!phone) return
    const { drawPicture } = await import('../phone/pictures.ts')
    this.emitFile({ type: 'asset', fileName: ICON, source: await drawPicture(phone, ICON, 192) })
  },
  transformIndexHtml(_, { server }) {
    // Only builds have the sign. Browsers need not ask for one that isn't there.
    const isThere = phone && !server
    return [
      { tag: 'title', children: NAME.replace(/&/g, '&amp;').replace(/</g, '&lt;'), injectTo: 'head' },
      ...(isThere ? ['icon', 'apple-touch-icon'] : ['icon']).map(rel =>
        ({ tag: 'link', attrs: { rel, href: isThere ? `./${ICON}` : 'data:,' }, injectTo: 'head' as const })),
    ]
  },
})
