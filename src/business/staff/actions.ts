import { type PermissionCode, validPermissions } from '@/common/handler/permissions'
import { getUserInfo } from '@/common/handler/userDataHandler'
import {
  delUser,
  getStaffDetail,
  lockedSysUser,
  resetPassword,
  updateJobStatus,
  validSysUser,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { CompanyUser, StaffDetail } from '@/common/net/records/staff'
import { defaultPassword } from '@/common/net/settings'
import { same } from '@/common/utils/same'
import { send, useSubmit } from '@/components/forms/useSubmit'
import { ask, openPage, toast } from '@/shell'

/** What is done with an account, from the staff list and from its own page. */

type Person = Pick<CompanyUser, 'jobStatus' | 'status'> & { id: Id }
export type StaffAction = 'lock' | 'password' | 'job' | 'delete'

export const isLocked = ({ status }: Pick<Person, 'status'>) => status === 'locked'
export const isEmployed = ({ jobStatus }: Pick<Person, 'jobStatus'>) => same(jobStatus, 0)
export const isOwn = (id: Id) => same(id, (getUserInfo() || undefined)?.id)
/** Lists say `type`, details `userType`. */
export const typeOf = ({ type, userType }: Pick<CompanyUser, 'type' | 'userType'>) => type || userType || ''

interface Action {
  code: PermissionCode
  /** Nobody does it to their own account. */
  others?: true
  text: (person: Omit<Person, 'id'>) => string
  question: (text: string) => string
  done: (text: string) => string
  run: (person: Person) => Promise<unknown>
}

const nextJob = (person: Omit<Person, 'id'>) => (isEmployed(person) ? '离职' : '在职')

const usual = { question: (text: string) => `是否确定${text}`, done: (text: string) => `${text}成功` }

export const staffActions: Record<StaffAction, Action> = {
  lock: {
    ...usual,
    code: 'singStoreStaffonLock',
    others: true,
    text: person => (isLocked(person) ? '解锁' : '锁定'),
    run: person => send(isLocked(person) ? validSysUser : lockedSysUser, person.id),
  },
  password: {
    ...usual,
    code: 'singStoreStaffResetPwd',
    text: () => '重置密码',
    run: ({ id }) => send(resetPassword, { id, password: defaultPassword }),
  },
  job: {
    code: 'singStoreStaffonJob',
    text: person => `设为${nextJob(person)}`,
    question: text => text.replace('设为', '是否确定修改为'),
    done: () => '设置成功',
    run: person => send(updateJobStatus, { id: person.id, jobStatus: isEmployed(person) ? 1 : 0 }),
  },
  delete: {
    ...usual,
    code: 'singStoreStaffDel',
    others: true,
    text: () => '删除',
    run: ({ id }) => send(delUser, id),
  },
}

export function mayDo(action: StaffAction, id: Id) {
  const { code, others } = staffActions[action]
  return validPermissions(code) && !(others && isOwn(id))
}

/** Behind 更多; empty: there is no menu. */
export const menuFor = (id: Id) => (['password', 'job', 'delete'] as const).filter(action => mayDo(action, id))

/** Asks, sends and says that it is done; what follows is up to the page. */
export function useStaffActions<Row extends Person>(then: (action: StaffAction, person: Row) => unknown) {
  return useSubmit(async (action: StaffAction, person: Row) => {
    const { text, question, done, run } = staffActions[action]
    const words = text(person)
    if (!(await ask({ title: '提示', content: question(words) }))) return
    await run(person)
    toast({ text: done(words), mask: true, duration: 1000 })
    await then(action, person)
  }).submit
}

/** By the names of lists, and only what it tells. */
function toldBy(detail: StaffDetail) {
  const { userType, phone, ...told } = detail
  const all = { ...told, type: typeOf(detail) || null, mobilePhone: told.mobilePhone || phone }
  return Object.fromEntries(Object.entries(all).filter(([, value]) => value != null)) as StaffDetail
}

/** Opens an account's form with what the server knows of it by now. What details leave out is known from its row. */
export const useStaffEditing = () =>
  useSubmit(async (id: Id, row?: CompanyUser) => {
    const reply = await getStaffDetail(id)
    if (!reply.data) throw reply
    await openPage('pages/staffManage/add-staff', { data: { ...row, ...toldBy(reply.data), id } })
  }).submit
