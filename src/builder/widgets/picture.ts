import { byPlace, type Held } from '@/lib/shape'
import { tempOemId } from '../format'

/** A part of a picture that can be tapped, in shares of the picture's box. */
const hotArea = { topPer: 0, leftPer: 0, widthPer: 0, heightPer: 0, linkInfo: { tempOemId } }
export interface HotArea extends Held<typeof hotArea> {}

/** A picture as merchants put it into their widgets. */
export const picture = { imgUrl: '', linkInfo: { linkValue: { tempOemId } }, areaList: byPlace(hotArea) }
export interface Picture extends Held<typeof picture> {}
