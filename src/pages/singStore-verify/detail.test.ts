import { expect, test } from 'vitest'
import { fail, open, type Role, sent } from '#demo/kit/testing'
import { consumptions } from '#demo/verify/consumptions'
import { getVerifyDetail, verifyConsumeRollback } from '@/common/net/generalApi'
import { openPage } from '@/shell'

const route = 'pages/singStore-verify/detail'

test.each<[id: number, as: Role, told: string[], untold: string[]]>([
  [
    6702,
    'storeAdmin',
    ['待评价', '合计项目数2', '消耗方式项目卡卡号XK20260105904｜复制', '服务美容师周敏 ( ¥20.00 ),陈思雨 ( ¥22.00 )'],
    ['门店名称'],
  ],
  [6706, 'storeAdmin', ['已评价', '消耗方式消耗券码服务美容师'], ['卡号']],
  [6701, 'companyAdmin', ['待签名', '门店名称', '客户签名--', '消耗方式自购项目'], ['卡号']],
  [6705, 'storeAdmin', ['已回撤', '服务美容师--'], ['立即签名']],
])('%i for a %s tells %j', async (id, as, told, untold) => {
  const page = await open(route, { id }, { as })
  for (const text of told) expect(page.text).toContain(text)
  for (const text of untold) expect(page.text).not.toContain(text)
})

test('who was given no fee stands there by name alone', async () => {
  Object.assign(consumptions.find(6701)!.techList![0]!, { serviceFee: '0.00' })
  const page = await open(route, { id: 6701 })
  expect(page.text).toContain('服务美容师周敏,陈思雨 ( ¥8.50 )')
})

test('gifts and log have their tabs, and the tab stays while the record loads again', async () => {
  const { rewards } = consumptions.find(6702)!
  const coupon = { id: 903, name: '周年庆券', useRule: 3, spendingPrice: 300, reductionPrice: 50 }
  rewards!.push({ id: 1, itemType: 'card', itemCount: 1 }, { id: 2, itemType: 'coupon', itemCount: 1, item: coupon })
  const page = await open(route, { id: 6702 })
  await page.tap('赠送礼包')
  for (const text of ['积分：20', '护理八折券-满100打8折x2', '周年庆券-满300减50元x1', '规格：50ml', '已下架的礼品：1'])
    expect(page.text).toContain(text)
  await page.tap('服务日志')
  expect(page.text).toContain('两颊偏干')
  await openPage(route, { id: 6701 })
  await page.settle()
  await page.tap('赠送礼包')
  expect(page.has('暂无数据')).toBe(true)
  await page.tap('服务日志')
  expect(page.text).toContain('--日志图片-创建人--创建时间--')
  await page.tap('返回')
  expect([page.has('两颊偏干'), sent(getVerifyDetail).length]).toEqual([true, 3])
})

test('taken back, it loads again; refused, it stays; deleted, it closes', async () => {
  const page = await open(route, { id: 6702 })
  await page.tapAll('回撤', '确定')
  expect([page.toast, page.has('回撤中')]).toEqual(['申请回撤成功', false])
  await page.wait(1200)
  expect(page.has('回撤中')).toBe(true)
  fail(verifyConsumeRollback, { msg: '无权限' })
  await page.tapAll('同意回撤', '确定')
  expect([page.toast, page.has('回撤中')]).toEqual(['无权限', true])

  await open(route, { id: 6705 })
  await page.tapAll('更多操作', '删除', '确定')
  expect([page.toast, page.route]).toEqual(['删除消耗数据成功', route])
  await page.wait(1200)
  expect(page.route).toBe('pages/opener')
})

test('a refused load leaves what stands there', async () => {
  const page = await open(route, { id: 6701 })
  fail(getVerifyDetail, { msg: '系统繁忙' })
  await page.tapAll('立即签名', '返回')
  expect([page.toast, page.has('林晓燕')]).toEqual(['系统繁忙', true])
})
