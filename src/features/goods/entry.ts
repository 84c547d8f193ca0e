import { entryQuery } from '@/builder/share'
import { isLoggedIn } from '@/gateway'
import { appEvents } from '@/lib/events'
import type { Query } from '@/navigation'
import { storage } from '@/platform/storage'

/** How the shopper came to the goods. Codes that are printed small use one letter for a name. */
export interface Entry {
  prodId: string
  shareUserId: string
  channel: string
  roomId: string
  actId: string
  selectAct: string
  requestId: string
  /** The shopper came to spend points. */
  byPoints: boolean
}

export function readEntry(address: Query): Entry {
  const query = entryQuery(address)
  const first = (...names: string[]) => names.map(name => query[name]).find(Boolean) ?? ''
  return {
    prodId: first('id', 'G'),
    shareUserId: first('shareUserId', 'suid', 'U'),
    channel: first('chl', 'C'),
    roomId: first('room_id', 'R'),
    actId: first('actId', 'A'),
    selectAct: first('selectAct') || '1',
    requestId: first('requestId'),
    byPoints: query.isFromnItegral === 'true',
  }
}

/** Remembers who led the shopper here: a person, or a channel for who has no account yet. A printed code names one of both. */
export function creditEntry({ prodId, shareUserId, channel }: Entry, isCode: boolean) {
  const keepsChannel = channel && !isLoggedIn()
  if (keepsChannel) storage.set('channel', channel)
  if (shareUserId && !(isCode && keepsChannel)) appEvents.emit('sharedBy', { shareUserId, productId: prodId || undefined })
}
