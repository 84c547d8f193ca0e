import { shallowRef } from 'vue'
import { appEvents } from './events'

/** State of the person who uses the phone. Whoever comes next finds it as it was in the beginning. */
export function personal<State>(begin: () => State) {
  const state = shallowRef(begin())
  appEvents.on('personLeft', () => { state.value = begin() })
  return state
}
