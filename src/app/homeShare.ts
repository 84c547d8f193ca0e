/*
 * Tells the share menu what to pass on from the home page, and credits the visits that come of it.
 * The channel is asked for at the start and again when the shopper changes. The share itself is
 * put together only when it is wanted, from what the channel, the user and the page's design hold
 * by then. A red envelope takes precedence over all of the page's own words.
 */
import { shallowRef } from 'vue'
import { SPECIAL_PAGE, specialPage } from '@/builder/storedPage'
import { bagInvitation } from '@/features/activities/bagInvitation'
import type { BagLink, BagState } from '@/features/activities/redBag'
import { fetchChannel } from '@/features/goods/api'
import { identity } from '@/gateway'
import { onShopperChanged } from '@/lib/shopper'
import { makeQuery, onShare } from '@/navigation'
import { useOemConfig } from '@/store/oemConfig'
import { useUser } from '@/store/user'
import { has } from '@/tenant/template'

interface Channel { channelCode?: string, isChannelUser?: number }

const SHARER = has('shortLinks') ? 'suid' : 'shareUserId'

/** Whom a visit through the shared shop is credited to: a channel, the shopper, or both. */
const credits = ({ channelCode, isChannelUser }: Channel, sharer: string): Record<string, string> => ({
  ...channelCode && { chl: channelCode },
  ...!(channelCode && isChannelUser === 1) && { [SHARER]: sharer },
})

/** The home page is shared with the merchant's words; with a red envelope on it, as that envelope. */
export function useHomeShare(bag: BagLink | undefined) {
  const config = useOemConfig()
  const user = useUser()
  const channel = shallowRef<Channel>({})
  const bagState = shallowRef<BagState>()

  // A failed request is ignored and leaves the channel as it was, so sharing goes on without an
  // answer.
  const askChannel = () => { if (has('shareChannel')) fetchChannel('首页').then(found => { channel.value = found }, () => {}) }
  askChannel()
  onShopperChanged(askChannel)

  const sharerId = (isUserId: boolean) => (isUserId ? user.storeUserInfo.userId : identity().merchantId) ?? ''

  onShare(() => {
    if (bag) {
      const fId = sharerId(has('bagsByUserId'))
      const query = makeQuery({ [SHARER]: fId, bId: bag.bId, dId: bag.dId ?? '', fId })
      return { ...bagInvitation(bagState.value), path: `/pages/index/index${query}` }
    }
    // The design's words come first, then the merchant's. `||` also passes over fields that were
    // left blank.
    const { title, shareDesc, shareIcon } = specialPage(SPECIAL_PAGE.home).design.json?.pageInfo ?? {}
    const { sellerName = '', shareContent = '', sellerLogo = '' } = config.storeOemConfig
    // With channel `A` the link has `chl=A` and the sharer, but for `isChannelUser` 1 only
    // `chl=A`. Without a channel it has the sharer alone.
    const query = makeQuery(credits(channel.value, sharerId(has('shortLinks'))))
    return {
      title: title || sellerName, content: shareDesc || shareContent, imageUrl: shareIcon || sellerLogo,
      path: `/pages/index/index${query}`, query: query.slice(1),
    }
  })

  // Whoever shows the envelope fills this in; the invitation reads it at the moment of sharing.
  return { bagState }
}
