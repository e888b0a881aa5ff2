import { delRole } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { Role } from '@/common/net/records/role'
import { send, useSubmit } from '@/components/forms/useSubmit'
import { ask, pause, toast } from '@/shell'

export const isBuiltIn = ({ code }: Role) => code === 'admininstrator'
/** The first two characters of the name, also where one takes two places. */
export const markOf = ({ name }: Role) => [...(name ?? '')].slice(0, 2).join('')

export const scopes = [
  { code: 4, name: '本人' },
  { code: 2, name: '本部门' },
  { code: 3, name: '本部门以及子部门' },
  { code: 1, name: '全部数据' },
]

/** Asks first; `after` follows once the user has read that it is done. */
export const useRoleDeletion = (after: () => unknown) =>
  useSubmit(async (id: Id) => {
    if (!(await ask({ title: '提示', content: '是否确定删除' }))) return
    await send(delRole, id)
    toast({ text: '删除成功', duration: 1000, mask: true })
    await pause(1000)
    void after()
  })
