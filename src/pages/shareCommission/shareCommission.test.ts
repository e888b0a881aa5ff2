import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  getCustomersharegetlogStatistic,
  getCustomersharelog,
  getCustomersharelogCard,
  getCustomersharelogCoupon,
  getCustomersharelogPage,
  getTechsharelog,
  getTechsharelogItem,
  getTechsharelogItemRecord,
  getTechsharelogItemRecordStatistic,
  getTechsharelogStatistic,
  goodsStoreFindList,
} from '@/common/net/generalApi'
import { write } from '@/shell'

const overview = 'pages/shareCommission/shareCommission'
const memberShare = 'pages/shareCommission/memberShare'
const as = 'companyAdmin'
const first = { current: '1', size: '10' }

test('the chosen store is that of totals and list; what is searched for holds for members, too', async () => {
  const page = await open(overview, {}, { as })
  await page.type('请输入美容师名称', '白薇')
  await page.tapAll('搜索', '全部门店', '花间美肤滨江店', '会员', '花间美肤滨江店', '全部门店')
  expect(bodiesOf(getTechsharelog)).toEqual([
    { ...first, companyId: '', techName: '' },
    { ...first, companyId: '', techName: '白薇' },
    { ...first, companyId: '35', techName: '白薇' },
  ])
  expect(bodiesOf(getCustomersharelog)).toEqual([
    { ...first, companyId: '35', customerName: '白薇' },
    { ...first, companyId: '', customerName: '白薇' },
  ])
  const stores = [{ companyId: '' }, { companyId: '35' }, { companyId: '' }]
  expect([bodiesOf(getTechsharelogStatistic), bodiesOf(getCustomersharegetlogStatistic)]).toEqual([stores, stores])
})

test('a store’s administrator sees that store alone', async () => {
  const page = await open(overview)
  expect([page.has('全部门店'), sent(goodsStoreFindList)]).toEqual([false, []])
  const own = { companyId: '34' }
  expect([bodiesOf(getTechsharelog), bodiesOf(getTechsharelogStatistic)]).toMatchObject([[own], [own]])
})

test('who may see no more than the overview gets nowhere from it', async () => {
  const page = await open(overview, {}, { as })
  write('Permissions', [])
  await page.tapAll('周敏', '会员', '林晓燕')
  expect([page.route, page.toast]).toEqual([overview, ''])
})

test('technicians see what they earned by sharing: kind by kind, and who paid', async () => {
  const page = await open('pages/mine/mine', {}, { as: 'technician' })
  await page.tap('立即查看')
  await page.type('请输入服务项目名称/项目卡', '护理')
  await page.tapAll('搜索', '项目卡', '服务项目')
  const sharer = { techId: '3002', companyId: '34' }
  const asked = { ...first, ...sharer, shareType: 'project', itemName: '护理' }
  expect(bodiesOf(getTechsharelogItem)).toEqual([
    { ...asked, itemName: '' },
    asked,
    { ...asked, shareType: 'card' },
    asked,
  ])
  write('Permissions', ['appAdminOprStoreDataSharingCommissionTechDetails'])
  fail(getTechsharelogItemRecordStatistic, { msg: '系统繁忙' })
  await page.tap('深层补水护理')
  expect(bodiesOf(getTechsharelogItemRecord)[0]).toEqual({ ...first, ...sharer, itemId: '7001' })
  expect([page.has('阿依古丽·买买提江·欧阳若曦'), page.has('0.00')]).toEqual([true, true])
})

test('a member’s name may hold any letter; each figure opens its own list, and a tab asks anew', async () => {
  answer(getCustomersharelog, () => ({
    records: [{ shareCustomerId: 501, shareCustomerName: '沈静 & 100%?#' }],
    total: 1,
  }))
  const page = await open(overview, {}, { as })
  await page.tap('会员')
  expect(page.text).toContain('沈静 & 100%?#00')
  await page.tap('沈静 & 100%?#')
  const customerId = '501'
  expect([page.route, bodiesOf(getCustomersharelogPage)[0]]).toEqual([
    `${memberShare}/memberShare`,
    { ...first, customerId, personType: '1' },
  ])
  await page.tap('项目卡(张)')
  expect([sent(getCustomersharelogCoupon), bodiesOf(getCustomersharelogCard)]).toEqual([[], [{ customerId }]])
  await page.tapAll('项目卡', '优惠劵')
  expect([bodiesOf(getCustomersharelogCoupon), sent(getCustomersharelogCard).length]).toEqual([[{ customerId }], 2])
})

test('a coupon on its last day says so, though it hasn’t begun, and has no stamp', async () => {
  const coupon = { id: 1, name: '立减券', useRule: 1, reductionPrice: 50, expireDate: '2026-12-22' }
  answer(getCustomersharelogCoupon, () => [{ ...coupon, status: 2, startTime: '2026-12-22 20:00:00' }])
  const page = await open(`${memberShare}/shareDetails/shareDetails`, { type: 0, customerId: 501 }, { as })
  expect([page.has('立减券今日到期￥50现金券'), page.has('已使用')]).toEqual([true, false])
})
