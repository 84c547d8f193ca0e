import { createApp } from 'vue'
import App from './app/App.vue'
import NotFound from './app/NotFound.vue'
import { launchPage } from './app/splashAdvert'
import { installWidgets } from './builder/registry'
import './kit/theme.css'
import { afterPaint } from './lib/afterPaint'
import { installRoutes, startNavigation, startRenewal } from './navigation'
import { hasConsent } from './platform/device'
import { routes } from './routes'
import { startStatistics } from './statistics'
import { tenant } from './tenant/profile'
import { widgets } from './widgets'

document.documentElement.dataset.theme = tenant.profile.THEME

installRoutes(routes, NotFound)
installWidgets(widgets)

function start() {
  // What a clerk's code names has an address of its own, which phones' cameras open.
  if (location.hash.startsWith('#/third-pay?')) location.replace(location.hash.replace('third-pay', 'pages/under-cashier/UnderCashierThirdPay'))
  startNavigation(launchPage())
  startRenewal()
  startStatistics()

  createApp(App).mount('#app')
  afterPaint(() => {
    // The next page opens without waiting for the list of all, and goods stand on nearly every page.
    import('./screens').catch(() => {})
    import('./features/catalogue/widgets/GoodsDisplay.vue').catch(() => {})
  })
}

if (hasConsent()) start()
else void import('./screens').then(({ askConsent }) => askConsent(start))
