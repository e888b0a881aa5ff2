import { execFileSync } from 'node:child_process'
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { chromium } from 'playwright-core'
import { version } from '../package.json'
import { chromium as browserPath } from './chromium'
import { settleAndroid, settleIos } from './phoneProject'

/** `npm run android` and `npm run ios`: makes the phone's project where there is none, and puts the built app into it. */
const platform = process.argv[2] as 'android' | 'ios'
const run = (command: string, ...rest: string[]) =>
  execFileSync(`node_modules/.bin/${command}`, rest, { stdio: 'inherit' })

/** Draws our own picture over each one of the template, in its size. */
async function pictures(folder: string) {
  const icon = readFileSync('public/icon.svg', 'utf8')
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
}

// before anything is made: the next run would take a project without our pictures for a finished one
const browser = await chromium.launch({ executablePath: browserPath() })
run('vite', 'build')
if (!existsSync(platform)) {
  run('cap', 'add', platform)
  await pictures(platform === 'android' ? 'android/app/src/main/res' : 'ios/App/App/Assets.xcassets')
}
const settle = platform === 'android' ? settleAndroid : settleIos
settle(platform, version)
run('cap', 'sync', platform)
await browser.close()
