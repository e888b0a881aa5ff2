import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { heldCards } from '#demo/member/memberCards'
import { getMemberCard, getTreatmentCardUseRecord } from '@/common/net/memberRecordApi'

const start = () => open('pages/singStore-member/memberDetails/card-manage', { id: 501, number: 6 })

test('each tab and search asks for its cards and sums them up; the count stays', async () => {
  const page = await start()
  expect(page.text).toContain('项目卡数量单位/张6销售8037.60｜剩余6360.94｜消耗1676.66')
  expect(page.text).toContain('【次卡-剩余7次】')
  expect(page.text).not.toContain('作废备注')
  await page.tap('已作废')
  expect(page.text).toContain('单位/张6销售1288.80｜剩余1288.80｜消耗0.00')
  expect(page.text).toContain('作废备注：客户重复购买')
  await page.tapAll('已用完', '已过期', '目前持有')
  await page.type('项目卡名称搜索', '店庆')
  page.field('项目卡名称搜索').form!.requestSubmit()
  await page.settle()
  expect(page.text).toContain('销售0.00｜剩余0.00｜消耗0.00')
  expect(bodiesOf(getMemberCard).map(({ status, keyword }) => status + keyword)).toEqual([
    '1',
    '4',
    '5',
    '3',
    '1',
    '1店庆',
  ])
})

test('services show their uses, but not on a card that counts its own', async () => {
  const page = await start()
  await page.tap('含服务项目（2）', 0)
  expect(page.text).toContain('剩余次数5｜赠送剩余次数1')
  expect(page.text).toContain('剩余次数3｜赠送剩余次数-')
  await page.tap('含服务项目（2）', 0)
  await page.tap('含服务项目（2）', 1)
  expect(page.text).toContain('经络疏通')
  expect(page.text).not.toContain('剩余次数5')
})

test('the uses of a card are asked for until there are some, and anew after a search', async () => {
  const page = await start()
  const asked = () => sent(getTreatmentCardUseRecord).length
  await page.tap('使用记录', 0)
  expect([page.has('暂无使用记录'), asked()]).toEqual([true, 1])
  await page.tap('使用记录', 0)
  expect([page.has('暂无使用记录'), asked()]).toEqual([false, 2])
  fail(getTreatmentCardUseRecord, { msg: '系统繁忙' })
  await page.tap('使用记录', 1)
  expect([page.toast, page.has('暂无使用记录')]).toEqual(['系统繁忙', false])
  fail(getTreatmentCardUseRecord, null)
  await page.tap('重新加载')
  expect(page.text).toContain(`(卡号:${heldCards.find(5904)!.cardNo})消耗金额193.32｜使用门店：花间美肤西湖店`)
  expect(asked()).toBe(4)
  await page.tapAll('使用记录（3）', '使用记录（3）')
  expect(asked()).toBe(4)
})

test('why a card was taken back is said among those that were', async () => {
  // the list decides, not what a card says of itself
  answer(
    getMemberCard,
    ({ status }) =>
      [{ cardNo: 'XK1', name: '次卡', remark: '客户要求', status: status === '1' ? '2' : undefined }] as never,
  )
  const page = await start()
  expect(page.has('作废备注')).toBe(false)
  await page.tap('已作废')
  expect(page.has('作废备注：客户要求')).toBe(true)
})
