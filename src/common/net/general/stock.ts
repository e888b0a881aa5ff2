import { del, get, type Id, once, post, put } from '../endpoint'
import type { Consumables } from '../records/catalogue'
import type { Page } from '../records/common'
import type {
  Barcode,
  BarcodeChange,
  Batch,
  BatchBody,
  CatalogueConsumables,
  ConsumableMoves,
  ConsumablesBody,
  ConsumablesCategory,
  DailyMoves,
  Factory,
  FactoryBody,
  InOutBarcode,
  MovedConsumable,
  MovedQuery,
  MovesQuery,
  OutputAndInputRecord,
  OutStockBody,
  RequestBody,
  RequestQuery,
  ScannedBarcode,
  StockQuery,
  StockRecord,
  StockRecordBody,
  StoreConsumable,
} from '../records/stock'
import type { SummaryPeriod } from '../records/summary'
import { port_9100 } from '../Service'

export const addBatch = once(post<BatchBody>(port_9100, '/batch/generate'))
export const addConsumables = once(post<ConsumablesBody>(port_9100, '/consumables'))
export const addFactory = once(post<FactoryBody>(port_9100, '/factory'))
export const addInOutBarcode = once(post<ScannedBarcode>(port_9100, '/inOutBarcode'))
export const addStockRecord = once(post<StockRecordBody>(port_9100, '/stock'))
export const batchDeleteInOutBarcode = del<{ inOutBarcodeIds: Id[]; stockId: Id }>(port_9100, '/inOutBarcode/batch')
export const deleteFactory = del<{ id: Id }>(port_9100, '/factory')
export const deleteInOutBarcode = del<{ id: Id }>(port_9100, '/inOutBarcode')
export const getAllBatch = get<{ factoryId?: Id }, Batch[] | null>(port_9100, '/batch')
export const getAllConsumables = get<{ calculationMode?: 'unit' }, Consumables[] | null>(port_9100, '/consumables')
export const getBarcodeList = get<{ status: string; pageNum: number; keyword: string }, Page<Barcode> | null>(
  port_9100,
  '/barcode/list',
)
export const getBarcodeStatusChanged = get<string, BarcodeChange[] | null>(
  port_9100,
  '/barcode_status_changed/{barcode}',
)
export const getBatchList = get<{ pageNum: number }, Page<Batch> | null>(port_9100, '/batch/list')
export const getConsumableAll = get<void, StoreConsumable[] | null>(port_9100, '/app/consumable')
export const getConsumableouItList = get<RequestQuery, Page<OutputAndInputRecord>>(
  port_9100,
  '/app/consumable/outputAndInputRecord/list',
)
export const getConsumableoutputAndInputDetail = get<Id>(port_9100, '/app/consumable/outputAndInputRecord/info/{id}')
export const getConsumables = get<{ pageNum: number; name: string }, Page<CatalogueConsumables> | null>(
  port_9100,
  '/consumables/list',
)
export const getConsumablesCategory = get<void, Page<ConsumablesCategory> | null>(port_9100, '/consumablesCategory')
export const getFactoryList = get<object, Factory[] | null>(port_9100, '/factory')
export const getInOutBarcode = get<
  { pageNum: number; barCode: string; stockId: Id; status: Id },
  Page<InOutBarcode> | null
>(port_9100, '/inOutBarcode/list')
export const getStockDetail = get<Id, StockRecord | null>(port_9100, '/stock/detail/{id}')
export const getStockList = get<StockQuery, Page<StockRecord> | null>(port_9100, '/stock/list')
export const outStock = once(post<OutStockBody>(port_9100, '/stock/out'))
export const outputAndInputRecordAgree = once(
  get<{ id: Id }>(port_9100, '/app/consumable/outputAndInputRecord/agree'),
  ({ id }) => `examine consumables ${id}`,
)
export const outputAndInputRecordChartsBar = get<{ type: SummaryPeriod }, ConsumableMoves | null>(
  port_9100,
  '/app/consumable/outputAndInputRecord/charts/bar',
)
export const outputAndInputRecordChartsBarList = get<MovedQuery, MovedConsumable[] | null>(
  port_9100,
  '/app/consumable/outputAndInputRecord/charts/list',
)
export const outputAndInputRecordChartsLine = get<MovesQuery, { data?: DailyMoves[] | null } | null>(
  port_9100,
  '/app/consumable/outputAndInputRecord/charts/line',
)
export const outputAndInputRefuse = once(
  get<{ id: Id; remark: string }>(port_9100, '/app/consumable/outputAndInputRecord/refuse'),
  ({ id }) => `examine consumables ${id}`,
)
export const saveConsumable = once(post<RequestBody>(port_9100, '/app/consumable/outputAndInputRecord/save'))
export const updateBarcode = post<{ id: Id; status: string }>(port_9100, '/barcode/status')
export const updateConsumables = put<ConsumablesBody>(port_9100, '/consumables')
export const updateFactory = put<FactoryBody>(port_9100, '/factory')
