declare const read: unique symbol

/**
 * Names a thing, and is never reckoned with. The outside world writes one id now as a number, now as a text: `Id(…)`
 * makes them the same, and leaves long ones and those with letters whole. 0 is none. What the gateway takes back as a
 * text, such as the ids of orders and members, is read as a text.
 */
export type Id = number | string & { [read]: true }

export function Id(value: unknown): Id {
  const text = typeof value === 'object' ? '' : String(value ?? '').trim()
  // A stranger's link may hold a path where an id belongs.
  if (!/^[\w$-]+$/.test(text)) return 0
  const number = Number(text)
  return Number.isSafeInteger(number) && String(number) === text ? number : text as Id
}

/** An id in a merchant's design that goes back to the gateway within JSON, as it was written there: as a number or as a text. */
export type WrittenId = number | string

export const WrittenId = (value: unknown) => Id(value) ? value as WrittenId : undefined
