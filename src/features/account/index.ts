export { default as KidFields } from './components/KidFields.vue'
export { saveKid, useKids, type Kid } from './kids'
