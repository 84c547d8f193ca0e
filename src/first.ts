/*
 * Starts the app, fetching the code of the screen in the address alongside `main` to save a wait.
 */
import './lib/older'
import './ahead'
import { GOODS_PAGE } from './features/catalogue/entry'

// The page that an address names comes together with the app.
if (location.hash.startsWith(`#${GOODS_PAGE}`)) import('./features/goods/pages/GoodsDetail.vue').catch(() => {})
else if (location.hash) import('./screens').catch(() => {})

// A failed early import above is ignored; only a failure here puts a reload button on the page.
import('./main').catch(error => {
  console.error(error)
  const retry = Object.assign(document.createElement('button'), { textContent: '没有加载成功，点此重试', onclick: () => location.reload() })
  retry.style.cssText = 'display: block; margin: 40vh auto; padding: 12px 24px; font-size: 16px'
  document.getElementById('app')!.replaceChildren(retry)
})
