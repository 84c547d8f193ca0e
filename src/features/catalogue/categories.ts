import { EVERYBODY, request } from '@/gateway'
import { Id } from '@/lib/id'
import type { Held } from '@/lib/shape'
import { sharedAnswer } from '@/store/sharedAnswer'

const named = { id: Id, name: '', logo: String }
export const category = { ...named, prodNum: 0, childList: [named] }
export interface Category extends Held<typeof category> {}

/** `levels` is 2 or 3, of which the last one stands beside lists. */
export const fetchCategories = async (levels: 2 | 3) => (await request('GET /api/shop/getCategoryList/{levels}', {
  ...EVERYBODY, needsSeller: true, holds: { categoryList: [category] }, params: { levels },
})).categoryList

export const useCategories = sharedAnswer(() => fetchCategories(3))

export const ALL_GOODS: Category = { id: -1, name: '全部商品', prodNum: 1, childList: [] }

/** What can be chosen within a category: itself, when it has goods of its own, and what lies below it. */
export const tabsOf = (category: Category) => [...category.prodNum ? [category] : [], ...category.childList]

interface CategoryPlace { entry: number, tab?: number }

/**
 * Where a link leads: `id` names a category or one below it, `cid` one below `id`.
 * Without a tab the category stays on the one that was chosen last.
 */
export function findCategory(categories: Category[], { id, cid }: { id?: string, cid?: string }): CategoryPlace | undefined {
  const isNamed = (wanted?: string) => (category: { id: Id }) => !!wanted && category.id === Id(wanted)
  const entry = categories.findIndex(category => isNamed(id)(category) || category.childList.some(isNamed(id)))
  if (entry < 0) return undefined
  const category = categories[entry]!
  const tab = tabsOf(category).findIndex(isNamed(isNamed(id)(category) ? cid : id))
  return tab < 0 ? { entry } : { entry, tab }
}
