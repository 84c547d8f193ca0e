import { Id } from './id'
import { isRecord, unpack } from './json'
import { hold, type Held } from './shape'

const fields = {
  /** 1 does what `pageSkipType` says, 3 opens a page of the merchant's, 4 another mini program; all others open an address. */
  urlType: 0,
  /** 0 or an empty text takes a coupon, 1 opens a page; others may need nothing more. */
  pageSkipType: (action: unknown = 1) => Number(action),
  /** The address, the id of the merchant's page or the page of a mini program. */
  definedUrl: '',
  /** The coupon or the product that it is about: the only one of the list. */
  callBackData: [{ id: Id, sendId: Id, isOpen: 0 }],
}
/** A link as merchants set it up in the page designer. */
export interface Link extends Held<typeof fields> {}

/** Merchants' links come as a record, as its JSON text or as an address alone. One that says nothing is none. */
export function Link(value: unknown): Link | undefined {
  const record = unpack(value)
  // An older app named its screens in a JSON text, which is an address here.
  const link = hold(fields, isRecord(record) && !('classIos' in record) ? record : { definedUrl: value })
  return link.definedUrl || link.callBackData.length || link.pageSkipType > 1 ? link : undefined
}
