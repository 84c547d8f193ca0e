import { watch } from 'vue'
import { identity, isLoggedIn } from '@/gateway'
import { appEvents } from '@/lib/events'
import { fetchScript } from '@/lib/later'
import { asIs } from '@/lib/shape'
import { topPage, type Page } from '@/navigation'
import { getDeviceUuid } from '@/platform/device'
import { storage } from '@/platform/storage'
import { tenant } from '@/tenant/profile'
import { analytics } from './analytics'
import { tell } from './tell'

const APP = 1

export const terminal = () => ({ apiKey: tenant.deployment.STATISTICS_API_KEY, terminalType: APP, deviceId: getDeviceUuid() })

const caller = () => {
  const { oemId, userId = '' } = identity()
  return { ...terminal(), oemId, userId, storeId: '0' }
}

let sessionId = ''

/** How the next page view comes about: the page view before it, and the widget that was tapped there. */
const origin: { refererPvId: unknown, refererUrl: string, moduleId: string } = { refererPvId: '', refererUrl: '', moduleId: '' }

/** Credits the next page view to a widget of the page on top. */
export const creditWidget = (moduleId: string) => { origin.moduleId = moduleId }

/** What a business call adds to its body, so that the tenant can credit it to a page view. */
export const visitFields = () => ({
  clientType: APP,
  deviceId: getDeviceUuid(),
  pvId: origin.refererPvId || undefined,
  refererUrl: origin.refererUrl || undefined,
  sessionId,
})

type PageView = typeof origin & { page: Pick<Page, 'path' | 'query'> }

/** Page views from before the visit was opened. Where none can be opened, only the newest are kept. */
let parked: PageView[] = []
const MOST_PARKED = 50

async function report(view: PageView) {
  if (!sessionId) return void (parked = [...parked, view].slice(-MOST_PARKED))
  const { page, ...way } = view
  const { tellableUrl } = await fetchScript(() => import('@/navigation/tellableUrl'))
  const pageUrl = tellableUrl(page)
  const answer = await tell('POST /capture/userAccess', { ...caller(), sessionId, ...way, pageUrl, clickCoordinate: '' }, { holds: { pvId: asIs } })
  if (answer) Object.assign(origin, { refererPvId: answer.pvId, refererUrl: pageUrl })
}

function viewPage() {
  const { path, query } = topPage.value!
  void report({ ...origin, page: { path, query } })
  origin.moduleId = ''
  analytics.emit('browse_wxapp_page')
}

async function openVisit() {
  const channel = storage.get('channel') || topPage.value?.query.chl
  const answer = await tell('POST /capture/login', { ...caller(), channel }, { holds: { sessionId: '' } })
  if (!answer?.sessionId) return
  sessionId = answer.sessionId
  parked.splice(0).forEach(report)
}

function enterApp() {
  analytics.emit('app_show')
  // What the shopper came for goes first.
  setTimeout(() => {
    if (!sessionId) void openVisit()
    void tell('POST /capture/identify', caller())
  }, 300)
}

function leaveApp() {
  void tell('POST /capture/logout', { ...caller(), sessionId })
  analytics.emit('exit_wxapp')
}

/** From here on the tenant hears of visits and page views. */
export function countVisits() {
  enterApp()
  watch(topPage, (_, left) => {
    if (left) analytics.emit('leave_wxapp_page')
    viewPage()
  }, { immediate: true })
  appEvents.on('shopperChanged', () => { if (isLoggedIn()) void openVisit() })
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') return leaveApp()
    enterApp()
    viewPage()
  })
}
