import { readJson } from '@/lib/json'

/** Who is about to pay, as their phone says it. Any phone may write there, so nothing else is taken from it. */
export const readPayer = (letter: string): string => readJson<{ userName?: string }>(letter, {}).userName ?? ''
