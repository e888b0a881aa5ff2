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

/** Who calls something back: which of its arguments, and how that is written. */
const callers = new Map<string | undefined, [first: number, last: number, as: string]>([
  ['then', [0, 1, '__goOn']],
  ['catch', [0, 0, '__goOn']],
  ['finally', [0, 0, '__goOn']],
  ['setTimeout', [0, 0, '__goOn']],
  ['setInterval', [0, 0, '__goOn']],
  ['watch', [1, 1, '__goOnEachTime']],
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
      [start + 'void'.length, ' __rejoin(__part(), '],
      [end, ')'],
    ]
  const caller = callers.get(callee?.name ?? callee?.property?.name)
  if (type !== 'CallExpression' || !caller) return []
  const [first, last, as] = caller
  return given!.slice(first, last + 1).flatMap(({ start, end }): Edit[] => [
    [start, `${as}(`],
    [end, ')'],
  ])
}

function edits(node: unknown): Edit[] {
  if (Array.isArray(node)) return node.flatMap(edits)
  return isNode(node) ? [...write(node), ...Object.values(node).flatMap(edits)] : []
}

const names = ['resume', 'suspend', 'rejoin', 'part', 'goOn', 'goOnEachTime']

/**
 * Tells `src/shell/pageContext.ts` which page the app's code runs for, however often it has waited:
 * - `await x` is written as `resume(await suspend(x))`;
 * - `void x()`, for which nobody waits, as `void rejoin(part(), x())`;
 * - what is called back by a promise, a timer or a watcher gets `goOn` around it.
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
        code: /\b(await|void|then|catch|finally|setTimeout|setInterval|watch)\b/,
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
