import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import {
  businessExamineAgree,
  businessExamineRefuse,
  getExamineList,
  getStoreDailyList,
  getStoreDeviceList,
  getStoreGoods,
} from '@/common/net/generalApi'
import { getOrderList } from '@/common/net/orderApi'
import type { StoreDevice } from '@/common/net/records/companyDevices'
import type { Order } from '@/common/net/records/order'
import { goBack } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const at = (name: string, query = {}) =>
  open(`pages/storeManage/${name}`, { storeId: 34, ...query }, { as: 'companyAdmin' })

test('among all, decided approvals stay out while the list goes on, until it is asked for anew', async () => {
  const page = await at('examine')
  expect(page.text).toContain('共20条，待审批13｜已审批7')
  await page.tapAll('审核通过', '取消', '审核通过', '确定', '审核不通过', '确定')
  expect([page.toast, page.has('共18条，待审批11｜已审批9')]).toEqual(['已拒绝', true])
  await page.scrollDown()
  expect(bodiesOf(getExamineList).at(-1)).toMatchObject({ status: '', pageNum: '2' })
  expect(page.text.match(/申请/g)).toHaveLength(18)
  const decided = [businessExamineAgree, businessExamineRefuse].flatMap(one => bodiesOf(one))
  expect(decided).toEqual([{ operationIdList: [5201] }, { operationIdList: [5202] }])
  await page.tap('全部', 1)
  expect(page.text).toContain('共20条，待审批11｜已审批9订单申请审核通过')
})

test('a state’s own list tells how many it has; only the others are counted besides', async () => {
  const page = await at('examine')
  const before = bodiesOf(getExamineList).length
  await page.tap('待审批')
  expect(page.text).toContain('共13条，待审批13｜已审批7')
  await page.tapAll('审核通过', '确定')
  expect(page.text).toContain('共12条，待审批12｜已审批8')
  const asked = bodiesOf(getExamineList).slice(before)
  expect(asked.map(({ status }) => status)).toEqual(['1', '2', '0', '1', '2'])
})

test('approvals of chosen days; once all of them are decided the list is empty', async () => {
  const page = await at('examine')
  await page.tapAll('全部审核记录', '截止日期', '21日', '确认筛选')
  expect(page.text).toContain('指定日期2026/12/22 ~ 2026/12/21')
  const days = { storeId: '34', beginDate: '2026-12-22', endDate: '2026-12-21' }
  expect(bodiesOf(getExamineList).at(-1)).toMatchObject(days)
  await page.tapAll('指定日期', '截止日期', '22日', '确认筛选')
  const count = Number(/共(\d+)条/.exec(page.text)![1])
  expect(count).toBeGreaterThan(1)
  for (let nth = 0; nth < count; nth++) await page.tapAll('审核通过', '确定')
  expect([page.has('共0条'), page.has('暂无数据')]).toEqual([true, true])
  await page.tapAll('指定日期', '清除')
  expect(page.text).toContain('全部审核记录')
  expect(bodiesOf(getExamineList).at(-1)).toMatchObject({ beginDate: '', endDate: '' })
})

test('reports by name; one opens whole, with its pictures', async () => {
  const page = await at('daily')
  await page.type('输入名称搜索', '周敏')
  await page.tap('搜索')
  const all = { storeId: '34', pageNum: '1', beginDate: '', endDate: '' }
  expect(bodiesOf(getStoreDailyList)).toEqual([
    { ...all, keyword: '' },
    { ...all, keyword: '周敏' },
  ])
  const report = { id: 1, type: 'technician', creatorName: '周敏', allIncome: '0.50', reviewNum: 0 }
  const texts = { unfinishedJob: '50% & 100%? #3', dailyResVoList: [{ accessory: 'a.png' }, { accessory: 'b.png' }] }
  answer(getStoreDailyList, () => ({
    records: [
      { ...report, ...texts },
      { ...report, id: 2, type: 'manager' },
      { ...report, id: 3, type: 'mentor' },
    ],
    total: 3,
  }))
  await page.tap('搜索')
  expect(page.text).toContain(
    '周敏总营收0.50接待客户数服务客户数预约数量消耗金额销售数量回访数量0今日完成的工作：无查看全部' +
      '周敏总营收0.50服务客户数消耗金额今日完成的工作：无查看全部周敏今日完成的工作：无',
  )
  await page.tap('查看全部')
  expect(page.text).toContain('今日完成的工作：-今日未完成的工作：50% & 100%? #3备注：-图片：')
  await page.tap('查看图片', 1)
  expect(phone.viewPictures).toHaveBeenCalledWith(['a.png', 'b.png'], 'b.png')
  goBack()
  await page.settle()
  await page.tap('查看全部', 1)
  expect(page.text).toContain('图片：-')
})

