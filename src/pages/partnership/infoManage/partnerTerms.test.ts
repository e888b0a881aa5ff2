import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { deleteById, findProductList, partnerDuty, partnerRights, partnerUpdate, update } from '@/common/net/partnerApi'
import type { RightsChange } from '@/common/net/records/partner'
import { linesOf } from './details/lines'

const folder = 'pages/partnership/infoManage'
const asCompany = { as: 'companyAdmin' } as const
const itemsOf = (body: RightsChange | undefined, type: string) =>
  body?.partnerRightsList.find(right => right.type === type)?.partnerRightsItemList

/** A finger that pulls the page down. */
function pull() {
  const touch = (type: string, clientY: number) =>
    document
      .querySelector('.frame:not(.covered) .pull')!
      .dispatchEvent(Object.assign(new Event(type), { touches: [{ clientX: 0, clientY }] }))
  touch('touchstart', 100)
  touch('touchmove', 200)
  touch('touchend', 0)
}

test.each([
  ['每月营业额阶梯分成', { dataType: '0', minData: '100', incomeData: '' }, '营业额满足100元以内，分成比例为 --%'],
  ['根据客流量阶梯分成', { dataType: 1, minData: '1000', incomeData: '5' }, '客流量满足1000 - 人，分成比例为 5%'],
  ['按照人员阶梯计算', { dataType: '2', maxData: '30', incomeData: '8' }, '人员满足30人以上，分成比例为 8%'],
  ['按照月升单金额阶梯分成', { dataType: '2', minData: '30', incomeData: '8' }, undefined],
  ['根据留存客户数量分成', { incomeData: '20', orderCommissionType: 1 }, '根据留存客户数量分成20元'],
  ['根据订单分成', { incomeData: '3', orderCommissionType: '0' }, '按照订单金额百分比3%'],
  ['根据订单分成', { incomeData: '3', orderCommissionType: 1 }, '每笔订单收费3元'],
  ['根据新客数量分成', { incomeData: '', orderCommissionType: 1 }, undefined],
])('%s reads as a line: %o', (type, item, line) => {
  expect(linesOf({ type, partnerRightsItemList: [item] })[0]).toBe(line)
})

test('the details tell the terms, each right with its own products, and stay open where the user was', async () => {
  const page = await open(`${folder}/details/details`, { id: 301 }, asCompany)
  expect(page.text).toContain('超级合伙人普通合伙合伙周期：12个月入伙费用：¥500到客户账号余额')
  await page.tapAll('合伙权益', '按照产品分成', '指定项目折扣优惠')
  expect(page.text).toContain('，分成比例10%')
  expect(page.text).toContain('，优惠折扣8折')
  await page.tap('合伙职责')
  expect(page.text).toContain('每月的客户成交额最低标准50000元')
  await page.tap('合伙权益')
  expect(page.has('，优惠折扣8折')).toBe(true)
  expect(sent(findProductList)).toHaveLength(2)
})

test('a deleted identity gives way to the list', async () => {
  const page = await open(`${folder}/details/details`, { id: 302 }, asCompany)
  fail(deleteById, { msg: '仍有合伙人' })
  await page.tapAll('更多', '删除', '确定')
  expect([page.route, page.toast]).toEqual([`${folder}/details/details`, '仍有合伙人'])
  fail(deleteById, null)
  await page.tapAll('更多', '删除', '确定')
  expect(page.route).toBe(`${folder}/infoManage`)
  await page.wait(2000)
  expect(page.toast).toBe('删除成功')
})

