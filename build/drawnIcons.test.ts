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

test('an icon of many lines is drawn the same when it comes again', () => {
  const drawn = () =>
    compileTemplate({
      id: 'x',
      filename: 'src/business/order/detail/StateHead.vue',
      source: '<ClipboardClock v-if="waits" class="i" /><b v-else />',
      compilerOptions: { nodeTransforms: [drawIcons] },
    }).code
  expect([drawn(), drawn()]).toEqual(Array(2).fill(expect.stringContaining('createStaticVNode as')))
})
