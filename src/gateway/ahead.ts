import { caller } from './caller'
import { exchange, type Call } from './exchange'
import { STORE_ROAD } from './roads'

const sent = new Map<string, ReturnType<typeof exchange>>()

/** What one shopper is told is not for another. */
const nameOf = ({ endpoint, params, query }: Call) => caller.token + endpoint + JSON.stringify([params, query])

/** Sends a call before those who need its answer are there. The first to make the same call gets it, if they come soon. */
export function sendAhead(call: Call) {
  const name = nameOf(call)
  const answer = exchange(call, STORE_ROAD)
  answer.catch(() => {})
  sent.set(name, answer)
  setTimeout(() => { if (sent.get(name) === answer) sent.delete(name) }, STORE_ROAD.timeout)
  return answer
}

export function takeAhead(call: Call) {
  const name = nameOf(call)
  const answer = sent.get(name)
  sent.delete(name)
  return answer
}
