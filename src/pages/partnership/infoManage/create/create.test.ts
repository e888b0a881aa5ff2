import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, picture, sent } from '#demo/kit/testing'
import { insertOrUpdate, partnerRights } from '@/common/net/partnerApi'
import type { PartnerConfig } from '@/common/net/records/partner'
import { phone } from '@/shell/phone/doubles'

const folder = 'pages/partnership/infoManage'
const wizard = (query = {}) => open(`${folder}/create/create`, query, { as: 'companyAdmin' })
const edited = { type: '编辑合伙身份', id: 301 }
const itemsOf = (body: PartnerConfig | undefined, type: string) =>
  body?.partnerRightsList.find(right => right.type === type)?.partnerRightsItemList

test('an identity is put together in three steps, and made once', async () => {
  const page = await wizard()
  await page.type('自定义输入合伙周期', '24')
  await page.tapAll('一年', '需要缴合伙费用', '下一步')
  expect(page.toast).toBe('请填写完必填项')
  await page.type('缴费金额', '300')
  await page.tapAll('到平台账户', '自选合伙产品', '深层补水护理')
  await page.type('最低可享折扣', '8')
  await page.tap('确定')

  // a second pass adds to the first, and gives what was there another discount
  await page.tap('自选合伙产品')
  expect(page.has('已选 0件')).toBe(true)
  await page.type('最低可享折扣', '7')
  await page.tapAll('眼周护理', '确定')
  // picked once more without one, it keeps that
  await page.tapAll('自选合伙产品', '深层补水护理', '确定', '下一步')

  await page.type('每月新客人数最低标准', '30')
  await page.tapAll('下一步', '确认保存')
  expect([page.toast, sent(insertOrUpdate)]).toEqual(['请填写完必填项', []])

  phone.choosePictures.mockResolvedValue([picture('poster.png')])
  await page.tapAll('上传图片', '每月营业额阶梯分成', '根据客流量阶梯分成', '根据订单分成')
  await page.type('营业额满足以内', '10000')
  await page.type('按照订单金额百分比', '5')
  expect(page.has('每笔订单收费')).toBe(false)
  await page.type('按照订单金额百分比', '')
  await page.type('每笔订单收费', '6')
  // what is taken back isn't granted
  await page.tap('根据新客数量分成')
  await page.type('一个新客对应给予', '50')
  await page.tapAll('根据新客数量分成', '确认保存', '确认保存')
  expect(page.toast).toBe('成功创建合伙身份')

  const [body, second] = bodiesOf(insertOrUpdate)
  expect(second).toBeUndefined()
  expect(body).toMatchObject({ type: 0, cycle: 12, needCostFlag: 1, cost: '300', costWay: 1, allProductFlag: 0 })
  expect(body).not.toHaveProperty('id')
  expect(body!.partnerProductList).toEqual([
    { type: 'service', itemId: 7003, minDiscount: '' },
    { type: 'service', itemId: 7001, minDiscount: '7' },
  ])
  expect(body!.partnerDutyList).toHaveLength(8)
  expect(body!.partnerDutyList[0]).toEqual({ type: '每月新客人数最低标准', value: '30' })
  expect(body!.partnerRightsList).toHaveLength(10)
  expect(itemsOf(body, '每月营业额阶梯分成')).toHaveLength(3)
  expect(itemsOf(body, '根据客流量阶梯分成')).toEqual([])
  expect(itemsOf(body, '根据订单分成')).toEqual([{ incomeData: '6', orderCommissionType: 1 }])
  expect(itemsOf(body, '根据新客数量分成')).toEqual([{ incomeData: '', orderCommissionType: 1 }])
  await page.wait(2000)
  expect(page.route).toBe(`${folder}/infoManage`)
})

test('a typed period gives way to a chosen one, and emptied to half a year', async () => {
  const page = await wizard()
  await page.type('自定义输入合伙周期', '24')
  expect(page.ticked).toEqual(['普通合伙', '全平台产品'])
  await page.type('自定义输入合伙周期', '')
  expect(page.ticked).toContain('半年')
})

test('an edited identity keeps what is stored, with its ids', async () => {
  const page = await wizard(edited)
  await page.tapAll('三年', '下一步', '下一步')
  expect(page.field('营业额满足以内').value).toBe('10000')

  // shown again, bands are those that will be saved
  await page.type('营业额满足以内', '12000')
  await page.tapAll('每月营业额阶梯分成', '每月营业额阶梯分成')
  expect(page.field('营业额满足以内').value).toBe('12000')

  await page.tapAll('移除', '根据新客数量分成', '确认保存')
  const [body] = bodiesOf(insertOrUpdate)
  expect(body).toMatchObject({ id: '301', cycle: 36, cost: 500 })
  expect(body!.partnerProductList).toHaveLength(14)
  expect(body!.partnerDutyList[0]).toMatchObject({ id: expect.any(Number), configId: 301, value: '30' })
  const bands = itemsOf(body, '每月营业额阶梯分成')!
  expect(bands.map(({ id, dataType }) => [id, dataType])).toEqual([
    [7001, '0'],
    [7002, '1'],
    [7003, '2'],
    [7004, '1'],
    [7005, '1'],
  ])
  expect(itemsOf(body, '按照产品分成')!.map(({ id }) => id)).toEqual([7012, 7013])
  expect(itemsOf(body, '根据新客数量分成')).toEqual([{ id: 7031, incomeData: '', orderCommissionType: 1 }])
  expect(page.toast).toBe('修改成功')
  await page.wait(2000)
  expect(page.route).toBe('pages/opener')
})

test('picked for a right, products keep the items that they have, also those that the picker has not loaded', async () => {
  const page = await wizard(edited)
  await page.tapAll('下一步', '下一步', '请选择')
  expect(page.has('已选 3件')).toBe(true)
  await page.type('分成比例', '11')
  await page.tapAll('眼周护理', '确定')
  expect(page.has('分成比例：11%')).toBe(true)
  await page.tap('确认保存')
  const [body] = bodiesOf(insertOrUpdate)
  expect(itemsOf(body, '按照产品分成')).toEqual([
    { id: 7011, itemType: 'service', itmeId: 7001, incomeData: '11' },
    { id: 7012, itemType: 'card', itmeId: 504, incomeData: '12' },
    { id: 7013, itemType: 'goods', itmeId: 703, incomeData: '8' },
    { id: '', itemType: 'service', itmeId: 7003, incomeData: '' },
  ])
})

test('an identity that has not come whole is not edited', async () => {
  fail(partnerRights, { msg: '系统繁忙' })
  const page = await wizard(edited)
  expect([page.has('系统繁忙'), page.has('下一步')]).toEqual([true, false])
  fail(partnerRights, null)
  await page.tap('重新加载')
  expect(page.has('下一步')).toBe(true)
})

test('a refused save leaves everything as it was typed', async () => {
  answer(insertOrUpdate, () => 'fail')
  const page = await wizard()
  phone.choosePictures.mockResolvedValue([picture('poster.png')])
  await page.tapAll('下一步', '下一步', '上传图片', '优惠折扣')
  await page.type('项目优惠折扣最低可以给', '8.5')
  await page.tap('确认保存')
  expect(page.toast).toBe('创建合伙身份失败')
  await page.wait(2000)
  expect(page.field('项目优惠折扣最低可以给').value).toBe('8.5')
})
