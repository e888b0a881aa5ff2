import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen } from '#demo/kit/testing'
import {
  addRole,
  delRole,
  getFindMenuTree,
  getRoleDetail,
  getRoleFindPage,
  getRroleResource,
} from '@/common/net/generalApi'
import { backKey, write } from '@/shell'

const form = 'pages/roles/add-roles'
const list = 'pages/roles/index'
const name = '例如:美容师/前台'
const last = () => bodiesOf(addRole).at(-1)

async function openList(as?: 'technician') {
  write('rolesFirst', 1)
  return open(list, {}, { as })
}

test('an edited role goes back with all that it was loaded with', async () => {
  const page = await open(form, { id: 303 })
  await page.tap('保存')
  // menus that are open in part aren't named
  expect(last()).toMatchObject({
    id: '303',
    name: '前台',
    createTime: expect.any(String),
    menuIds: '1100,1110,1120,1130,1140,1210,1250,1310,1321,1400',
  })
})

test.each(
  [getFindMenuTree, getRroleResource, getRoleDetail].flatMap(endpoint =>
    ([{ msg: '系统繁忙' }, { sends: 'data null' }] as const).map(how => ({ path: endpoint.path, how, endpoint })),
  ),
)('without what $path tells a role is not saved: $how', async ({ how, endpoint }) => {
  fail(endpoint, how)
  const page = await open(form, { id: 303 })
  expect([page.has('保存'), page.has('可见数据范围')]).toEqual([false, false])
  fail(endpoint, null)
  await page.tapAll('重新加载', '保存')
  expect(last()).toMatchObject({ id: '303', name: '前台', menuIds: expect.stringContaining('1100,1110') })
})

test('an edited role stays open while it is sent', async () => {
  const page = await open(form, { id: 303 })
  fail(addRole, { delay: 500 })
  await page.type(name, '接待')
  await page.tap('保存')
  await page.wait(1)
  backKey()
  expect(page.route).toBe(form)
  await page.wait(500)
  expect(page.toast).toBe('编辑成功')
})

test('a new role is added once, and the list shows it', async () => {
  let page = await openList()
  await page.tap('新增角色')
  await page.type(name, '实习生')
  await page.tap('本部门')
  await page.tap('我的')
  await page.tap('保存')
  await page.tap('保存')
  expect(bodiesOf(addRole)).toEqual([{ name: '实习生', remark: '', dataScope: 2, menuIds: '1400' }])
  await page.wait(1000)
  expect([page.route, page.has('实习生')]).toEqual([list, true])

  page = await open(form)
  await page.type(name, '实习生')
  await page.tap('保存')
  expect([page.toast, page.field(name).value]).toEqual(['角色名称已存在', '实习生'])
})

test('what was typed for a new role comes back once, with its ticks', async () => {
  let page = await open(form)
  const leave = async (screen: Screen) => {
    backKey()
    await screen.settle()
  }
  await page.tap('首页')
  await leave(page)
  await page.tap('保留')
  page = await open(form, { id: 303 })
  expect(page.field(name).value).toBe('前台')
  page = await open(form)
  await page.type(name, '店助')
  await page.tap('保存')
  expect(last()).toMatchObject({ name: '店助', menuIds: '1100,1110,1120,1130,1140' })
})

test('the built-in role can be neither edited nor deleted, others only by whoever may', async () => {
  let page = await openList()
  const buttons = () =>
    [...document.querySelectorAll('.frame:not(.covered) article')].map(
      row => row.querySelectorAll('.acts button').length,
    )
  expect(buttons()).toEqual([2, 2, 0])
  fail(delRole, { msg: '角色使用中' })
  await page.tapAll('删除', '确定')
  await page.wait(1000)
  expect([page.toast, page.has('前台'), bodiesOf(getRoleFindPage).length]).toEqual(['角色使用中', true, 1])
  fail(delRole, null)
  await page.tapAll('删除', '确定')
  await page.wait(1000)
  expect([page.has('前台'), bodiesOf(getRoleFindPage).length]).toEqual([false, 2])
  page = await open('pages/roles/roles-detail', { id: 301 })
  expect([page.has('管理员'), document.querySelector('.foot')]).toEqual([true, null])
})

test('the detail names what the role opens, way by way', async () => {
  const page = await open('pages/roles/roles-detail', { id: 303 })
  expect(page.has('会员[新增会员]、[开单]、工作台[预约管理]、[开单与核销—开单]、我的')).toBe(true)
})
