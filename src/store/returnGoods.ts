import { shallowRef } from 'vue'
import { appEvents } from '@/lib/events'
import { readJson } from '@/lib/json'
import { appKey, storage } from '@/platform/storage'
import type { Id } from './action'

/** Goods of an order, or a row of the after-sale list: as the page that hands them on has them. */
export interface ReturnGoods {
  /** Of the order's line. */
  id?: number
  logo: string
  name: string
  skuName: string
  num?: number
  /** How far the line is, by the codes of orders; rows of the list tell it in `prodStatus`. */
  status?: Id
  prodStatus?: number
  /** What was paid, in cents. */
  actualAmt?: number
}

const DRAFT = appKey('KX_store_return')

/** The goods that the shopper has chosen for an after-sale request; they outlive a reload of its pages. */
export const returnProductCatch = shallowRef(readJson<ReturnGoods[]>(storage.get(DRAFT), []))

export function returnProductUpdateAction(goods: ReturnGoods[]) {
  returnProductCatch.value = goods
  storage.set(DRAFT, JSON.stringify(goods))
}

appEvents.on('personLeft', () => { returnProductCatch.value = [] })
