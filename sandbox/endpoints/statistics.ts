/*
 * Accepts tracking calls without storing them, and hands out random session ids and numbered page
 * views.
 */
import type { Endpoints } from '../call'

/**
 * Shared by all callers and back at 0 after a restart; the first view gets 1.
 */
let pageViews = 0

/** The tenant's statistics host. */
export default {
  'POST /capture/login': () => ({ sessionId: crypto.randomUUID() }),
  'POST /capture/identify': () => {},
  'POST /capture/logout': () => {},
  'POST /capture/userAccess': () => ({ pvId: ++pageViews }),
  'POST /capture/errorReport': () => {},
} satisfies Endpoints
