/*
 * Turns the state of a goods page into what leaves it: the share card, the copied words and the
 * content of the poster. The code or name of the goods leads to a channel, which joins the ids in
 * `sharing`. Link, path, query and mini program code are all built from that one value, so they
 * agree on whom they credit. Being computed from the page's refs, they follow when other goods or
 * another activity come in.
 */
import { computed, shallowRef, watch } from 'vue'
import { sharesMiniProgram } from '@/features/sharing'
import { identity } from '@/gateway'
import { afterPaint } from '@/lib/afterPaint'
import { centToYuan } from '@/lib/money'
import { onShare } from '@/navigation'
import { setClipboard } from '@/platform/clipboard'
import { useUser } from '@/store/user'
import { has } from '@/tenant/template'
import { fetchChannel } from './api'
import type { GoodsPage } from './goodsPage'
import type { PosterContent } from './poster'
import { codePicture, posterPrice, shareLink, sharePath, shareQuery, type Sharing } from './share'

const MOST_LETTERS = has('earlierWords') ? 5 : 7
/**
 * Spreading splits by code points, so a cut can't halve a surrogate pair. With a limit of 7, a
 * name of 8 signs becomes its first 7 and '...', while one of 7 stays whole.
 */
const cutName = (name: string) => [...name].length > MOST_LETTERS ? `${[...name].slice(0, MOST_LETTERS).join('')}...` : name

/** Everything by which the goods of a page are shared, credited to who shares them. */
export function useGoodsShare({ entry, prodId, goods, activity, actId }: GoodsPage, hasMemberPrices: () => boolean) {
  const user = useUser()

  const channel = shallowRef<Pick<Sharing, 'channelCode' | 'isChannelUser'>>({})
  watch(() => has('shareChannel') && (goods.value?.prodCode || goods.value?.name), (name, _, onCleanup) => {
    // The channel of other goods earns nothing by these.
    channel.value = {}
    let isOver = false
    // Vue calls this before the next run and when the watcher stops, so a late answer for earlier
    // goods is dropped and can't overwrite the newer channel.
    onCleanup(() => { isOver = true })
    if (name) afterPaint(async () => {
      const found = await fetchChannel(name)
      if (!isOver) channel.value = found
    })
  })

  // An empty channel adds no fields, so the goods can be shared before the channel is known.
  const sharing = computed((): Sharing => ({
    prodId: prodId.value, actId: actId.value, actType: activity.value?.actType, roomId: entry.roomId,
    suid: identity().merchantId ?? '', ...channel.value,
  }))
  const link = computed(() => shareLink(sharing.value))
  const title = computed(() => activity.value?.shareTitle || goods.value?.name || '')
  const summary = computed(() => activity.value?.shareSubTitle || goods.value?.shareDescription || '')
  const picture = computed(() => activity.value?.shareImage || goods.value?.prodImgs[0]?.url || goods.value?.masterImgUrl || '')

  onShare(() => ({
    title: title.value, content: summary.value, imageUrl: picture.value,
    path: sharePath(sharing.value), query: shareQuery(sharing.value),
  }))

  const copyWords = () => setClipboard(`我发现了一个好货：${title.value} 售价：${centToYuan(goods.value?.sellPrice)}元 商品链接：${link.value}`)

  const poster = computed((): PosterContent | undefined => {
    if (!goods.value) return undefined
    const { userNickName, merchantLogo } = user.storeUserInfo
    return {
      picture: goods.value.prodImgs[0]?.url || goods.value.masterImgUrl,
      name: goods.value.name,
      price: posterPrice(goods.value, activity.value, hasMemberPrices() && goods.value.isVipRatio === 1),
      link: link.value,
      code: sharesMiniProgram() ? codePicture(sharing.value) : undefined,
      sharer: userNickName ? { name: cutName(userNickName), avatar: merchantLogo } : undefined,
    }
  })

  return { link, poster, copyWords }
}
