import { existsSync, readFileSync } from 'node:fs'
import { dirname, resolve } from 'node:path'
import { fileURLToPath } from 'node:url'
import { TEMPLATE_VERSIONS, type TemplateVersion } from './versions.ts'

export interface TabItem {
  path: string
  text: string
  /** SVG path data in a 24 × 24 box; `activeIcon` replaces it on the chosen tab. */
  icon: string
  activeIcon?: string
}

type Form = [pattern: RegExp, form: string]

/** `{origin}` stands for the address that the app itself is served from. */
const HOST = '(https://[^/]+|\\{origin\\})'
const URL_HOST: Form = [new RegExp(`^${HOST}$`), 'an https address without a path (or {origin})']
const GATEWAY: Form = [new RegExp(`^${HOST}/zuul/ve-dero-vevevo-zadoda$`), 'an https address ending in "/zuul/ve-dero-vevevo-zadoda"']
const TEXT: Form = [/\S/, 'a text']
const APP_LINK: Form = [/^[a-z][\w.+-]*:\/\/\S+$/, 'an address that begins with a scheme of the app\'s own']

const PROFILE = {
  NAME: TEXT,
  PLATFORM: [/^app-plus$/, '"app-plus"'],
  PACK_TABBARID: [/^\d+(,\d+)*$/, 'page ids separated by ",", one for each tab, "0" for none'],
  API_HOST: GATEWAY,
  STATISTICS_API_HOST: [new RegExp(`^(0|${HOST})$`), 'an https address without a path, or "0" for none'],
  STATIC_HOST: [new RegExp(`^${HOST}/static$`), 'SHARE_HOST_ORIGIN followed by "/static"'],
  PACK_OEM_ID: [/^\d{6}$/, 'six digits'],
  PACK_APP_CODE: [/^\d{6}1$/, 'PACK_OEM_ID followed by "1"'],
  SHARE_HOST_ORIGIN: URL_HOST,
  THEME: [/^(base|red|orange|green|wexley)$/, 'one of "base", "red", "orange", "green", "wexley"'],
  SHARE_HOST_HOST: [new RegExp(`^${HOST}/web-app/index.html$`), 'SHARE_HOST_ORIGIN followed by "/web-app/index.html"'],
  WX_KEY: [/^wx[\da-f]{16}$/, '"wx" and 16 lower-case hexadecimal digits'],
  UNIVERSAL_LINK: [/^https:\/\/[^/]+\/[^/]+\/$/, 'an https address with one path segment, ending in "/"'],
  UNION_CLOUD_PAY_SCHEME: [/^unionpay[a-z]+$/, '"unionpay" and a lower-case word'],
  IMAGE_CDN: URL_HOST,
  APPOINT_API_HOST: GATEWAY,
  SPLASH_DELAY: [/^\d+$/, 'milliseconds'],
  BUILD: TEXT,
  DIY_VERSION: [/^[\d.]+(-\d+)?$/, 'a version such as "1.0.379-5"'],
  SOURCE_VERSION: [new RegExp(`^(${TEMPLATE_VERSIONS.join('|')})$`), `one of ${TEMPLATE_VERSIONS.join(', ')}`],
} satisfies Record<string, Form>

