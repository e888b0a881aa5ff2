import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { orders } from '#demo/order/orders'
import { orderSignBatch } from '@/common/net/generalApi'
import { finishOrder, verifyConsumeAutograph } from '@/common/net/orderApi'
import { backKey, openPage, type Query } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const event = (type: string, [clientX, clientY]: [number, number], pointerId = 1) =>
  document
    .querySelector('.frame:not(.covered) .pad')!
    .dispatchEvent(new PointerEvent(type, { clientX, clientY, pointerId }))
function touch(...course: [x: number, y: number][]) {
  event('pointerdown', course[0]!)
  for (const place of course) event('pointermove', place)
  event('pointerup', course.at(-1)!)
}
const line = () => touch([20, 20], [60, 30], [90, 80])
const dot = () => touch([50, 50])
const linesOn = (page: Screen) => page.settle().then(() => document.querySelectorAll('.pad path').length)

const forConsumption = 'pages/chargeOffOrder/sign/sign'
const served = () => orders.rows.filter(({ serviceStatus }) => serviceStatus === 'in_service')
const targets = () => served().map(({ id, orderType: type }) => ({ id, type }))

test.each<[route: string, query: () => Query, send: typeof orderSignBatch, body: () => object, done: string]>([
  [forConsumption, () => ({ recordId: 6701 }), verifyConsumeAutograph as never, () => ({ id: '6701' }), '签名成功！'],
  [
    'pages/tech_order/memberSign/memberSign',
    () => ({ orderCode: served()[0]!.orderCode }),
    finishOrder as never,
    () => ({ orderCode: served()[0]!.orderCode }),
    '订单完成',
  ],
  [
    'pages/memberSignature/memberSign/memberSign',
    () => ({ autographTargetList: JSON.stringify(targets()) }),
    orderSignBatch,
    () => ({ autographTargetList: targets() }),
    '订单完成',
  ],
])('%s sends the signature once, stays where it is refused, then goes back', async (route, query, send, body, done) => {
  const page = await open(route, query())
  await page.tap('提交')
  expect([page.toast, sent(send)]).toEqual(['请完成签名', []])
  line()
  await page.settle()
  expect(document.querySelector('.pad')!.textContent).toBe('')

  const expected = { ...body(), autograph: 'data:image/png,1' }
  fail(send, { msg: '系统繁忙' })
  await page.tap('提交')
  expect([page.toast, page.route, await linesOn(page)]).toEqual(['系统繁忙', route, 1])
  fail(send, null)
  await page.tapAll('提交', '提交')
  expect([page.toast, bodiesOf(send).slice(1)]).toEqual([done, [expected]])
  await page.wait(900)
  await page.tap('提交')
  expect([sent(send).length, page.handedBack]).toEqual([2, []])
  await page.wait(100)
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])
})

test('a dot belongs to the name; a tap after a while begins it anew', async () => {
  const page = await open(forConsumption, { recordId: 6701 })
  dot()
  expect([await linesOn(page), page.has('签名区')]).toEqual([1, true])
  await page.tap('提交')
  expect(page.toast).toBe('请完成签名')
  line()
  dot()
  expect(await linesOn(page)).toBe(3)
  await page.wait(2000)
  line()
  expect(await linesOn(page)).toBe(4)
  await page.wait(2000)
  dot()
  expect(await linesOn(page)).toBe(0)
  await page.tap('提交')
  expect([page.toast, sent(verifyConsumeAutograph)]).toEqual(['请完成签名', []])
})

test('the picture holds the name with some room, and nothing beyond the pad', async () => {
  await open(forConsumption, { recordId: 6701 })
  const pad = document.querySelector('.pad')!
  pad.getBoundingClientRect = () => ({ left: 0, top: 0, width: 366, height: 640 }) as DOMRect
  touch([20, 300], [380, 340])
  expect(phone.pictureOfInk.mock.lastCall!.slice(1)).toEqual([
    { width: 358, height: 64 },
    { x: 8, y: 288 },
  ])
})

test('a hand that rests on the pad meanwhile takes nothing away', async () => {
  const page = await open(forConsumption, { recordId: 6701 })
  line()
  await page.wait(2000)
  event('pointerdown', [10, 10])
  event('pointerdown', [80, 200], 2)
  event('pointermove', [60, 70])
  event('pointerup', [80, 200], 2)
  event('pointermove', [90, 20])
  event('pointerup', [90, 20])
  expect(await linesOn(page)).toBe(3)
  expect(document.querySelectorAll('.pad path')[1]!.getAttribute('d')).toMatch(/^M10,10.*L90,20$/)
})

test('who has left before the answer comes stays where they are, and both pages below still load again', async () => {
  const list = 'pages/memberSignature/signatureOrderList/signatureOrderList'
  const page = await open(list, { memberId: 503 })
  await openPage('pages/memberSignature/memberSign/memberSign', { autographTargetList: targets() })
  await page.settle()
  line()
  fail(orderSignBatch, { delay: 12_000 })
  await page.tap('提交')
  await page.wait(10_000)
  backKey()
  await page.wait(4000)
  expect([page.route, page.has('服务中')]).toEqual([list, false])
  backKey()
  await page.settle()
  expect(page.handedBack).toEqual([['renewed']])
})
