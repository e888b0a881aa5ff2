import { expect, test } from 'vitest'
import { fail, open } from '#demo/kit/testing'
import { getAllTechnician, getMemberTreatmentCardService } from '@/common/net/orderApi'

const route = 'pages/order_store/consumeOrder/schooseServe'
const held = { id: '7001', goodsName: '深层补水护理', techId: 3307, techName: '白薇' }
const query = { cardNo: 'XK20260105910', data: [held] }

test('services with uses left go back in the card’s order, each with its technician', async () => {
  const page = await open(route, query)
  expect(page.ticked).toEqual(['深层补水护理可用次数：3'])
  await page.tap('眼周护理')
  expect([page.toast, page.ticked.length]).toEqual(['该项目已无可用次数！', 1])
  // named before it is ticked
  await page.tapAll(['选择服务技师', 1], '周敏')
  await page.tapAll('深层补水护理', '肩颈舒缓 60分钟', '深层补水护理', '确定')
  expect(page.handedBack).toEqual([
    [
      'selectServe',
      [
        expect.objectContaining({ id: 7001, techId: 3307, techName: '白薇' }),
        expect.objectContaining({ id: 7011, techId: 3002, techName: '周敏' }),
      ],
    ],
  ])
})

test('a technician names nobody', async () => {
  const page = await open(route, query, { as: 'technician' })
  expect(page.has('选择服务技师')).toBe(false)
})

test('where the services don’t come, the form keeps its own; technicians are asked for again', async () => {
  fail(getMemberTreatmentCardService, { msg: '系统繁忙' })
  fail(getAllTechnician, { msg: '系统繁忙' })
  const page = await open(route, query)
  await page.tap('确定')
  expect([page.toast, page.handedBack]).toEqual(['系统繁忙', []])
  fail(getMemberTreatmentCardService, null)
  await page.tapAll('重新加载', ['选择服务技师', 0])
  fail(getAllTechnician, null)
  await page.tapAll('重新加载', '周敏')
  expect(page.has('周敏')).toBe(true)
})
