import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  adjustProbeNum,
  deviceConsumableDelete,
  deviceConsumableSave,
  getConsumeUseRecords,
  getDeviceAdjustList,
  getDeviceOperationData,
  getDeviceRunRecordList,
  getDeviceUnitsBusinessConfigGroup,
  getProductDeviceNumRecord,
  getTimeBusinessRecordList,
  productDeviceBusinessUpdate,
  saveTimeBusiness,
  sheBeiTanTouYunXingByDeviceId,
  sheBeiYunXingByDeviceId,
} from '@/common/net/deviceApi'

const show = (id = 4600) =>
  open('pages/deviceManage/deviceDetails/deviceDetails', { itemData: { id } }, { as: 'companyAdmin' })
const device = { deviceId: 4600, deviceCode: 'WM202600', productKey: 'a1Qk8ZtR2mW' }

test('a device gets more uses once, however often it is confirmed', async () => {
  const page = await show()
  await page.tapAll('调整次数', '确认')
  expect([page.toast, bodiesOf(productDeviceBusinessUpdate)]).toEqual(['请输入调整次数', []])
  await page.type('输入调整次数', '14')
  page.find('确认').click()
  await page.tap('确认')
  const change = { ...device, deviceCountType: 0, changeNumber: '14', doUseConsumable: null }
  expect([page.toast, bodiesOf(productDeviceBusinessUpdate)]).toEqual(['调整成功！', [change]])
  expect(page.text).toContain('514次总次数200次剩余可用次数314次已用次数')
  expect(page.text).toContain('186次调整前次数14次调整次数200次调整后次数')

  await page.tapAll('调整次数', '无限次数')
  expect(page.has('输入调整次数')).toBe(false)
  fail(productDeviceBusinessUpdate, { msg: '设备离线' })
  await page.tap('确认')
  expect([page.toast, page.has('设备调整次数')]).toEqual(['设备离线', true])
  fail(productDeviceBusinessUpdate, 'silent')
  await page.tap('确认')
  fail(productDeviceBusinessUpdate, null)
  // it may have arrived
  await page.tap('确认')
  expect([page.has('可能已经成功'), bodiesOf(productDeviceBusinessUpdate).length]).toEqual([true, 3])
  await page.tap('继续')
  expect(page.text).toContain('无限次数总次数无限次数剩余可用次数')
})

test('one of its probes gets fewer, and those that are shown stay', async () => {
  const page = await show()
  expect(page.has('腿部探头')).toBe(false)
  // the first leads on from the consumables
  await page.tap('查看更多>>', 1)
  expect([page.has('腿部探头'), bodiesOf(getDeviceUnitsBusinessConfigGroup).map(({ current }) => current)]).toEqual([
    true,
    ['1', '2'],
  ])
  await page.tap('调整次数', 1)
  await page.tap('确认')
  expect(page.toast).toBe('请选择探头')
  await page.tapAll('眼周探头', '确认')
  expect(page.toast).toBe('请输入调整次数')
  await page.tapAll('腿部探头', '减少', '确认')
  expect(page.toast).toBe('请输入调整次数')
  await page.type('输入调整次数', '3')
  await page.type('备注', '误操作')
  await page.tap('确认')
  expect(bodiesOf(adjustProbeNum)).toEqual([
    {
      deviceIds: [4600],
      productId: 1,
      remark: '误操作',
      groupIdentQry: [{ changeNumber: '3', deviceCountType: 1, groupIdent: 'U7', groupIdentId: 906, serviceTime: 105 }],
    },
  ])
  expect([page.toast, page.text]).toEqual(['调整成功！', expect.stringContaining('腿部探头37')])
  await page.tap('调整次数', 1)
  expect([page.ticked, page.field('备注').value]).toEqual([['增加'], ''])
})

test('a device may be used for some months, or between two days', async () => {
  const page = await show()
  await page.tapAll('调整有效期', '确认')
  expect(sent(saveTimeBusiness)).toEqual([])
  await page.tapAll('一年', '开始日期')
  await page.tapAll('截止日期', '21日', '确认筛选')
  expect([page.toast, page.ticked]).toEqual(['开始日期不能少于结束日期', ['一年']])
  await page.tapAll('开始日期', '截止日期', '22日', '起始日期', '1日', '确认筛选')
  expect([page.ticked, page.has('2026-12-01至2026-12-22')]).toEqual([[], true])
  await page.tap('确认')
  await page.tapAll('调整有效期', '半年', '确认')
  const timeDeviceList = [device]
  expect(bodiesOf(saveTimeBusiness)).toEqual([
    { useStartTime: '2026-12-01 00:00', useEndTime: '2026-12-22 00:00', timeDeviceList },
    { useStartTime: '2026-12-22 14:26', useEndTime: '2027-06-22 14:26', timeDeviceList },
  ])
  expect([page.toast, page.has('过期时间2027-06-22')]).toEqual(['设置有效期成功', true])
})

