import { expect, test } from 'vitest'
import { bodiesOf, open, sent } from '#demo/kit/testing'
import { appLogout, getMessageList } from '@/common/net/generalApi'
import { read } from '@/shell'

test('older messages come by the name of their kind, and a search begins anew', async () => {
  const page = await open('pages/message/messageTypeList/messageTypeList', {}, { as: 'companyAdmin' })
  await page.tap('订单通知')
  await page.scrollDown()
  await page.type('请输入消息标题', '充值')
  await page.tap('搜索')
  const codeName = '订单通知'
  expect(bodiesOf(getMessageList)).toEqual([
    { keyword: '', pageNum: '1', codeName },
    { keyword: '', pageNum: '2', codeName },
    { keyword: '充值', pageNum: '1', codeName },
  ])
  expect([page.has('新的充值订单'), page.has('新的商品订单')]).toEqual([true, false])
  await open('pages/message/messageList/messageList')
  expect(bodiesOf(getMessageList).at(-1)).toMatchObject({ codeName: '消息列表' })
})

test('the older settings sign out without a word to the server', async () => {
  const page = await open('pages/setting/setting', {}, { as: 'companyAdmin' })
  await page.tapAll('切换账号', '取消')
  expect(read('token_key')).toBe('demo-3003')
  await page.tapAll('切换账号', '确定')
  expect([page.route, read('token_key'), read('userId'), sent(appLogout)]).toEqual(['pages/login/login', '', 3003, []])
})
