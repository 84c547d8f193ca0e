export { default as ShareSheet } from './ShareSheet.vue'
export { sharesMiniProgram, shareToWeChat } from './weChat'
