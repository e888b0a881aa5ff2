import { expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import { fail, sent } from '#demo/kit/testing'
import { staff } from '#demo/staff/staff'
import addPeople from '@/business/order/billing/addPeople.vue'
import { changed } from '@/common/changes'
import { getCustomerPage, getSellersList } from '@/common/net/orderApi'
import type { BillingLineItem, ConsumptionLine } from '@/common/net/records/item'
import { goBack } from '@/shell'
import walkPop from './walkPop.vue'

/** The popup as a form places it; what it hands over comes last in `told`. */
async function hold(
  kind: '客户' | '销售人' | '分段业绩' | '美容师',
  { total = 0, billingType = '', storeId = '' } = {},
) {
  const told: unknown[] = []
  const { page, popup: picker } = await openPopup(addPeople, { storeId, onChange: chosen => told.push(chosen) })
  async function ask(held?: object | object[]) {
    Object.assign(picker, { typeName: kind, totalSaleFee: total, billingType })
    picker.open(held as never)
    await page.settle()
  }
  return { page, told, ask }
}

const paid = (list: unknown) => (list as { name: string; amount: unknown }[]).map(({ name, amount }) => [name, amount])

test('a customer is chosen with one tap, and given up with another', async () => {
  const { page, told, ask } = await hold('客户', { storeId: '77' })
  await ask()
  expect(page.has('散客')).toBe(false)
  await page.type('输入客户名称/手机号码搜索', '1360651')
  await page.tap('搜索')
  await page.tap('何丽华')
  expect(told).toMatchObject([{ id: 502, customerName: '何丽华', customerPhone: '13606518827' }])
  await ask(told[0] as object)
  expect(page.ticked).toEqual(['何丽华13606518827'])
  await page.tap('何丽华')
  expect(told[1]).toBeUndefined()
  const query = { current: '1', size: '20', storeId: '77' }
  expect(sent(getCustomerPage)).toMatchObject([
    [{ ...query, keyWord: '' }],
    [{ ...query, keyWord: '1360651' }],
    [{ ...query, keyWord: '' }],
  ])
})

test('service items can be billed to a walk-in customer, who stands once above all pages', async () => {
  const { page, told, ask } = await hold('客户', { billingType: '服务项目' })
  await ask()
  await page.scrollDown()
  expect(page.has('汪若兰')).toBe(true)
  expect(page.text.split('散客')).toHaveLength(2)
  await page.tap('散客')
  expect(told).toEqual([{ id: '', freeFlag: 1, customerAvatar: '', customerName: '散客' }])
  await ask(told[0] as object)
  expect(page.ticked).toEqual(['散客'])
})

test('a consultant is one of those whom the company has', async () => {
  const { page, told, ask } = await hold('分段业绩')
  await ask()
  expect([page.has('叶知秋'), page.has('周敏')]).toEqual([true, false])
  await page.tap('顾盼')
  expect(told).toMatchObject([{ id: 3302, name: '顾盼', mobilePhone: '15257191126' }])
})

test('the commission is shared anew with each seller, and can be typed over', async () => {
  const { page, told, ask } = await hold('销售人', { total: 100 })
  await ask([{ id: '3002', name: '周敏', amount: 60 }])
  await page.tap('确认')
  expect(paid(told[0])).toEqual([['周敏', 60]])
  await ask(told[0] as object[])
  await page.tap('王璐')
  await page.tap('苏婉清')
  await page.type('王璐', '40.5')
  await page.tap('确认')
  expect(paid(told[1])).toEqual([
    ['周敏', 33.33],
    ['王璐', '40.50'],
    ['苏婉清', 33.33],
  ])
  await ask(told[1] as object[])
  await page.tap('已选：3个')
  await page.tap('周敏')
  await page.tap('关闭')
  await page.tap('确认')
  expect(paid(told[2])).toEqual([
    ['王璐', 50],
    ['苏婉清', 50],
  ])
})

test('an amount counts as its field shows it once left, also where a tap on 确认 leaves it', async () => {
  const { page, told, ask } = await hold('销售人')
  await ask([{ id: 3002, name: '周敏' }])
  const field = page.field('填写提成')
  field.focus()
  field.value = '40.555'
  field.dispatchEvent(new Event('input', { bubbles: true }))
  await page.settle()
  await page.tap('确认')
  expect(paid(told[0])).toEqual([['周敏', '40.56']])
})

test('all at once: also those whom a search hides; their amounts outlive it', async () => {
  const { page, told, ask } = await hold('销售人')
  await ask([{ id: 3103, name: '王璐', amount: '8' }])
  await page.type('搜索销售人', '婉')
  await page.tap('搜索')
  expect([page.has('苏婉清'), page.has('王璐')]).toEqual([true, false])
  await page.tap('苏婉清')
  expect(page.ticked).toContain('全选提成/元')
  await page.tap('苏婉清')
  await page.tap('全选')
  expect(page.has('已选：12个')).toBe(true)
  await page.tap('全选')
  expect(page.has('未选')).toBe(true)
  await page.tap('清除')
  await page.tap('王璐')
  await page.tap('确认')
  expect(paid(told[0])).toEqual([['王璐', '8']])
  await ask(told[0] as object[])
  await page.tap('王璐')
  await page.tap('王璐')
  await page.tap('确认')
  expect(paid(told[1])).toEqual([['王璐', '']])
  // only openings ask the server
  expect(sent(getSellersList)).toHaveLength(2)
})

test.each([{ msg: '系统繁忙' }, 'silent'] as const)('sellers stay when their list does not come: %o', async how => {
  const { page, told, ask } = await hold('销售人')
  const held = [{ id: 3002, name: '周敏', amount: 12 }]
  fail(getSellersList, how)
  await ask(held)
  await page.tap('确认')
  expect(paid(told[0])).toEqual([['周敏', 12]])
  await ask(held)
  fail(getSellersList, null)
  await page.tap('重新加载')
  await page.tap('王璐')
  await page.tap('确认')
  expect(paid(told[1])).toEqual([
    ['周敏', 12],
    ['王璐', ''],
  ])
})

test('a seller who has left the company stays on the order until taken out', async () => {
  const { page, told, ask } = await hold('销售人')
  staff.remove(3002)
  await ask([{ id: 3002, name: '周敏', amount: 12 }])
  await page.tap('王璐')
  await page.tap('确认')
  expect(paid(told[0])).toEqual([
    ['周敏', 12],
    ['王璐', ''],
  ])
})

test('whoever is added on the page above is in the list, and nothing typed is lost', async () => {
  const { page, told, ask } = await hold('销售人')
  await ask()
  await page.tap('王璐')
  await page.type('王璐', '15')
  await page.tap('添加销售人')
  expect([page.route, page.query]).toEqual(['pages/staffManage/add-staff', { navigateBack: '1' }])
  staff.add({ name: '白露', type: 'technician', companyId: 34, status: 'valid', mobilePhone: '' })
  changed()
  goBack()
  await page.settle()
  await page.tap('白露')
  await page.tap('确认')
  // in the order of the list, which names the newest first
  expect(paid(told[0])).toEqual([
    ['白露', ''],
    ['王璐', 15],
  ])
})

const services: BillingLineItem[] = [
  { goodsId: 7001, goodsName: '深层补水护理', buyNum: 2, price: 398, serviceFee: 100 },
  { goodsId: 7003, goodsName: '眼周护理', buyNum: 1, price: 168, terracePrice: 138 },
]

async function consume() {
  const told: ConsumptionLine[][] = []
  const { page, popup } = await openPopup(walkPop, { onConfirm: lines => told.push(lines) })
  popup.open(services)
  await page.settle()
  return { page, told }
}

test('a walk-in customer’s services go back with their amounts, technicians and fees', async () => {
  const { page, told } = await consume()
  await page.tap('选择消耗的美容师')
  await page.tapAll('周敏', '王璐', '刘洋', '确认', '手工费平分')
  await page.tap('删除', 2)
  await page.tap('选择消耗的美容师', 1)
  await page.tap('刘洋')
  await page.type('刘洋', '30')
  await page.tap('确认')
  // one technician has nobody to share with
  await page.tap('手工费平分', 1)
  await page.type('消耗金额', '380')
  await page.tap('确定消耗')
  expect(told).toMatchObject([
    [
      { goodsId: 7001, price: 380, charge: true, techListData: [{ id: 3002, amount: '33.33' }, { amount: '33.33' }] },
      { goodsId: 7003, price: 138, charge: false, techListData: [{ id: 3105, amount: 30 }] },
    ],
  ])
})

test('fees that are typed, or other technicians, end the even split', async () => {
  const { page, told } = await consume()
  await page.tap('选择消耗的美容师')
  await page.tapAll('周敏', '王璐', '确认', '手工费平分')
  await page.type('周敏', '70')
  await page.tap('确定消耗')
  expect(told[0]).toMatchObject([{ charge: false, techListData: [{ amount: 70 }, { amount: '50.00' }] }, {}])
})

test('closed without an answer it leaves the order alone', async () => {
  const { page, told } = await consume()
  await page.type('消耗金额', '1')
  await page.tap('关闭')
  expect([told, services[0]!.price]).toEqual([[], 398])
})
