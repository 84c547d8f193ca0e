export { default as ActivityTerms } from './ActivityTerms.vue'
export { byPhoneClock, useActivityClock } from './clock'
export { ACTIVITY_TYPE } from './codes'
export { handleDiscount, type Terms } from './terms'
