import {
  deletelServiceGoods,
  deleteServiceGoods,
  editCompanyServiceGoods,
  editServiceGoods,
  getCompanyServiceGoodsDetail,
  getServiceGoodsList,
  getStoreGoods,
  updateServiceGoodsSale,
  updateServiceGoodsStatus,
} from '@/common/net/generalApi'
import type { ServiceGoods, StoreServiceGoods } from '@/common/net/records/catalogue'
import type { Id } from '@/common/net/records/common'
import { type ApiReply, succeeded } from '@/common/net/Service'
import type { Money } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { type Refused, send } from '@/components/forms/useSubmit'
import type { ListReply } from '@/components/lists/rowsOf'
import { toast } from '@/shell'

/** An item of the company's catalogue, or a store's entry of it. */
export type Row = Pick<ServiceGoods, 'isSale'> & Omit<StoreServiceGoods, 'goodsId'> & { goodsId?: Id | null }

export interface Asked {
  keyword: string
  type: Id
  /** 0 off the shelf, 2 on it. */
  status: Id
  /** 5 by rising, 6 by falling price. */
  sort: Id
}

/** What differs between the company's list and a store's. */
interface Mode {
  detail: string
  load: (asked: Asked, page: number) => Promise<ListReply<Row>>
  isOff: (row: Row) => boolean
  /** How a row stands once it is on the shelf, or off it. */
  shelf: (on: boolean) => Partial<Row>
  sell: (id: Id, on: boolean) => Promise<unknown>
  notSold: Refused
  remove: (id: Id) => Promise<unknown>
  reprice: (row: Row, price: Money) => Promise<unknown>
}

const FAILED = '操作失败'

/** Only what has a value. */
const filled = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== null && value !== undefined)) as Fields

export const company: Mode = {
  detail: 'pages/storeGoods/companyGoodsDetail',
  load: ({ keyword, type, status, sort }, pageNum) =>
    getServiceGoodsList({
      pageNum,
      keywords: keyword,
      ...(type && { typeIds: type }),
      ...(sort && { sortColumn: 'price', sortType: same(sort, 5) ? 'asc' : 'desc' }),
      ...(status !== '' && { isSale: same(status, 0) ? 0 : 1 }),
    }),
  isOff: ({ isSale }) => same(isSale, 0),
  shelf: on => ({ isSale: on ? 1 : 0 }),
  sell: (id, on) => send(updateServiceGoodsSale, { id, isSale: on ? 1 : 0 }),
  notSold: FAILED,
  remove: id => send(deleteServiceGoods, id),
  async reprice({ id }, price) {
    const reply = await getCompanyServiceGoodsDetail(id)
    const { data } = reply
    // an item that isn't whole would lose what is missing
    if (!succeeded(reply) || !data?.goods) throw reply
    const goods = { ...filled(data.goods), price }
    await send(editCompanyServiceGoods, { ...filled(data), commissionMode: goods.commissionMode || '0', goods })
  },
}

export const store = (storeId: Id): Mode => ({
  detail: 'pages/storeGoods/storeGoodsDetail',
  load: ({ keyword, type, status, sort }, pageNo) =>
    getStoreGoods({
      pageNo,
      pageSize: 10,
      storeId,
      keyword,
      sort,
      ...(status !== '' && { status }),
      ...(type && { goodsType: type }),
    }),
  isOff: ({ status }) => same(status, 0),
  shelf: on => ({ status: on ? '2' : '0' }),
  sell: (id, on) => send(updateServiceGoodsStatus, { id, status: on ? '2' : '0' }),
  notSold: ({ data }: ApiReply) => toast(`${data || FAILED}`),
  remove: id => send(deletelServiceGoods, id),
  reprice: (row, price) => send(editServiceGoods, { ...(row as StoreServiceGoods), price }),
})
