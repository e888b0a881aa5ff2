import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen } from '#demo/kit/testing'
import { addAssessRecord } from '@/common/net/generalApi'
import { backKey } from '@/shell'

const route = 'pages/technician/addAppraisalRecord/addAppraisalRecord'

async function pickTime(page: Screen, minute: string) {
  await page.tap('考核时间')
  // an hour or a day may read alike
  await page.tap(minute, 2)
  await page.tap('确定')
}

test('what is missing is told one by one, a time to come is refused, and a refused record can be sent again', async () => {
  const page = await open(route, { techId: 3102 }, { as: 'companyAdmin' })
  const submit = async () => {
    await page.tap('确定')
    return page.toast
  }
  expect(await submit()).toBe('请填写考核名称')
  await page.type('请输入考核名称', ' ')
  expect(await submit()).toBe('请填写考核项目')
  await page.type('请输入考核项目', '面部按摩')
  expect(await submit()).toBe('请选择考核方式')
  await page.tap('实操')
  expect(await submit()).toBe('请选择考核时间')
  await pickTime(page, '27')
  expect(await submit()).toBe('考核时间不能大于当前时间！')
  await pickTime(page, '26')
  expect(await submit()).toBe('请选择考核结果')
  await page.tap('不通过')
  expect(await submit()).toBe('请填写考核内容')
  await page.type('请输入考核内容', '力度不均')

  fail(addAssessRecord, { status: 500 })
  expect(await submit()).toBe('新增失败')
  expect(page.route).toBe(route)
  fail(addAssessRecord, { delay: 500 })
  await submit()
  await page.wait(1)
  backKey()
  expect(page.route).toBe(route)
  await page.wait(500)
  expect(page.toast).toBe('新增成功')
  await page.wait(500)
  expect(page.route).toBe('pages/opener')
  expect(bodiesOf(addAssessRecord).at(-1)).toEqual({
    assessContent: '力度不均',
    assessName: ' ',
    checkItemName: '面部按摩',
    checkStyle: 0,
    checkDate: '2026-12-22 14:26:00',
    result: 'un_pass',
    techId: '3102',
  })
})
