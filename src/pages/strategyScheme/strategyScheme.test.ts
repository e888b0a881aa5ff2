import '#demo/kit/namedDays'
import { afterEach, expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  deleteStrategy,
  getProjectList,
  getStrategyDetail,
  getStrategySchemePage,
  saveCustomerGroup,
  useSchemeAPI,
} from '@/common/net/generalApi'
import { openPage, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const openList = () => open('pages/strategyScheme/strategyScheme', {}, { as: 'companyAdmin' })
const openDetail = (id: number) =>
  open('pages/strategyScheme/strategySchemeDetail/index', { id }, { as: 'companyAdmin' })
const asked = () => bodiesOf(getStrategySchemePage).at(-1)

afterEach(() => {
  for (const endpoint of [getProjectList, getStrategyDetail, saveCustomerGroup, useSchemeAPI]) fail(endpoint, null)
})

test('strategies are looked for by indicators with a bound, one of each group', async () => {
  const page = await openList()
  expect(asked()).toEqual({ current: 1, size: 10, indicatorList: [] })
  await page.tapAll('筛选', '客流', '复购率', '营收', '月人效', ['大于（>)', 1])
  expect(page.has('+策略')).toBe(false)
  for (const [typed, kept] of [
    ['007.129', '7.12'],
    ['5.', '5'],
    ['.5', '.5'],
  ]) {
    await page.type('客流指标值', typed!)
    expect((page.field('客流指标值') as HTMLInputElement).value).toBe(kept)
  }
  await page.type('营收指标值', '0')
  await page.tap('确定(2+策略)')
  const ofFlow = { indicatorCode: 'repurchaseRate', indicatorValue: '.5', operator: '0', symbol: '<', name: '复购率' }
  const ofRevenue = { indicatorCode: 'efficiency', indicatorValue: '0', operator: '2', symbol: '>', name: '月人效' }
  expect(asked()?.indicatorList).toEqual([
    { ...ofFlow, value: '.5' },
    { ...ofRevenue, value: '0' },
  ])
  await page.tap('复购率<.5')
  expect(asked()?.indicatorList).toEqual([{ ...ofRevenue, value: '0' }])

  // the sheet keeps its own choice until it is reset
  await page.tapAll('筛选', '确定(2+策略)', '筛选', '重置')
  expect(page.has('+策略')).toBe(false)
  await page.tap('关闭')
  expect([page.has('复购率<.5'), asked()?.indicatorList.length]).toEqual([true, 2])
})

test('a plan that is put to use closes the plans, and its strategy tells how far it has come', async () => {
  const page = await openList()
  await page.tap('启用方案')
  expect([page.has('推荐方案一'), page.has('5.00万')]).toEqual([true, true])
  fail(useSchemeAPI, { msg: '系统繁忙' })
  await page.tap('启用方案方案一')
  expect([page.toast, page.has('推荐方案一')]).toEqual(['系统繁忙', true])
  fail(useSchemeAPI, null)
  await page.tap('启用方案方案一')
  expect([page.toast, page.has('推荐方案一')]).toEqual(['已启用方案方案一', false])
  await page.wait(1000)
  fail(getStrategyDetail, { msg: '策略不存在' })
  await page.tap('已启用方案方案一')
  expect([page.toast, page.has('方案执行情况')]).toEqual(['策略不存在', false])
  fail(getStrategyDetail, null)
  await page.tap('已启用方案方案一')
  expect(page.text).toMatch('23100（元）完成46.2%目标营收：50000（元）')
})

test('a strategy goes once that was agreed to', async () => {
  const page = await openList()
  await page.tapAll('删除', '取消')
  expect(sent(deleteStrategy)).toEqual([])
  await page.tapAll('删除', '确定')
  await page.wait(1000)
  expect([sent(deleteStrategy)[0]?.[0], page.has('十二月冲刺策略'), page.has('老客回流策略')]).toEqual([
    '71',
    false,
    true,
  ])
})

test.each([
  ['StartUsing', '启用方案'],
  ['Delete', '删除'],
])('with the right to %s alone nothing else is offered', async (right, offered) => {
  const page = await open('pages/operate/operate', {}, { as: 'companyAdmin' })
  write('Permissions', [`appAdminOprStoreDataStrategicPlan${right}`])
  await openPage('pages/strategyScheme/strategyScheme')
  await page.settle()
  expect([page.has(`展开全部指标${offered}2026`), page.has('筛选')]).toEqual([true, false])
})

test('consumers of a plan become a group once; then the plans say so, and the same one stays in front', async () => {
  const page = await openList()
  await page.tap('启用方案')
  fail(saveCustomerGroup, { msg: '系统繁忙' })
  await page.tap('保存群组')
  expect([page.toast, page.has('推荐方案一')]).toEqual(['系统繁忙', true])
  fail(saveCustomerGroup, null)
  await page.tapAll('保存群组', '保存群组')
  expect(bodiesOf(saveCustomerGroup).slice(1)).toEqual([
    {
      targetId: 711,
      groupName: '2026-12-01 00:00:00-推荐方案一-会员群组',
      projectItemList: [6, 7, 8].map(id => expect.objectContaining({ id })),
    },
  ])
  await page.wait(1000)
  expect([sent(getProjectList).length, page.has('5.00万')]).toEqual([2, true])
  // that of another plan
  page.find('保存群组')
  expect(() => page.find('保存群组', 1)).toThrow('not to be seen')
})

test('a group that was saved isn’t offered again, even where the plans don’t come anew', async () => {
  const page = await openList()
  await page.tap('启用方案')
  fail(getProjectList, { msg: '系统繁忙' })
  await page.tap('保存群组')
  await page.wait(1000)
  expect([page.toast, page.has('推荐方案一')]).toEqual(['系统繁忙', true])
  // that of another plan
  expect(() => page.find('保存群组', 1)).toThrow('not to be seen')
})

test('groups are saved only for strategies of the own company', async () => {
  const page = await openList()
  await page.tap('启用方案', 2)
  expect(() => page.find('保存群组')).toThrow('not to be seen')
})

test('the plan in front goes into the album', async () => {
  const page = await openList()
  await page.tapAll('启用方案', '下载方案一')
  expect([page.toast, phone.pictureOf.mock.calls[0]?.[0].textContent]).toEqual([
    '图片保存成功',
    expect.stringMatching('推荐方案一'),
  ])
})

test('a strategy without plans opens nothing, nor does one whose plans don’t come', async () => {
  const page = await openList()
  fail(getProjectList, { msg: '系统繁忙' })
  await page.tap('启用方案')
  expect([page.toast, page.has('预计营收值达到')]).toEqual(['系统繁忙', false])
  fail(getProjectList, null)
  await page.scrollDown()
  await page.tap('启用方案', 10)
  expect([page.toast, page.has('预计营收值达到')]).toEqual(['暂无推荐方案', false])
})

test('a strategy in use shows how far it has come, kind by kind, round and round', async () => {
  const page = await openDetail(73)
  expect([page.has('目标达成情况'), page.has('推荐方案')]).toEqual([true, false])
  expect(page.text).toMatch('达成率其他3订单所需成本')
  const kinds = []
  for (const button of ['上一个', '上一个', '下一个', '下一个', '下一个']) {
    await page.tap(button)
    kinds.push(
      page.text
        .match(/项目达成情况(.+?)完成度(.+?%)/)
        ?.slice(1)
        .join(' '),
    )
  }
  expect(kinds).toEqual(['套装 12.5%', '服务项目 150%', '套装 12.5%', '项目卡 58%', '商品 0%'])
})

test('one without a plan in use shows those that are recommended, and all its conditions on a tap', async () => {
  const page = await openDetail(71)
  expect([page.has('目标达成情况'), page.has('推荐方案'), page.has('月人效')]).toEqual([false, true, false])
  await page.tap('展开全部指标')
  expect([page.has('月人效>= 18360元'), page.has('启用方案')]).toEqual([true, false])
  answer(getProjectList, () => [])
  expect((await openDetail(71)).has('暂无数据')).toBe(true)
})
