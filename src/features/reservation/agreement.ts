import { Id } from '@/lib/id'
import type { Held } from '@/lib/shape'
import { handOff } from '@/store/handOff'

const agreement = { appointInfoId: Id, title: '', text: '' }
/** What a form wants its shoppers to accept. */
export interface Agreement extends Held<typeof agreement> {}

/** On its way to the page that shows it. */
export const openedAgreement = handOff('formAgreement', agreement)
