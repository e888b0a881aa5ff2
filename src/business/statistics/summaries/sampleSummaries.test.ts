import { expect, test, vi } from 'vitest'
import { open } from '#demo/kit/testing'

const of = (name: string) => `pages/operatorStatistics/${name}`
const show = (route: string) => open(route, {}, { as: 'companyAdmin' })

test.each<[route: string, tab: string, ...columns: [name: string, below: RegExp][]]>([
  ['pages/storeStatistics/storeStatistics', '加盟', ['已歇业', /^$/], ['开业中', /^开业中.*直营.*加盟$/]],
  [
    'pages/deviceStatistics/deviceStatistics',
    '非联网',
    ['故障', /^故障.*产品：肩颈舒缓$/],
    ['忙碌', /^忙碌.*产品：无$/],
  ],
  ['pages/memberStatistics/memberStatistics', '年', ['沉睡', /^沉睡(林晓燕会员等级：金卡会员){3}$/]],
  ['pages/businessStatistics/businessStatistics', '周', ['充值', /^$/]],
  [
    of('TechBusinessRanking/TechBusinessRanking'),
    '年',
    ['服务', /^服务排行榜服务人数服务金额1周敏145000/],
    ['销售', /^销售排行榜销售金额1周敏4502.252/],
    ['总榜', /^总榜服务金额销售金额1周敏52532.234502.25/],
  ],
  [of('inOutStatistics/inOutStatistics'), '', ['入库', /^入库.*新增库存：100/], ['出库', /^出库.*消耗数量：100/]],
  [of('visitorStatistics/visitorStatistics'), '', ['线下', /^线下沈知夏/], ['线上', /^线上林晓燕/]],
  [of('techDataStatistics/techDataStatistics'), '月', ['休假', /^休假(logo[^3]+3){3}$/]],
])('%s: the tapped column has its rows, and a tab changes nothing', async (route, tab, ...columns) => {
  const page = await show(route)
  const shown = () => [...document.querySelectorAll('.group')].map(({ textContent }) => textContent)
  const before = shown()
  if (tab) await page.tap(tab)
  expect(shown()).toEqual(before)
  for (const [name, below] of columns) {
    await page.tap(name)
    expect(shown()[1] ?? '').toMatch(below)
  }
})

test('a type of devices is marked; a store leads to its technicians', async () => {
  const devices = await show('pages/deviceStatistics/deviceStatistics')
  await devices.tapAll('类型', '播放设备')
  expect([devices.has('播放设备'), devices.has('类型')]).toEqual([true, false])
  const duties = await show(of('techDataStatistics/techDataStatistics'))
  await duties.tap('云水谣钱江店')
  expect(duties.text).toContain('列表明细周敏入职时间：2019/03/04')
})

test('up to three consumables to compare, those of one name apart; marks wait for 确定, also after 取消', async () => {
  const page = await show(of('inOutStatistics/history/history'))
  await page.tapAll('请选择对比耗材', ['小气泡', 1], '小气泡', 'Tavra', '舒缓冷敷凝胶')
  expect([page.toast, page.ticked]).toEqual(['最多选择三个', ['小气泡', 'Tavra', '小气泡']])
  await page.tap('取消')
  expect(page.has('请选择对比耗材')).toBe(true)
  await page.tapAll('请选择对比耗材', '确定')
  expect(page.has('小气泡 Tavra 小气泡')).toBe(true)
  await page.tapAll('小气泡 Tavra 小气泡', '小气泡', ['小气泡', 1], 'Tavra', '确定')
  expect(page.has('请选择对比耗材')).toBe(true)
})

test('lines are invented once for all spans', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  const page = await show(of('visitorStatistics/history/history'))
  const sets = log.mock.calls.map(([text]) => JSON.parse(text) as number[][])
  expect(sets.map(([online, offline]) => [online!.length, offline!.length])).toEqual([
    [24, 24],
    [7, 7],
    [12, 12],
    [5, 5],
  ])
  const lines = () => [...document.querySelectorAll('figure path')].map(path => path.getAttribute('d'))
  const before = lines()
  await page.tap('年')
  expect(page.has('2022')).toBe(true)
  await page.tap('日')
  expect(lines()).toEqual(before)
})
