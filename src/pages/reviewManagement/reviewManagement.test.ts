import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  addreview,
  getReviewCustomers,
  getReviewInfo,
  getReviewMember,
  getReviewTemplateList,
  getRreviewDetail,
  getRreviewPage,
  getSspeechArt,
} from '@/common/net/generalApi'
import { goBack, openPage } from '@/shell'

const as = { as: 'companyAdmin' } as const
const FORM = 'pages/reviewManagement/addReview'

test('a task goes out with those who were ticked, and they are ticked again when looked at', async () => {
  const page = await open(FORM, {}, as)
  await page.tap('确定')
  expect(page.toast).toBe('请输入回访标题')
  await page.type('请输入回访标题', '冬日护理回访')
  await page.tap('确定')
  expect(page.toast).toBe('请选择被回访人')

  await page.tapAll('请选择被回访人', '林晓燕', '何丽华', '确定')
  expect(page.text).toContain('林晓燕、何丽华、')
  await page.tap('林晓燕、何丽华、')
  expect(page.ticked.map(row => row?.slice(0, 3))).toEqual(['林晓燕', '何丽华'])
  await page.tapAll('确定', '确定')
  expect(page.toast).toBe('请选择回访时间')
  await page.tapAll('请选择回访截止时间', '确定')
  fail(addreview, { msg: '' })
  await page.tap('确定')
  expect(page.text).toContain('新增失败')
  fail(addreview, null)
  await page.tapAll('确定', '新客首次体验', '确定')
  const task = {
    title: '冬日护理回访',
    customers: [
      { id: '501', belongingTechnician: 3002, nickname: '林晓燕', checked: true },
      { id: '502', belongingTechnician: 3102, nickname: '何丽华', checked: true },
    ],
    endDate: '2026-12-22',
    remark: '',
  }
  expect(bodiesOf(addreview)).toEqual([task, { ...task, tplId: 2 }])
  expect([page.toast, page.route]).toEqual(['添加成功', 'pages/opener'])
})

test('a search keeps the choice until a tick changes: then it is what stands ticked there', async () => {
  const page = await open(FORM, {}, as)
  await page.tapAll('请选择被回访人', '林晓燕', '何丽华')
  await page.type('搜索', '赵倩')
  await page.tap('搜索')
  expect(bodiesOf(getReviewMember).at(-1)).toEqual({ pageNo: '1', pageSize: '10000', keyword: '赵倩' })
  await page.tap('确定')
  expect(page.text).toContain('林晓燕、何丽华、')
  await page.tap('林晓燕、何丽华、')
  await page.type('搜索', '赵倩')
  await page.tapAll('搜索', '赵倩', '确定')
  expect(page.text).toContain('被回访人：赵倩、')
  // over an empty list 全选 is ticked, and a tap leaves nobody
  await page.tap('赵倩、')
  await page.type('搜索', '没有这个人')
  await page.tap('搜索')
  expect(page.ticked).toEqual(['全选'])
  await page.tapAll('全选', '确定')
  expect(page.toast).toBe('请选择被回访人')
})

test('who has booked a service is chosen for the form, two pages further down', async () => {
  const page = await open(FORM, {}, as)
  await page.tap('请选择被回访人')
  await openPage('pages/reviewManagement/returnServeVisitor')
  await page.settle()
  await page.tapAll('全部', '确定')
  expect([sent(getReviewCustomers), page.ticked]).toEqual([[], []])
  await page.tapAll('全部', '重置', '林晓燕')
  expect(page.ticked).toEqual([expect.stringContaining('林晓燕')])
  // another service's customers have no ticks, but the choice stands until one is set
  answer(getReviewCustomers, id => (id === '7001' ? [{ id: 503, nickname: '欧阳若曦' }] : []))
  await page.tapAll('全部', '深层补水护理', '确定')
  expect([page.has('欧阳若曦'), page.has('林晓燕'), page.ticked]).toEqual([true, false, []])
  await page.tap('确定')
  expect([page.route, page.has('被回访人：林晓燕、')]).toEqual([FORM, true])

  await page.tap('林晓燕、')
  await openPage('pages/reviewManagement/returnServeVisitor')
  goBack()
  await page.settle()
  expect(page.route).toBe(FORM)
})

