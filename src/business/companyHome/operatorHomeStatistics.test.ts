import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { answer, fail, sent } from '#demo/kit/testing'
import {
  getNotConsumeStatistics,
  getOSArrivedStatistics,
  getOSGoodsStatistics,
  getOSRevenueStatistics,
  getOSServerStatistics,
  getPayModeStatistics,
} from '@/common/net/dashboardApi'
import { goBack, write } from '@/shell'
import { PANELS } from './layouts'
import operatorHomeStatistics from './operatorHomeStatistics.vue'

async function openPanels() {
  const panels = ref<InstanceType<typeof operatorHomeStatistics>>()
  const companyName = ref('')
  const page = await openHolder(
    { render: () => h(operatorHomeStatistics, { ref: panels, companyName: companyName.value }) },
    'companyAdmin',
  )
  const choose = async (companyId: number | string, name: string) => {
    companyName.value = name
    panels.value!.getHomeData({ companyId })
    await page.settle()
  }
  return { page, panels: panels.value!, choose }
}

/** What a panel shows. */
const panel = (name: string) =>
  [...document.querySelectorAll('section')].find(one => one.querySelector('h2')?.textContent === name)?.textContent

test('all stores come first, in this month; then one of them, and another period', async () => {
  const { page, choose } = await openPanels()
  const all = { dateType: 'month', beginDate: '2026-12-01' }
  expect(sent(getOSRevenueStatistics)).toEqual([[{ ...all, endDate: '' }]])
  expect(sent(getOSServerStatistics)).toEqual([[{ ...all, countOrPrice: '0', endDate: '' }]])
  expect(sent(getOSGoodsStatistics)).toEqual([[all]])
  expect(sent(getNotConsumeStatistics)).toEqual([[{}]])
  expect(panel('营收统计')).toContain('￥822,360.50营收总额（元）较上月新增+48,210.00')

  await choose(35, '花间美肤滨江店')
  expect(sent(getOSGoodsStatistics)[1]).toEqual([{ ...all, storeId: '35' }])
  expect(panel('营收统计')).not.toContain('822,360.50')

  await page.tap('本周')
  expect(sent(getOSGoodsStatistics)[2]).toEqual([{ dateType: 'week', beginDate: '2026-12-20', storeId: '35' }])
  expect(sent(getNotConsumeStatistics)).toHaveLength(3)
  expect(panel('转换率')).toContain('较上周新增')
})

test('a panel that is refused fails alone, and keeps no figures of another store', async () => {
  const { page, panels, choose } = await openPanels()
  fail(getOSRevenueStatistics, { msg: '系统繁忙' })
  panels.getHomeData()
  await page.settle()
  expect(panel('营收统计')).toContain('822,360.50')
  await choose(35, '花间美肤滨江店')
  expect([panel('营收统计'), page.route]).toEqual(['营收统计REVENUE STATISTICS系统繁忙 重新加载', 'pages/holder'])
  expect(panel('消耗统计')).toContain('消耗总额')
  fail(getOSRevenueStatistics, null)
  await page.tap('重新加载')
  expect(panel('营收统计')).toContain('营收总额')
})

test('a late answer about another period doesn’t count', async () => {
  const { page } = await openPanels()
  fail(getOSArrivedStatistics, { delay: 500 })
  page.find('本周').click()
  await page.settle()
  fail(getOSArrivedStatistics, null)
  await page.tap('今日')
  const today = panel('到店率')
  await page.wait(600)
  expect([panel('到店率'), today?.includes('41人')]).toEqual([today, true])
})

const folder = 'pages/home/operatorAndStoreHomeStatistics'
const ofStore = { storeId: '35', companyName: '滨江 & 江南店' }
const ofMonth = { dateType: 'month', ...ofStore }

