import { expect, test } from 'vitest'
import { start } from './app'

const as = 'companyAdmin'

test('a store is opened, then edited: list and details tell what the server has kept', async () => {
  const { page, tap, type, see, faults } = await start({ as, route: 'pages/storeManage/storeManage' })
  await tap('新增')
  await see('公司角色')
  await type('输入门店名称', '花间美肤 & 良渚店')
  await tap('选择公司角色', '管理员')
  await type('输入联系方式', '0571-87950000')
  await type('输入房间数', '8')
  await tap('试营业', '确认')
  await see('添加成功')
  await page.getByRole('tab', { name: '试营业' }).tap()
  await tap('花间美肤 & 良渚店的更多操作', '编辑')
  await type('输入营业时间', '10:00-22:00')
  await tap('加盟', '确认')
  await see('编辑成功')
  await see('营业时间 10:00-22:00')
  await tap('花间美肤 & 良渚店')
  await see('加盟')
  await see('0571-87950000')
  expect(await page.locator('.sums:visible').innerText()).toMatch(/^房间数\s+8/)
  expect(faults).toEqual([])
})

test('a store’s details lead to all that belongs to it', async () => {
  const { tap, see, faults } = await start({ as, route: 'pages/storeManage/details', query: { id: 34 } })
  for (const [tile, row] of Object.entries({
    服务列表: '售卖价：',
    美容设备: 'IMEI码：',
    播放设备: '分辨率：',
    检测设备: 'SN码：',
    审批: '审核通过',
    日报: '查看全部',
    预约订单: '预约技师：',
    销售订单: '订单编号:',
    年卡订单: '暂无数据',
    项目卡订单: '订单编号:',
    充值订单: '订单编号:',
  })) {
    await tap(tile)
    await see(row)
    await tap('返回')
  }
  expect(faults).toEqual([])
})
