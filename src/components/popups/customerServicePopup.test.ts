import { expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import { settings } from '#demo/store/settings'
import { phone } from '@/shell/phone/doubles'
import customerServicePopup from './customerServicePopup.vue'

test('a long press saves the code that the platform has set; a finger that moves on does not', async () => {
  const dataValue = 'https://files.test/code.png'
  settings.value = [{ name: 'customerServiceQrCode', dataValue }]
  const { page, popup } = await openPopup(customerServicePopup)
  popup.show()
  await page.settle()
  const code = document.querySelector('.layer img')!
  const touch = (type: string, clientX: number) => code.dispatchEvent(new PointerEvent(type, { clientX }))

  touch('pointerdown', 10)
  touch('pointermove', 60)
  await page.wait(600)
  expect(phone.savePicture).not.toHaveBeenCalled()
  touch('pointerdown', 10)
  touch('pointermove', 14)
  await page.wait(600)
  expect(phone.savePicture).toHaveBeenCalledWith(dataValue)
  expect(page.toast).toBe('二维码保存成功')
})
