import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  getBrandList,
  getCardItemAnalysis,
  getProjectAnalysisList,
  getProjectAnalysisStatus,
  getProjectCardAnalysisList,
  getProjectCardAnalysisStatus,
  getSerivecStautsDetails,
} from '@/common/net/generalApi'
import type { LabelItemQuery } from '@/common/net/records/labelAnalysis'

const december = { beginDate: '2026-12-01 00:00:00', endDate: '2026-12-31 23:59:59' }

test.each([
  ['projectAnalysis', '项目分析', '4302.4', getProjectAnalysisStatus, { ...december, storeId: 34 }],
  ['projectCardAnalysis', '卡项分析', '29222.1', getProjectCardAnalysisStatus, december],
])(
  '%s shows what each label has come to, and leads to what that is made of',
  async (folder, title, sold, labels, asked) => {
    const page = await open(`pages/${folder}/index`)
    expect(page.text).toContain(`${title}月份筛选2026年12月引流销售金额¥ ${sold}消耗金额`)
    expect(bodiesOf(labels)).toEqual([asked])
    await page.tap('未消耗项目数')
    expect([page.route, page.query]).toEqual([
      `pages/${folder}/components/notConsumptionAmountDetail`,
      { time: '2026-12-22', topDataItemViewType: '4', serviceTagCode: 'L1', title: '引流-未消耗项目数' },
    ])
  },
)

test('another month has its own labels or none, and a refusal leaves nothing of the old one', async () => {
  const page = await open('pages/projectAnalysis/index')
  const choose = async (...months: string[]) => {
    await page.tapAll(...months, '确认筛选')
    return [page.has('引流'), page.has('暂无数据'), page.has('重新加载')]
  }
  expect(await choose('2026年12月', '11月')).toEqual([true, false, false])
  expect(await choose('2026年11月', '10月')).toEqual([false, true, false])
  await choose('2026年10月', '12月')
  fail(getProjectAnalysisStatus, { msg: '系统繁忙' })
  expect(await choose('2026年12月', '11月')).toEqual([false, false, true])
  await page.tap('自查表')
  expect(page.query).toEqual({ time: '2026-11' })
})

const tags = { ...december, keyword: '' }
test.each([
  ['projectAnalysis', getSerivecStautsDetails, 'serviceTagCode', 'FW202612221426', 398],
  ['projectCardAnalysis', getCardItemAnalysis, 'cardTagCode', 'XK202612221426', 1980],
])('%s tells the label by its own key and narrows by one mark at a time', async (folder, items, key, code, price) => {
  const query = { time: '2026-12-22', serviceTagCode: 'L1', title: '引流-消耗金额' }
  const at = (name: string, topDataItemViewType: number) =>
    open(`pages/${folder}/components/${name}`, { ...query, topDataItemViewType })
  const page = await at('salePriceDetails', 1)
  expect(page.text).toContain(`日期：2026年12月订单编号：${code}已支付林晓燕手机号：13857126604订单金额¥${price}`)
  expect(sent(items)).toEqual([['1', { ...tags, topDataItemViewType: '1', [key]: 'L1' }]])

  await at('consumptionAmountDetail', 2)
  await page.tapAll('筛选', '美团消耗', '取消')
  await page.tapAll('筛选', '项目卡', '确认')
  expect([page.has('消耗方式美团消耗'), page.text.includes('日期：2026年12月项目卡')]).toEqual([false, true])
  await page.tap('清除项目卡')
  await at('notConsumptionAmountDetail', 4)
  expect(page.text).toContain('眼周护理欧阳若曦剩余次数3次消耗单价¥168未消耗金额¥504')
  await page.tapAll('筛选', ['眼周护理', 0], '确认')
  const asked = sent(items).map(([, query]) => query as LabelItemQuery)
  const marks = asked.map(({ verifyConsumeType, serviceId }) => verifyConsumeType ?? serviceId)
  expect(marks).toEqual([undefined, undefined, 'card', undefined, undefined, 7003])
})

test('who has bought the same twice stands there twice, also where a page ends between the two', async () => {
  const page = await open('pages/projectAnalysis/components/notConsumptionAmountDetail', {
    time: '2026-12-22',
    topDataItemViewType: 3,
    serviceTagCode: 'L1',
  })
  await page.scrollDown()
  expect(page.text.match(/剩余次数/g)).toHaveLength(17)
})

test('services are checked one by one: narrowed, sorted, and managed in their catalogue', async () => {
  const page = await open('pages/projectAnalysis/components/serviceList', { time: '2026-12' })
  const last = () => sent(getProjectAnalysisList).at(-1)
  expect(last()).toEqual(['1', tags])
  await page.tapAll('展开', '普及(普及率/普及人数)')
  expect(page.text).toContain('占总客数比例，购买此项目的客户数/总客户数')
  await page.tap('我知道了')

  await page.tapAll('态度', '维持现状', '确认', '品牌', '云水谣', '确认', '服务类型', '面部护理', '确定', '排序')
  const sortColumnList = expect.arrayContaining([{ sortColumn: 'grossMarginAmount', sortType: 'asc' }])
  const attitude = { ...tags, fiveSquareAttitudeList: ['B'] }
  expect(last()).toEqual(['1', { ...attitude, brandCodeList: ['B2'], serviceTypeIdList: [811], sortColumnList }])
  await page.tapAll('云水谣', '清空', '确认', '面部护理', '取消', '排序', '排序')
  expect(last()).toEqual(['1', attitude])
  await page.tap('管理项目')
  expect([page.route, page.query]).toEqual([
    'pages/singStore-staging/serviceProjectManage/serviceProjectManage',
    { keyword: '肌底焕活精华导入护理（加强）' },
  ])
})

test('brands come anew at each opening, and one from further down keeps its name', async () => {
  const page = await open('pages/projectAnalysis/components/serviceList', { time: '2026-12' })
  fail(getBrandList, { msg: '系统繁忙' })
  await page.tap('品牌')
  expect([page.has('花间'), page.has('大力发展')]).toEqual([false, false])
  await page.tap('关闭')
  fail(getBrandList, null)
  await page.tapAll('品牌', '查看更多', '知微', '确认', '知微')
  expect([page.has('暖玉'), page.has('青岚')]).toEqual([true, false])
  expect(bodiesOf(getBrandList).map(({ current }) => current)).toEqual([1, 1, 2, 1])
  await page.tap('确认')
  expect(page.text).toContain('态度知微服务类型')
})

test('cards have kinds of their own and send an empty order', async () => {
  const page = await open('pages/projectCardAnalysis/components/serviceList', { time: '2026-12' })
  const last = () => sent(getProjectCardAnalysisList).at(-1)
  expect(last()).toEqual(['1', { ...tags, sortColumnList: [] }])
  await page.tapAll('卡项类型', '疗程卡', '确定')
  expect(last()).toEqual(['1', { ...tags, sortColumnList: [], typeList: ['course'] }])
  await page.tap('展开')
  expect(page.text).toContain('耗卡率61%')
  await page.tap('管理卡项')
  expect(page.query).toEqual({ keyWord: '肌底焕活疗程卡（含精华导入与舒敏修护，二选一）' })
})
