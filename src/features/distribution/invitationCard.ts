import { computed, ref } from 'vue'
import type { Failure } from '@/gateway'
import { drawPoster, loadPicture, widthOf, type PosterPart } from '@/kit/poster'
import { useLoaded } from '@/lib/loaded'
import { toast } from '@/platform/toast'
import { useOemConfig } from '@/store/oemConfig'
import { useUser } from '@/store/user'
import { recruitCode } from './recruitment'

interface Content {
  background: HTMLImageElement
  code: HTMLImageElement
  avatar?: HTMLImageElement
  name: string
  /** How wide the name is, written. */
  nameWidth: number
  color: string
}
interface Layout { width: number, height: number, parts: PosterPart[] }

const NAME_SIZE = 28
const AVATAR = { width: 100, height: 100, isRound: true }
const EDGE = 30
/** So far the name may run, up to the QR code. */
const NAME_ROOM = 410
const TALL = { width: 674, height: 984 }
const LONGEST_SIDE = 1000

/** Every card has the same size. The name and the avatar above it share a middle; the wider of them stands at the edge. */
export function tallCard({ background, code, avatar, name, nameWidth, color }: Content): Layout {
  const aside = Math.abs(nameWidth - AVATAR.width) / 2
  const [nameX, avatarX] = nameWidth > AVATAR.width ? [EDGE, EDGE + aside] : [EDGE + aside, EDGE]
  return { ...TALL, parts: [
    { picture: background, x: 0, y: 0, ...TALL },
    { picture: code, x: 460, y: 770, width: 196, height: 196 },
    { text: name, x: nameX, y: 910, size: NAME_SIZE, color, width: NAME_ROOM },
    ...avatar ? [{ picture: avatar, x: avatarX, y: 770, ...AVATAR }] : [],
  ] }
}

/** The card has the shape of its background. */
export function ownShapeCard({ background, code, avatar, name, nameWidth, color }: Content): Layout {
  const { naturalWidth, naturalHeight } = background
  const scale = Math.min(1, LONGEST_SIDE / Math.max(naturalWidth, naturalHeight))
  const [width, height] = [Math.round(naturalWidth * scale), Math.round(naturalHeight * scale)]
  return { width, height, parts: [
    { picture: background, x: 0, y: 0, width, height },
    { picture: code, x: width - 220, y: height - 220, width: 200, height: 200 },
    ...avatar ? [{ picture: avatar, x: EDGE, y: height - 220, ...AVATAR }] : [],
    { text: name, x: EDGE + (AVATAR.width - Math.min(AVATAR.width, nameWidth)) / 2, y: height - 90, size: NAME_SIZE, color, width: AVATAR.width },
  ] }
}

/** A card by which the shopper invites friends to become agents; `picture` is there once it has been drawn. */
export function useInvitationCard(layout: (content: Content) => Layout) {
  const config = useOemConfig()
  const user = useUser()
  const color = computed(() => config.storeOemConfig.shareColor || '#fff')
  const name = computed(() => user.storeUserInfo.userNickName ?? '')
  const picture = ref('')
  /** The code that invites, once the merchant's backgrounds are there, too. */
  const code = useLoaded(async () => {
    if (!config.isKnown) await config.load()
    // Without them nobody knows whether the merchant has any.
    if (!config.isKnown) throw { ok: false, message: '' } satisfies Failure
    return recruitCode()
  })

  /** Tells whether it worked. */
  async function draw(background: string) {
    try {
      const { merchantLogo } = user.storeUserInfo
      const [back, square, avatar] = await Promise.all([
        loadPicture(background),
        loadPicture(code.data!),
        // Who has no picture still invites.
        merchantLogo ? loadPicture(merchantLogo).catch(() => undefined) : undefined,
      ])
      const { width, height, parts } = layout({
        background: back, code: square, avatar, color: color.value,
        name: name.value, nameWidth: Math.min(NAME_ROOM, widthOf({ text: name.value, size: NAME_SIZE })),
      })
      const drawn = await drawPoster(width, height, parts)
      URL.revokeObjectURL(picture.value)
      picture.value = URL.createObjectURL(drawn)
      return true
    } catch {
      toast('海报生成失败，请重试')
      return false
    }
  }

  return { code, color, name, picture, draw }
}
