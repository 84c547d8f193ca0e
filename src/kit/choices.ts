import type { InjectionKey } from 'vue'

/** The name by which a group knows its boxes; the number 1 and the text "1" are two. */
export type ChoiceKey = string | number

/** A group, as the boxes inside it see it. */
export interface Choices {
  has(key: ChoiceKey): boolean
  tap(key: ChoiceKey): void
}

export const CHECKBOXES: InjectionKey<Choices> = Symbol('check boxes')
export const RADIOS: InjectionKey<Choices & { id: string }> = Symbol('radios')
