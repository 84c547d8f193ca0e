/*
 * Joins the six groups of ordinary goods into one list; those in `special.ts` stay apart.
 */
import { care } from './care'
import { fresh } from './fresh'
import { home } from './home'
import { pantry } from './pantry'
import type { Seed } from './seed'
import { snacks } from './snacks'
import { tea } from './tea'

export type { Seed }
export const goods: Seed[] = [...fresh, ...tea, ...pantry, ...snacks, ...home, ...care]
