import { pause } from './pause'

/**
 * Asked for several times in one moment, work is done once, when everybody who hears of the same thing has asked for it.
 * No answer comes in between, so none of them sees less than they would have.
 */
export function inOneGo(work: () => Promise<void>): () => Promise<void> {
  let due: Promise<void> | undefined
  return () => due ??= pause(0).then(() => {
    due = undefined
    return work()
  })
}
