import { execSync } from 'node:child_process'
import { writeFileSync } from 'node:fs'
import path from 'node:path'
import app from '../package.json' with { type: 'json' }
import type { Tenant } from '../tenants/keys.ts'
import { finishAndroid } from './android.ts'
import { finishIos } from './ios.ts'

/** Capacitor's tool is only needed here, and wants a newer Node than the rest. */
const NODE = Number(process.versions.node.split('.')[0]) < 22 ? ['--package=node@22'] : []
const CAPACITOR = `--package=@capacitor/cli@${app.devDependencies['@capacitor/android'].slice(1)}`

/** Adds a platform, and tells what Capacitor says of it. */
function capacitor(folder: string, platform: string) {
  try {
    return execSync(['npm exec --yes --prefer-offline', ...NODE, CAPACITOR, '-- cap add', platform].join(' '), { cwd: folder, stdio: 'pipe', encoding: 'utf8' })
  } catch (error) {
    const { stdout, stderr } = error as { stdout: string, stderr: string }
    throw new Error(`Capacitor could not add ${platform}:\n${stdout}${stderr}`)
  }
}

/** What Capacitor can't take in it leaves out, and goes on. */
function expectAll(kits: string[], platform: string, said: string) {
  const missing = kits.find(name => !said.includes(` ${name}@`) || said.includes(` ${name} does not have a Package.swift`))
  if (missing) throw new Error(`phone.KITS: ${missing} can't go into the project for ${platform}. A plugin has a part "capacitor" in its package.json, and for iPhones a Package.swift; "only" keeps it to the other kind of phone.`)
}

/** Takes the number off the app's icon. On Android it would look through the phone's apps as it is loaded, which is before the shopper has agreed. */
const FOR_IPHONES = '@capawesome/capacitor-badge'

const settings = ({ phone, profile }: Required<Tenant>) => ({
  appId: phone.APP_ID,
  appName: profile.NAME,
  webDir: 'www',
  // A page that came by https would get no pictures by http.
  server: { androidScheme: new URL(profile.API_HOST).protocol.slice(0, -1) },
  plugins: {
    // The gateway answers apps, which browsers' rules about foreign hosts don't bind.
    CapacitorHttp: { enabled: true },
    SystemBars: { style: 'LIGHT', insetsHandling: 'native', initialViewportFitValueHint: 'cover' },
    // The app takes the picture away itself; this is for the day that it can't.
    SplashScreen: { launchShowDuration: 6000, backgroundColor: phone.GROUND, androidScaleType: 'CENTER_CROP' },
    Badge: { persist: false, autoClear: true },
    ...Object.fromEntries(Object.entries(phone.KITS).map(([name, { settings }]) => [name, settings ?? {}])),
  },
})

/** The tenant with the kits that they have on one kind of phone. */
function onPlatform(platform: string, tenant: Required<Tenant>): Required<Tenant> {
  const kits = Object.entries(tenant.phone.KITS).filter(([, { only = platform }]) => only === platform)
  return { ...tenant, phone: { ...tenant.phone, KITS: Object.fromEntries(kits) } }
}

/** Makes `android` and `ios` in a folder whose `www` holds the tenant's build. */
export async function makeProjects(folder: string, tenant: Required<Tenant>) {
  const write = (name: string, content: object) => writeFileSync(path.join(folder, name), JSON.stringify(content, undefined, 2))
  for (const [platform, finish] of [['android', finishAndroid], ['ios', finishIos]] as const) {
    const own = onPlatform(platform, tenant)
    const common = Object.keys(app.dependencies).filter(name => platform === 'ios' || name !== FOR_IPHONES)
    const kits = Object.values(own.phone.KITS).map(kit => kit.package)
    write('package.json', { name: 'phone', private: true, dependencies: Object.fromEntries([...common, ...kits].map(name => [name, '*'])) })
    write('capacitor.config.json', settings(own))
    expectAll(kits, platform, capacitor(folder, platform))
    await finish(path.join(folder, platform), own)
  }
}
