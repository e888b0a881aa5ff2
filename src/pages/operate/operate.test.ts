import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'
import { switchTab, write } from '@/shell'

const route = 'pages/operate/operate'

/** The tab as it is for whoever holds these codes. */
async function openWith(...codes: string[]) {
  const page = await open(route, {}, { as: 'companyAdmin' })
  write('Permissions', codes)
  await switchTab(route)
  await page.settle()
  return page
}

/** What is to be seen, section by section. */
const sections = () =>
  [...document.querySelectorAll('.frame:not(.covered) section')].map(section => [
    section.querySelector('b')?.textContent,
    [...section.querySelectorAll<HTMLElement>('.body:not([style*="none"]) button')].map(
      ({ textContent }) => textContent,
    ),
  ])

test.each([
  [
    'the section’s code alone',
    ['appAdminOprOrdersShow', 'appAdminOprBasicInfoShow'],
    [
      ['订单', []],
      ['基本资料', ['合伙维护']],
    ],
  ],
  ['an entry’s code alone', ['appAdminOprOrdersServiceShow'], []],
  [
    'one code for both kinds of exchange',
    ['appAdminOprOrdersShow', 'appAdminOprOrdersExchangeShow'],
    [['订单', ['项目卡兑换订单', '私人卡兑换订单']]],
  ],
  [
    'visits are told as tasks and by store',
    ['appAdminOprStoreOpnsShow', 'appAdminOprStoreOpnsReturnTasksShow', 'appAdminOprStoreOpnsBookingBoardShow'],
    [['门店运营', ['预约看板', '回访管理', '回访任务']]],
  ],
])('%s', async (_, codes, shown) => {
  await openWith(...codes)
  expect(sections()).toEqual(shown)
})

test('a section folds and unfolds', async () => {
  const page = await openWith('appAdminOprStoreDataShow', 'appAdminOprStoreDataStockManageShow')
  const states = []
  for (const _ of [1, 2]) {
    await page.tap('门店数据')
    states.push(sections())
  }
  expect(states).toEqual([[['门店数据', []]], [['门店数据', ['库存管理']]]])
})

test.each([
  ['私人卡兑换订单', 'pages/order_store/exchangeOrder/exchangeOrder', { type: 'personal' }],
  ['项目卡兑换订单', 'pages/order_store/exchangeOrder/exchangeOrder', { type: 'card' }],
  // the page tells an empty store from none
  ['设备管理', 'pages/storeEquipmentManage/storeEquipmentManage', { storeId: '' }],
  ['预约看板', 'pages/bookPanel/bookPanel', {}],
  ['技师管理', 'pages/technician/technicianList', {}],
  ['财务管理', 'pages/financialManagement/financialManagement', {}],
  ['工单管理', 'pages/faultReport/faultReport', {}],
  ['回访管理', 'pages/reviewManagement/reviewManagement', { storeId: '12' }],
  ['回访任务', 'pages/returnVisit/returnVisit', {}],
  ['会员项目卡', 'pages/projectCardManage/projectCardManage', { storeId: '12' }],
])('%s', async (name, opens, query) => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  await page.tap(name)
  expect([page.route, page.query]).toEqual([opens, query])
})
