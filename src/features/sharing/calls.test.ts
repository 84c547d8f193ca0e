/*
 * Checks that the page's address goes out as a form field, its query intact.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { fetchWeChatConfig } from './api'

tryCalls([
  [() => fetchWeChatConfig('https://a.example/?b=1'), 'POST /api/wechat/wxShareInfo', { form: { url: 'https://a.example/?b=1' } }],
])
