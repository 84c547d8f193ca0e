import { computed, ref, watch } from 'vue'
import type { Here } from '@/kit/here'
import { useLoaded } from '@/lib/loaded'
import { centToYuan, yuanToCent } from '@/lib/money'
import { formValidator, validate } from '@/lib/validate'
import { toast } from '@/platform/toast'
import { useDraft } from '@/store/draft'
import type { ReturnGoods } from '@/store/returnGoods'
import { useUser } from '@/store/user'
import { applyForService, changeService, fetchReasons, fetchService, type ServiceApplication } from './api'
import { asksForState, most, OTHER, reasonKey, withinMost } from './application'
import { SERVICE_TYPE } from './codes'
import { postageFor } from './postage'
import { postageOfChange } from './service'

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
    /** The most that there was to get, in cents. */
    most: limit.value,
  })

  /** The amount for several goods is fixed; that for one may be less than there is to get. */
  const limitAmount = (typed: string) => goods.length > 1 ? centToYuan(limit.value) : withinMost(typed, limit.value)
  watch(limit, now => {
    // Who wanted all that there was to get wants what has come to it, too.
    const isAll = Number(yuanToCent(form.amt)) === form.most
    form.amt = isAll ? centToYuan(now) : limitAmount(form.amt)
    form.most = now
  }, { immediate: true, flush: 'sync' })

  const key = computed(() => reasonKey(goods, applyType, form.expressText))
  let isReady = !isChange || isKept
  async function restore() {
    const { serInfo: { expressText, reason, buyerRemark } } = await fetchService({ orderServiceId: id })
    isReady = true
    // What the shopper has written or chosen meanwhile counts.
    form.buyerRemark ||= buyerRemark
    if (!form.expressText) Object.assign(form, { expressText, refundReason: reason })
  }

  /** The reasons that fit. A request that is changed tells its own first. */
  const offered = useLoaded(async () => {
    if (!isReady) await restore()
    const wanted = key.value
    return { wanted, reasons: await fetchReasons(wanted) }
  })
  watch(key, offered.load)
  const reasons = computed(() => offered.data?.wanted === key.value ? offered.data.reasons : [])
  const reason = computed(() => reasons.value.find(({ text }) => text === form.refundReason))
  watch(reasons, found => {
    // A reason of the shopper's own stands in no list.
    if (!form.refundReason || reason.value || !found.some(({ text }) => text === OTHER)) return
    Object.assign(form, { reasonText: form.refundReason, refundReason: OTHER })
  })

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
    // Goods that were paid in points come back without money.
    if (limit.value && !Number(body().serviceAmt)) return '退款金额须大于0'
    if (asksForState(goods, applyType) && !form.expressText) return '请选择货物状态'
    return validate(RULES, body())[0]?.message
  }

  /** The merchant may have sent something since the form was opened, or the shopper asked for something else of the order. */
  async function checkPostage() {
    postage.value = isChange ? postageOfChange(await fetchService({ orderServiceId: id })) : await postageFor(id, goods)
  }

  /** Sends the request, unless the amount has to be looked at again. */
  async function send(here: Here): Promise<boolean> {
    const asked = form.amt
    // What was found to be complete is sent, whatever is changed meanwhile.
    const application = body()
    await checkPostage()
    if (form.amt !== asked) {
      toast(`可退金额已变为￥${form.amt}，请确认后再提交`)
      return false
    }
    if (isChange) await changeService(application)
    else await applyForService(here, { application, isFirst: goods.every(({ serviceStatus }) => !serviceStatus) })
    finish()
    return true
  }

  return { form, limit, postage, limitAmount, expressText, reasons, reason, loadReasons: offered.load, problem, send }
}
