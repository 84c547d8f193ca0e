import { shallowReactive } from 'vue'
import { fetchScript } from '@/lib/later'

const drawings = shallowReactive(new Map<string, string>())

/** The build calls this for the icons that a module names. */
export function addDrawings(named: [name: string, drawing: string][]) {
  for (const [name, drawing] of named) drawings.set(name, drawing)
}

let rest: Promise<void> | undefined

/** The drawing of an icon. One that no module named comes a moment later, with all the others. */
export function drawingOf(name: string): string | undefined {
  if (!drawings.has(name)) rest ??= fetchScript(() => import('virtual:icons')).then(all => addDrawings(all.default))
  return drawings.get(name)
}