test.each([
  ['目标金额', 'targetRevenueStatistics', { type: '', ...ofMonth }],
  ['营收统计', 'revenueStatistics', { type: '', ...ofMonth }],
  ['会员充值', 'revenueStatistics', { type: 'recharge', ...ofMonth }],
  ['客单价', 'guestList', ofMonth],
  ['第三方消耗', 'consumeStatistics', { type: 'third', ...ofMonth }],
  ['充值赠送', 'giveStatistics', { type: 'giveRechargeAmount', ...ofMonth }],
  ['访客人数', 'conversionRateStatistics', { type: '', ...ofMonth }],
  ['未转出会员数', 'conversionRateStatistics', { type: 'unfinish', ...ofMonth }],
  ['服务项目统计', 'serverStatistics', { type: '0', ...ofMonth }],
  ['手工费', 'serverStatistics', { type: '2', ...ofMonth }],
  ['线上订单数', 'serverStatistics', { type: '0', ...ofMonth }],
  ['未消耗统计', 'notConsumeStatistics', { type: 'service', ...ofStore }],
  ['优惠券未消耗', 'notConsumeStatistics', { type: 'coupon', ...ofStore }],
])('%s leads to %s', async (text, opens, query) => {
  const { page, choose } = await openPanels()
  await choose(35, ofStore.companyName)
  await page.tap(text)
  expect([page.route, page.query]).toEqual([`${folder}/${opens}`, query])
})

test('the lists behind sources and pay modes get them two to a row, names and all', async () => {
  const { page } = await openPanels()
  await page.tap('抖音')
  expect([page.route, page.query?.orderCode]).toEqual([`${folder}/platformRevenueOrderList`, 'douyin'])
  goBack()
  await page.settle()
  await page.tap('余额 & 微信组合')
  const { typeList, ...query } = page.query!
  expect(query).toEqual({ payMode: 'wxAndWallet', beginDate: '2026-12-01', endDate: '2026-12-31' })
  const names = (typeList as { payModeName: string }[][]).map(row => row.map(({ payModeName }) => payModeName))
  expect(names).toEqual([['微信', '银行卡'], ['余额 & 微信组合']])
})

test('amounts of one period never go out with the dates of another', async () => {
  const { page } = await openPanels()
  fail(getPayModeStatistics, { delay: 500 })
  page.find('今日').click()
  await page.settle()
  await page.tap('收款方式统计')
  expect(page.route).toBe('pages/holder')
  answer(getPayModeStatistics, () => [{ payModeCode: 'wx', payModeName: '微信', totalPrice: 12.5 }])
  await page.wait(500)
  await page.tap('收款方式统计')
  expect(page.query).toMatchObject({ beginDate: '2026-12-22', typeList: [[{ totalPrice: 12.5 }]] })
})

const names = () => [...document.querySelectorAll('h2')].map(({ textContent }) => textContent)

test('panels stand as they were arranged, for those who may see them', async () => {
  const { page, panels } = await openPanels()
  expect([names().length, names().at(0), names().at(-1)]).toEqual([12, '目标营收', '未消耗统计'])
  const [target, revenue, ...others] = names()
    .slice(0, 11)
    .map(name => ({ src: '', name }))
  write(PANELS, [revenue, target])
  write(`${PANELS}_back_up`, others)
  write('Permissions', ['appAdminHomeTargetRevenueShow', 'appAdminHomeConsumeStatisticsShow'])
  panels.setEnterLocation()
  await page.settle()
  expect(names()).toEqual(['目标营收', '未消耗统计'])
})

test('where nobody may see a panel there is no period to choose', async () => {
  const { page, panels } = await openPanels()
  write('Permissions', [])
  panels.setEnterLocation()
  panels.setOtherStaEnterLocation()
  await page.settle()
  expect([names(), page.has('本月'), document.querySelector('hr')]).toEqual([[], false, null])
})

test('an answer without figures takes none away', async () => {
  const { page, panels } = await openPanels()
  const before = panel('到店率')
  answer(getOSArrivedStatistics, () => null)
  panels.getHomeData()
  await page.settle()
  expect([panel('到店率'), sent(getOSArrivedStatistics).length]).toEqual([before, 2])
})

test('figures without a record are none', async () => {
  for (const endpoint of [getOSArrivedStatistics, getPayModeStatistics]) answer(endpoint, () => null)
  await openPanels()
  expect(panel('到店率')).toContain('客户总数：0人0%已到店客户/客户总数0人已到店客户数')
  expect(panel('收款方式统计')).toBe('收款方式统计TERRACE STATISTICS')
})
