/*
 * Follows the loading cover through moves between two pages: it goes with the page that began the
 * wait, even without `hideLoading`.
 */
import { expect, test } from 'vitest'
import { createApp, nextTick } from 'vue'
import { back, installRoutes, push, relaunch } from '@/navigation'
import { hideLoading, showLoading } from '@/platform/toast'
import KitToast from './KitToast.vue'

test('a long wait covers the page that waits, and no other', async () => {
  installRoutes([], { render: () => null })
  relaunch('/pages/a/home')
  push('/pages/a/upload')
  const place = document.createElement('div')
  createApp(KitToast).mount(place)
  const isCovered = async () => {
    await nextTick()
    // A cover that is fading out is still in the document, so its leaving class has to be ruled
    // out.
    return !!place.querySelector('.kit-toast--loading:not(.kit-toast-leave-active)')
  }
  showLoading('上传中')
  expect(await isCovered()).toBe(true)
  back()
  expect(await isCovered()).toBe(false)
  showLoading()
  expect(await isCovered()).toBe(true)
  hideLoading()
  expect(await isCovered()).toBe(false)
})
