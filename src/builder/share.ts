import { session } from '@/gateway'
import { appEvents } from '@/lib/events'
import { onShare, usePage, type Query } from '@/navigation'
import type { StoredPage } from './storedPage'

/** What the page's address carries. The codes that mini programs print keep the whole query in one field, `scene`. */
export function entryQuery({ scene, ...query }: Query): Query {
  if (!scene) return query
  try {
    return Object.fromEntries(new URLSearchParams(decodeURIComponent(scene)))
  } catch {
    return {}
  }
}

/** Tells who shared the link that opened this page, if somebody did. */
export function useSharer() {
  const { suid, shareUserId } = entryQuery(usePage().query)
  const sharer = suid || shareUserId
  if (sharer) appEvents.emit('sharedBy', { shareUserId: sharer })
}

/** A merchant's page is shared as the page with its id, also where it is a tab here. */
export const useShareById = (source: StoredPage) => onShare(() => {
  const { title = '', shareDesc = '', shareIcon } = source.design.json?.pageInfo ?? {}
  const query = `id=${source.id}&shareUserId=${session.merchantId}`
  return { title, content: shareDesc, imageUrl: shareIcon, path: `/pages/user-defined/user-defined?${query}`, query }
})
