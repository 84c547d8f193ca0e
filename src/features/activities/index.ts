export { ACTIVITY_TYPE } from './codes'
export { termTexts, type Terms } from './terms'
export { default as ActivityTerms } from './ActivityTerms.vue'
