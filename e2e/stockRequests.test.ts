import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import { start } from './app'

test('staff apply for a consumable and it is approved: what the store has and its statistics agree', async () => {
  const world = randomUUID()
  const staff = await start({ as: 'technician', route: 'pages/storeStockMange/storeConsumablesApply', world })
  await staff.tap('耗材申请')
  await staff.see('单位')
  await staff.type('请输入耗材名称', '一次性手套')
  await staff.tap('搜索')
  await staff.see('123')
  await staff.page.getByLabel('数量').fill('23')
  await staff.tap('确定')
  await staff.type('请输入备注', '周末店庆')
  await staff.tap('确定')
  await staff.see('申请数量：23')

  const store = await start({
    as: 'storeAdmin',
    route: 'pages/storeInOutStockStatistics/storeInOutStockStatistics',
    world,
  })
  const taken = async () =>
    Number(/(\d+)$/.exec(await store.page.locator('.row', { hasText: '一次性手套' }).innerText())?.[1])
  await expect.poll(taken).toBeGreaterThan(0)
  const before = await taken()

  const company = await start({
    as: 'companyAdmin',
    route: 'pages/home/operatorAndStoreHomeStatistics/consumableStatistics',
    world,
  })
  await company.type('请输入耗材名称', '一次性手套')
  await company.tap('搜索', '一次性手套的记录', '出库记录', '待审核')
  const mine = company.page.locator('article', { hasText: '申请数量：23' })
  await mine.getByText('同意').tap()
  await company.tap('确定')
  await mine.waitFor({ state: 'detached' })

  await store.page.reload()
  await store.see('一次性手套')
  await expect.poll(taken).toBe(before + 23)
  const stock = await start({ as: 'storeAdmin', route: 'pages/storeStockMange/storeStockMange', world })
  await stock.see('耗材库存：100片')
  expect([staff, store, company, stock].flatMap(({ faults }) => faults)).toEqual([])
})
