import { isLoggedIn } from '@/gateway'
import { appEvents } from '@/lib/events'
import type { Page } from '@/navigation'
import { storage } from '@/platform/storage'
import { has } from '@/tenant/template'
import { GOODS_PAGE, readEntry } from './entry'

/** Remembers who led the shopper to a page: a person, or a channel for who has no account yet. A printed code names one of both. */
export function creditPage({ path, query }: Pick<Page, 'path' | 'query'>) {
  const { prodId, shareUserId, channel, isCode } = readEntry(query)
  const keepsChannel = channel && (!isLoggedIn() || isCode && has('memberChannels'))
  if (keepsChannel) storage.set('channel', channel)
  if (shareUserId && !(isCode && keepsChannel)) appEvents.emit('sharedBy', { shareUserId, productId: path === GOODS_PAGE && prodId ? String(prodId) : undefined })
}
