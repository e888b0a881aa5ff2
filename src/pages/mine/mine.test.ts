import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, picture, sent } from '#demo/kit/testing'
import { PASSWORD } from '#demo/staff/people'
import {
  changePassword,
  changeUserAvatar,
  getAllTechGrade,
  getCurrentVersion,
  getTechnicianDetail,
  saveUserList,
  sendInStoreReward,
} from '@/common/net/generalApi'
import { backKey, goBack, openPage, read, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const mine = 'pages/mine/mine'
const codes = ['appAdminMineMyIncomeShow', 'appAdminMineWorksheetShow', 'appAdminMineElectronicWalletShow']

test.each([
  ['companyAdmin', codes, '电话：13900139000 我的收入 电子钱包 关于我们 客服 设置'],
  ['companyAdmin', [], '电话：13900139000 关于我们 客服 设置'],
  [
    'technician',
    codes,
    '号码：13800138000 分享项目、项目卡、商品加提成～立即查看 我的收入 我的工作表 关于我们 客服 扫码 设置',
  ],
] as const)('a %s with %j finds what is theirs', async (as, held, text) => {
  const page = await open('pages/opener', {}, { as })
  write('Permissions', held)
  await openPage(mine)
  await page.settle()
  expect(page.text.replaceAll(' ', '')).toContain(`${text}当前版本：2.0.31`.replaceAll(' ', ''))
})

test('company staff share and call from their tab, technicians show their code and give rewards out', async () => {
  const page = await open(mine, {}, { as: 'companyAdmin' })
  await page.tap('分享')
  expect(phone.shareLink).toHaveBeenCalledWith(expect.objectContaining({ title: 'Tavra520悦己而容|浪漫献礼' }))
  await page.tap('客服')
  expect([phone.dial.mock.calls, page.toast]).toEqual([[['400-820-1688']], ''])
  phone.dial.mockReturnValue(false)
  await page.tap('客服')
  expect(page.toast).toBe('拨号失败')

  const hers = await open(mine, {}, { as: 'technician' })
  await hers.tap('推广二维码')
  expect(hers.text).toMatch(/^zhoumin.*扫一扫我的推广二维码$/)
  await hers.tap('关闭')
  phone.scanCode.mockResolvedValue('{"activityId":5}')
  await hers.tap('扫码')
  expect([bodiesOf(sendInStoreReward), hers.toast]).toEqual([[{ activityId: 5 }], '发放奖励成功！'])
  await hers.tap('立即查看')
  expect(hers.query).toEqual({ techId: '3002', companyId: '34' })
})

test('a password is changed once, and what was typed stays', async () => {
  const page = await open('pages/mine/set', {}, { as: 'companyAdmin' })
  await page.tapAll('修改密码', '确认')
  expect(page.toast).toBe('请填写旧密码')
  await page.type('请输入旧密码', 'wrong')
  await page.tap('确认')
  expect([page.toast, sent(changePassword)]).toEqual(['请填写新密码', []])
  await page.type('请输入新密码', 'new2027')
  fail(changePassword, { message: '原密码不对' })
  await page.tap('确认')
  expect([page.toast, page.field('请输入新密码').value]).toEqual(['原密码不对', 'new2027'])
  fail(changePassword, null)
  await page.type('请输入旧密码', PASSWORD)
  page.find('确认').click()
  await page.tap('确认')
  expect([page.toast, page.has('旧密码')]).toEqual(['修改成功', false])
  const typed = { oldPassword: PASSWORD, newPassword: 'new2027', newPasswordAgain: 'new2027' }
  expect(bodiesOf(changePassword).slice(1)).toEqual([typed])
  await page.tap('修改密码')
  expect(page.field('请输入旧密码').value).toBe(PASSWORD)
})

test.each([
  ['their own', 'gaoyuan', 'new2027'],
  ['that of whoever was signed in before the switch', 'linxi', PASSWORD],
  ['a code that has served', '13900139000', '123456'],
])('a new password takes the place of the one that the app signs in with: %s', async (_, account, then) => {
  const before = account === '13900139000' ? '123456' : PASSWORD
  const page = await open('pages/mine/set', {}, { as: 'companyAdmin' })
  write('account', account)
  await phone.putCredential('password', before)
  await page.tap('修改密码')
  await page.type('请输入旧密码', PASSWORD)
  await page.type('请输入新密码', 'new2027')
  await page.tap('确认')
  expect([page.toast, await phone.getCredential('password')]).toEqual(['修改成功', then])
})

const kept = ['', '_store', '_tech'].flatMap(role => [`home_function_list${role}`, `home_statistics_list${role}`])

test.each([
  ['companyAdmin', ''],
  ['storeAdmin', '_store'],
  ['technician', '_tech'],
] as const)('clearing the cache takes from a %s what their home may have, and nothing else', async (as, role) => {
  const page = await open('pages/mine/set', {}, { as })
  for (const key of [...kept, 'home_function_Operator_list']) write(key, [{ id: 1 }])
  const before = Object.keys(localStorage)
  await page.tap('清除缓存')
  expect(page.toast).toBe('清除缓存成功')
  expect(before.filter(key => localStorage.getItem(key) === null).sort()).toEqual([
    `home_function_list${role}`,
    `home_statistics_list${role}`,
  ])
})

const on = () => [...document.querySelectorAll('[aria-checked=true]')].map(row => row.textContent)
const idsAt = (key: string) => (read(key) as { id: number }[]).map(({ id }) => id)

test('functions of the home are off until they are chosen, in the order of the choice', async () => {
  const route = 'pages/mine/functionManager/functionManager'
  const key = 'home_function_list_store'
  const page = await open(route)
  expect([on(), read(key)]).toEqual([[], ''])
  await page.tapAll('预约订单', '服务项目', '预约订单', '预约订单')
  expect(idsAt(key)).toEqual([2, 0])
  expect(read(key)[1]).toEqual({ id: 0, name: '预约订单', image: '', icon: '', isCheck: true, isDisabled: false })
  await open(route)
  expect(on()).toEqual(['预约订单', '服务项目'])
})

test('summaries of the home are all on until somebody chooses, if only to have none', async () => {
  const route = 'pages/mine/summaryManager/summaryManager'
  const key = 'home_statistics_list'
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect([on().length, read(key)]).toEqual([5, ''])
  await page.tap('订单汇总')
  expect(idsAt(key)).toEqual([1, 2, 3, 4])
  await page.tapAll('设备汇总', '会员汇总', '门店营收汇总', '门店汇总')
  const again = await open(route, {}, { as: 'companyAdmin' })
  expect([read(key), on(), again.has('订单汇总')]).toEqual([[], [], true])
})

test('a nickname is saved once; a refusal keeps what was typed', async () => {
  const page = await open('pages/mine/editUser/editUser', {}, { as: 'companyAdmin' })
  await page.tap('完成')
  expect([page.toast, sent(saveUserList)]).toEqual(['昵称不能为空', []])
  await page.wait(2000)
  await page.type('请输入昵称', '小高')
  fail(saveUserList, { msg: '系统繁忙' })
  await page.tap('完成')
  expect([page.toast, page.field('请输入昵称').value]).toEqual(['系统繁忙', '小高'])
  fail(saveUserList, null)
  await page.tapAll('完成', '完成')
  expect([page.toast, bodiesOf(saveUserList).slice(1)]).toEqual(['修改成功！', [{ id: 3003, nickname: '小高' }]])
  await page.wait(1000)
  expect([page.route, read('user_name_key')]).toEqual(['pages/opener', 'gaoyuan'])
})

const profile = 'pages/mine/techPersonalInfomation/techPersonalInfomation'

test('a technician’s profile masks the phone and names grade and skills', async () => {
  const page = await open(profile, {}, { as: 'technician' })
  expect(page.text).toContain('zhoumin 高级美容师擅长技能：深层补水护理、眼周护理、热石背部放松 90分钟')
  expect(page.text).toContain('手机号码138****8000')
  answer(getTechnicianDetail, () => ({ skill: [] }))
  answer(getAllTechGrade, () => [{ id: 9, gradeName: '高级美容师' }])
  const again = await open(profile, {}, { as: 'technician' })
  expect([again.has('擅长技能：无'), again.has('高级美容师')]).toEqual([true, false])
  fail(getTechnicianDetail, { msg: '系统繁忙' })
  fail(getAllTechGrade, { msg: '' })
  const refused = await open(profile, {}, { as: 'technician' })
  expect([refused.toast, refused.has('擅长技能：基本信息')]).toEqual(['查询技师等级失败', true])
})

test('a long press on the face only shows it', async () => {
  const page = await open(profile, {}, { as: 'technician' })
  const face = page.find('更换头像').querySelector('img')!
  face.dispatchEvent(new PointerEvent('pointerdown', { button: 0 }))
  await page.wait(500)
  face.click()
  await page.settle()
  expect(phone.viewPictures).toHaveBeenCalledWith([read('user_avatar_key')])
  expect(phone.choosePictures).not.toHaveBeenCalled()
  face.dispatchEvent(new PointerEvent('pointerdown', { button: 0 }))
  face.click()
  await page.settle()
  expect(phone.choosePictures).toHaveBeenCalledTimes(1)
})

test('a new face is kept once the server has it', async () => {
  const page = await open(profile, {}, { as: 'technician' })
  const before = read('user_avatar_key')
  phone.choosePictures.mockResolvedValue([picture('face.png')])
  fail(changeUserAvatar, { msg: '' })
  await page.tap('更换头像')
  expect([page.toast, read('user_avatar_key')]).toEqual(['操作失败', before])
  phone.upload.mockRejectedValueOnce(new Error('reset'))
  await page.tap('更换头像')
  expect([page.toast, sent(changeUserAvatar).length]).toEqual(['上传失败', 1])
  fail(changeUserAvatar, null)
  await page.tap('更换头像')
  const link = 'https://files.test/face.png'
  expect([page.toast, read('user_avatar_key')]).toEqual(['操作成功', link])
  expect(bodiesOf(changeUserAvatar).at(-1)).toEqual({ avatar: link })
  expect(page.find('更换头像').querySelector('img')!.src).toBe(link)
})

test('whoever couldn’t wait for a new face finds it on their tab', async () => {
  const page = await open(mine, {}, { as: 'technician' })
  await page.tap('个人资料')
  phone.choosePictures.mockResolvedValue([picture('late.png')])
  fail(changeUserAvatar, { delay: 12_000 })
  await page.tap('更换头像')
  await page.wait(10_000)
  backKey()
  await page.wait(2000)
  expect([page.route, page.toast]).toEqual([mine, '操作成功'])
  expect(page.find('个人资料').querySelector('img')!.src).toBe('https://files.test/late.png')
})

test('a newer version is marked, and stays so', async () => {
  phone.platform.mockReturnValue('android')
  answer(getCurrentVersion, () => ({ versionCode: 101, isForce: 0, url: 'https://files.test/app.apk' }))
  const page = await open(mine, {}, { as: 'companyAdmin' })
  const isMarked = () => page.find('设置').parentElement!.querySelector('.badge') !== null
  expect(isMarked()).toBe(true)
  await page.tap('设置')
  expect(page.has('版本更新有可用升级')).toBe(true)
  fail(getCurrentVersion, { msg: '系统繁忙' })
  goBack()
  await page.settle()
  expect(isMarked()).toBe(true)
})
