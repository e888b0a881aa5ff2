import type { Money } from '../../utils/money'
import type { Id } from './common'
import type { SummaryPeriod } from './summary'

/** What a company and its stores have of consumables, and how it came and went. */

export interface StoreConsumable {
  id: Id
  name?: string | null
}

/** How many consumables a store took out and put in. */
export interface ConsumableMoves {
  output?: number
  input?: number
}

/** Out or in. */
type MoveKind = 0 | 1

export interface MovedQuery {
  type: SummaryPeriod
  recordType: MoveKind
}

export interface MovedConsumable {
  consumablesName?: string
  count?: number
  url?: string | null
}

export interface MovesQuery {
  /** "YYYY-MM" */
  date: string
  /** With commas between them. */
  ids: string
  type: MoveKind
}

/** A consumable through a month. */
export interface DailyMoves {
  consumableId?: Id
  data?: number[] | null
}

export interface ConsumablesCategory {
  id: Id
  name: string
}

export interface ConsumablesBody {
  id?: Id
  name: string
  unit: string
  usableNumber: Money
  categoryId: Id
  url: string
  description: string
}

/** As the catalogue has it; `consumablesTypeName` is its category's name. */
export interface CatalogueConsumables extends Omit<ConsumablesBody, 'id' | 'categoryId'> {
  id: Id
  consumablesTypeName?: string
  /** "0": it isn't to be had. */
  isUse?: string
  createTime?: string
}

export interface Factory {
  id: Id
  factoryName: string
  code: string
  contact: string
  contactInformation: string
  addr: string
}

export type FactoryBody = Omit<Factory, 'id'> & { id?: Id }

/** Barcodes that were made in one go. */
export interface Batch {
  batchCode: string
  /** What they begin with. */
  batchPrefix: string
  factoryName: string
  createTime?: string
}

export interface BatchBody {
  batchPrefix: string
  count: Money
  factoryId: Id
}

/** Some of one consumable that came into the company's stock or left it. */
export interface StockRecord {
  id: Id
  /** 0 came in; any other went out. */
  status: number
  consumablesName: string
  url?: string
  factoryName?: string
  batchNo?: string
  stockCount?: number | null
  actualNumber?: number | null
  companyId?: Id
  companyCode?: string
}

export interface StockQuery {
  pageNum: number
  keyword: string
  companyId: Id
  /** Of what came in or went out, of one factory, of one batch; each may be empty. */
  status: Id
  factoryId: Id
  batchNo: Id
}

export interface StockRecordBody {
  consumableId: Id
  inStoreTime: string
  stockCount: number
  outFactoryDate: string
  /** In days. */
  period: number
  factoryId: Id
  batchNo: string
}

/** A barcode that was scanned into a stock record. */
export interface InOutBarcode {
  id: Id
  barCode: string
  /** "0": not in use yet. */
  status: string
  createTime?: string
}

export interface ScannedBarcode extends Pick<StockRecord, 'companyCode' | 'companyId' | 'status'> {
  barCode: string
  stockId: Id
}

export interface OutStockBody {
  companyCode: string
  companyId: Id
  stockCount: number
  stockId: Id
}

/** "0": staff ask for consumables out of the store's stock. "1": they put some in. */
export type RequestKind = '0' | '1'

export interface OutputAndInputRecord {
  id: Id
  /** "0" waits for approval, "1" approved, "2" refused. */
  status: string
  userName?: string
  createTime?: string
  remark?: string
  rejectReason?: string
  recordInfos: { url?: string | null; consumablesName?: string; count?: number | null }[]
}

export interface RequestQuery {
  current: number
  size: number
  consumableName: string
  type: RequestKind
  userId?: Id
  consumableId?: Id
  status?: string
}

/** What a store has of a consumable. */
export interface ConsumableStock {
  id: Id
  name: string
  stock?: number | null
  unit?: string
  url?: string | null
}

export interface StockOfStoreQuery {
  keyword: string
  companyId: Id
  pageNum?: number
  pageSize?: number
}

export interface RequestBody {
  consumableOutputRecordInfos: { consumablesId: Id; count: number; name: string }[]
  recordType: RequestKind
  remark: string
}

/** One unit of a consumable, as it was numbered in its batch. */
export interface Barcode {
  id: Id
  barcode: string
  status: string
  factoryName?: string
  consumablesName?: string
  batchNo?: string
}

export interface BarcodeChange {
  status: string
  createTime?: string
}

/** How many consumables came in and went out within an hour, a day or a month. */
export interface InOutPoint {
  outStockNum?: number
  inStockNum?: number
  /** The day of the month, where each is a day. */
  date?: Id
}

export interface InOutQuery {
  companyCode: string
  /** Today, this week, month or year. */
  dataType: 1 | 2 | 3 | 4
}

/** What came in, went out, was used and is left of a consumable. */
export interface InOutFigures {
  consumablesName: string
  consumablesUrl?: string
  outStockNum?: number
  inStockNum?: number
  useNumber?: number
  theLastNumber?: number
}
