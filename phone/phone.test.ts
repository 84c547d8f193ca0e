// @vitest-environment node
import { mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import sharp from 'sharp'
import { afterAll, expect, onTestFinished, test } from 'vitest'
import type { Tenant } from '../tenants/keys'
import { readTenant } from '../tenants/read'
import { makeProjects } from './make'

/**
 * Shared by the tests here, and each make() empties it, so two of them must not run at once.
 */
const folder = path.resolve('dist-phone/test')
afterAll(() => rmSync(folder, { recursive: true, force: true }))

/** Both projects around an empty page, as text by the file's name. */
async function make(name: string, KITS: Required<Tenant>['phone']['KITS'] = {}) {
  // Without this, files made for the previous tenant would turn up in the listing below.
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(path.join(folder, 'www'), { recursive: true })
  writeFileSync(path.join(folder, 'www/index.html'), '<html><head></head></html>')
  // As text, the tenant has its `{origin}` replaced at whatever depth it stands. Parsing gives a
  // new object, so setting KITS below leaves what readTenant returned as it was.
  const tenant = JSON.parse(JSON.stringify(readTenant(name)).replaceAll('{origin}', 'https://shop.example')) as Required<Tenant>
  tenant.phone.KITS = KITS
  await makeProjects(folder, tenant)
  const names = ['android', 'ios'].flatMap(platform => readdirSync(path.join(folder, platform), { recursive: true, encoding: 'utf8' }).map(file => `${platform}/${file}`))
  const files = names.filter(file => statSync(path.join(folder, file)).isFile())
  // Latin-1 turns each byte into one character, so pictures survive as strings and two runs can be
  // compared byte for byte. Chinese text has to go through utf8() first.
  return Object.fromEntries(files.map(file => [file, readFileSync(path.join(folder, file), 'latin1')]))
}

const all = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, ...found]) => found.join('://'))
const utf8 = (text: string) => Buffer.from(text, 'latin1').toString()

