import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  getArrivedList,
  getBookingArrivedList,
  getConsumableStatisticsList,
  getConversionList,
  getDeviceList,
  getDeviceStatisticsList,
  getOSConversionStatistics,
  getOSDeviceStatistics,
  getOSTechStatistics,
  getStoreStatistics,
  getStoreStatisticsList,
  getTechStatisticsList,
} from '@/common/net/dashboardApi'
import { topPage } from '@/shell'

const at = (name: string) => `pages/home/operatorAndStoreHomeStatistics/${name}`
const openAsCompany = (name: string, query = {}) => open(at(name), query, { as: 'companyAdmin' })
const openAsStore = (name: string, query = {}) => open(at(name), query, { as: 'storeAdmin' })
const chooseStore = () => topPage()!.offers.bindPickerChange!({ companyId: 35, companyName: '花间美肤滨江店' })

test('technicians by grade and state; another store begins with all grades, but keeps word and state', async () => {
  const page = await openAsCompany('techStatistics')
  await page.tapAll('未定级', '筛选', '已锁定', '确定')
  expect(page.has('ALL TECHNICIANS')).toBe(false)
  chooseStore()
  await page.settle()
  expect(page.has('全部技师ALL TECHNICIANS')).toBe(true)
  // marked and taken back: what is marked when the sheet is closed holds from the next load on
  await page.tapAll('筛选', '已锁定', '确定')
  expect(bodiesOf(getTechStatisticsList).map(one => [one.storeId, one.techGradeId, one.techStatus])).toEqual([
    ['', '', undefined],
    ['', 'null', undefined],
    ['', 'null', 'locked'],
    ['35', '', 'locked'],
    ['35', '', undefined],
  ])
  expect(bodiesOf(getOSTechStatistics)).toEqual([{ storeId: '' }, { storeId: '35' }])
})

test('stores by ownership, state and place, which goes out by its innermost part', async () => {
  const page = await openAsCompany('storeStatistics')
  await page.tapAll('停业(家)', '加盟(家)')
  expect([page.has('停业CLOSURE'), page.ticked]).toEqual([
    true,
    [expect.stringContaining('加盟'), expect.stringContaining('停业')],
  ])
  await page.tapAll('停业(家)', '筛选', '请选择所在地区', '确定', '确定')
  await page.tapAll('筛选', '清除天河区', '确定', '营业(家)')
  await page.tapAll('筛选', '清空', '确定')
  const asked = { pageNum: '1', name: '' }
  const franchised = { ...asked, managementType: '1' }
  expect(bodiesOf(getStoreStatisticsList)).toEqual([
    { ...asked, status: '' },
    { ...asked, status: '0' },
    { ...franchised, status: '0' },
    { ...franchised, status: '' },
    { ...franchised, status: '', districtCodes: '440106' },
    { ...franchised, status: '', cityCodes: '440100' },
    { ...franchised, status: '1', cityCodes: '440100' },
    { ...franchised, status: '1' },
  ])
  expect(bodiesOf(getStoreStatistics)).toEqual([{}, { managementType: '1' }])
})

test('counts of all stores never stand under an ownership that was refused', async () => {
  const page = await openAsCompany('storeStatistics')
  fail(getStoreStatistics, { msg: '系统繁忙' })
  await page.tap('自营(家)')
  expect([page.has('门店总数(家)'), page.has('重新加载')]).toEqual([false, true])
})

test('devices by product or store, then one by one as they are connected and run', async () => {
  const page = await openAsCompany('deviceStatistics')
  await page.tap('门店设备')
  expect(bodiesOf(getDeviceStatisticsList).map(({ countType }) => countType)).toEqual(['productId', 'companyId'])
  await page.tap('在线(台)')
  expect([page.route, page.has('在线设备'), page.ticked]).toEqual([
    at('deviceStatisticsList'),
    true,
    [expect.stringContaining('在线')],
  ])
  await page.tapAll('筛选', '空闲', '确定', '离线设备(台)')
  expect(page.has('筛选')).toBe(false)
  await page.tapAll('离线设备(台)', '筛选', '忙碌', '确定', '筛选', '清空')
  expect(bodiesOf(getDeviceList).map(({ status, runStatus }) => [status, runStatus])).toEqual([
    ['1', undefined],
    ['1', '0'],
    ['0', undefined],
    [undefined, undefined],
    [undefined, '1'],
    [undefined, undefined],
  ])
  expect([sent(getOSDeviceStatistics).length, page.has('全部设备')]).toEqual([2, true])
  const store = await openAsStore('deviceStatistics')
  expect([store.has('产品设备'), store.has('门店设备')]).toEqual([true, false])
})

