const FOCUSABLE = 'a[href], button:enabled, input:enabled, textarea:enabled, select:enabled, [tabindex="0"]'

/** For a tap in the row of a field: the finger may as well meet its name or its edge. A button there does its own work. */
export function reach(field: { focus(): void } | null, { target }: Event) {
  if (!(target as Element).closest('button')) field?.focus()
}

/** Moves the keyboard's focus into a panel that has opened. Returns what gives it back. */
export function takeFocus(panel: HTMLElement): () => void {
  const before = document.activeElement as HTMLElement | null
  if (!panel.contains(before)) panel.focus({ preventScroll: true })
  return () => {
    const now = document.activeElement
    // A tap beside the panel has taken the focus from everything.
    if (now === document.body || panel.contains(now)) before?.focus({ preventScroll: true })
  }
}

/** On a Tab press, goes round within a panel instead of leaving it. */
export function keepFocus(event: KeyboardEvent) {
  const panel = event.currentTarget as HTMLElement
  const stops = [...panel.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(element => element.offsetParent)
  const [edge, other] = event.shiftKey ? [stops[0], stops.at(-1)] : [stops.at(-1), stops[0]]
  const focused = document.activeElement
  if (focused !== edge && focused !== panel) return
  if (focused === panel && !event.shiftKey) return
  event.preventDefault()
  ;(other ?? panel).focus()
}
