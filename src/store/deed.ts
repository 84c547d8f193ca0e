import type { Failure } from '@/gateway'
import { lookAgain } from '@/navigation'
import { toast } from '@/platform/toast'
import { doubt } from './doubt'

/** Who does it: `useHere()` of the kit. */
export interface Doer {
  isHere(): boolean
  confirm(question: { message: string, confirmButtonText: string }): Promise<boolean | undefined>
}

type Question = [message: string, confirmButtonText: string]

type Terms<Input, Answer> = {
  /** What those read who have left the page meanwhile. */
  done: string
  /** Whether it only makes something ready: without an answer nothing has happened, and nobody needs to hear that it is done. */
  isPreparation?: (input: Input) => boolean
} & ({
  /**
   * How to find out, before it is done again, whether it was done when no answer came. Gives what the deed would have
   * given, or nothing where it certainly wasn't done.
   */
  look: (input: Input) => Promise<Answer | undefined>
  /** For what the look may miss. */
  again?: Question
} | {
  look?: undefined
  /** Where nobody can look: the question before it is done again, and the button that does it all the same. */
  again: Question | 'harmless'
})

const underway = new Set<number>()

/** It isn't done, and the shopper knows. */
const LEFT: Failure = { ok: false, message: '' }

/**
 * Something that a shopper does at the gateway and that must not happen twice: the app does one of a name at a time,
 * whatever page it began on. Where no answer came it may be done all the same, so the next try looks or asks first,
 * also from another page or after a restart. A name may tell apart what the deed is about.
 */
export function deed<Input, Answer>(
  name: string | ((input: Input) => string), call: (input: Input) => Promise<Answer>, { done, look, again, isPreparation }: Terms<Input, Answer>,
) {
  return async (here: Doer, input: Input): Promise<Answer> => {
    const { mark, ...unsure } = doubt(typeof name === 'string' ? name : name(input))
    if (underway.has(mark)) {
      toast('正在处理，请稍候')
      throw LEFT
    }
    underway.add(mark)
    const hasEffect = !isPreparation?.(input)
    let isSent = false
    try {
      if (unsure.stands()) {
        const answer = await look?.(input)
        if (answer !== undefined) {
          unsure.settle()
          return answer
        }
        if (Array.isArray(again) && !await here.confirm({ message: again[0], confirmButtonText: again[1] })) throw LEFT
      }
      // Whoever closes the app before the answer comes doesn't know either. What a phone without a network sends doesn't arrive.
      if (hasEffect && navigator.onLine) unsure.raise()
      isSent = true
      const answer = await call(input)
      if (hasEffect) {
        // Who has left may not see that it is done, and begin anew.
        if (here.isHere()) unsure.settle()
        else toast(done)
      }
      return answer
    } catch (failure) {
      const { code, loginNeeded } = failure as Failure
      if (isSent && hasEffect && (code || loginNeeded)) unsure.settle()
      // Refused or lost, things may stand otherwise than the page shows.
      if (isSent) lookAgain()
      throw failure
    } finally {
      underway.delete(mark)
    }
  }
}
