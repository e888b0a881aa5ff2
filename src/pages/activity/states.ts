/** What is done with a promotion: the state that it gets by it, and what is said then. */
export interface Step {
  name: string
  to: number
  done: string
  look?: 'main'
}

const publish: Step = { name: '发布', to: 1, done: '已发布', look: 'main' }
const revoke: Step = { name: '撤销', to: 5, done: '已撤销' }

const states: Record<string, { name: string; look?: 'wait' | 'live' | 'bad'; steps: Step[] }> = {
  0: { name: '未上线', steps: [publish, revoke] },
  1: {
    name: '待审核',
    look: 'wait',
    steps: [{ name: '通过', to: 2, done: '已通过', look: 'main' }, { name: '不通过', to: 3, done: '已拒绝' }, revoke],
  },
  2: { name: '上线中', look: 'live', steps: [{ name: '结束', to: 4, done: '已结束' }, revoke] },
  3: { name: '未通过', look: 'bad', steps: [revoke] },
  4: { name: '已结束', steps: [] },
  5: { name: '撤销', steps: [publish] },
}

export const stateOf = ({ status }: { status?: number | string }) => states[`${status}`] ?? { name: '', steps: [] }
