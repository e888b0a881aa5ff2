import { expect, test } from 'vitest'
import { fail, open, picture, sent } from '#demo/kit/testing'
import { customerFeedbackSave } from '@/common/net/generalApi'
import { backKey, openPage } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-mine/feedback/feedback'

test('an opinion goes out with its kind and its pictures; the thanks come on the page below', async () => {
  const page = await open(route)
  await page.tap('提交')
  expect([page.toast, sent(customerFeedbackSave)]).toEqual(['请输入详细问题或建议', []])
  await page.tap('其他问题')
  await page.tap('APP原因')
  await page.tap('APP原因')
  await page.type('提示文案', '打不开')
  expect(page.has('3/200')).toBe(true)
  phone.choosePictures.mockResolvedValue(['a.png', 'b.png'].map(picture))
  await page.tap('（最多0/6张）')

  for (const [how, reason] of [
    [{ msg: '系统繁忙' }, '系统繁忙'],
    ['empty', '网络开小差啦，请稍后再试'],
  ] as const) {
    fail(customerFeedbackSave, how)
    await page.tap('提交')
    expect([page.toast, page.route]).toEqual([reason, route])
  }
  fail(customerFeedbackSave, null)
  // the last answer said nothing: it may have arrived
  await page.tapAll('提交', '继续')
  expect(sent(customerFeedbackSave).at(-1)).toEqual([
    {
      content: '打不开',
      modeType: 1,
      type: '2',
      imageUrl1: 'https://files.test/a.png',
      imageUrl2: 'https://files.test/b.png',
    },
  ])
  expect(page.route).toBe('pages/opener')
  await page.wait(1000)
  expect(page.toast).toBe('提交成功！')
})

test('spaces are a description too, and no picture is no field', async () => {
  const page = await open(route)
  await page.type('提示文案', '  ')
  await page.tap('提交')
  expect(sent(customerFeedbackSave)).toEqual([[{ content: '  ', modeType: 1, type: '1' }]])
})

test('whoever leaves during the request stays where they went', async () => {
  const page = await open('pages/singStore-mine/set')
  await openPage(route)
  await page.settle()
  await page.type('提示文案', '打不开')
  fail(customerFeedbackSave, { delay: 12_000 })
  await page.tap('提交')
  await page.wait(10_000)
  backKey()
  await page.wait(2000)
  await page.wait(1000)
  expect([page.toast, page.route]).toEqual(['提交成功！', 'pages/singStore-mine/set'])
})
