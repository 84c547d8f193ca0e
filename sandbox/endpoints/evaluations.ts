/*
 * Lists and counts the evaluations of goods and takes in new ones and replies to them. The list
 * and the statistics share FILTERS, so a tab's number agrees with what the tab shows. The list
 * sends the first two replies with the full replyNum, and getCommentReplyList pages through the
 * rest. New entries are written into the arrays that the shop returns, which the reading handlers
 * then go through.
 */
import { caller, type Endpoints } from '../call'
import { pageOf } from '../protocol'
import type { Evaluation } from '../seed/evaluations'
import { moment } from '../time'

/** What each filter of the list keeps; others keep all. */
const FILTERS: Record<string, (evaluation: Evaluation) => boolean> = {
  // The first three split the scores without overlap: 4 is good, 3 middle, 2 bad. Pictures and
  // video are separate questions, so one evaluation can count under several filters.
  1: ({ score }) => score > 3,
  2: ({ score }) => score === 3,
  3: ({ score }) => score < 3,
  4: ({ imgList }) => imgList.length > 0,
  5: ({ videoPageUrl }) => !!videoPageUrl,
}

const SHOPPER = 1

export default {
  'GET /api/shop/getProductCommentList/{id}/{page}/{pageSize}/{filter}': ({ shop, params }) => pageOf(
    shop.evaluationsOf(params.id!).filter(FILTERS[params.filter!] ?? (() => true))
      .map(evaluation => ({ ...evaluation, replyNum: evaluation.replyList.length, replyList: evaluation.replyList.slice(0, 2) })),
    params,
  ),
  'GET /api/shop/getProductCommentStat/{id}': ({ shop, params }) => {
    const all = shop.evaluationsOf(params.id!)
    // The filter must be a key of FILTERS; there is no fallback here as there is in the list.
    const count = (filter: string) => all.filter(FILTERS[filter]!).length
    return { goodNum: count('1'), middleNum: count('2'), badNum: count('3'), imgNum: count('4'), videoNum: count('5') }
  },

  'GET /api/shop/getCommentReplyList/{id}/{page}/{pageSize}': ({ shop, params }) => pageOf(shop.evaluation(params.id)?.replyList ?? [], params),
  'POST /api/shop/saveCommmentReply': call => {
    // A reply to an evaluation that isn't found is dropped without a refusal.
    const { nickname, head } = caller(call)
    const { commentId, replyContent } = call.data
    call.shop.evaluation(commentId)?.replyList.push({ source: SHOPPER, replyUserHead: head, replyUserName: nickname, replyContent, replyTime: moment(Date.now()) })
  },

  // A list of evaluations, one for each line of an order.
  'POST /api/shop/saveProductCommment': call => {
    const member = caller(call)
    // Object.values reads an array and an object with numbered keys alike.
    for (const { orderProductId, commentGrade, commentContent, imgsStr = '', videoUrl = '', videoPageUrl = '' } of Object.values(call.data)) {
      const order = member.orders.find(({ lines }) => lines.some(({ id }) => id === Number(orderProductId)))
      // Lines outside the member's own orders are passed over, and the remaining ones are still
      // saved.
      if (!order) continue
      // One evaluated line moves the whole order to this step.
      order.step = 'commented'
      const { id, item } = order.lines.find(({ id }) => id === Number(orderProductId))!
      // Put in front, so the newest comes first. Empty pieces of imgsStr are removed: 'a,,b' gives
      // two pictures and an empty text gives none, which keeps it out of filter 4.
      call.shop.evaluationsOf(item.id).unshift({
        id, isSelf: 0, score: Number(commentGrade), commentUserHead: member.head, commentUserName: member.nickname, commentUserLevelName: '', createTime: moment(Date.now()),
        prodName: item.name, commentContent, imgList: imgsStr.split(',').filter(Boolean).map((url: string) => ({ url })), videoUrl, videoPageUrl, replyList: [],
      })
    }
  },
} satisfies Endpoints
