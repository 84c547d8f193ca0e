/*
 * Turns the bare iOS project that Capacitor has made into the tenant's own. It fills in the
 * property list, writes the entitlements and the privacy manifest, enters these in the Xcode
 * project, adds Swift code that passes system events on to plugins, and has the pictures drawn.
 * Most of this goes through edit(), which looks for known pieces of text and throws when one is
 * missing, so a changed template stops the work.
 */
import { writeFileSync } from 'node:fs'
import path from 'node:path'
import { REASONS } from '../src/platform/reasons.ts'
import type { Tenant } from '../tenants/keys.ts'
import { edit } from './edit.ts'
import { drawPictures } from './pictures.ts'
import { entries, plistFile } from './plist.ts'
import { PRIVACY } from './privacy.ts'

/** Schemes of apps that this one looks for or opens. iPhones tell only of those that are named. */
const APPS = ['weixin', 'weixinULAPI', 'weixinURLParamsAPI', 'mqq', 'alipay', 'alipays', 'uppaysdk', 'uppaywallet', 'baidumap', 'iosamap']

/** Shown with the phone's question. */
const QUESTIONS = {
  NSCameraUsageDescription: REASONS.camera,
  NSMicrophoneUsageDescription: REASONS.microphone,
  NSPhotoLibraryUsageDescription: REASONS.album,
  NSPhotoLibraryAddUsageDescription: REASONS.saving,
  NSLocationWhenInUseUsageDescription: REASONS.location,
}

/**
 * The file itself goes by this number, its entry among the resources by the next one. The two must
 * differ from each other and from the numbers already in the project.
 */
const privacyFile = 'A1B2C3D4E5F60718293A4B5C /* PrivacyInfo.xcprivacy */'
const inResources = 'A1B2C3D4E5F60718293A4B5D /* PrivacyInfo.xcprivacy in Resources */'

/** Hands the phone's answer to the plugin that asked where messages can be sent to. */
const PUSH_ANSWERS = `
    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: deviceToken)
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }
}
`

/**
 * Needs a freshly added project: a second run on the same folder throws at the first edit, whose
 * "en" has by then become "zh_CN".
 */
export async function finishIos(folder: string, { phone, profile, deployment }: Required<Tenant>) {
  const app = path.join(folder, 'App/App')
  const scheme = (link: string) => link.split('://')[0]!
  const kits = Object.values(phone.KITS)
  // A set, because both links may share a scheme, which should then be registered once. Kits
  // without schemes add nothing.
  const schemes = new Set([
    scheme(deployment.GOODS_LINK), scheme(deployment.PAYMENT_RETURN_LINK), profile.UNION_CLOUD_PAY_SCHEME, profile.WX_KEY,
    ...kits.flatMap(({ schemes = [] }) => schemes),
  ])

  // The new entries go in just before the closing tags. With an https host the `&&` yields false,
  // and spreading that adds no key.
  edit(path.join(app, 'Info.plist'), [
    ['<string>en</string>', '<string>zh_CN</string>'],
    ['</dict>\n</plist>', `${entries({
      CFBundleURLTypes: [...schemes].map(name => ({ CFBundleTypeRole: 'Editor', CFBundleURLName: name, CFBundleURLSchemes: [name] })),
      LSApplicationQueriesSchemes: APPS,
      ...QUESTIONS,
      ...profile.API_HOST.startsWith('http:') && { NSAppTransportSecurity: { NSAllowsLocalNetworking: true } },
      // The app has one look, by day and by night.
      UIUserInterfaceStyle: 'Light',
      // It ciphers nothing but its connections, which the store needn't be told of.
      ITSAppUsesNonExemptEncryption: false,
    })}\n</dict>\n</plist>`],
  ])
  // Kits' entitlements are laid over the first object: a kit that names the same key replaces its
  // value, lists included, and among kits the last one wins. Of the universal link only the host
  // is used.
  writeFileSync(path.join(app, 'App.entitlements'), plistFile(Object.assign(
    { 'com.apple.developer.associated-domains': [`applinks:${new URL(profile.UNIVERSAL_LINK).host}`] },
    ...kits.map(({ entitlements }) => entitlements),
  )))
  writeFileSync(path.join(app, 'PrivacyInfo.xcprivacy'), plistFile(PRIVACY))
  // Texts are replaced wherever they occur, so a setting changes in each build configuration that
  // has it. The two patterns change their first match only; their trailing comma picks the entry
  // in a list, after which the new file is put, and not the file's definition.
  edit(path.join(folder, 'App/App.xcodeproj/project.pbxproj'), [
    // The project finds its files by numbers like these.
    ['/* End PBXBuildFile section */', `\t\t${inResources} = {isa = PBXBuildFile; fileRef = ${privacyFile}; };\n/* End PBXBuildFile section */`],
    ['/* End PBXFileReference section */', `\t\t${privacyFile} = {isa = PBXFileReference; lastKnownFileType = text.xml; path = PrivacyInfo.xcprivacy; sourceTree = "<group>"; };\n/* End PBXFileReference section */`],
    [/(\w{24} \/\* Info\.plist \*\/,)/, `$1\n\t\t\t\t${privacyFile},`],
    [/(\w{24} \/\* Assets\.xcassets in Resources \*\/,)/, `$1\n\t\t\t\t${inResources},`],
    ['INFOPLIST_FILE = App/Info.plist;', 'CODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n\t\t\t\tINFOPLIST_FILE = App/Info.plist;'],
    ['MARKETING_VERSION = 1.0;', `MARKETING_VERSION = ${phone.VERSION};`],
    ['CURRENT_PROJECT_VERSION = 1;', `CURRENT_PROJECT_VERSION = ${phone.VERSION};`],
    ['IPHONEOS_DEPLOYMENT_TARGET = 15.0;', 'IPHONEOS_DEPLOYMENT_TARGET = 15.4;'],
  ])
  // WeChat leads back by the universal link; its plugin listens for this.
  edit(path.join(app, 'SceneDelegate.swift'), [[/(continue userActivity: NSUserActivity\) \{\n)/, `$1        NotificationCenter.default.post(name: Notification.Name("capacitorContinueUserActivity"), object: ["userActivity": userActivity])\n`]])
  // The pattern takes away the class's closing brace at the end of the file. PUSH_ANSWERS brings
  // its own, so the two methods land inside the class.
  if (phone.KITS.AppPush) edit(path.join(app, 'AppDelegate.swift'), [[/\}\n$/, PUSH_ANSWERS]])
  await drawPictures(path.join(app, 'Assets.xcassets'), phone)
}
