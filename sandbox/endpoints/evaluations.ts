import { findGoods } from '../goods'
import { pageOf, type Endpoints } from '../protocol'
import { evaluationsOf } from '../seed/evaluations'

type Evaluation = ReturnType<typeof evaluationsOf>[number]

const evaluations = (id: string) => {
  const item = findGoods(id)
  return item ? evaluationsOf(item) : []
}

/** What each filter of the list keeps; others keep all. */
const FILTERS: Record<string, (evaluation: Evaluation) => boolean> = {
  1: ({ score }) => score > 3,
  2: ({ score }) => score === 3,
  3: ({ score }) => score < 3,
  4: ({ imgList }) => imgList.length > 0,
  5: () => false,
}

export default {
  'GET /api/shop/getProductCommentList/:id/:page/:pageSize/:filter': ({ params }) =>
    pageOf(evaluations(params.id!).filter(FILTERS[params.filter!] ?? (() => true)), params),
  'GET /api/shop/getProductCommentStat/:id': ({ params }) => {
    const all = evaluations(params.id!)
    const count = (filter: string) => all.filter(FILTERS[filter]!).length
    return { goodNum: count('1'), middleNum: count('2'), badNum: count('3'), imgNum: count('4'), videoNum: count('5') }
  },
} satisfies Endpoints
