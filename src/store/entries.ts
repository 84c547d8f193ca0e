import { shallowReactive } from 'vue'
import type { Failure } from '@/gateway'
import { appEvents } from '@/lib/events'
import { shared } from '@/lib/shared'

/** The last answer to a call that pages share, and how the call stands now. */
export interface Entry<Answer = unknown> {
  phase: 'none' | 'prepare' | 'success' | 'error'
  /** An answer is on its way. */
  busy: boolean
  data?: Answer
  error?: Failure
  /** When the last good answer came. */
  launchTime?: number
}

interface Held extends Entry {
  /** Only a logged-in shopper could ask. */
  personal: boolean
  /** The newest call for the entry. */
  call: object
}

const NONE: Entry = { phase: 'none', busy: false }

export const useEntries = shared(() => {
  const entries = shallowReactive<Record<string, Held>>({})

  const read = (id: string): Entry => entries[id] ?? NONE

  function change(id: string, fields: Partial<Entry>) {
    if (entries[id]) entries[id] = { ...entries[id], ...fields }
  }

  /**
   * Marks a call as under way. The function it returns takes in what came of it,
   * unless a newer call has gone out since or the entry has been dropped.
   */
  function begin(id: string, personal: boolean) {
    const call = {}
    entries[id] = { ...read(id), phase: 'prepare', busy: true, personal, call }
    return (fields: Partial<Entry>) => {
      if (entries[id]?.call === call) change(id, { busy: false, ...fields })
    }
  }

  function drop(which: (entry: Held) => boolean) {
    for (const [id, entry] of Object.entries(entries)) if (which(entry)) delete entries[id]
  }
  appEvents.on('personLeft', () => drop(() => true))
  // A login that ran out takes its answers along; the shop that lies under the question for a new one stays.
  appEvents.on('toLogin', () => drop(entry => entry.personal))

  return { entries, read, change, begin }
})
