export { default as ActivityTerms } from './ActivityTerms.vue'
export { byPhoneClock, useActivityClock } from './clock'
export { ACTIVITY_TYPE, DISCOUNT_TYPE, isActDiscount, isActGive, isActReduction, LEVEL_TRIGGER_TYPE } from './codes'
export { activity, handleDiscount, reachOf, termTexts, type Terms } from './terms'
