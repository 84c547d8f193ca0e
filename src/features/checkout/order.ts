import { computed, ref, shallowRef, watch } from 'vue'
import { toast } from '@/platform/toast'
import type { Id } from '@/store/action'
import { useOrderAddress } from '@/store/orderAddress'
import type { PreviewOrder } from '@/store/previewOrder'
import { has } from '@/tenant/template'
import { getAddressList, type Address } from './addresses'
import { getFreightList, getOrderPreview, getShopStoreList, type Freight, type OrderCoupon, type OrderPreview, type PickUpStore, type Wish } from './api'
import { DELIVERY_TYPE, rangeProblem, slotChoices, type SlotChoice } from './delivery'
import { totalsOf } from './totals'

/** What the shopper is about to order: the gateway's preview of it, the shopper's choices, and what both come to. */
export function useOrder(handOff: PreviewOrder) {
  const { isCart, couponSendId = 0, ucId = 0 } = handOff

  const wishes = ref<Wish[]>(handOff.goods.map(({ prodId, skuId, num, roomId, actList }) => ({
    productId: prodId, skuId, num, roomId, actList: (actList ?? []).map(({ actId, actType }) => ({ actId, actType })),
  })))
  const preview = shallowRef<OrderPreview>()
  const isAsking = ref(false)
  const coupon = shallowRef<OrderCoupon>()
  /** The coupon is the shopper's own choice. */
  const isPicked = ref(false)

  let newest = 0
  /** Asks what the order looks like now. A coupon that the shopper picked stays if it still fits. */
  async function getPreview() {
    const call = ++newest
    isAsking.value = true
    try {
      const helpChooseAct = !isCart && wishes.value[0]!.actList.length > 1 ? 1 : 0
      const answer = has('gatewayCart')
        ? await getOrderPreview({ goods: wishes.value, helpChooseAct, couponSendId, ucId })
        : await (await import('./olderOrder')).getOlderPreview(wishes.value, helpChooseAct, address.value)
      if (call !== newest) return
      preview.value = answer
      const wanted = isPicked.value ? coupon.value?.ucId : answer.ucId
      coupon.value = answer.couponList?.find(own => own.ucId === wanted)
      if (!answer.deliveryType.includes(deliveryType.value)) deliveryType.value = answer.deliveryType[0]!
      if (answer.couponReceiveRemark) toast(answer.couponReceiveRemark)
      if (!stores.value && answer.deliveryType.some(type => type === DELIVERY_TYPE.selfPick || type === DELIVERY_TYPE.intraCity)) void getStores()
    } catch {
      if (call === newest) takeBack()
    } finally {
      if (call === newest) isAsking.value = false
    }
  }

  /** The quantities were settled before: in the cart, or by the offer. */
  const isFixed = !!isCart || !!handOff.fixNum
  const wishFor = (skuId: Id) => wishes.value.find(wish => String(wish.skuId) === String(skuId))

  function updateItem(num: number, skuId: Id) {
    wishFor(skuId)!.num = num
    isPicked.value = false
    void getPreview()
  }

  /** The quantities of the last good preview: the gateway didn't take the new ones. */
  function takeBack() {
    for (const { skuId, num } of preview.value?.orders.flatMap(({ goods }) => goods) ?? []) {
      const wish = wishFor(skuId)
      if (wish) wish.num = num
    }
  }

  function pickCoupon(picked?: OrderCoupon) {
    coupon.value = picked
    isPicked.value = true
  }

  const orderAddress = useOrderAddress()
  const addresses = shallowRef<Address[]>()
  const address = computed(() => {
    const { storeOrderAddressId: picked } = orderAddress
    const all = addresses.value ?? []
    return all.find(({ id }) => String(id) === String(picked)) ?? all.findLast(({ isDefault }) => Number(isDefault)) ?? (all.length === 1 ? all[0] : undefined)
  })
  const getAddresses = async () => {
    try {
      addresses.value = await getAddressList()
    } catch {
      addresses.value ??= []
    }
  }

  const deliveryType = ref(0)
  const stores = shallowRef<PickUpStore[]>()
  const storeId = ref<Id>('')
  const store = computed(() => stores.value?.find(own => own.storeId === storeId.value))
  async function getStores() {
    stores.value = await getShopStoreList()
    storeId.value = stores.value[0]?.storeId ?? ''
  }
  const slots = computed(() => slotChoices(preview.value?.orders[0]?.list))
  const slot = shallowRef<SlotChoice>()

  const outOfRange = computed(() => preview.value && deliveryType.value === DELIVERY_TYPE.intraCity
    ? rangeProblem(preview.value.orders, address.value) : undefined)

  /** Where the goods go, as the gateway wants it named. */
  const addressId = computed(() => deliveryType.value === DELIVERY_TYPE.selfPick ? storeId.value : address.value?.id ?? '')

  const freight = shallowRef<Freight>()
  const freightState = ref<'known' | 'asked' | 'failed'>('asked')
  const packageMailId = ref(0)
  const packageMail = computed(() => freight.value?.postageCouponList?.find(({ ucId }) => ucId === packageMailId.value))

  let newestFreight = 0
  async function getFreight() {
    const { value: asked } = preview
    if (!asked || !addresses.value || outOfRange.value) return
    const call = ++newestFreight
    freightState.value = 'asked'
    try {
      const answer = await getFreightList({
        addressId: addressId.value,
        deliveryType: deliveryType.value,
        orders: asked.orders.map(({ type, sign, supplierCode, importPlace, isSelfPick, goods }) => ({
          type, sign, supplierCode, importPlace, isSelfPick,
          goods: goods.map(({ amt, haitaoHelpAmt: haitaoAmt, actList, isGive, num, prodId: productId, skuId, otherPayPrice }) =>
            ({ amt, haitaoAmt, actList, isGive, num, productId, skuId, otherPayPrice })),
        })),
        bInf: asked.bInf,
      })
      if (call !== newestFreight) return
      freight.value = answer
      if (!packageMail.value) packageMailId.value = answer.postageCouponList?.[0]?.ucId ?? 0
      freightState.value = 'known'
    } catch {
      if (call === newestFreight) freightState.value = 'failed'
    }
  }
  watch([preview, deliveryType, addressId, addresses, outOfRange], getFreight)

  const totals = computed(() => totalsOf(preview.value, freight.value, coupon.value, packageMail.value))

  void getPreview()
  return {
    handOff, wishes, preview, isAsking, coupon, isPicked, isFixed, totals,
    addresses, address, deliveryType, stores, storeId, store, slots, slot, outOfRange, addressId,
    freight, freightState, packageMail, packageMailId,
    getPreview, updateItem, pickCoupon, getAddresses, getFreight, wishFor,
  }
}

export type Order = ReturnType<typeof useOrder>
