/*
 * Answers a tap on a widget: credits the widget, looks up the link and hands it on to be opened.
 */
import { toast } from '@/platform/toast'
import { creditWidget } from '@/statistics'
import type { LinkTables, WidgetEntry } from '../format'
import type { WidgetTap } from '../registry'
import { handleMultiRoleLink } from './configuredLink'
import { findLink } from './findLink'

export function openTap(page: LinkTables, entry: WidgetEntry, tap: WidgetTap) {
  // Credit comes before the lookup, so a tap that leads nowhere counts as well.
  creditWidget(entry.id)
  if (tap.linkId !== undefined && !page.linkComponent?.[entry.id]) console.error('获取linkcomponent链接数据失败')
  const link = findLink(page, entry, tap)
  if (!link) return
  if (tap.tempOemId) toast('目前模板跳转只支持H5~~')
  else handleMultiRoleLink(link)
}
