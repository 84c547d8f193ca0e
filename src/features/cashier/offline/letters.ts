/** What a message on a receive code says: who is about to pay, or that it has been paid. Nothing when it can't be read. */
export function readLetter(text?: string): { payer?: string, isPaid?: boolean } | undefined {
  if (text === undefined) return
  try {
    const letter: { userName?: string } | string | number | null = JSON.parse(text)
    return letter && typeof letter === 'object' ? { payer: letter.userName ?? '' } : { isPaid: true }
  } catch {
    // Not from this app.
  }
}