const DEPLOYMENT = {
  SIGN: [/^[\da-fA-F]{32}$/, '32 hexadecimal digits'],
  DEFAULT_GUEST_TOKEN: TEXT,
  DEFAULT_MERCHANT_ID: TEXT,
  /** Identifies the app to the statistics host. */
  STATISTICS_API_KEY: [/^[\da-f]{32}$/, '32 lower-case hexadecimal digits'],
  /** The object storage that resizes pictures on request. */
  OBJECT_STORAGE_HOST: [/^[\w.-]+$/, 'a host name'],
  /** Lets the app ask which live rooms there are. */
  LIVE_ROOMS_TOKEN: TEXT,
  /** WeChat's player of live rooms, which the tenant's mini program has as a plugin. */
  LIVE_PLAYER_ID: [/^wx[\da-f]{16}$/, '"wx" and 16 lower-case hexadecimal digits'],
  /** The platform's own mini program, of which testers get a code. */
  PLATFORM_MINI_PROGRAM: [/^wx[\da-f]{16}$/, '"wx" and 16 lower-case hexadecimal digits'],
  /** By which other apps open goods here. */
  GOODS_LINK: APP_LINK,
  /** By which UnionPay's app leads back here. */
  PAYMENT_RETURN_LINK: APP_LINK,
  /** The company that sells to merchants and runs the pharmacy, as texts name it. */
  COMPANY_NAME: TEXT,
  /** The draw that points can be spent on. */
  POINTS_DRAW_ID: [/^\d+$/, 'digits'],
  /** Where stores are looked for while the phone doesn't know its place. */
  DEFAULT_POSITION: [/^\d+(\.\d+)?,\d+(\.\d+)?$/, 'longitude and latitude, separated by ","'],
  /** How the app is registered with the maker of a map app that asks who opens it. */
  MAP_ACCOUNT: TEXT,
} satisfies Record<string, Form>

