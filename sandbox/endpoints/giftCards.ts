/*
 * Shows gift cards, books their value to a member's account and passes them from one member to
 * another. A card is looked up by id or by code and goes through unused before it is spent or
 * claimed. Status 1 is a card still to be used, 2 one that was credited and 3 one that a friend
 * has claimed.
 */
import { book } from '../accounts'
import { guides } from '../agency'
import { caller, type Call, type Endpoints } from '../call'
import { unused, type GiftCard } from '../giftCards'
import { pageOf, Refusal } from '../protocol'

const byId = ({ shop }: Call, id: unknown) => shop.giftCards.find(card => card.id === Number(id))
const byCode = ({ shop }: Call, code: unknown) => shop.giftCards.find(card => card.code === code)

/**
 * The status changes after the booking, so a booking that throws leaves the card as it was.
 */
function credit(call: Call, card: GiftCard) {
  book(caller(call), 3, card.amt, '礼品卡', `兑换码${card.code}`)
  card.status = 2
}

/**
 * Indexed by the card's status; the blank at 0 makes the texts begin at 1.
 */
const REMARKS = ['', '立即领取', '礼品卡已充值', '礼品卡已被领取', '礼品卡已过期']

export default {
  'GET /api/market/valueCard/getValueCardList/{page}/{pageSize}/{status}': call => {
    const { userId } = caller(call)
    const status = Number(call.params.status)
    // Status 0, or one that isn't a number, lists the holder's cards in any state.
    return pageOf(call.shop.giftCards.filter(card => card.holder === userId && (!status || card.status === status)), call.params)
  },
  'POST /api/market/valueCard/rechargeById': call => credit(call, unused(byId(call, call.data.id))),
  'GET /api/market/valueCard/verifyCode/{code}': call => unused(byCode(call, call.params.code)),
  'POST /api/market/valueCard/rechargeByCode': call => credit(call, unused(byCode(call, call.data.code))),

  'GET /api/market/valueCard/getValueCardInfo/{id}': call => {
    const card = byId(call, call.params.id)
    if (!card) throw new Refusal('200404', '礼品卡不存在')
    const { amt, status, url, holder } = card
    // Read from the token without caller, so a visitor who isn't a member can see the card too.
    // Its holder reads that it waits for a friend, others that they can claim it.
    const isOwn = call.shop.members.byToken(call.headers.token)?.userId === holder
    return { name: '山野礼品卡', amt, status, url, remark: isOwn && status === 1 ? '等待好友领取' : REMARKS[status] }
  },
  'POST /api/market/valueCard/claimValueCardByGive': call => {
    const card = unused(byCode(call, call.data.code))
    // The giver keeps a note of the card; its value goes on under a number of its own.
    call.shop.giftCards.push({ ...card, id: call.shop.giftCards.length + 100, code: `${card.code}G`, holder: caller(call).userId })
    // Must follow the copy above: set earlier, the friend's card would take over status 3 as well
    // and couldn't pass for a new one.
    card.status = 3
  },
  'GET /merchant/app/getUserNameAndHead/{userId}': ({ params, shop }) => {
    // Guides are searched with the id as given, members without a leading 10, so 1086001 looks for
    // member 86001.
    const member = guides.find(({ userId }) => userId === params.userId) ?? shop.members.byId(params.userId!.replace(/^10/, ''))
    return { nickName: member?.nickname, head: member?.head }
  },
} satisfies Endpoints
