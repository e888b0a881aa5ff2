import {
  getCardToStoreStatisticsList,
  getCardToStoreToMenberStatisticsList,
  getGoodsToStoreStatisticsList,
  getGoodsToStoreToMenberStatisticsList,
  getServerToStoreStatisticsList,
  getServeToStoreToMenberStatisticsList,
} from '@/common/net/dashboardApi'
import type { ItemAmount, ItemSales } from '@/common/net/records/countedOrders'
import type { ListReply } from '@/components/lists/rowsOf'

/** Which stores sold an item, or which members bought it in one of them. */

/** What the list was opened with. */
export interface AskedSales {
  /** The item's id. */
  apiId: string
  /** A key of `figures`. */
  type: keyof typeof figures
  title: string
  storeId?: string
  beginDate?: string
  endDate?: string
  cardNo?: string
}

export interface Kind {
  load(asked: AskedSales, page: number, keyword: string): Promise<ListReply<ItemSales>>
  /** Of stores: the kind that lists a store's members, and where its row has the store's id. */
  members?: [kind: string, storeId: 'objectId' | 'companyId']
}

const ofGoods = ({ apiId: goodsId, type, beginDate = '', endDate = '' }: AskedSales) => ({
  goodsId,
  type,
  beginDate,
  endDate,
})
const ofService = ({ apiId: serviceId, type: priceType, beginDate = '', endDate = '' }: AskedSales) => ({
  serviceId,
  priceType,
  beginDate,
  endDate,
})
const ofCard = ({ apiId: cardId, type: listType }: AskedSales) => ({ cardId, listType })

export const kinds = {
  goodsStore: {
    load: (asked, current, keyWord) => getGoodsToStoreStatisticsList({ ...ofGoods(asked), current, keyWord }),
    members: ['goodsMenber', 'objectId'],
  },
  goodsMenber: {
    load: ({ storeId = '', ...asked }, current, keyWord) =>
      getGoodsToStoreToMenberStatisticsList({ ...ofGoods(asked), storeId, current, keyWord }),
  },
  serverStore: {
    load: (asked, pageNum, storeName) => getServerToStoreStatisticsList({ ...ofService(asked), pageNum, storeName }),
    members: ['serverMenber', 'companyId'],
  },
  serverMenber: {
    load: ({ storeId = '', ...asked }, pageNum, customerName) =>
      getServeToStoreToMenberStatisticsList({ ...ofService(asked), storeId, pageNum, customerName }),
  },
  cardStore: {
    load: (asked, pageNum, storeName) => getCardToStoreStatisticsList({ ...ofCard(asked), pageNum, storeName }),
    members: ['cardMenber', 'companyId'],
  },
  cardMenber: {
    load: ({ storeId = '', cardNo = '', ...asked }, pageNum, customerName) =>
      getCardToStoreToMenberStatisticsList({ ...ofCard(asked), storeId, cardNo, pageNum, customerName }),
  },
} satisfies Record<string, Kind>

export interface SalesFigure {
  label: string
  amount: ItemAmount
  /** How often, or in how many orders. */
  count?: (row: ItemSales) => string
}

const inOrders = ({ orderCount, orderAmount }: ItemSales) => `订单量：${orderCount ?? orderAmount ?? 0}单`

export const figures = {
  revenue: { label: '营收金额', amount: 'amount', count: inOrders },
  saleFee: { label: '销售提成', amount: 'amount', count: inOrders },
  listPayPrice: { label: '营收金额', amount: 'listPayPrice', count: inOrders },
  listSaleFree: { label: '销售提成', amount: 'listSaleFree', count: inOrders },
  listServicePrice: { label: '手工费', amount: 'listServiceFree', count: inOrders },
  listAmount: { label: '营收金额', amount: 'listAmount' },
  listGivePrice: {
    label: '赠送金额',
    amount: 'listGivePrice',
    count: ({ listGiveCount }) => `赠送次数：${listGiveCount ?? 0}次`,
  },
  listRemainderPrice: {
    label: '剩余金额',
    amount: 'listRemainderPrice',
    count: ({ listRemainderCount }) => `剩余次数：${listRemainderCount ?? 0}次`,
  },
  listConsumePrice: {
    label: '耗卡金额',
    amount: 'listConsumePrice',
    count: ({ listConsumeCount }) => `耗卡次数：${listConsumeCount ?? 0}次`,
  },
} satisfies Record<string, SalesFigure>
