/** Milliseconds within which a second tap belongs to the first one. */
export const DOUBLE_TAP = 300

export interface Place { x: number, y: number }

/** Where the first finger is. Some iPhones go on writing into a touch that one keeps. */
export const placeOf = ({ touches }: TouchEvent): Place => ({ x: touches[0]!.clientX, y: touches[0]!.clientY })

/**
 * Calls back when the finger that has just come down leaves. Only what it has touched tells of that in any case: it may have
 * gone from the page by then, as a loading sign does.
 */
export function onRelease({ target }: TouchEvent, callback: (event: Event) => void) {
  for (const end of ['touchend', 'touchcancel']) target!.addEventListener(end, callback, { once: true })
}
