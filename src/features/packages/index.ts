export { default as PackagePanel } from './components/PackagePanel.vue'
export type { Package } from './api'
