import { identity, type Failure } from '@/gateway'
import { lookAgain } from '@/navigation'
import { appKey, storage } from '@/platform/storage'
import { toast } from '@/platform/toast'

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

const KEY = appKey('KX_unsure')
/** Nobody takes an hour to try again what didn't work "just now". */
const MEMORY = 3_600_000

/** When deeds began of which nobody knows whether they are done. It stays on the phone when their doer logs out, and asks them once they are back. */
function unsure() {
  const all = Object.entries(storage.get<Record<string, number>>(KEY) ?? {})
  return Object.fromEntries(all.filter(([, time]) => Date.now() - time < MEMORY))
}
const note = (mark: number, time?: number) => storage.set(KEY, { ...unsure(), [mark]: time })

/** Stands for a deed and who does it. Whoever uses the phone after them can't read either out of it. */
const markOf = (name: string) =>
  [...`${identity().merchantId} ${name}`].reduce((mark, letter) => Math.imul(mark ^ letter.codePointAt(0)!, 0x1000193), 0)

// What another window of the browser does changes how things stand here, too.
addEventListener('storage', ({ key }) => { if (key === KEY) lookAgain() })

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
    const own = markOf(typeof name === 'string' ? name : name(input))
    if (underway.has(own)) {
      toast('正在处理，请稍候')
      throw LEFT
    }
    underway.add(own)
    const hasEffect = !isPreparation?.(input)
    let isSent = false
    try {
      if (unsure()[own]) {
        const answer = await look?.(input)
        if (answer !== undefined) {
          note(own)
          return answer
        }
        if (Array.isArray(again) && !await here.confirm({ message: again[0], confirmButtonText: again[1] })) throw LEFT
      }
      // Whoever closes the app before the answer comes doesn't know either. What a phone without a network sends doesn't arrive.
      if (hasEffect && navigator.onLine) note(own, Date.now())
      isSent = true
      const answer = await call(input)
      if (hasEffect) {
        // Who has left may not see that it is done, and begin anew.
        if (here.isHere()) note(own)
        else toast(done)
      }
      return answer
    } catch (failure) {
      const { code, loginNeeded } = failure as Failure
      if (isSent && hasEffect && (code || loginNeeded)) note(own)
      // Refused or lost, things may stand otherwise than the page shows.
      if (isSent) lookAgain()
      throw failure
    } finally {
      underway.delete(own)
    }
  }
}
