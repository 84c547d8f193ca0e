export { default as KidFields } from './components/KidFields.vue'
export { needed, newKid, saveKid, useKids, type Kid } from './kids'
