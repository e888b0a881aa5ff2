import {
  getConsumableouItList,
  getConsumableStock,
  outputAndInputRecordAgree,
  outputAndInputRefuse,
  saveConsumable,
} from '@/common/net/generalApi'
import type { OutputAndInputRecord, RequestBody, RequestKind } from '@/common/net/records/stock'
import { now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, bare, paged, refuse, table } from '../kit/server'
import { accounts, me } from '../staff/people'
import { ago } from '../store/openingHours'
import { COMPANY } from '../store/stores'
import { consumableOf, consumables } from './consumables'
import { move, stockOf } from './stock'

/** What staff asked for out of their store's stock, and what they have put into it. */

interface Row extends OutputAndInputRecord {
  id: number
  type: RequestKind
  userId: number
  companyId: number
  asked: { consumableId: number; count: number }[]
}

function written(type: RequestKind, userId: number, asked: Row['asked']) {
  const { realName: userName, companyId } = accounts.find(userId)!
  const recordInfos = asked.map(({ consumableId, count }) => {
    const { name: consumablesName, url } = consumableOf(consumableId)
    return { consumablesName, url: url || null, count }
  })
  return { type, userId, userName, companyId, asked, recordInfos }
}

/** 周敏, 陈思雨 and, in another store, 白薇. */
const staff = [3002, 3102, 3307]
const whole = ['周末店庆活动备用，客人预约已满，请尽快安排。', '', '补货']
export const requests = table<Row>(() =>
  Array.from({ length: 19 }, (_, at): Row => {
    const first = { consumableId: consumables.rows[(at * 5 + 2) % 23]!.id, count: at + 1 }
    const more = [55, 61].map((consumableId, nth) => ({ consumableId, count: 2 + nth }))
    const status = ['0', '0', '1', '2'][at % 4]!
    return {
      ...written(at < 14 ? '0' : '1', staff[at % 3]!, at % 4 ? [first] : [first, ...more.slice(at % 2)]),
      id: 981 + at,
      status,
      createTime: ago(at * 5 + 1),
      remark: whole[at % 3]!,
      rejectReason: at === 3 ? '本月已经领过两次，库存要留给周末的预约。' : '',
    }
  }),
)

answer(getConsumableouItList, ({ type, status, userId, consumableId, consumableName, ...query }) => {
  const { companyId } = me()
  const asked = requests.rows.filter(
    row =>
      row.type === type &&
      (companyId === COMPANY.id || same(row.companyId, companyId)) &&
      (!status || row.status === status) &&
      (!userId || same(row.userId, userId)) &&
      (!consumableId || row.asked.some(one => same(one.consumableId, consumableId))) &&
      row.recordInfos.some(({ consumablesName }) => consumablesName?.includes(consumableName)),
  )
  return bare(paged(asked, query))
})

const inStock = (companyId: number, consumableId: number) =>
  stockOf(companyId).find(({ id }) => same(id, consumableId))?.remainStock ?? 0
function waiting(id: unknown) {
  const request = requests.find(id) ?? refuse('申请不存在')
  return request.status === '0' ? request : refuse('该申请已被处理')
}
answer(outputAndInputRecordAgree, ({ id }) => {
  const request = waiting(id)
  const { companyId, asked } = request
  if (asked.some(({ consumableId, count }) => count > inStock(companyId, consumableId))) refuse('库存不足')
  request.status = '1'
  for (const { consumableId, count } of asked) move({ companyId, consumableId, out: count })
})
answer(outputAndInputRefuse, ({ id, remark }) => {
  Object.assign(waiting(id), { status: '2', rejectReason: remark })
})

answer(getConsumableStock, ({ keyword, companyId, ...query }) => {
  const all = stockOf(companyId).filter(({ name }) => name.includes(keyword))
  const rows = all.map(({ id, name, url, unit, remainStock }) => ({
    id,
    name,
    url: url || null,
    unit,
    stock: remainStock,
  }))
  // whoever doesn't ask for a page gets all
  return 'pageNum' in query ? paged(rows, query) : { records: rows, total: rows.length }
})
answer(saveConsumable, ({ recordType, remark, consumableOutputRecordInfos }: RequestBody) => {
  const asked = consumableOutputRecordInfos.map(one => ({ consumableId: Number(one.consumablesId), count: one.count }))
  const isIn = recordType === '1'
  const request = written(recordType, me().id, asked)
  requests.add({ ...request, status: isIn ? '1' : '0', remark, createTime: now() })
  if (isIn) for (const { consumableId, count } of asked) move({ companyId: request.companyId, consumableId, in: count })
})

const as = 'companyAdmin'
export const visits: Visits = {
  'pages/storeStockMange/storeStockMange': {},
  'pages/storeStockMange/storeConsumablesApply': { as },
  'pages/storeStockMange/storeConsumablesInput': { as },
  'pages/storeStockMange/storeConsumablesSelect': { query: { recordType: '0' }, taps: ['增加'] },
  'pages/storeStockMange/storeConsumablesRecordeDetail': { as, query: { recordType: '0', data: requests.rows[0]! } },
}
