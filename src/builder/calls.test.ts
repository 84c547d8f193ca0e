import { tryCalls } from '@/gateway/tryCalls'
import { pageConfigAction, tabBarDesignAction } from './api'

tryCalls([
  [() => tabBarDesignAction(), 'GET /api/shop/getShopPage/2/1'],
  [() => pageConfigAction({ path: '/pages/index/index' }), 'POST /pageconfig/getConfig', { form: { pageCode: '/pages/index/index', oemId: '100001' } }],
])
