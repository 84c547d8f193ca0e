import './lib/older'
import { readPageJson, WIDGET_TYPE } from './builder/format'
import { SPECIAL_PAGE, specialPageCall } from './builder/specialPages'
import type { Picture } from './builder/widgets/picture'
import { GOODS_PAGE, goodsCall, questionOf, readEntry } from './features/catalogue/entry'
import type { Goods } from './features/goods/goods'
import { sendAhead } from './gateway/ahead'
import { leadPicture } from './gateway/images'
import { rememberShape } from './kit/shapes'
import { parseUrl } from './navigation/query'

/** Brings the home page's design and the picture it begins with while the app's own script is still on its way. */
async function bringHome() {
  const { body } = await sendAhead(specialPageCall(SPECIAL_PAGE.home))
  const { page } = (body as { REP_BODY?: { page?: { jsonData?: string } } }).REP_BODY ?? {}
  const banner = readPageJson(page?.jsonData).componentList?.find(({ type }) => type === WIDGET_TYPE.banner)
  const [slide] = (banner?.values.list ?? []) as Picture[]
  if (!slide?.imgUrl) return
  const picture = new Image()
  picture.onload = () => rememberShape(slide.imgUrl!, picture)
  picture.src = leadPicture(slide.imgUrl)
}

const { path, query } = parseUrl(location.hash.slice(1))

/** What shoppers share are goods: they and their page come together with the app. */
async function bringGoods() {
  import('./features/goods/pages/GoodsDetail.vue').catch(() => {})
  const { body } = await sendAhead(goodsCall(questionOf(readEntry(query))))
  const { shopProduct } = (body as { REP_BODY?: { shopProduct?: Goods } }).REP_BODY ?? {}
  new Image().src = leadPicture(shopProduct?.prodImgs?.[0]?.url)
}

// A start without an address leads home.
if (!location.hash) bringHome().catch(() => {})
else if (path === GOODS_PAGE) bringGoods().catch(() => {})
else import('./screens').catch(() => {})

import('./main').catch(error => {
  console.error(error)
  const retry = Object.assign(document.createElement('button'), { textContent: '没有加载成功，点此重试', onclick: () => location.reload() })
  retry.style.cssText = 'display: block; margin: 40vh auto; padding: 12px 24px; font-size: 16px'
  document.getElementById('app')!.replaceChildren(retry)
})
