import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { functions } from '@/business/companyHome/layouts'
import { getOSRevenueStatistics } from '@/common/net/dashboardApi'
import {
  getCurrentVersion,
  getExamineList,
  getOperationRevenueCount,
  getUnreadNotice,
  goodsStoreFindList,
  messageRecipientModifyRead,
} from '@/common/net/generalApi'
import { endSharedClient, mqtt_Client } from '@/common/net/mqtt'
import type { GoodsStore } from '@/common/net/records/store'
import { goBack, read, switchTab, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'
import { ways } from './ways'

const openHome = () => open('pages/home/home', {}, { as: 'companyAdmin' })

async function back(page: Screen) {
  goBack()
  await page.settle()
}

test('all stores come first; the one that is chosen takes their place, until none is', async () => {
  const page = await openHome()
  expect(page.text).toMatch(/^全部数据统计21562292.31总营收/)
  const choose = (now: string, store: string) => page.tapAll(now, store, '确定选择')

  await choose('全部', '花间美肤滨江店')
  expect(page.text).toMatch(/^花间美肤滨江店数据统计3540077.84总营收/)
  expect(bodiesOf(getOperationRevenueCount).at(-1)).toEqual({ companyCode: '0,12,35' })
  expect(bodiesOf(getOSRevenueStatistics).at(-1)).toMatchObject({ storeId: '35' })

  await choose('花间美肤滨江店', '花间美肤滨江店')
  expect(page.text).toMatch(/^全部数据统计21562292.31总营收/)
  expect(bodiesOf(getOperationRevenueCount).at(-1)).toEqual({})
  expect(bodiesOf(getOSRevenueStatistics).at(-1)).not.toHaveProperty('storeId')
})

test('a store’s takings wait for its code, and no late answer brings those of all', async () => {
  fail(goodsStoreFindList, { msg: '' })
  const page = await openHome()
  expect(page.toast).toBe('获取门店列表失败')
  fail(goodsStoreFindList, { delay: 300 })
  fail(getOperationRevenueCount, { delay: 500 })
  await page.tapAll('全部', '花间美肤滨江店', '确定选择')
  await page.wait(400)
  fail(getOperationRevenueCount, null)
  await page.wait(600)
  expect(page.has('3540077.84')).toBe(true)
})

test('without the list of stores the takings of all never stand under the name of one', async () => {
  fail(goodsStoreFindList, { msg: '' })
  const page = await openHome()
  await page.tapAll('全部', '花间美肤滨江店', '确定选择')
  expect(page.text).toMatch(/^花间美肤滨江店数据统计.*重新加载/)
  expect([page.toast, page.has('总营收')]).toEqual(['获取门店列表失败', false])
  fail(goodsStoreFindList, null)
  await page.tap('重新加载')
  expect(page.has('3540077.84总营收')).toBe(true)
})

test('figures that are none read 0.00', async () => {
  answer(getOperationRevenueCount, () => ({ sumAmount: 0, monthAmount: '', todayAmount: '12.5' }))
  const page = await openHome()
  expect(page.has('0.00总营收0.00本月营收12.5今日营收')).toBe(true)
})

test('a notice opens its order and is read then; one that is closed comes back', async () => {
  const notice = (msgId: number, itemType: string) => ({
    msgId,
    title: `通知${msgId}`,
    content: '',
    createTime: '',
    itemType,
    itemId: 88010,
  })
  const list = [notice(1, 'goods'), notice(2, 'activity')]
  answer(getUnreadNotice, () => ({ messagesList: list }))
  const page = await openHome()
  await page.tap('通知2')
  expect([page.route, sent(messageRecipientModifyRead)]).toEqual(['pages/home/home', [['2', '', undefined]]])
  await page.tap('通知1')
  expect(page.query).toEqual({ id: '88010' })
  expect(sent(messageRecipientModifyRead)).toHaveLength(2)

  await back(page)
  await page.tap('关闭')
  expect([page.has('通知1'), page.has('通知2')]).toEqual([false, true])
  await page.tap('关闭')
  expect([page.has('通知'), page.find('消息').querySelector('.badge')]).toEqual([false, null])
  expect(sent(messageRecipientModifyRead)).toHaveLength(2)
  await page.tap('应用中心')
  await back(page)
  expect(page.has('通知1')).toBe(true)
})

const grid = () =>
  [...document.querySelectorAll('.frame:not(.covered) .tiles button')].map(tile => tile.textContent?.trim())

test('what is arranged stands on the home tab once it is saved', async () => {
  const page = await openHome()
  expect(grid()).toEqual([])
  await page.tapAll('应用中心', '管理', '添加充值订单', '添加门店管理', '移除目标营收', '取消')
  await back(page)
  expect([grid(), page.has('目标营收')]).toEqual([[], true])

  await page.tapAll('应用中心', '管理', '添加充值订单', '添加门店管理', '移除目标营收', '保存')
  await back(page)
  expect([grid(), page.has('目标营收')]).toEqual([['充值订单', '门店管理'], false])
  await page.tap('充值订单')
  expect([page.route, page.query]).toEqual(['pages/order/treatmentCardOeder', { orderType: 'recharge' }])
})

test('every tile leads to a page of its own', () => {
  const routes = functions.map(({ name }) => ways[name])
  expect([new Set(routes).size, routes.includes(undefined)]).toEqual([functions.length, false])
})

test('what waits for approval is counted, and at hand', async () => {
  answer(getExamineList, () => ({ records: [], total: 0 }))
  const page = await openHome()
  await page.tap('我的任务')
  expect(page.has('待我审批0')).toBe(true)
  await page.tap('本周')
  expect(page.has('待我审批')).toBe(false)
  await page.tapAll('我的任务', '待我审批')
  expect(page.route).toBe('pages/examine/examine')
})

test('a finger that moves the tasks away opens nothing, and closes what was open', async () => {
  const page = await openHome()
  await page.tap('我的任务')
  const pen = Object.assign(page.find('我的任务'), { setPointerCapture() {} })
  for (const [type, clientY] of [
    ['pointerdown', 500],
    ['pointermove', 400],
    ['pointerup', 400],
    ['click', 400],
  ] as const)
    pen.dispatchEvent(new PointerEvent(type, { clientY }))
  await page.settle()
  expect(page.has('待我审批')).toBe(false)
  pen.dispatchEvent(new PointerEvent('pointerdown'))
  await page.tap('我的任务')
  expect(page.has('待我审批')).toBe(true)
})

test.each([
  ['appAdminHomeSetShow', '应用中心'],
  ['appAdminHomeNewsShow', '消息'],
  ['appAdminHomeDataStatisticsShow', '数据统计'],
  ['appAdminHomeNewsRotationShow', '关闭'],
  ['appAdminHomeMyTasksShow', '我的任务'],
])('without %s there is no %s', async (code, part) => {
  const page = await openHome()
  expect(() => page.find(part)).not.toThrow()
  write(
    'Permissions',
    (read<string[]>('Permissions') || []).filter(held => held !== code),
  )
  await switchTab('pages/home/home')
  await page.settle()
  expect(() => page.find(part)).toThrow('is not to be seen')
})

test('pulled down, it asks for everything anew, once', async () => {
  const page = await openHome()
  const asked = [getUnreadNotice, getOperationRevenueCount, goodsStoreFindList, getExamineList, getOSRevenueStatistics]
  const pull = document.querySelector('.pull')!
  const touch = (type: string, clientY: number) =>
    pull.dispatchEvent(Object.assign(new Event(type), { touches: [{ clientX: 0, clientY }] }))
  const pullDown = async () => {
    touch('touchstart', 100)
    touch('touchmove', 200)
    touch('touchend', 0)
    await page.settle()
    return asked.map(endpoint => sent(endpoint).length)
  }
  expect(await pullDown()).toEqual([2, 2, 2, 2, 2])
  expect(await pullDown()).toEqual([2, 2, 2, 2, 2])
  await page.wait(1000)
  expect(await pullDown()).toEqual([3, 3, 3, 3, 3])
})

test('a required update is installed without leaving the app', async () => {
  phone.platform.mockReturnValue('android')
  answer(getCurrentVersion, () => ({ versionCode: 101, isForce: 1, url: 'https://files.test/app.apk' }))
  const page = await openHome()
  await page.tap('确定')
  await page.wait(1500)
  expect([page.toast, phone.quit.mock.calls.length]).toEqual(['下载成功', 0])
})

test('the home listens to what the platform tells its user', async () => {
  endSharedClient()
  await openHome()
  expect(mqtt_Client).toBeDefined()
})

test.each<[string, Partial<GoodsStore>[]]>([
  ['isn’t in the list', []],
  ['has no code there', [{ id: 35, name: '花间美肤滨江店', companyCode: null as never }]],
])('a store that %s has no takings, neither 0.00 nor those of all', async (_, list) => {
  answer(goodsStoreFindList, () => list as GoodsStore[])
  const page = await openHome()
  await page.tapAll('全部', '花间美肤滨江店', '确定选择')
  expect(page.text).toMatch(/^花间美肤滨江店数据统计获取门店列表失败 ?重新加载/)
  await page.tap('重新加载')
  expect([page.has('总营收'), bodiesOf(getOperationRevenueCount)]).toEqual([false, [{}]])
})
