import { expect, test, vi } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { getProductDeviceList1, productDeviceSave } from '@/common/net/deviceApi'
import * as mqtt from '@/common/net/mqtt'

const connect = vi.spyOn(mqtt, 'initMqttClient').mockReturnValue()
const show = (query = {}) => open('pages/deviceManage/deviceManage', query, { as: 'companyAdmin' })
const asked = (at = -1) => bodiesOf(getProductDeviceList1).at(at)

test('devices are narrowed by what is confirmed, and sorted by one count at a time', async () => {
  const page = await show({ store: '{"id":34,"name":"花间美肤西湖店"}' })
  expect([connect.mock.calls, asked()]).toEqual([[[]], { isDeleted: 0, pageNo: 1, companyId: 34 }])
  await page.tapAll('筛选', '停用', '离线', '信号-差', '确认')
  expect(asked()).toEqual({ isDeleted: 0, pageNo: 1, companyId: 34, status: 1, isOnline: '0', deviceSign: '0' })
  await page.tapAll('清除花间美肤西湖店', '清除信号-差')
  expect(asked()).toEqual({ isDeleted: 0, pageNo: 1, status: 1, isOnline: '0' })
  expect(page.text).toMatch(/已停用「离线」 信号-无设备名称：/)

  // taken back on the sheet alone, they hold until the next load
  await page.tapAll('筛选', '清除', '关闭')
  expect([page.has('停用'), sent(getProductDeviceList1).length]).toEqual([true, 4])
  await page.tapAll('可用次数排序', '可用次数排序', '总次数排序')
  expect([asked(-3), asked(-2), asked()]).toEqual([
    { isDeleted: 0, pageNo: 1, sortColumnAvailableCount: 'desc' },
    { isDeleted: 0, pageNo: 1, sortColumnAvailableCount: 'asc' },
    { isDeleted: 0, pageNo: 1, sortColumnTotalCount: 'desc' },
  ])
})

test('a name that is refused stays to be mended; what is saved stands in the list', async () => {
  const page = await show()
  expect(page.text).toMatch(/热疗舱.*?不限次数可用次数12次已用总次数不限次数总次数备注：使用前/)
  await page.tap('编辑名称')
  expect([page.route, page.field('编辑名称').value]).toEqual(['pages/deviceManage/deviceManage', '水光导入仪 A2'])
  await page.type('编辑名称', '')
  fail(productDeviceSave, { message: '名称不能为空' })
  await page.tap('确定')
  expect([page.toast, page.field('编辑名称').value]).toEqual(['名称不能为空', ''])
  fail(productDeviceSave, null)
  await page.tapAll('取消', '编辑备注')
  await page.type('编辑备注', '靠窗 #2 & 50%')
  await page.tap('确定')
  expect(bodiesOf(productDeviceSave).at(-1)).toEqual({ id: 4600, remark: '靠窗 #2 & 50%' })
  expect([page.toast, page.has('备注：靠窗 #2 & 50%')]).toEqual(['编辑成功！', true])
})
