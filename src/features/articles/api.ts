import { EVERYBODY, request } from '@/gateway'
import { Id } from '@/lib/id'
import { maybe, type Held } from '@/lib/shape'

export const article = {
  id: Id,
  title: '',
  contentDesc: String,
  source: String,
  issueDate: String,
  /** Addresses of pictures, joined by ",". They may come as a list. */
  contentImage: (value: unknown) => String(value ?? ''),
  /** 0 marks news that nobody has opened. */
  isRead: Number,
}
export interface Article extends Held<typeof article> {}

const holds = { trendList: [article], totalSize: Number }

export const fetchArticles = async (ids: Id[]) =>
  (await request('GET /api/content/trendList/{ids}', { ...EVERYBODY, holds, params: { ids: ids.join() } })).trendList

/** The newest articles of a type. */
export const fetchNewest = async (trendType: string | number, page: number, pageSize: number, oemId = '') =>
  (await request('GET /api/content/trendList/{page}/{pageSize}/{trendType}', {
    ...EVERYBODY, holds, params: { page, pageSize, trendType }, query: { oemId },
  })).trendList

/** An article as its own page shows it; `info` is markup. */
export const fetchArticle = (id: Id) => request('GET /api/content/contentDetail/{id}/TREND', {
  ...EVERYBODY, holds: { map: maybe({ title: '', source: '', issueDate: '', info: '' }) }, params: { id },
})

/** Finds articles by their names. */
export async function searchArticles(name: string, page: number, pageSize: number) {
  const { trendList: list, totalSize } = await request('GET /api/content/trendPage/{page}/{pageSize}', { holds, params: { page, pageSize }, query: { name } })
  return { list, totalSize }
}
