import { onScopeDispose } from 'vue'

/** Tries again what has failed as soon as the phone is online again. */
export function retryOnline(hasFailed: () => unknown, retry: () => unknown) {
  const tryAgain = () => { if (hasFailed()) retry() }
  addEventListener('online', tryAgain)
  onScopeDispose(() => removeEventListener('online', tryAgain), true)
}
