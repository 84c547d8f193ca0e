import { computed, ref, shallowRef, watch } from 'vue'
import { centToYuan, yuanToCent } from '@/lib/money'
import { formValidator, validate } from '@/lib/validate'
import { useDraft } from '@/store/draft'
import type { ReturnGoods } from '@/store/returnGoods'
import { useUser } from '@/store/user'
import { afterSaleServiceDetailAction, fetchReasons, type Reason, type ServiceApplication } from './api'
import { asksForState, most, OTHER, reasonKey, withinMost, type Application } from './application'
import { SERVICE_TYPE } from './codes'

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
export function useApplication({ goods, id, isChange, applyType, postage }: Question) {
  const limit = most(goods, postage)
  const { form, isKept, finish } = useDraft<Application>('service', [id, applyType, ...goods.map(line => line.id)].join(), {
    amt: centToYuan(limit), expressText: '', refundReason: '', reasonText: '', buyerRemark: '', imageList: [],
  })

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

  return { form, limitAmount: (typed: string) => withinMost(typed, limit), expressText, reasons, reason, loadReasons: () => loadReasons(key.value), body, problem, finish }
}
