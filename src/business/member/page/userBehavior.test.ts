import { expect, test } from 'vitest'
import { answer, bodiesOf, open, sent } from '#demo/kit/testing'
import { getMemberactionweight, getUserBehavior } from '@/common/net/generalApi'

const start = () => open('pages/member/UserBehavior/UserBehavior', { memberId: '501' })
const kinds = (...codes: string[]) =>
  answer(getMemberactionweight, () => codes.map(code => ({ code, name: `行为${code}` })))

test('three kinds are offered in the server’s order, the first one chosen; kinds and types ask anew', async () => {
  kinds('action_1', 'action_6', 'action_2', 'action_3')
  const page = await start()
  expect(page.text).not.toMatch(/行为action_[12]/)
  expect(page.ticked).toEqual(['行为action_6', '服务项目', '项目卡'])
  await page.tapAll('行为action_3', '服务项目', '项目卡')
  const asked = bodiesOf(getUserBehavior).map(({ action, typeList }) => [action, ...typeList].join())
  expect(asked).toEqual(['action_6,server,card', 'action_3,server,card', 'action_3,card', 'action_3'])
})

test('without any of them nothing is asked for', async () => {
  kinds('action_1')
  const page = await start()
  expect([page.has('暂无数据'), sent(getUserBehavior)]).toEqual([true, []])
})

test('a short page is no end', async () => {
  kinds('action_3')
  answer(getUserBehavior, ({ pageNum }) => ({
    total: 2,
    records: pageNum < 3 ? [{ itemName: `第${pageNum}项`, number: 3, type: 'goods' as const }] : [],
  }))
  const page = await start()
  await page.scrollDown()
  expect(page.text).toContain('第1项3次第2项3次')
})
