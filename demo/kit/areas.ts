import { readdirSync, readFileSync } from 'node:fs'

/** Which area's file answers which endpoint, read off the files' texts: so one is loaded when it is first asked. */

const textsIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .map(file => [file, readFileSync(`${folder}/${file}`, 'utf8')] as const)

interface Found {
  method: string
  service: string
  path: string
}

const DECLARED =
  /^export const (\w+) = (?:(?:once|onceNew|confirmedBy)\(\s*)*(?:(get|post|put|del)\b|endpoint\b[\s\S]*?method: '(\w+)')[\s\S]*?(port_\w+),\s*(?:path:\s*)?'([^']+)'/gm
const methods: Record<string, string> = { get: 'GET', post: 'POST', put: 'PUT', del: 'DELETE' }

/** `generalApi` passes on what lies in the folder beside it. Two catalogue modules may use one name. */
const moduleOf = (file: string) => (file.startsWith('general') ? 'general' : file.replace('.ts', ''))

function endpoints() {
  const texts = textsIn('src/common/net')
  const services = new Map(
    texts
      .flatMap(([, text]) => [...text.matchAll(/^export const (port_\w+) = '(\w+)'/gm)])
      .map(([, name, path]) => [name!, path!]),
  )
  const found = new Map<string, Found>()
  for (const [file, text] of texts) {
    for (const [, name, short, method, service, path] of text.matchAll(DECLARED))
      found.set(`${moduleOf(file)}.${name}`, {
        method: methods[short!] ?? method!,
        service: services.get(service!)!,
        path: path!,
      })
  }
  return found
}

/** Every endpoint that an area answers, with the area's file. */
export function answered() {
  const known = endpoints()
  return textsIn('demo')
    .filter(([file]) => !/^(kit|gallery)\b/.test(file))
    .flatMap(([file, text]) => {
      const modules = new Map(
        [...text.matchAll(/^import \{([^}]+)\} from '@\/common\/net\/([^']+)'/gm)].flatMap(([, names, module]) =>
          names!.split(',').map(name => [name.trim(), moduleOf(module!)] as const),
        ),
      )
      return [...text.matchAll(/\banswer\(\s*(\w+)/g)].map(([, name = '']) => ({
        file,
        name,
        endpoint: known.get(`${modules.get(name)}.${name}`),
      }))
    })
}
