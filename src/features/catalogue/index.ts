/** Goods as other features show them. */
export { default as CommentCard } from './components/CommentCard.vue'
export { default as GoodsCard, type GoodsLook } from './components/GoodsCard.vue'
export { default as GoodsList } from './components/GoodsList.vue'
export { default as GoodsRecommend } from './components/GoodsRecommend.vue'
export { default as GoodsShelf } from './components/GoodsShelf.vue'
export { openGoods } from './goods'
export { addressOf, distanceText, fetchStores, type Store } from './stores'
export { fetchComments, type Comment } from './comments'
