import { expect, test } from 'vitest'
import { compileTemplate } from 'vue/compiler-sfc'
import { drawIcons } from './drawnIcons'

test('an icon of the set is drawn in the template; what else has such a name stays a component', () => {
  const { code } = compileTemplate({
    id: 'x',
    // imports ChevronLeft, and no Search
    filename: 'src/components/page/navBar.vue',
    source: '<ChevronLeft v-if="back" class="i" @click="go" /><Search class="i" />',
    compilerOptions: { nodeTransforms: [drawIcons] },
  })
  expect(code).toMatch(/"svg", \{[^}]*class: "i",\s*onClick/)
  expect(code).toContain('"path", { d: "m15 18-6-6 6-6" }')
  expect(code).not.toContain('resolveComponent("ChevronLeft")')
  expect(code).toContain('resolveComponent("Search")')
})
