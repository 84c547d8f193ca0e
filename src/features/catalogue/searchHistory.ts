import { ref } from 'vue'
import { readAs } from '@/lib/shape'
import { appKey, storage } from '@/platform/storage'

const KEPT = 10

/** What was searched for on this phone, the newest first. Each `name` has a history of its own. */
export function useSearchHistory(name = 'KX_search_history') {
  const key = appKey(name)
  const words = ref(readAs([''], storage.get(key)) ?? [])

  function keep(next: string[]) {
    words.value = next
    storage.set(key, next)
  }

  return {
    words,
    add(typed: string) {
      const word = typed.trim()
      if (word) keep([word, ...words.value.filter(other => other !== word)].slice(0, KEPT))
    },
    clear: () => keep([]),
  }
}
