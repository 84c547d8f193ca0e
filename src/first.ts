import { readPageJson, WIDGET_TYPE } from './builder/format'
import { SPECIAL_PAGE, specialPageCall } from './builder/specialPages'
import type { Picture } from './builder/widgets/picture'
import { sendAhead } from './gateway/ahead'
import { leadPicture } from './gateway/images'
import { rememberShape } from './kit/shapes'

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

// A start without an address leads home.
if (!location.hash) bringHome().catch(() => {})
// What shoppers share are goods.
else if (location.hash.startsWith('#/pages/goods/goods-detail')) import('./features/goods/pages/GoodsDetail.vue').catch(() => {})
void import('./main')
