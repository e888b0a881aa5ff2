import type { Id } from '../endpoint'

export type { Id }

/** A page of a list. Endpoints name the rows and the paging keys differently; `PagedList` knows them all. */
export interface Page<Row> {
  records: Row[]
  total: number
}

export interface ListPage<Row> {
  list: Row[]
  total?: number
}

export interface DictItem {
  dictCode: string
  dictName: string
}

/** A setting of one company. A company that has never saved it has no record. */
export interface CompanySetting {
  id: Id
  dataValue?: number | string
}

export interface SettingKey {
  companyCode: string
  dataType: 'number'
  name: string
}

/** A setting of the whole platform, read by its name. */
export interface SysSetting {
  name: string
  dataValue?: string
}
