import { beforeEach, expect, test, vi } from 'vitest'
import { choices, questions } from '../feedback'
import * as app from './app'
import { choosePictures, chooseVideo } from './chooser'

const Camera = vi.hoisted(() => ({ getPhoto: vi.fn(), pickImages: vi.fn(), checkPermissions: vi.fn() }))
vi.mock('@capacitor/camera', () => ({ Camera, CameraSource: {}, CameraResultType: {} }))

const refused = {
  camera: '摄像头权限尚未打开，请到系统设置里打开权限',
  photos: '读写设备上的照片及文件权限尚未打开，请到系统设置里打开权限',
}

beforeEach(() => {
  vi.spyOn(app, 'onPhone').mockReturnValue(true)
  vi.stubGlobal('fetch', async () => ({ blob: async () => new Blob(['…'], { type: 'image/jpeg' }) }))
})

test('the user says whence, and gets no more than there is room for', async () => {
  const photo = { webPath: '/_capacitor_file_/1', format: 'jpeg' }
  Camera.pickImages.mockResolvedValue({ photos: [photo, photo, photo] })
  const chosen = choosePictures({ count: 2 })
  choices[0]!.answer('从相册选择')
  expect((await chosen).map(file => file.name)).toEqual(['picture.jpeg', 'picture.jpeg'])
  expect(Camera.getPhoto).not.toHaveBeenCalled()

  const dismissed = choosePictures()
  choices[0]!.answer(undefined)
  expect(await dismissed).toEqual([])
})

test.each([
  ['User cancelled photos app', undefined],
  ['User denied access to camera', refused.camera],
  ['User denied access to photos', refused.photos],
])('%s: %s', async (reason, told) => {
  Camera.getPhoto.mockRejectedValue(new Error(reason))
  const chosen = choosePictures({ sources: ['camera'] })
  if (told) await vi.waitFor(() => expect(questions[0]?.about.content).toBe(told))
  questions[0]?.answer('')
  expect(await chosen).toEqual([])
})

test.each([
  ['denied', [refused.camera]],
  ['granted', []],
])('no video comes, the camera is %s', async (camera, told) => {
  Camera.checkPermissions.mockResolvedValue({ camera })
  vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
    this.dispatchEvent(new Event('cancel'))
  })
  const chosen = chooseVideo({ sources: ['camera'] })
  await vi.waitFor(() => expect(questions.map(question => question.about.content)).toEqual(told))
  questions[0]?.answer('')
  expect(await chosen).toEqual([])
})

test('a browser lets choose any number; the rest is left out', async () => {
  vi.mocked(app.onPhone).mockReturnValue(false)
  const files = [new File([], '1.png'), new File([], '2.png'), new File([], '3.png')]
  vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
    Object.defineProperty(this, 'files', { value: files })
    this.dispatchEvent(new Event('change'))
  })
  expect(await choosePictures({ count: 2 })).toEqual(files.slice(0, 2))
})
