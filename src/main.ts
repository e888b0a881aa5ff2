import './shell/oldPhones'
import './vant.css'
import './app.css'
import { createApp } from 'vue'
import App from './App.vue'
import { loadAhead } from './ahead'
import { refreshPushId } from './common/handler/pushId'
import { tellRefusal } from './components/forms/useSubmit'
import { install } from './install'
import { START } from './pages'
import { followKeyboard } from './shell/keyboard'
import { backKey, hidePage, openPage, showPage } from './shell/pages'
import { onBackKey } from './shell/phone/app'
import { watchTaps } from './shell/taps'

if (!('ontouchstart' in window)) void import('@vant/touch-emulator')

addEventListener('unhandledrejection', event => {
  if (tellRefusal(event.reason)) event.preventDefault()
})

void refreshPushId()
document.addEventListener('visibilitychange', () => {
  if (document.hidden) return hidePage()
  void refreshPushId()
  showPage()
})

void onBackKey(backKey)
// one entry of the browser's history stands guard, so that its back button is the phone's back key
history.pushState(null, '')
addEventListener('popstate', () => {
  history.pushState(null, '')
  backKey()
})
addEventListener('keydown', ({ key, isComposing }) => {
  if (key === 'Escape' && !isComposing) backKey()
})
followKeyboard()
watchTaps()

const app = createApp(App)
install(app)
app.mount('#app')

// outside of production an address may name the page: /#/pages/x/y?id=1
const asked = import.meta.env.MODE !== 'production' && location.hash.startsWith('#/pages/') && location.hash.slice(1)
loadAhead()
void openPage(asked || START)
