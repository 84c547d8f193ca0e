import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './app/App.vue'
import ComingSoon from './app/ComingSoon.vue'
import { installWidgets } from './builder/registry'
import './kit/theme.css'
import { installRoutes, startNavigation } from './navigation'
import { routes } from './routes'
import { startStatistics } from './statistics'
import { getEnv } from './tenant/profile'
import { widgets } from './widgets'

document.documentElement.dataset.theme = getEnv().THEME

installRoutes(routes, ComingSoon)
installWidgets(widgets)
startNavigation('/pages/ad/ad-splash')
startStatistics()

createApp(App).use(createPinia()).mount('#app')
