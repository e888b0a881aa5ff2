import { expect, test } from 'vitest'
import { bodiesOf, fail, open } from '#demo/kit/testing'
import { getUserInfo, putUserInfo } from '@/common/net/generalApi'

const edit = () => open('pages/member/memberModifiedData/memberModifiedData', { memberId: 608 }, { as: 'companyAdmin' })

// she goes by another name in lists
test('a changed remark leaves the real name, and what isn’t chosen, as it is', async () => {
  const page = await edit()
  await page.type('请输入备注内容', '靠窗')
  fail(putUserInfo, { msg: '系统繁忙' })
  await page.tapAll('保存修改', '确定')
  expect([page.toast, page.field('请输入备注内容').value]).toEqual(['系统繁忙', '靠窗'])
  fail(putUserInfo, null)
  await page.tapAll('保存修改', '确定')
  expect(page.toast).toBe('修改成功')
  const { customer, memberDetail } = bodiesOf(putUserInfo).at(-1)!
  expect([customer.remark, customer.name, memberDetail.familyStatus, memberDetail.beautyParts]).toEqual([
    '靠窗',
    '蒋雨桐',
    -1,
    '',
  ])

  await page.type('请输入姓名', '新名字')
  await page.tapAll('请选择美容偏好', '手', '保存修改', '确定')
  const saved = bodiesOf(putUserInfo).at(-1)!
  expect([saved.customer.name, saved.memberDetail.beautyParts]).toEqual(['新名字', 'hand'])
})

test('a habit that isn’t offered any more stays the member’s own', async () => {
  const save = async () => (await edit()).tapAll('保存修改', '确定')
  await save()
  const { customer, memberDetail } = bodiesOf(putUserInfo)[0]!
  await putUserInfo({ customer, memberDetail: { ...memberDetail, consumptionHabits: 7 } })
  await save()
  expect(bodiesOf(putUserInfo).at(-1)!.memberDetail).toEqual({ ...memberDetail, consumptionHabits: 7 })
})

test('nothing can be saved before the member has come', async () => {
  fail(getUserInfo, { msg: '系统繁忙' })
  const page = await edit()
  expect([page.toast, page.has('保存修改')]).toEqual(['系统繁忙', false])
})

test('the basic data name what the record holds as codes', async () => {
  const page = await open('pages/member/memberBaseInfo/memberBaseInfo', { memeberId: 501 }, { as: 'companyAdmin' })
  expect(page.text).toContain('来 源：老客介绍职 业：教师性 格：慢热消费能力：3000~5000/月消费习惯：线下购买')
})

test('members are listed whatever the tab, and open with their record', async () => {
  const page = await open('pages/member/memberList/memberList', {}, { as: 'companyAdmin' })
  await page.tap('VIP客户')
  await page.tap('林晓燕')
  expect([page.route, page.query?.member]).toMatchObject(['pages/member/memberDetails/memberDetails', { id: 501 }])
})