test('edited rights keep what is stored: bands and products their ids, closed ones all that they hold', async () => {
  const page = await open(`${folder}/editDuty/editDuty`, { id: 301 }, asCompany)
  await page.tapAll('每月营业额阶梯分成', '按照产品分成', '根据订单分成')
  expect(page.has('每笔订单收费')).toBe(false)
  // the right that was tapped last is another one
  await page.type('营业额满足以内', '12000')
  await page.tapAll('根据客流量阶梯分成')
  for (const [name, text] of [
    ['', ''],
    ['分成比例', ''],
    ['', '60'],
  ] as const)
    await page.type(`客流量满足以内${name}`, text)
  await page.tap('移除', 1)
  await page.tapAll('保存修改', '保存修改')

  expect(page.toast).toBe('修改成功')
  const [body, again] = bodiesOf(partnerUpdate)
  expect(again).toBeUndefined()
  expect(body!.imageUrl).toBeTruthy()
  expect(body!.partnerRightsList).toHaveLength(10)
  expect(itemsOf(body, '每月营业额阶梯分成')!.map(({ id, minData }) => [id, minData])).toEqual([
    [7001, '12000'],
    [7002, '10000'],
    [7003, undefined],
    [7004, '30000'],
    [7005, '50000'],
  ])
  // emptied and filled anew
  expect(itemsOf(body, '根据客流量阶梯分成')![0]).toEqual({ id: 7021, dataType: '0', minData: '60', incomeData: '' })
  expect(itemsOf(body, '按照产品分成')!.map(({ id }) => id)).toEqual([7011, 7013])
  expect(itemsOf(body, '优惠折扣')).toEqual([{ id: 7034, incomeData: '8.5', orderCommissionType: 0 }])
  expect(body!.partnerRightsList[1]).toMatchObject({ txt: '指定产品分成', tips: '', isSelect: true, configId: 301 })
  await page.wait(2000)
  expect(page.route).toBe('pages/opener')
})

test('pulled down, open rights show what is stored, and the poster stays as the user left it', async () => {
  const page = await open(`${folder}/editDuty/editDuty`, { id: 301 }, asCompany)
  await page.tapAll('每月营业额阶梯分成', '删除')
  await page.type('营业额满足以内', '7')
  pull()
  await page.wait(1000)
  expect(page.field('营业额满足以内').value).toBe('10000')
  expect(page.has('上传图片')).toBe(true)
  await page.tap('保存修改')
  expect(sent(partnerUpdate)).toHaveLength(0)
})

test('a duty without a number is not set; a refused save keeps what was typed', async () => {
  const page = await open(`${folder}/editEquity/editEquity`, { id: 301 }, asCompany)
  await page.type('每月新客人数最低标准', '')
  await page.type('每月客流量应满足', '80')
  fail(update, { msg: '系统繁忙' })
  await page.tap('保存修改')
  expect(page.toast).toBe('系统繁忙')
  await page.tap('保存修改')
  const body = bodiesOf(update)[1]!
  expect(body.map(({ value }) => value)).toEqual(['', '50000', '', '80', '5', '', '', ''])
  expect(body.every(({ id, configId }) => id && configId === 301)).toBe(true)
})

test('a right shows the products that it will be saved with, and keeps those that the catalogue no longer has', async () => {
  const product = { type: 'service', salePrice: 398 }
  // a colleague has changed them meanwhile
  answer(findProductList, () => [
    { ...product, id: 7001, name: '深层补水护理', incomeData: '99' },
    { ...product, id: 7002, name: '肌底焕活' },
  ])
  const page = await open(`${folder}/editDuty/editDuty`, { id: 301 }, asCompany)
  await page.tap('按照产品分成')
  expect([page.has('分成比例：10%'), page.has('肌底焕活')]).toEqual([true, false])
  await page.tapAll('请选择', '深层补水护理', '眼周护理', '确定', '保存修改')
  const [body] = bodiesOf(partnerUpdate)
  expect(itemsOf(body, '按照产品分成')!.map(({ id, itmeId }) => [id, itmeId])).toEqual([
    ['', 7003],
    [7012, 504],
    [7013, 703],
  ])
})

test.each([
  ['editDuty', partnerRights, partnerUpdate],
  ['editEquity', partnerDuty, update],
])('%s saves nothing before the stored terms have come; none at all are terms, too', async (name, load, save) => {
  fail(load, { msg: '系统繁忙' })
  const page = await open(`${folder}/${name}/${name}`, { id: 301 }, asCompany)
  expect([page.text.includes('系统繁忙'), page.has('保存修改')]).toEqual([true, false])
  fail(load, null)
  answer(load as typeof partnerDuty, () => null)
  await page.tapAll('重新加载', '保存修改')
  expect(sent(save)).toHaveLength(1)
})

test.each([
  ['editDuty', partnerUpdate],
  ['editEquity', update],
])('%s stays open until the server says that it is saved', async (name, save) => {
  answer(save as typeof update, () => 'fail')
  const page = await open(`${folder}/${name}/${name}`, { id: 302 }, asCompany)
  await page.tap('保存修改')
  expect(page.toast).toBe('修改失败')
  await page.wait(2000)
  expect(page.route).toBe(`${folder}/${name}/${name}`)
})
