/*
 * Takes booked orders through their states as a companyAdmin and as a technician. One order goes
 * from unpaid to evaluated, another from not yet taken to evaluated, and two more have refunds
 * asked for and decided. Each step waits for the state it leads to before the next begins, since
 * the buttons depend on that state.
 */
import { expect, test } from 'vitest'
import { type Phone, start } from './app'

async function sign({ page, tap }: Phone) {
  const pad = page.locator('.pad')
  // it comes to rest first
  await pad.hover()
  // The mouse works in coordinates of the page, so the stroke is placed relative to the pad,
  // measured once it lies still.
  const { x, y } = (await pad.boundingBox())!
  await page.mouse.move(x + 60, y + 60)
  await page.mouse.down()
  // Eight steps give moves in between, as a finger would, instead of one jump to the end.
  await page.mouse.move(x + 200, y + 160, { steps: 8 })
  await page.mouse.up()
  await tap('提交')
}

test('a booking is charged off, approved, given to a technician, served, signed and evaluated', async () => {
  const phone = await start({ as: 'companyAdmin', route: 'pages/order_store/bookTimeOrder/bookTimeOrder' })
  const { page, tap, type, faults } = phone
  const frame = page.locator('.frame:not(.covered)')
  await type('项目名称/订单编号/会员名称/电话', '陆雨桐')
  await tap('搜索')
  await frame.locator('article', { hasText: '未支付' }).first().waitFor()
  // The id is read once and kept, because the order stops matching 未支付 as soon as it moves on.
  const id = await frame.locator('article', { hasText: '未支付' }).first().getAttribute('data-order')
  const order = frame.locator(`[data-order="${id}"]`)
  const shows = (state: string) => order.getByText(state, { exact: true }).waitFor()
  const act = (name: string) => order.getByText(name, { exact: true }).tap()

  await act('消耗')
  await tap('请选择项目卡')
  await frame.getByText('补水护理套卡').first().tap()
  await tap('确定')
  // The chosen card must have arrived in the dialog before that is confirmed.
  await page.getByRole('dialog').getByText('补水护理套卡').waitFor()
  await tap('确定')
  await shows('待审核')
  await act('同意')
  await tap('确定')
  await shows('待派单')
  await act('派单')
  await frame.getByText('冯晓').first().tap()
  // The first tap confirms the technician, the second the question that follows.
  await tap('确定', '确定')
  await shows('已派单')
  await act('服务')
  await tap('确定')
  await shows('服务中')

  await act('完成')
  await sign(phone)
  await shows('未评价')
  await act('评价')
  await tap('准时', '5星', '确定')
  await shows('已评价')
  expect(faults).toEqual([])
  await phone.context.close()
})

test('a technician takes an order, serves it, has it signed and evaluates the member', async () => {
  const phone = await start({ as: 'technician', route: 'pages/serverOrder/serverOrder', query: { fromHome: true } })
  const { page, tap, see, faults } = phone
  await page.locator('article', { hasText: '未接单' }).first().getByText('预约项目').tap()
  await see('已派单')
  // The whole way up to signing goes by texts alone; tap waits for each to be visible.
  await tap('接单', '确定', '服务', '确定', '完成')
  await sign(phone)
  await see('未评价')
  await tap('评价', '准时', '4星', '确定')
  await see('已评价')
  await see('综合评价')
  expect(faults).toEqual([])
  await phone.context.close()
})

test('refunds are asked for, refused and granted where the orders stand', async () => {
  const phone = await start({ as: 'companyAdmin', route: 'pages/order_store/bookTimeOrder/bookTimeOrder' })
  const { page, tap, type, see, faults } = phone
  const orders = page.locator('.frame:not(.covered) article')
  // Waits until nothing in the top frame is stale or a placeholder and nothing is busy, so that
  // first() doesn't pick an order of the tab before.
  const toTab = async (name: string) => {
    await page.getByRole('tab', { name }).tap()
    await page.waitForFunction(() => !document.querySelector('.frame:not(.covered) :is(.stale, .bone), .busy'))
  }
  await see('全部')
  // Each round asks for a refund of the first order still waiting for a technician, then decides
  // on it. An empty reason means that none is typed.
  for (const [decision, reason, state] of [
    ['拒绝退款', '已过期限', '已拒绝退款'],
    ['同意退款', '', '已退款'],
  ] as const) {
    await toTab('待派单')
    // Drops the label, so that the bare number can be searched for later.
    const code = (await orders.first().locator('.row button').first().innerText()).replace('订单编号：', '')
    await orders.first().getByText('退款', { exact: true }).tap()
    await type('请输入申请退款原因', '来不了')
    await tap('确定')
    // it is none of those that wait for a technician any more
    await orders.filter({ hasText: code }).waitFor({ state: 'detached' })
    // The order has left the tab it was found in, so it is looked up among all of them.
    await toTab('全部')
    await type('项目名称/订单编号/会员名称/电话', code)
    await tap('搜索', decision)
    if (reason) await type('请输入拒绝退款原因', reason)
    await tap('确定')
    await orders.filter({ hasText: code }).getByText(state, { exact: true }).waitFor()
    // Empties the search again, so that the next round doesn't start with this order's number in
    // the field.
    await type('项目名称/订单编号/会员名称/电话', '')
  }
  expect(faults).toEqual([])
  await phone.context.close()
})
