import { request } from '@/gateway'
import { Id } from '@/lib/id'
import { Link } from '@/lib/link'
import { maybe, type Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { opening, type Answers } from './api'
import { FORM_TYPE, formRecord } from './form'

const code = { code: '', /** Empty until the shopper takes part themselves. */ appointOrderId: '', merchantHead: '', userNickname: '' }
export interface DrawCode extends Held<typeof code> {}

const draw = {
  ...opening,
  formItem: { ...formRecord, formType: FORM_TYPE.draw, infVal: maybe(Id), showDrawCodeNum: 1 },
  goodsData: { name: '', img: '' },
  /** The points that taking part costs. */
  integral: Number,
  /** A page on which points are to be earned. */
  integralSelUrlDetail: Link,
  codeList: [code],
  configInfo: { count: 1, assistedNumber: 1, assist: false, assistTip: '' },
  /** The shopper's own registration. */
  assistantOrderId: '',
  /** The registration that was asked about, whose it is, and what the shopper has done for it. */
  orderId: '',
  userId: '',
  thirdUrl: '',
  isAssistant: false,
  isMax: false,
}
/** A draw for scarce goods, as it stands for the shopper. */
export interface Draw extends Held<typeof draw> {}

export const fetchDraw = async (appointInfoId: Id, orderId = '') =>
  (await request('POST /api/appoint/getAppointOderDetail', { data: { appointInfoId, orderId }, needs: 'result', holds: { result: draw } })).result

interface Registration extends Answers { goodsId?: Id, skuId: Id, skuName: string }

export const register = deed(({ appointInfoId }: Registration) => `registration ${appointInfoId}`, (data: Registration) =>
  request('POST /api/appoint/saveGoodsAppointOrderV2', { data, holds: { orderId: '' } }), {
  done: '抽签登记成功',
  async look({ appointInfoId }) {
    const { assistantOrderId: orderId } = await fetchDraw(appointInfoId)
    return orderId ? { orderId } : undefined
  },
})

interface Help { appointInfoId: Id, orderId: string }

/** Gives a friend's registration another code. */
export const help = deed(({ orderId }: Help) => `help for ${orderId}`, ({ orderId }: Help) =>
  request('POST /api/appoint/friendsHelp/{orderId}', { params: { orderId }, holds: { isMax: false } }), {
  done: '您已帮好友成功助力',
  async look({ appointInfoId, orderId }) {
    const { isAssistant, isMax } = await fetchDraw(appointInfoId, orderId)
    return isAssistant ? { isMax } : undefined
  },
})

export const fetchDrawCodes = async (id: string) =>
  (await request('POST /api/shop/getLotteryCodeList/{id}', { params: { id }, holds: { list: [code] } })).list
