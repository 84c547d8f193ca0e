import { hereOnTop } from '@/kit/here'

/**
 * In an Android package a field for pictures or videos opens the phone's files, or its camera when it says `capture`.
 * So the shopper is asked which.
 */
export function offerCamera() {
  let isChosen = false
  document.addEventListener('click', async event => {
    const field = event.target
    if (isChosen || !(field instanceof HTMLInputElement) || field.type !== 'file') return
    event.preventDefault()
    const takesNew = await hereOnTop().confirm({ message: '现在拍摄，还是从相册选择？相机只用于拍摄您要提交的内容。', confirmButtonText: '拍摄', cancelButtonText: '从相册选择' })
    if (takesNew === undefined) return
    field.toggleAttribute('capture', takesNew)
    isChosen = true
    field.click()
    isChosen = false
  })
}
