import { tryCalls } from '@/gateway/tryCalls'
import { articleDetailAction, articleListByIdAction, articleListByTypeAction } from './api'

tryCalls([
  [() => articleListByIdAction({ ids: [3, 5, 8], componentId: 'w1' }), 'GET /api/content/trendList/3,5,8'],
  [() => articleListByTypeAction({ trendType: 2 }), 'GET /api/content/trendList/1/10/2?oemId='],
  [() => articleDetailAction({ id: 3 }), 'GET /api/content/contentDetail/3/TREND'],
])
