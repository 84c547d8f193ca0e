export interface Page<Item> {
  list: Item[]
  page: number
  totalSize?: number | string
}

interface Listed { list?: unknown[], page?: number | string, extData?: unknown }

/**
 * Grows a held list by an answer. The first page starts the list anew; a page that isn't newer than the held ones
 * adds nothing and leaves the count of pages alone, so that the next one asked for is the next one missing.
 */
export function mergePage<Answer extends Listed>(answer: Answer, held: Answer | undefined, asked: number, first: number): Answer {
  const page = Number(answer.page ?? asked)
  const list = answer.list ?? []
  if (!held || page === first) return { ...answer, page, list, extData: answer.extData ?? held?.extData }
  // What the first page tells of the whole list stands for the later ones too.
  const extData = held.extData || answer.extData
  if (page <= Number(held.page)) return { ...answer, page: held.page, list: held.list, extData }
  return { ...answer, page, list: [...held.list!, ...list], extData }
}
