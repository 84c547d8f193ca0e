import { hasInjectionContext, inject, onScopeDispose, provide, type InjectionKey } from 'vue'
import { isRecent } from './recent'

const RETRIES: InjectionKey<Set<() => void>> = Symbol('retries')

/** For a place whose blocks have no button to try again. The function that it gets tries all in it that have failed or are out of date. */
export function provideRetries() {
  const retries = new Set<() => void>()
  provide(RETRIES, retries)
  return () => retries.forEach(tryAgain => tryAgain())
}

/** Tries again what has failed as soon as the phone is online again, or the place around it says so. */
export function retryOnline(hasFailed: () => unknown, retry: () => unknown) {
  const tryAgain = () => { if (hasFailed()) retry() }
  const retries = hasInjectionContext() ? inject(RETRIES, undefined) : undefined
  retries?.add(tryAgain)
  addEventListener('online', tryAgain)
  onScopeDispose(() => {
    retries?.delete(tryAgain)
    removeEventListener('online', tryAgain)
  }, true)
  return tryAgain
}

/** Milliseconds after which an answer may not be true any more. */
const LIFE = 300_000

/** The same for what the gateway answers, which is also asked for again when that was long ago. */
export function askAgain(hasFailed: () => unknown, ask: () => unknown) {
  let askedAt = Date.now()
  return retryOnline(() => hasFailed() || !isRecent(askedAt, LIFE), () => {
    askedAt = Date.now()
    return ask()
  })
}
