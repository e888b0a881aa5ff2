import { expect, test } from 'vitest'
import { start } from './app'

test("a technician's salary leads down to each order and consumption behind it", async () => {
  const { page, tap, type, see, faults } = await start({ as: 'companyAdmin', route: 'pages/operate/operate' })
  // a name that would end or break an address
  await page.route('**/bill/page*', async route => {
    const reply = await route.fetch()
    await route.fulfill({ response: reply, body: (await reply.text()).replaceAll('花间美肤西湖店', '100% 美 #1&店') })
  })
  const top = page.locator('.frame:not(.covered)')
  const settled = () => page.waitForFunction(() => !document.querySelector('.frame:not(.covered) :is(.bone, .stale)'))
  await tap('薪资管理')
  await type('请输入用户名称', '周敏')
  await tap('搜索')
  await see('100% 美 #1&店')
  await settled()
  await tap('查看更多')

  // the orders of other months or kinds would come to more
  const commissions: number[] = []
  for (const line of ['项目提成', '充值提成', '项目卡提成', '化妆品提成']) {
    const row = top.getByRole('button', { name: line })
    const amount = Number((await row.innerText()).replace(line, ''))
    await row.tap()
    await see('明细')
    await settled()
    const parts = (await top.getByText('提成｜').allInnerTexts()).map(text => Number(text.match(/[\d.]+/)))
    expect(parts.reduce((sum, part) => sum + part, 0)).toBeCloseTo(amount)
    commissions.push(amount)
    await tap('返回')
    await see('收起')
  }
  expect(Math.max(...commissions)).toBeGreaterThan(0)

  for (const [line, number, detail] of [
    ['单点业绩', '订单编号', '订单详情'],
    ['手工费', '消耗编号', '消耗详情'],
  ] as const) {
    await top.getByRole('button', { name: line }).tap()
    await see('明细')
    const card = top.locator('article').first()
    const code = (await card.innerText()).match(/[A-Z]{2}\d{12,}/)![0]
    await card.getByText(/^(实付|共)/).tap()
    await see(detail)
    await see(code)
    await tap('返回')
    await see(`${number}:`)
    await tap('返回')
    await see('收起')
  }
  expect(faults).toEqual([])
})
