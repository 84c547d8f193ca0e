export { default as KidFields } from './components/KidFields.vue'
export { fetchKids, needed, newKid, saveKid } from './kids'
