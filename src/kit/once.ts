import type { Failure } from '@/gateway'
import { appKey, storage } from '@/platform/storage'
import { confirm } from './dialog'

const KEY = appKey('KX_unsure')
/** Nobody takes an hour to try again what didn't work "just now". */
const MEMORY = 3_600_000

const unsure = () => storage.get<Record<string, number>>(KEY) ?? {}

/**
 * For what must not be done twice. Where no answer came it may be done all the same, so the next try asks first,
 * also from another page or after a restart. Gives nothing when the shopper then lets it be.
 */
export function useOnce(what: string, message: string, confirmButtonText: string) {
  return async <Answer>(work: () => Promise<Answer>): Promise<Answer | undefined> => {
    if (Date.now() - (unsure()[what] ?? 0) < MEMORY && !await confirm({ message, confirmButtonText })) return
    const wasOnline = navigator.onLine
    // Whoever closes the app before the answer comes doesn't know either.
    if (wasOnline) storage.set(KEY, { ...unsure(), [what]: Date.now() })
    const isKnown = () => storage.set(KEY, { ...unsure(), [what]: undefined })
    try {
      const answer = await work()
      isKnown()
      return answer
    } catch (error) {
      const { code, loginNeeded } = error as Failure
      if (code || loginNeeded) isKnown()
      throw error
    }
  }
}
