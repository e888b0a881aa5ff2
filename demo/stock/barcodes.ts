/*
 * Keeps factories, batches and barcodes in three tables, each built from the one before, and
 * answers the requests to list and change them. A batch copies its factory's name and a barcode
 * copies its batch's code and name. A barcode's state is kept twice, as its current status and as
 * its way, the list of steps with the newest first. advance() moves a barcode on and changes both
 * together, so other code should go through it.
 */
import {
  addBatch,
  addFactory,
  deleteFactory,
  getAllBatch,
  getBarcodeList,
  getBarcodeStatusChanged,
  getBatchList,
  getFactoryList,
  updateBarcode,
  updateFactory,
} from '@/common/net/generalApi'
import type { Barcode, BarcodeChange, Batch, Factory } from '@/common/net/records/stock'
import { $day, now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, newId, paged, refuse, table } from '../kit/server'
import { consumables } from './consumables'

/** Factories, the batches of barcodes made for them, and the way of each barcode. */

export const factories = table<Factory & { id: number }>(() => [
  {
    id: 81,
    factoryName: '杭州清禾生物',
    code: 'QH',
    contact: '沈工',
    contactInformation: '0571-86500012',
    addr: '余杭区良睦路 1399 号',
  },
  {
    id: 82,
    factoryName: '广州润颜日化用品有限公司（白云区第二生产基地）',
    code: 'RY',
    contact: '',
    contactInformation: '',
    addr: '广州市白云区石井街道石沙路 319 号润颜工业园 B 栋',
  },
  { id: 83, factoryName: '云岭草本', code: 'YL', contact: '和姐', contactInformation: 'wx: yunling', addr: '' },
])
/**
 * Shared by what needs a factory that exists: updating one and adding a batch.
 */
export const factoryOf = (id: unknown) => factories.find(id) ?? refuse('工厂不存在')
answer(getFactoryList, () => factories.rows)
// void keeps the new row out of the answer, here and in the update below.
answer(addFactory, body => void factories.add(body))
// The id is taken off the body, so an update can't give the factory another one.
answer(updateFactory, ({ id, ...body }) => void Object.assign(factoryOf(id), body))
answer(deleteFactory, ({ id }) => factories.remove(id))

export const batches = table<Batch & { id: number; factoryId: number }>(() =>
  Array.from({ length: 12 }, (_, at) => {
    // The three factories take turns, so each has four batches.
    const { id: factoryId, factoryName, code } = factories.rows[at % 3]!
    return {
      id: 1101 + at,
      factoryId,
      factoryName,
      batchCode: `${20261212 - at}`,
      batchPrefix: at === 2 ? 'YL/2#' : code,
      createTime: $day()
        .subtract(at * 4 + 1, 'day')
        .format('YYYY-MM-DD 09:30:00'),
    }
  }),
)

interface Row extends Barcode {
  id: number
  /** Newest first. */
  way: BarcodeChange[]
}
/**
 * The number in the batch starts at 1 and is filled up to three digits: the first barcode of the
 * first batch is QH20261212001.
 */
const coded = ({ batchCode, batchPrefix, factoryName }: Batch, at: number) => ({
  barcode: `${batchPrefix}${batchCode}${`${at + 1}`.padStart(3, '0')}`,
  status: '0',
  factoryName,
  consumablesName: '',
  batchNo: batchCode,
})
/** What each has been through, by how far it has come; 1 came in, 2 went out. */
const ways = ['0', '031', '03124', '05', '0312']
export const barcodes = table<Row>(() =>
  batches.rows.flatMap((batch, place) =>
    Array.from({ length: 12 }, (_, at) => {
      // Each character is one step. Steps 1 and 2 are movements and don't become the status, so
      // '03124' ends as 4 while '031' and '0312' both stand at 3.
      const way = [...ways[at % 5]!]
      const status = way.findLast(code => code !== '1' && code !== '2')!
      // Ids go on from batch to batch: twelve from 1200, the next twelve from 1212. A barcode has
      // a consumable once its way includes 3, the one at the batch's place in the list. Steps are
      // two hours apart, and reverse() puts the newest first.
      return {
        ...coded(batch, at),
        id: 1200 + place * 12 + at,
        status,
        consumablesName: way.includes('3') ? consumables.rows[place]!.name : '',
        way: way
          .map((status, step) => ({
            status,
            createTime: $day(batch.createTime)
              .add(step * 2, 'hour')
              .format('YYYY-MM-DD HH:mm:ss'),
          }))
          .reverse(),
      }
    }),
  ),
)

