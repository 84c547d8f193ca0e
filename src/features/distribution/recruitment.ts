import { toDataURL } from 'qrcode'
import { identity } from '@/gateway'
import type { PosterPart } from '@/kit/poster'
import { useOemConfig } from '@/store/oemConfig'
import { getEnv } from '@/tenant/profile'

const PAGE = 'pages/distribution-sale/distributor-recruit'
const credit = () => `shareUserId=${identity().merchantId ?? ''}`

/** Brings a friend to the page where they become an agent of the shopper's. */
export function recruitLink() {
  const { oemId, appCode } = identity()
  return `${getEnv().SHARE_HOST_ORIGIN}/web-app/?oemId=${oemId}&appCode=${appCode}#/${PAGE}?${credit()}`
}

/** The same as a code: the mini program's, drawn by the gateway, or the link's where the tenant has none. */
export async function recruitCode() {
  const { wxMiniProgramId } = useOemConfig().storeOemConfig
  if (!wxMiniProgramId) return toDataURL(recruitLink(), { margin: 1, width: 392 })
  return `${getEnv().API_HOST}/api/wechatApplet/getWxaCodeImage?authorizerAppid=${encodeURIComponent(wxMiniProgramId)}&page=${PAGE}&scene=${credit()}`
}

export const CARD = { width: 674, height: 984 }

interface CardContent {
  background: HTMLImageElement
  code: HTMLImageElement
  avatar?: HTMLImageElement
  name: string
  /** How wide the name is, written. */
  nameWidth: number
  color: string
}

/** The name and the avatar above it share a middle; the wider of them stands at the edge. */
export function cardParts({ background, code, avatar, name, nameWidth, color }: CardContent): PosterPart[] {
  const [edge, size] = [30, 100]
  const aside = Math.abs(nameWidth - size) / 2
  return [
    { picture: background, x: 0, y: 0, ...CARD },
    { picture: code, x: 460, y: 770, width: 196, height: 196 },
    { text: name, x: nameWidth > size ? edge : edge + aside, y: 910, size: 28, color, width: 410 },
    ...avatar ? [{ picture: avatar, x: nameWidth > size ? edge + aside : edge, y: 770, width: size, height: size, isRound: true }] : [],
  ]
}
