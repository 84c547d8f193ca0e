import { readAs, type Held } from '@/lib/shape'
import { storage, tabStorage } from '@/platform/storage'

/**
 * What one page hands to the next, in the shape that both know. It outlives a reload, and leaves with the person who
 * uses the phone. The two pages share the hand-off, so that neither knows how the thing travels: each tab of a browser
 * has its own, and one that has lost it, or was opened to go on, finds the last.
 */
export function handOff<Shape>(key: string, shape: Shape) {
  const stores = [tabStorage, storage]
  const read = () => readAs(shape, tabStorage.get(key) ?? storage.get(key))
  return {
    give: (thing: Held<Shape>) => stores.forEach(store => store.set(key, thing)),
    /** For a page that may be opened anew. */
    read,
    /** For what must not lie about, or counts only once. */
    take() {
      const thing = read()
      stores.forEach(store => store.remove(key))
      return thing
    },
  }
}
