import { BriefcaseBusiness, ChartColumn, CircleUser, House, LayoutGrid, Users } from '@lucide/vue'
import type { Component } from 'vue'
import SignIn from './pages/singStore-login/index.vue'
import Splash from './pages/splash/splash.vue'
import { definePages, type TabItem } from './shell/pages'
import { quit } from './shell/phone/app'

/** Start page and tab bar; every other route is given by its file. */

const home = { text: '首页', icon: House }
const members = { text: '会员', icon: Users }
const work = { text: '工作台', icon: LayoutGrid }
const mine = { text: '我的', icon: CircleUser }

/** Permissions count the items from 0 to 16: their order holds. */
const tabs: TabItem[] = [
  { route: 'pages/singStore-home/index', ...home },
  { route: 'pages/singStore-member/index', ...members },
  { route: 'pages/singStore-staging/index', ...work },
  { route: 'pages/singStore-mine/index', ...mine },
  { route: 'pages/home/home', ...home },
  { route: 'pages/operate/operate', text: '运营', icon: BriefcaseBusiness },
  { route: 'pages/member/member', ...members },
  { route: 'pages/statistics/statistics', text: '统计', icon: ChartColumn },
  { route: 'pages/mine/mine', ...mine },
  { route: 'pages/beautician-home/index', ...home },
  { route: 'pages/beautician-member/index', ...members },
  { route: 'pages/beautician-workbench/index', ...work },
  { route: 'pages/beautician-mine/index', ...mine },
  { route: 'pages/operator-home/index', ...home },
  { route: 'pages/operator-member/index', ...members },
  { route: 'pages/operator-workbench/index', ...work },
  { route: 'pages/operator-mine/index', ...mine },
]

export const START = 'pages/splash/splash'

/** All others come with what they need beside their files, once one of them opens. */
const first: Record<string, Component> = { [START]: Splash, 'pages/singStore-login/index': SignIn }

definePages({
  find: async route => first[route] ?? (await import('./others')).findPage(route),
  tabs,
  quit: () => void quit(),
})
