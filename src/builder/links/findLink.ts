import { parseByPlace, unpack } from '@/lib/json'
import { Link } from '@/lib/link'
import { titleOf } from '@/navigation'
import { useEntry, usePageContext } from '../context'
import { WIDGET_TYPE, type LinkLists, type LinkTables, type WidgetEntry } from '../format'
import type { WidgetTap } from '../registry'

type Owner = Pick<WidgetEntry, 'id' | 'type'>

const inList = (lists: LinkLists | undefined, id: string, index: number) =>
  (unpack(lists?.[id]?.oemPictureNavDetails, parseByPlace) as unknown[] | undefined)?.[index]

function ofForm({ appointForm, appointForm2 }: LinkTables, id: string) {
  const form = unpack((appointForm?.[id] ?? appointForm2?.[id])?.formItem)
  return (form as { linkInfo?: unknown } | undefined)?.linkInfo
}

function saved(page: LinkTables, { id, type }: Owner, { index = 0, areaIndex, linkId }: WidgetTap): unknown {
  if (linkId !== undefined) return page.linkComponent?.[id]?.[linkId]
  if (type === WIDGET_TYPE.pageTab) areaIndex = 0
  if (areaIndex !== undefined) return page.multiUrlPosition?.[id]?.[index]?.urls?.[areaIndex]
  switch (type) {
    case WIDGET_TYPE.contentTitle: return inList(page.titleTxt, id, index)
    case WIDGET_TYPE.imageNav: return inList(page.picNav, id, index)
    case WIDGET_TYPE.banner: return inList(page.rotationChart, id, index)
    case WIDGET_TYPE.typeNav: return inList(page.cateNav, id, index)
    case WIDGET_TYPE.menu: return inList(page.menuNav, id, index)
    case WIDGET_TYPE.reservationForm:
    case WIDGET_TYPE.reservationForm2: return ofForm(page, id)
  }
}

/** The link that the merchant gave to a widget's item. */
export const findLink = (page: LinkTables, owner: Owner, tap: WidgetTap) => Link(saved(page, owner, tap))

/** What a picture that is a link is called for those who don't see it: as the page that it leads to. */
export const nameLink = (link?: Link) => titleOf(/\/pages\/[\w/-]+/.exec(link?.definedUrl ?? '')?.[0]) || '图片'

/** Names the links of the widget that asks. */
export function useLinkNames() {
  const page = usePageContext()
  const entry = useEntry()
  return (tap: WidgetTap) => nameLink(findLink(page.json, entry.value, tap))
}