test('of consumables that run out to the records of each', async () => {
  answer(getConsumableStatisticsList, () => ({
    records: [{ id: 12, name: '床单', isWarn: 1, remainStock: 0, outStockNum: 1200, unit: '件' }],
    total: 1,
  }))
  const page = await openAsCompany('consumableStatistics')
  await page.tap('预警总数量(件)')
  chooseStore()
  await page.settle()
  for (const text of ['剩余库存：-件', '出库：1200件', '入库：-件']) expect(page.text).toContain(text)
  expect(bodiesOf(getConsumableStatisticsList).map(({ storeId, isWarn }) => [storeId, isWarn])).toEqual([
    ['', ''],
    ['', '1'],
    ['35', '1'],
  ])
  await page.tap('床单的记录')
  expect([page.has('出库记录'), page.has('入库记录')]).toEqual([true, true])
})

const customer = {
  customerId: 501,
  customerName: '林 & 晓 #1%',
  customerPhone: '13857126604',
  customerAvatar: '/a.png',
}

test.each([
  [
    'conversionRateStatistics',
    getConversionList,
    ['转成会员时间：2026-11-02', '到店时间：2026-11-02', '最后一次访问时间：2026-12-20'],
  ],
  ['arrivalRateStatistics', getArrivedList, ['到店时间：2026-12-19', '到店时间：2026-12-19', '到店时间：2026-12-19']],
  [
    'bookingArrivalRateStatistics',
    getBookingArrivedList,
    ['预约项目：-', '到店时间：2026-12-19 10:00', '预约时间：2026-12-18'],
  ],
] as const)('%s: all customers, those who did and those who didn’t', async (name, endpoint, lines) => {
  answer(endpoint, () => ({
    records: [
      {
        ...customer,
        flag: 1,
        conversionTime: '2026-11-02 09:30',
        loginTime: '2026-12-20 18:00',
        arrivedTime: '2026-12-19 10:00',
        bookingTime: '2026-12-18',
      },
    ],
    total: 1,
  }))
  const page = await openAsCompany(name, { dateType: 'week', storeId: 34, companyName: '花间美肤西湖店', type: '' })
  const seen = [page.has(lines[0])]
  await page.tap(name.startsWith('conv') ? '已转会员(人)' : '已到店客户(人)')
  seen.push(page.has(lines[1]))
  await page.tap(name.startsWith('conv') ? '未转成会员(人)' : '未到店客户(人)')
  seen.push(page.has(lines[2]), page.has('138****6604'), page.has('花间美肤西湖店'))
  expect(seen).toEqual([true, true, true, true, true])
  const asked = {
    storeId: '34',
    beginDate: '2026-12-20',
    endDate: '2026-12-26',
    dateType: 'week',
    current: '1',
    keyWord: '',
  }
  expect(bodiesOf(endpoint)).toEqual(['2', '1', '0'].map(status => ({ ...asked, status })))
  await page.tap('林 & 晓 #1%')
  const { customerId: id, customerName: nickname, customerAvatar: avatar } = customer
  expect([page.route, page.query]).toEqual([
    'pages/member/memberDetails/memberDetails',
    { member: { id, nickname, avatar } },
  ])
})

test('opened from a figure of the home the page begins with its customers', async () => {
  await openAsCompany('conversionRateStatistics', { type: 'unfinish' })
  expect(bodiesOf(getConversionList)).toMatchObject([{ storeId: '', status: '0', dateType: 'month' }])
  expect(bodiesOf(getOSConversionStatistics)).toMatchObject([{ storeId: '', beginDate: '2026-12-01' }])
})

test('who has booked more than once stands there with each booking', async () => {
  const bookings = Array.from({ length: 12 }, (_, at) => ({ ...customer, serviceName: `护理 ${at}` }))
  // this server doesn't count its rows
  answer(
    getBookingArrivedList,
    ({ current }) => ({ records: bookings.slice(current * 10 - 10, current * 10) }) as never,
  )
  const page = await openAsCompany('bookingArrivalRateStatistics')
  await page.scrollDown()
  expect([page.has('护理 9'), page.has('护理 11')]).toEqual([true, true])
})
