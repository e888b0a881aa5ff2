import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import { getNotUseProjectList } from '@/common/net/memberRecordApi'

const route = 'pages/singStore-member/memberDetails/remaining-times'
const query = { id: 501, number: 23 }

test.each([
  ['storeAdmin', '34'],
  ['technician', '34'],
  ['companyAdmin', ''],
] as const)('a %s sees what is left in "%s"', async (as, storeId) => {
  await open(route, query, { as })
  expect(bodiesOf(getNotUseProjectList)).toEqual([{ userId: '501', storeId }])
})

test('a search takes the text as it is and leaves the sums', async () => {
  answer(getNotUseProjectList, () => [
    { serviceName: '补水(加强)', residueCount: 3, cardResidueCount: 5, cardSendResidueCount: 1 },
    { serviceName: '补水', cardResidueCount: 0 },
  ])
  const page = await open(route, query)
  const sums = '单位/次23自购剩余3｜项目卡剩余5｜项目卡赠送剩余1'
  expect(page.text).toContain(sums)
  expect(page.text).toContain('补水(加强)自购服务3｜项目卡5｜项目卡赠送1补水自购服务0')
  await page.type('输入项目名称搜索', '水(')
  page.field('输入项目名称搜索').form!.requestSubmit()
  await page.settle()
  expect(page.text).toContain(sums)
  expect([page.has('补水(加强)'), page.has('自购服务0')]).toEqual([true, false])
})

test('a refusal is told, with another try', async () => {
  fail(getNotUseProjectList, { msg: '系统繁忙' })
  const page = await open(route, query)
  expect(page.toast).toBe('系统繁忙')
  fail(getNotUseProjectList, null)
  await page.tap('重新加载')
  expect(page.has('自购服务3')).toBe(true)
})
