import type { FormRecord } from './form'

/** Agreements that forms on the way to them have shown, by the id of the reservation. */
export const agreements = new Map<string, Pick<FormRecord, 'agreementName' | 'agreementContent'>>()