test('a script stays chosen under another tab and while others are searched for', async () => {
  const page = await open('pages/reviewManagement/reviewVisitTemplate', {}, as)
  await page.tap('确定')
  expect(page.toast).toBe('请选择话术模板')
  // the first tab is the current one already
  const loaded = sent(getSspeechArt).length
  await page.tap('护理后回访')
  expect(sent(getSspeechArt)).toHaveLength(loaded)
  await page.tapAll('皮肤还是有点干', '新客首次体验')
  await page.type('请输入关键字', '价格')
  await page.tap('搜索')
  expect(bodiesOf(getSspeechArt).at(-1)).toEqual({ pageNum: '1', type: '2', title: '价格' })
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectTem', { id: 1, title: '皮肤还是有点干' }]])
})

test('a task leads to its technicians and their visits, its title whole', async () => {
  answer(getRreviewPage, () => ({
    records: [{ id: 7, title: '100% & #1', customerNames: ['赵倩'], doneTaskCount: 1, allTaskCount: 3, tplId: null }],
    total: 1,
  }))
  answer(getReviewInfo, () => [{ id: 71, title: '别的', doneTaskCount: 0, allTaskCount: 0, customerNames: null }])
  answer(getRreviewDetail, () => ({
    records: [0, '1', 2, 3].map(status => ({ customerName: `顾客${status}`, status })),
    total: 4,
  }))
  const page = await open('pages/reviewManagement/reviewManagement', {}, as)
  await page.tapAll('未回访', '全部')
  expect(bodiesOf(getRreviewPage).map(({ status }) => status)).toEqual([undefined, '0', undefined])
  await page.tap('任务描述')
  expect(page.has('暂无')).toBe(true)
  await page.tapAll('我知道了', '100% & #1')
  expect([page.has('100% & #1'), page.has('别的'), page.has('0/0')]).toEqual([true, false, true])
  await page.tap('话术模板')
  expect(sent(getReviewTemplateList)[0]?.[0]).toBe('')
  goBack()
  await page.settle()
  await page.tap('100% & #1')
  expect(bodiesOf(getRreviewDetail)).toEqual([{ reviewId: '71', techId: '', pageNum: '1', pageSize: '10', isApp: '1' }])
  expect(page.text.match(/未回访|已完成|已超时/g)).toEqual(['未回访', '已完成', '已超时'])
})

test('who may not see a task still reads what it is about', async () => {
  const page = await open('pages/reviewManagement/reviewManagement', {}, { as: 'technician' })
  await page.tap('100% & #1')
  expect(page.route).toBe('pages/reviewManagement/reviewManagement')
  await page.tap('话术模板')
  expect(page.route).toBe('pages/reviewManagement/reviewVisitTemplateDetail')
})

test('a task for very many unfolds their names without being opened', async () => {
  const customerNames = Array.from({ length: 100 }, (_, at) => `会员${at}`)
  answer(getRreviewPage, () => ({ records: [{ id: 7, customerNames }], total: 1 }))
  const page = await open('pages/reviewManagement/reviewManagement', {}, as)
  await page.tap('展开')
  expect([page.has('收起'), page.route]).toEqual([true, 'pages/reviewManagement/reviewManagement'])
})

test('ten thousand members are ticked at once', async () => {
  const records = Array.from({ length: 10000 }, (_, at) => ({ id: at, nickname: `会员${at}` }))
  answer(getReviewMember, () => ({ records, total: records.length }))
  const page = await open('pages/reviewManagement/returnVisitor', {}, as)
  await page.tapAll('全选', '会员3', '确定')
  const [[name, customers]] = page.handedBack as [[string, unknown[]]]
  expect([name, customers.length]).toEqual(['selectCustomer', 9999])
})
