import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { switches } from '#demo/store/settings'
import {
  delServiceGoods,
  getAppQrCode,
  getServiceGoodsDetail,
  getServiceGoodsList,
  updateServiceGoodsSale,
} from '@/common/net/generalApi'

const folder = 'pages/singStore-staging/serviceProjectManage'
const route = `${folder}/serviceProjectDetails/serviceProjectDetails`

test('it tells what the item costs, what it brings, and how it is done', async () => {
  const page = await open(route, { serviceId: 7001 })
  for (const text of [
    '售卖中',
    '¥398',
    '原价498',
    '销售固定提成12元',
    '新客专享价99元(1次)',
    '操作便捷性-',
    '小程序可见否',
  ])
    expect(page.text).toContain(text)
  expect(page.text).toContain('名称：清洁｜配件：-｜耗材：-｜耗材使用量：0｜使用时长：10分钟｜描述：')
  expect(page.text).toContain('｜配件：水光导入手柄｜耗材：玻尿酸原液｜耗材使用量：1瓶-5ml｜')
  await page.tap('详情信息')
  expect(page.text).toContain('到店请提前十分钟')
  expect(['.marks > i', 'img.media'].map(each => document.querySelectorAll(each).length)).toEqual([2, 2])
})

test.each([
  [{ serviceDescription: '1' }, ['详情描述'], ['使用步骤', '详情页面', '小程序可见', '新客专享']],
  [{ serviceNewPeople: '1' }, ['新客专享是'], ['使用步骤', '详情信息']],
])('with %j alone it shows %j', async (on, shown, hidden) => {
  switches.value = { ...Object.fromEntries(Object.keys(switches.value).map(name => [name, '0'])), ...on }
  const page = await open(route, { serviceId: 7001 })
  for (const text of shown) expect(page.text).toContain(text)
  for (const text of hidden) expect(page.text).not.toContain(text)
})

test('taken off the shelf, it stands so here and in the list below', async () => {
  const page = await open(`${folder}/serviceProjectManage`)
  await page.tap('深层补水护理')
  const before = sent(getServiceGoodsList).length
  await page.tapAll('下架', '确定')
  expect(bodiesOf(updateServiceGoodsSale)).toEqual([{ id: 7001, isSale: '0' }])
  expect([page.toast, page.has('未售卖'), page.has('上架')]).toEqual(['操作成功！', true, true])
  await page.tap('返回')
  expect([page.has('在售中52｜未售卖13'), sent(getServiceGoodsList).length]).toEqual([true, before + 1])
})

test('a refused change is told, and nothing changes', async () => {
  const page = await open(route, { serviceId: 7001 })
  fail(updateServiceGoodsSale, { msg: '有未完成的预约' })
  await page.tapAll('下架', '确定')
  expect([page.toast, page.has('售卖中'), page.handedBack]).toEqual(['有未完成的预约', true, []])
  fail(delServiceGoods, { msg: '已有订单' })
  await page.tapAll('更多操作', '删除', '确定')
  await page.wait(1000)
  expect([page.route, sent(delServiceGoods).length]).toEqual([route, 1])
})

test('deleted, it closes and the list below loads anew', async () => {
  const page = await open(route, { serviceId: 7001 })
  await page.tapAll('更多操作', '删除')
  expect(page.text).toContain('温馨提示是否确认删除此数据?')
  await page.tap('确定')
  expect(page.toast).toBe('删除成功！')
  await page.wait(1000)
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])
})

test('an edit is seen on the way back', async () => {
  const page = await open(route, { serviceId: 7001 })
  await page.tapAll('更多操作', '编辑')
  expect([page.route, page.query]).toEqual([
    `${folder}/serviceProjectCreate/serviceProjectCreate`,
    { serviceId: '7001' },
  ])
  await page.tap('返回')
  expect(sent(getServiceGoodsDetail)).toHaveLength(3)
})

test.each([
  [7001, ['singStoreServicerDelete'], 0, []],
  [7001, ['singStoreServicerDelete', 'singStoreServicerShare'], 0, ['更多操作', '分享']],
  [7001, ['singStoreServicerDelete', 'singStoreServicerShare'], 1, []],
  [7001, ['singStoreServicerEdit', 'singStoreServicerAcking'], 1, ['更多操作', '下架']],
  // the company's
  [7003, ['singStoreServicerEdit', 'singStoreServicerAcking'], 0, ['下架']],
])('of item %i, %j (operator: %i) offers %j', async (serviceId, permissions, storeOperatorFlag, offers) => {
  Object.assign(accounts.find(3001)!, { permissions, storeOperatorFlag })
  const page = await open(route, { serviceId })
  expect([...document.querySelectorAll('.foot button')].map(button => button.textContent)).toEqual(offers)
  expect(page.has('小程序可见')).toBe(!storeOperatorFlag)
})

test('it is shared under the code of its store', async () => {
  const page = await open(route, { serviceId: 7001 })
  await page.tap('分享')
  expect(bodiesOf(getAppQrCode)).toEqual([{ shareType: '0', shareId: '7001', shareStoreId: '34', techId: '' }])
})

test('films stand there also without a picture', async () => {
  const { data } = (await getServiceGoodsDetail(7001))!
  answer(getServiceGoodsDetail, () => ({ ...data!, previews: [] }))
  const page = await open(route, { serviceId: 7001 })
  await page.tap('详情信息')
  expect(document.querySelector('[aria-label=播放]')).not.toBeNull()
})
