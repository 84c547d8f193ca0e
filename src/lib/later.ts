import { defineAsyncComponent, ref, type Component, type VNode } from 'vue'
import { pause } from './pause'

/**
 * A script doesn't come though its host answers: a newer build has replaced it, or the browser remembers a failure. In
 * both cases only the app loaded anew has it.
 */
export const isOutdated = ref(false)

const hostAnswers = () => fetch(location.pathname, { method: 'HEAD', cache: 'no-store' }).then(({ ok }) => ok, () => false)

const backOnline = () => new Promise(resolve => addEventListener('online', resolve, { once: true }))

/** Fetches a script until it is there, and tells when it didn't come at once. */
export async function fetchScript<Script>(load: () => Promise<Script>, onMissing?: () => void): Promise<Script> {
  for (let tries = 1, didAnswer = false; ; tries++) {
    try {
      return await load()
    } catch (error) {
      console.warn(error)
      onMissing?.()
      const answers = await hostAnswers()
      if (answers && didAnswer) isOutdated.value = true
      didAnswer = answers
      await Promise.race([pause(1000 * tries), backOnline()])
    }
  }
}

type Load<C> = () => Promise<{ default: C }>

/**
 * A component that comes when it is first needed. After `delay` milliseconds something else may stand in its place,
 * which is told when the script `isMissing`.
 */
export function lazy<C extends Component>(load: Load<C>, meanwhile?: (isMissing: boolean) => VNode, delay = 0) {
  const isMissing = ref(false)
  return defineAsyncComponent({
    loader: () => fetchScript(load, () => { isMissing.value = true }),
    delay,
    loadingComponent: meanwhile && (() => meanwhile(isMissing.value)),
  })
}

/** A component that comes after the first page, and is there before the shopper first needs it. */
export function later<C extends Component>(load: Load<C>) {
  setTimeout(() => load().catch(() => {}), 3000)
  return lazy(load)
}
