import { expect, test } from 'vitest'
import { questions, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'
import { checkPermissionSTORAGE_CAMERA } from './rights'

const asked = () => questions.map(question => question.about.content)
const answerAll = async (yes: boolean) => {
  for (const question of [...questions]) question.answer(yes ? '' : null)
  await new Promise(resolve => setTimeout(resolve))
}

test.each([
  ['ios', 319],
  ['android', 320],
  ['web', 319],
] as const)('on %s, company %i, nobody is asked', async (platform, company) => {
  phone.platform.mockReturnValue(platform)
  phone.hasRight.mockResolvedValue(false)
  write('user_companyId_key', company)
  expect(await checkPermissionSTORAGE_CAMERA()).toBe(true)
  expect(asked()).toEqual([])
})

test('each missing right is asked for once; after that only the settings help', async () => {
  phone.platform.mockReturnValue('android')
  phone.hasRight.mockImplementation(async right => right === 'photos')
  write('user_companyId_key', '319')

  expect(await checkPermissionSTORAGE_CAMERA()).toBe(false)
  expect(asked()).toEqual(['需要拍照以便您能够上传图片作为凭证，是否允许打开相机？'])
  await answerAll(false)
  expect(phone.requestRight).not.toHaveBeenCalled()

  phone.hasRight.mockResolvedValue(false)
  expect(await checkPermissionSTORAGE_CAMERA()).toBe(false)
  expect(asked()).toHaveLength(2)
  await answerAll(true)
  expect(phone.requestRight.mock.calls).toEqual([['camera'], ['photos']])

  expect(await checkPermissionSTORAGE_CAMERA()).toBe(false)
  expect(asked()).toEqual(['获取打开相机权限失败！', '获取访问相册权限失败！'])
  await answerAll(true)
  expect(phone.requestRight).toHaveBeenCalledTimes(2)

  phone.hasRight.mockResolvedValue(true)
  expect(await checkPermissionSTORAGE_CAMERA()).toBe(true)
})
