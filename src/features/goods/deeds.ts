/*
 * Offers the buttons for the goods and does the work behind them, one press at a time. `press`
 * holds a lock in `busy` while it checks whether the shopper may buy and then runs the matching
 * entry of `DEEDS`. Deeds either open the sheet through `choose`, lead to another page or save a
 * reminder. The goods come from a getter and are read afresh by each deed.
 */
import { computed, ref, watch } from 'vue'
import { ACTIVITY_TYPE } from '@/features/promotions'
import { guardLogin, isLoggedIn } from '@/gateway'
import { confirm } from '@/kit/dialog'
import { toDate } from '@/lib/date'
import type { Id } from '@/lib/id'
import { fromHere, jumpTo } from '@/navigation'
import { toast } from '@/platform/toast'
import { has } from '@/tenant/template'
import { fetchAppointPage, fetchReminderStatus, saveReminder } from './api'
import { actIdOf, type Goods, type GoodsActivity } from './goods'
import { mayBuy } from './purchaseCheck'
import { purchaseButtons, type Deed } from './toolbar'

/** How the sheet opens in which the shopper chooses. */
export interface Choosing { purpose: 'buy' | 'buyOrAdd' | 'add', alone?: boolean, groupId?: Id }

/** The buttons by which the goods can be had now, and what they do. Most let the shopper choose first. */
export function useDeeds(source: () => { goods: Goods, activity?: GoodsActivity }, choose: (how: Choosing) => void) {
  const buttons = computed(() => purchaseButtons(source().goods, source().activity))

  const isReminded = ref(false)
  // Yields an id only when the first button is the reminder and the shopper is logged in;
  // otherwise it is falsy and no status is fetched. `immediate` covers the goods that are there
  // from the start.
  watch(() => buttons.value[0]?.deed === 'remind' && isLoggedIn() && source().goods.id, async id => {
    if (id) isReminded.value = (await fetchReminderStatus(id)).status === 1
  }, { immediate: true })

  async function remind() {
    if (isReminded.value) return
    await saveReminder(source().goods.id)
    // Set after the save, so a failed request leaves the button usable for another try.
    isReminded.value = true
    toast('已设置到货提醒')
  }

  async function book() {
    // Taken before the request, while the shopper is still on the page where they pressed.
    const here = fromHere()
    const { AppointInfo } = await fetchAppointPage(source().goods.id)
    if (AppointInfo) here.jumpTo(`/pages/user-defined/user-defined?id=${AppointInfo.pageId}`)
  }

  async function openGroup() {
    const here = fromHere()
    if (source().activity?.overOpenCount !== 1) return choose({ purpose: 'buy' })
    const confirmButtonText = has('earlierWords') ? '去看看其它商品吧' : '去看看其它商品'
    if (await confirm({ message: '该商品开团次数已达上限', confirmButtonText, closeOnClickOverlay: true })) here.jumpTo('/pages/index/index')
  }

  function exchange() {
    const { activity } = source()
    // Fields of the activity itself win over those in `act17Vo`, as they are spread last.
    // Spreading undefined adds nothing, so without an activity `isCanJoin` is undefined and the
    // exchange is refused.
    const { isCanJoin, userTypeRemark = '', actRate, actEndTime } = { ...activity?.act17Vo, ...activity! }
    if (!isCanJoin) return toast(`仅限${userTypeRemark}可兑换`)
    // The end counts only when `actRate` is 1, and the very moment of the end is already too late.
    if (actRate === 1 && toDate(actEndTime).getTime() <= Date.now()) return toast('不在活动时间内')
    choose({ purpose: 'buy' })
  }

  /** The same goods for money, or for points. */
  function change(byPoints: boolean) {
    const { id, actList } = source().goods
    const page = `/pages/goods/goods-detail?id=${id}`
    if (!has('gatewayActivity')) return jumpTo(`${page}&isFromnItegral=${byPoints}`)
    const points = actList?.find(({ actType }) => actType === ACTIVITY_TYPE.POINTS)
    // The activity's id is added only on the way to points; the way back to money uses the plain
    // address.
    jumpTo(byPoints && points ? `${page}&actId=${actIdOf(points)}` : page, 'instead')
  }

  const DEEDS: Record<Deed, () => unknown> = {
    remind,
    book,
    add: () => choose({ purpose: 'add' }),
    buy: () => choose({ purpose: 'buy', alone: source().activity?.actType === ACTIVITY_TYPE.POINTS }),
    buyAlone: () => choose({ purpose: 'buy', alone: true }),
    openGroup,
    exchange,
    toMoney: () => change(false),
    toPoints: () => change(true),
  }

  /** The button that is at work; the others wait for it. */
  const busy = ref<Deed>()
  async function press(deed: Deed) {
    // Checked and set before the first wait, so a second press in between finds the lock and does
    // nothing.
    if (busy.value) return
    busy.value = deed
    try {
      // Booking and reminding are handled ahead of `mayBuy`, so they also work for shoppers who
      // may not buy.
      if (deed === 'book') await book()
      else if (deed === 'remind') await guardLogin(remind)
      else if (await mayBuy(source().goods.id)) await DEEDS[deed]()
    } finally {
      // Also reached when a request fails; otherwise every later press would be turned away. The
      // error itself still goes to the caller.
      busy.value = undefined
    }
  }

  return { buttons, isReminded, busy, press }
}
