import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Role, sent } from '#demo/kit/testing'
import { members } from '#demo/member/members'
import type { PermissionCode } from '@/common/handler/permissionCodes'
import {
  deleteMemberDetailFile,
  getMemberConsumptionStatistics,
  getMemberDetailCardStatData,
  getMemberDetailFileList,
  getMemberDetailFriendList,
  getMemberDetailStatisticsData,
  getMemberDetails,
  getMemberTag,
  memberDetailUploadFile,
} from '@/common/net/generalApi'
import { getNotUseProjectList } from '@/common/net/memberRecordApi'
import { goBack, openPage, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/member/memberDetails/memberDetails'
const openHub = (member: object = { id: 501 }, as: Role = 'companyAdmin') => open(route, { member }, { as })

test.each<[Role, ofStore: string, ofRelations: string | undefined]>([
  ['companyAdmin', '', undefined],
  ['storeAdmin', '34', '34'],
  ['technician', '34', '34'],
])('%s sees what a member has in the stores "%s"', async (as, storeId, ofRelations) => {
  await openHub({ id: 501 }, as)
  const asked = [getMemberDetailCardStatData, getMemberDetailStatisticsData, getNotUseProjectList].map(bodiesOf)
  expect(asked).toEqual(asked.map(() => [{ userId: '501', storeId }]))
  expect(bodiesOf(getMemberDetailFriendList)[0]?.storeId).toBe(ofRelations)
})

test('coming back loads everything anew', async () => {
  const page = await openHub()
  const loads = () =>
    [
      getMemberDetails,
      getMemberConsumptionStatistics,
      getMemberDetailCardStatData,
      getMemberDetailFriendList,
      getMemberDetailFileList,
      getMemberTag,
      getNotUseProjectList,
    ].map(endpoint => sent(endpoint).length)
  const first = loads()
  await page.tap('服务项目')
  expect([page.route, page.query]).toEqual([
    'pages/member/memberServerProject/memberServerProject',
    { memberId: '501' },
  ])
  goBack()
  await page.settle()
  expect(loads()).toEqual(first.map(count => count * 2))
})

test.each([
  [{ convertorFlag: '0' }, '林晓燕 (未转)'],
  [{ convertorFlag: '2' }, '林晓燕 (无需转)'],
  [{ convertorFlag: '' }, '林晓燕1'],
  [{}, '林晓燕1'],
])('opened with %j it names her "%s…"', async (given, name) => {
  const page = await openHub({ id: 501, ...given })
  expect(page.text).toContain(name)
})

test('recommendations get her whole record, whatever she is called', async () => {
  members.find(501)!.nickname = '100% & #1'
  const page = await openHub()
  await page.tap('智能推荐')
  expect(page.query).toMatchObject({ member: { id: 501, nickname: '100% & #1', mobilePhone: '13857126604' } })
})

test.each<[codes: PermissionCode[], seen: string[]]>([
  [[], []],
  [
    ['appAdminMemberDetailsPortraitShow', 'appAdminMemberDetailsClueShow'],
    ['会员画像', '线索'],
  ],
  [['appAdminMemberDetailsClueShow', 'appAdminMemberDetailsFileManageDelete'], []],
  [['appAdminMemberDetailsFileManageShow'], ['文件维护']],
  [
    ['appAdminMemberDetailsFileManageShow', 'appAdminMemberDetailsFileManageSend'],
    ['文件维护', '文件上传'],
  ],
])('with the codes %j one sees %j', async (codes, seen) => {
  const page = await open('pages/member/memberServerProject/memberServerProject', {}, { as: 'companyAdmin' })
  write('Permissions', codes)
  await openPage(route, { member: { id: 501 } })
  await page.settle()
  const all = ['我的资产', '项目结存', '智能推荐', '会员标签', '会员画像', '线索', '基本信息', '朋友关系', '文件维护']
  expect([...all, '文件上传', '删除', '下载'].filter(page.has)).toEqual(seen)
  expect(page.has('当前处于金卡会员，消费可提升等级')).toBe(true)
})

test('a relation is called, and one without a number can’t be', async () => {
  const page = await openHub()
  await page.tap('13606518827')
  expect(phone.dial).toHaveBeenCalledWith('13606518827')
  phone.dial.mockReturnValue(false)
  await page.tap('-')
  expect(page.toast).toBe('拨号失败')
})

test('a picture opens in the viewer, a film over the page, and a table on the phone', async () => {
  const page = await openHub()
  await page.tap('查看')
  expect(phone.viewPictures).toHaveBeenCalledOnce()
  // neither the table nor the document
  expect(() => page.find('查看', 2)).toThrow()
  await page.tap('下载', 2)
  expect(page.toast).toBe('文件已保存')
  await page.wait(1500)
  expect(phone.openDocument).toHaveBeenCalledOnce()
  await page.tap('查看', 1)
  expect(document.querySelector('video[autoplay]')?.getAttribute('src')).toContain('.mp4')
})

test('a file is added to her archive and taken out again', async () => {
  const page = await openHub()
  phone.chooseFile.mockResolvedValue([new File(['x'], '复诊.pdf')])
  fail(memberDetailUploadFile, { msg: '空间不足' })
  await page.tap('文件上传')
  expect([page.toast, page.has('复诊.pdf')]).toEqual(['空间不足', false])
  fail(memberDetailUploadFile, null)
  await page.tap('文件上传')
  expect(bodiesOf(memberDetailUploadFile).slice(1)).toMatchObject([{ name: '复诊.pdf', type: 'pdf', userId: 501 }])
  expect([page.toast, page.has('复诊.pdf')]).toEqual(['上传成功', true])

  await page.tapAll('删除', '取消')
  expect(sent(deleteMemberDetailFile)).toEqual([])
  await page.tapAll('删除', '确定')
  expect([page.toast, page.has('复诊.pdf')]).toEqual(['删除成功', false])
  fail(deleteMemberDetailFile, { msg: '文件已锁定' })
  await page.tapAll('删除', '确定')
  expect([page.toast, page.has('护理前对比.png')]).toEqual(['文件已锁定', true])
})

test('figures stand as they were sent, and none of them as nothing', async () => {
  answer(getMemberConsumptionStatistics, () => ({ balance: 100.5, presentAmount: 20 }))
  answer(getMemberDetailCardStatData, () => ({ consumeTotalAmount: '12.5', residueItemCount: 3 }))
  answer(getNotUseProjectList, () => [
    { serviceName: '补水护理', residueCount: 2, cardResidueCount: 0, cardSendResidueCount: 1 },
    { serviceName: '经络疏通', residueCount: 0 },
  ])
  const page = await openHub()
  expect(page.text).toContain('总资产（元） ￥100.5￥80.50余额（元）￥20赠送余额（元）0.00积分')
  expect(page.text).toContain('￥0.00剩余未耗金额(元)3剩余未耗次数(次)0数量(张)12.5元已消耗0次消耗次数')
  await page.tap('剩余未耗次数(次)')
  expect(page.text).toBe('未耗项目补水护理自购服务:2次项目卡赠送：1次经络疏通')
})
