import { test as base, type BrowserContext, type Page } from '@playwright/test'
import { serve } from '../sandbox/server'
import { swapped } from './answers'
import { tapAtRest } from './touch'

export type Server = Awaited<ReturnType<typeof serve>>

const logIn = (phone: BrowserContext, appCode: string, member: string) => phone.addInitScript(([appCode, member]) => {
  localStorage.setItem(`${appCode}_KX_token`, JSON.stringify(`login-of-${member}`))
  localStorage.setItem(`${appCode}_KX_merchantId`, JSON.stringify(`10${member}`))
}, [appCode, member])

/** Each test gets the built app on a fresh demo shop of its own: `shop` is the gateway's side, `/` the app. */
export const test = base.extend<{ dist: string, appCode: string, member: string, swaps: boolean, server: Server, openPhone: (member?: string) => Promise<Page> }>({
  /** `dist-gallery` has the kit's gallery, which a tenant's build leaves out. */
  dist: ['dist', { option: true }],
  /** What the tenant's stored keys begin with. */
  appCode: ['1000011', { option: true }],
  /** The id of a member who has logged in before; the demo member's is 86001. */
  member: ['', { option: true }],
  /** The gateway writes numbers as texts and texts as numbers. */
  swaps: [false, { option: true }],
  context: async ({ context, appCode, member }, use) => {
    if (member) await logIn(context, appCode, member)
    await use(context)
  },
  page: async ({ page }, use) => {
    tapAtRest(page)
    await use(page)
    // An answer that a test changes may still be on its way when it ends.
    await page.unrouteAll({ behavior: 'ignoreErrors' })
  },
  /** Somebody else's phone. A second page on the first one would lie behind it, where a browser hardly draws. */
  openPhone: async ({ browser, appCode }, use) => {
    const phones: BrowserContext[] = []
    await use(async member => {
      const phone = await browser.newContext()
      phones.push(phone)
      if (member) await logIn(phone, appCode, member)
      const page = await phone.newPage()
      tapAtRest(page)
      return page
    })
    for (const phone of phones) await phone.close()
  },
  server: async ({ dist, swaps }, use) => {
    const server = await serve(dist, 0)
    if (swaps) server.shop.distort = swapped
    await use(server)
    server.server.closeAllConnections()
    server.server.close()
  },
  baseURL: async ({ server }, use) => use(server.url),
})

/** Keeps what is asked of an address, or no more than so many `times`, on its way until the returned function is called. */
export async function holdBack(page: Page, address: string | RegExp, times?: number) {
  let release!: () => void
  const released = new Promise<void>(resolve => { release = resolve })
  await page.route(address, async route => {
    await released
    await route.continue()
  }, { times })
  return release
}

/** The gateway does what it is asked next at an address, but its answer never arrives. */
export const loseAnswer = (page: Page, address: string | RegExp) => page.route(address, async route => {
  await route.fetch()
  await route.abort()
}, { times: 1 })

/** The demo member, as the shop knows them. */
export const memberOf = (server: Server) => server.shop.members.byId('86001')!

export { expect } from '@playwright/test'
