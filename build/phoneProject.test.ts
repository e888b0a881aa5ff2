import { execFileSync } from 'node:child_process'
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { dependencies } from '../package.json'
import { settleAndroid, settleIos, versionCode } from './phoneProject'

const plugins = Object.keys(dependencies).filter(name => existsSync(`node_modules/${name}/android/build.gradle`))

/** A project as the tool makes it, settled by an earlier version of the app and now by this one. */
function projectOf(template: string, settle: (project: string, version: string) => void) {
  const project = mkdtempSync(join(tmpdir(), 'phone-'))
  onTestFinished(() => rmSync(project, { recursive: true }))
  execFileSync('tar', ['-xzf', `node_modules/@capacitor/cli/assets/${template}-template.tar.gz`, '-C', project])
  settle(project, '2.0.31')
  settle(project, '2.1.0')
  return (file: string) => readFileSync(join(project, file), 'utf8')
}

test('a later version counts as more, so that a forced update ends with its installation', () => {
  const codes = ['1.9.12', '2.0.31', '2.1.0', '2.10.0', '3.0.0'].map(versionCode)
  expect(codes).toEqual([10912, 20031, 20100, 21000, 30000])
})

test('Android takes the app, asks for what it uses and backs nothing up', () => {
  const read = projectOf('android', settleAndroid)
  expect(read('app/build.gradle')).toMatch(/versionCode 20100\s+versionName "2\.1\.0"/)
  const manifest = read('app/src/main/AndroidManifest.xml')
  expect(manifest).toContain('allowBackup="false"')
  expect(manifest.match(/adjustResize|@xml\/stays_here|VIDEO_CAPTURE/g)).toHaveLength(3)
  expect([...manifest.matchAll(/permission\.(\w+)/g)].map(([, right]) => right)).toEqual([
    'INTERNET',
    'CAMERA',
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'READ_EXTERNAL_STORAGE',
    'WRITE_EXTERNAL_STORAGE',
    'REQUEST_INSTALL_PACKAGES',
  ])
  expect(read('app/src/main/res/values/styles.xml').match(/OptOutEdgeToEdge/g)).toHaveLength(1)
  const lowest = Number(/minSdkVersion = (\d+)/.exec(read('variables.gradle'))![1])
  for (const plugin of plugins) {
    const asked = /minSdkVersion .*?(\d+)$/m.exec(readFileSync(`node_modules/${plugin}/android/build.gradle`, 'utf8'))
    expect(lowest, plugin).toBeGreaterThanOrEqual(Number(asked![1]))
  }
})

test('iPhones get every plugin, the version and the privacy manifest', () => {
  const read = projectOf('ios-pods', settleIos)
  for (const plugin of plugins) expect(readdirSync(`node_modules/${plugin}`).join(), plugin).toContain('.podspec')
  const project = read('App/App.xcodeproj/project.pbxproj')
  expect(project.match(/MARKETING_VERSION = 2\.1\.0;|CURRENT_PROJECT_VERSION = 20100;/g)).toHaveLength(4)
  // as a file, in its folder, to be built, among what is copied into the app
  expect(project.match(/^.*PrivacyInfo\.xcprivacy.*$/gm)).toHaveLength(4)
  expect(read('App/App/PrivacyInfo.xcprivacy')).toContain('NSPrivacyAccessedAPITypes')
  expect(read('App/App/Info.plist').match(/NSMicrophoneUsageDescription/g)).toHaveLength(1)
})
