import { execFileSync, spawnSync } from 'node:child_process'
import { accessSync, constants, existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

/** The first has no windows to draw, and takes half the time. */
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome']

function onPath(name: string) {
  return (process.env.PATH ?? '')
    .split(delimiter)
    .map(folder => join(folder, name))
    .find(file => {
      try {
        accessSync(file, constants.X_OK)
        return true
      } catch {
        return false
      }
    })
}

const find = () => process.env.CHROMIUM || names.map(onPath).find(Boolean)

/** Only Linux can tell. */
function lacksFont() {
  const { error, stdout } = spawnSync('fc-list', [':lang=zh'])
  return !error && !stdout.length
}

/** The browser of the checks. Where it or a Chinese font is missing, root on Debian gets both installed. */
export function chromium(): string {
  if (!find() || lacksFont()) {
    const mayInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')
    if (!mayInstall)
      throw new Error(
        'Install Chromium, best its headless shell (or set CHROMIUM to its path) and a Chinese font such as Noto Sans CJK.',
      )
    for (const call of [['update'], ['install', '-y', 'chromium-headless-shell', 'fonts-noto-cjk']]) {
      execFileSync('apt-get', call, { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } })
    }
  }
  return find()!
}

/**
 * The first two keep popups of the address bar ready in every window: three seconds of work for each phone of a check.
 * The others are what matters here of playwright's own list, which gives way to this one.
 */
const WITHOUT = `
  WebUIOmniboxPopup WebUIOmniboxAimPopup
  PaintHolding HttpsUpgrades DestroyProfileOnBrowserClose MediaRouter OptimizationHints NetworkTimeServiceQuerying
  AimEnabled PreconnectToSearch`

/** For playwright's `launch`. */
export const launching = () => ({
  executablePath: chromium(),
  args: [`--disable-features=${WITHOUT.trim().split(/\s+/)}`],
})
