/*
 * Serves articles, adverts and the popup from fixed data, without looking at who asks. Article
 * lists go through answer, which shortens each article and pages the result, while the detail
 * endpoint builds the full text as HTML. Adverts are found by a key made of the path's segments,
 * so a place without an entry gets an empty list.
 */
import type { Endpoints } from '../call'
import { pageOf } from '../protocol'
import { articles, type Article } from '../seed/articles'

/**
 * Lists go without the text and the linked goods, which only the detail endpoint uses.
 */
const summary = ({ paragraphs: _, goods: __, ...article }: Article) => article

/**
 * The default paging is for articles asked for by id, where the path has no page and all of them
 * should fit on one.
 */
const answer = (found: Article[], paging = { page: '1', pageSize: '999' }) => {
  const { list, ...rest } = pageOf(found.map(summary), paging)
  // The same list goes out under two names, next to whatever else pageOf reports.
  return { trendList: list, list, ...rest }
}

/** What a link in an article leads to stands in an attribute of its own. */
const goodsLink = (id: number) => encodeURIComponent(JSON.stringify({ urlType: 1, pageSkipType: 1, definedUrl: `$router://pages/goods/goods-detail?id=${id}` }))

const advert = (advertisePic: string, url: string) => ({ advertisePic, url })

/**
 * Keys are type, page, business and place in the order of the path, as the endpoint joins the
 * values of params: a request ending in 1/0/10007/2 finds the kitchen banner. Changing the order
 * of the segments there would break every key.
 */
const adverts: Record<string, object[]> = {
  '0/0/10007/2': [advert('/static/invite/gift.png', '/')],
  '1/0/10007/1': [advert('/static/banner/tea.webp', '/#/pages/goods/group-goods-list?id=2'), advert('/static/banner/cherry.webp', '/#/pages/goods/goods-detail?id=1006')],
  '1/0/10007/2': [advert('/static/banner/kitchen.webp', '/#/pages/goods/group-goods-list?id=5')],
  '1/0/10007/3': [advert('/static/ad/category.webp', '/#/pages/goods/group-goods-list?id=7')],
  '1/0/10007/4': [advert('/static/ad/search.webp', '/#/pages/goods/group-goods-list?id=1')],
}

/** Articles and adverts. */
export default {
  'GET /api/content/trendList/{ids}': ({ params }) => answer(params.ids!.split(',').flatMap(id => articles.filter(article => article.id === Number(id)))),
  'GET /api/content/trendList/{page}/{pageSize}/{type}': ({ params }) => answer(articles.filter(({ trendType }) => trendType === params.type), params as any),
  'GET /api/content/trendPage/{page}/{pageSize}': ({ params, query }) => answer(articles.filter(({ title }) => title.includes(query.name ?? '')), params as any),
  'GET /api/content/contentDetail/{id}/TREND': ({ params }) => {
    const article = articles.find(({ id }) => id === Number(params.id))
    // An unknown article gives an empty answer rather than a refusal.
    if (!article) return {}
    const { title, source, issueDate, paragraphs, contentImage, goods } = article
    const pictures = contentImage.split(',').filter(Boolean)
    // Picture and paragraph are paired by position: with three paragraphs and one picture, only
    // the first is followed by an image. Pictures beyond the last paragraph don't appear.
    const info = paragraphs.map((text, index) => `<p style="line-height:1.9;margin:16px 0">${text}</p>${pictures[index] ? `<img src="${pictures[index]}" style="width:100%;border-radius:8px">` : ''}`).join('')
    // The link is added only for an article with goods. Its data is percent-encoded JSON, so the
    // quotes inside can't end the attribute.
    return { map: { title, source, issueDate, info: info + (goods ? `<p><a _linkdata="${goodsLink(goods)}">看看文中的好物 ›</a></p>` : '') } }
  },

  'GET /api/content/advertiseList/{type}/{page}/{business}/{place}': ({ params }) => ({ list: adverts[Object.values(params).join('/')] ?? [] }),
  'GET /api/popup/getPopup/{place}': ({ params }) => ({
    info: params.place === '3' ? { pic: '/static/ad/popup.webp', oemPictureNavDetail: { urlType: 1, pageSkipType: 1, definedUrl: '$router://pages/store-coupon/coupon-center' } } : {},
  }),
} satisfies Endpoints
