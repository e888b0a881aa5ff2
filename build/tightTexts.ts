import type { CompilerOptions } from 'vue/compiler-sfc'

type Transform = NonNullable<CompilerOptions['nodeTransforms']>[number]

const TEXT = 2

/**
 * A text may stand on lines of its own: where an element begins or ends, and beside a `div`, a `p` or a line of a
 * drawing, a line break is no space. Vue by itself leaves one, which shows inside a line and counts where texts are compared.
 */
export const tightTexts: Transform = node => {
  if (node.type !== 0 && node.type !== 1) return
  const isEdge = (at: number) => {
    const beside = node.children[at]
    return !beside || (beside.type === 1 && /^(div|p|tspan)$/.test(beside.tag))
  }
  for (const [at, text] of node.children.entries()) {
    if (text.type !== TEXT) continue
    if (isEdge(at - 1) && /^\s*\n/.test(text.loc.source)) text.content = text.content.trimStart()
    if (isEdge(at + 1) && /\n\s*$/.test(text.loc.source)) text.content = text.content.trimEnd()
  }
}
