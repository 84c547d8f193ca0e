import { handOff } from './handOff'

/** The query of a link to a category. Tabs get none of their own, so it waits here. */
export const categoryLink = handOff('tabQuery', '')
