import { expect, test, vi } from 'vitest'
import { bodiesOf, fail, open, picture, sent } from '#demo/kit/testing'
import { addFaultChat, getFaultChatList } from '@/common/net/generalApi'
import { phone } from '@/shell/phone/doubles'

const faultRepairId = '9701'
const show = (page = 'faultCommunicate') =>
  open(`pages/faultReport/faultCommunicate/${page}`, { faultRepairId }, { as: 'companyAdmin' })
const url = 'https://files.test/e07.mp4'
const firstPic = `${url}?x-oss-process=video/snapshot,t_2000,f_jpg,w_0,h_0,m_fast,ar_auto`

test('a text goes out once, and stays where it was refused', async () => {
  const page = await show()
  expect([page.has('发送人：周敏'), page.has('E07 是水泵缺水保护')]).toEqual([true, true])
  await page.type('回复一下～', '已加水')
  fail(addFaultChat, { msg: '' })
  await page.tap('发送')
  expect([page.toast, page.field('回复一下～').value]).toEqual(['发送失败', '已加水'])
  fail(addFaultChat, null)
  page.find('发送').click()
  await page.tap('发送')
  expect(bodiesOf(addFaultChat).slice(1)).toEqual([{ content: '已加水', resources: [], faultId: faultRepairId }])
  expect([page.toast, page.field('回复一下～').value, page.has('已加水')]).toEqual(['发送成功', '', true])
})

test('a word that the keyboard still puts together can be sent', async () => {
  const page = await show()
  const field = page.field('回复一下～')
  field.dispatchEvent(new Event('compositionstart'))
  field.value = 'ok'
  field.dispatchEvent(new Event('input'))
  await page.settle()
  await page.tap('发送')
  expect(bodiesOf(addFaultChat)).toMatchObject([{ content: 'ok' }])
})

test('after a lost answer the list shows whether a message has arrived', async () => {
  const page = await show()
  await page.type('回复一下～', '已加水')
  fail(addFaultChat, 'silent')
  await page.tap('发送')
  expect([sent(getFaultChatList).length, page.field('回复一下～').value]).toEqual([2, '已加水'])
  await page.tap('发送')
  expect([page.has('上次提交没有收到回应'), sent(addFaultChat).length]).toEqual([true, 1])
})

test('a film that is stored while a text goes out follows it, and what is typed meanwhile stays', async () => {
  const page = await show()
  let stored = (_: string) => {}
  phone.upload.mockReturnValue(new Promise(resolve => (stored = resolve)))
  phone.chooseVideo.mockResolvedValue([new File(['x'], 'e07.mp4', { type: 'video/mp4' })])
  await page.tapAll('图片视频', '视频')
  expect(page.loading).toBe('上传资源中...')
  await page.tap('关闭')
  await page.type('回复一下～', '见视频')
  fail(addFaultChat, { delay: 500 })
  page.find('发送').click()
  stored(JSON.stringify({ code: 0, data: { link: url, advType: 'media' } }))
  await vi.waitFor(() => expect(sent(addFaultChat)).toHaveLength(2))
  await page.type('回复一下～', '还有')
  await page.wait(500)
  expect(bodiesOf(addFaultChat)).toEqual([
    { content: '见视频', resources: [], faultId: faultRepairId },
    { content: '', resources: [{ resType: 'media', url, firstPic }], faultId: faultRepairId },
  ])
  expect(page.field('回复一下～').value).toBe('还有')
})

test('an answer needs words; pictures go along one by one, six at most', async () => {
  const page = await show('communicateReply/communicateReply')
  phone.choosePictures.mockImplementation(async () => [picture(`${phone.choosePictures.mock.calls.length}.png`)])
  for (let at = 0; at < 6; at++) await page.tapAll('添加图片视频', '图片')
  expect(phone.choosePictures).toHaveBeenLastCalledWith({ count: 1 })
  await page.tap('发送')
  expect([page.toast, sent(addFaultChat).length]).toEqual(['请填写回复', 0])
  await page.tap('添加图片视频')
  expect(page.toast).toBe('最多上传6个')
  await page.type('回复点什么吧～', ' ')
  await page.tap('发送')
  expect(bodiesOf(addFaultChat)[0]).toMatchObject({ content: ' ', resources: { length: 6 } })
  expect([page.toast, page.route, page.handedBack]).toEqual(['创建成功', 'pages/opener', [['renewed']]])
})
