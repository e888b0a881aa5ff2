import { spawnSync } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync } from 'node:fs'
import { chromium } from './chromium'

/** `npm test` runs every check; `npm test -- src/pages/login` those that concern one folder, beside other people's runs. */
const folder = process.argv[2]?.replace(/^\.\//, '').replace(/\/$/, '') ?? ''
const out = `.out/${folder.replaceAll('/', '-') || 'all'}`
mkdirSync(`${out}/shots`, { recursive: true })

// what lies outside the pages may concern any of them
const ONLY = folder.startsWith('src/pages') ? folder : ''
const env: NodeJS.ProcessEnv = { ...process.env, OUT_DIR: `${out}/dist`, SHOTS: `${out}/shots`, ONLY }
const vitest = (name: string, ...rest: string[]) => [
  'vitest',
  'run',
  ...rest,
  '--reporter=default',
  '--reporter=json',
  `--outputFile=${out}/${name}.json`,
]
const roads = folder.startsWith('e2e') ? [folder] : folder ? ['e2e/visits.test.ts'] : []

const steps: [name: string, ...command: string[]][] = [
  ['Lint and format', 'biome', 'check', '--error-on-warnings', folder || '.'],
  ['Types', 'vue-tsc', '--noEmit'],
  ['Rules and screens', ...vitest('unit', ...(folder ? [folder, '--passWithNoTests'] : []))],
  ['Build', 'vite', 'build', '--mode', 'check', '--logLevel', 'warn'],
  ['In the browser', ...vitest('browser', '--config', 'e2e/vitest.config.ts', ...roads)],
]

env.CHROMIUM = chromium()
const failed: string[] = []
for (const [name, command, ...rest] of steps) {
  console.log(`\n── ${name}`)
  const { status } = spawnSync(`node_modules/.bin/${command}`, rest, { stdio: 'inherit', env })
  if (status !== 0) failed.push(name)
  if (status !== 0 && name === 'Build') break
}

const counts = ['unit', 'browser']
  .map(name => `${out}/${name}.json`)
  .filter(existsSync)
  .map(file => JSON.parse(readFileSync(file, 'utf8')))
const sum = (key: string) => counts.reduce((total, count) => total + count[key], 0)
if (failed.length) console.log(`\nFailed: ${failed.join(', ')}`)
console.log(`\n${sum('numPassedTests')} passed, ${sum('numFailedTests')} failed`)
process.exit(failed.length ? 1 : 0)
