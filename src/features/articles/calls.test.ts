/*
 * Pairs each article call with its expected request line; the first argument of `fetchNewest`
 * lands last in the path.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { fetchArticles, fetchNewest } from './api'

tryCalls([
  [() => fetchArticles([3, 5, 8]), 'GET /api/content/trendList/3,5,8'],
  [() => fetchNewest(2, 1, 10), 'GET /api/content/trendList/1/10/2?oemId='],
])
