import { onScopeDispose } from 'vue'
import { jumpTo } from '@/navigation'
import { toast } from '@/platform/toast'
import { communityEvents } from './events'
import type { GoodsLabel } from './posts'

const MOST = 5
const PICTURE_WIDTH = 750
/** A label keeps wholly within its picture. */
const ROOM = { width: 317, height: 36 }

/** Puts a label on its picture, as near to a place as there is room; `screenWidth` is the author's, in pixels. */
export function placeLabel(label: GoodsLabel, { x, y }: { x: number, y: number }, { height }: { height: number }, screenWidth: number) {
  const within = (place: number, most: number) => Math.min(Math.max(0, place), Math.max(0, most))
  label.axiaxXRpx = within(x, PICTURE_WIDTH - ROOM.width)
  label.axiaxYRpx = within(y, height - ROOM.height)
  label.axiaxX = label.axiaxXRpx * screenWidth / PICTURE_WIDTH
  label.axiaxY = label.axiaxYRpx * screenWidth / PICTURE_WIDTH
}

/** Lets the author look for goods; what they pick goes to the list that they asked for last. */
export function useGoodsChoice(newPlace: Partial<GoodsLabel> = {}) {
  let labels: GoodsLabel[] | undefined
  onScopeDispose(communityEvents.on('nameGoods', ({ name, prodId, img }) =>
    labels?.push({ ...newPlace, tipContent: name, param: prodId, extParam: img })))

  return function choose(into: GoodsLabel[]) {
    if (into.length >= MOST) return toast(`插入商品数量最大为${MOST}个~`)
    labels = into
    jumpTo('/pages/bbs/searchGoods')
  }
}
