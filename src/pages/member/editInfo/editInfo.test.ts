import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { members } from '#demo/member/members'
import {
  getCustomerGrade,
  getMemberArchivalInformation,
  getOrderSource,
  getServiceItemType,
  getUserOperatorList,
} from '@/common/net/generalApi'
import {
  getCustomerHobbiesList,
  getCustomerIndustryList,
  getCustomerJobList,
  getMemberBaseInfo,
  getMemberBodyInfoChoiceList,
  getMemberBoydInfo,
  getMemberFileInfo,
  getMemberFileInfoChoiceList,
  memberLocking,
  setMemberBaseInfo,
  setMemberBodyInfo,
  setMemberFileInfo,
} from '@/common/net/memberRecordApi'

const openEditor = (memberId: number) => open('pages/member/editInfo/editInfo', { memberId }, { as: 'companyAdmin' })

/** As browsers have it: locked, not only deaf to taps. */
const isLocked = (page: Screen, label: string) => page.field(label).closest('fieldset')!.disabled

test('nothing changes before the page is put into edit mode, and it stays there', async () => {
  const page = await openEditor(501)
  await page.tapAll('男', '锁定', '旅行')
  expect([page.ticked.includes('男'), isLocked(page, '昵称')]).toEqual([false, true])
  await page.tapAll('档案信息', '求美', '身体状况', '失眠', '体格类')
  expect([page.ticked.includes('失眠'), page.has('体格类展开')]).toEqual([false, true])

  await page.tapAll('编辑', '失眠', '档案信息', '求美', '基本资料', '男', '锁定', '旅行')
  expect([page.ticked, isLocked(page, '昵称')]).toEqual([expect.arrayContaining(['男', '锁定', '旅行', '瑜伽']), false])
  await page.tap('保存')
  expect([page.toast, page.has('编辑'), page.has('保存')]).toEqual(['修改基本信息成功', false, true])
  expect(bodiesOf(memberLocking)).toEqual([{ id: 501, status: 0 }])
  // only the tab that shows was saved, the others keep what was changed
  expect([sent(setMemberFileInfo), sent(setMemberBodyInfo), sent(getMemberBaseInfo).length]).toEqual([[], [], 2])
  await page.tap('档案信息')
  expect(page.ticked).toContain('求美')
})

test('an untouched save of each tab leaves the member as she was', async () => {
  const stored = async () => {
    const { modifierName, modifyTime, ...member } = members.find(501)!
    const texts = JSON.stringify([member, await getMemberFileInfo({ userId: 501 }), await getMemberBoydInfo(501)])
    return JSON.parse(texts, (_, one) => (typeof one === 'number' ? `${one}` : one))
  }
  members.find(501)!.familyStatus = 3
  const page = await openEditor(501)
  const before = await stored()
  await page.tapAll('编辑', '保存', '档案信息', '保存')
  expect(page.toast).toBe('修改档案信息成功')
  await page.tapAll('身体状况', '保存')
  expect(page.toast).toBe('修改身体状况成功')
  expect(await stored()).toMatchObject(before)
})

test.each([
  [
    '基本资料',
    '兴趣爱好',
    [getMemberBaseInfo, getOrderSource, getCustomerGrade, getUserOperatorList, getCustomerHobbiesList],
  ],
  ['档案信息', '求美', [getMemberFileInfo, getMemberFileInfoChoiceList, getServiceItemType, getCustomerIndustryList]],
  ['身体状况', '体格类', [getMemberBoydInfo, getMemberBodyInfoChoiceList]],
] as const)('%s can’t be saved before its data and all of its lists have come', async (tab, shown, parts) => {
  for (const part of parts) {
    fail(part, { msg: '系统繁忙' })
    const page = await openEditor(501)
    expect(page.toast).toBe('系统繁忙')
    await page.tap(tab)
    expect(['编辑', '保存', '重新加载'].filter(page.has)).toEqual(['重新加载'])
    await page.tap(tab === '身体状况' ? '档案信息' : '身体状况')
    expect(['编辑', '重新加载'].filter(page.has)).toEqual(['编辑'])
    fail(part, null)
    await page.tapAll(tab, '重新加载')
    expect(['编辑', shown].filter(page.has)).toEqual(['编辑', shown])
  }
})

test('two taps save once, and what is refused stays as it was typed', async () => {
  const page = await openEditor(501)
  await page.tap('编辑')
  await page.type('手机号码', '8613857126604')
  await page.tap('保存')
  expect([page.toast, sent(setMemberBaseInfo), sent(memberLocking)]).toEqual(['请输入正确格式的手机号码', [], []])

  await page.type('手机号码', '+8613857126604')
  fail(setMemberBaseInfo, { msg: '手机号已存在' })
  page.find('保存').click()
  await page.tap('保存')
  expect([page.toast, sent(setMemberBaseInfo).length, page.field('手机号码').value]).toEqual([
    '手机号已存在',
    1,
    '+8613857126604',
  ])
})