test.each([
  ['demo', '山野集', 'example.shop.shanye', '#2f6b52'],
  ['demo-classic', '橙意生活', 'example.shop.orange', '#ff8f1e'],
])('the projects of %s hold all of the tenant, and nothing of their templates', async (tenant, name, id, ground) => {
  const files = await make(tenant)

  const manifest = files['android/app/src/main/AndroidManifest.xml']!
  // Compares the whole list, so a link too many fails as well as one missing.
  expect(all(manifest, /<data android:scheme="(.+)" android:host="(.+)"/g)).toEqual(['wexley://product', 'dovrane://index'])
  expect(all(manifest, /<uses-permission android:name="android\.permission\.(\w+)"/g).sort())
    .toEqual(['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'CAMERA', 'INTERNET', 'REQUEST_INSTALL_PACKAGES'])
  expect(manifest).toContain('usesCleartextTraffic="false"')
  expect(manifest).toContain('allowBackup="false"')
  // No kits are given here; the next test expects these activities once WeChat's plugin is in.
  expect(manifest).not.toContain('.wxapi.')
  // It looks through the phone's apps.
  expect(files['android/app/capacitor.build.gradle']).not.toContain('badge')
  expect(files['android/app/build.gradle']).toContain(`applicationId "${id}"`)
  expect(files['android/app/build.gradle']).toMatch(/versionCode 10000\s+versionName "1\.0\.0"/)
  expect(utf8(files['android/app/src/main/res/values/strings.xml']!)).toContain(`<string name="app_name">${name}</string>`)

  const plist = utf8(files['ios/App/App/Info.plist']!)
  expect(plist).toMatch(new RegExp(`<key>CFBundleDisplayName</key>\\s+<string>${name}</string>`))
  expect(all(plist, /<key>CFBundleURLSchemes<\/key>\s+<array>\s+<string>(.+)<\/string>/g)).toEqual(['wexley', 'dovrane', 'unionpaydemo', 'wx0123456789abcdef'])
  expect(all(plist, /<key>NS(\w+)UsageDescription<\/key>\s+<string>用于.+<\/string>/g)).toEqual(['Camera', 'Microphone', 'PhotoLibrary', 'PhotoLibraryAdd', 'LocationWhenInUse'])
  expect(files['ios/App/App/App.entitlements']).toContain('applinks:link.shop.example')
  expect(files['ios/App/CapApp-SPM/Package.swift']).toContain('CapacitorBadge')
  expect(files['ios/App/App/PrivacyInfo.xcprivacy']).toContain('NSPrivacyAccessedAPICategoryFileTimestamp')
  const project = files['ios/App/App.xcodeproj/project.pbxproj']!
  // Xcode copies a file into the app only if a build phase lists it, so the id of its entry is
  // looked up here and sought in the resources phase. `[^}]*` keeps the search within that phase's
  // block.
  const [, number] = /(\w+) \/\* PrivacyInfo\.xcprivacy in Resources \*\/ = /.exec(project)!
  expect(project).toMatch(new RegExp(`PBXResourcesBuildPhase;[^}]*${number}`))
  // The setting recurs in the project; the set folds equal values, so one place left with another
  // id fails.
  expect(new Set(all(project, /PRODUCT_BUNDLE_IDENTIFIER = (.+);/g))).toEqual(new Set([id]))
  expect(new Set(all(project, /MARKETING_VERSION = (.+);/g))).toEqual(new Set(['1.0.0']))

  for (const [file, text] of Object.entries(files)) {
    expect(text, file).not.toMatch(/My App|com\.getcapacitor\.(my)?app/)
    if (!file.endsWith('.png')) continue
    // The corner pixel shows the ground, as the sign sits in the middle: at a share of 0.7 it
    // starts 15 pixels into a picture of 100. ensureAlpha gives opaque pictures a fourth channel
    // too.
    const { data: [red, green, blue, alpha] } = await sharp(path.join(folder, file)).ensureAlpha().extract({ left: 0, top: 0, width: 1, height: 1 }).raw().toBuffer({ resolveWithObject: true })
    // Bytes 2f, 6b and 52 read `#2f6b52`. A clear corner is right only for a foreground, which has
    // no ground, and a round icon, whose circle cuts the corner off.
    if (alpha) expect(`#${Buffer.from([red!, green!, blue!]).toString('hex')}`, file).toBe(ground)
    else expect(file).toMatch(/foreground|round/)
  }
}, 120_000)

test('a package has the plugins of the vendors with whom the tenant has an account, and what these lead back to; made anew it is the same', async () => {
  const kits: Required<Tenant>['phone']['KITS'] = {
    CapacitorWechat: { package: '@capgo/capacitor-wechat' },
    WeixinLogin: { package: '@capgo/capacitor-wechat', only: 'android', schemes: ['login123'] },
    // Any plugin will do for one that the vendor's customers alone have.
    AppPush: { package: '@capgo/capacitor-wechat', settings: { PUSH_KEY: 'it\'s $1' }, schemes: ['push123'], entitlements: { 'aps-environment': 'production' } },
  }
  // The quote in PUSH_KEY would end a Groovy string early, and `$1` would be taken for a group in
  // a replacement text; both must arrive unchanged.
  const files = await make('demo', kits)
  expect(JSON.parse(files['ios/App/App/capacitor.config.json']!).plugins.AppPush).toEqual({ PUSH_KEY: 'it\'s $1' })
  expect(files['android/app/build.gradle']).toContain(`manifestPlaceholders.put('PUSH_KEY', 'it\\'s $1')`)
  expect(files['ios/App/App/Info.plist']).toContain('<string>push123</string>')
  // WeixinLogin is for Android only, so its scheme must stay out of the iPhone's list.
  expect(files['ios/App/App/Info.plist']).not.toContain('login123')
  // `[^]*` also runs across line breaks: the kit's entitlement has to join the associated domains,
  // not replace them.
  expect(files['ios/App/App/App.entitlements']).toMatch(/associated-domains<\/key>[^]*<key>aps-environment<\/key>\s+<string>production/)
  expect(files['ios/App/App/AppDelegate.swift']).toContain('didRegisterForRemoteNotificationsWithDeviceToken')
  expect(files['android/app/capacitor.build.gradle']).toContain('capgo-capacitor-wechat')
  expect(files['ios/App/CapApp-SPM/Package.swift']).toContain('capacitor-wechat')
  // WeChat looks for these classes in `wxapi` below the application id, hence the tenant's own id
  // in path and package.
  for (const activity of ['WXEntryActivity', 'WXPayEntryActivity']) {
    expect(files['android/app/src/main/AndroidManifest.xml']).toContain(`android:name=".wxapi.${activity}"`)
    expect(files[`android/app/src/main/java/example/shop/shanye/wxapi/${activity}.java`]).toContain('package example.shop.shanye.wxapi;')
  }
  // make() starts from an emptied folder, so a time or random id written into any file would show
  // here.
  expect(await make('demo', kits)).toEqual(files)
}, 120_000)

test('a vendor’s plugin that iPhones’ projects can’t take in is named, not left out', async () => {
  // Beside the test folder, where a lookup of packages going upwards finds it and make() doesn't
  // wipe it.
  const modules = path.resolve(folder, '../node_modules')
  // Registered before anything is written, so it runs even if the test fails; afterAll clears only
  // the test folder.
  onTestFinished(() => rmSync(modules, { recursive: true }))
  mkdirSync(path.join(modules, 'our-push'), { recursive: true })
  writeFileSync(path.join(modules, 'our-push/package.json'), '{ "capacitor": { "ios": {} } }')
  await expect(make('demo', { AppPush: { package: 'our-push', only: 'ios' } })).rejects.toThrow('our-push')
}, 120_000)
