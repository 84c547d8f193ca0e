interface Size { width: number, height: number }

/**
 * Draws a photo anew, as a JPEG without what the phone wrote into its file: where it was taken, and by which phone.
 * The photo fills the frame's width; what doesn't fit below is cut off.
 */
export async function redraw(photo: Blob, frameOf: (photo: Size) => Size, quality: number) {
  const bitmap = await createImageBitmap(photo)
  const { width, height } = frameOf(bitmap)
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  const pen = canvas.getContext('2d')!
  // A JPEG would show what is see-through as black.
  pen.fillStyle = '#fff'
  pen.fillRect(0, 0, width, height)
  pen.drawImage(bitmap, 0, 0, width, bitmap.height * width / bitmap.width)
  const file = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', quality))
  return { file: file!, width, height }
}
