import { expect, test } from 'vitest'
import { paged } from '#demo/kit/server'
import { answer, bodiesOf, fail, open, picture, sent } from '#demo/kit/testing'
import { addReport, getReportList, getTodayData } from '@/common/net/generalApi'
import { phone } from '@/shell/phone/doubles'

const TECHNICIAN = 'pages/dailyReportManagement/dailyReportManagement'
const MANAGER = 'pages/storeDailyReportManagement/writeDailyReport/writeDailyReport'
const HISTORY = 'pages/dailyReportManagement/historyDailyReport/historyDailyReport'
const DONE = '请输入今日完成的工作内容'
const openAs = (route: string) => open(route, {}, { as: 'companyAdmin' })

test.each([
  [TECHNICIAN, 'technician'],
  [MANAGER, 'manager'],
])('%s is saved once, as a report of its kind', async (route, type) => {
  const page = await openAs(route)
  await page.type('请输入今日未完成的工作内容', '盘点')
  await page.tap('确定')
  expect([page.toast, sent(addReport)]).toEqual([DONE, []])
  await page.type(DONE, ' ')
  fail(addReport, { msg: '系统繁忙' })
  await page.tap('确定')
  expect([page.toast, page.route, page.field(DONE).value]).toEqual(['系统繁忙', route, ' '])
  fail(addReport, null)
  await page.tapAll('确定', '确定')
  expect(page.toast).toBe('创建成功')
  await page.wait(1400)
  await page.tap('确定')
  const written = { type, completeJob: ' ', unfinishedJob: '盘点', remark: '', dailyResVoList: [] }
  const body = { ...(await getTodayData()).data, ...written }
  expect(bodiesOf(addReport)).toEqual([body, body])
  await page.wait(100)
  expect(page.route).toBe('pages/opener')
})

test('each choice adds six pictures; a report waits for them, and one that fails is left out', async () => {
  const page = await openAs(TECHNICIAN)
  const six = (from: number) => Array.from({ length: 6 }, (_, at) => picture(`${from + at}.png`))
  phone.choosePictures.mockResolvedValueOnce(six(1)).mockResolvedValueOnce(six(7))
  await page.type(DONE, '盘点')
  const { upload } = phone
  const store = upload.getMockImplementation()!
  await page.tap('添加图片')
  let arrive = () => {}
  upload.mockImplementation(async (...sent) => {
    if (sent[1].name === '8.png') return '{"code":0,"data":{}}'
    if (sent[1].name === '9.png') await new Promise<void>(resolve => (arrive = resolve))
    return store(...sent)
  })
  await page.tap('添加图片')
  expect(phone.choosePictures).toHaveBeenLastCalledWith({ count: 6 })
  await page.tapAll('删除', '确定')
  expect([page.loading, sent(addReport)]).toEqual(['上传资源中...', []])
  arrive()
  await page.settle()
  const kept = [2, 3, 4, 5, 6, 7, 10, 11, 12, 9].map(at => ({
    resType: 'img',
    accessory: `https://files.test/${at}.png`,
  }))
  expect(bodiesOf(addReport)[0]!.dailyResVoList).toEqual(kept)
})

test('what was written is cleared after a question, and the figures stay', async () => {
  answer(getTodayData, () => ({ allIncome: 88.5 }))
  phone.choosePictures.mockResolvedValue([picture('a.png')])
  const page = await openAs(TECHNICIAN)
  await page.type(DONE, '盘点')
  await page.tapAll('添加图片', '清空', '取消')
  expect([page.field(DONE).value, page.find('查看图片')]).toEqual(['盘点', expect.anything()])
  await page.tapAll('清空', '确定')
  expect(page.field(DONE).value).toBe('')
  expect(() => page.find('查看图片')).toThrow()
  expect(page.has('总营收：88.5元')).toBe(true)
})

test('without the rights nothing is saved, and the history stays closed', async () => {
  const page = await open(TECHNICIAN, {}, { as: 'technician' })
  expect(['历史日报', '清空', '确定'].filter(page.has)).toEqual([])
})

test('a report without figures is saved all the same', async () => {
  fail(getTodayData, { msg: '系统繁忙' })
  const page = await openAs(MANAGER)
  expect(page.toast).toBe('系统繁忙')
  await page.type(DONE, '盘点')
  await page.tap('确定')
  expect(Object.keys(bodiesOf(addReport)[0]!)).not.toContain('allIncome')
})

test.each([
  [TECHNICIAN, '总营收：0元0接待客户数2服务客户数0回访数量0预约数量0销售数量0消耗金额'],
  [MANAGER, '总营收0消耗金额2服务客户数'],
])('%s shows figures that are missing or empty in its own way', async (route, shown) => {
  // biome-ignore lint/suspicious/noExplicitAny: the server may send an empty text
  answer(getTodayData, () => ({ allIncome: '' as any, verifyAmount: undefined, serviceCustomer: 2 }))
  expect((await openAs(route)).text).toContain(shown)
})

test('the history has 0 for a missing figure and nothing for a missing text', async () => {
  answer(getReportList, query => paged([{ id: 1, creatorName: '周敏', salesNum: 3, dailyResVoList: null }], query))
  const page = await openAs(TECHNICIAN)
  await page.tap('历史日报')
  expect(page.route).toBe(HISTORY)
  expect(page.text).toContain('总营收：0接待客户数：0服务客户数：0回访数量：0预约数量：0销售数量：3消耗金额：0')
  expect(page.text).toContain('今日完成的工作：今日未完成的工作：备注：图片：')
})
