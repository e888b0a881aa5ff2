import { expect, test } from 'vitest'
import { answer, fail, open, sent } from '#demo/kit/testing'
import { verifyConsumeDelete, verifyConsumeRollback } from '@/common/net/generalApi'
import type { Reward } from '@/common/net/records/gift'
import { rollBack } from './rollBack'

const rewards: Reward[] = [{ id: 1, itemType: 'score', itemCount: 20 }]
const gifted = { id: 7, rewards }

test.each<[run: () => Promise<boolean>, question: string, done: string, pause: number]>([
  [
    () => rollBack('list', 'apply', gifted),
    '此操作将该消耗申请回撤，已经发送给客户的奖励都不会回退，是否继续？',
    '申请回撤成功',
    1000,
  ],
  [
    () => rollBack('list', 'apply', { id: 7, rewards: null }),
    '此操作将该消耗申请回撤，是否继续？',
    '申请回撤成功',
    1000,
  ],
  [() => rollBack('list', 'delete', gifted), '此操作将删除该消耗数据, 是否继续?', '删除消耗数据成功', 1000],
  [() => rollBack('detail', 'apply', gifted), '此操作将该消耗申请回撤，是否继续？', '申请回撤成功', 1200],
  [() => rollBack('detail', 'delete', gifted), '此操作将删除该消耗数据, 是否继续?', '删除消耗数据成功', 1200],
  [() => rollBack('company', 'apply', gifted), '确定撤回该消耗？', '申请成功！', 0],
])('$1, then $2 for $3 ms', async (run, question, done, pause) => {
  answer(verifyConsumeRollback, () => null)
  answer(verifyConsumeDelete, () => null)
  const page = await open('pages/singStore-home/change-account')
  const requests = () => [...sent(verifyConsumeRollback), ...sent(verifyConsumeDelete)].length
  const declined = run()
  await page.settle()
  expect(page.has(question)).toBe(true)
  await page.tap('取消')
  expect([await declined, requests()]).toEqual([false, 0])

  let isOver = false
  const agreed = run().then(isDone => {
    isOver = isDone
  })
  await page.settle()
  await page.tap('确定')
  expect([page.toast, requests(), isOver]).toEqual([done, 1, !pause])
  await page.wait(pause)
  await agreed
  expect(isOver).toBe(true)
})

test('refused, it goes on with nothing', async () => {
  fail(verifyConsumeRollback, { msg: '该消耗已回撤' })
  const page = await open('pages/singStore-home/change-account')
  const refused = rollBack('company', 'agree', gifted).catch(({ msg }) => msg)
  await page.settle()
  await page.tap('确定')
  expect([await refused, page.toast]).toEqual(['该消耗已回撤', ''])
  expect(sent(verifyConsumeRollback)).toEqual([['agree', { verifyId: '7' }]])
})
