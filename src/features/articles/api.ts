import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { action } from '@/store/action'
import { PAGED, type Page, type Paging } from '@/store/pages'

export interface Article {
  id: number
  title: string
  contentDesc?: string
  source?: string
  issueDate?: string
  /** Addresses of pictures, as a list or joined by ",". */
  contentImage?: string | string[]
  /** 0 marks news that nobody has opened. */
  isRead?: number
}

export const articleListByIdAction = action<{ ids: Id[], componentId: Id }, { trendList: Article[] }>(
  'GET /api/content/trendList/{ids}',
  { guest: true },
)

export const articleListByTypeAction = action<Paging & { trendType: Id, oemId?: string }, Page<Article> & { trendList: Article[] }>(
  'GET /api/content/trendList/{page}/{pageSize}/{trendType}',
  {
    defaults: { ...PAGED, oemId: '' }, guest: true,
    fill: ({ oemId }) => ({ query: { oemId } }),
  },
)

/** An article; `info` is markup. */
export const articleDetailAction = action<{ id: Id }, { map?: { title: string, source: string, issueDate: string, info: string } }>(
  'GET /api/content/contentDetail/{id}/TREND',
  { guest: true },
)

/** Finds articles by their names. */
export async function searchArticles(name: string, page: number, pageSize: number) {
  const { trendList, totalSize } = await oldRequest<{ trendList: Article[], totalSize: number }>(
    'GET /api/content/trendPage/{page}/{pageSize}', { params: { page, pageSize }, query: { name } })
  return { list: trendList, totalSize }
}
