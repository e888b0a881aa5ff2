import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, open } from '#demo/kit/testing'
import { getOrderexpensecardgroup } from '@/common/net/orderApi'

test('a new order stands first in the list, with all that was booked', async () => {
  const page = await open('pages/order_store/consumeOrder/consumeOrder')
  expect(page.text).toMatch(
    /会员名称：陆雨桐 ?预约时间：\d{4}-.*线下订单订单来源：门店.*线上订单.*预约时间： ?线下订单$/,
  )
  await page.type('会员名称', '何')
  await page.tap('搜索')
  expect(page.has('暂无数据')).toBe(true)

  await page.tapAll('创建耗卡订单', '会员名称：', '何丽华', '确定', '项目卡：', '补水护理套卡', '确定')
  await page.tapAll('服务项目：', '深层补水护理', '眼周护理', '确定', '预约时间：', '确定', '确定')
  await page.wait(0)
  expect([page.has('何丽华'), page.has('预约时间：2026-12-22 14:30'), page.toast]).toEqual([true, true, '创建成功'])
  expect(bodiesOf(getOrderexpensecardgroup)).toEqual([
    { current: '1', size: '10' },
    { current: '1', size: '10', keyword: '何' },
    { current: '1', size: '10', keyword: '何' },
  ])
  await page.tap('补水护理套卡')
  expect(page.text).toMatch(/待审核.*深层补水护理.*待审核.*眼周护理/)
})
