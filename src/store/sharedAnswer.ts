import { isLoggedIn } from '@/gateway'
import { appEvents } from '@/lib/events'
import { useLoaded, type Loaded } from '@/lib/loaded'
import { shared } from '@/lib/shared'
import { keepFresh, onAnyReturn } from '@/navigation'

/** An answer that pages share. It is asked for when somebody first needs it; nothing of it stays when the person leaves. */
export const sharedAnswer = <Data>(fetch: () => Promise<Data>) => shared((): Loaded<Data> => {
  const answer = useLoaded(fetch)
  appEvents.on('personLeft', () => {
    answer.data = undefined
    void answer.load()
  })
  return answer
})

/** For answers about a member: there is none about a guest, who needn't be asked to log in for it. */
export const ofMember = <Data>(fetch: () => Promise<Data>) => async () => isLoggedIn() ? fetch() : undefined

/** For a page about what may be as old as the app: it is asked for again as the page opens, and on each return. */
export function renew(answer: Loaded<unknown>) {
  // Whoever is the first to need it has just asked.
  if (answer.data || answer.problem) void answer.load()
  keepFresh(answer.load)
}

/** For what the app can't do without: it is asked for again with each page that comes to the top, until it is here. */
export function insist(answer: Loaded<unknown>) {
  onAnyReturn(() => { if (answer.problem) void answer.load() })
}
