import type { Plugin } from 'vite'

interface Node {
  type: string
  start: number
  end: number
}
const isNode = (value: unknown): value is Node => typeof value === 'object' && value !== null && 'type' in value

function awaits(node: unknown): Node[] {
  if (Array.isArray(node)) return node.flatMap(awaits)
  if (!isNode(node)) return []
  const inner = Object.values(node).flatMap(awaits)
  return node.type === 'AwaitExpression' ? [node, ...inner] : inner
}

/**
 * Writes each `await x` of the app as `resume(await suspend(x))`: by that `src/shell/errand.ts` knows, however often
 * something has waited, which page it is for. Tests stay as they are: they act as the user does, whom nobody sends.
 */
export function errands(): Plugin {
  return {
    name: 'errands',
    enforce: 'post',
    transform: {
      filter: {
        id: { include: /\/(src|demo\/gallery)\/|inTurn/, exclude: [/\.test\.ts$/, /node_modules/] },
        code: /\bawait\b/,
      },
      handler(code) {
        const edits = awaits(this.parse(code)).flatMap(({ start, end }): [at: number, text: string][] => [
          [start, '__resume('],
          [start + 'await'.length, ' __suspend('],
          [end, '))'],
        ])
        if (!edits.length) return
        let written = `import { resume as __resume, suspend as __suspend } from '/src/shell/errand.ts';`
        let last = 0
        for (const [at, text] of edits.sort(([one], [other]) => one - other)) {
          written += code.slice(last, at) + text
          last = at
        }
        // nothing has changed its line
        return { code: written + code.slice(last), map: null }
      },
    },
  }
}
