import { execFileSync } from 'node:child_process'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { chromium } from 'playwright-core'
import { chromium as browserPath } from './chromium'

/** `npm run android` and `npm run ios`: makes the phone's project where there is none, and puts the built app into it. */
const platform = process.argv[2] as 'android' | 'ios'
const run = (command: string, ...rest: string[]) =>
  execFileSync(`node_modules/.bin/${command}`, rest, { stdio: 'inherit' })

const manifest = 'android/app/src/main/AndroidManifest.xml'
const plist = 'ios/App/App/Info.plist'
const rights = [
  'CAMERA',
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE',
  'REQUEST_INSTALL_PACKAGES',
]
const reasons = {
  NSCameraUsageDescription: '用于拍摄照片、视频和扫码',
  NSPhotoLibraryUsageDescription: '用于选择要上传的图片和视频',
  NSPhotoLibraryAddUsageDescription: '用于把图片保存到相册',
  NSLocationWhenInUseUsageDescription: '用于按距离显示门店',
}

/** Adds the lines that a file lacks before its last `end`. */
function add(file: string, end: string, lines: string[]) {
  const text = readFileSync(file, 'utf8')
  const missing = lines.filter(line => !text.includes(line))
  const at = text.lastIndexOf(end)
  writeFileSync(file, text.slice(0, at) + missing.map(line => `    ${line}\n`).join('') + text.slice(at))
}

/** Draws our own picture over each one of the template, in its size. */
async function pictures(folder: string) {
  const icon = readFileSync('public/icon.svg', 'utf8')
  const browser = await chromium.launch({ executablePath: browserPath() })
  const page = await browser.newPage()
  for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    if (!/(ic_launcher\w*|AppIcon[^/]*|splash[^/]*)\.png$/.test(name)) continue
    const file = join(folder, name)
    const head = readFileSync(file)
    const [width, height] = [head.readUInt32BE(16), head.readUInt32BE(20)]
    // a start picture shows the icon in its middle; Android cuts the edges off a foreground
    const share = /splash/.test(name) ? 0.25 : /foreground/.test(name) ? 0.6 : 1
    const side = Math.min(width, height) * share
    // iPhones round the corners themselves and want none transparent
    const ground = /splash/.test(name) ? '#fff' : /AppIcon/.test(name) ? '#3b9bf9' : 'none'
    await page.setViewportSize({ width, height })
    await page.setContent(
      `<style>body{margin:0;height:100vh;display:grid;place-items:center;background:${ground}}svg{width:${side}px;height:${side}px}</style>${icon}`,
    )
    await page.screenshot({ path: file, omitBackground: true })
  }
  await browser.close()
}

run('vite', 'build')
if (!existsSync(platform)) {
  try {
    run('cap', 'add', platform, ...(platform === 'ios' ? ['--packagemanager', 'SPM'] : []))
  } catch (error) {
    // the project stands by then, but the tool still looks for one of the older kind; `sync` doesn't
    if (!existsSync('ios/App/CapApp-SPM')) throw error
  }
  await pictures(platform === 'android' ? 'android/app/src/main/res' : 'ios/App/App/Assets.xcassets')
}
run('cap', 'sync', platform)
if (platform === 'android') {
  add(
    manifest,
    '</manifest>',
    rights.map(right => `<uses-permission android:name="android.permission.${right}" />`),
  )
} else {
  add(
    plist,
    '</dict>',
    Object.entries(reasons).map(([key, why]) => `<key>${key}</key><string>${why}</string>`),
  )
}
