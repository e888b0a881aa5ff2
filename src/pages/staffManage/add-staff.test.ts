import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, picture, type Screen, sent } from '#demo/kit/testing'
import {
  addTechnicianInfo,
  addUser,
  getAllCompanyRoleOperator,
  getCompanyUserTypeList,
  updateTechnicianInfo,
} from '@/common/net/generalApi'
import { initialPassword } from '@/common/net/settings'
import { backKey, openPage, stack } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/staffManage/add-staff'

async function choose(page: Screen, label: string, ...options: string[]) {
  await page.tapAll(label, ...options)
}

async function introduce(page: Screen, name = '沈知夏', mobile = '13757188206') {
  await page.tap('前台')
  await page.type('请输入姓名', name)
  await page.tap('女')
  await page.type('输入手机号码', mobile)
}

const empty = { avatar: '', birthday: '', email: '', skillIds: '', jobStatus: 0 }
const known = { companyId: 34, roleIds: '303', name: '沈知夏', realName: '沈知夏', sex: 0, mobilePhone: '13757188206' }

test.each([
  ['员工', addUser, { type: 'staff', status: 'valid' }],
  ['美容师', addTechnicianInfo, { type: 'technician', accountStatus: 'valid', gradeId: '' }],
  ['财务', addUser, { type: 'finance' }],
])('a new %s goes to their own service, once, and the user reads the password', async (name, endpoint, rest) => {
  const page = await open(route)
  await choose(page, '用户类型', name)
  await introduce(page)
  page.find('保存').click()
  await page.tap('保存')
  expect(bodiesOf(endpoint)).toEqual([{ ...known, ...empty, ...rest }])
  expect(page.text).toContain(`账户：沈知夏（13757188206），密码：${initialPassword}`)
  await page.tap('取消')
  await page.wait(900)
  expect(page.route).toBe(route)
  await page.wait(100)
  expect(page.route).toBe('pages/opener')
})

test('a technician has a day of birth, a grade and skills', async () => {
  const page = await open(route, { type: 'technician' })
  await introduce(page)
  await page.tapAll(['美容师', 1], '高级美容师', '出生日期：', '2026年', '12月', '23日', '确定')
  expect(page.toast).toBe('出生日期不能大于今天')
  await page.tapAll('出生日期：', '2026年', '12月', '22日', '确定')
  await page.tapAll('擅长技能', '深层补水护理', '肩颈舒缓 60分钟', '确认')
  expect(page.text).toContain('擅长面部护理项目@深层补水护理')
  phone.choosePictures.mockResolvedValue([picture('face.png')])
  await page.tapAll('上传图片', '保存')
  expect(bodiesOf(addTechnicianInfo)).toMatchObject([
    {
      avatar: 'https://files.test/face.png',
      birthday: '2026-12-22',
      gradeId: 2,
      skillIds: '7001,7011',
      roleIds: '303,302',
    },
  ])
})

test('what is missing is said in order', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  const steps: [said: string, answer: () => unknown][] = [
    ['请选择所属公司', () => page.tapAll('所属公司', '花间美肤西湖店')],
    ['请选择用户类型', () => page.tapAll('用户类型', '员工')],
    ['请选择角色', () => page.tap('前台')],
    ['请输入姓名', () => page.type('请输入姓名', '沈知夏')],
    ['请选择性别', () => page.tap('男')],
    ['请输入手机号码', () => page.type('输入手机号码', '12757188206')],
    ['请输入正确的手机号码', () => page.type('输入手机号码', '1375718820')],
    ['请输入正确的手机号码', () => page.type('输入手机号码', '13757188206')],
  ]
  for (const [said, answer] of steps) {
    await page.tap('保存')
    expect([page.toast, sent(addUser)]).toEqual([said, []])
    await answer()
  }
  await page.tap('保存')
  expect(bodiesOf(addUser)).toMatchObject([{ companyId: 34, sex: 1, type: 'staff' }])
})

test('another company has its own roles and skills', async () => {
  const page = await open(route, { type: 'technician' }, { as: 'companyAdmin' })
  await page.tap('擅长技能')
  expect([page.toast, sent(getAllCompanyRoleOperator)]).toEqual(['请先选择所属公司', []])
  await page.tapAll('所属公司', '花间美肤西湖店', '前台', '擅长技能', '深层补水护理', '确认')
  expect(page.ticked).toEqual(['前台'])
  await page.tapAll('所属公司', '花间美肤滨江店')
  expect([page.ticked, page.has('深层补水护理')]).toEqual([[], false])
  expect(bodiesOf(getAllCompanyRoleOperator)).toEqual([{ companyId: '34' }, { companyId: '35' }])
})

test('the next one starts anew, and has left unless somebody says otherwise', async () => {
  const page = await open(route)
  await choose(page, '用户类型', '员工')
  await introduce(page)
  await page.tapAll('保存并继续', '确定')
  expect([page.route, page.field('请输入姓名').value, page.ticked]).toEqual([route, '', []])
  await choose(page, '用户类型', '员工')
  await introduce(page, '何念', '13757188207')
  await page.tap('保存')
  expect(bodiesOf(addUser).map(({ name, jobStatus }) => [name, jobStatus])).toEqual([
    ['沈知夏', 0],
    ['何念', 1],
  ])
})

