import type { PageJson } from '../../../src/builder/format'
import discover from './discover'
import home from './home'

interface SeedPage { title: string, json: PageJson, showFloatWindow?: boolean }

/** Pages by the number of their fixed job: 1 home, 3 user centre, 4 category, 5 about, 6 live, 7 tasks. */
export const specialPages: Record<string, SeedPage> = {
  1: { title: '山野集', json: home },
}

export const pages: Record<string, SeedPage> = {
  301: { title: '发现', json: discover, showFloatWindow: true },
}
