import { expect, test } from 'vitest'
import { answer, fail, open, sent } from '#demo/kit/testing'
import { numberOf, sourceOf, walletAmount } from '@/business/wallet/texts'
import { getCompanyUserWallet, getCompanyUserWalletItem, getCompanyUserWalletNext } from '@/common/net/generalApi'
import { phone } from '@/shell/phone/doubles'

test.each([
  [12, '12.00'],
  ['12.5', '12.5'],
  [12.345, '12.345'],
  [0, '0.00'],
  ['', '0.00'],
  [undefined, '0.00'],
])('%s yuan read %s', (amount, text) => expect(walletAmount(amount)).toBe(text))

test.each([
  [0, '充值提成'],
  ['6', '退款扣除'],
  [8, ''],
  [undefined, ''],
])('a transaction of kind %s is %s', (transactionType, name) => expect(sourceOf({ transactionType })).toBe(name))

test('of a number the part before the first _ is shown', () => {
  expect([numberOf({ transactionNo: '2026_1_2' }), numberOf({})]).toEqual(['2026', ''])
})

const page = 'pages/wallet/wallet'
const records = 'pages/wallet/walletDetailed/walletDetailed'

test('a store administrator sees the own wallet and those of the staff, page by page', async () => {
  const screen = await open(page)
  expect(sent(getCompanyUserWallet)).toEqual([[{ userId: 3001, pageNo: 1 }]])
  expect(sent(getCompanyUserWalletNext)).toEqual([[{ pageNum: '1', pageSize: '10' }]])
  expect([screen.has('员工钱包列表'), screen.has('周敏'), screen.has('罗一鸣')]).toEqual([true, true, false])
  await screen.scrollDown()
  expect([sent(getCompanyUserWallet).length, sent(getCompanyUserWalletNext).length]).toEqual([2, 2])
  await screen.tap('周敏')
  expect([screen.route, screen.query]).toEqual([records, { userId: '3002' }])
})

test('a transaction is found by its number and shown whole, with a number to copy', async () => {
  const screen = await open(records, { userId: 3002 })
  await screen.scrollDown()
  await screen.type('请输入交易单号', '3002_5_5')
  await screen.tap('搜索')
  const query = { userId: '3002', transactionNo: '' }
  expect(sent(getCompanyUserWalletItem).slice(0, 3)).toEqual([
    [{ ...query, pageNo: 1 }],
    [{ ...query, pageNo: 2 }],
    [{ ...query, transactionNo: '3002_5_5', pageNo: 1 }],
  ])
  await screen.tap('项目卡提成')
  expect(screen.text).toContain('备注周末专场 & 会员日#2，返点 5%')
  await screen.tap('复制')
  expect([phone.copyText.mock.calls, screen.toast]).toEqual([[[expect.stringMatching(/^\d+3002$/)]], '复制成功'])
})

test('a refusal can be tried again', async () => {
  fail(getCompanyUserWalletItem, { msg: '系统繁忙' })
  const screen = await open(records, { userId: 3002 })
  fail(getCompanyUserWalletItem, null)
  await screen.tap('重新加载')
  expect(screen.has('交易前金额(元)')).toBe(true)
})

test('the own balance stays when an answer brings none', async () => {
  answer(getCompanyUserWallet, () => ({ list: [{ userId: 3001, totalBalance: 4321.5 }] }))
  const screen = await open(page)
  answer(getCompanyUserWallet, () => null as never)
  await screen.scrollDown()
  expect([sent(getCompanyUserWallet).length, screen.has('4321.5')]).toEqual([2, true])
})

test('without a wallet of one’s own there is nothing in it and nothing behind it', async () => {
  answer(getCompanyUserWallet, () => ({ list: [] }))
  const screen = await open(page, {}, { as: 'companyAdmin' })
  expect(screen.text).toContain('0.00总金额(元)查看明细0.00可用金额(元)')
  expect(screen.has('门店钱包列表')).toBe(true)
  await screen.tap('查看明细')
  expect(screen.route).toBe(page)
})
