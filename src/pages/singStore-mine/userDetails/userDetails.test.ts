import { expect, test } from 'vitest'
import { answer, fail, open, picture, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { stores } from '#demo/store/stores'
import { getUserAvatar, getUserInfo, getUserName } from '@/common/handler/userDataHandler'
import {
  addTechnicianInfo,
  addUser,
  getStaffDetail,
  getStoreDetail,
  saveImproveInformation,
} from '@/common/net/generalApi'
import { openPage, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-mine/userDetails/userDetails'
const store = { id: 34, address: '文三路 259 号昌地火炬大厦 1 层', businessLicense: '/static-html/licence.svg' }

test('a store administrator changes account and store at once', async () => {
  const page = await open(route)
  expect(page.text).toContain('账户信息门店账号手机号门店所在地区浙江省,杭州市,西湖区请选择详细地址营业执照')
  await page.type('输入姓名', '林小夕')
  await page.type('输入手机号', '19900001111')
  phone.choosePictures.mockResolvedValue([picture('face.png')])
  await page.tap('更换头像')
  await page.tap('门店所在地区')
  await page.tap('确定')
  await page.type('楼栋/房号', '')
  await page.tap('删除')
  expect(sent(addUser)).toEqual([])

  await page.tap('保存')
  await page.tap('保存')
  const avatar = 'https://files.test/face.png'
  expect(sent(addUser)).toEqual([
    [
      {
        id: 3001,
        companyId: 34,
        name: '林小夕',
        realName: '林小夕',
        mobilePhone: '19900001111',
        sex: '',
        avatar,
        birthday: '',
        skillIds: '',
      },
    ],
  ])
  const region = {
    province: '浙江省',
    provinceCode: '330000',
    city: '杭州市',
    cityCode: '330100',
    district: '西湖区',
    districtCode: '330106',
  }
  expect(sent(saveImproveInformation)).toEqual([[{ id: 34, address: '', businessLicense: '', ...region }]])
  expect([page.toast, getUserName(), getUserAvatar()]).toEqual(['编辑成功', '林小夕', avatar])
  await page.wait(999)
  expect(page.route).toBe(route)
  await page.wait(1)
  expect(page.route).toBe('pages/opener')
})

test('a region that nobody has picked is not sent', async () => {
  Object.assign(stores.find(34)!, { district: '', districtCode: '' })
  const page = await open(route)
  expect(page.text).toContain('浙江省,杭州市,请选择')
  await page.tap('保存')
  expect(sent(saveImproveInformation)).toEqual([[store]])
})

test.each([
  ['', '', '请输入姓名'],
  ['林夕', '', '请输入手机号'],
  ['林夕', '12800138000', '请输入正确的手机号'],
  ['林夕', '1380013800', '请输入正确的手机号'],
])('name "%s" with phone "%s": %s', async (name, mobilePhone, reason) => {
  const page = await open(route)
  await page.type('输入姓名', name)
  await page.type('输入手机号', mobilePhone)
  await page.tap('保存')
  expect([page.toast, sent(addUser), sent(saveImproveInformation)]).toEqual([reason, [], []])
})

test.each([
  [{ msg: '系统繁忙' }, '系统繁忙'],
  ['empty', '网络开小差啦，请稍后再试'],
] as const)('an account that has not loaded cannot be saved: %j', async (how, reason) => {
  fail(getStaffDetail, how)
  const page = await open(route)
  expect([page.text.includes(reason), page.has('保存')]).toEqual([true, false])
  fail(getStaffDetail, null)
  await page.tap('重新加载')
  await page.tap('保存')
  expect(sent(addUser)).toMatchObject([[{ name: 'linxi' }]])
})

test('a store that has not loaded takes no input and is left as it is', async () => {
  fail(getStoreDetail, 'silent')
  const page = await open(route)
  expect([page.has('重新加载'), page.has('详细地址')]).toEqual([true, false])
  await page.tap('保存')
  expect([page.toast, sent(saveImproveInformation)]).toEqual(['编辑成功', []])

  await page.wait(1000)
  await openPage(route)
  await page.settle()
  fail(getStoreDetail, null)
  await page.tap('重新加载')
  await page.tap('保存')
  expect(sent(saveImproveInformation)).toEqual([[store]])
})

test.each([
  ['refused', { msg: '地址有误' }, '地址有误'],
  ['lost', 'silent', '网络开小差啦，请稍后再试'],
  ['answered without a word', 'empty', '网络开小差啦，请稍后再试'],
] as const)('a store that was %s is not reported as saved; the account is', async (_, how, reason) => {
  const page = await open(route)
  await page.type('输入姓名', '林小夕')
  await page.type('楼栋/房号', '文三路 1 号')
  fail(saveImproveInformation, how)
  await page.tap('保存')
  expect([page.toast, getUserName()]).toEqual([reason, '林小夕'])
  await page.wait(2000)
  fail(saveImproveInformation, null)
  await page.tap('保存')
  expect([page.toast, stores.find(34)!.address]).toEqual(['编辑成功', '文三路 1 号'])
})

test.each([{ msg: '账号已存在' }, 'empty'] as const)(
  'an account that was not saved (%j) leaves page and phone as they are',
  async how => {
    const page = await open(route)
    await page.type('输入姓名', '林小夕')
    fail(addUser, how)
    await page.tap('保存')
    await page.wait(2000)
    expect([page.route, getUserName()]).toEqual([route, 'linxi'])
    fail(addUser, null)
    await page.tap('保存')
    expect(sent(addUser).at(-1)).toMatchObject([{ name: '林小夕' }])
  },
)

test.each([
  ['technician', addTechnicianInfo, '7001,7003,7012', '7001'],
  ['consultant', addUser, '', ''],
])('a %s has a store, and only technicians have skills', async (type, save, before, after) => {
  const page = await open('pages/opener', {}, { as: 'technician' })
  write('user_type_key', type)
  write('userInfo', { ...getUserInfo(), birthday: '1994-06-18T00:00:00', type })
  await openPage(route)
  await page.settle()
  await page.tap('保存')
  expect(sent(save)).toMatchObject([[{ id: 3002, birthday: '1994-06-18', skillIds: before }]])
  expect(sent(saveImproveInformation)).toHaveLength(1)
  await page.wait(1000)

  await openPage(route)
  await page.settle()
  expect(page.has('擅长面部护理项目@眼周护理')).toBe(type === 'technician')
  if (type !== 'technician') return
  await page.tap('擅长技能')
  await page.tap('眼周护理')
  await page.tap('热石背部放松 90分钟')
  await page.tap('确认')
  await page.tap('保存')
  expect(sent(save).at(-1)).toMatchObject([{ skillIds: after }])
})

test('the phone knows a picked birthday before anything is saved', async () => {
  const page = await open(route, {}, { as: 'technician' })
  await page.tap('生日')
  await page.tap('确认')
  expect(page.has('1990-01-01')).toBe(true)
  await page.tap('返回')
  expect([getUserInfo(), sent(addTechnicianInfo)]).toMatchObject([{ birthday: '1990-01-01' }, []])
})

test('a company administrator has a sex and no store', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect(page.text).toContain('个人信息姓名手机号性别女男保存')
  await page.tap('女')
  await page.tap('保存')
  expect([sent(addUser), sent(getStoreDetail), accounts.find(3003)]).toMatchObject([[[{ sex: '0' }]], [], { sex: '0' }])
})

test('a picture that is still on its way is saved with the rest', async () => {
  const page = await open(route)
  let arrive = (_: string) => {}
  phone.choosePictures.mockResolvedValue([picture('face.png')])
  phone.upload.mockReturnValue(new Promise(resolve => (arrive = resolve)))
  await page.tap('更换头像')
  await page.tap('保存')
  expect([page.loading, sent(addUser)]).toEqual(['上传资源中...', []])
  arrive(JSON.stringify({ code: 0, data: { link: 'https://files.test/late.png' } }))
  await page.wait(0)
  expect(sent(addUser)).toMatchObject([[{ avatar: 'https://files.test/late.png' }]])
})

test('an answer without a record has not loaded either', async () => {
  answer(getStoreDetail, () => null as never)
  const page = await open(route)
  await page.tap('保存')
  expect([page.has('重新加载'), sent(addUser).length, sent(saveImproveInformation)]).toEqual([true, 1, []])
})
