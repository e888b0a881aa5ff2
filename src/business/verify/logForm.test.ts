import { expect, test } from 'vitest'
import { bodiesOf, fail, open, picture, sent } from '#demo/kit/testing'
import { consumptions } from '#demo/verify/consumptions'
import { addServiceLogs, getVerifyDetail } from '@/common/net/generalApi'
import { hideToast, stack } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const anew = 'pages/waitHandle/writeServiceLog'
const again = 'pages/singStore-verify/service-log'
const field = '输入服务日志'

test.each([
  [anew, ''],
  [again, '经络偏紧，力度中等。'],
])('%s starts with "%s"; a log is sent once with its pictures, and closes the page', async (route, before) => {
  const page = await open(route, { id: 6707 })
  expect(page.field(field).value).toBe(before)
  phone.choosePictures.mockResolvedValue([picture('1.png'), picture('2.png')])
  await page.tap('上传图片')
  await page.tap('清空')
  await page.tap('确认提交')
  expect([page.toast, sent(addServiceLogs)]).toEqual(['请输入服务日志', []])
  hideToast()
  await page.type(field, ' ')
  const pictures = [...document.querySelectorAll<HTMLImageElement>('.shots img')].map(one => one.getAttribute('src'))
  expect(pictures).toHaveLength(2)
  await page.tap('确认提交')
  expect(page.toast).toBe('填写成功！')
  await page.tap('确认提交')
  await page.wait(1499)
  expect(page.route).toBe(route)
  await page.wait(1)
  expect(stack.map(one => one.route)).toEqual(['pages/opener'])
  expect(bodiesOf(addServiceLogs)).toEqual([
    { verifyId: '6707', serviceLogs: ' ', serviceLogsResList: pictures.map(url => ({ type: 1, url })) },
  ])
})

test('nothing can be saved over a log that has not come', async () => {
  fail(getVerifyDetail, { msg: '系统繁忙' })
  const page = await open(again, { id: 6707 })
  expect([page.toast, page.has('确认提交'), page.has('重新加载')]).toEqual(['系统繁忙', false, true])
})

test('refused, it keeps what was typed and can be sent again', async () => {
  const page = await open(anew, { id: 6701 })
  fail(addServiceLogs, { msg: '系统繁忙' })
  await page.type(field, '皮肤偏干')
  await page.tap('确认提交')
  await page.tap('确认提交')
  expect([page.toast, page.field(field).value, sent(addServiceLogs).length]).toEqual(['系统繁忙', '皮肤偏干', 2])
})

test('what has been told leaves the to-dos', async () => {
  const record = consumptions.find(6701)!
  const nameless = { ...consumptions.find(6704)!, customerName: '', techList: record.techList }
  consumptions.rows.splice(0, Number.POSITIVE_INFINITY, record, nameless)
  const page = await open('pages/waitHandle/waitHandle', {}, { as: 'technician' })
  expect(page.text).toContain(`林晓燕(13857126604)消耗之后未填写服务日志@周敏消耗日期：${record.createTime}`)
  expect(page.text).toContain('--消耗之后')
  await page.tap('服务日志')
  expect([page.route, page.query]).toEqual([anew, { id: '6701' }])
  await page.type(field, '皮肤偏干')
  await page.tap('确认提交')
  await page.wait(1500)
  expect([page.has('待办事项'), page.has('林晓燕'), page.has('--消耗之后')]).toEqual([true, false, true])
})
