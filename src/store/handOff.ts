import { readAs, type Held } from '@/lib/shape'
import { storage } from '@/platform/storage'

/**
 * What one page hands to the next, in the shape that both know. It outlives a reload, and leaves with the person who
 * uses the phone. The two pages share the hand-off, so that neither knows how the thing travels.
 */
export function handOff<Shape>(key: string, shape: Shape) {
  const read = () => readAs(shape, storage.get(key))
  return {
    give: (thing: Held<Shape>) => storage.set(key, thing),
    /** For a page that may be opened anew. */
    read,
    /** For what must not lie about, or counts only once. */
    take() {
      const thing = read()
      storage.remove(key)
      return thing
    },
  }
}
