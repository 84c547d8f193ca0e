export { default as SkuSheet } from './components/SkuSheet.vue'
