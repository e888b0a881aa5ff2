/*
 * Starts the real app with a page for each widget file and a list that links to them. The order at
 * the end counts: pages are defined before the app is mounted, and sign-in finishes before the
 * first page opens. A hash in the address then opens one widget page after the list.
 */
import '@/vant.css'
import '@/app.css'
import { type Component, createApp, h } from 'vue'
import App from '@/App.vue'
import { finishSignIn } from '@/common/handler/finishSignIn'
import { login } from '@/common/net/generalApi'
import navBar from '@/components/page/navBar.vue'
import { install } from '@/install'
import { findPage } from '@/others'
import { definePages, openPage, watchTaps } from '@/shell'
import { followKeyboard } from '@/shell/keyboard'

/**
 * The shared widgets on pages of their own, one for each file beside this one: /demo/gallery/index.html lists them,
 * #choices opens one.
 */

if (!('ontouchstart' in window)) void import('@vant/touch-emulator')

/**
 * Cuts './' and '.vue' off, so './pickers.vue' becomes 'pickers'.
 */
const name = (file: string) => file.slice(2, -4)
const load = import.meta.glob<{ default: Component }>('./*.vue')
const files = Object.fromEntries(
  Object.entries(load).map(([file, find]) => [
    `gallery/${name(file)}`,
    async () => {
      // Wraps the widgets in a component with a title bar, in the same { default } shape as a page
      // module.
      const { default: widgets } = await find()
      return { default: () => [h(navBar, { title: name(file) }), h(widgets)] }
    },
  ]),
)

const list = () => [
  h(navBar, { title: 'Widgets', showBack: false }),
  h(
    'div',
    { class: 'group' },
    Object.keys(files).map(route =>
      h('button', { class: 'row', onClick: () => openPage(`/${route}`) }, route.replace('gallery/', '')),
    ),
  ),
]

definePages({
  // Looks for the list first, then a widget page, then a real page, so links inside widgets keep
  // working.
  find: async route => (route === 'gallery' ? list : ((await files[route]?.())?.default ?? findPage(route))),
  tabs: [],
  quit() {},
})
const app = createApp(App)
install(app)
app.mount('#app')
followKeyboard()
watchTaps()

const { data } = await login('linxi', 'demo2026')
await finishSignIn(data!)
await openPage('/gallery')
// '#pickers' opens '/gallery/pickers'.
if (location.hash) await openPage(`/gallery/${location.hash.slice(1)}`)
