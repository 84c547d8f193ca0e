import { EventHub } from '@/lib/events'

interface Control { action_type?: '1', element_type: 'button' | 'tab', element_name: string }
interface Goods { sku: { sku_id: string, sku_name: string }, spu: { spu_id: string, spu_name: string } }

/** What shoppers do, by the names that outside analytics services know. */
interface AnalyticsEvents {
  QHFClickTab: Control
  QHFSearch: { element_type: 'search', key_word: string }
  QHFCartDelSubmit: Control
  QHFCreateSubmit: Control
  QHFPaySubmit: Control
  QHFOrderDetailPaySubmit: Control
  QHFOrderDetailCannelSubmit: Control
  app_show: void
  exit_wxapp: void
  browse_wxapp_page: void
  leave_wxapp_page: void
  page_share_app_message: { from_type: 'button', share_title: string, share_path: string, share_image_url: string }
  browse_sku_page: Goods
  add_to_cart: Goods & { action_type: 'append_to_cart', sku_num: number }
  trigger_sku_component: Goods
  expose_sku_component: Goods
  page_reach_bottom: void
  search: { keyword: string }
}

/** Screens announce here what shoppers do. A tenant's analytics service listens; without one nothing leaves the app. */
export const analytics = new EventHub<AnalyticsEvents>()
