import { existsSync, readFileSync } from 'node:fs'
import { dirname, resolve } from 'node:path'
import { fileURLToPath } from 'node:url'
import app from '../package.json' with { type: 'json' }
import { DEPLOYMENT, derive, KIT_NAMES, OPTIONS, PHONE, PROFILE, SWITCHES, TAB, type Form, type Kit, type KitName, type TabItem, type Tenant } from './keys.ts'

/** Secrets never stand in the file of a real tenant; the build takes them from the environment. */
const SECRETS = ['SIGN', 'DEFAULT_GUEST_TOKEN', 'LIVE_ROOMS_TOKEN']

type Settings = Record<string, unknown>

/** Reads texts in the form that each must have, and keeps all that is wrong with them. */
class Texts {
  readonly faults: string[] = []

  expect(isRight: unknown, place: string, value: unknown, form: string) {
    if (!isRight) this.faults.push(`${place} is ${value === undefined ? 'missing' : `malformed, ${JSON.stringify(value)}`}: expected ${form}`)
  }

  /** The texts that a table names; what else stands in the file stays out of the build. */
  read<Key extends string>(part: Settings = {}, forms: Record<Key, Form>, place: string) {
    return Object.fromEntries(Object.entries<Form>(forms).map(([key, [pattern, form]]) => {
      const value = part[key]
      const secret = SECRETS.includes(key) ? `, or the environment variable ${key}` : ''
      this.expect(typeof value === 'string' && pattern.test(value), `${place}.${key}`, secret && value ? '…' : value, form + secret)
      return [key, value]
    })) as Record<Key, string>
  }
}

function buildTime(version: string) {
  const [date, time] = new Date().toISOString().slice(0, 19).split('T') as [string, string]
  return version.startsWith('1.2.') ? (date + time).replace(/\D/g, '') : `${date} ${time}`
}

function readPhone(texts: Texts, phone: Settings): Tenant['phone'] {
  const KITS = (phone.KITS ?? {}) as Record<string, Kit>
  for (const [name, kit] of Object.entries(KITS)) {
    const { package: source, only, settings = {}, schemes, entitlements, ...others } = { ...kit }
    const place = `phone.KITS.${name}`
    texts.expect(KIT_NAMES.includes(name as KitName), 'phone.KITS', name, `one of ${KIT_NAMES.join(', ')}`)
    texts.expect(source in app.optionalDependencies, `${place}.package`, source, 'one of the `optionalDependencies` in package.json')
    texts.expect([undefined, 'android', 'ios'].includes(only), `${place}.only`, only, '"android" or "ios"')
    texts.expect(Object.values(settings).every(value => typeof value === 'string'), `${place}.settings`, settings, 'texts alone')
    texts.expect(!Object.keys(others).length, place, others, 'package, only, settings, schemes and entitlements alone')
  }
  return { ...texts.read(phone, PHONE, 'phone'), KITS }
}

export function checkTenant(input: unknown, env: Record<string, string | undefined> = {}): Tenant {
  const texts = new Texts()
  const file = (input ?? {}) as { profile?: Settings, deployment?: Settings, phone?: Settings, tabBar?: TabItem[] }
  const own = texts.read({ BUILD: buildTime(String(file.profile?.SOURCE_VERSION)), ...file.profile }, PROFILE, 'profile')
  const profile = { ...own, ...derive(own) } as Tenant['profile']
  // A file may state it all the same, but nothing else.
  if (!texts.faults.length) for (const [key, value] of Object.entries(derive(own))) {
    const stated = file.profile![key] ?? value
    texts.expect(stated === value, `profile.${key}`, stated, `"${value}", or nothing`)
  }

  const settings: Settings = { ...OPTIONS, ...file.deployment }
  for (const key of SECRETS) settings[key] = env[key] || settings[key]
  for (const [key, usual] of Object.entries(OPTIONS))
    texts.expect(typeof settings[key] === typeof usual, `deployment.${key}`, settings[key], `a value such as ${JSON.stringify(usual)}`)
  const isListed = (list: string) => [settings[list] ?? []].flat().map(String).includes(profile.PACK_OEM_ID)
  const deployment = {
    ...texts.read(settings, DEPLOYMENT, 'deployment'),
    ...Object.fromEntries(Object.keys(OPTIONS).map(key => [key, settings[key]])) as typeof OPTIONS,
    ...Object.fromEntries(Object.entries(SWITCHES).map(([name, list]) => [name, isListed(list)])) as Record<keyof typeof SWITCHES, boolean>,
  }

  const tabBar = [file.tabBar ?? []].flat()
  texts.expect(tabBar.length, 'tabBar', file.tabBar, 'a list of tabs, each with path, text and icon')
  tabBar.forEach((tab, index) => texts.read({ activeIcon: 'M0 0', ...tab }, TAB, `tabBar[${index}]`))
  const pages = profile.PACK_TABBARID?.split(',').length
  texts.expect(!tabBar.length || pages === tabBar.length, 'profile.PACK_TABBARID', profile.PACK_TABBARID, `one page id for each of the ${tabBar.length} tabs`)

  const phone = file.phone && readPhone(texts, file.phone)
  if (texts.faults.length) throw new Error(texts.faults.join('\n'))
  return { profile, tabBar, deployment, ...phone && { phone } }
}

/** Reads a tenant by its name in this folder or by the path of its file. `ORIGIN` says where a build is served from that can't see it. */
export function readTenant(name: string): Tenant {
  const own = fileURLToPath(new URL(`./${name}.json`, import.meta.url))
  const path = existsSync(own) ? own : name
  if (!existsSync(path)) throw new Error(`There is no tenant "${name}": give a name under tenants/ or the path of a tenant file`)
  try {
    const tenant = checkTenant(JSON.parse(readFileSync(path, 'utf8')), process.env)
    if (tenant.phone) {
      const icon = tenant.phone.ICON = resolve(dirname(path), tenant.phone.ICON)
      if (!existsSync(icon) || !/^\x89PNG|<svg/.test(readFileSync(icon, 'latin1'))) throw new Error(`phone.ICON names no SVG or PNG picture: ${icon}`)
    }
    const { ORIGIN } = process.env
    return ORIGIN ? JSON.parse(JSON.stringify(tenant).replaceAll('{origin}', ORIGIN)) : tenant
  } catch (error) {
    throw new Error(`${path}:\n${(error as Error).message}`)
  }
}

/** Ends a command, of which nothing but this is to be read. */
export function stop(reason: string): never {
  console.error(`\n${reason}\n`)
  process.exit(1)
}

/** The tenant that a command works for. What is wrong with their file ends it. */
export function readOwnTenant(): Tenant {
  try {
    return readTenant(process.env.TENANT ?? 'demo')
  } catch (error) {
    stop((error as Error).message)
  }
}
