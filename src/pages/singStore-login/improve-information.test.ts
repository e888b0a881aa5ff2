import { expect, test } from 'vitest'
import { fail, open, picture, sent } from '#demo/kit/testing'
import { companyUserLogin, companyUserRegister, saveImproveInformation } from '@/common/net/generalApi'
import { defaultPassword, defaultStoreLogo } from '@/common/net/settings'
import { backKey, read, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-login/improve-information'
const HOME = 'pages/singStore-home/index'
const BILLING = 'pages/singStore-home/billing/billing'
const store = {
  id: 34,
  name: '花间美肤西湖店',
  storeLogo: 'https://files.test/logo.png',
  province: '浙江省',
  provinceCode: '330000',
  city: '杭州市',
  cityCode: '330100',
  district: '西湖区',
  districtCode: '330106',
  address: '文三路 259 号',
  businessLicense: 'https://files.test/a.png,https://files.test/b.png',
}

/** A store that has just registered. */
async function registered() {
  const { data } = await companyUserRegister({ account: '花间美肤', mobilePhone: '13612345678', verifyCode: '123456' })
  write('passwordData', 1)
  return open(route, { source: 'register', userInfo: data!.companyUserLoginVo.companyUserVo }, { as: 'nobody' })
}

const kept = async () => [read('account'), await phone.getCredential('password')]

test('what is missing is asked for in turn; then the profile is saved and the new store signed in', async () => {
  const page = await registered()
  await page.tap('完成')
  expect(page.toast).toBe('请完善门店所在地区')
  await page.tap('门店所在地区')
  await page.tap('确定')
  await page.tap('完成')
  expect(page.toast).toBe('请完善详细地址')
  await page.type('楼栋/房号', '天河路 1 号')
  await page.tap('完成')
  expect(page.toast).toBe('请完善营业执照')
  phone.choosePictures.mockResolvedValue([picture('licence.png')])
  await page.tap('上传图片')
  expect(sent(saveImproveInformation)).toEqual([])

  await page.tap('完成')
  expect(page.toast).toBe('完善成功')
  expect(sent(saveImproveInformation)).toEqual([
    [
      {
        id: expect.any(Number),
        storeLogo: defaultStoreLogo,
        address: '天河路 1 号',
        businessLicense: 'https://files.test/licence.png',
        province: '广东省',
        provinceCode: '440000',
        city: '广州市',
        cityCode: '440100',
        district: '番禺区',
        districtCode: '440113',
      },
    ],
  ])
  await page.wait(1000)
  expect(sent(companyUserLogin)).toMatchObject([[{ account: '花间美肤', password: defaultPassword }]])
  expect(await kept()).toEqual(['花间美肤', defaultPassword])
  expect(page.text).toContain(`初始密码为：${defaultPassword}，建议修改初始密码。`)
})

test('whoever keeps the first password is signed in and asked no more', async () => {
  const page = await registered()
  await page.tap('以后再说')
  await page.tap('取消')
  expect(page.route).toBe(route)
  await page.wait(1500)
  expect(page.route).toBe(HOME)
  expect(sent(companyUserLogin)).toHaveLength(2)
  expect([read('is_agreement'), read('passwordData')]).toEqual([true, ''])
})

test('whoever goes to change it and comes back is signed in with it', async () => {
  const page = await registered()
  await page.tap('返回')
  expect(page.text).toContain('初始密码为')
  await page.tap('修改')
  expect([page.route, page.query]).toEqual(['pages/singStore-login/forget-pwd', { revise: '1' }])
  await page.tap('返回')
  expect(page.route).toBe(HOME)
})

test('the first way back offers to change the password, the second one leaves', async () => {
  const page = await registered()
  backKey()
  await page.settle()
  expect(page.text).toContain('初始密码为')
  backKey()
  await page.wait(1500)
  expect(page.route).toBe('pages/opener')
})

test('a sign-in that is refused or finds no network leaves the page as it is', async () => {
  const page = await registered()
  phone.hasNetwork.mockResolvedValue(false)
  await page.tap('以后再说')
  expect([page.loading, sent(companyUserLogin)]).toEqual(['', []])
  phone.hasNetwork.mockResolvedValue(true)
  fail(companyUserLogin, { msg: '账号密码错误' })
  await page.tap('以后再说')
  expect([page.toast, page.route, read('passwordData')]).toEqual(['账号密码错误', route, 1])
  fail(companyUserLogin, null)
  await page.tap('以后再说')
  expect(page.text).toContain('初始密码为')
})

test('on the way to billing the store’s own profile is completed, and billing gets its form', async () => {
  const form = { remark: '林晓燕 & 50%' }
  for (const query of [{ form }, {}]) {
    const page = await open(route, { source: 'order', userInfo: store, ...query })
    expect(page.text).toContain('浙江省,杭州市,西湖区')
    expect(page.has('以后再说')).toBe(false)
    phone.choosePictures.mockResolvedValue([picture('new.png')])
    await page.tap('编辑')
    await page.tap('完成')
    const { name, ...profile } = store
    expect(sent(saveImproveInformation).at(-1)).toEqual([{ ...profile, storeLogo: 'https://files.test/new.png' }])
    await page.wait(1000)
    expect([page.route, page.query]).toEqual([BILLING, query])
  }
})

test('a refused save keeps what was filled in', async () => {
  const page = await open(route, { source: 'order', userInfo: { ...store, address: '' } })
  await page.type('楼栋/房号', '文三路 1 号')
  for (const [how, toast] of [
    [{ msg: '系统繁忙' }, '系统繁忙'],
    ['empty', '网络开小差啦，请稍后再试'],
  ] as const) {
    fail(saveImproveInformation, how)
    await page.tap('完成')
    expect([page.toast, page.route]).toEqual([toast, route])
  }
  fail(saveImproveInformation, null)
  await page.tap('完成')
  await page.tap('完成')
  expect(sent(saveImproveInformation)).toHaveLength(3)
  expect(sent(saveImproveInformation)[2]).toMatchObject([{ address: '文三路 1 号' }])
})

test('whoever goes back while it is being saved isn’t taken to billing', async () => {
  const page = await open(route, { source: 'order', userInfo: store })
  fail(saveImproveInformation, { delay: 12_000 })
  await page.tap('完成')
  await page.wait(10_000)
  backKey()
  await page.wait(2000)
  expect(page.toast).toBe('完善成功')
  await page.wait(1000)
  expect(page.route).toBe('pages/opener')
})
