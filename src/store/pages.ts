/** What a call for a list may say of the page it wants. */
export interface Paging { page?: number, pageSize?: number }

export const PAGED = { page: 1, pageSize: 10 }

export interface Page<Item> {
  list: Item[]
  page?: number
  total?: number
  totalSize?: number
}

/** The shape of a page of a list, by the shape of its rows. */
export const pageOf = <Row>(row: Row) => ({ list: [row], total: Number, totalSize: Number })
