import { defineAsyncComponent, type Component } from 'vue'

/** A component that comes after the first page, and is there before the shopper first needs it. */
export function later<C extends Component>(load: () => Promise<{ default: C }>) {
  setTimeout(() => load().catch(() => {}), 3000)
  return defineAsyncComponent({
    loader: load,
    // Somebody waits for it: it is fetched again until it comes.
    onError: (_error, retry) => setTimeout(retry, 2000),
  })
}
