import { early } from '@/lib/early'
import { exchange, type Call } from './exchange'
import { STORE_ROAD } from './roads'

const sent = early('calls', () => new Map<string, ReturnType<typeof exchange>>())

const nameOf = ({ endpoint, params }: Call) => endpoint + JSON.stringify(params)

/** Sends a call before those who need its answer are there. The first to make the same call gets it. */
export function sendAhead(call: Call) {
  const answer = exchange(call, STORE_ROAD)
  answer.catch(() => {})
  sent.set(nameOf(call), answer)
  return answer
}

export function takeAhead(call: Call) {
  const name = nameOf(call)
  const answer = sent.get(name)
  sent.delete(name)
  return answer
}
