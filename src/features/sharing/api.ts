import { EVERYBODY, request } from '@/gateway'
import { asIs } from '@/lib/shape'

/** What WeChat's own browser wants to know before it shares a page. */
export const fetchWeChatConfig = (url: string) => request('POST /api/wechat/wxShareInfo', { ...EVERYBODY, body: 'form', data: { url }, holds: asIs })
