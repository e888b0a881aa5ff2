/*
 * Answers the requests that list, add, edit, lock and delete people, and the ones that share an
 * order's commission among its sellers. Lists show an account in the short form made by shown,
 * while the staff pages get the longer one from inFull. Changes look an account up through
 * accountOf, which refuses an unknown or deleted id. Deleting only sets a flag, so whoever reads
 * accounts directly has to filter it out. How far a signed-in user sees is decided by companyCode,
 * a path of ids compared from its start.
 */
import { flterType } from '@/business/staff/userTypes'
import {
  addTechnicianInfo,
  addUser,
  changeSaleRatio,
  delUser,
  getAllCompany,
  getAllTechGrade,
  getCompanyUserTypeList,
  getOperatorList,
  getStaffDetail,
  getStaffStatistics,
  listByEntity,
  lockedSysUser,
  resetPassword,
  updateJobStatus,
  updateTechnicianInfo,
  validSysUser,
} from '@/common/net/generalApi'
import { getAllTechnician } from '@/common/net/orderApi'
import type { CompanyUser, StaffDetail, StaffProfile } from '@/common/net/records/staff'
import { initialPassword } from '@/common/net/settings'
import { sum, times } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, listed, refuse } from '../kit/server'
import { sellers as usualSellers } from '../order/orderSeeds'
import { orders } from '../order/orders'
import { COMPANY, companyOf, stores } from '../store/stores'
import { type Account, accounts, me } from './people'
import { ADMINISTRATOR, rolesOf } from './roles'

/** The people of a company as lists show them. */

const shown = ({ id, type, realName: name, mobilePhone, avatar, companyId }: Account): CompanyUser => ({
  id,
  type,
  name,
  mobilePhone,
  avatar,
  companyId,
  status: 'valid',
})

export const staff = {
  // Worked out anew at each reading and made of copies: writing to a row changes no account.
  // Deleted people and admins are left out.
  get rows() {
    return accounts.rows.filter(({ type, isDeleted }) => !isDeleted && !type.endsWith('Admin')).map(shown)
  },
  find: (id: unknown) => staff.rows.find(person => same(person.id, id)),
  // The name that lists show is the real name, so it is stored as realName and the account's own
  // name stays blank.
  add: ({ name: realName, mobilePhone = '', companyId, type }: Omit<CompanyUser, 'id'>) =>
    accounts.add({
      name: '',
      realName,
      mobilePhone,
      type: type!,
      companyId: Number(companyId),
      companyCode: `0,12,${companyId}`,
      roleIds: `${ADMINISTRATOR}`,
    }),
  remove: accounts.remove,
}

export const grades = ['初级美容师', '高级美容师', '首席美容师'].map((gradeName, at) => ({ id: at + 1, gradeName }))
export const gradeOf = ({ gradeId }: Account) => grades.find(({ id }) => same(id, gradeId))?.gradeName
/**
 * A deleted account is refused just like one that never existed, which keeps every answer that
 * goes through here from reviving it.
 */
export const accountOf = (id: unknown) => {
  const account = accounts.find(id)
  return account && !account.isDeleted ? account : refuse('账号不存在')
}

/** Everybody whom the signed-in user may look after, with all that the form asks. */
const inFull = (account: Account): CompanyUser => ({
  ...shown(account),
  realName: account.realName,
  sex: account.sex,
  birthday: account.birthday ?? '',
  email: account.email ?? '',
  companyVo: { name: companyOf(account.companyId)?.name ?? '' },
  userType: account.type,
  userTypeName: flterType(account.type),
  roleIds: account.roleIds ?? '',
  roleNames: rolesOf(account.roleIds)
    .map(({ name }) => name)
    .join(','),
  jobStatus: account.jobStatus ?? 0,
  status: account.isLocked ? 'locked' : 'valid',
  loginTime: account.loginTime,
  gradeId: account.gradeId,
})

/**
 * Takes in the company itself and all under it. The added commas compare whole ids: 0,12 covers
 * 0,12,34, while 0,12,3 does not.
 */
export const below = (companyCode: string) =>
  accounts.rows.filter(one => !one.isDeleted && `${one.companyCode},`.startsWith(`${companyCode},`))
