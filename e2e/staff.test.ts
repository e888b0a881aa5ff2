import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import { signIn, start } from './app'

test('a new role opens half of the menus to a new member of staff, who signs in and sees just those', async () => {
  const world = randomUUID()
  const admin = await start({ as: 'storeAdmin', route: 'pages/roles/index', world })
  await admin.tap('新增角色')
  await admin.type('例如:美容师/前台', '实习前台')
  const menu = (name: string) => admin.page.locator('.tree > li').filter({ hasText: '美容师端' }).getByLabel(name)
  // the box ticks, the name beside it unfolds
  for (const name of ['美容师端', '工作台']) await menu(name).tap()
  await admin.tap('保存')
  await admin.page.locator('article').getByText('实习前台').last().waitFor()

  const office = await start({ as: 'storeAdmin', route: 'pages/staffManage/staff', world })
  await office.tap('新增', '用户类型', '员工', '实习前台', '女')
  await office.type('请输入姓名', '沈知夏')
  await office.type('输入手机号码', '13757188206')
  await office.tap('保存')
  const told = await office.page.getByText('账户：沈知夏（13757188206），密码：').innerText()
  await office.tap('确定')
  await office.see('共17个员工')

  const own = await start({ world })
  await own.tap('跳过')
  await signIn(own, '13757188206', told.split('密码：')[1])
  await own.see('沈知夏')
  expect(await own.page.locator('nav.menu button').allInnerTexts()).toEqual(['首页', '会员', '我的'])
  expect([admin, office, own].flatMap(({ faults }) => faults)).toEqual([])
})

test('what a technician was examined in stands first among their records', async () => {
  const { tap, type, see, faults } = await start({ as: 'companyAdmin', route: 'pages/technician/technicianList' })
  await tap('陈思雨的操作', '新增考核记录')
  await type('请输入考核名称', '年终考核')
  await type('请输入考核项目', '头皮检测 & 养护')
  await type('请输入考核内容', '讲解清楚')
  await tap('考试', '考核时间：', '确定', '通过', '确定')
  await see('新增成功')
  await tap('陈思雨', '考核记录')
  await see('头皮检测 & 养护')
  expect(faults).toEqual([])
})
