import '#demo/kit/namedDays'
import { expect, test, vi } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import { bodiesOf, fail, sent } from '#demo/kit/testing'
import { bookingDashboardTechView } from '@/common/net/generalApi'
import boardLayout from './boardLayout.vue'

const last = () => bodiesOf(bookingDashboardTechView).at(-1)!

test('staff of a store see its board at once, with the times that are taken up', async () => {
  const { page, popup } = await openPopup(boardLayout)
  expect(sent(bookingDashboardTechView)).toHaveLength(1)
  expect(last()).toMatchObject({ storeId: 34, statusList: ['0', '1', '2', '7'] })
  expect(page.text).toContain('占用(2)')
  expect(page.text).toContain('(备注：设备保养)')
  await popup.update()
  expect(sent(bookingDashboardTechView)).toHaveLength(2)
  await page.tap('周敏 15:00')
  expect(page.route).toBe('pages/subscribe/addSub/addSub')
  expect(page.query).toMatchObject({ bookDateTime: '2026-12-22 15:00', tech: { id: 3002, name: '周敏' } })
  expect(page.query).not.toHaveProperty('store')
})

test('a company’s board waits for its store, which goes along to the booking', async () => {
  const toSearch = vi.fn()
  const switchStore = vi.fn()
  const { page, popup } = await openPopup(
    boardLayout,
    { onToSearch: toSearch, onSwitchStore: switchStore },
    'companyAdmin',
  )
  await page.tap('--')
  expect(switchStore).toHaveBeenCalledOnce()
  expect(sent(bookingDashboardTechView)).toEqual([])
  popup.updateStore({ id: 34, name: '花间美肤西湖店' })
  await page.settle()
  expect(sent(bookingDashboardTechView)).toHaveLength(1)
  await page.type('客户名称/手机号', '林')
  await page.tap('搜索')
  expect(toSearch).toHaveBeenCalledWith('林')
  await page.tap('周敏 15:00')
  expect(page.query).toMatchObject({ store: { id: 34, name: '花间美肤西湖店' } })
})

test('another store that doesn’t answer shows nothing of the one before', async () => {
  const { page, popup } = await openPopup(boardLayout, {}, 'companyAdmin')
  popup.updateStore({ id: 34, name: '花间美肤西湖店' })
  await page.settle()
  fail(bookingDashboardTechView, 'silent')
  popup.updateStore({ id: 35, name: '花间美肤滨江店' })
  await page.settle()
  expect(page.has('周敏')).toBe(false)
  expect(page.text).toContain('重新加载')
})

test('a board that didn’t come is asked for again when the user is back', async () => {
  fail(bookingDashboardTechView, { msg: '系统繁忙' })
  const { page, popup } = await openPopup(boardLayout)
  expect(page.has('周敏')).toBe(false)
  fail(bookingDashboardTechView, null)
  await popup.update()
  await page.settle()
  expect(page.has('周敏')).toBe(true)
})

test('a technician’s bookings lead to their details', async () => {
  const { page } = await openPopup(boardLayout)
  await page.tap('周敏')
  await page.tap('深层补水护理')
  expect([page.route, page.query]).toEqual(['pages/subscribe/details/details', { id: '6604' }])
})
