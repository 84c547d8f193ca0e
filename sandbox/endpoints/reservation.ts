/*
 * Runs the shop's bookings, draws and application forms on top of the shop's reservations store.
 * Draws, goods reservations and forms are added through one helper that checks the picture code;
 * table bookings are added directly with type 0, which keeps them out of the general list and
 * gives them a list of their own. The type and status numbers given when a reservation is added
 * decide where it shows up later. Members come from the token, either strictly through caller or
 * leniently through byToken where a missing member is allowed for.
 */
import QRCode from 'qrcode'
import { earnPoints, pointsOf } from '../belongings'
import { caller, type Call, type Endpoints } from '../call'
import { findGoods } from '../goods'
import { pageOf, Refusal } from '../protocol'
import type { Reservation } from '../reservations'
import { toPage } from '../seed/pages/design'
import { FORM, goodsOf } from '../seed/pages/reservations'
import { picture } from '../skus'
import { moment } from '../time'

/**
 * Saleroom 2 is the one that SMALL describes; the ids must stay in step.
 */
const STORES = [{ saleroomId: 1, saleroomName: '云起茶舍 · 满觉陇店', sellerConfigId: 11 }, { saleroomId: 2, saleroomName: '云起茶舍 · 良渚店', sellerConfigId: 12 }]
const SLOTS = [['10:00', '11:30'], ['14:00', '15:30'], ['16:00', '17:30']]
/** The second shop is a small one: it takes guests on fewer days and at other times. */
const SMALL = { id: '2', days: 3, slots: [['13:00', '14:30'], ['15:00', '16:30']] }
/** Whoever comes to look around is asked nothing. */
const VISIT = '702'

/** What can be won, by the draw. The bowl has one kind, and who wants it is asked nothing. */
const prizes: Record<string, { goods: ReturnType<typeof goodsOf>, asks: object }> = {
  [FORM.giftBoxDraw]: { goods: goodsOf(9014), asks: { keyList: [] } },
  [FORM.bowlDraw]: { goods: goodsOf(9019), asks: { keyList: null } },
}
/**
 * Points that one entry in a draw costs. The detail shows the same number that is later charged.
 */
const COST = 100

/** The signs of the picture code; people read them from the picture. */
const SIGNS = 'tea8'
/**
 * The SVG is percent-encoded because a bare # in its colours would start a fragment and cut the
 * data address short.
 */
