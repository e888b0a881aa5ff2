import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { changeConvertorFlag, getMemberOperatorlist, getMemberPageStatisticsData } from '@/common/net/generalApi'
import { goBack } from '@/shell'

const openTab = () => open('pages/member/member', {}, { as: 'companyAdmin' })
const last = () => bodiesOf(getMemberOperatorlist).at(-1)!

test('a dimension comes before a group, and both before the tile; a chip takes its family away', async () => {
  const page = await openTab()
  await page.tap('新客(人)')
  expect(last()).toMatchObject({ statisticsType: 'newCustomer', storeId: '', pageSize: '60' })
  await page.tap('筛选')
  await page.tapAll('金卡会员', '7天内生日')
  // as long as it isn't confirmed nothing is narrowed
  await page.tap('关闭')
  expect(sent(getMemberOperatorlist)).toHaveLength(2)
  await page.tap('筛选')
  await page.tap('确定')
  expect(last()).toMatchObject({ statisticsType: 'birthday', gradeId: expect.any(String), dateKey: expect.any(String) })
  await page.tap('清除7天内生日')
  expect(last()).toMatchObject({ statisticsType: 'newCustomer', gradeId: expect.any(String) })
  await page.tap('筛选')
  await page.tap('重置')
  expect([last().gradeId, last().statisticsType]).toEqual([undefined, 'newCustomer'])
})

test('coming back from a member leaves the list alone, from elsewhere it is loaded anew', async () => {
  const page = await openTab()
  await page.tap('林晓燕')
  expect([page.route, page.query]).toMatchObject(['pages/member/memberDetails/memberDetails', { member: { id: 501 } }])
  goBack()
  await page.settle()
  expect(sent(getMemberOperatorlist)).toHaveLength(1)
  await page.tapAll('林晓燕的操作', '修改标签')
  goBack()
  await page.settle()
  expect([sent(getMemberOperatorlist).length, sent(getMemberPageStatisticsData).length]).toEqual([2, 2])
})

test('another store changes the members and their counts', async () => {
  const page = await openTab()
  await page.tap('全部门店')
  await page.tap('花间美肤西湖店')
  await page.tap('确定')
  expect([last().storeId, bodiesOf(getMemberPageStatisticsData).at(-1)]).toEqual(['34', { storeId: '34' }])
})

test('a refused conversion stays open as it was chosen', async () => {
  const page = await openTab()
  fail(changeConvertorFlag, { msg: '系统繁忙' })
  await page.tapAll('转换标志:', '未转换', '保存修改')
  expect([page.toast, page.ticked]).toEqual(['系统繁忙', ['未转换']])
  fail(changeConvertorFlag, null)
  await page.tap('保存修改')
  expect([page.toast, bodiesOf(changeConvertorFlag).at(-1)]).toEqual([
    '转换标志调整成功',
    { customerId: '501', convertorFlag: '0' },
  ])
})
