import {
  addInOutBarcode,
  addStockRecord,
  batchDeleteInOutBarcode,
  deleteInOutBarcode,
  getInOutBarcode,
  getStockDetail,
  getStockList,
  getStore,
  outStock,
} from '@/common/net/generalApi'
import type { InOutBarcode, StockRecord } from '@/common/net/records/stock'
import { $day, now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { COMPANY, stores } from '../store/stores'
import { advance, barcodes, batches, factoryOf } from './barcodes'
import { consumableOf, consumables } from './consumables'
import { move } from './stock'

/** The company's ledger: what was taken in, what was booked out to a store, and the barcodes scanned into each. */

const company = { companyId: COMPANY.id, companyCode: `0,${COMPANY.id}` }

type Record = StockRecord & { id: number; consumableId: number; factoryId: number }
export const records = table<Record>(() =>
  Array.from({ length: 14 }, (_, at) => {
    const { id: consumableId, name: consumablesName, url } = consumables.rows[at]!
    const { factoryId, factoryName, batchCode: batchNo } = batches.rows[at % 12]!
    return {
      id: 901 + at,
      status: at % 3 === 2 ? 1 : 0,
      consumableId,
      consumablesName,
      url,
      factoryId,
      factoryName,
      batchNo,
      stockCount: at === 3 ? null : 100 - at * 5,
      actualNumber: at * 4,
      ...company,
    }
  }),
)
const recordOf = (id: unknown) => records.find(id) ?? refuse('记录不存在')
const isAsked = (asked: unknown, held: unknown) => asked === '' || same(asked, held)

answer(getStockList, query =>
  paged(
    records.rows.filter(
      row =>
        row.consumablesName.includes(query.keyword) &&
        isAsked(query.status, row.status) &&
        isAsked(query.factoryId, row.factoryId) &&
        isAsked(query.batchNo, row.batchNo),
    ),
    query,
  ),
)
answer(getStockDetail, recordOf)
answer(addStockRecord, ({ consumableId, factoryId, batchNo, stockCount }) => {
  const { id, name: consumablesName, url } = consumableOf(consumableId)
  const factory = factoryOf(factoryId)
  records.add({
    status: 0,
    consumableId: id,
    consumablesName,
    url,
    factoryId: factory.id,
    factoryName: factory.factoryName,
    batchNo: `${batchNo}`,
    stockCount,
    actualNumber: 0,
    ...company,
  })
  move({ companyId: COMPANY.id, consumableId: id, in: stockCount })
})

/** The first record has as many as fill a page. */
type Scanned = InOutBarcode & { id: number; stockId: number }
const scanned = table<Scanned>(() =>
  barcodes.rows.slice(0, 10).map(({ barcode: barCode }, at) => ({
    id: 951 + at,
    stockId: 901,
    barCode,
    status: at % 3 ? '1' : '0',
    createTime: $day().subtract(at, 'day').format('YYYY-MM-DD 09:30:00'),
  })),
)
const scannedInto = (id: unknown) => scanned.rows.filter(row => same(row.stockId, id))

answer(getInOutBarcode, query =>
  paged(
    scannedInto(query.stockId).filter(row => row.barCode.includes(query.barCode) && isAsked(query.status, row.status)),
    query,
  ),
)
answer(addInOutBarcode, ({ stockId, barCode }) => {
  const record = recordOf(stockId)
  scanned.add({ stockId: record.id, barCode, status: '0', createTime: now() })
  record.actualNumber = (record.actualNumber ?? 0) + 1
  advance(barCode, record.status ? '2' : '1', record.consumablesName)
})
answer(deleteInOutBarcode, ({ id }) => scanned.remove(id))
answer(batchDeleteInOutBarcode, ({ inOutBarcodeIds }) => inOutBarcodeIds.forEach(scanned.remove))

answer(getStore, () => stores.rows.map(store => ({ ...store, companyId: store.id, companyCode: `0,12,${store.id}` })))
answer(outStock, ({ stockId, stockCount, companyId }) => {
  const record = recordOf(stockId)
  if (stockCount > (record.stockCount ?? 0)) refuse('库存不足')
  record.stockCount = (record.stockCount ?? 0) - stockCount
  const { id, consumableId, ...same } = record
  records.add({ ...same, consumableId, status: 1, stockCount })
  move({ companyId: COMPANY.id, consumableId, out: stockCount })
  move({ companyId, consumableId, in: stockCount })
  // the first that were scanned in leave first
  for (const { barCode } of scannedInto(id).slice(-stockCount)) advance(barCode, '2')
})

const item = records.rows[0]!
export const visits: Visits = {
  'pages/stock/outInStockRecord': { as: 'companyAdmin', query: { storeId: COMPANY.id } },
  'pages/stock/outInStockDetail': { as: 'companyAdmin', query: { id: item.id } },
  'pages/stock/addOutInStock': {
    as: 'companyAdmin',
    taps: ['请选择耗材', '薰衣草精油（500ml 家庭装，附木质滴管）', '杭州清禾生物', '20261212'],
  },
  'pages/stock/codeList': { as: 'companyAdmin', query: { item } },
  'pages/stock/outStock': { as: 'companyAdmin', query: { item }, taps: ['请选择门店', '花间美肤滨江店'] },
}
