import { identity } from '@/gateway'
import { isRecent } from '@/lib/recent'
import { lookAgain } from '@/navigation'
import { appKey, storage } from '@/platform/storage'

const KEY = appKey('KX_unsure')
/** Nobody takes an hour to try again what didn't work "just now". */
const MEMORY = 3_600_000

function all() {
  const times = Object.entries(storage.get<Record<string, number>>(KEY) ?? {})
  return Object.fromEntries(times.filter(([, time]) => isRecent(time, MEMORY)))
}

// What another window of the browser does changes how things stand here, too.
addEventListener('storage', ({ key }) => { if (key === KEY) lookAgain() })

/**
 * Whether the shopper may have done something already, of which nobody knows yet. It stays on the phone when they log out,
 * and is there again once they are back; its mark tells whoever comes in between neither what it was nor whose.
 */
export function doubt(name: string) {
  const mark = [...`${identity().merchantId} ${name}`].reduce((mark, letter) => Math.imul(mark ^ letter.codePointAt(0)!, 0x1000193), 0)
  const note = (time?: number) => storage.set(KEY, { ...all(), [mark]: time })
  return { mark, stands: () => mark in all(), raise: () => note(Date.now()), settle: () => note() }
}