/** Takes a barcode on its way: 1 into the company's stock, 2 out of it. What is scanned in belongs to its consumable. */
export function advance(barcode: string, status: string, consumablesName?: string) {
  const row = barcodes.rows.find(one => one.barcode === barcode)
  // An unknown barcode is passed over without a word.
  if (!row) return
  // Must read the status before it is changed below. A new barcode that comes with a consumable is
  // first assigned, step 3: with status '1' its way becomes 1, 3, 0 and its status 3.
  const steps = row.status === '0' && consumablesName ? ['3', status] : [status]
  // Put in front one by one, so the last step ends up first.
  for (const step of steps) row.way.unshift({ status: step, createTime: now() })
  // A movement alone leaves the status as it was: a barcode at 3 that goes out with '2' stays at
  // 3.
  row.status = steps.findLast(code => code !== '1' && code !== '2') ?? row.status
  row.consumablesName = consumablesName ?? row.consumablesName
}

// One key word is looked for in code, prefix and factory name together; without one all batches
// are listed.
answer(getBatchList, ({ ...query }) => {
  const { keywords = '' } = query as { keywords?: string }
  return paged(
    batches.rows.filter(row => `${row.batchCode} ${row.batchPrefix} ${row.factoryName}`.includes(keywords)),
    query,
  )
})
answer(getAllBatch, ({ factoryId }) => batches.rows.filter(row => !factoryId || same(row.factoryId, factoryId)))
answer(addBatch, ({ factoryId, batchPrefix, count }) => {
  const { id, factoryName } = factoryOf(factoryId)
  // An empty count, zero and text that isn't a number all end here.
  if (!Number(count)) refuse('批次数量无效')
  // One above the highest code there is, so the first batch added gets 20261213.
  const batchCode = `${Math.max(...batches.rows.map(row => Number(row.batchCode))) + 1}`
  // made before the batch is there: the first ones are of the batches that stand
  const { rows } = barcodes
  const batch = batches.add({ factoryId: id, factoryName, batchPrefix, batchCode, createTime: now() })
  // A list to copy from: each barcode needs its own, since advance() adds to it in place, and a
  // shared one would record a scan for the whole batch.
  const way = [{ status: '0', createTime: now() }]
  // New barcodes go in front of the older ones. At most 999 are made, which keeps the number at
  // three digits.
  rows.unshift(
    ...Array.from({ length: Math.min(Number(count), 999) }, (_, at) => ({
      ...coded(batch, at),
      id: newId(),
      way: [...way],
    })),
  )
})

// A status of '1' or '2' finds nothing, since movements are kept in the way alone. The way is left
// out of the rows; it has a request of its own.
answer(getBarcodeList, ({ status, keyword, ...query }) =>
  paged(
    barcodes.rows
      .filter(
        row => row.status === status && `${row.factoryName} ${row.consumablesName} ${row.batchNo}`.includes(keyword),
      )
      .map(({ way, ...row }) => row),
    query,
  ),
)
// Goes through advance() so that the step is recorded too, and names no consumable, so exactly one
// step is added.
answer(updateBarcode, ({ id, status }) => advance((barcodes.find(id) ?? refuse('条码不存在')).barcode, status))
answer(getBarcodeStatusChanged, barcode => barcodes.rows.find(one => one.barcode === barcode)?.way ?? [])

/**
 * The third barcode has the longest way, '03124', so the tracking page has five steps to show.
 */
const { barcode } = barcodes.rows[2]!
export const visits: Visits = {
  'pages/stockManage/factoryManage/factoryManage': { as: 'companyAdmin' },
  'pages/stockManage/factoryManage/AddFactory/AddFactory': { as: 'companyAdmin', query: { item: factories.rows[0]! } },
  'pages/stockManage/batchManage/batchManage': { as: 'companyAdmin' },
  'pages/stockManage/batchManage/AddBatch/AddBatch': { as: 'companyAdmin' },
  'pages/consumables/consumablesBatch/consumablesBatch': { as: 'companyAdmin' },
  'pages/consumables/consumablesBatch/addBatch': { as: 'companyAdmin' },
  'pages/consumables/consumables': { as: 'companyAdmin' },
  'pages/stockManage/barcodeManage/barcodeManage': { as: 'companyAdmin', taps: ['已分配'] },
  'pages/stockManage/barcodeManage/barcodeTracking/barcodeTracking': { as: 'companyAdmin', query: { barcode } },
}
