import { expect, test } from 'vitest'
import { bodiesOf, fail, open, picture, sent } from '#demo/kit/testing'
import { addReportFailure } from '@/common/net/generalApi'
import { feedback } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const show = () => open('pages/faultReport/creatFalutReport/creatFalutReport', {}, { as: 'companyAdmin' })
const film = new File(['x'], 'e07.mp4', { type: 'video/mp4' })
const chooseDevice = ['设备名称：', 'WM202600', '确定']

test('a report names the device, the kind of fault and what was added, in the order in which it was stored', async () => {
  const page = await show()
  await page.tap('设备名称：')
  expect(page.toast).toBe('请先选择产品')
  await page.tapAll('产品名称：', '肌底水光导入仪', '确定', '确定')
  expect(page.toast).toBe('请选择设备')
  await page.tapAll(...chooseDevice, '确定')
  expect([page.toast, sent(addReportFailure)]).toEqual(['请选择故障类型', []])
  await page.tap('无法开机')

  phone.chooseVideo.mockResolvedValue([film])
  phone.choosePictures.mockResolvedValue([picture('1.png'), picture('2.png')])
  await page.tapAll('添加图片视频', '视频', '添加图片视频', '图片')
  expect(phone.choosePictures).toHaveBeenCalledWith({ count: 5 })
  await page.tap('删除', 1)
  // what is chosen already stays with another product
  await page.tapAll('产品名称：', '远红外热疗舱', '确定')
  fail(addReportFailure, { msg: '设备正在维修' })
  await page.tap('确定')
  expect([page.toast, page.has('WM202600')]).toEqual(['设备正在维修', true])
  fail(addReportFailure, null)
  await page.tap('确定')
  const url = 'https://files.test/e07.mp4'
  expect(bodiesOf(addReportFailure).at(-1)).toEqual({
    deviceCode: 'WM202600',
    deviceId: 4600,
    faultTypeName: '无法开机',
    remark: '',
    resources: [
      { resType: 'media', url, firstPic: `${url}?x-oss-process=video/snapshot,t_2000,f_jpg,w_0,h_0,m_fast,ar_auto` },
      { resType: 'img', url: 'https://files.test/2.png' },
    ],
  })
  expect([page.toast, page.route]).toEqual(['创建成功', 'pages/opener'])
})

test('the page waits for the last picture, and only then says that one is missing; six are the most', async () => {
  const page = await show()
  const answers: ((text: string) => void)[] = []
  phone.upload.mockImplementation(() => new Promise(resolve => answers.push(resolve)))
  phone.choosePictures.mockResolvedValue([1, 2, 3, 4, 5, 6, 7].map(name => picture(`${name}.png`)))
  await page.tapAll('添加图片视频', '图片')
  const store = async (at: number, data: object) => {
    // an address is enough, whatever the code
    answers[at]!(JSON.stringify({ code: at, data }))
    await page.settle()
  }
  await store(0, {})
  for (const at of [1, 2, 3, 4]) await store(at, { link: `https://files.test/${at}.png`, advType: 'image' })
  expect([answers.length, feedback.loading, feedback.toast]).toEqual([6, { text: '上传资源中...', mask: true }, null])
  await store(5, { link: 'https://files.test/5.png', advType: 'image' })
  expect([feedback.loading, page.toast]).toEqual([null, '上传失败'])

  phone.upload.mockRejectedValueOnce(new Error('no network'))
  await page.tapAll('添加图片视频', '图片')
  expect(phone.choosePictures).toHaveBeenLastCalledWith({ count: 1 })
  expect([page.toast, page.has('请选择上传图片或视频')]).toEqual(['上传失败', true])
  await page.tap('图片')
  await store(6, { link: 'https://files.test/6.png', advType: 'image' })
  expect(document.querySelectorAll('[aria-label=添加图片视频]')).toHaveLength(0)
})

test('a picker without a mark takes the choice back', async () => {
  const page = await show()
  await page.tapAll('产品名称：', '肌底水光导入仪', '确定', ...chooseDevice, '设备名称：')
  expect(page.ticked).toEqual([expect.stringContaining('WM202600')])
  await page.tapAll('WM202600', '确定')
  expect(page.has('设备编号：请选择设备')).toBe(true)
})
