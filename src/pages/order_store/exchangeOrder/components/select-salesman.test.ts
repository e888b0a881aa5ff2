import { expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { getOperatorList } from '@/common/net/generalApi'

const route = 'pages/order_store/exchangeOrder/components/select-salesman'
const held = { id: 3002, name: '周敏', divide: 50 }

test('an amount ticks its seller, none unticks, and each load begins with what the form holds', async () => {
  const page = await open(route, { selectList: [held], storeId: 34, type: 'sellers', title: '选择单点业绩人' })
  expect(page.field('周敏提成金额').value).toBe('50')
  await page.type('周敏提成金额', '')
  await page.type('陈思雨提成金额', '12.5')
  await page.tap('王璐')
  expect(page.ticked).toEqual(['陈思雨13588210947', '王璐13777805512'])
  await page.type('请输入销售人名称/手机号码', '敏')
  await page.tap('搜索')
  expect([page.ticked, page.field('周敏提成金额').value]).toEqual([['周敏13800138000'], '50'])
  await page.tap('确定')
  expect(page.handedBack).toEqual([
    ['handleSelectedSaleman', [expect.objectContaining({ id: 3002, divide: 50 })], 'sellers'],
  ])
})

test('one consultant is chosen, or none', async () => {
  const page = await open(route, { storeId: 34, type: 'counselor' })
  expect(sent(getOperatorList)).toMatchObject([[{ isFindConsultant: true, companyId: '34' }]])
  await page.tapAll('叶知秋', '宋雅雯')
  expect([page.ticked, page.has('提成金额')]).toEqual([['宋雅雯13605718890'], false])
  await page.tapAll('宋雅雯', '确定')
  expect(page.handedBack).toEqual([['handleSelectedSaleman', [], 'counselor']])
})

test('an answer without sellers takes none away from the form', async () => {
  fail(getOperatorList, { sends: 'data null' })
  const page = await open(route, { selectList: [held], storeId: 34, type: 'sellers' })
  await page.tap('确定')
  expect([page.route, page.handedBack]).toEqual([route, []])
})
