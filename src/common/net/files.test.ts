import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { feedback, hideToast } from '@/shell'
import { phone } from '@/shell/phone/doubles'
import { downloadMemberFile, uploadMemberFile } from './files'

beforeEach(hideToast)
afterEach(() => void vi.useRealTimers())

test.each([
  ['a.b.gif', 'image'],
  ['report.xls', 'excel'],
  ['report.pdf', 'pdf'],
  ['way.mp4', 'video'],
])('%s goes to the archive as %s', async (name, type) => {
  const resourceLink = `https://files.test/${name}`
  const record = { name, resourceLink, size: '2KB', type, userId: 7 }
  expect(await uploadMemberFile(new File(['x'.repeat(2048)], name), 7)).toEqual(record)
})

test.each(['photo.JPG', 'notes.docx', 'jpg.', 'toString'])('%s is refused', async name => {
  expect(await uploadMemberFile(new File(['x'], name), 7)).toBeUndefined()
  expect(phone.upload).not.toHaveBeenCalled()
  expect(feedback.toast?.text).toBe('上传文件只能是 jpg、jpeg、png、gif、mp4、xlsx、xls、pdf格式!')
})

const file = { id: 1, name: 'a.pdf', resourceLink: 'https://files.test/1' }

test('a downloaded file is kept, then opened', async () => {
  vi.useFakeTimers()
  await downloadMemberFile(file)
  expect(phone.download).toHaveBeenCalledWith('https://files.test/1', { keepAs: 'a.pdf' })
  expect(feedback.toast?.text).toBe('文件已保存')
  expect(phone.openDocument).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1500)
  expect(phone.openDocument).toHaveBeenCalledWith('file:///downloaded')
})

test('a file that is gone opens nothing; a lost download is told', async () => {
  vi.useFakeTimers()
  phone.download.mockResolvedValueOnce({ status: 404, path: '' })
  await downloadMemberFile(file)
  expect(feedback.toast).toBeNull()
  phone.download.mockRejectedValueOnce(new Error('no reply'))
  await downloadMemberFile(file)
  expect(feedback.toast?.text).toBe('失败请重新下载')
  vi.advanceTimersByTime(1500)
  expect(phone.openDocument).not.toHaveBeenCalled()
})
