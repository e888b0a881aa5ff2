import { spawn } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { extname } from 'node:path'
import { chromium } from './chromium'
import { foldersOf, nameOf } from './folders'

/** `npm test` runs every check; `npm test -- src/pages/login` those of one folder or several, beside other people's runs. */
const folder = foldersOf(process.argv)
const folders = folder ? folder.split(' ') : []
const out = `.out/${nameOf(folder) || 'all'}`
mkdirSync(`${out}/shots`, { recursive: true })

// what lies outside the pages may concern any of them, unless some are named beside it
const named = folders.filter(path => path.startsWith('e2e/'))
// a road begins anywhere
const pages = named.length ? [] : folders.filter(path => path.startsWith('src/pages/'))
const ONLY = pages.map(path => path.replace(/\/components\b.*/, '')).join(' ')
const env: NodeJS.ProcessEnv = { ...process.env, OUT_DIR: `${out}/dist`, SHOTS: `${out}/shots`, ONLY }
const vitest = (name: string, ...rest: string[]) => [
  'vitest',
  'run',
  ...rest,
  '--reporter=default',
  '--reporter=json',
  `--outputFile=${out}/${name}.json`,
]
const roads = named.length ? named : folder ? ['e2e/visits.test.ts'] : []

/** Nobody imports a page: where only some have changed, the others' types needn't be looked at. */
function types() {
  if (!ONLY || pages.length < folders.length) return ['--noEmit']
  const include = [...ONLY.split(' '), 'src/*.ts', 'src/**/*.d.ts'].map(path => `../../${path}`)
  const compilerOptions = { incremental: true, tsBuildInfoFile: 'types.json' }
  writeFileSync(`${out}/tsconfig.json`, JSON.stringify({ extends: '../../tsconfig.json', compilerOptions, include }))
  return ['--noEmit', '--project', `${out}/tsconfig.json`]
}

interface Step {
  name: string
  command: string[]
  /** What it can't do without. */
  after?: string
}

const steps: Step[] = [
  { name: 'Lint and format', command: ['biome', 'check', '--error-on-warnings', ...(folder ? folders : ['.'])] },
  { name: 'Types', command: ['vue-tsc', ...types()] },
  { name: 'Build', command: ['vite', 'build', '--mode', 'check', '--logLevel', 'warn', '--bypass-lock'] },
  {
    name: 'Rules and screens',
    command: vitest(
      'unit',
      ...folders.map(path => (extname(path) ? path : `${path}/`)),
      ...(folder ? ['--passWithNoTests'] : []),
    ),
  },
  {
    name: 'In the browser',
    command: vitest('browser', '--config', 'e2e/vitest.config.ts', ...roads),
    after: 'Build',
  },
]

env.CHROMIUM = chromium()
// some tools take FORCE_COLOR=0 for a yes
env[process.stdout.isTTY ? 'FORCE_COLOR' : 'NO_COLOR'] ??= '1'
const seconds = new Map<string, number>()
const failed: string[] = []

/** Says nothing until it has ended: several run at a time. */
async function run({ name, command: [tool, ...rest], after }: Step) {
  if (after && failed.includes(after)) return
  const start = performance.now()
  let said = ''
  const step = spawn(`node_modules/.bin/${tool}`, rest, { env, stdio: ['ignore', 'pipe', 'pipe'] })
  for (const stream of [step.stdout, step.stderr]) stream.setEncoding('utf8').on('data', text => (said += text))
  const code = await new Promise(resolve => step.on('close', resolve))
  seconds.set(name, (performance.now() - start) / 1000)
  if (code !== 0) failed.push(name)
  console.log(`\n── ${name}\n${said.trim()}`)
}

const [lint, checkTypes, build, unit, browser] = steps as [Step, Step, Step, Step, Step]
if (folder) await Promise.all([lint, checkTypes, unit].map(run).concat(run(build).then(() => run(browser))))
else {
  // types take one processor for long; the two big ones take every one that there is
  const typed = run(checkTypes)
  await Promise.all([lint, build].map(run))
  await run(unit)
  await run(browser)
  await typed
}

const counts = ['unit', 'browser']
  .map(name => `${out}/${name}.json`)
  .filter(existsSync)
  .map(file => JSON.parse(readFileSync(file, 'utf8')))
const sum = (key: string) => counts.reduce((total, count) => total + count[key], 0)
console.log()
for (const { name } of steps) console.log(`${(seconds.get(name) ?? 0).toFixed(0).padStart(5)} s  ${name}`)
if (failed.length) console.log(`\nFailed: ${failed.join(', ')}`)
console.log(`\n${sum('numPassedTests')} passed, ${sum('numFailedTests')} failed`)
process.exit(failed.length ? 1 : 0)
