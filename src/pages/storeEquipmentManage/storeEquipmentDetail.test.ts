import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'
import { phone } from '@/shell/phone/doubles'

test('the secret is copied, but never shown', async () => {
  const page = await open('pages/storeEquipmentManage/storeEquipmentDetail', { id: 4600 }, { as: 'companyAdmin' })
  await page.tap('复制', 1)
  expect([page.toast, phone.copyText.mock.lastCall]).toEqual(['复制成功', ['9f3c0d7e51b0a48c2']])
  expect(document.body.innerHTML).not.toContain('9f3c0d7e51b0a48c2')
})
