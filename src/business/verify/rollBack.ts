import { verifyConsumeDelete } from '@/common/net/generalApi'
import {
  verifyConsumeRollbackAgree,
  verifyConsumeRollbackApply,
  verifyConsumeRollbackRefuse,
} from '@/common/net/orderApi'
import type { VerifyConsume } from '@/common/net/records/verify'
import { listOf } from '@/common/utils/listOf'
import { send } from '@/components/forms/useSubmit'
import { ask, pause, toast } from '@/shell'

/** Taking a consumption back, and what each screen says to it. */

export const GIFTS_STAY = '已经发送给客户的奖励都不会回退'

const endpoints = {
  apply: verifyConsumeRollbackApply,
  agree: verifyConsumeRollbackAgree,
  refuse: verifyConsumeRollbackRefuse,
  delete: verifyConsumeDelete,
}
export type Step = keyof typeof endpoints

interface Words {
  question: string
  done: string
  /** How long that is shown, and how long the screen waits before it goes on. */
  shown?: number
  pause?: number
}

const ofStore: Record<Step, Words> = {
  apply: { question: '此操作将该消耗申请回撤，是否继续？', done: '申请回撤成功' },
  agree: { question: '此操作将同意该消耗回撤, 是否继续?', done: '同意回撤成功' },
  refuse: { question: '此操作将拒绝该消耗回撤, 是否继续?', done: '拒绝回撤成功' },
  delete: { question: '此操作将删除该消耗数据, 是否继续?', done: '删除消耗数据成功' },
}
const timed = (shown: number, pause: number) => ({
  apply: { ...ofStore.apply, shown, pause },
  agree: { ...ofStore.agree, shown, pause },
  refuse: { ...ofStore.refuse, shown, pause },
  delete: { ...ofStore.delete, shown: 1000, pause },
})

const screens = {
  list: timed(1000, 1000),
  detail: timed(1200, 1200),
  company: {
    apply: { question: '确定撤回该消耗？', done: '申请成功！' },
    agree: { question: '确定同意？', done: '回撤成功！' },
    refuse: { question: '确定拒绝？', done: '回撤拒绝成功！' },
  },
} satisfies Record<string, Partial<Record<Step, Words>>>

type Screen = keyof typeof screens

/**
 * Asks, sends and says that it is done, inside `useSubmit`. False after a no; else the screen loads again, or closes after
 * a `delete`.
 */
export async function rollBack<Of extends Screen>(
  screen: Of,
  step: keyof (typeof screens)[Of] & Step,
  { id: verifyId, rewards }: Pick<VerifyConsume, 'id' | 'rewards'>,
) {
  const words = (screens[screen] as Record<Step, Words>)[step]
  const warns = screen === 'list' && step === 'apply' && listOf(rewards).length > 0
  const content = warns ? words.question.replace('，', `，${GIFTS_STAY}，`) : words.question
  if (!(await ask({ title: '提示', content }))) return false
  await send(endpoints[step as Step], { verifyId })
  toast(words.done, words.shown)
  if (words.pause) await pause(words.pause)
  return true
}