const kaptcha = `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="120" height="44"><rect width="120" height="44" fill="#eef3ea"/><path d="M4 34 60 8l56 22" stroke="#9db58f" fill="none"/><text x="60" y="31" font-size="26" font-family="serif" text-anchor="middle" letter-spacing="6" fill="#2f6b4f" transform="rotate(-4 60 22)">${SIGNS}</text></svg>`)}`

/**
 * Adds a reservation of the given type and status for the caller, keeping the whole request body
 * with it. Callers pass the numbers: 3 and 1 for a draw, 4 and 5 for an application form.
 */
const reserve = (call: Call, type: number, status: number) => {
  const { userId } = caller(call)
  // Forms that send no code are let through. The input is lowered before comparing, so TEA8 passes
  // as well, and SIGNS itself must stay in lower case.
  if (call.data.smsCodeVal !== undefined && call.data.smsCodeVal.toLowerCase() !== SIGNS) throw new Refusal('200501', '验证码不正确')
  return call.shop.reservations.add(userId, call.data.appointInfoId, type, status, call.data)
}

/**
 * Turns a reservation into a list entry. The goods part is left out when there is no goodsId; when
 * there is one, findGoods must know it, or reading the name throws.
 */
const record = ({ id, appointInfoId, type, status, answers, goodsId, skuName }: Reservation) => ({
  id, orderId: `R${id}`, orderNo: '', appointInfoId, type, status,
  ...goodsId && { goodsData: { img: picture(findGoods(goodsId)!), name: findGoods(goodsId)!.name, skuName } },
  list: answers.map(({ userDefinedName, value }) => ({ configName: userDefinedName, configVal: value })),
})

export default {
  'GET /api/login/kaptcha': () => ({ kaptchaImg: kaptcha, kaptchaKey: 'K1' }),
  'GET /api/appoint/setAppointNotice': call => void call.shop.reservations.reminders.add(`${caller(call).userId}/${call.query.appointInfoId}`),

  'POST /api/appoint/checkGoodsAppointOrder': call => {
    const { userId } = caller(call)
    const { appointInfoId } = call.data
    // hasOrder comes after the spread, so it wins over a field of that name from standing.
    return { result: { ...call.shop.reservations.standing(appointInfoId, userId), hasOrder: !!call.shop.reservations.ownFor(userId, appointInfoId) } }
  },
  // Reservations of goods wait for the draw, others for the merchant.
  'POST /api/appoint/saveGoodsAppointOrder': call => void reserve(call, call.data.formType, call.data.formType === 2 ? 1 : 5),

  'GET /api/appoint/getReserveFormInfo/{id}': call => {
    // Uses byToken instead of caller, so that the form can also be shown when no member belongs to
    // the token; it is then empty and not submitted.
    const member = call.shop.members.byToken(call.headers.token)
    const own = member && call.shop.reservations.ownFor(member.userId, call.params.id)
    // Answers are matched by place, not by keyId: place 0 is the shop's name, 1 the kind of
    // business, 2 the photo. Reordering keyList without reordering what the form sends would put
    // answers into the wrong fields.
    const answer = (place: number) => own?.answers[place]?.value
    return {
      result: {
        formType: 4, state: 0, isSubmit: own ? 1 : 0, checkStatus: own?.checkStatus ?? 0, remark: own?.remark, checkModifyType: 1, showAgree: 1, agreementName: '合作须知',
        keyList: [
          { keyId: 1, configName: '店铺名称', configType: 1, configNameType: 0, status: 1, remark: '与营业执照一致', value: answer(0) },
          { keyId: 2, configName: '经营类型', configType: 2, configNameType: 0, status: 1, configVal: '茶馆；餐厅；民宿', value: answer(1) },
          { keyId: 3, configName: '门头照片', configType: 5, configNameType: 0, status: 0, remark: '白天拍的', configVal: '/static/pages/wares.webp', value: answer(2) },
        ],
      },
    }
  },
  'POST /api/appoint/saveGoodsAppointOrderOnlyForm': call => {
    // The first submission creates the reservation; a later one reuses it, so a member keeps a
    // single entry per form. The picture code is checked just on that first path, inside reserve.
    const own = call.shop.reservations.ownFor(caller(call).userId, call.data.appointInfoId) ?? reserve(call, 4, 5)
    // Changes the stored reservation in place: new answers replace the old ones, and a checkStatus
    // left from an earlier round goes back to 0.
    Object.assign(own, { answers: call.data.paramValList, checkStatus: 0 })
    return { checkStatus: 0 }
  },

  'POST /api/appoint/getAppointOderDetail': ({ shop, headers, data: { appointInfoId, orderId } }) => {
    // Two people matter here: member is whoever looks at the page, asked is the reservation named
    // by orderId, and asker is the member who made it. A helper opens somebody else's reservation,
    // so own and asked can differ.
    const member = shop.members.byToken(headers.token)
    const own = member && shop.reservations.ownFor(member.userId, appointInfoId)
    const asked = shop.reservations.find(orderId)
    const asker = asked && shop.members.byId(asked.userId)
    // The id has to be one of the draws in prizes; another id makes this line throw.
    const { goods: { item, img, skuKeys, skuList }, asks } = prizes[appointInfoId]!
    // The userId sent here is the asker's merchantId, not the viewer's. isAssistant is 1 once the
    // viewer is among the asker's helpers. isMax turns 1 at five helpers, so its limit has to
    // agree with assistedNumber in configInfo. Lists and ids of a missing viewer or asker come out
    // empty.
    return {
      result: {
        ...shop.reservations.standing(appointInfoId, member?.userId),
        formItem: { formType: 3, infVal: item.id, showDrawCodeNum: 3, ...asks, skuKeys, skuList },
        goodsData: { name: item.name, img }, integral: COST, integralSelUrlDetail: toPage('/pages/integral/integral-center'),
        userId: asker?.merchantId, thirdUrl: asker?.head, orderId: asked ? String(asked.id) : '', assistantOrderId: own ? String(own.id) : '',
        isAssistant: Number(!!member && !!asked?.helpers.includes(member.userId)), isMax: Number(!!asked && asked.helpers.length >= 5),
        codeList: member ? shop.reservations.codesOf(member.userId, appointInfoId) : [],
        configInfo: { count: 1, assistedNumber: 5, assist: 1 },
      },
    }
  },
  'POST /api/appoint/saveGoodsAppointOrderV2': call => {
    const member = caller(call)
    // Exactly 100 points are enough. With 99 the entry is refused before points are taken or a
    // reservation is made.
    if (pointsOf(member) < COST) throw new Refusal('900107', '积分不足')
    earnPoints(member, -COST, '登记抽签')
    return { orderId: String(reserve(call, 3, 1).id) }
  },
  'POST /api/appoint/friendsHelp/{id}': call => {
    const { userId } = caller(call)
    const asked = call.shop.reservations.find(call.params.id)
    if (!asked) throw new Refusal('200502', '没有找到这次登记')
    // The helpers gathered here are what getAppointOderDetail reads for isAssistant and isMax.
    asked.helpers.push(userId)
    return { isMax: 0 }
  },
  'POST /api/shop/getLotteryCodeList/{id}': call => ({
    list: call.shop.reservations.codesOf(caller(call).userId, call.params.id).map(({ from, ...code }) => {
      // from is the id of the member a code came from. It is taken out of the code and replaced by
      // that member's picture and nickname; the member must exist in the shop.
      const { head, nickname } = call.shop.members.byId(from)!
      return { ...code, merchantHead: head, userNickname: nickname }
    }),
  }),

  'GET /api/appoint/getAppointOrderListPage/{page}/{pageSize}': call => {
    // Type 0 marks table bookings; being falsy, they drop out here and are listed by
    // getAppointOrder instead. The filter runs before paging, so count covers just what this list
    // can show.
    const { list, totalSize } = pageOf(call.shop.reservations.of(caller(call).userId).filter(({ type }) => type), call.params)
    return { result: { result: list.map(record), count: totalSize } }
  },
  'GET /api/appoint/cancelAppointOrder/{id}': call => {
    const own = call.shop.reservations.find(call.params.id)
    // An unknown id and somebody else's reservation get the same refusal, since a missing one has
    // an undefined userId that equals no member's.
    if (own?.userId !== caller(call).userId) throw new Refusal('200503', '没有找到这次预约')
    // Status 7 means cancelled. The entry stays in the store, so lists still show it.
    own.status = 7
  },

  'GET /api/appoint/getAppointConfig/{id}': ({ params }) => ({
    appointConfig: params.id === VISIT ? { appointTitle: '茶园参观', formStyle: 1, selSaleroomStatus: 0, paramList: null } : {
      appointTitle: '茶席体验', headExplain: '<p>由茶师带着喝三款当季茶，约 90 分钟，每席最多 6 人。</p>', footExplain: '<p>迟到 15 分钟席位将让给候补，谢谢理解。</p>',
      formStyle: 1, formBackType: '1', formBackVai: '#ffffff', selSaleroomStatus: 1, saleroomList: STORES, excludeWeekendsStatus: 0,
      paramList: [
        { id: 1, userDefinedName: '称呼', configType: 1, configVal: '', configNameType: 0 },
        { id: 2, userDefinedName: '人数', configType: 2, configVal: '1 人；2 人；3 至 6 人', configNameType: 0 },
      ],
    },
  }),
  'GET /api/appoint/getSellerConfig/{id}/{store}': ({ params }) => {
    // The store arrives as text from the address, which is why SMALL.id is a string. Any other
    // store gets seven days and the three usual times.
    const { days, slots } = params.store === SMALL.id ? SMALL : { days: 7, slots: SLOTS }
    // Days are counted from tomorrow, with both ends included: for the small shop on 1 July the
    // range is 2 July to 4 July. Slot ids start at 1, while numList goes by index, so joinNum 0
    // falls on the second slot, which therefore always has no places left.
    return { sellerConfig: {
      startDate: moment(Date.now() + 86_400_000).slice(0, 10), endDate: moment(Date.now() + days * 86_400_000).slice(0, 10),
      itemList: [{ fieldName: '时段', fieldType: 1, configValList: slots.map(([startTime, endTime], id) => ({ id: id + 1, startTime, endTime })) }],
      numList: slots.map(([start, end], index) => ({ pathCn: `${start}~${end}`, joinNum: index === 1 ? 0 : 4 })),
    } }
  },
  'POST /api/appoint/saveAppointOrder': call => {
    // The form calls the id appointConfigId; it is stored as the reservation's appointInfoId, and
    // the rest of the body becomes the booking.
    const { appointConfigId, ...booking } = call.data
    call.shop.reservations.add(caller(call).userId, appointConfigId, 0, 0, booking)
  },
  'GET /api/appoint/getAppointOrder/{id}': async call => {
    const member = caller(call)
    // Keeps the table bookings of this one form. The id from the address is text and the stored
    // one is compared strictly as a number, so the conversion is needed.
    const bookings = call.shop.reservations.of(member.userId).filter(({ type, appointInfoId }) => !type && appointInfoId === Number(call.params.id))
    // A cancelled booking, status 7, is reported as 2 and gets an empty couponCode instead of a QR
    // code. The QR code holds the same B number as orderNo. Promise.all keeps the order of the
    // bookings although the codes are drawn side by side.
    return {
      orderList: await Promise.all(bookings.map(async own => ({
        ...own, orderNo: `B${own.id}`, orderStatus: own.status === 7 ? 2 : own.status, canCancel: 1, custName: member.nickname, custMobile: member.mobile,
        storeInfo: STORES.find(({ saleroomId }) => saleroomId === Number(own.saleroomId))?.saleroomName,
        paramValList: own.answers.length ? own.answers.map(answer => ({ ...answer, configType: 1 })) : null,
        couponCode: own.status === 7 ? '' : await QRCode.toDataURL(`B${own.id}`, { width: 750, margin: 3 }),
      }))),
    }
  },
} satisfies Endpoints
