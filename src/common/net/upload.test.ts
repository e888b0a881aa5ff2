import { beforeEach, expect, test, vi } from 'vitest'
import { feedback, hideToast, type Page, stack, write } from '@/shell'
import * as app from '@/shell/phone/app'
import { type UploadItem, upload, uploadItem } from './upload'
import { uploading, whenUploaded } from './uploads'

/** The file service: each request waits until the test answers it. */
let requests: { url: string; name: string; token: string | null; answer(text: string): void; lose(): void }[] = []

beforeEach(() => {
  requests = []
  hideToast()
  stack.splice(0)
  vi.stubGlobal('fetch', (url: string, { body, headers }: { body: FormData; headers: Record<string, string> }) => {
    return new Promise((resolve, reject) =>
      requests.push({
        url,
        name: (body.get('file') as File).name,
        token: headers.Authorization ?? null,
        answer: text => resolve({ status: 200, text: async () => text }),
        lose: () => reject(new TypeError('no reply')),
      }),
    )
  })
})

const files = (...names: string[]) => names.map(name => new File(['…'], name))
const stored = (link: string, advType?: string) => JSON.stringify({ code: 0, data: { link, fileName: link, advType } })

test('pictures come in as they are stored; the indicator and a save wait for the last one', async () => {
  write('token_key', 'T1')
  const items: UploadItem[] = []
  const ended = upload(files('1.jpg', '2.jpg', '3.mp4'), one => items.push(uploadItem(one)))
  const save = whenUploaded().then(complete => ({ complete, sent: items.map(item => item.url) }))
  expect(requests.map(({ name, token }) => [name, token])).toEqual([
    ['1.jpg', 'Bearer T1'],
    ['2.jpg', 'Bearer T1'],
    ['3.mp4', 'Bearer T1'],
  ])
  expect(requests[0]!.url).toMatch(/\/storage\/file\/upload\/upload$/)

  requests[1]!.answer(stored('b', 'image'))
  requests[2]!.answer(stored('c', 'media'))
  await vi.waitFor(() => expect(items).toHaveLength(2))
  expect(feedback.loading?.text).toBe('上传资源中...')
  expect(uploading.value).toBe(true)

  requests[0]!.answer(stored('a'))
  expect(await save).toEqual({ complete: true, sent: ['b', 'c', 'a'] })
  expect(items.map(item => item.resType)).toEqual(['img', 'media', 'img'])
  await ended
  expect(feedback.loading).toBeNull()
  expect(uploading.value).toBe(false)
})

test.each<[string, (request: (typeof requests)[number]) => void, string]>([
  ['no reply', request => request.lose(), '上传失败'],
  ['no JSON', request => request.answer('<html>'), '网络开小差啦，请稍后再试'],
  ['a refusal', request => request.answer('{"code":1,"data":{"link":"a"}}'), '网络开小差啦，请稍后再试'],
  ['nothing stored', request => request.answer('{"code":0,"data":null}'), '网络开小差啦，请稍后再试'],
  ['no address', request => request.answer('{"code":0,"data":{}}'), '网络开小差啦，请稍后再试'],
])('%s: the others still come in, and a save learns that one is missing', async (_, fail, told) => {
  const links: string[] = []
  void upload(files('1.jpg', '2.jpg'), one => links.push(one.link))
  const complete = whenUploaded()
  fail(requests[0]!)
  await new Promise(resolve => setTimeout(resolve, 20))
  expect(feedback.loading?.text).toBe('上传资源中...')
  requests[1]!.answer(stored('b'))
  expect(await complete).toBe(false)
  expect(links).toEqual(['b'])
  expect(feedback.toast?.text).toBe(told)
  expect(feedback.loading).toBeNull()
  expect(await whenUploaded()).toBe(true)
})

test.each([
  ['ios', 'utf8'],
  ['android', 'latin1'],
] as const)('on %s a file keeps its Chinese name', async (phone, written) => {
  vi.spyOn(app, 'platform').mockReturnValueOnce(phone)
  const ended = upload(files('上海.mp4'), () => {})
  expect(Buffer.from(requests[0]!.name, written).toString()).toBe('上海.mp4')
  requests[0]!.lose()
  await ended
})

test('a save waits for no other page', async () => {
  const [below, top] = [{}, {}] as Page[]
  stack.push(below!)
  void upload(files('long.mp4'), () => {})
  stack.push(top!)
  expect(await whenUploaded()).toBe(true)
})