test.each<[page: string, deviceType: string, device: Partial<StoreDevice>, text: string]>([
  [
    'beautyDevice',
    'instrument',
    { deviceAlias: '热疗舱', productName: '热疗', deviceKey: '86153', isOnline: '0' },
    '热疗舱离线设备编码：WM2产品名称：热疗SN码：--IMEI码：86153',
  ],
  ['checkDevice', 'check', { deviceSn: 'SN8' }, 'WM2在线设备编码：WM2SN码：SN8'],
  [
    'payDevice',
    'advertisement',
    { deviceAlias: '前台屏', pixel: '1280*800', width: 1280 },
    '前台屏在线内存：--B分辨率：1280*800分辨率宽度：1280分辨率高度：-',
  ],
])('%s has the devices of its kind', async (name, deviceType, device, text) => {
  answer(getStoreDeviceList, () => ({ records: [{ id: 1, deviceCode: 'WM2', ...device }], total: 1 }))
  const page = await at(name)
  expect(page.text).toContain(text)
  await page.type('输入设备名称搜索', '舱')
  await page.tapAll('搜索', '清除')
  const asked = { storeId: '34', pageNo: '1', deviceType }
  expect(bodiesOf(getStoreDeviceList)).toEqual(['', '舱', ''].map(keyword => ({ ...asked, keyword })))
  if (name === 'payDevice') return
  await page.tap('设备编码：')
  expect(phone.copyText).toHaveBeenCalledWith('WM2')
})

test('services on and off the shelf', async () => {
  const service = { goodsId: 1, goodsName: '眼周护理', typeName: '面部护理', price: 168 }
  answer(getStoreGoods, () => ({
    records: ['2', '0', '1'].map((status, id) => ({ ...service, id, status })),
    total: 3,
  }))
  const page = await at('serviceList')
  expect(page.text).toContain('眼周护理售卖中面部护理售卖价：¥168眼周护理已下架')
  expect(page.text.match(/已下架/g)).toHaveLength(2)
})

test('an order leads to its detail, customer and technician, and its number is copied', async () => {
  const order: Order = { id: 7, orderCode: 'YY1', orderType: 'booking', customerId: 501, customerNickname: '林晓燕' }
  const booked = { bookDate: '2026-12-22', bookTime: '13:00', techName: '周敏', items: [{ goodsName: '眼周护理' }] }
  answer(getOrderList, () => ({
    records: [
      { ...order, ...booked, techId: 3002 },
      { ...order, ...booked, id: 8, techName: '未定' },
    ],
    total: 2,
  }))
  const page = await at('orderList', { type: 'booking' })
  expect(bodiesOf(getOrderList)).toEqual([{ storeId: '34', pageNum: '1', orderCode: '', orderType: 'booking' }])
  expect(page.text).toContain('预约时间：2026-12-22 13:00服务项目：眼周护理预约技师：周敏备注：--')
  await page.tapAll('订单编号:YY1｜复制', '未定')
  expect([page.toast, page.route]).toEqual(['复制成功', 'pages/storeManage/orderList'])
  for (const [text, route, query] of [
    ['周敏', 'pages/staffManage/staff-detail', { propData: { userType: 'technician', id: 3002 } }],
    ['林晓燕', 'pages/singStore-member/memberDetails/memberDetails', { memberId: '501' }],
    ['备注：', 'pages/singStore-home/billing/detail', { id: '7' }],
  ] as const) {
    await page.tap(text)
    expect([page.route, page.query]).toEqual([route, query])
    goBack()
    await page.settle()
  }
})
