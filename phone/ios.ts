import { writeFileSync } from 'node:fs'
import path from 'node:path'
import type { Tenant } from '../tenants/read.ts'
import { edit } from './edit.ts'
import { drawPictures } from './pictures.ts'

/** Schemes of apps that this one looks for or opens. iPhones tell only of those that are named. */
const APPS = ['weixin', 'weixinULAPI', 'weixinURLParamsAPI', 'mqq', 'alipay', 'alipays', 'uppaysdk', 'uppaywallet', 'baidumap', 'iosamap']

/** Why the app asks, as the shopper reads it. */
const REASONS = {
  NSCameraUsageDescription: '用于扫描商品条码和二维码，以及拍摄评价、售后所需的照片和视频',
  NSMicrophoneUsageDescription: '用于拍摄视频时录制声音',
  NSPhotoLibraryUsageDescription: '用于选择头像，以及评价、售后所需的照片和视频',
  NSPhotoLibraryAddUsageDescription: '用于保存海报和二维码到相册',
  NSLocationWhenInUseUsageDescription: '用于查找您附近的门店',
}

type Plist = string | boolean | Plist[] | { [key: string]: Plist }

const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;')

function plist(value: Plist): string {
  if (typeof value === 'string') return `<string>${escaped(value)}</string>`
  if (typeof value === 'boolean') return value ? '<true/>' : '<false/>'
  if (Array.isArray(value)) return `<array>\n${value.map(plist).join('\n')}\n</array>`
  return `<dict>\n${entries(value)}\n</dict>`
}

const entries = (values: { [key: string]: Plist }) => Object.entries(values).map(([key, value]) => `<key>${key}</key>\n${plist(value)}`).join('\n')

const HEAD = `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">`

export async function finishIos(folder: string, { phone, profile, deployment }: Required<Tenant>) {
  const app = path.join(folder, 'App/App')
  const scheme = (link: string) => link.split('://')[0]!
  const schemes = [...new Set([scheme(deployment.GOODS_LINK), scheme(deployment.PAYMENT_RETURN_LINK), profile.UNION_CLOUD_PAY_SCHEME, profile.WX_KEY])]

  edit(path.join(app, 'Info.plist'), [
    ['<string>en</string>', '<string>zh_CN</string>'],
    ['</dict>\n</plist>', `${entries({
      CFBundleURLTypes: schemes.map(name => ({ CFBundleTypeRole: 'Editor', CFBundleURLName: name, CFBundleURLSchemes: [name] })),
      LSApplicationQueriesSchemes: APPS,
      ...REASONS,
      ...profile.API_HOST.startsWith('http:') && { NSAppTransportSecurity: { NSAllowsLocalNetworking: true } },
      // The app has one look, by day and by night.
      UIUserInterfaceStyle: 'Light',
      // It ciphers nothing but its connections, which the store needn't be told of.
      ITSAppUsesNonExemptEncryption: false,
    })}\n</dict>\n</plist>`],
  ])
  writeFileSync(path.join(app, 'App.entitlements'), `${HEAD}
<plist version="1.0">
${plist({ 'com.apple.developer.associated-domains': [`applinks:${new URL(profile.UNIVERSAL_LINK).host}`] })}
</plist>
`)
  edit(path.join(folder, 'App/App.xcodeproj/project.pbxproj'), [
    ['INFOPLIST_FILE = App/Info.plist;', 'CODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n\t\t\t\tINFOPLIST_FILE = App/Info.plist;'],
    ['MARKETING_VERSION = 1.0;', `MARKETING_VERSION = ${phone.VERSION};`],
    ['CURRENT_PROJECT_VERSION = 1;', `CURRENT_PROJECT_VERSION = ${phone.VERSION};`],
    ['IPHONEOS_DEPLOYMENT_TARGET = 15.0;', 'IPHONEOS_DEPLOYMENT_TARGET = 15.4;'],
  ])
  // WeChat leads back by the universal link; its plugin listens for this.
  edit(path.join(app, 'SceneDelegate.swift'), [[/(continue userActivity: NSUserActivity\) \{\n)/, `$1        NotificationCenter.default.post(name: Notification.Name("capacitorContinueUserActivity"), object: ["userActivity": userActivity])\n`]])
  await drawPictures(path.join(app, 'Assets.xcassets'), phone)
}
