import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { open, picture } from '#demo/kit/testing'
import { phone } from '@/shell/phone/doubles'

const folder = 'pages/partnership'
const asCompany = { as: 'companyAdmin' } as const

test('an application is neither refused nor approved yet', async () => {
  const page = await open(`${folder}/apply/apply`, {}, asCompany)
  const before = page.text
  await page.tapAll('已拒绝', '残忍拒绝')
  expect(page.field('输入原因').maxLength).toBe(800)
  await page.tapAll('确认拒绝', '关闭', '审核通过')
  expect(page.has('确定要删除该用户的合伙申请？')).toBe(true)
  await page.tap('确定')
  expect(page.text).toBe(before)
})

test('a partner leads from the list to the years of their history', async () => {
  const page = await open(`${folder}/businessData/businessData`, {}, asCompany)
  await page.tapAll('累计未结算(元)', '历史数据', '2026年')
  const years = page.text.match(/\d{4}/g)!
  expect([years.length, years[0], years.at(-1)]).toEqual([30, '2026', '1997'])
  await page.tap('2001')
  expect(page.has('2001年')).toBe(true)
})

test('a new banner keeps its pictures while another target is looked at', async () => {
  const page = await open(`${folder}/config/create/create`, {}, asCompany)
  expect(page.has('项目卡请选择')).toBe(true)
  await page.tapAll('减少', '减少')
  expect(page.field('数量').value).toBe('0')
  phone.choosePictures.mockResolvedValue([picture('banner.png')])
  await page.tapAll('H5详情图', '上传图片', '链接地址', 'H5详情图')
  expect(page.has('上传图片')).toBe(false)
  await page.tap('确认保存')
  expect(page.route).toBe(`${folder}/config/create/create`)
})
