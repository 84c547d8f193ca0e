import { reactive } from 'vue'
import { appEvents } from '@/lib/events'
import { tenant } from '@/tenant/profile'
import { switchTab, topPage } from './stack'

/** What the tab bar shows beside its items: hidden or not, and a dot or a number on an item, by its path. */
export const tabBarState = reactive({
  hidden: tenant.deployment.hidesTabBar,
  badges: {} as Record<string, string | undefined>,
})

export function tapTab({ path, text }: { path: string, text: string }) {
  appEvents.emit('tabTapped', text)
  switchTab(path)
  topPage.value!.listeners.tabTap.forEach(hook => hook())
}

/** Marks a tab with a text, a dot for the empty text, or nothing. */
export const setTabBadge = (path: string, text?: string) => { tabBarState.badges[path] = text }

export const tabIndex = (path: string) => tenant.tabBar.findIndex(item => item.path === path)
