import { expect, test } from 'vitest'
import { bodiesOf, fail, open, picture } from '#demo/kit/testing'
import { productDeviceSave } from '@/common/net/deviceApi'
import { getProductDeviceData, updateProductDevice } from '@/common/net/generalApi'
import { write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const show = () => open('pages/storeEquipmentManage/storeEquipmentManage', {}, { as: 'companyAdmin' })
const asked = () => bodiesOf(getProductDeviceData).at(-1)
const all = { pageNo: 1, pageSize: 10, keyword: '', isDeleted: 0 }

test('devices are narrowed by use and category, and one that no longer belongs there leaves', async () => {
  const page = await show()
  expect(asked()).toEqual(all)
  await page.tapAll('类型', '导入仪')
  expect([page.has('护理仪器/导入仪'), asked()]).toEqual([true, { ...all, categoryCode: 'care-infusion' }])
  await page.tapAll('护理仪器/导入仪', ['检测仪器', 1], '不可用')
  expect(asked()).toEqual({ ...all, categoryCode: 'check', status: 0 })
  expect(page.text).toMatch(/智能肤质检测仪 · 三楼 2 号房故障.*状态：停用/)

  fail(updateProductDevice, { message: '设备已过期' })
  await page.tapAll('启用', '确定')
  expect([page.toast, page.has('状态：停用')]).toEqual(['设备已过期', true])
  fail(updateProductDevice, null)
  await page.tapAll('启用', '确定')
  expect(bodiesOf(updateProductDevice).at(-1)).toEqual([{ id: 4607, status: 1 }])
  expect([page.toast, page.has('智能肤质检测仪')]).toEqual(['启用成功', false])
})

test('among all devices one that is switched off keeps its place; why one waits stands among its faults', async () => {
  const page = await show()
  await page.tapAll('停用', '确定')
  expect([page.toast, page.text.match(/状态：(启用|停用)/g)?.slice(0, 2)]).toEqual([
    '停用成功',
    ['状态：停用', '状态：启用'],
  ])
  await page.scrollDown()
  await page.tap('查看原因')
  expect(page.has('固件升级失败')).toBe(true)
})

test.each([
  ['StartUsing', true, 'storeEquipmentManage'],
  ['StopUsing', false, 'storeEquipmentManage'],
  ['Details', false, 'storeEquipmentDetail'],
])(
  'with the right to %s alone a device that is off can be started: %s, and a tap on it leads to %s',
  async (right, starts, to) => {
    const page = await show()
    write('Permissions', [`appAdminOprBasicInfoDeviceManage${right}`])
    await page.tap('不可用')
    expect(page.text.endsWith('状态：停用启用')).toBe(starts)
    await page.tap('智能肤质检测仪 · 三楼 2 号房')
    expect(page.route).toBe(`pages/storeEquipmentManage/${to}`)
  },
)

test('a device is added once all that it needs is there', async () => {
  const page = await show()
  await page.tapAll('新增设备', '确定')
  expect(page.toast).toBe('请输入设备名称')
  await page.type('设备名称：', '水光导入仪 C3')
  phone.choosePictures.mockResolvedValue([picture('c3.png')])
  await page.tapAll('上传图片', '设备类型：', '热疗舱', '确定')
  expect(page.toast).toBe('请选择归属产品')
  await page.tapAll('远红外热疗舱', '确定')
  expect(bodiesOf(productDeviceSave)).toEqual([
    {
      deviceAlias: '水光导入仪 C3',
      originalImage: 'https://files.test/c3.png',
      categoryCode: 'spa-cabin',
      productId: 2,
    },
  ])
  await page.wait(1000)
  expect([page.route, page.has('水光导入仪 C3')]).toEqual(['pages/storeEquipmentManage/storeEquipmentManage', true])
})
