/*
 * Turns the goods and their activity into buttons and carries out the one that is pressed. The
 * source is a getter, so each step reads the goods as they stand at that moment. Control enters
 * through `press`, which sees to login and the purchase check before it looks up the work in
 * `ACTIONS`; most of that work ends in the `choose` callback. The reminder's state is kept beside
 * this and follows the goods.
 */
import { computed, ref, watch } from 'vue'
import { ACTIVITY_TYPE } from '@/features/promotions'
import { guardLogin } from '@/gateway'
import { useHere } from '@/kit/here'
import type { Id } from '@/lib/id'
import { useLoaded } from '@/lib/loaded'
import { toast } from '@/platform/toast'
import { ofMember } from '@/store/sharedAnswer'
import { has } from '@/tenant/template'
import { fetchBookingPage, fetchReminder, saveReminder } from './api'
import { actIdOf, type Goods, type GoodsActivity } from './goods'
import { mayBuy } from './purchaseCheck'
import { purchaseButtons, whyNoExchange, type Action } from './toolbar'

/** How the sheet opens in which the shopper chooses. */
export interface Choosing { purpose: 'buy' | 'buyOrAdd' | 'add', alone?: boolean, groupId?: Id }

/** The buttons by which the goods can be had now, and what they do. Most let the shopper choose first. */
export function useActions(source: () => { goods: Goods, activity?: GoodsActivity }, choose: (how: Choosing) => void) {
  const here = useHere()
  const buttons = computed(() => purchaseButtons(source().goods, source().activity))

  /** The goods whose arrival the shopper may want to hear of. */
  const missing = computed(() => buttons.value[0]?.action === 'remind' ? source().goods.id : undefined)
  // Nothing is requested while the first button isn't the reminder; the answer is then undefined
  // and `isReminded` false.
  const reminder = useLoaded(ofMember(async () => missing.value ? fetchReminder(missing.value) : undefined))
  // Runs whenever the id changes or goes away, so one item's status doesn't linger on the next.
  watch(missing, reminder.load)
  const isReminded = computed(() => reminder.data?.status === 1)

  async function remind() {
    if (isReminded.value) return
    // Taken before the wait, because the source may show other goods by the time the answer comes.
    const { id } = source().goods
    await saveReminder(id)
    // If goods 8 gave way to goods 9 while saving, the mark is left alone, as it would now speak
    // of 9.
    if (missing.value === id) reminder.change(() => ({ status: 1 }))
    toast('已设置到货提醒')
  }

  async function book() {
    const pageId = await fetchBookingPage(source().goods.id)
    if (pageId) here.jumpTo(`/pages/user-defined/user-defined?id=${pageId}`)
    else toast('暂时不能预约，请稍后再试')
  }

  async function openGroup() {
    // Any value but 1, a missing activity included, lets the shopper go on to choose.
    if (source().activity?.overOpenCount !== 1) return choose({ purpose: 'buy' })
    const confirmButtonText = has('earlierWords') ? '去看看其它商品吧' : '去看看其它商品'
    if (await here.confirm({ message: '该商品开团次数已达上限', confirmButtonText, closeOnClickOverlay: true })) here.jumpTo('/pages/index/index')
  }

  function exchange() {
    const reason = whyNoExchange(source().activity)
    if (reason) toast(reason)
    else choose({ purpose: 'buy' })
  }

  /** The same goods for money, or for points. */
  function change(byPoints: boolean) {
    const { id, actList } = source().goods
    const page = `/pages/goods/goods-detail?id=${id}`
    // Without `gatewayActivity` the address carries a flag, which `readEntry` compares with the
    // text "true"; with it, the activity's id in the address tells points from money.
    if (!has('gatewayActivity')) return here.jumpTo(`${page}&isFromnItegral=${byPoints}`)
    const points = actList.find(({ actType }) => actType === ACTIVITY_TYPE.POINTS)
    // Goods without a points activity open by their plain address even when points were asked for.
    here.jumpTo(byPoints && points ? `${page}&actId=${actIdOf(points)}` : page, 'instead')
  }

  const ACTIONS: Record<Action, () => unknown> = {
    remind,
    book,
    add: () => choose({ purpose: 'add' }),
    // `alone` is true here only under a points activity; `buyAlone` sets it in any case.
    buy: () => choose({ purpose: 'buy', alone: source().activity?.actType === ACTIVITY_TYPE.POINTS }),
    buyAlone: () => choose({ purpose: 'buy', alone: true }),
    openGroup,
    exchange,
    toMoney: () => change(false),
    toPoints: () => change(true),
  }
  /** These are also for who may not buy. */
  const isOpenToAll = (action: Action) => action === 'book' || action === 'remind'

  // Never cleared: `busy` hides it as soon as `here.busy` is over.
  const pressed = ref<Action>()
  /** The button that is at work; the others wait for it. */
  const busy = computed(() => here.busy ? pressed.value : undefined)
  function press(action: Action) {
    const work = () => here.run(async () => {
      pressed.value = action
      // `&&` binds tighter than `||`, so booking and reminding skip both checks. For the rest,
      // `isHere` is asked after the wait for `mayBuy`, since the shopper may have left the page
      // meanwhile.
      if (isOpenToAll(action) || await mayBuy(here, source().goods.id) && here.isHere()) await ACTIONS[action]()
    })
    // Only the reminder goes through `guardLogin`, which gets the work as a function that hasn't
    // been started.
    return action === 'remind' ? guardLogin(work) : work()
  }

  return { buttons, isReminded, busy, press }
}
