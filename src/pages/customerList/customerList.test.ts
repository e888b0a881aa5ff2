import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import {
  batchBundledTechnicianId,
  delMember,
  getCustomerAggPageList,
  indexGroupInsertOrUpdate,
  memberTagBatchAppend,
  sendCouponToMember,
} from '@/common/net/generalApi'

const openList = (query = {}) => open('pages/customerList/customerList', query)
const last = () => sent(getCustomerAggPageList).at(-1)!

async function select(page: Screen, ...names: string[]) {
  await page.tap('选择')
  await page.tapAll(...names.map(name => `选择${name}`))
}

test('customers chosen on several pages and in searches are handed to another technician together', async () => {
  const page = await openList()
  await select(page, '林晓燕')
  await page.scrollDown()
  await page.tap('选择彭思远')
  await page.type('输入客户姓名/昵称/电话', '赵倩')
  await page.tap('搜索')
  await page.tap('选择赵倩')
  await page.tap('管理')
  await page.tap('修改选中的 3 位顾客归属美容师')
  await page.tap('确定')
  expect([page.toast, page.has('批量修改美容师')]).toEqual(['请选择美容师', true])
  await page.tap('陈思雨')
  fail(batchBundledTechnicianId, { msg: '系统繁忙' })
  await page.tap('确定')
  expect([page.toast, page.ticked]).toEqual(['系统繁忙', ['陈思雨']])
  fail(batchBundledTechnicianId, null)
  await page.tap('确定')
  expect(bodiesOf(batchBundledTechnicianId).at(-1)).toMatchObject({
    technicianId: 3102,
    cusotmerIdList: [501, expect.any(Number), 504],
  })
  expect(page.toast).toBe('批量修改美容师成功')
  await page.wait(1000)
  await page.tap('展开')
  expect(page.has('归属美容师：陈思雨')).toBe(true)
})

test('many are labelled, grouped and given coupons', async () => {
  const page = await openList()
  await page.tap('运营')
  await page.tap('给选中的 0 位顾客贴标签')
  expect(page.toast).toBe('请选择顾客')
  // the menu stays open until it is tapped again
  await page.tap('运营')
  await select(page, '林晓燕', '何丽华')
  await page.tap('运营')
  await page.tap('给选中的 2 位顾客贴标签')
  await page.tap('确定')
  expect(bodiesOf(memberTagBatchAppend)).toEqual([{ memberIdList: [501, 502], memberTagList: [] }])
  await page.wait(1000)
  await page.tap('将选中的 2 位顾客新建分组')
  await page.type('输入描述', '圣诞')
  await page.tap('确定')
  expect([page.toast, sent(indexGroupInsertOrUpdate)]).toEqual(['请填写分群名称', []])
  await page.type('输入分群名称', '圣诞活动')
  await page.tap('确定')
  expect(page.toast).toBe('批量新建分组成功')
  await page.wait(1000)
  await page.tap('营销')
  await page.tap('给选中的 2 位顾客发优惠卷')
  await page.tap('确定')
  expect([page.toast, sent(sendCouponToMember)]).toEqual(['请选择优惠券', []])
  // nobody knows whether the customers have them already
  fail(sendCouponToMember, 'silent')
  await page.tapAll('新客立减券-已发行', '确定')
  await page.wait(60_000)
  fail(sendCouponToMember, 'empty')
  await page.tap('确定')
  expect([page.has('上次提交没有收到回应'), sent(sendCouponToMember).length]).toEqual([true, 1])
  await page.tap('继续')
  expect(page.toast).toBe('网络开小差啦，请稍后再试')
  fail(sendCouponToMember, null)
  await page.tapAll('确定', '继续')
  expect([page.toast, sent(sendCouponToMember).length]).toEqual(['发放优惠券成功', 3])
})

test('an analysis leads here with its customers marked, and a closed filter holds from the next load on', async () => {
  const page = await openList({ curDate: '2026-12-01', activeViewType: '1' })
  expect(last()[2]).toEqual({
    keyword: '',
    activeViewType: 1,
    lastNotInStoreTime: { beginDate: '2026-07-01 00:00:00', endDate: '2026-12-31 23:59:59' },
  })
  await page.tap('筛选')
  await page.tap('清空')
  await page.type('最低（元）', '100')
  await page.tap('关闭')
  expect(sent(getCustomerAggPageList)).toHaveLength(1)
  await page.tap('筛选')
  await page.type('最高（元）', '900')
  await page.tap('确认筛选')
  expect(last()[2]).toEqual({ keyword: '', averageCustomerPrice: { fieldOne: '100', fieldTwo: '900' } })
})

test('a customer is deleted once it is confirmed, and a refusal leaves her there', async () => {
  const page = await openList()
  fail(delMember, { msg: '还有未消耗的卡' })
  await page.tapAll('删除', '确定')
  await page.wait(1000)
  expect([page.toast, page.has('林晓燕')]).toEqual(['还有未消耗的卡', true])
  fail(delMember, null)
  await page.tapAll('删除', '确定')
  expect(page.has('林晓燕')).toBe(false)
  // and the next one at once
  await page.tapAll('删除', '确定')
  expect([page.has('何丽华'), bodiesOf(delMember).slice(1)]).toEqual([false, ['501', '502']])
})
