// Asks for what the first page begins with while the app itself is still on its way. What is imported here does without Vue.
import { readPageJson, WIDGET_TYPE } from './builder/format'
import { SPECIAL_PAGE, specialPageCall } from './builder/specialPages'
import { picture } from './builder/widgets/picture'
import { GOODS_PAGE, goodsCall, questionOf, readEntry } from './features/catalogue/entry'
import { sendAhead } from './gateway/ahead'
import { leadPicture } from './gateway/images'
import { rememberShape } from './kit/shapes'
import { hold } from './lib/shape'
import { parseUrl } from './navigation/query'
import { hasConsent } from './platform/device'

function bring(address: string | undefined) {
  if (!address) return
  const picture = Object.assign(new Image(), { fetchPriority: 'high' })
  picture.onload = () => rememberShape(address, picture)
  picture.src = leadPicture(address)
}

/** The home page's design, and the picture that it begins with. */
async function bringHome() {
  const { body } = await sendAhead(specialPageCall(SPECIAL_PAGE.home))
  const { page } = (body as { REP_BODY?: { page?: { jsonData?: string } } }).REP_BODY ?? {}
  const banner = readPageJson(page?.jsonData).componentList.find(({ type }) => type === WIDGET_TYPE.banner)
  bring(hold({ list: [picture] }, banner?.values).list[0]?.imgUrl)
}

const { path, query } = parseUrl(location.hash.slice(1))

/** What shoppers share are goods. */
async function bringGoods() {
  const { body } = await sendAhead(goodsCall(questionOf(readEntry(query))))
  const { shopProduct } = (body as { REP_BODY?: { shopProduct?: { prodImgs?: { url?: string }[] } } }).REP_BODY ?? {}
  bring(shopProduct?.prodImgs?.[0]?.url)
}

if (hasConsent()) {
  // A start without an address leads home.
  if (!location.hash) bringHome().catch(() => {})
  else if (path === GOODS_PAGE) bringGoods().catch(() => {})
}
