/*
 * Approves and refuses waiting orders as the company and compares what was sent to the server with
 * what stood on the screen. Both tests listen to the page's requests and record the id in each
 * decision. Between two decisions they wait until the decided card has left the list, as the next
 * tap depends on where the remaining cards stand.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('a thumb that stays in its place approves twenty orders, each once', async ({ expect }) => {
  const phone = await start({ as: 'companyAdmin', route: 'pages/order_store/projectCardOrder/projectCardOrder' })
  const { page, tap, see, faults } = phone
  const approved: string[] = []
  page.on('request', request => {
    if (request.url().includes('/examineAgree/')) approved.push(request.url().split('/').at(-1)!)
  })
  await see('全部')
  await page.getByRole('tab', { name: '待审核' }).tap()
  // Until the new tab has settled, cards of the previous one may still be there, and positions or
  // ids read from them would be wrong.
  await page.waitForFunction(() => !document.querySelector('.frame:not(.covered) :is(.stale, .bone), .busy'))
  const cards = page.locator('.frame:not(.covered) article')
  // Measured once, on the second card. As each approved card leaves, the next one moves up to this
  // point, so all twenty taps land in the same place.
  const { x, y } = (await cards.nth(1).getByText('同意', { exact: true }).boundingBox())!
  const first = await cards.first().getAttribute('data-order')

  for (let at = 0; at < 20; at++) {
    // the page's own taps wait for this by themselves
    await page.waitForFunction(() => !document.querySelector('.busy, html.hurried, .over.blocks'))
    // A raw touch hits whatever lies at that point and waits for nothing, hence the explicit wait
    // before it.
    await page.touchscreen.tap(x + 10, y + 10)
    await tap('确定')
    // The count must grow by exactly one for each tap, and the id just recorded is the card whose
    // leaving is awaited next.
    await expect.poll(() => approved.length).toBe(at + 1)
    await page.waitForFunction(id => !document.querySelector(`[data-order="${id}"]`), approved[at])
  }
  // Twenty different ids mean that no order was approved twice.
  expect(new Set(approved).size).toBe(20)
  // the one above it was never touched, and what had to come had come
  expect([await cards.first().getAttribute('data-order'), (await cards.count()) > 2]).toEqual([first, true])
  expect(faults).toEqual([])
  await phone.context.close()
})

test.each([
  'projectCardOrder/projectCardOrder',
  'privateProjectCardOrder/privateProjectCardOrder',
  'exchangeOrder/exchangeOrder',
  'saleOrder/saleOrder',
  'rechargeOrder/rechargeOrder',
])('%s: what waits is approved or refused in its order, none left out', async route => {
  const phone = await start({ as: 'companyAdmin', route: `pages/order_store/${route}` })
  const { page, tap, type, see, faults } = phone
  const decided: string[] = []
  page.on('request', request => {
    if (request.url().includes('/examineAgree/')) decided.push(`同意 ${request.url().split('/').at(-1)}`)
    if (request.url().includes('/examineRefuse')) {
      // An approval carries the order's id at the end of its URL, a refusal carries it in the body
      // beside the reason.
      const { orderId, refuseReason } = request.postDataJSON()
      decided.push(`${refuseReason} ${orderId}`)
    }
  })
  await see('全部')
  await page.getByRole('tab', { name: '待审核' }).tap()
  await page.waitForFunction(() => !document.querySelector('.frame:not(.covered) :is(.stale, .bone), .busy'))
  const waiting = page.locator('.frame:not(.covered) article', { hasText: '同意' })
  const ids = await waiting.evaluateAll(cards => cards.slice(0, 3).map(card => card.getAttribute('data-order')))
  expect(ids).toHaveLength(3)

  for (const [at, id] of ids.entries()) {
    // Only the middle one of the three is refused, so a refusal is tried both after an approval
    // and before one.
    const refuses = at === 1
    await page.waitForFunction(() => !document.querySelector('.busy, html.hurried'))
    await waiting
      .first()
      .getByText(refuses ? '拒绝' : '同意', { exact: true })
      .tap()
    if (refuses) await type('请输入拒绝原因', '金额有误')
    await tap('确定')
    await page.waitForFunction(id => !document.querySelector(`[data-order="${id}"]`), id)
  }
  // Comparing the whole list also rules out a request sent twice, one for another card and a wrong
  // order.
  expect(decided).toEqual([`同意 ${ids[0]}`, `金额有误 ${ids[1]}`, `同意 ${ids[2]}`])
  // refused ones stand where they belong, and tell it
  await page.getByRole('tab', { name: '已拒绝' }).tap()
  await page.waitForFunction(id => document.querySelector(`[data-order="${id}"]`), ids[1])
  expect(faults).toEqual([])
  await phone.context.close()
})
