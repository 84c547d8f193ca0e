import { existsSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

export const TEMPLATE_VERSIONS = ['1.2.5', '1.2.8', '1.3.1', '1.3.5', '1.4.2', '1.4.3', '1.4.4'] as const

export type TemplateVersion = (typeof TEMPLATE_VERSIONS)[number]

export interface TabItem {
  path: string
  text: string
  /** SVG path data in a 24 × 24 box; `activeIcon` replaces it on the chosen tab. */
  icon: string
  activeIcon?: string
}

export interface Tenant {
  profile: Record<string, string>
  tabBar: TabItem[]
  /** What the platform's operator sets for a build: identities of guests, the form signature, lists of OEM ids. */
  deployment: {
    SIGN: string
    DEFAULT_GUEST_TOKEN: string
    DEFAULT_MERCHANT_ID: string
    /** Identifies the app to the statistics host. */
    STATISTICS_API_KEY: string
    /** The object storage that resizes pictures on request, by its host name. */
    OBJECT_STORAGE_HOST: string
    /** WeChat's player of live rooms, which the tenant's mini program has as a plugin. */
    LIVE_PLAYER_ID: string
    /** Lets the app ask which live rooms there are. */
    LIVE_ROOMS_TOKEN: string
    /** OEM ids whose builds honour the gateway chosen on the environment page. */
    TEST_ENV_OEM_IDS: string[]
    /** The gateways that page offers. */
    TEST_ENVS: Partial<Record<'prepare' | 'development' | 'production', string>>
    /** OEM ids whose apps run without a tab bar. */
    HIDDEN_TAB_BAR_OEM_IDS: string[]
    /** OEM ids whose apps have customer service online, where the gateway doesn't tell yet. */
    CHAT_OEM_IDS: string[]
    /** OEM ids whose apps offer to scan codes. */
    SCAN_OEM_IDS: string[]
    /** OEM ids whose apps sell to merchants. */
    MERCHANT_EDITION_OEM_IDS: string[]
    /** OEM ids whose apps don't tell what sharing goods earns. */
    NO_EARNINGS_OEM_IDS: string[]
    /** OEM ids whose apps ask for a review in the app store. */
    SCORE_OEM_IDS: string[]
    /** Buyers are asked how clothes fit, and the page of goods tells it. */
    SHOWS_SIZES: boolean
    /** A shop whose descriptions of goods were taken over, by the host of its pictures. */
    OUTSIDE_PICTURE_HOST: string
  }
}

type Form = [pattern: RegExp, form: string]

/** `{origin}` stands for the address that the app itself is served from. */
const HOST = '(https://[^/]+|\\{origin\\})'
const URL_HOST: Form = [new RegExp(`^${HOST}$`), 'an https address without a path (or {origin})']
const GATEWAY: Form = [new RegExp(`^${HOST}/zuul/ve-dero-vevevo-zadoda$`), 'an https address ending in "/zuul/ve-dero-vevevo-zadoda"']
const TEXT: Form = [/\S/, 'a text']

const PROFILE: Record<string, Form> = {
  NAME: TEXT,
  PLATFORM: [/^app-plus$/, '"app-plus"'],
  PACK_TABBARID: [/^\d+(,\d+)*$/, 'page ids separated by ",", one for each tab, "0" for none'],
  API_HOST: GATEWAY,
  STATISTICS_API_HOST: [new RegExp(`^(0|${HOST})$`), 'an https address without a path, or "0" for none'],
  STATIC_HOST: [new RegExp(`^${HOST}/static$`), 'SHARE_HOST_ORIGIN followed by "/static"'],
  PACK_OEM_ID: [/^\d{6}$/, 'six digits'],
  PACK_APP_CODE: [/^\d{6}1$/, 'PACK_OEM_ID followed by "1"'],
  PACK_APP_SELLERID: [/^\d{1,3}$/, 'one to three digits'],
  SHARE_HOST_ORIGIN: URL_HOST,
  THEME: [/^(base|red|orange|wexley)$/, 'one of "base", "red", "orange", "wexley"'],
  SHARE_HOST_HOST: [new RegExp(`^${HOST}/web-app/index.html$`), 'SHARE_HOST_ORIGIN followed by "/web-app/index.html"'],
  SERVICE_DOMAIN: [/^[\w.-]+$/, 'a host name'],
  SERVICE_APP_ID: [/^[\da-f]{16}$/, '16 lower-case hexadecimal digits'],
  SERVICE_APP_KEY: [/^[\da-f]{32}$/, '32 lower-case hexadecimal digits'],
  WX_KEY: [/^wx[\da-f]{16}$/, '"wx" and 16 lower-case hexadecimal digits'],
  UNIVERSAL_LINK: [/^https:\/\/[^/]+\/[^/]+\/$/, 'an https address with one path segment, ending in "/"'],
  UNION_CLOUD_PAY_SCHEME: [/^unionpay[a-z]+$/, '"unionpay" and a lower-case word'],
  IMAGE_CDN: URL_HOST,
  APPOINT_API_HOST: GATEWAY,
  SPLASH_DELAY: [/^\d+$/, 'milliseconds'],
  CUSTOM_PAGE_BAR: [/^(true|false)$/, '"true" or "false"'],
  BUILD: TEXT,
  DIY_VERSION: [/^[\d.]+(-\d+)?$/, 'a version such as "1.0.379-5"'],
  SOURCE_VERSION: [new RegExp(`^(${TEMPLATE_VERSIONS.join('|')})$`), `one of ${TEMPLATE_VERSIONS.join(', ')}`],
}

const DEPLOYMENT: Record<string, Form> = {
  SIGN: [/^[\da-fA-F]{32}$/, '32 hexadecimal digits'],
  DEFAULT_GUEST_TOKEN: TEXT,
  DEFAULT_MERCHANT_ID: TEXT,
  STATISTICS_API_KEY: [/^[\da-f]{32}$/, '32 lower-case hexadecimal digits'],
  OBJECT_STORAGE_HOST: [/^[\w.-]+$/, 'a host name'],
  LIVE_ROOMS_TOKEN: TEXT,
  LIVE_PLAYER_ID: [/^wx[\da-f]{16}$/, '"wx" and 16 lower-case hexadecimal digits'],
}

/** Secrets never stand in the file of a real tenant; the build takes them from the environment. */
const SECRETS = ['SERVICE_APP_KEY', 'SIGN', 'DEFAULT_GUEST_TOKEN', 'LIVE_ROOMS_TOKEN']

export class TenantError extends Error {}

function checkForms(part: Record<string, unknown>, forms: Record<string, Form>, place: string) {
  for (const [key, [pattern, form]] of Object.entries(forms)) {
    const value = part[key]
    if (typeof value === 'string' && pattern.test(value)) continue
    const secret = SECRETS.includes(key) ? `, or the environment variable ${key}` : ''
    throw new TenantError(`${place}.${key} ${value === undefined ? 'is missing' : 'is malformed'}: expected ${form}${secret}`)
  }
}

function buildTime(version: string) {
  const [date, time] = new Date().toISOString().slice(0, 19).split('T') as [string, string]
  return version.startsWith('1.2.') ? (date + time).replace(/\D/g, '') : `${date} ${time}`
}

export function checkTenant(input: unknown, env: Record<string, string | undefined> = {}): Tenant {
  const file = (input ?? {}) as Partial<Tenant>
  const profile = { ...file.profile } as Record<string, string>
  const deployment = { TEST_ENV_OEM_IDS: [], TEST_ENVS: {}, HIDDEN_TAB_BAR_OEM_IDS: [], CHAT_OEM_IDS: [], SCAN_OEM_IDS: [], MERCHANT_EDITION_OEM_IDS: [], NO_EARNINGS_OEM_IDS: [], SCORE_OEM_IDS: [], SHOWS_SIZES: false, OUTSIDE_PICTURE_HOST: '', ...file.deployment } as Tenant['deployment']
  for (const key of SECRETS) {
    if (env[key]) Object.assign(key in PROFILE ? profile : deployment, { [key]: env[key] })
  }
  profile.BUILD ??= buildTime(profile.SOURCE_VERSION ?? '')
  const forms = { ...PROFILE }
  if (!profile.SOURCE_VERSION?.startsWith('1.4')) delete forms.CUSTOM_PAGE_BAR
  checkForms(profile, forms, 'profile')
  checkForms(deployment as unknown as Record<string, unknown>, DEPLOYMENT, 'deployment')
  const origin = profile.SHARE_HOST_ORIGIN
  const derived = {
    PACK_APP_CODE: `${profile.PACK_OEM_ID}1`,
    STATIC_HOST: `${origin}/static`,
    SHARE_HOST_HOST: `${origin}/web-app/index.html`,
  }
  for (const [key, value] of Object.entries(derived)) {
    if (profile[key] !== value) throw new TenantError(`profile.${key} is malformed: expected ${PROFILE[key]![1]}, here "${value}"`)
  }
  const tabs = file.tabBar
  if (!Array.isArray(tabs) || !tabs.length || !tabs.every(tab => tab.path?.startsWith('/pages/') && tab.text && tab.icon))
    throw new TenantError('tabBar is missing or malformed: expected a list of items with path ("/pages/…"), text and icon')
  return { profile: { NODE_ENV: 'production', ...profile, BASE_URL: '/' }, tabBar: tabs, deployment }
}

/** Reads a tenant by its name in this folder or by the path of its file. */
export function readTenant(name: string): Tenant {
  const own = fileURLToPath(new URL(`./${name}.json`, import.meta.url))
  const path = existsSync(own) ? own : name
  if (!existsSync(path)) throw new TenantError(`There is no tenant "${name}": give a name under tenants/ or the path of a tenant file`)
  try {
    return checkTenant(JSON.parse(readFileSync(path, 'utf8')), process.env)
  } catch (error) {
    throw new TenantError(`${path}: ${(error as Error).message}`)
  }
}
