import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import type { Tenant } from '../tenants/keys.ts'
import { edit } from './edit.ts'
import { drawPictures } from './pictures.ts'

/** Apps that this one looks for or opens. Android tells only of those that are named. */
const APPS = ['com.tencent.mm', 'com.tencent.mobileqq', 'com.eg.android.AlipayGphone', 'com.unionpay']
const SCHEMES = ['weixin', 'mqq', 'alipays', 'baidumap', 'androidamap', 'market', 'tel', 'https']

const PERMISSIONS = ['CAMERA', 'ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'REQUEST_INSTALL_PACKAGES']

const linkFilter = (link: string) => `
            <intent-filter>
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="${link.split('://')[0]}" android:host="${link.split(/:?\/+/)[1]}" />
            </intent-filter>`

/** Without these the app finds no camera. */
const CAMERAS = ['IMAGE_CAPTURE', 'VIDEO_CAPTURE'].map(action => `
        <intent>
            <action android:name="android.media.action.${action}" />
        </intent>`).join('')

const query = (scheme: string) => `
        <intent>
            <action android:name="android.intent.action.VIEW" />
            <data android:scheme="${scheme}" />
        </intent>`

/** Where an app keeps what it knows. */
const PLACES = ['root', 'file', 'database', 'sharedpref', 'external']

/** WeChat answers to activities of these names, in the package of the app. */
const WECHAT = ['WXEntryActivity', 'WXPayEntryActivity']
const weChatActivity = (name: string) => `
        <activity
            android:name=".wxapi.${name}"
            android:exported="true"
            android:launchMode="singleTask"
            android:taskAffinity="\${applicationId}"
            android:theme="@android:style/Theme.Translucent.NoTitleBar" />`

/** Each part of a version has two digits in the number by which Android knows newer from older. */
const versionCode = (version: string) => version.split('.').reduce((code, part) => code * 100 + Number(part), 0)

/** Vendors' plugins have the tenant's keys in their manifests by name. */
const placeholders = (kits: Required<Tenant>['phone']['KITS']) => Object.values(kits)
  .flatMap(({ settings = {} }) => Object.entries(settings))
  .map(([name, value]) => `\n        manifestPlaceholders.put('${name}', '${value.replace(/['\\]/g, '\\$&')}')`).join('')

export async function finishAndroid(folder: string, { phone, profile, deployment }: Required<Tenant>) {
  const app = path.join(folder, 'app')
  const main = path.join(app, 'src/main')
  const weChat = phone.KITS.CapacitorWechat ? WECHAT : []

  edit(path.join(main, 'AndroidManifest.xml'), [
    [/(<\/intent-filter>)(\s*<\/activity>)/, `$1${[deployment.GOODS_LINK, deployment.PAYMENT_RETURN_LINK].map(linkFilter).join('')}$2`],
    ['\n    </application>', `${weChat.map(weChatActivity).join('')}\n    </application>`],
    // Another phone gets neither the login nor the id of this one. From Android 12 on makers may copy apps all the same, unless the rules forbid it.
    ['android:allowBackup="true"', `android:allowBackup="false"\n        android:dataExtractionRules="@xml/data_extraction_rules"\n        android:usesCleartextTraffic="${profile.API_HOST.startsWith('http:')}"`],
    ['\n</manifest>', `${PERMISSIONS.map(name => `\n    <uses-permission android:name="android.permission.${name}" />`).join('')}
    <uses-feature android:name="android.hardware.camera" android:required="false" />

    <queries>${APPS.map(name => `\n        <package android:name="${name}" />`).join('')}${SCHEMES.map(query).join('')}${CAMERAS}
    </queries>
</manifest>`],
  ])
  for (const name of weChat) {
    const java = path.join(main, 'java', ...phone.APP_ID.split('.'), 'wxapi')
    mkdirSync(java, { recursive: true })
    writeFileSync(path.join(java, `${name}.java`), `package ${phone.APP_ID}.wxapi;

import ee.forgr.plugin.capacitor_wechat.WechatResponseActivity;

public class ${name} extends WechatResponseActivity {}
`)
  }

  writeFileSync(path.join(main, 'res/xml/data_extraction_rules.xml'), `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>${['cloud-backup', 'device-transfer'].map(way => `
    <${way}>${PLACES.map(place => `\n        <exclude domain="${place}" path="." />`).join('')}
    </${way}>`).join('')}
</data-extraction-rules>
`)

  // The scanner and the web view for web pages ask for Android 8.
  edit(path.join(folder, 'variables.gradle'), [['minSdkVersion = 24', 'minSdkVersion = 26']])
  edit(path.join(app, 'build.gradle'), [
    ['versionCode 1', `versionCode ${versionCode(phone.VERSION)}`],
    ['versionName "1.0"', `versionName "${phone.VERSION}"${placeholders(phone.KITS)}`],
  ])
  edit(path.join(main, 'res/values/ic_launcher_background.xml'), [['#FFFFFF', phone.GROUND]])
  // The app has one look, by day and by night.
  edit(path.join(main, 'res/values/styles.xml'), [
    ['Theme.AppCompat.DayNight', 'Theme.AppCompat.Light'],
    ['<item name="android:background">@drawable/splash</item>', `<item name="windowSplashScreenBackground">@color/ic_launcher_background</item>
        <item name="windowSplashScreenAnimatedIcon">@mipmap/ic_launcher_foreground</item>
        <item name="postSplashScreenTheme">@style/AppTheme.NoActionBar</item>`],
  ])
  await drawPictures(path.join(main, 'res'), phone)
  // Examples that nothing uses.
  for (const example of ['src/test', 'src/androidTest', 'src/main/res/drawable/ic_launcher_background.xml', 'src/main/res/drawable-v24'])
    rmSync(path.join(app, example), { recursive: true })
}
