import { expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import selectStore from './selectStore.vue'

test('a tapped store is handed over; the next opening still searches for the same name', async () => {
  const committed: string[] = []
  const { page, popup } = await openPopup(selectStore, { onCommit: ({ name }) => committed.push(`${name}`) })
  popup.open()
  await page.settle()
  await page.type('输入门店名称搜索', 'Spa')
  await page.tap('搜索')
  await page.tap('Spa Lab 滨江体验店')
  expect(committed).toEqual(['Spa Lab 滨江体验店'])
  popup.open('41')
  await page.settle()
  expect(document.querySelectorAll('.body .row')).toHaveLength(1)
  expect(document.querySelector('.tick.on')).not.toBeNull()
  await page.tap('清除')
  expect(document.querySelectorAll('.body .row')).toHaveLength(10)
})
