import { hasInjectionContext, inject, onScopeDispose, provide, type InjectionKey } from 'vue'

/** Milliseconds after which an answer may not be true any more. */
const LIFE = 300_000
export const isOutdated = (answeredAt: number) => Date.now() - answeredAt > LIFE

const RETRIES: InjectionKey<Set<() => void>> = Symbol('retries')

/** For a place whose blocks have no button to try again. The function that it gets tries all in it that need it. */
export function provideRetries() {
  const retries = new Set<() => void>()
  provide(RETRIES, retries)
  return () => retries.forEach(tryAgain => tryAgain())
}

/** Tries again what needs it, as it has failed or is outdated, as soon as the phone is online again or the place around it says so. */
export function retryOnline(isNeeded: () => unknown, retry: () => unknown) {
  const tryAgain = () => { if (isNeeded()) retry() }
  const retries = hasInjectionContext() ? inject(RETRIES, undefined) : undefined
  retries?.add(tryAgain)
  addEventListener('online', tryAgain)
  onScopeDispose(() => {
    retries?.delete(tryAgain)
    removeEventListener('online', tryAgain)
  }, true)
}
