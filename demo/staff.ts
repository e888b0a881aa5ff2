/*
 * Shows accounts as staff lists and answers the requests that pick people for orders. Staff are
 * computed from the accounts table on each read, while commission shares are kept apart by order
 * id. The operator list joins the two, and changeSaleRatio writes what that list later reads.
 */
import { changeSaleRatio, getOperatorList, listByEntity } from '@/common/net/generalApi'
import { getAllTechnician, orderDispatch } from '@/common/net/orderApi'
import type { CompanyUser } from '@/common/net/records/staff'
import { same } from '@/common/utils/same'
import type { Visits } from './kit'
import { answer, listed, refuse, sample } from './kit/server'
import { type Account, accounts } from './people'
import { staffCodes } from './permissions'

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

/**
 * A view without storage of its own: add and remove go straight to accounts. Rows are fresh
 * copies, so changing one doesn't change the account.
 */
export const staff = {
  get rows() {
    return accounts.rows.filter(({ type }) => !type.endsWith('Admin')).map(shown)
  },
  find: (id: unknown) => staff.rows.find(person => same(person.id, id)),
  add: ({ name: realName, mobilePhone = '', companyId, type }: Omit<CompanyUser, 'id'>) =>
    accounts.add({
      name: '',
      realName,
      mobilePhone,
      type: type!,
      companyId: Number(companyId),
      companyCode: `0,12,${companyId}`,
      permissions: staffCodes,
    }),
  remove: accounts.remove,
}

/**
 * Ids are compared as text, so 35 and '35' agree. An empty keyword matches everybody.
 */
const of = (companyId: unknown, keyword = '') =>
  staff.rows.filter(
    person => `${person.companyId}` === `${companyId}` && `${person.name} ${person.mobilePhone}`.includes(keyword),
  )

/** Who shares an order's commission: fractions of 1 by order and seller. An order that is new here is one between two. */
const shares = sample<Record<string, Record<string, number>>>(() => ({}))
const sharesOf = (orderId: unknown) => shares.value[`${orderId}`] ?? { 3002: 0.5, 3102: 0.5 }

answer(getOperatorList, query => {
  const types = [
    ...(query.isMentorAndTechnician ? ['technician', 'mentor'] : []),
    ...(query.isFindConsultant ? ['consultant', 'consultingAssistant', 'consultingDirector'] : []),
  ]
  // Both flags together widen the choice to all five types; with neither, nobody is left out by
  // type.
  const found = of(query.companyId, query.keyword).filter(({ type }) => !types.length || types.includes(type!))
  const split = sharesOf(query.orderId)
  // Ratios appear only when an order is named. For an order without saved shares 3002 gets 0.5,
  // and people outside the split get 0.
  return listed(query.orderId ? found.map(one => ({ ...one, ratio: split[one.id] ?? 0 })) : found, query)
})

answer(listByEntity, query =>
  listed(
    of(query.companyId, query.keyword).filter(({ type }) => !query.type || type === query.type),
    query,
  ),
)
answer(getAllTechnician, query => of(query.companyId).filter(({ type }) => type === 'technician'))

answer(changeSaleRatio, (orderId, sellers) => {
  // Replaces the order's whole split, so a seller missing from the new list falls to 0.
  shares.value[`${orderId}`] = Object.fromEntries(sellers.map(({ saleId, percent }) => [saleId, percent!]))
})
// Checks only that the technician exists; the order itself is not touched.
answer(orderDispatch, (_, technicianId) => (staff.find(technicianId) ? null : refuse('技师不存在')))

const order = 88010
const sellers = [
  { id: 3102, name: '陈思雨', divide: 60 },
  { id: 3201, name: '苏婉清', divide: 40 },
]

export const visits: Visits = {
  'pages/order_store/chooseTechnician/chooseTechnician': { query: { id: 3002 } },
  'pages/selectSalesperson/selectSalesperson': { query: { selectList: sellers, storeId: 34 } },
  'pages/storeSelectSalesperson/storeSelectSalesperson': { query: { id: order } },
}
