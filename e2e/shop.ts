import { test as base } from '@playwright/test'
import { serve } from '../sandbox/server'

type Server = Awaited<ReturnType<typeof serve>>

/** Each test gets the built app on a fresh demo shop of its own: `shop` is the gateway's side, `/` the app. */
export const test = base.extend<{ dist: string, server: Server }>({
  /** `dist-gallery` has the kit's gallery, which a tenant's build leaves out. */
  dist: ['dist', { option: true }],
  server: async ({ dist }, use) => {
    const server = await serve(dist, 0)
    await use(server)
    server.server.closeAllConnections()
    server.server.close()
  },
  baseURL: async ({ server }, use) => use(server.url),
})

export { expect } from '@playwright/test'
