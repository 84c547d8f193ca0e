/** Why the app asks for what a phone keeps to itself, as the shopper reads it. */
export const REASONS = {
  camera: '用于扫描商品条码和二维码，以及拍摄评价、售后所需的照片和视频',
  microphone: '用于拍摄视频时录制声音',
  album: '用于选择头像，以及评价、售后所需的照片和视频',
  saving: '用于保存海报和二维码到相册',
  location: '用于查找您附近的门店，以及为您发布的内容标记位置',
}
