/*
 * Drills down from an operator's totals to one store, for goods sold and for customers, and
 * carries the figure read in the list along to compare it with the page behind it.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('an operator’s figures lead to a store’s orders and customers, and agree on the way', async () => {
  const { page, tap, see, faults } = await start({ as: 'storeAdmin', route: 'pages/operator-home/index' })
  const top = page.locator('.frame:not(.covered)')
  /** Opens the store in the list, and answers its figure. */
  async function open(store: string) {
    const row = top.locator('.row', { hasText: store })
    // Read before the tap, while the list is still on top. The currency sign is dropped so that
    // the number fits the texts compared later.
    const figure = await row.locator('b').innerText()
    await row.tap()
    return figure.replace('¥', '')
  }

  await top.getByText('营收金额(元)').tap()
  await see('比上月')
  await top.getByRole('button', { name: '购买商品' }).tap()
  // Waits until nothing on the top page is marked stale, or the figure might belong to the
  // previous choice.
  await page.waitForFunction(() => !document.querySelector('.frame:not(.covered) .stale'))
  const goods = await open('花间美肤滨江店')
  await see('订单编号：')
  await top.getByText('本月').tap()
  await page
    .getByRole('dialog')
    .getByRole('button', { name: `购买商品 ${goods}` })
    .tap()
  await tap('关闭')
  await see(`本月购买商品：${goods}`)
  await see('规格：')
  await tap('返回', '返回')

  await top.getByText('客户总数').tap()
  await see('到店率趋势')
  const customers = await open('花间美肤滨江店')
  await see(`本月 客户总数：${customers}`)
  await see('到店时间：')
  expect(faults).toEqual([])
})
