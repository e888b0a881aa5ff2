import { expect, test, vi } from 'vitest'
import { open } from '#demo/kit/testing'
import { backKey } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-home/bannerList/bannerList'
const film = () => document.querySelector('video')?.getAttribute('src')

test('plays the film that was tapped, until it is closed', async () => {
  const page = await open(route)
  await page.tap('如何使用常用工具')
  expect(film()).toBe('/static-html/tutorials/3.mp4')
  await page.tap('关闭')
  expect(film()).toBeUndefined()
  await page.tap('如何创建门店基础信息')
  expect(film()).toBe('/static-html/tutorials/1.mp4')
  backKey()
  await page.settle()
  expect([film(), page.route]).toEqual([undefined, route])
})

test('leaving full screen leaves the film; Android’s web view is never asked for it', async () => {
  const full = vi.fn(async () => {})
  Object.assign(HTMLElement.prototype, { requestFullscreen: full })
  const page = await open(route)
  await page.tap('如何进行线上预约')
  expect(full).toHaveBeenCalledTimes(1)
  document.querySelector('.mask')!.dispatchEvent(new Event('fullscreenchange'))
  await page.settle()
  expect(film()).toBeUndefined()

  phone.platform.mockReturnValue('android')
  await page.tap('如何进行线上预约')
  expect([full.mock.calls.length, film()]).toEqual([1, '/static-html/tutorials/4.mp4'])
})
