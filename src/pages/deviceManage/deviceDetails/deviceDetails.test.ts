import { expect, test } from 'vitest'
import { devices } from '#demo/device/devices'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { PASSWORD } from '#demo/staff/people'
import { getPageSettingsProductKey } from '@/common/net/controlApi'
import {
  deleteDevice,
  getDeviceDetail,
  getProductDeviceBusiness,
  productDeviceChange,
  productDeviceDeviceControl,
  productDeviceSave,
  saveFreeBusiness,
  trackSource,
  verifyCompanyAdmin,
} from '@/common/net/deviceApi'
import { phone } from '@/shell/phone/doubles'

const CONFIRM = '已悉知，立即开机'
const show = (id: number) =>
  open('pages/deviceManage/deviceDetails/deviceDetails', { itemData: { id } }, { as: 'companyAdmin' })
const steps = () => bodiesOf(productDeviceDeviceControl).map(body => body.deviceControlRenderStepType)
const left = (id: number) => devices.find(id)!.deviceRemainNum

test('a device starts once, however often it is tapped', async () => {
  const page = await show(4600)
  await page.tap('设备开机')
  expect(page.text).toContain('剩余可用次数：186次当前已用次数：314次开机1次将消耗1次可用次数')
  page.find(CONFIRM).click()
  await page.tap(CONFIRM)
  expect([steps(), left(4600)]).toEqual([[1, 2], 185])
  expect([page.route, page.query]).toEqual([
    'pages/control/control',
    { deviceCode: 'WM202600', productKey: 'a1Qk8ZtR2mW' },
  ])
})

test('after a start whose answer was lost the server says first how the device is', async () => {
  const page = await show(4600)
  await page.tap('设备开机')
  fail(productDeviceDeviceControl, 'silent')
  await page.tap(CONFIRM)
  // it has arrived all the same
  devices.find(4600)!.run = 7
  await page.tap(CONFIRM)
  fail(productDeviceDeviceControl, null)
  await page.tap(CONFIRM)
  expect([steps(), page.has('32分钟后运行结束')]).toEqual([[1, 2, 1, 1], true])
  await page.tap('终止')
  expect([sent(productDeviceChange)[0]![0], page.has('核对设备信息')]).toEqual(['7', true])
  await page.tap(CONFIRM)
  expect([steps(), page.route]).toEqual([[1, 2, 1, 1, 2], 'pages/control/control'])
})

test('a scanned consumable pays for one start, also where its popup still stands', async () => {
  const page = await show(4625)
  phone.scanCode.mockResolvedValue('{"deviceCode":"H77"}')
  await page.tap('设备开机')
  expect([page.toast, phone.scanCode.mock.calls.length]).toEqual(['开机需要扫耗材！', 0])
  await page.wait(1500)
  expect([bodiesOf(trackSource), page.text]).toEqual([
    [{ barcodeCode: 'H77' }],
    expect.stringContaining('可用次数：5次使用时长：无限次'),
  ])
  fail(getPageSettingsProductKey, { msg: '设置读取失败' })
  await page.tap(CONFIRM)
  expect([bodiesOf(productDeviceDeviceControl).at(-1), page.text]).toEqual([
    expect.objectContaining({ deviceControlRenderStepType: 3, barcode: 'H77' }),
    expect.stringContaining('设置读取失败！请联系管理员'),
  ])
  await page.tapAll('我知道了', CONFIRM)
  expect([steps(), page.has('该设备当前正在运行中')]).toEqual([[1, 3, 1], true])
  // what needs a new scan opens the camera at once
  phone.scanCode.mockResolvedValue(undefined)
  await page.tap('终止')
  expect([phone.scanCode.mock.calls.length, page.has('更多操作')]).toEqual([2, true])
})

test('a probe is chosen among three, or among all and started at once', async () => {
  const page = await show(4602)
  await page.tap('设备开机')
  expect([page.has('身体探头'), page.has('头皮探头')]).toEqual([true, false])
  await page.tapAll('身体探头', CONFIRM)
  expect(page.text).toContain('该探头可用次数不足！请联系管理员')
  await page.tapAll('我知道了', '设备开机', '查看更多', '头皮探头')
  expect(bodiesOf(productDeviceDeviceControl).at(-1)).toMatchObject({ unitsIdent: 'U4', tantTouGroupConfigId: 903 })
  expect([steps(), page.route]).toEqual([[5, 7, 5, 7], 'pages/control/control'])

  const running = await show(4605)
  await running.tap('设备开机')
  expect(running.has('0分钟')).toBe(false)
  await running.tapAll('终止', CONFIRM)
  expect([steps().slice(4), running.toast]).toEqual([[5, 6, 5], '设备无探头！'])
})

test('one of another store stays off, and a new one is activated first', async () => {
  const other = await show(4616)
  await other.tap('设备开机')
  expect([other.has('当前无权限使用'), steps()]).toEqual([true, []])
  const page = await show(4613)
  await page.tapAll('设备开机', '立即激活', '开机')
  expect([page.has('有效期至：'), steps()]).toEqual([true, [1]])
  await page.tap(CONFIRM)
  expect([page.toast, page.route]).toEqual(['开机成功', 'pages/deviceManage/deviceDetails/deviceDetails'])
  await page.tap('取消')
  expect([page.has('设备激活成功'), page.has('更多操作')]).toEqual([false, true])
})

test('a device is renamed, and marked as on trial where it runs until an end date', async () => {
  const counted = await show(4600)
  expect(counted.has('体验')).toBe(false)
  const page = await show(4609)
  expect(page.text).toContain('已过期3天')
  fail(getProductDeviceBusiness, 'silent')
  await page.tapAll('体验', '确定')
  fail(getProductDeviceBusiness, null)
  const [marked] = bodiesOf(saveFreeBusiness)
  expect(marked).toEqual({
    freeFlag: 0,
    timeDeviceList: [{ deviceId: 4609, deviceCode: 'WM202753', productKey: 'a1Hd4WcX9pL' }],
  })
  await page.tap('体验')
  expect(page.has('设备将标记为收费')).toBe(true)
  await page.tapAll('取消', '编辑名称')
  await page.type('编辑名称', '三号舱')
  const before = sent(getDeviceDetail).length
  await page.tap('确定')
  expect([bodiesOf(productDeviceSave), sent(getDeviceDetail).length - before]).toEqual([
    [{ id: 4609, deviceAlias: '三号舱' }],
    1,
  ])
  expect([page.toast, page.has('三号舱')]).toEqual(['编辑成功！', true])
})

test('it is deleted with the administrator’s password alone', async () => {
  const page = await show(4600)
  const remove = async (password: string) => {
    await page.tapAll('更多操作', '删除', '确定')
    const field = document.querySelector<HTMLInputElement>('[type=password]')!
    field.value = password
    field.dispatchEvent(new Event('input'))
    await page.tap('确定')
    return page.toast
  }
  expect([await remove(''), sent(verifyCompanyAdmin).length]).toEqual(['请输入管理员密码', 0])
  expect([await remove('wrong'), sent(deleteDevice).length]).toEqual(['管理员密码错误', 0])
  expect([await remove(PASSWORD), sent(deleteDevice)[0]![0]]).toEqual(['删除设备成功！', '4600'])
  expect(page.route).toBe('pages/opener')
})
