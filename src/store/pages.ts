/** What a call for a list may say of the page it wants. */
export interface Paging { page?: number, pageSize?: number }

export const PAGED = { page: 1, pageSize: 10 }

export interface Page<Item> {
  list: Item[]
  page?: number
  totalSize?: number | string
}
