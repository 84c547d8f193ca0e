import type { InjectionKey } from 'vue'

/** The wheels of a picker, each as the function that takes the entry under the bar at once, turning or not. */
export const WHEELS: InjectionKey<Set<() => void>> = Symbol('wheels')
