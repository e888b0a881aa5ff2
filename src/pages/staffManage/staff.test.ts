import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import {
  delUser,
  getStaffDetail,
  getStaffPage,
  getStaffStatistics,
  lockedSysUser,
  resetPassword,
  updateJobStatus,
  updateTechnicianInfo,
  validSysUser,
} from '@/common/net/generalApi'
import { defaultPassword } from '@/common/net/settings'
import { goBack, write } from '@/shell'

const route = 'pages/staffManage/staff'

/** A person's card: what it says, and its buttons. */
const card = (name: string) =>
  [...document.querySelectorAll('.frame:not(.covered) article')].find(one => one.textContent!.includes(name))!
const buttons = (name: string) => [...card(name).querySelectorAll('.acts button')].map(one => one.textContent)

async function tapOn(page: Screen, name: string, text: string) {
  const found = [...card(name).querySelectorAll('button')].find(one => one.textContent === text)!
  found.click()
  await page.settle()
}

test('the list is searched and filtered, and the counts follow the search only', async () => {
  const page = await open(route)
  expect(page.text).toContain('共16个员工，在职15｜已离职1')
  await page.tap('已离职')
  expect([page.has('顾盼'), page.has('周敏'), page.has('共16个员工')]).toEqual([true, false, true])
  // a tap on the chosen one loads anew, too
  await page.tapAll('全部', '全部')
  await page.type('搜索员工名称', '周')
  await page.tap('搜索')
  expect([page.has('顾盼'), page.has('周敏'), page.has('共1个员工')]).toEqual([false, true, true])
  const asked = { pageNum: 1, pageSize: 10, jobStatus: '' }
  expect(bodiesOf(getStaffPage)).toEqual([
    asked,
    { ...asked, jobStatus: '1' },
    asked,
    asked,
    { ...asked, keyword: '周', name: '周' },
  ])
  expect(bodiesOf(getStaffStatistics)).toEqual([{}, {}, {}, {}, { keyword: '周' }])
  // back from another page the rows are new, the counts aren't
  await page.tap('周敏')
  expect(page.route).toBe('pages/staffManage/staff-detail')
  goBack()
  await page.settle()
  expect([sent(getStaffPage).length, sent(getStaffStatistics).length]).toEqual([6, 5])
})

test('each account says who it is, and offers what may be done with it', async () => {
  accounts.find(3102)!.loginTime = '2026-12-19 14:00:00'
  const page = await open(route)
  await page.scrollDown()
  expect(card('林夕').textContent).toContain('用户类型：管理员')
  expect(card('陈思雨').textContent).toContain('用户类型：美容师｜最近活跃：3天前')
  expect(buttons('林夕')).toEqual(['更多', '编辑'])
  expect(buttons('周敏')).toEqual(['更多', '锁定', '编辑'])
  expect(buttons('蒋文文')).toEqual(['更多', '解锁', '编辑'])
  await tapOn(page, '林夕', '更多')
  expect([page.has('重置密码'), page.has('删除')]).toEqual([true, false])
})

test.each([
  [['singStoreStaffonLock'], ['锁定']],
  [['singStoreStaffEdit'], ['编辑']],
  [['singStoreStaffDel'], ['更多']],
  [[], []],
])('with the right %j another account offers %j', async (rights, offered) => {
  const page = await open('pages/opener')
  write('Permissions', rights)
  const { openPage } = await import('@/shell')
  await openPage(route)
  await page.settle()
  expect(buttons('周敏')).toEqual(offered)
  expect(() => page.find('新增')).toThrow()
})

test.each([
  ['陈思雨', '锁定', '是否确定锁定', '锁定成功', lockedSysUser, '3102'],
  ['蒋文文', '解锁', '是否确定解锁', '解锁成功', validSysUser, '3108'],
  ['陈思雨', '重置密码', '是否确定重置密码', '重置密码成功', resetPassword, { id: 3102, password: defaultPassword }],
  ['陈思雨', '设为离职', '是否确定修改为离职', '设置成功', updateJobStatus, { id: 3102, jobStatus: 1 }],
  ['陈思雨', '删除', '是否确定删除', '删除成功', delUser, '3102'],
])('%s: %s asks first and then shows the list anew', async (name, action, question, done, endpoint, body) => {
  const page = await open(route)
  await page.scrollDown()
  const start = async () => {
    if (buttons(name).includes(action)) return tapOn(page, name, action)
    await tapOn(page, name, '更多')
    await page.tap(action)
  }
  await start()
  expect(page.text).toContain(question)
  await page.tap('取消')
  expect(sent(endpoint)).toEqual([])
  // the menu fades for a moment
  await page.wait(400)
  await start()
  const asked = sent(getStaffPage).length
  await page.tap('确定')
  expect([page.toast, bodiesOf(endpoint)]).toEqual([done, [body]])
  expect(sent(getStaffPage)).toHaveLength(asked)
  await page.wait(1000)
  expect(sent(getStaffPage).length).toBeGreaterThan(asked)
  expect(Boolean(card(name))).toBe(action !== '删除')
})

test('counts that can’t be had are not those of the search before', async () => {
  const page = await open(route)
  fail(getStaffStatistics, { msg: '系统繁忙' })
  await page.type('搜索员工名称', '周')
  await page.tap('搜索')
  expect([page.toast, page.has('共0个员工，在职0｜已离职0')]).toEqual(['系统繁忙', true])
})

test('a tap beside the buttons of an account opens nothing', async () => {
  const page = await open(route)
  ;(card('周敏').querySelector('.acts') as HTMLElement).click()
  await page.settle()
  expect(page.route).toBe(route)
})

test('a newcomer is led to the form once', async () => {
  const page = await open(route)
  await page.tap('去新增')
  expect(page.route).toBe('pages/staffManage/add-staff')
  goBack()
  await page.settle()
  expect(page.has('点击去新增员工')).toBe(false)
})

test('an account is edited as the server has it by now, and not without', async () => {
  const page = await open(route)
  fail(getStaffDetail, { msg: '系统繁忙' })
  await tapOn(page, '周敏', '编辑')
  expect([page.toast, page.route]).toEqual(['系统繁忙', route])
  fail(getStaffDetail, null)
  await tapOn(page, '周敏', '编辑')
  expect([page.route, page.has('擅长面部护理项目@深层补水护理')]).toEqual(['pages/staffManage/add-staff', true])
  goBack()
  await page.settle()
  // of no kind is the list's row taken
  accounts.find(3001)!.email = 'new@vanq.test'
  await tapOn(page, '林夕', '编辑')
  expect(page.field('输入邮箱地址').value).toBe('new@vanq.test')
})

test('what the details of an account leave out comes from its row, and nothing else', async () => {
  accounts.find(3002)!.birthday = '1996-03-08'
  const page = await open(route)
  answer(
    getStaffDetail,
    id => ({ id, userType: 'technician', name: '周敏敏', phone: '13900000001', birthday: null }) as never,
  )
  await tapOn(page, '周敏', '编辑')
  await page.tap('保存')
  expect(bodiesOf(updateTechnicianInfo)).toMatchObject([
    { id: 3002, name: '周敏敏', mobilePhone: '13900000001', birthday: '1996-03-08', companyId: 34, roleIds: '302,301' },
  ])
})
