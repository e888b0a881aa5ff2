import { expect, test } from 'vitest'
import { h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { answer, type Failure, fail, refuse, sent } from '#demo/kit/testing'
import { addFollow } from '@/common/net/generalApi'
import { examineAgree, verifyConsumeRollbackAgree, verifyConsumeRollbackRefuse } from '@/common/net/orderApi'
import { read, relaunch } from '@/shell'
import { send, useSubmit } from './useSubmit'

const SAME = '确定再次提交吗'
const ANOTHER = '若这次是另一笔，请继续'

/** A page that sends what is typed into it, for this clue. */
async function openForm(clueId = 1) {
  const text = ref('约了周五')
  const page = await openHolder({
    setup() {
      const { submit } = useSubmit(async (...contents: string[]) => {
        const bodies = (contents.length ? contents : [text.value]).map(followContent => ({ clueId, followContent }))
        await Promise.all(bodies.map(body => send(addFollow, body as never)))
      })
      return () => [
        h('button', { onClick: () => submit() }, '保存'),
        h('button', { onClick: () => submit('一', '二') }, '都保存'),
      ]
    },
  })
  return { page, text }
}

test.each<[how: string, Failure | (() => never), asks: boolean]>([
  ['got no answer', 'silent', true],
  ['got an empty one', 'empty', true],
  ['got a page of a gateway', 'html', true],
  ['was refused', { msg: '系统繁忙' }, false],
  ['was refused without a reason', () => refuse('', 1), false],
])('after a try that %s, the next one asks: %o', async (_, how, asks) => {
  answer(addFollow, typeof how === 'function' ? how : () => 1 as never)
  fail(addFollow, typeof how === 'function' ? null : how)
  const { page } = await openForm()
  await page.tap('保存')
  fail(addFollow, null)
  answer(addFollow, () => 1 as never)
  // also where the app has begun anew meanwhile
  await relaunch('pages/opener')
  const again = await openForm()
  await again.page.tap('保存')
  expect([page.has(SAME), sent(addFollow).length]).toEqual([asks, asks ? 1 : 2])
  if (asks) await page.tap('继续')
  await page.tap('保存')
  expect([page.has(SAME), sent(addFollow).length]).toEqual([false, 3])
})

test('another of its kind is told of it once; the same asks as long as nobody knows', async () => {
  fail(addFollow, 'silent')
  const { page, text } = await openForm()
  await page.tap('保存')
  fail(addFollow, null)
  text.value = '打了电话'
  await page.tap('保存')
  expect(page.has(ANOTHER)).toBe(true)
  await page.tap('继续')
  text.value = '发了短信'
  await page.tap('保存')
  expect([page.has('继续'), sent(addFollow).length]).toEqual([false, 3])
  text.value = '约了周五'
  await page.tap('保存')
  expect(page.has(SAME)).toBe(true)
  await page.tap('取消')
  expect(sent(addFollow)).toHaveLength(3)
})

test('what is sent side by side raises no doubts, and another order has its own', async () => {
  fail(addFollow, { delay: 100 })
  const { page } = await openForm()
  await page.tap('都保存')
  await page.wait(100)
  expect([page.has('继续'), sent(addFollow).length]).toEqual([false, 2])
  fail(examineAgree, 'silent')
  await send(examineAgree, 7).catch(() => {})
  fail(examineAgree, null)
  void send(examineAgree, 8).catch(() => {})
  await page.settle()
  expect([page.has('继续'), sent(examineAgree).length]).toEqual([false, 2])
})

test('nothing that was sent can be read in the phone’s store', async () => {
  fail(addFollow, 'silent')
  const { page } = await openForm()
  await page.tap('保存')
  expect(JSON.stringify(read('unanswered'))).toMatch(/follow/)
  expect(JSON.stringify(localStorage)).not.toContain('约了周五')
})

test('what was decided and had no answer asks before it is decided in another way', async () => {
  const { page } = await openForm()
  fail(verifyConsumeRollbackAgree, 'silent')
  await send(verifyConsumeRollbackAgree, { verifyId: 7 }).catch(() => {})
  for (const verifyId of [8, 7]) {
    void send(verifyConsumeRollbackRefuse, { verifyId }).catch(() => {})
    await page.settle()
  }
  expect([page.has(SAME), sent(verifyConsumeRollbackRefuse)]).toEqual([true, [[{ verifyId: '8' }]]])
})
