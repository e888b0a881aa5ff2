import { type Component, h, ref } from 'vue'
import { definePages } from '@/shell'
import type { Role } from './sessions'
import { open } from './testing'

/** Opens a page made for one test, to try what pages place on themselves. */
export function openHolder(holder: Component, as: Role = 'storeAdmin') {
  const blank = { render: () => null }
  definePages({ find: async route => (route === 'pages/holder' ? holder : blank), tabs: [], quit() {} })
  return open('pages/holder', {}, { as })
}

/** The same for a popup, which its page opens by `popup`. */
// biome-ignore lint/suspicious/noExplicitAny: whatever a component is made with
export async function openPopup<Popup extends new (...given: any) => any>(
  component: Popup,
  props = {} as InstanceType<Popup>['$props'],
  as?: Role,
) {
  const popup = ref<InstanceType<Popup>>()
  const page = await openHolder(() => h(component, { ...props, ref: popup }), as)
  return { page, popup: popup.value! }
}
