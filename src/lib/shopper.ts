import { onScopeDispose } from 'vue'
import { appEvents } from './events'

/** Runs when a guest or another person has logged in, or a login ran out: what is shown may be somebody else's now. */
export const onShopperChanged = (ask: () => unknown) => onScopeDispose(appEvents.on('shopperChanged', () => void ask()), true)
