/** Says something aloud in the phone's own voice, where it has one. */
export const speak = (text: string) => globalThis.speechSynthesis?.speak(new SpeechSynthesisUtterance(text))
