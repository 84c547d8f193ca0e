/** A part of a picture that can be tapped, in shares of the picture's box. */
export interface HotArea {
  topPer: number
  leftPer: number
  widthPer: number
  heightPer: number
  linkInfo?: { tempOemId?: string }
}

/** A picture as merchants put it into their widgets. */
export interface Picture {
  imgUrl?: string
  linkInfo?: { linkValue?: { tempOemId?: string } }
  areaList?: HotArea[]
}
