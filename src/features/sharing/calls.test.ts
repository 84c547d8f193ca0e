import { tryCalls } from '@/gateway/tryCalls'
import { wxShareInfoAction } from './api'

tryCalls([
  [() => wxShareInfoAction({ url: 'https://a.example/?b=1' }), 'POST /api/wechat/wxShareInfo', { form: { url: 'https://a.example/?b=1' } }],
])
