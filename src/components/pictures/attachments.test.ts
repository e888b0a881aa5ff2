import { expect, test } from 'vitest'
import { h, reactive } from 'vue'
import { openHolder } from '#demo/kit/holder'
import type { UploadItem } from '@/common/net/upload'
import { phone } from '@/shell/phone/doubles'
import uploadImage from './uploadImage.vue'
import uploadImageVideo from './uploadImageVideo.vue'

const file = (name: string, size = 1, type = 'image/png') => new File([new Uint8Array(size)], name, { type })
const picture = (name: string): UploadItem => ({ resType: 'img', url: `https://files.test/${name}` })
const stored = (name: string) =>
  JSON.stringify({ code: 0, data: { link: `https://files.test/${name}`, advType: 'image' } })
const MB = 1024 * 1024

test('pictures come into the very list of the form, in the order in which they are stored', async () => {
  const list = reactive([picture('old.png')])
  const told: string[] = []
  const page = await openHolder(() =>
    h(uploadImage, { value: list, count: 4, onChange: now => told.push(now.map(({ url }) => url.at(-5)).join('')) }),
  )
  const arrive: Record<string, () => void> = {}
  phone.choosePictures.mockResolvedValue(['1.png', '2.png', '3.png'].map(name => file(name)))
  phone.upload.mockImplementation(
    (_, { name }) => new Promise(resolve => Object.assign(arrive, { [name]: () => resolve(stored(name)) })),
  )
  await page.tap('上传图片')
  expect(phone.choosePictures).toHaveBeenCalledWith({ count: 3, sources: ['camera', 'album'] })
  expect(page.has('上传图片')).toBe(false)
  for (const name of ['2.png', '3.png', '1.png']) {
    arrive[name]!()
    await page.settle()
  }
  expect(told).toEqual(['d2', 'd23', 'd231'])
  await page.tap('删除')
  expect(list).toEqual(['2.png', '3.png', '1.png'].map(picture))
  expect(page.has('（最多3/4张）')).toBe(true)
})

test('a picture that comes after its form was emptied belongs to no form', async () => {
  const form = reactive({ pictures: [picture('old.png')] })
  const page = await openHolder(() => h(uploadImage, { value: form.pictures, count: 2 }))
  let arrive = () => {}
  phone.choosePictures.mockResolvedValue([file('late.png')])
  phone.upload.mockImplementation(() => new Promise(resolve => (arrive = () => resolve(stored('late.png')))))
  await page.tap('上传图片')
  form.pictures = []
  await page.settle()
  expect(page.has('（最多0/2张）')).toBe(true)
  phone.upload.mockResolvedValue(stored('new.png'))
  await page.tap('上传图片')
  arrive()
  await page.settle()
  expect(form.pictures).toEqual([picture('new.png')])
})

test('a picture that comes after a template has put its own there is one too many', async () => {
  const form = reactive({ pictures: [] as string[] })
  const page = await openHolder(() => h(uploadImageVideo, { value: form.pictures, count: 1 }))
  let arrive = () => {}
  phone.choosePictures.mockResolvedValue([file('late.png')])
  phone.upload.mockImplementation(() => new Promise(resolve => (arrive = () => resolve(stored('late.png')))))
  await page.tap('上传图片')
  form.pictures = ['template.png']
  await page.settle()
  arrive()
  await page.settle()
  expect(form.pictures).toEqual(['template.png'])
})

test('a hurried second tap brings no more pictures than the form takes', async () => {
  const list = reactive<UploadItem[]>([])
  const page = await openHolder(() => h(uploadImage, { value: list, count: 3 }))
  phone.choosePictures.mockResolvedValue([file('1.png'), file('2.png')])
  phone.upload.mockImplementation(async (_, { name }) => stored(name))
  for (let taps = 0; taps < 2; taps++) page.find('上传图片').click()
  await page.settle()
  expect(list).toHaveLength(3)
})

const refusedType = '上传格式有误，请重新上传'
test.each([
  ['as large as allowed', [file('a.png', 2 * MB)], ''],
  ['one byte more', [file('a.png'), file('b.png', 2 * MB + 1)], '上传图片大小不能超过2MB'],
  ['another case', [file('a.png'), file('photo.JPG')], refusedType],
  ['only the last ending counts', [file('a.png.gif')], refusedType],
])('a pick is checked as a whole: %s', async (_, files, said) => {
  const list = reactive<UploadItem[]>([])
  const page = await openHolder(() => h(uploadImage, { value: list, count: 6, size: 2, type: ['jpg', 'png'] }))
  phone.choosePictures.mockResolvedValue(files)
  await page.tap('上传图片')
  expect([page.toast, list.length]).toEqual([said, said ? 0 : files.length])
})

test('films are asked for by name and kept by address', async () => {
  const list = reactive<string[]>([])
  const page = await openHolder(() => h(uploadImageVideo, { value: list, type: 'imageAndVideo', title: '上传视频' }))
  phone.chooseVideo.mockResolvedValue([file('film.mp4', 1, 'video/mp4')])
  await page.tap('上传视频')
  await page.tap('视频')
  expect(list).toEqual(['https://files.test/film.mp4'])
  await page.tap('播放')
  expect(document.querySelector('.layer video')?.getAttribute('src')).toBe(list[0])
})
