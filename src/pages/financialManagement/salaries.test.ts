import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, paged, sent } from '#demo/kit/testing'
import { getBillPage, getTechnicianWalletItem, getWalletStatisticsList } from '@/common/net/generalApi'
import { feedback } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const as = { as: 'companyAdmin' } as const

test('commissions of a month lead to the single ones, kind by kind, whose numbers can be copied', async () => {
  const page = await open('pages/financialManagement/commissionManagement', {}, as)
  fail(getWalletStatisticsList, 'hangs')
  await page.tapAll('2026年12月', '11月', '确定')
  expect([page.loading, feedback.loading?.mask]).toEqual(['加载中', false])
  expect(sent(getWalletStatisticsList).map(([month]) => month)).toEqual(['202612', '202611'])

  fail(getTechnicianWalletItem, { msg: '钱包维护中' })
  await page.tap('提成明细')
  expect([page.text.includes('提示钱包维护中'), page.toast]).toEqual([true, ''])
  fail(getTechnicianWalletItem, null)
  await page.tap('确定')

  answer(getTechnicianWalletItem, ({ transactionType, ...query }) =>
    paged(
      [
        {
          transactionNo: `TX${transactionType}_3002_7`,
          transactionType,
          amount: '12.5',
          createTime: '2026-12-01 09:00',
        },
        { transactionNo: '', transactionType: 9, amount: 0, createTime: '' },
      ],
      query,
    ),
  )
  await page.tapAll('重新加载', '销售', '充值', '充值')
  expect(bodiesOf(getTechnicianWalletItem)).toEqual(
    ['1', '1', '2', '0'].map(transactionType => ({ transactionType, pageNum: '1', pageSize: '10' })),
  )
  expect(page.text).toContain('订单来源：充值提成分润金额：￥12.50创建时间：2026-12-01 09:00')
  expect(page.text).toContain('交易编号：订单来源：其他分润金额：￥0.00创建时间：')
  await page.tap('复制')
  expect(phone.copyText).toHaveBeenCalledWith('TX0')
})

test('a bill’s total commission is that of all six kinds, whatever is missing', async () => {
  const others = { commissionPrice: 1000, counselorSaleCommission: 1000, salesAmount: 1000 }
  answer(getBillPage, query =>
    paged(
      [
        {
          ...others,
          techId: 1,
          techName: '周敏',
          itemCardCommission: 0.1,
          manualCommission: '0.2',
          rechargeCommission: 1,
          saleCommission: 10,
          serviceCommission: 100,
          commission: 2000,
          allCommission: 5000.5,
        },
        { ...others, techId: 2, techName: '王璐', commission: '', saleCommission: null, serviceCommission: '45.5' },
      ],
      query,
    ),
  )
  const page = await open('pages/financialManagement/salaryManagement', {}, as)
  expect(page.text).toContain('周敏0.000.002111.305000.50王璐0.000.0045.500.00')
  expect(bodiesOf(getBillPage)).toEqual([{ date: '202612', current: '1', size: '20' }])
})