const colleagues = (keyword = '') =>
  below(me().companyCode).filter(({ realName, mobilePhone }) => `${realName} ${mobilePhone}`.includes(keyword))

/** In one company. */
const of = (companyId: unknown, keyword = '') =>
  staff.rows.filter(
    person => `${person.companyId}` === `${companyId}` && `${person.name} ${person.mobilePhone}`.includes(keyword),
  )

/**
 * An order without sellers of its own, or an unknown one, falls back to the usual sellers.
 */
const sellersOf = (orderId: unknown) => orders.find(orderId)?.sellers ?? usualSellers
/** Who shares an order's commission: fractions of 1 by seller. */
export const sharesOf = (orderId: unknown): Record<string, number> =>
  Object.fromEntries(sellersOf(orderId).map(({ saleId, percent = 0 }) => [saleId, percent]))

answer(getOperatorList, query => {
  // The two flags add up: with both set, five types are let through. With neither, the list stays
  // empty and is not used as a filter.
  const types = [
    ...(query.isMentorAndTechnician ? ['technician', 'mentor'] : []),
    ...(query.isFindConsultant ? ['consultant', 'consultingAssistant', 'consultingDirector'] : []),
  ]
  // A named company gives its staff without admins; otherwise everybody below the signed-in user's
  // company is searched, admins included.
  const all = query.companyId ? of(query.companyId, query.keyword) : colleagues(query.keyword).map(shown)
  const found = all.filter(({ type }) => !types.length || types.includes(type!))
  const split = sharesOf(query.orderId)
  // A ratio is added only when an order is named. People who sell nothing in it get 0.
  return listed(query.orderId ? found.map(one => ({ ...one, ratio: split[one.id] ?? 0 })) : found, query)
})

answer(listByEntity, query => {
  // the staff pages name no company
  if (!query.companyId) {
    // Sent as a string, so '0' is truthy and filters for 0, while an empty one lets everybody
    // through. Accounts without a jobStatus count as 0.
    const { jobStatus = '' } = query as { jobStatus?: string }
    const found = colleagues(query.keyword).filter(
      one => (!jobStatus || same(one.jobStatus ?? 0, jobStatus)) && (!query.type || one.type === query.type),
    )
    return listed(found.map(inFull), query)
  }
  return listed(
    of(query.companyId, query.keyword).filter(({ type }) => !query.type || type === query.type),
    query,
  )
})
answer(getStaffStatistics, ({ keyword }) => {
  const found = colleagues(keyword)
  // Only a stored 1 counts as off the job. Of 10 people with one such, 9 are on it, those without
  // a jobStatus among them.
  const downJobUserNum = found.filter(({ jobStatus }) => jobStatus === 1).length
  return { total: found.length, onJobUserNum: found.length - downJobUserNum, downJobUserNum }
})

/**
 * Compares whole ids after the split, so 12 in the list does not bring in service 1. The result
 * follows the order of services, not that of the ids.
 */
export const skillsOf = (ids = '') =>
  services.rows
    .filter(({ goodsId }) => ids.split(',').includes(`${goodsId}`))
    .map(({ goodsId: id, goodsName, typeName }) => ({ id, goodsName, typeName }))

function detailOf(account: Account): StaffDetail {
  // The detail page reads the number as phone and gets no type. Its name is the account's own,
  // where inFull gives the real name.
  const { type, mobilePhone, ...full } = inFull(account)
  return {
    ...full,
    name: account.name,
    phone: mobilePhone,
    gradeName: gradeOf(account),
    skill: skillsOf(account.skillIds),
    score: account.score ?? 0,
    remark: account.remark,
  }
}
answer(getStaffDetail, id => detailOf(accountOf(id)))

