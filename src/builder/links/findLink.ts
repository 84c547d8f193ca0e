import { parseByPlace, unpack } from '@/lib/json'
import { Link } from '@/lib/link'
import { titleOf } from '@/navigation'
import { useEntry, usePageContext } from '../context'
import { WIDGET_TYPE, type LinkLists, type LinkTables, type WidgetEntry } from '../format'
import type { WidgetTap } from '../registry'

const listLink = (lists: LinkLists | undefined, id: string, index: number) =>
  (unpack(lists?.[id]?.oemPictureNavDetails, parseByPlace) as unknown[] | undefined)?.[index]

function formLink({ appointForm, appointForm2 }: LinkTables, id: string) {
  const form = unpack((appointForm?.[id] ?? appointForm2?.[id])?.formItem)
  return (form as { linkInfo?: unknown } | undefined)?.linkInfo
}

/** The link that the merchant gave to a widget's item. */
export function findLink(page: LinkTables, { id, type }: Pick<WidgetEntry, 'id' | 'type'>, { index = 0, areaIndex, linkId }: WidgetTap): unknown {
  if (linkId !== undefined) {
    const links = page.linkComponent?.[id]
    if (!links) console.error('获取linkcomponent链接数据失败')
    return links?.[linkId]
  }
  if (type === WIDGET_TYPE.pageTab) areaIndex = 0
  if (areaIndex !== undefined) return unpack(page.multiUrlPosition?.[id]?.[index]?.urls?.[areaIndex])
  switch (type) {
    case WIDGET_TYPE.contentTitle: return listLink(page.titleTxt, id, index)
    case WIDGET_TYPE.imageNav: return listLink(page.picNav, id, index)
    case WIDGET_TYPE.banner: return listLink(page.rotationChart, id, index)
    case WIDGET_TYPE.typeNav: return listLink(page.cateNav, id, index)
    case WIDGET_TYPE.menu: return listLink(page.menuNav, id, index)
    case WIDGET_TYPE.reservationForm:
    case WIDGET_TYPE.reservationForm2: return formLink(page, id)
  }
}

/** What a picture that is a link is called for those who don't see it: as the page that it leads to. */
export const nameLink = (link?: Link) => titleOf(/\/pages\/[\w/-]+/.exec(link?.definedUrl ?? '')?.[0]) || '图片'

/** Names the links of the widget that asks. */
export function useLinkNames() {
  const page = usePageContext()
  const entry = useEntry()
  return (tap: WidgetTap) => nameLink(Link(findLink(page.json, entry.value, tap)))
}