test('a refusal leaves the form as it was, and it can be sent again', async () => {
  fail(addUser, { msg: '手机号已存在' })
  const page = await open(route)
  await choose(page, '用户类型', '员工')
  await introduce(page)
  await page.tap('保存')
  expect([page.toast, page.field('请输入姓名').value]).toEqual(['手机号已存在', '沈知夏'])
  fail(addUser, null)
  await page.tap('保存')
  expect(page.toast).toBe('新增成功')
})

test('what was typed is kept where the user wants it', async () => {
  const page = await open(route)
  backKey()
  expect(stack).toHaveLength(1)
  await openPage(route)
  await page.settle()
  await introduce(page)
  backKey()
  await page.settle()
  expect(page.text).toContain('您填写的内容还未保存，是否保留此次填写的内容？')
  await page.tap('保留')
  await openPage(route, { type: 'technician' })
  await page.settle()
  expect([page.field('请输入姓名').value, page.ticked]).toEqual(['沈知夏', ['前台', '女']])
})

const admin = {
  id: 3004,
  name: '云水谣',
  userType: 'storeAdmin',
  companyId: 39,
  roleIds: '301',
  sex: '1',
  phone: '13805710041',
}

test.each([
  ['云水谣', 'pages/opener', false],
  ['云水阁', 'pages/staffManage/staff', true],
])('a store administrator who is called %s afterwards leads to %s', async (name, next, asks) => {
  const page = await open(route, { data: admin })
  expect(page.has('编辑员工门店管理员')).toBe(false)
  await page.type('请输入姓名', name)
  await page.tap('保存')
  expect(page.has('修改用户名将同时修改公司名称')).toBe(asks)
  if (asks) {
    await page.tap('取消')
    expect(sent(addUser)).toEqual([])
    await page.tapAll('保存', '确定')
  }
  expect([page.toast, bodiesOf(addUser)]).toMatchObject(['编辑成功', [{ id: 3004, name, type: 'storeAdmin' }]])
  await page.wait(1000)
  expect(page.route).toBe(next)
})

test('a technician is saved as they were, from a list or a detail', async () => {
  const person = { id: 3002, companyId: 34, name: '周敏', roleIds: '302,301', jobStatus: 1, gradeId: 2, sex: '0' }
  const skill = [{ id: 7001, goodsName: '深层补水护理' }]
  for (const data of [
    { ...person, type: 'technician', mobilePhone: '13800138000', skill },
    { ...person, userType: 'technician', phone: '13800138000', skill },
  ]) {
    const page = await open(route, { data })
    expect([page.has('编辑员工'), page.has('保存并继续')]).toEqual([true, false])
    await page.tap('保存')
  }
  const [one, other] = bodiesOf(updateTechnicianInfo)
  expect(other).toEqual(one)
  expect(one).toMatchObject({
    id: 3002,
    type: 'technician',
    jobStatus: 1,
    gradeId: 2,
    skillIds: '7001',
    roleIds: '302,301',
  })
})

test('what the record of an account leaves out stays with it, unless somebody fills it', async () => {
  const { companyId, ...known } = { ...admin, email: 'y@vanq.test', userType: 'technician' }
  const page = await open(route, { data: known })
  await page.type('输入邮箱地址', '')
  await page.tap('保存')
  const [body] = bodiesOf(updateTechnicianInfo)
  expect(body).toMatchObject({ id: 3004, companyId: 34, email: '' })
  for (const key of ['avatar', 'birthday', 'skillIds', 'gradeId', 'jobStatus']) expect(body).not.toHaveProperty(key)
})

test('whoever could not wait for the answer still reads the password', async () => {
  const page = await open(route)
  await choose(page, '用户类型', '员工')
  await introduce(page)
  fail(addUser, { delay: 12_000 })
  await page.tap('保存')
  await page.wait(10_000)
  backKey()
  await page.settle()
  await page.tap('不保留')
  expect(page.route).toBe('pages/opener')
  await page.wait(2000)
  expect(page.text).toContain(`密码：${initialPassword}`)
})

test('without types nobody can be added, but they can be asked for again', async () => {
  fail(getCompanyUserTypeList, { msg: '系统繁忙' })
  const page = await open(route)
  await introduce(page)
  await page.tap('保存')
  expect(page.toast).toBe('请选择用户类型')
  fail(getCompanyUserTypeList, null)
  await page.tap('重新加载')
  await choose(page, '用户类型', '员工')
  await page.tap('保存')
  expect(sent(addUser)).toHaveLength(1)
})

test('whoever is missing in a picker stands there once they are added', async () => {
  const page = await open('pages/singStore-member/save-member/save-member')
  await page.tapAll('归属美容师', '添加美容师', '用户类型', '美容师')
  await introduce(page)
  await page.tapAll('保存', '确定')
  expect(page.has('沈知夏')).toBe(false)
  await page.wait(1000)
  expect([page.route, page.has('沈知夏')]).toEqual(['pages/singStore-member/save-member/save-member', true])
})
