import { computed, ref, shallowRef, watch } from 'vue'
import { fetchOrder } from '@/features/orders'
import type { Failure } from '@/gateway'
import { centToYuan, yuanToCent } from '@/lib/money'
import { formValidator, validate } from '@/lib/validate'
import { toast } from '@/platform/toast'
import { useDraft } from '@/store/draft'
import type { ReturnGoods } from '@/store/returnGoods'
import { useUser } from '@/store/user'
import { afterSaleServiceDetailAction, applyOrderServiceAction, fetchReasons, updateOrderServiceAction, type Reason, type ServiceApplication } from './api'
import { asksForState, most, OTHER, reasonKey, withinMost } from './application'
import { postageOf } from './choice'
import { SERVICE_TYPE } from './codes'
import { postageOf as postageOfService } from './service'

const RULES = {
  serviceAmt: formValidator('退款金额').required(':name必须填写'),
  reason: formValidator('退款原因').required(':name必须填写'),
}

interface Question {
  goods: ReturnGoods[]
  /** The order's id, or that of the request to change. */
  id: string
  isChange: boolean
  applyType: number
  /** The part of the amount that is postage, in cents. */
  postage: number
}

/** The form of a request for money back. What was typed is there again when the shopper returns to it. */
export function useApplication({ goods, id, isChange, applyType, postage: handed }: Question) {
  const postage = ref(handed)
  const limit = computed(() => most(goods, postage.value))
  const { form, isKept, finish } = useDraft('service', [id, applyType, ...goods.map(line => line.id)].join(), {
    amt: centToYuan(limit.value), expressText: '', refundReason: '', reasonText: '', buyerRemark: '', imageList: [''],
  })

  /** The amount for several goods is fixed; that for one may be less than there is to get. */
  const limitAmount = (typed: string) => goods.length > 1 ? centToYuan(limit.value) : withinMost(typed, limit.value)
  watch(limit, () => { form.amt = limitAmount(form.amt) }, { immediate: true, flush: 'sync' })

  const key = computed(() => reasonKey(goods, applyType, form.expressText))
  const reasons = shallowRef<Reason[]>([])
  const reason = computed(() => reasons.value.find(({ text }) => text === form.refundReason))

  async function loadReasons(wanted: string) {
    reasons.value = []
    const answer = await fetchReasons(wanted)
    if (wanted !== key.value) return
    reasons.value = answer
    // A reason of the shopper's own stands in no list.
    if (!form.refundReason || reason.value || !answer.some(({ text }) => text === OTHER)) return
    Object.assign(form, { reasonText: form.refundReason, refundReason: OTHER })
  }

  async function restore() {
    const { serInfo } = await afterSaleServiceDetailAction({ orderServiceId: id })
    Object.assign(form, { expressText: serInfo?.expressText ?? '', refundReason: serInfo?.reason ?? '', buyerRemark: serInfo?.buyerRemark ?? '' })
  }

  const isReady = ref(!isChange || isKept)
  if (!isReady.value) void restore().finally(() => { isReady.value = true })
  watch(() => isReady.value && key.value, wanted => { if (wanted) void loadReasons(wanted) }, { immediate: true })

  const expressText = computed({
    get: () => form.expressText,
    set: text => {
      const before = key.value
      form.expressText = text
      if (key.value !== before) form.refundReason = ''
    },
  })

  const body = (): ServiceApplication => ({
    serviceAmt: yuanToCent(form.amt),
    buyerRemark: form.buyerRemark,
    orderProductIds: goods.flatMap(line => line.id ?? []),
    orderServiceId: id,
    expressText: form.expressText,
    serviceType: applyType === SERVICE_TYPE.refund ? '1' : '2',
    pic1: form.imageList[0],
    pic2: form.imageList[1],
    pic3: form.imageList[2],
    reason: reason.value?.text === OTHER ? form.reasonText : reason.value?.text ?? '',
    userName: useUser().storeUserInfo.userName,
    auditType: reason.value?.value,
  })

  function problem(): string | undefined {
    if (!form.amt) return '退款金额必填哦！'
    if (asksForState(goods, applyType) && !form.expressText) return '请选择货物状态'
    return validate(RULES, body())[0]?.message
  }

  /** Postage is given back until something of the order is sent, which the merchant may have done since the form was opened. */
  async function checkPostage() {
    if (!postage.value) return
    const now = isChange ? postageOfService(await afterSaleServiceDetailAction({ orderServiceId: id })) : postageOf(await fetchOrder(id))
    postage.value = Math.min(postage.value, now)
  }

  async function isRequested() {
    const { goods: lines } = await fetchOrder(id)
    return goods.every(own => lines.some(line => line.id === own.id && line.serviceStatus))
  }

  /** Sends the request, unless the amount has to be looked at again. */
  async function send(): Promise<boolean> {
    const asked = form.amt
    await checkPostage()
    if (form.amt !== asked) {
      toast(`可退金额已变为￥${form.amt}，请确认后再提交`)
      return false
    }
    if (isChange) await updateOrderServiceAction(body())
    else await applyOrderServiceAction(body()).catch(async (failure: Failure) => {
      // A lost answer may have been a good one, and then the gateway takes no second request.
      if (failure.loginNeeded || !await isRequested()) throw failure
    })
    finish()
    return true
  }

  return { form, limit, postage, limitAmount, expressText, reasons, reason, loadReasons: () => loadReasons(key.value), problem, send }
}
