import { ref } from 'vue'

/**
 * Does one piece of work at a time; `busy` is true meanwhile. A call that failed has told the shopper,
 * who may try again, so only the app's own errors go on from here.
 */
export function useBusy() {
  const busy = ref(false)

  async function run(work: () => Promise<unknown>) {
    if (busy.value) return
    busy.value = true
    try {
      await work()
    } catch (failure) {
      if (failure instanceof Error) throw failure
    } finally {
      busy.value = false
    }
  }

  return { busy, run }
}
