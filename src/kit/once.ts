import type { Failure } from '@/gateway'
import { confirm } from './dialog'

/**
 * For what must not be done twice. Where no answer came it may be done all the same, so the next try asks first.
 * Gives nothing when the shopper then lets it be.
 */
export function useOnce(message: string, confirmButtonText: string) {
  let isUnsure = false

  return async <Answer>(work: () => Promise<Answer>): Promise<Answer | undefined> => {
    if (isUnsure && !await confirm({ message, confirmButtonText })) return
    const wasOnline = navigator.onLine
    try {
      const answer = await work()
      isUnsure = false
      return answer
    } catch (error) {
      const { code, loginNeeded } = error as Failure
      if (wasOnline && !code && !loginNeeded) isUnsure = true
      throw error
    }
  }
}
