import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { GRID, readLayout, writeLayout } from '@/business/home/layouts'
import { entries } from './entries'

const names = () => {
  const { shown, pool } = readLayout(GRID)
  return [shown, pool].map(list => list.map(({ name }) => name).join(' '))
}

/** From the home tab, as a user gets there. */
async function editor() {
  const page = await open('pages/singStore-home/index')
  await page.tap('应用中心')
  return page
}

const [SHOWN, POOL] = [entries.shown, entries.pool].map(list => list.map(({ name }) => name).join(' '))

test('what is added and removed stands on the home tab once it is saved', async () => {
  const page = await editor()
  await page.tap('管理')
  await page.tap('移除预约')
  await page.tap('添加套装')
  await page.tap('添加预约')
  await page.tap('移除消耗')
  await page.tap('保存')
  expect(names()).toEqual([
    '开单 项目卡 服务项目 预约管理 订单列表 消耗列表 排班管理 员工管理 套装 预约',
    '角色管理 服务日志 转卡 转卡列表 商品 消耗',
  ])
  expect(readLayout(GRID).shown.at(-1)).toEqual({ src: '', name: '预约', validPermissions: 'singStoreStagingBook' })
  await page.tap('返回')
  expect(page.has('员工管理 套装 预约')).toBe(true)
})

test('changes that are not saved stay on the page only', async () => {
  const page = await editor()
  await page.tap('管理')
  await page.tap('添加套装')
  await page.tap('取消')
  expect(page.has('员工管理 套装 以下是可添加的应用')).toBe(true)
  await page.tap('返回')
  expect([names(), page.has('套装')]).toEqual([[SHOWN, POOL], false])
})

test('an entry whose code is missing keeps its place, and a tap takes the one that is tapped', async () => {
  const linxi = accounts.find(3001)!
  linxi.permissions = linxi.permissions!.filter(code => !/(BookManage|RoleManage|ServiceLog)$/.test(code))
  const page = await editor()
  expect(page.has('服务项目 预约管理 订单列表')).toBe(true)
  expect(page.has('以下是可添加的应用 转卡 转卡列表')).toBe(true)
  await page.tap('管理')
  await page.tap('添加转卡')
  await page.tap('保存')
  expect(names()).toEqual([`${SHOWN} 转卡`, '角色管理 服务日志 转卡列表 商品 套装'])
  await page.tap('返回')
  expect([page.has('预约管理'), page.has('员工管理 转卡')]).toEqual([false, true])
})

test('the grid of another role gives way, an empty one of the own role stays', async () => {
  writeLayout(GRID, { shown: [], pool: entries.pool })
  await open('pages/singStore-home/index')
  expect(names()).toEqual([SHOWN, POOL])

  writeLayout(GRID, { shown: [], pool: [...entries.pool, ...entries.shown] })
  const page = await editor()
  await page.tap('返回')
  expect([names()[0], page.has('开单')]).toEqual(['', false])
})
