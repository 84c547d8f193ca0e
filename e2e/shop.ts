import { test as base } from '@playwright/test'
import { serve } from '../sandbox/server'
import { tapAtRest } from './touch'

export type Server = Awaited<ReturnType<typeof serve>>

/** Each test gets the built app on a fresh demo shop of its own: `shop` is the gateway's side, `/` the app. */
export const test = base.extend<{ dist: string, appCode: string, member: string, server: Server }>({
  /** `dist-gallery` has the kit's gallery, which a tenant's build leaves out. */
  dist: ['dist', { option: true }],
  /** What the tenant's stored keys begin with. */
  appCode: ['1000011', { option: true }],
  /** The id of a member who has logged in before; the demo member's is 86001. */
  member: ['', { option: true }],
  context: async ({ context, appCode, member }, use) => {
    if (member) await context.addInitScript(([appCode, member]) => {
      localStorage.setItem(`${appCode}_KX_token`, JSON.stringify(`login-of-${member}`))
      localStorage.setItem(`${appCode}_KX_merchantId`, JSON.stringify(`10${member}`))
    }, [appCode, member])
    await use(context)
  },
  page: async ({ page }, use) => {
    tapAtRest(page)
    await use(page)
  },
  server: async ({ dist }, use) => {
    const server = await serve(dist, 0)
    await use(server)
    server.server.closeAllConnections()
    server.server.close()
  },
  baseURL: async ({ server }, use) => use(server.url),
})

/** The demo member, as the shop knows them. */
export const memberOf = (server: Server) => server.shop.members.byId('86001')!

export { expect } from '@playwright/test'
