import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import { addTechnicianInfo, sysUserDetail } from '@/common/net/generalApi'
import { goBack } from '@/shell'

test.each([
  ['pages/beautician-mine/index', 'technician', '身份：美容师', true],
  ['pages/operator-mine/index', 'storeAdmin', '身份：运营商端', false],
] as const)('%s leads to what is the user’s own', async (route, as, identity, hasTodos) => {
  const page = await open(route, {}, { as })
  expect([page.has(identity), page.has('待办事项')]).toEqual([true, hasTodos])
  for (const [name, to] of [
    ['我的工作表', 'pages/beautician-mine/myWorksheet/index'],
    ['我的收入', 'pages/beautician-mine/myIncome/index'],
    ['分享赚提成', 'pages/beautician-mine/shareDetails/index'],
    ['设置', 'pages/beautician-mine/set/index'],
  ] as const) {
    await page.tap(name)
    expect(page.route).toBe(to)
    goBack()
    await page.settle()
  }
  await page.tap('推广二维码')
  expect([page.has('扫一扫我的推广二维码'), document.querySelector('.qr path')?.getAttribute('d')]).toEqual([
    true,
    expect.stringMatching(/^M/),
  ])
})

test('a technician’s description is saved with the rest of the profile', async () => {
  const page = await open('pages/beautician-mine/userDetails/userDetails', {}, { as: 'technician' })
  await page.type('输入简介描述', '擅长敏感肌')
  await page.tap('保存')
  expect(bodiesOf(addTechnicianInfo)).toMatchObject([
    { id: 3002, remark: '擅长敏感肌', skillIds: expect.stringContaining(',') },
  ])
})

test('who has no company is told nothing about it', async () => {
  answer(sysUserDetail, () => ({ avatar: '' }))
  const page = await open('pages/beautician-mine/set/aboutUs/index', {}, { as: 'technician' })
  expect([page.has('专业的服务提供商'), page.has('公司名称')]).toEqual([true, false])
})
