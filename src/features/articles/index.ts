export { article } from './api'
export { default as ArticleCards } from './ArticleCards.vue'
