import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  getFaultDetail,
  getFaultDetailStatusProcess,
  getFaultTypeList,
  getWorkOrderManagementList,
} from '@/common/net/generalApi'
import { openPage, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/faultReport/faultReport'
const show = () => open(route, {}, { as: 'companyAdmin' })
const asked = (at = -1) => bodiesOf(getWorkOrderManagementList).at(at)

test('each state has its tab, and a card says who brought it there and when', async () => {
  const page = await show()
  const seen = []
  for (const tab of ['待派单', '待接单', '待维修', '维修中', '已完成', '结单', '待处理']) {
    await page.tap(tab)
    seen.push([asked()!.status, ...page.text.match(/所属门店：.*?(..人：).*?联系方式：\d+(.{4}：)/)!.slice(1)])
  }
  expect(seen).toEqual([
    ['1', '上报人：', '上报时间：'],
    ['2', '派单人：', '派单时间：'],
    ['3', '接单人：', '接单时间：'],
    ['4', '维修人：', '开始维修：'],
    ['5', '结单人：', '结单时间：'],
    ['6', '结单人：', '结单时间：'],
    ['0', '上报人：', '上报时间：'],
  ])
  const count = sent(getWorkOrderManagementList).length
  await page.tap('待处理')
  expect(sent(getWorkOrderManagementList)).toHaveLength(count)
})

test('a product tells which faults there are; only the fault narrows the list', async () => {
  const page = await show()
  await page.tap('故障类型')
  expect([page.toast, sent(getFaultTypeList)]).toEqual(['请先选择产品类型', []])
  await page.tapAll('产品类型', '肌底水光导入仪', '确定', '故障类型', '屏幕无显示', '确定')
  const all = { status: '0', keyword: '', current: '1' }
  expect(bodiesOf(getWorkOrderManagementList)).toEqual([all, all, { ...all, faultTypeId: '103' }])

  // without a mark the choice stays as it was, and the fault is marked again when its sheet opens
  await page.tapAll('屏幕无显示', '屏幕无显示', '确定', '屏幕无显示')
  expect([page.ticked, sent(getWorkOrderManagementList).length]).toEqual([['屏幕无显示'], 3])
  await page.tapAll('关闭', '肌底水光导入仪', '远红外热疗舱', '确定')
  expect([asked(), page.has('故障类型')]).toEqual([all, true])
  await page.tapAll('故障类型', '不加热', '确定', '远红外热疗舱', '重置')
  expect([asked(-2), asked()]).toEqual([{ ...all, faultTypeId: '201' }, all])
  expect([page.has('产品类型'), page.has('故障类型')]).toEqual([true, true])
})

test.each([
  ['Details', 'pages/faultReport/faultReportDetail/faultReportDetail', false],
  ['Communicate', route, true],
])('who holds only %s gets to %s by a card', async (code, to, talks) => {
  const page = await show()
  write('Permissions', [`appAdminOprStoreOpnsFaultReport${code}`])
  await openPage(route, { again: 1 })
  await page.settle()
  expect([
    page.has('故障沟通'),
    document.querySelectorAll('.frame:not(.covered) [aria-label=故障上传]').length,
  ]).toEqual([talks, 0])
  await page.tap('WM202702')
  expect(page.route).toBe(to)
})

test('a report and its way each stand there without the other; a picture opens among the pictures', async () => {
  const page = await open(
    'pages/faultReport/faultReportDetail/faultReportDetail',
    { detailId: 9701 },
    { as: 'companyAdmin' },
  )
  expect(page.text).toMatch(
    /流程轨迹待维修.*?备注:预计明日.*?待接单.*?待派单.*?备注:已电话核实待处理[^备]*?门店提交了故障上报$/,
  )
  await page.tap('查看图片')
  const pictures = ['/static-html/room.png', '/static-html/care.png']
  expect(phone.viewPictures).toHaveBeenCalledWith(pictures, pictures[0])
  await page.tap('复制')
  expect([phone.copyText.mock.calls, page.toast]).toEqual([[['WM202600']], '复制成功'])
  fail(getFaultDetail, { msg: '工单不存在' })
  await openPage(page.route!, { detailId: 9702 })
  await page.settle()
  expect([page.has('工单不存在'), page.has('维修人员已到店')]).toEqual([true, true])
  fail(getFaultDetail, null)
  fail(getFaultDetailStatusProcess, { msg: '系统繁忙' })
  await openPage(page.route!, { detailId: 9703 })
  await page.settle()
  expect([page.has('系统繁忙'), page.has('WM202634')]).toEqual([true, true])
})

test('no slide turns away from a film that plays', async () => {
  const page = await open(
    'pages/faultReport/faultReportDetail/faultReportDetail',
    { detailId: 9701 },
    { as: 'companyAdmin' },
  )
  const film = document.querySelector('video')!
  const isShown = () => !film.closest('[inert]')
  await page.wait(3000)
  film.dispatchEvent(new Event('play'))
  await page.wait(6000)
  expect(isShown()).toBe(true)
  film.dispatchEvent(new Event('pause'))
  await page.wait(3000)
  expect(isShown()).toBe(false)
})
