import type { Id } from '../endpoint'

export type { Id }

/** Yes is 1. Read it with `isOn`: as a text even the no is true. */
export type Flag = number | string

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
  id?: Id
  dictCode: string
  dictName?: string | null
}

/** A setting of one company. A company that has never saved it has no record. */
export interface CompanySetting {
  id: Id
  dataValue?: number | string
}

export interface SettingKey {
  companyCode?: string
  dataType: 'number'
  name: string
}

/** The record's id is left out for what the company has never saved. */
export interface SettingChange extends SettingKey {
  id?: Id
  status: 1
  dataValue: '0' | '1'
}

/** What a user has to say about the app, with up to six pictures. */
export interface Feedback extends Partial<Record<`imageUrl${number}`, string>> {
  content: string
  modeType: 1
  type: string
}

/** A setting of the whole platform, read by its name. */
export interface SysSetting {
  name: string
  dataValue?: string
}
