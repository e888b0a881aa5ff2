import { expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { getOperatorList } from '@/common/net/generalApi'

const route = 'pages/selectSalesperson/selectSalesperson'
const held = [
  { id: 3102, name: '陈思雨', divide: 60 },
  { id: 3201, name: '苏婉清', divide: 40 },
]

test.each([
  ['nobody', {}, '提成总和不能小于100'],
  ['too little', { 周敏: '60', 王璐: '39' }, '提成总和不能小于100'],
  ['too much', { 周敏: '60', 王璐: '50' }, '提成总和不能大于100'],
  ['far too much for one', { 周敏: '150' }, '提成总和不能大于100'],
])('%s has a share: the page stays', async (_, shares, fault) => {
  const page = await open(route)
  for (const [name, share] of Object.entries(shares)) await page.type(name, share)
  await page.tap('确定')
  expect([page.toast, page.route, page.handedBack]).toEqual([fault, route, []])
})

test('sellers stay on the list while others are searched for, in the order of their first shares', async () => {
  const page = await open(route)
  await page.type('王璐', '20')
  await page.type('请输入销售人名称/手机号码', '周敏')
  await page.tap('搜索')
  await page.type('周敏', '7x0')
  await page.tap('清除')
  await page.type('王璐', '30')
  await page.tap('确定')
  expect(page.handedBack).toEqual([
    [
      'selectSaleList',
      [
        expect.objectContaining({ id: 3103, name: '王璐', divide: 30 }),
        expect.objectContaining({ id: 3002, name: '周敏', divide: 70 }),
      ],
    ],
  ])
})

test.each([{ msg: '系统繁忙' }, 'silent'] as const)(
  'a search that fails takes nothing from the choice: %o',
  async how => {
    const page = await open(route, { selectList: JSON.stringify(held) })
    fail(getOperatorList, how)
    await page.type('请输入销售人名称/手机号码', '周敏')
    await page.tapAll('搜索', '确定')
    expect(page.handedBack).toEqual([['selectSaleList', held]])
  },
)

test('takes up the sellers that the form holds, and drops the one whose share is emptied', async () => {
  const page = await open(route, { selectList: JSON.stringify(held) })
  await page.type('陈思雨', '')
  await page.type('苏婉清', '100')
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectSaleList', [{ id: 3201, name: '苏婉清', divide: 100 }]]])
})

test('lists the valid technicians and mentors of the form’s store, else of the own company', async () => {
  for (const storeId of [12, '']) await open(route, { storeId })
  const staff = { isMentorAndTechnician: true, status: 'valid', pageNum: 1, pageSize: 20 }
  expect(sent(getOperatorList)).toMatchObject([[{ ...staff, companyId: '12' }], [{ ...staff, companyId: 34 }]])
})
