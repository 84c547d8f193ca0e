export type { Article } from './api'
export { default as ArticleCards } from './ArticleCards.vue'
