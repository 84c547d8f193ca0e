import { isLoggedIn } from '@/gateway'
import { appEvents } from '@/lib/events'
import { storage } from '@/platform/storage'
import { has } from '@/tenant/template'
import type { Entry } from './entry'

/** Remembers who led the shopper here: a person, or a channel for who has no account yet. A printed code names one of both. */
export function creditEntry({ prodId, shareUserId, channel, isCode }: Entry) {
  const keepsChannel = channel && (!isLoggedIn() || isCode && has('memberChannels'))
  if (keepsChannel) storage.set('channel', channel)
  if (shareUserId && !(isCode && keepsChannel)) appEvents.emit('sharedBy', { shareUserId, productId: prodId ? String(prodId) : undefined })
}
