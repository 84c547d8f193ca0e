/** What a call for a list may say of the page it wants. */
export interface Paging { page?: number, pageSize?: number }

export const PAGED = { page: 1, pageSize: 10 }

export interface Page<Item> {
  list: Item[]
  page: number
  totalSize?: number | string
  /** In an entry: no further page holds anything. */
  isComplete?: boolean
}

type Listed = Partial<Page<unknown>> & { extData?: unknown }

/**
 * Grows a held list by an answer. The first page starts the list anew; a page that isn't newer than the held ones
 * adds nothing and leaves their count alone, so that the next one asked for is the next one missing.
 */
export function mergePage<Answer extends Listed>(answer: Answer, held: Answer | undefined, asked: number, first: number): Answer {
  const page = Number(answer.page ?? asked)
  const added = answer.list ?? []
  const isFirst = !held || page === first
  if (!isFirst && page <= held.page!) return { ...answer, ...held, totalSize: answer.totalSize }
  const list = isFirst ? added : [...held.list!, ...added]
  return {
    ...answer,
    page,
    list,
    isComplete: !added.length || list.length >= Number(answer.totalSize ?? 0),
    // What the first page tells of the whole list stands for the later ones too.
    extData: isFirst ? answer.extData ?? held?.extData : held.extData || answer.extData,
  }
}
