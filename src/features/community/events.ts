import { EventHub } from '@/lib/events'
import type { Id } from '@/lib/id'
import type { NamedGoods } from './api'

/** What the shopper has just done, for all pages that show it. */
export const communityEvents = new EventHub<{
  /** They follow somebody from now on, or no longer. */
  follow: { userId: string, follows: boolean }
  /** A post of theirs is out. */
  publish: void
  /** A post is no longer there; its id. */
  drop: Id
  /** Goods that they name in the post that they are writing. */
  nameGoods: NamedGoods
}>()