test.each([
  [{ msg: '无权锁定' }, '无权锁定'],
  ['silent', '网络开小差啦，请稍后再试'],
] as const)('a lock that is answered by %o is told after the save', async (answer, said) => {
  fail(memberLocking, answer)
  const page = await openEditor(501)
  await page.tapAll('编辑', '锁定', '保存')
  expect(page.toast).toBe('修改基本信息成功')
  await page.wait(1500)
  expect([page.toast, page.ticked.includes('启用')]).toEqual([said, true])
})

test('what the lists lack stays the member’s own', async () => {
  Object.assign(members.find(501)!, {
    belongingTechnician: 9999,
    technicianName: '柳如是',
    hobbiesList: [{ id: 7599, hobbiesName: '书法' }],
    status: undefined,
  })
  const page = await openEditor(501)
  expect([page.has('柳如是'), page.ticked.includes('书法')]).toEqual([true, true])
  await page.tapAll('编辑', '保存')
  expect(bodiesOf(setMemberBaseInfo)[0]).toMatchObject({
    belongingTechnician: 9999,
    hobbiesList: [{ hobbiesId: 7599, hobbiesName: '书法' }],
  })
  // nobody knows whether the account is locked
  expect(sent(memberLocking)).toEqual([])
})

test('what an archive and a body have stays where the lists lack it', async () => {
  await setMemberFileInfo({ userId: 502, priceSensitivity: '98', industryType: '97', position: '971' })
  await setMemberBodyInfo({ id: 502, workLoad: '98', sleepTime: '98', eatingHabits: '99', waistHip: '99' })
  const page = await openEditor(502)
  await page.tapAll('档案信息', '编辑', '求美', '保存')
  expect(bodiesOf(setMemberFileInfo)[1]).toMatchObject({ priceSensitivity: '98', industryType: '97', position: '971' })
  await page.tapAll('身体状况', '6-8小时', '髋部疼痛', '饮食喜好', '火锅', '确定', '保存')
  expect(bodiesOf(setMemberBodyInfo)[1]).toMatchObject({
    workLoad: '98',
    sleepTime: expect.stringMatching(/^\d{4}$/),
    eatingHabits: expect.stringMatching(/^\d{4},99$/),
    waistHip: expect.stringMatching(/^\d{4},99$/),
  })
})

test('technicians are searched, and told apart by their stores', async () => {
  const page = await openEditor(501)
  await page.tapAll('编辑', '归属技师')
  await page.type('请输入关键字', '陈思雨')
  await page.tapAll('陈思雨(花间美肤西湖店)', '确定', '保存')
  expect(bodiesOf(setMemberBaseInfo)[0]?.belongingTechnician).toBe(3102)
})

test('another industry takes the job with it', async () => {
  const page = await openEditor(501)
  await page.tapAll('档案信息', '编辑', '金融')
  expect([page.has('经理'), page.ticked.includes('金融')]).toEqual([true, true])
  await page.tapAll('经理', '教育', '保存')
  expect(bodiesOf(setMemberFileInfo)[0]).toMatchObject({ industryType: expect.any(Number), position: null })
  await page.tapAll('教师', '保存')
  expect(bodiesOf(setMemberFileInfo)[1]?.position).toEqual(expect.any(Number))
})

test('jobs that don’t come are asked for again, and the stored one stays', async () => {
  fail(getCustomerJobList, { msg: '系统繁忙' })
  const page = await openEditor(501)
  await page.tapAll('档案信息', '编辑', '保存')
  const { position } = bodiesOf(setMemberFileInfo)[0]!
  expect(Number(position)).toBeGreaterThan(0)
  fail(getCustomerJobList, null)
  await page.tap('职务')
  expect(page.ticked).toContain('医生')
})

test('an archive saved here shows in the store’s member detail', async () => {
  const page = await openEditor(502)
  await page.tapAll('档案信息', '编辑', '求美', '从众', '服务喜好')
  await page.type('请输入关键字', '面部')
  await page.tapAll('面部护理', '关闭')
  expect(page.has('面部护理')).toBe(true)
  await page.type('所属公司', '西湖区图书馆')
  await page.tap('保存')
  expect((await getMemberArchivalInformation({ userId: 502 })).data?.subordinateCompanies).toBe('西湖区图书馆')

  const store = await open('pages/singStore-member/memberDetails/memberDetails', { memberId: 502 })
  await store.tap('档案资料')
  expect(['求美', '从众', '面部护理', '西湖区图书馆'].filter(store.has)).toHaveLength(4)
})

test('of a body that nobody knows all is sent empty; details are asked beside 有 and stay when they hide', async () => {
  const page = await openEditor(502)
  await page.tapAll('身体状况', '编辑', '保存')
  const [{ id, ...rest } = { id: 0 }] = bodiesOf(setMemberBodyInfo)
  expect([id, Object.values(rest)]).toEqual([502, Array(36).fill('')])

  expect([page.has('妇科疾病补充'), page.has('过敏补充')]).toEqual([false, true])
  await page.tap('有')
  await page.type('妇科疾病补充', '已治愈')
  await page.tapAll('无', '胸闷', '背部酸痛', '保存')
  expect(page.has('妇科疾病补充')).toBe(false)
  expect(bodiesOf(setMemberBodyInfo)[1]).toMatchObject({
    otherGynecologicalDiseases: '已治愈',
    thoraxAndBack: expect.stringMatching(/^\d+,\d+$/),
  })
})
