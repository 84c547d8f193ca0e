import { onScopeDispose } from 'vue'
import { appEvents } from './events'

/** Keeps an answer with the shopper it is for: whoever comes next doesn't see it, and what `ask` brings is their own. */
export function followShopper(forget: () => void, ask: () => void) {
  const offs = [appEvents.on('personLeft', forget), appEvents.on('shopperChanged', ask)]
  onScopeDispose(() => offs.forEach(off => off()), true)
}
