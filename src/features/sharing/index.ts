export { default as ShareSheet } from './ShareSheet.vue'
export { default as SharingNavbar } from './SharingNavbar.vue'
export { sharesMiniProgram, shareToWeChat } from './weChat'
