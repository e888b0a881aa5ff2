import './vant.css'
import './app.css'
import { createApp } from 'vue'
import App from './App.vue'
import { refreshPushId } from './common/handler/pushId'
import { isRefusal } from './common/net/Service'
import { install } from './install'
import { START } from './pages'
import { backKey, hidePage, openPage, showPage } from './shell/pages'

if (!('ontouchstart' in window)) void import('@vant/touch-emulator')

addEventListener('unhandledrejection', event => {
  if (isRefusal(event.reason)) event.preventDefault()
})

void refreshPushId()
document.addEventListener('visibilitychange', () => {
  if (document.hidden) return hidePage()
  void refreshPushId()
  showPage()
})

// one entry of the browser's history stands guard, so that its back button is the phone's back key
history.pushState(null, '')
addEventListener('popstate', () => {
  history.pushState(null, '')
  backKey()
})

const app = createApp(App)
install(app)
app.mount('#app')

/** Nearly every page is built of it: it comes while the first one is looked at. */
const loadKit = () => import('@/components/lists/PagedList.vue')

// outside of production an address may name the page: /#/pages/x/y?id=1
const asked = import.meta.env.MODE !== 'production' && location.hash.startsWith('#/pages/') && location.hash.slice(1)
void openPage(asked || START).then(() => setTimeout(loadKit, 1500))
