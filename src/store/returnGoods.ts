import { Id } from '@/lib/id'
import { maybe, type Held } from '@/lib/shape'
import { appKey } from '@/platform/storage'
import { handOff } from './handOff'

const line = {
  /** Of the order's line. */
  id: maybe(Id),
  logo: '',
  name: '',
  skuName: '',
  num: Number,
  /** How far the line is, by the codes of orders; rows of the list tell it in `prodStatus`. */
  status: Number,
  prodStatus: Number,
  /** How far an earlier request for the line is. */
  serviceStatus: Number,
  /** What was paid, in cents. */
  actualAmt: Number,
}
/** Goods of an order, or a row of the after-sale list: as the page that hands them on has them. */
export interface ReturnGoods extends Held<typeof line> {}

/** What goods are sent back for: an order, or a request that was made already, by its own id or by that of the order's line. */
type Matter = `${'order' | 'service' | 'line'} ${string}`

const chosen = handOff(appKey('KX_store_return'), { matter: '', goods: [line] })

export const giveReturnGoods = (matter: Matter, goods: ReturnGoods[]) => chosen.give({ matter, goods })

/** The goods that the page before has handed on for this matter. Who comes by a link brings none. */
export function readReturnGoods(matter: Matter): ReturnGoods[] {
  const held = chosen.read()
  return held?.matter === matter ? held.goods : []
}
