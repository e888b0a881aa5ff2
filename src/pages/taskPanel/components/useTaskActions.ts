import { deleteTask, putTaskPriority, putTaskStatus } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { Task } from '@/common/net/records/task'
import { send, useSubmit } from '@/components/forms/useSubmit'
import { ask, pause, toast } from '@/shell'

/** Where tasks are shown, and what differs there. */
export interface TaskPlace {
  /** Has the number of subtasks and a way to the details. */
  whole?: boolean
  /** A change is told. */
  says?: boolean
  /** How the server's remark on another state is told; then nothing is loaded anew. */
  remark?: 'question' | 'toast'
}

export const places = {
  board: { whole: true, says: true, remark: 'question' },
  priorityList: { whole: true, says: true, remark: 'toast' },
  plainList: { whole: true },
  groupedSubtasks: { says: true },
  plainSubtasks: {},
} satisfies Record<string, TaskPlace>

const changes = { state: putTaskStatus, priority: putTaskPriority }
export type Change = keyof typeof changes

/** What can be done with a task wherever it is shown. `done`: it has to be loaded anew; without a change it is gone. */
export function useTaskActions(task: () => Task, place: () => TaskPlace, done: (change?: Change) => void) {
  const { submit: change } = useSubmit(async (what: Change, to: Id) => {
    const { says, remark } = place()
    const { msg } = await send(changes[what], task().id, to)
    if (what === 'state' && msg && remark) {
      if (remark === 'toast') toast({ text: msg, icon: 'error' })
      else await ask({ title: '提示', content: msg, showCancel: false })
      return
    }
    if (says) toast({ text: '更改成功', icon: 'success' })
    done(what)
  })

  const { submit: remove } = useSubmit(async () => {
    if (!(await ask({ title: '温馨提示', content: '确定删除该项吗？' }))) return
    await send(deleteTask, task().id)
    toast('删除成功')
    await pause(1000)
    done()
  })
  return { change, remove }
}
