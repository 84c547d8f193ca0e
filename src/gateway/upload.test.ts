/*
 * Checks the size that `publicSize` gives to pictures, and that `uploadFile` refuses unusable
 * files before any request.
 */
import { expect, test, vi } from 'vitest'
import { shownToast } from '@/platform/toast'
import { request } from './request'
import { publicSize, uploadFile } from './upload'

vi.mock('./request', () => ({ request: vi.fn() }))

// The shorter side stops shrinking at 1080, so 1440 × 12800 is scaled by 0.75. At 1080 × 32000 the
// pixel limit decides: √(16,000,000 / 34,560,000) ≈ 0.68 gives a width of 735.
test.each([
  ['a photo', [4000, 3000], [2000, 1500]],
  ['a small one', [800, 600], [800, 600]],
  ['a chat as one long screenshot', [1080, 9600], [1080, 9600]],
  ['one of a larger screen', [1440, 12800], [1080, 9600]],
  ['one that is longer than phones can draw', [1080, 32000], [735, 21778]],
])('%s is sent as large as others need it', (_, [width, height], [shown, high]) => {
  expect(publicSize({ width: width!, height: height! })).toEqual({ width: shown, height: high })
})

test.each([
  ['a photo that can’t be drawn', 'where it was taken', 'image/heic'],
  ['an empty photo', '', 'image/jpeg'],
  ['an empty moving picture', '', 'image/gif'],
])('%s stays on the phone, with a word', async (_, content, type) => {
  // Only the first two cases get here; a GIF isn't redrawn and fails for its size of 0.
  vi.stubGlobal('createImageBitmap', () => Promise.reject(new DOMException('', 'InvalidStateError')))
  // The toast outlives a case, and an older message would satisfy the last check.
  shownToast.value = undefined
  await expect(uploadFile(new Blob([content], { type }))).rejects.toMatchObject({ ok: false })
  expect(request).not.toHaveBeenCalled()
  expect(shownToast.value).toBeTruthy()
})
