import { expect, test } from 'vitest'
import { consumables, parts } from '#demo/catalogue/catalogueServices'
import { openPopup } from '#demo/kit/holder'
import { answer, fail, sent } from '#demo/kit/testing'
import { getAllConsumables, getParts } from '@/common/net/generalApi'
import rulePopup2 from './rulePopup2.vue'
import selectConsPopup from './selectConsPopup.vue'
import selectPartsPopup from './selectPartsPopup.vue'

test.each([
  [selectPartsPopup, getParts, parts],
  [selectConsPopup, getAllConsumables, consumables],
] as const)(
  '%s marks what the step holds, and asks for the list at each opening',
  async (component, endpoint, rows) => {
    const chosen: unknown[] = []
    // biome-ignore lint/suspicious/noExplicitAny: one of two
    const { page, popup } = await openPopup(component as any, { onSelectItem: (row: unknown) => chosen.push(row) })
    const show = async (current?: object) => {
      popup.show(current)
      await page.settle()
    }
    await show()
    expect(page.ticked).toEqual([])
    await page.tap(rows[1]!.name)
    await show({ id: `${rows[1]!.id}`, name: '旧名' })
    expect(page.ticked).toEqual([rows[1]!.name])
    fail(endpoint, { msg: '系统繁忙' })
    await page.tap(rows[1]!.name)
    await show()
    expect([page.toast, page.has(rows[0]!.name)]).toEqual(['系统繁忙', true])
    expect(chosen).toEqual([expect.objectContaining(rows[1]!), expect.objectContaining(rows[1]!)])
    expect(sent(endpoint)).toHaveLength(3)
  },
)

test.each([
  ['1/瓶-10/ml', ['瓶', 'ml']],
  ['20/片', ['片']],
  ['5/g/袋', ['g']],
  ['盒', ['']],
  [null, ['']],
])('a consumable in %s is counted in %j', async (unit, units) => {
  const serum = { ...consumables[0]!, unit }
  answer(getAllConsumables, () => [serum])
  let chosen: unknown
  const { page, popup } = await openPopup(selectConsPopup, { onSelectItem: one => (chosen = one.useCountUnitList) })
  popup.show({ ...serum, useCountUnitList: [{ unit: '瓶', value: '3' }] })
  await page.settle()
  await page.tap(serum.name)
  expect(chosen).toEqual(units.map(unit => ({ value: '', unit })))
})

test('the rule of own amounts can be read', async () => {
  const { page, popup } = await openPopup(rulePopup2)
  popup.show()
  await page.settle()
  expect(page.has('消耗金额 = 100 * [ 450 / (100 +400) ] = 90元')).toBe(true)
})