test('consumables are bound several at once, and unbound one by one', async () => {
  const page = await show()
  await page.tapAll('绑定耗材', '玻尿酸原液', '棉柔巾')
  await page.type('搜索耗材名称', '一次性')
  await page.tap('搜索')
  expect([page.has('已选：2个'), page.ticked]).toEqual([true, []])
  await page.tapAll('一次性床单')
  fail(deviceConsumableSave, { msg: '' })
  await page.tap('确认绑定')
  expect([page.toast, page.ticked]).toEqual(['绑定失败', ['一次性床单']])
  fail(deviceConsumableSave, null)
  await page.tap('确认绑定')
  expect([page.toast, bodiesOf(deviceConsumableSave).at(-1)]).toEqual([
    '绑定成功！',
    [{ ...device, consumableId: 53, consumableName: '一次性床单' }],
  ])
  await page.tap('绑定耗材')
  expect([page.has('玻尿酸原液'), page.has('已选：0个')]).toEqual([false, true])
  await page.tapAll('关闭', '解绑', '取消')
  expect(sent(deviceConsumableDelete)).toEqual([])
  await page.tapAll('解绑', '确定')
  expect([page.toast, sent(deviceConsumableDelete).length]).toEqual(['解绑成功！', 1])
})

test('of one that nobody has adjusted there is nothing to show, and that is no failure', async () => {
  const logs = [getProductDeviceNumRecord, getDeviceAdjustList, getTimeBusinessRecordList]
  for (const log of logs) fail(log, { sends: 'data null' })
  const page = await show()
  expect([page.has('暂无数据～'), page.has('重新加载')]).toEqual([true, false])
})

test('records keep their filters for the next opening, but not what was searched for', async () => {
  const page = await show()
  const last = (endpoint: Parameters<typeof bodiesOf>[0]) => bodiesOf(endpoint).at(-1)
  const today = '2026/12/22'

  await page.tapAll('运行记录', '运行日期', '确认筛选')
  const runs = { pageNo: 1, pageSize: 10, id: 4600, keyWords: '' }
  expect(last(sheBeiYunXingByDeviceId)).toEqual({ ...runs, beginDate: today, endDate: today })
  await page.tapAll(`${today}~${today}`, '清除')
  expect(last(sheBeiYunXingByDeviceId)).toEqual(runs)
  await page.tap('关闭')

  await page.tap('运行记录', 1)
  await page.type('搜索探头名称', '眼周')
  await page.tapAll('搜索', '运行日期', '确认筛选')
  expect(last(sheBeiTanTouYunXingByDeviceId)).toMatchObject({ keyWords: '眼周', beginDate: today })
  await page.tapAll('关闭', ['运行记录', 1])
  expect(last(sheBeiTanTouYunXingByDeviceId)).toMatchObject({ keyWords: '', beginDate: today })
  await page.tap('关闭')

  await page.tapAll(['运行记录', 2], '异常')
  expect(last(getDeviceRunRecordList)).toEqual({ id: 4600, pageNo: 1, statusType: '2', beginDate: '', endDate: '' })
  await page.tap('关闭')

  const first = { pageNum: '1', deviceId: '4600', field: 'create_time', order: 'desc' }
  expect(bodiesOf(getProductDeviceNumRecord)).toEqual([{ ...first, pageSize: '1' }])
  await page.tapAll('查看更多调整记录>')
  const all = { ...first, pageSize: '10', startTime: '', endTime: '' }
  expect(last(getProductDeviceNumRecord)).toEqual({ ...all, deviceCountType: '' })
  await page.tapAll('调整方式', '减少', '确认选择')
  expect([last(getProductDeviceNumRecord), page.has('300次')]).toEqual([{ ...all, deviceCountType: '1' }, false])
  await page.tap('关闭')

  await page.tapAll(['查看更多调整记录>', 1], '调整类型', '数据同步', '确认选择')
  const probes = { current: '1', size: '10', deviceId: '4600' }
  expect(last(getDeviceAdjustList)).toEqual({ ...probes, handlerType: '1' })
  // what is marked and not confirmed waits for the next time
  await page.tapAll('数据同步', '后台调整', '关闭')
  expect(last(getDeviceAdjustList)).toEqual({ ...probes, handlerType: '1' })
  await page.tapAll('数据同步', '确认选择')
  expect(last(getDeviceAdjustList)).toEqual({ ...probes, handlerType: '2' })
  await page.tapAll('后台调整', '清除')
  expect(last(getDeviceAdjustList)).toEqual(probes)
  await page.tap('关闭')

  await page.tap('使用记录', 1)
  expect(last(getConsumeUseRecords)).toEqual({ current: '1', size: '10', deviceIds: '4600', consName: '' })
})

test('messages of a device that read the same all stand there, and then nothing offers more', async () => {
  const message = { createTime: '2026-12-22 09:00:00', operationData: '' }
  answer(getDeviceOperationData, ({ current }) => ({
    records: Array(Number(current) === 1 ? 3 : 1).fill(message),
    total: 4,
  }))
  const page = await show()
  const counted = () => [page.text.split('上报时间').length - 1, page.text.split('查看更多>>').length - 1]
  const [, links] = counted()
  expect(counted()).toEqual([3, links])
  await page.tap('查看更多>>', links! - 1)
  expect(counted()).toEqual([4, links! - 1])
})
