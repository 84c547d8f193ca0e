import { computed, shallowRef, watch } from 'vue'
import { isLoggedIn } from '@/gateway'
import { appEvents } from '@/lib/events'
import { switchTab, tabRoutes, topPage, type Page } from '@/navigation'

const QUIET = 1000

/** Turns requests for a login into one question, on the page that the shopper looks at. */
export function useLoginGate() {
  const asking = shallowRef<Page>()
  let lastRequest = -Infinity

  appEvents.on('toLogin', () => {
    if (asking.value && asking.value === topPage.value) return
    // The calls of one page fail together, and who has just closed the question isn't asked again by the rest of them.
    const quiet = performance.now() - lastRequest < QUIET
    lastRequest = performance.now()
    if (!quiet && topPage.value?.path !== '/pages/login/login') asking.value = topPage.value
  })
  appEvents.on('shopperChanged', () => { if (isLoggedIn()) asking.value = undefined })
  // Members' pages have nothing for a guest, and needn't ask the gateway to learn it. Tabs are looked at by everybody, also in shops that hide their bar.
  watch(topPage, page => { if (page?.route.personal && !tabRoutes.includes(page.path) && !isLoggedIn()) appEvents.emit('toLogin') }, { immediate: true, flush: 'post' })

  return {
    /** The question stays with its page: it waits there while the shopper is elsewhere. */
    shown: computed(() => !!asking.value && asking.value === topPage.value),
    close() {
      const { route, forMembers } = asking.value ?? {}
      asking.value = undefined
      if (route?.personal || forMembers) switchTab('/pages/index/index')
    },
  }
}
