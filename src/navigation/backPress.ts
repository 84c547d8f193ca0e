import { computed, shallowReactive } from 'vue'
import { stack, topPage, type Page } from './stack'

interface Layer { page?: Page, onBack: () => void }

/** What lies over the pages, topmost last. */
const layers = shallowReactive<Layer[]>([])

const topLayer = () => layers.findLast(({ page }) => !page || page === topPage.value)

/** Whatever opens over a page, or over all of them, gets the back key before it. Returns what ends that. */
export function holdBack(onBack: () => void, page?: Page): () => void {
  const layer = { page, onBack }
  layers.push(layer)
  return () => void layers.splice(layers.indexOf(layer), 1)
}

/** Whether something on the screen has its own use of the back key. */
export const isBackHeld = () => !!topLayer() || !!topPage.value?.backPress

/** Something lies over the bottom page, below which there is nothing to go back to. */
export const isBottomCovered = computed(() => stack.value.length === 1 && !!topLayer())

/** Escape closes what lies over the pages, wherever the focus is. */
export function onEscape({ key, isComposing }: KeyboardEvent) {
  if (key === 'Escape' && !isComposing) topLayer()?.onBack()
}

/** Lets what is on the screen use the back key; false when it leaves it to the page stack. */
export function takeBackPress(): boolean {
  const layer = topLayer()
  layer?.onBack()
  return !!layer || !!topPage.value?.backPress?.()
}
