import type { StoreService } from '@/common/net/records/store'

/** What somebody changes of their own account. */
export interface Account {
  name: string
  mobilePhone: string
  sex: string
  avatar: string
  /** "YYYY-MM-DD", or empty. */
  birthday: string
  /** Only of those who describe themselves. */
  remark?: string
  selectServiceList: Pick<StoreService, 'goodsId' | 'goodsName' | 'typeName'>[]
}
