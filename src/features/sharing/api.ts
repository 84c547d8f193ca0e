import { action } from '@/store/action'

export const wxShareInfoAction = action<{ url: string }>('POST /api/wechat/wxShareInfo', { body: 'form', guest: true })
