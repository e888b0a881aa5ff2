import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import { deleteById, partnerConfig, partnerFindPageListByType } from '@/common/net/partnerApi'

const manage = () => open('pages/partnership/infoManage/infoManage', {}, { as: 'companyAdmin' })

test('each identity tells its terms, and shows its products', async () => {
  const page = await manage()
  expect(page.text).toContain('超级合伙人机构合伙合伙周期：6个月入伙费用：¥600到平台账户合伙产品：全部产品')
  expect(page.text).toContain('超级合伙人自媒体合伙合伙周期：36个月入伙费用：¥0合伙产品：部分产品')
  await page.tap('点击查看', 2)
  expect([page.route, page.has('深层补水护理')]).toEqual(['pages/partnership/infoManage/infoManage', true])
  await page.type('输入名称搜索', '眼周')
  await page.tap('搜索')
  const [body] = bodiesOf(partnerFindPageListByType).slice(-1)
  expect(body).toEqual({ page: { size: 10, current: 1 }, itemIds: [303], type: '', content: '眼周' })
})

test.each([
  ['编辑', 'create/create', { type: '编辑合伙身份', id: '301' }],
  ['修改权益', 'editDuty/editDuty', { id: '301' }],
  ['修改职责', 'editEquity/editEquity', { id: '301' }],
  ['超级合伙人普通合伙', 'details/details', { id: '301' }],
])('%s leads to %s', async (text, route, query) => {
  const page = await manage()
  if (text === '编辑') await page.tap('更多')
  await page.tap(text)
  expect([page.route, page.query]).toEqual([`pages/partnership/infoManage/${route}`, query])
})

test('each menu opens also while another one is open, and stays with its own card', async () => {
  const page = await manage()
  await page.tap('更多')
  await page.tap('更多', 1)
  expect(page.text.match(/禁用/g)).toHaveLength(2)
  await page.tap('更多')
  await page.tap('编辑')
  expect(page.query).toEqual({ type: '编辑合伙身份', id: '302' })
})

test('one is deleted once the user has agreed and the server says so', async () => {
  const page = await manage()
  await page.tapAll('更多', '删除', '取消')
  expect(page.has('12个月')).toBe(true)
  await page.tapAll('更多', '删除')
  expect(page.has('确定要删除该用户的合伙申请')).toBe(true)
  await page.tap('确定')
  expect([page.toast, page.has('¥500到客户账号余额')]).toEqual(['删除成功', false])

  answer(deleteById, () => 0)
  await page.tapAll('更多', '删除', '确定')
  expect([page.toast, page.has('¥600到平台账户')]).toEqual(['删除失败', true])
})

test('a company without any is only offered to set one up', async () => {
  answer(partnerConfig, () => ({ records: [], total: 0 }))
  const page = await manage()
  expect(page.text).toBe('合伙信息维护创建合伙身份')
})
