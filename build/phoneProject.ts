import { copyFileSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** What the phones' projects need beyond the template that they are made from. Each can be settled any number of times. */

/** The highest that a plugin asks for. */
const LOWEST_ANDROID = 26
/** The lowest whose web view the app runs in. */
const LOWEST_IOS = '15.0'

const androidRights = [
  { name: 'CAMERA' },
  { name: 'ACCESS_COARSE_LOCATION' },
  { name: 'ACCESS_FINE_LOCATION', until: 30 },
  // to keep a download, which later ones allow without
  { name: 'READ_EXTERNAL_STORAGE', until: 29 },
  { name: 'WRITE_EXTERNAL_STORAGE', until: 29 },
  { name: 'REQUEST_INSTALL_PACKAGES' },
]

const iosReasons = {
  NSCameraUsageDescription: '用于拍摄照片、视频和扫码',
  NSMicrophoneUsageDescription: '用于录制视频的声音',
  NSPhotoLibraryUsageDescription: '用于选择要上传的图片和视频',
  NSPhotoLibraryAddUsageDescription: '用于把图片保存到相册',
  NSLocationWhenInUseUsageDescription: '用于按距离显示门店',
}

/** Grows with each version: 2.0.31 counts as 20031. */
export function versionCode(version: string) {
  const [major = 0, minor = 0, patch = 0] = version.split('.').map(Number)
  return major * 10_000 + minor * 100 + patch
}

function edit(file: string, change: (text: string) => string) {
  writeFileSync(file, change(readFileSync(file, 'utf8')))
}

/** Adds the lines that a text lacks before its last `end`. */
function add(text: string, end: string, lines: string[]) {
  const missing = lines.filter(line => !text.includes(line))
  const at = text.lastIndexOf(end)
  return text.slice(0, at) + missing.map(line => `    ${line}\n`).join('') + text.slice(at)
}

export function settleAndroid(project: string, version: string) {
  const main = join(project, 'app/src/main')
  edit(join(project, 'variables.gradle'), text =>
    text.replace(/minSdkVersion = \d+/, `minSdkVersion = ${LOWEST_ANDROID}`),
  )
  edit(join(project, 'app/build.gradle'), text =>
    text
      .replace(/versionCode \d+/, `versionCode ${versionCode(version)}`)
      .replace(/versionName ".*"/, `versionName "${version}"`),
  )
  copyFileSync('build/phone/stays_here.xml', join(main, 'res/xml/stays_here.xml'))
  edit(join(main, 'AndroidManifest.xml'), text =>
    add(
      text
        .replace(
          'android:allowBackup="true"',
          'android:allowBackup="false"\n        android:dataExtractionRules="@xml/stays_here"',
        )
        // the page takes the room that the keyboard leaves
        .replace(
          /(?<!adjustResize"\s+)android:name="\.MainActivity"/,
          'android:windowSoftInputMode="adjustResize"\n            $&',
        ),
      '</manifest>',
      [
        // else the phone hides its camera app from us, and offers files where a video is to be recorded
        '<queries><intent><action android:name="android.media.action.VIDEO_CAPTURE" /></intent></queries>',
        ...androidRights.map(
          ({ name, until }) =>
            `<uses-permission android:name="android.permission.${name}"${until ? ` android:maxSdkVersion="${until}"` : ''} />`,
        ),
      ],
    ),
  )
  // from Android 15 on the page would lie under the phone's bars, and the keyboard over the page
  const ownRoom = '<item name="android:windowOptOutEdgeToEdgeEnforcement" tools:targetApi="35">true</item>'
  edit(join(main, 'res/values/styles.xml'), text =>
    text.includes(ownRoom)
      ? text
      : text
          .replace('<resources>', '<resources xmlns:tools="http://schemas.android.com/tools">')
          .replace(/<style name="AppTheme\.NoActionBar" .*/, `$&\n        ${ownRoom}`),
  )
}

export function settleIos(project: string, version: string) {
  const app = join(project, 'App')
  const privacy = 'PrivacyInfo.xcprivacy'
  copyFileSync(`build/phone/${privacy}`, join(app, 'App', privacy))
  edit(join(app, 'App/Info.plist'), text =>
    add(
      text,
      '</dict>',
      Object.entries(iosReasons).map(([key, why]) => `<key>${key}</key><string>${why}</string>`),
    ),
  )
  edit(join(app, 'Podfile'), text => text.replace(/platform :ios, '.*'/, `platform :ios, '${LOWEST_IOS}'`))
  edit(join(app, 'App.xcodeproj/project.pbxproj'), text => {
    const settled = text
      .replace(/MARKETING_VERSION = .*;/g, `MARKETING_VERSION = ${version};`)
      .replace(/CURRENT_PROJECT_VERSION = .*;/g, `CURRENT_PROJECT_VERSION = ${versionCode(version)};`)
      .replace(/IPHONEOS_DEPLOYMENT_TARGET = .*;/g, `IPHONEOS_DEPLOYMENT_TARGET = ${LOWEST_IOS};`)
    if (settled.includes(privacy)) return settled
    // it goes into the app wherever the template's own settings do, under ids of its own
    return settled.replace(/^.*capacitor\.config\.json.*\n/gm, line => {
      const own = line.replaceAll('capacitor.config.json', privacy).replaceAll('50379B2', '50379B3')
      return line + own.replace('text.json', 'text.xml')
    })
  })
}
