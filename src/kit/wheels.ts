import type { InjectionKey } from 'vue'

interface Wheels {
  /** Each wheel as the function that takes the entry under the bar, turning or not. */
  takes: Set<() => void>
  /** Tells that one has moved. None is read before all rest: what one says may put other entries on those after it. */
  moved(): void
}

export const WHEELS: InjectionKey<Wheels> = Symbol('wheels')
