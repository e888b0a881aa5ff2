import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  deviceFaultLog,
  getCheckDeviceList,
  getDevicesLogList,
  getPlayDeviceList,
  getProductDeviceList,
  toIgnoreFaultLog,
} from '@/common/net/generalApi'
import { phone } from '@/shell/phone/doubles'

const as = 'companyAdmin'
const kinds = [getProductDeviceList, getPlayDeviceList, getCheckDeviceList] as const
const asked = () => kinds.map(kind => bodiesOf(kind).at(-1))

test('all kinds of devices are found by one word, each with its own pages', async () => {
  const page = await open('pages/devices/devicesList/devicesList', { storeId: 34, index: '2' }, { as })
  const query = { pageSize: '15', pageNum: '1', companyId: '34', keyword: '', productName: '' }
  expect(asked()).toEqual([query, query, query])
  expect(page.text).toMatch(/智能肤质检测仪设备类型：肤质检测设备状态：在线中.*设备编码：JC20510 复制/)
  await page.tap('JC20510')
  expect([page.toast, phone.copyText.mock.lastCall]).toEqual(['复制成功', ['JC20510']])

  await page.type('请输入设备名称', '广告屏')
  await page.tap('搜索')
  const found = { ...query, keyword: '广告屏', productName: '广告屏' }
  expect(asked()).toEqual([found, found, found])
  await page.tapAll('播放设备', '前台广告屏')
  expect(page.route).toBe('pages/devices/PlayDevicesDetail/PlayDevicesDetail')
})

test('further pages of one kind leave the others alone; a device without a name goes by its code', async () => {
  const page = await open('pages/devices/devicesList/devicesList', {}, { as })
  expect(page.has('WM202668在线')).toBe(true)
  await page.scrollDown()
  expect(asked().map(query => query?.pageNum)).toEqual(['2', '1', '1'])
  await page.tap('WM202668')
  expect(page.query).toEqual({ deviceCode: 'WM202668', productKey: 'a1Qk8ZtR2mW', id: '4604' })
})

test('a player shows what its list has, also what is empty there', async () => {
  const page = await open('pages/devices/devicesList/devicesList', { index: 1 }, { as })
  await page.tap('候客区电视 4')
  expect(page.text).toMatch(/产品名称：候客区电视 4分辨率：1920\*1080内存：B存储：32GB.*设备编号：PL73152 复制/)
})

const show = (query = {}) =>
  open(
    'pages/devices/commonDeviceDetail/commonDeviceDetail',
    { deviceCode: 'WM202600', productKey: 'a1Qk8ZtR2mW', id: 4600, ...query },
    { as },
  )

test.each([
  ['web', 'WM202600', 'geo:30.2741,120.1551?q=30.2741,120.1551('],
  ['ios', 'WM202600', 'maps://?ll=30.2741,120.1551&q='],
  ['web', 'WM202719', undefined],
] as const)('on %s the place of %s opens %s', async (platform, deviceCode, address) => {
  phone.platform.mockReturnValue(platform)
  const page = await show({ deviceCode })
  expect(page.has(`设备编号：${deviceCode}`)).toBe(true)
  const href = document.querySelector('a')?.getAttribute('href')
  expect(href?.slice(0, address?.length)).toBe(address)
})

test('a fault is ignored only where the server does so, and the log tells how it stands either way', async () => {
  const page = await show()
  await page.tap('故障')
  fail(toIgnoreFaultLog, { message: '该故障已被处理' })
  await page.tap('忽略')
  expect([page.toast, sent(getDevicesLogList).length]).toEqual(['该故障已被处理', 2])
  fail(toIgnoreFaultLog, null)
  await page.tap('忽略')
  expect([page.toast, page.text.match(/故障状态：(待处理|忽略|已处理)/g)]).toEqual([
    '已忽略',
    ['故障状态：忽略', '故障状态：待处理', '故障状态：忽略', '故障状态：已处理'],
  ])
})

test('what is typed on a fault arrives whole, stays after a refusal, and stands there for the next fault', async () => {
  const page = await show({ index: 1 })
  await page.tap('处理')
  await page.type('处理结果：', '换新 1/2 #3')
  await page.type('备注：', '..')
  fail(deviceFaultLog, { message: '系统繁忙' })
  await page.tap('提交')
  expect([page.toast, page.field('处理结果：').value]).toEqual(['系统繁忙', '换新 1/2 #3'])
  fail(deviceFaultLog, null)
  await page.tap('提交')
  expect(sent(deviceFaultLog).at(-1)?.slice(0, 3)).toEqual(['4801', '换新 1/2 #3', '.. '])
  expect([page.toast, page.has('处理结果：换新 1/2 #3处理意见：..')]).toEqual(['已处理', true])
  await page.tap('处理')
  expect(page.field('备注：').value).toBe('..')
})
