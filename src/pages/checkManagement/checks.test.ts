import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import { getCheckRecordRecord, getCheckRecordRecordInfo } from '@/common/net/generalApi'
import { getCheckRecord, getCheckRecordDetail } from '@/common/net/orderApi'
import { resultsOf } from './rates'

const as = { as: 'companyAdmin' } as const

test.each([
  ['mc', 0.4567, '45.67'],
  ['yy', 45.6, '45.60'],
  [undefined, undefined, '0.00'],
])('a rate of %s, %s, is %s percent', (product, rate, shown) => {
  expect(resultsOf({ id: 1, product, recordResultInfoVos: [{ rate }] })[0]!.rate).toBe(shown)
})

test('a check has three results in the list and all of them in full', async () => {
  const page = await open('pages/checkManagement/checkManagement', { storeId: 34 }, as)
  expect(page.text).toMatch(/会员：林晓燕\S* \S+82分水分72.00%油脂64.50%皱纹88.00%会员/)
  await page.type('请输入会员名称', '林晓燕')
  await page.tap('搜索')
  expect(bodiesOf(getCheckRecordRecord).at(-1)).toEqual({
    current: '1',
    size: '10',
    memberName: '林晓燕',
    companyId: '34',
  })
  await page.tap('82分')
  expect(bodiesOf(getCheckRecordRecordInfo)).toEqual([{ checkId: '6100' }])
  expect(page.text).toContain('毛孔 58.00%')
})

test('the three kinds load side by side, and are searched and pulled down together', async () => {
  const page = await open('pages/checkRecord/checkRecord', {}, as)
  await page.type('请输入检测人名称', '林晓燕')
  await page.tap('搜索')
  const asked = (keyword: string) => ['0', '1', '2'].map(checkType => ({ checkType, pageNum: '1', keyword }))
  expect(bodiesOf(getCheckRecord)).toEqual([...asked(''), ...asked('林晓燕')])

  const card = document.querySelector('.pane section')!
  for (const [type, clientY] of [
    ['touchstart', 100],
    ['touchmove', 200],
    ['touchend', 200],
  ] as const)
    card.dispatchEvent(
      Object.assign(new Event(type, { bubbles: true }), {
        touches: [{ clientX: 0, clientY }],
        changedTouches: [{ clientX: 0, clientY }],
      }),
    )
  await page.settle()
  expect(bodiesOf(getCheckRecord).slice(6)).toEqual(asked('林晓燕'))
})

test('what was not measured stays blank', async () => {
  answer(getCheckRecordDetail, () => ({ checkResultList: [{ typeName: '水分', level: '0', rate: 0, fxsj: '昨天' }] }))
  const page = await open('pages/checkRecord/checkRecordDetail', { id: 6100 }, as)
  expect(page.text).toBe('检查结果种类：水分级别：指标检测值：分析时间：昨天入库时间：更新时间：')
})
