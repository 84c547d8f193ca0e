import { readFileSync } from 'node:fs'
import type { Plist } from '../phone/plist.ts'
import type { Plugins } from '../src/platform/plugins.ts'
import { TEMPLATE_VERSIONS, type TemplateVersion } from './versions.ts'

export interface TabItem {
  path: string
  text: string
  /** SVG path data in a 24 × 24 box; `activeIcon` replaces it on the chosen tab. */
  icon: string
  activeIcon?: string
}

/** What a text has to match, and that in words. */
export type Form = [pattern: Pick<RegExp, 'test'>, form: string]

/** `{origin}` stands for the address that the app itself is served from. */
const HOST = '(https://[^/]+|\\{origin\\})'
const URL_HOST: Form = [new RegExp(`^${HOST}$`), 'an https address without a path (or {origin})']
const GATEWAY: Form = [new RegExp(`^${HOST}/zuul/ve-dero-vevevo-zadoda$`), 'an https address ending in "/zuul/ve-dero-vevevo-zadoda"']
const TEXT: Form = [/\S/, 'a text']
const APP_LINK: Form = [/^[a-z][\w.+-]*:\/\/\S+$/, 'an address that begins with a scheme of the app\'s own']

/** Where a tab can lead. */
const PAGES = [...readFileSync(new URL('../src/routes.ts', import.meta.url), 'utf8').matchAll(/'(\/pages\/.+?)'/g)].map(([, path]) => path!)
const DRAWING: Form = [/^M[\s\d.,MLHVCSQTAZe+-]+$/i, 'SVG path data in a 24 × 24 box, such as "M4 4h16v16H4z"']

export const TAB = {
  path: [{ test: path => PAGES.includes(path) }, 'one of the paths in src/routes.ts'],
  text: TEXT,
  icon: DRAWING,
  activeIcon: DRAWING,
} satisfies Record<keyof TabItem, Form>

export const PROFILE = {
  NAME: TEXT,
  /** How error reports name this kind of app. */
  PLATFORM: [/^app-plus$/, '"app-plus"'],
  /** Which of the merchant's pages each tab at `/pages/user-defined/user-defined-tab` shows. */
  PACK_TABBARID: [/^\d+(,\d+)*$/, 'page ids separated by ",", one for each tab, "0" for none'],
  API_HOST: GATEWAY,
  /** Hears of visits and failed calls. */
  STATISTICS_API_HOST: [new RegExp(`^(0|${HOST})$`), 'an https address without a path, or "0" for none'],
  /** Who the tenant is to the platform. */
  PACK_OEM_ID: [/^\d{6}$/, 'six digits'],
  /** The tenant's site, which has the build for browsers in `/web-app/`. */
  SHARE_HOST_ORIGIN: URL_HOST,
  THEME: [/^(base|red|orange|green|wexley)$/, 'one of "base", "red", "orange", "green", "wexley"'],
  /** The app's id on WeChat's open platform. */
  WX_KEY: [/^wx[\da-f]{16}$/, '"wx" and 16 lower-case hexadecimal digits'],
  /** By which WeChat leads back to the app on iPhones. */
  UNIVERSAL_LINK: [/^https:\/\/[^/]+\/[^/]+\/$/, 'an https address with one path segment, ending in "/"'],
  /** By which UnionPay does so. */
  UNION_CLOUD_PAY_SCHEME: [/^unionpay[a-z]+$/, '"unionpay" and a lower-case word'],
  /** Sends goods' pictures in the size that an address ends in, such as `/w200`. */
  IMAGE_CDN: URL_HOST,
  /** The gateway of reservations. */
  APPOINT_API_HOST: GATEWAY,
  /** How long the tenant's name stands alone at the start. */
  SPLASH_DELAY: [/^\d+$/, 'milliseconds'],
  /** When the build was made, unless the file says otherwise. Testers find it in the personal centre, with DIY_VERSION. */
  BUILD: TEXT,
  DIY_VERSION: [/^[\d.]+(-\d+)?$/, 'a version such as "1.0.379-5"'],
  /** Decides which features the shop has (`src/tenant/template.ts`). A new brand takes the newest that its gateway knows. */
  SOURCE_VERSION: [new RegExp(`^(${TEMPLATE_VERSIONS.join('|')})$`), `one of ${TEMPLATE_VERSIONS.join(', ')}`],
} satisfies Record<string, Form>

/** What follows from the rest of a profile. A file need not say it. */
export const derive = ({ PACK_OEM_ID, SHARE_HOST_ORIGIN }: Record<keyof typeof PROFILE, string>) => ({
  PACK_APP_CODE: `${PACK_OEM_ID}1`,
  /** Has the app's own pictures. */
  STATIC_HOST: `${SHARE_HOST_ORIGIN}/static`,
  /** Where shared links lead. */
  SHARE_HOST_HOST: `${SHARE_HOST_ORIGIN}/web-app/index.html`,
})

export const DEPLOYMENT = {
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
export const PHONE = {
  /** By which phones and stores know the app; it stays for good. */
  APP_ID: [/^[a-z][a-z\d]*(\.[a-z][a-z\d]*)+$/i, 'a reversed host name of the tenant, such as "com.example.shop"'],
  VERSION: [/^\d+\.\d{1,2}\.\d{1,2}$/, 'a version such as "1.0.12", higher with each package'],
  /** The tenant's sign, from which icons and launch pictures are made. */
  ICON: [/\.(svg|png)$/, 'the path of a square SVG or PNG picture, seen from this file'],
  GROUND: [/^#[\da-f]{6}$/i, 'the colour behind the sign, such as "#ffffff"'],
} satisfies Record<string, Form>

/** The vendors' plugins that `src/platform/plugins.ts` tells of. */
export const KIT_NAMES = ['CapacitorWechat', 'WeixinLogin', 'QQLogin', 'AppAlipay', 'vu-riruroravivivu', 'AppPush', 'Hv-UdeskPlugin'] as const satisfies (keyof Plugins)[]
export type KitName = (typeof KIT_NAMES)[number]

/** A vendor's plugin in the packages of a tenant who has an account there. */
export interface Kit {
  /** The npm package that brings it. */
  package: string
  /** The kind of phone that has it, if not both have. */
  only?: 'android' | 'ios'
  /** What the tenant got for their account. The plugin reads it as its configuration, Android's manifests as `${NAME}`. */
  settings?: Record<string, string>
  /** By which the vendor's app leads back to this one on iPhones. */
  schemes?: string[]
  /** What Apple has to allow the app. */
  entitlements?: { [key: string]: Plist }
}

/** Settings that not every tenant has. */
export const OPTIONS = {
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
export const SWITCHES = {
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
  profile: Record<keyof typeof PROFILE, string> & ReturnType<typeof derive> & { SOURCE_VERSION: TemplateVersion }
  tabBar: TabItem[]
  /** What the platform's operator sets for a build. */
  deployment: Record<keyof typeof DEPLOYMENT, string> & typeof OPTIONS & Record<keyof typeof SWITCHES, boolean>
  phone?: Record<keyof typeof PHONE, string> & { KITS: Partial<Record<KitName, Kit>> }
}
