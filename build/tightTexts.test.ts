import { expect, test } from 'vitest'
import { compileTemplate } from 'vue/compiler-sfc'
import { tightTexts } from './tightTexts'

test.each([
  ['<b>\n  周敏\n</b>', '"周敏"'],
  ['<i>\n  {{ name }}\n  <div>x</div>\n  次\n</i>', 'name) + "", 1'],
  ['<i>\n  {{ name }}\n  <b>x</b>\n</i>', 'name) + " "'],
  ['<i>剩余 </i>', '"剩余 "'],
])('a line break at the edge of %j is no space, any other stays', (source, written) => {
  const { code } = compileTemplate({
    id: 'x',
    filename: 'x.vue',
    source,
    compilerOptions: { nodeTransforms: [tightTexts] },
  })
  expect(code).toContain(written)
})
