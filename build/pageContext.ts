import type { Plugin } from 'vite'

interface Node {
  type: string
  start: number
  end: number
  await?: boolean
  operator?: string
  argument?: Node
  callee?: { name?: string; property?: { name?: string } }
  arguments?: Node[]
}
const isNode = (value: unknown): value is Node => typeof value === 'object' && value !== null && 'type' in value

type Edit = [at: number, text: string]
const around = ({ start, end }: Node, call: string): Edit[] => [
  [start, `${call}(`],
  [end, ')'],
]

/** Who calls something back: how that is written, and which of the arguments it is. */
const callers = new Map<string | undefined, [as: string, ...which: number[]]>([
  ['then', ['goOn', 0, 1]],
  ['catch', ['goOn', 0]],
  ['finally', ['goOn', 0]],
  ['setTimeout', ['apart', 0]],
  ['setInterval', ['apart', 0]],
  ['onMounted', ['apart', 0]],
  ['watch', ['apart', 1]],
])

function write({ type, start, end, await: waits, operator, argument, callee, arguments: given }: Node): Edit[] {
  if (type === 'ForOfStatement' && waits) throw new Error('"for await" forgets its page: await in a plain loop')
  if (type === 'AwaitExpression')
    return [
      [start, '__resume('],
      [start + 'await'.length, ' __suspend('],
      [end, '))'],
    ]
  if (type === 'UnaryExpression' && operator === 'void' && argument?.type !== 'Literal')
    return [
      [start + 'void'.length, ' __aside(() => '],
      [end, ')'],
    ]
  const caller = callers.get(callee?.name ?? callee?.property?.name)
  if (type !== 'CallExpression' || !caller) return []
  const [as, ...which] = caller
  return which.flatMap(nth => (given![nth] ? around(given![nth], `__${as}`) : []))
}

function edits(node: unknown): Edit[] {
  if (Array.isArray(node)) return node.flatMap(edits)
  return isNode(node) ? [...write(node), ...Object.values(node).flatMap(edits)] : []
}

const names = ['resume', 'suspend', 'goOn', 'apart', 'aside']

/**
 * Tells `src/shell/pageContext.ts` which page the app's code runs for, however often it has waited:
 * - `await x` is written as `resume(await suspend(x))`;
 * - `void x()` as `void aside(() => x())`;
 * - what a promise calls back gets `goOn` around it, what a timer, a watcher or a hook does `apart`.
 *
 * Tests stay as they are: they act as the user does, whom nobody sends.
 */
export function pageContext(): Plugin {
  return {
    name: 'page-context',
    enforce: 'post',
    transform: {
      filter: {
        id: {
          include: /\/(src|demo\/gallery)\/|inTurn/,
          exclude: [/\.test\.ts$/, /node_modules/, /shell\/pageContext\.ts$/],
        },
        code: new RegExp(`\\b(await|void|${[...callers.keys()].join('|')})\\b`),
      },
      handler(code) {
        const found = edits(this.parse(code))
        if (!found.length) return
        const used = names.filter(name => found.some(([, text]) => text.includes(`__${name}(`)))
        let written = `import { ${used.map(name => `${name} as __${name}`).join(', ')} } from '/src/shell/pageContext.ts';`
        let last = 0
        for (const [at, text] of found.sort(([one], [other]) => one - other)) {
          written += code.slice(last, at) + text
          last = at
        }
        // nothing has changed its line
        return { code: written + code.slice(last), map: null }
      },
    },
  }
}
