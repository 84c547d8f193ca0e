import { defineAsyncComponent } from 'vue'

export const PopupAdvert = defineAsyncComponent(() => import('./PopupAdvert.vue'))