/** What a phone package needs beside the rest. A shop that only lives in browsers does without. */
const PHONE = {
  /** By which phones and stores know the app; it stays for good. */
  APP_ID: [/^[a-z][a-z\d]*(\.[a-z][a-z\d]*)+$/, 'a reversed host name of the tenant, such as "com.example.shop"'],
  VERSION: [/^\d+\.\d{1,2}\.\d{1,2}$/, 'a version such as "1.0.12", higher with each package'],
  /** The tenant's sign, from which icons and launch pictures are made. */
  ICON: [/\.(svg|png)$/, 'the path of a square SVG or PNG picture, seen from this file'],
  GROUND: [/^#[\da-f]{6}$/i, 'the colour behind the sign, such as "#ffffff"'],
} satisfies Record<string, Form>

/** Settings that not every tenant has. */
const OPTIONS = {
  /** The gateways that the environment page offers. */
  TEST_ENVS: {} as Partial<Record<'prepare' | 'development' | 'production', string>>,
  /** Buyers are asked how clothes fit, and the page of goods tells it. */
  SHOWS_SIZES: false,
  /** The home page has a bar of its own above the merchant's page. */
  HAS_TOP_BAR: false,
  /** A demo shop plays for outside services that the phone hasn't: payment, login and chat apps, the scanner, updates. */
  STAND_INS: false,
  /** A shop whose descriptions of goods were taken over, by the host of its pictures. */
  OUTSIDE_PICTURE_HOST: '',
}

/** Settings that a file gives as a list of OEM ids; a build knows only whether its own is among them. */
const SWITCHES = {
  /** Honours the gateway chosen on the environment page. */
  canSwitchGateway: 'TEST_ENV_OEM_IDS',
  hidesTabBar: 'HIDDEN_TAB_BAR_OEM_IDS',
  /** Customer service is online, where the gateway doesn't tell yet. */
  hasChat: 'CHAT_OEM_IDS',
  canScan: 'SCAN_OEM_IDS',
  sellsToMerchants: 'MERCHANT_EDITION_OEM_IDS',
  /** Doesn't tell what sharing goods earns. */
  hidesEarnings: 'NO_EARNINGS_OEM_IDS',
  /** Asks for a review in the app store. */
  asksForScore: 'SCORE_OEM_IDS',
} as const

export interface Tenant {
  profile: Record<keyof typeof PROFILE, string> & { SOURCE_VERSION: TemplateVersion }
  tabBar: TabItem[]
  /** What the platform's operator sets for a build. */
  deployment: Record<keyof typeof DEPLOYMENT, string> & typeof OPTIONS & Record<keyof typeof SWITCHES, boolean>
  phone?: Record<keyof typeof PHONE, string>
}

/** Secrets never stand in the file of a real tenant; the build takes them from the environment. */
const SECRETS = ['SIGN', 'DEFAULT_GUEST_TOKEN', 'LIVE_ROOMS_TOKEN']

export class TenantError extends Error {}

type Settings = Record<string, unknown>

/** The texts that a table names, each in its form; what else stands in the file stays out of the build. */
function readTexts<Key extends string>(part: Settings, forms: Record<Key, Form>, place: string) {
  return Object.fromEntries(Object.entries<Form>(forms).map(([key, [pattern, form]]) => {
    const value = part[key]
    if (typeof value === 'string' && pattern.test(value)) return [key, value]
    const secret = SECRETS.includes(key) ? `, or the environment variable ${key}` : ''
    throw new TenantError(`${place}.${key} ${value === undefined ? 'is missing' : 'is malformed'}: expected ${form}${secret}`)
  })) as Record<Key, string>
}

function buildTime(version: string) {
  const [date, time] = new Date().toISOString().slice(0, 19).split('T') as [string, string]
  return version.startsWith('1.2.') ? (date + time).replace(/\D/g, '') : `${date} ${time}`
}

export function checkTenant(input: unknown, env: Record<string, string | undefined> = {}): Tenant {
  const file = (input ?? {}) as { profile?: Settings, deployment?: Settings, phone?: Settings, tabBar?: TabItem[] }
  const profile = readTexts({ BUILD: buildTime(String(file.profile?.SOURCE_VERSION)), ...file.profile }, PROFILE, 'profile') as Tenant['profile']
  const origin = profile.SHARE_HOST_ORIGIN
  const derived = {
    PACK_APP_CODE: `${profile.PACK_OEM_ID}1`,
    STATIC_HOST: `${origin}/static`,
    SHARE_HOST_HOST: `${origin}/web-app/index.html`,
  }
  for (const [key, value] of Object.entries(derived) as [keyof typeof derived, string][]) {
    if (profile[key] !== value) throw new TenantError(`profile.${key} is malformed: expected ${PROFILE[key][1]}, here "${value}"`)
  }

  const settings: Settings = { ...OPTIONS, ...file.deployment }
  for (const key of SECRETS) settings[key] = env[key] || settings[key]
  const isListed = (list: string) => [settings[list] ?? []].flat().includes(profile.PACK_OEM_ID)
  const deployment = {
    ...readTexts(settings, DEPLOYMENT, 'deployment'),
    ...Object.fromEntries(Object.keys(OPTIONS).map(key => [key, settings[key]])) as typeof OPTIONS,
    ...Object.fromEntries(Object.entries(SWITCHES).map(([name, list]) => [name, isListed(list)])) as Record<keyof typeof SWITCHES, boolean>,
  }

  const tabs = file.tabBar
  if (!Array.isArray(tabs) || !tabs.length || !tabs.every(tab => tab.path?.startsWith('/pages/') && tab.text && tab.icon))
    throw new TenantError('tabBar is missing or malformed: expected a list of items with path ("/pages/…"), text and icon')
  return { profile, tabBar: tabs, deployment, ...file.phone && { phone: readTexts(file.phone, PHONE, 'phone') } }
}

/** Reads a tenant by its name in this folder or by the path of its file. `ORIGIN` says where a build is served from that can't see it. */
export function readTenant(name: string): Tenant {
  const own = fileURLToPath(new URL(`./${name}.json`, import.meta.url))
  const path = existsSync(own) ? own : name
  if (!existsSync(path)) throw new TenantError(`There is no tenant "${name}": give a name under tenants/ or the path of a tenant file`)
  try {
    const tenant = checkTenant(JSON.parse(readFileSync(path, 'utf8')), process.env)
    if (tenant.phone) tenant.phone.ICON = resolve(dirname(path), tenant.phone.ICON)
    const { ORIGIN } = process.env
    return ORIGIN ? JSON.parse(JSON.stringify(tenant).replaceAll('{origin}', ORIGIN)) : tenant
  } catch (error) {
    throw new TenantError(`${path}: ${(error as Error).message}`)
  }
}
