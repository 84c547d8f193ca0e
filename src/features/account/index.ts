export { default as KidFields } from './components/KidFields.vue'
export { useKids } from './kids'