/** Of an account one's own page knows a part only: what isn't sent stays. */
function save({ id, name, realName, companyId, accountStatus, status, jobStatus, type, ...profile }: StaffProfile) {
  // No id means a new account. An id that is unknown or deleted is refused before anything is
  // written.
  const account = id === undefined ? undefined : accountOf(id)
  // What every save writes. The company's code is copied from somebody who already belongs to it,
  // and built from the id if nobody does. jobStatus and type are spread in only when sent, so
  // leaving them out keeps the old values.
  const known = {
    ...profile,
    companyId: Number(companyId),
    companyCode: same(companyId, COMPANY.id)
      ? '0,12'
      : (below('0').find(one => same(one.companyId, companyId))?.companyCode ?? `0,12,${companyId}`),
    ...(jobStatus !== undefined && { jobStatus: same(jobStatus, 1) ? (1 as const) : (0 as const) }),
    ...(type && { type }),
  }
  // New accounts start with the initial password; saving an existing one doesn't touch its
  // password.
  if (!account) accounts.add({ ...known, type: type!, name, realName, password: initialPassword })
  else {
    // lists call people by their real names: neither of the two is a new one
    const names = [account.name, account.realName].includes(name) ? {} : { name, realName }
    // codes of one's own last until somebody gives other roles
    if (profile.roleIds && profile.roleIds !== account.roleIds) delete account.permissions
    // Has to come after the comparison of roles: once roleIds is overwritten, old and new would be
    // equal and the old permissions would stay.
    Object.assign(account, known, names)
  }
}
/** One's own page sends nothing but a new name. */
answer(addUser, profile => {
  // Looks for the key, not its value: with nickname present only the name is written, and save is
  // never reached.
  if (!('nickname' in profile)) return save(profile)
  accountOf(profile.id).name = `${profile.nickname}`
})
answer(addTechnicianInfo, save)
answer(updateTechnicianInfo, save)

/**
 * Guards locking and deleting, either of which would shut the signed-in user out.
 */
const notOneself = (id: unknown) => (same(id, me().id) ? refuse('不能操作自己的账号') : accountOf(id))
answer(lockedSysUser, id => {
  notOneself(id).isLocked = true
})
answer(validSysUser, id => {
  accountOf(id).isLocked = false
})
answer(delUser, id => {
  notOneself(id).isDeleted = true
})
answer(resetPassword, ({ id, password }) => {
  accountOf(id).password = password
})
answer(updateJobStatus, ({ id, jobStatus }) => {
  accountOf(id).jobStatus = jobStatus
})

// Without keywords every company that has a name is listed, the head company first.
answer(getAllCompany, ({ keywords = '' }) =>
  [COMPANY, ...stores.rows].flatMap(({ id, name }) => (name?.includes(keywords) ? { id, name } : [])),
)
answer(getAllTechGrade, () => grades)
answer(getCompanyUserTypeList, ({ notBeTypeList = [] }) =>
  [
    'companyAdmin',
    'storeAdmin',
    'technician',
    'staff',
    'mentor',
    'consultant',
    'consultingDirector',
    'consultingAssistant',
    'deputyManager',
    'finance',
    'operate',
    'supportStaff',
  ]
    .filter(code => !notBeTypeList.includes(code))
    .map(code => ({ code, name: flterType(code) })),
)
answer(getAllTechnician, ({ companyId }) =>
  (companyId ? of(companyId) : staff.rows).filter(({ type }) => type === 'technician'),
)

answer(changeSaleRatio, (orderId, sellers) => {
  // The total is added up from the present amounts before they are replaced, so changing the split
  // doesn't change the sum while the percents make 1: 100 at 0.6 and 0.4 gives 60 and 40.
  const commission = sum(sellersOf(orderId).map(({ amount }) => amount))
  const order = orders.find(orderId) ?? refuse('订单不存在')
  order.sellers = sellers.map(seller => ({ ...seller, amount: times(commission, seller.percent) }))
})

const order = 88010
export const sellers = [
  { id: 3104, name: '阿依古丽·买买提江', divide: 60 },
  { id: 3201, name: '苏婉清', divide: 40 },
]

/**
 * The first page's data is built while the module loads, so account 3002 has to exist by then.
 */
export const visits: Visits = {
  'pages/staffManage/add-staff': { query: { data: detailOf(accounts.find(3002)!) } },
  'pages/staffManage/staff': {},
  'pages/staffManage/staff-detail': { query: { propData: { id: 3002, userType: 'technician' } } },
  'pages/order_store/chooseTechnician/chooseTechnician': { query: { id: 3002 } },
  'pages/selectSalesperson/selectSalesperson': { query: { selectList: sellers, storeId: 34 } },
  'pages/storeSelectSalesperson/storeSelectSalesperson': { query: { id: order } },
}
