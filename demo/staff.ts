import { changeSaleRatio, getOperatorList, listByEntity } from '@/common/net/generalApi'
import { getAllTechnician, orderDispatch } from '@/common/net/orderApi'
import type { CompanyUser } from '@/common/net/records/staff'
import type { Visits } from './kit'
import { answer, listed, refuse, sample, table } from './kit/server'
import p1 from './pictures/p1.svg?inline'
import p2 from './pictures/p2.svg?inline'
import p3 from './pictures/p3.svg?inline'

/** Who works in the stores, with or without an account to sign in with. */

const store: [id: number, type: string, name: string, phone: string, avatar?: string][] = [
  [3002, 'technician', '周敏', '13800138000', p2],
  [3102, 'technician', '陈思雨', '13588210947', p1],
  [3103, 'technician', '王璐', '13777805512'],
  [3104, 'technician', '阿依古丽·买买提江', '13957100218', p3],
  [3105, 'technician', '刘洋', ''],
  [3106, 'technician', '徐静怡', '15067133820', p1],
  [3107, 'technician', '沈嘉禾', '13606529918'],
  [3108, 'technician', '蒋文文', '15858164407'],
  [3109, 'technician', '方婷', '13732201186', p2],
  [3110, 'technician', '韩雪', '13819145563'],
  [3201, 'mentor', '苏婉清', '13958036612', p3],
  [3202, 'mentor', '唐颖', '13516705538'],
  [3301, 'consultant', '叶知秋', '13867441209', p1],
  [3302, 'consultant', '顾盼', '15257191126'],
  [3303, 'consultingDirector', '宋雅雯', '13605718890', p2],
]

export const staff = table<CompanyUser>(() => [
  ...store.map(([id, type, name, mobilePhone, avatar]) => ({
    id,
    type,
    name,
    mobilePhone,
    avatar,
    companyId: 34,
    status: 'valid',
  })),
  { id: 3307, type: 'technician', name: '白薇', mobilePhone: '13805710035', companyId: 35, status: 'valid' },
  { id: 3308, type: 'mentor', name: '罗一鸣', mobilePhone: '13805710036', companyId: 35, status: 'valid' },
  { id: 3401, type: 'technician', name: '冯晓', mobilePhone: '13900139021', companyId: 12, status: 'valid' },
  { id: 3402, type: 'mentor', name: '程曦', mobilePhone: '13900139022', companyId: 12, status: 'valid' },
])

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
  const found = of(query.companyId, query.keyword).filter(({ type }) => !types.length || types.includes(type!))
  const split = sharesOf(query.orderId)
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
  shares.value[`${orderId}`] = Object.fromEntries(sellers.map(({ saleId, percent }) => [saleId, percent!]))
})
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
