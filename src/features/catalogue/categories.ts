import type { Category } from './api'

export const ALL_GOODS: Category = { id: -1, name: '全部商品', prodNum: 1 }

/** What can be chosen within a category: itself, when it has goods of its own, and what lies below it. */
export const tabsOf = (category: Category): Category[] =>
  [...category.prodNum ? [category] : [], ...category.childList ?? []]

interface CategoryPlace { entry: number, tab?: number }

/**
 * Where a link leads: `id` names a category or one below it, `cid` one below `id`.
 * Without a tab the category stays on the one that was chosen last.
 */
export function findCategory(categories: Category[], { id, cid }: { id?: string, cid?: string }): CategoryPlace | undefined {
  const named = (wanted?: string) => (category: Category) => !!wanted && category.id === Number(wanted)
  const entry = categories.findIndex(category => named(id)(category) || category.childList?.some(named(id)))
  if (entry < 0) return undefined
  const category = categories[entry]!
  const tab = tabsOf(category).findIndex(named(named(id)(category) ? cid : id))
  return tab < 0 ? { entry } : { entry, tab }
}
