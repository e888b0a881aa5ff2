import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, picture, sent } from '#demo/kit/testing'
import { addFinance, getFinanceList } from '@/common/net/generalApi'
import { openPage, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const as = { as: 'companyAdmin' } as const

test('a ledger keeps its month and category while an entry is added, and shows it then', async () => {
  const page = await open('pages/financialManagement/financialManagement', {}, as)
  await page.tapAll('入账管理', '收入类目', '物料采购', '确定', '2026年12月', '11月', '确定')
  const about = { date: '202611', incomeType: '0', storeId: '12', subjectId: 'finance-goods' }
  expect(bodiesOf(getFinanceList).at(-1)).toMatchObject(about)

  await page.tap('新增')
  await page.type('请输入总金额', '88.8')
  await page.tapAll('物料采购', '请选择日期', '11月', '确定', '确定')
  expect(page.toast).toBe('新增成功')
  await page.wait(1500)
  expect(bodiesOf(addFinance)).toEqual([
    {
      amount: '88.8',
      createTime: '202611',
      incomeType: '0',
      subjectId: 'finance-goods',
      remark: '',
      companyCode: '0,12',
      companyId: 12,
    },
  ])
  expect(bodiesOf(getFinanceList).at(-1)).toMatchObject(about)
  expect(page.text).toContain('88.80物料采购查看')
  await page.tap('查看')
  expect(page.text).toContain('备注信息暂无')
})

test('what is missing is said in turn; a text that is no number is no amount, but 0 is one', async () => {
  const page = await open('pages/financialManagement/addChargeOut', {}, as)
  for (const text of ['', '.', '1.2.3']) {
    await page.type('请输入总金额', text)
    await page.tap('确定')
    expect(page.toast).toBe('请输入金额')
  }
  await page.type('请输入总金额', '0')
  await page.tap('确定')
  expect(page.toast).toBe('请选择类目')
  await page.tapAll('其他', '确定')
  expect(page.toast).toBe('请选择日期')
  expect(sent(addFinance)).toEqual([])

  await page.tapAll('请选择日期', '确定')
  fail(addFinance, { msg: '本月已结账' })
  await page.tap('确定')
  expect([page.toast, page.field('请输入总金额').value]).toEqual(['本月已结账', '0'])
  fail(addFinance, null)
  await page.tap('确定')
  expect(bodiesOf(addFinance).at(-1)).toMatchObject({ amount: '0', incomeType: '1' })
})

test('an entry waits for its voucher, and is written once', async () => {
  const page = await open('pages/financialManagement/addEntry', {}, as)
  await page.type('请输入总金额', '10')
  await page.tapAll('其他', '请选择日期', '确定')
  phone.choosePictures.mockResolvedValue([picture('slip.png')])
  let arrive = (_: string) => {}
  phone.upload.mockReturnValue(new Promise(resolve => (arrive = resolve)))
  await page.tap('上传图片')
  expect(page.has('上传图片')).toBe(false)
  await page.tapAll('确定', '确定')
  expect(sent(addFinance)).toEqual([])

  arrive('{"code":0,"data":{"link":"https://files.test/slip.png","advType":"image"}}')
  await page.settle()
  await page.tap('确定')
  expect(bodiesOf(addFinance).map(({ resList }) => resList)).toEqual([
    [{ resType: 'img', url: 'https://files.test/slip.png' }],
  ])
})

test('the overview offers only the areas that somebody may see', async () => {
  const route = 'pages/financialManagement/financialManagement'
  const page = await open(route, {}, as)
  expect(page.text).toContain('出账管理入账管理提成管理工资管理账户总览')
  write('Permissions', ['appAdminOprStoreOpnsFinancialManageAccountingManage'])
  await openPage(route)
  await page.settle()
  expect(page.text).toContain('财务管理入账管理账户总览')
})
