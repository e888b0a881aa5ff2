/*
 * Lists the orders, stores and technicians behind the company's revenue figures. Both order lists
 * start from `paidOrders`, which keeps orders that hold money and, if asked, those of one store,
 * and then shape the rows for their page. The two target lists filter stores or technicians and
 * attach the figures of `targetOf` or `targetWithin` to each. The sample values at the end feed
 * the pages named in `visits`.
 */
import { holdsMoney } from '@/business/order/states'
import {
  getOSPlatformStatisticsOrderList,
  getOSTargetStatisticsStoreList,
  getOSTargetStatisticsTechList,
  getPayModeItemPageList,
} from '@/common/net/dashboardApi'
import { $day } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { orders, type SampleOrder } from '../order/orders'
import { below } from '../staff/staff'
import { dictionaries } from '../store/dictionaries'
import { payModes } from '../store/settings'
import { stores } from '../store/stores'
import { targetOf } from './companyFigures'
import { targetWithin } from './technicianFigures'

/** The orders behind a company's figures. */

const paidOrders = (storeId: unknown) =>
  orders.rows.filter(order => holdsMoney(order) && (!storeId || same(order.storeId, storeId)))

/**
 * Orders carry the source's display name while the query sends its code, so the code is looked up
 * first. An empty code accepts any source.
 */
const isFrom = ({ orderSource }: SampleOrder, code: string) => !code || orderSource === dictionaries.orderSource![code]

// Orders without items are left out here, whereas the list by way of payment shows them as a
// top-up. `orderStatus` can be fixed because `paidOrders` has already chosen the orders.
answer(getOSPlatformStatisticsOrderList, query =>
  paged(
    paidOrders(query.storeId)
      .filter(order => order.items.length && isFrom(order, query.orderSource))
      .map(({ id, orderCode, orderType, items, customerNickname, sellers, totalPrice, presentPrice, payPrice }) => ({
        orderId: id,
        orderCode,
        orderType,
        orderStatus: 'payed',
        orderItemList: items,
        customerName: customerNickname,
        techList: listOf(sellers).map(({ saleName }) => ({ techName: saleName })),
        totalPrice,
        presentPrice,
        payPrice,
      })),
    query,
  ),
)

/** The operator's pages name a month or year by one of its days. */
const beginOf = ({ dateType, beginDate }: { dateType?: string; beginDate: string }) =>
  dateType === 'month' || dateType === 'year' ? $day(beginDate).startOf(dateType).format('YYYY-MM-DD') : beginDate

// Gives one row for each item, and every row carries the price of its whole order: an order with
// three items shows the same `payPrice` three times, so adding up rows does not give the takings.
// An order without items still gets one row, named 余额充值. `consumePrice` prefers the wallet's part
// and falls back to the price paid.
answer(getPayModeItemPageList, query =>
  paged(
    paidOrders(query.storeId)
      .filter(({ payMode, createTime = '' }) => {
        // The first ten characters are the day, and days written year first sort correctly as
        // text. Cutting off the time keeps orders from the last day itself in the range.
        const day = createTime.slice(0, 10)
        // Both ends are included. For a month or year the start moves back to its first day. An
        // empty end becomes '9', which sorts after any year that starts with 1 or 2, so the range
        // stays open. An order without a creation time has an empty day and falls before any start
        // date.
        const isThen = day >= beginOf(query) && day <= (query.endDate || '9')
        return isThen && (!query.payMode || payMode === query.payMode)
      })
      .flatMap(({ id, orderCode, orderType, items, customerNickname, payMode, walletPayPrice, payPrice }) =>
        (items.length ? items : [{ goodsName: '余额充值', goodsImg: undefined }]).map(item => ({
          orderId: id,
          orderCode,
          itemImages: item.goodsImg && '/static-html/care.png,/static-html/room.png',
          itemName: item.goodsName,
          businessType: orderType,
          goodsCount: 1,
          totalPrice: payPrice,
          customerName: customerNickname,
          payMode,
          consumePrice: walletPayPrice ?? payPrice,
          payPrice,
        })),
      ),
    query,
  ),
)

// Each store's target is worked out with its own id but the period of the query, so the rows agree
// with what `targetOf` tells for that store alone. A store without a name is found only by an
// empty keyword.
answer(getOSTargetStatisticsStoreList, ({ keyWord = '', ...query }) =>
  paged(
    stores.rows
      .filter(({ name }) => (name ?? '').includes(keyWord))
      .map(({ id: storeId, name: storeName, storeLogo }) => ({
        ...targetOf({ ...query, storeId }),
        storeId,
        storeName,
        storeLogo,
      })),
    query,
  ),
)
// Only technicians whose company is the store asked for are listed; `storeId` is taken out of the
// query, so `targetWithin` receives the technician and the period without it.
answer(getOSTargetStatisticsTechList, ({ storeId, keyWord, ...query }) =>
  paged(
    below('0')
      .filter(one => one.type === 'technician' && same(one.companyId, storeId) && one.realName.includes(keyWord))
      .map(({ id: techId, realName: techName, avatar: techAvatar }) => ({
        ...targetWithin({ ...query, techId }),
        storeId,
        techId,
        techName,
        techAvatar,
      })),
    query,
  ),
)

const folder = 'pages/home/operatorAndStoreHomeStatistics'
const sources = Object.entries(dictionaries.orderSource!).map(([orderSourceCode, orderSourceName]) => ({
  orderSourceCode,
  orderSourceName,
}))
/**
 * Invented prices that fall by 9600 from one way of paying to the next: 86420.50, 76820.50 and so
 * on.
 */
const modes = payModes.map(({ dictCode: payModeCode, dictName: payModeName }, at) => ({
  payModeCode,
  payModeName,
  totalPrice: 86420.5 - at * 9600,
}))

/**
 * Shared by the operator's and the technician's target pages. The date is the first of the current
 * month, so the pages open on a current period whenever the demo runs.
 */
const ofTechnician = { storeId: 34, techId: 3002, commissionDate: $day().startOf('month').format('YYYY-MM-DD') }

/**
 * `typeList` wraps the options in a second array, one inner list for a single column of choices.
 * The empty `endDate` relies on the open end of the payment list, which thus shows the last 30
 * days up to now.
 */
export const visits: Visits = {
  [`${folder}/targetRevenueStatistics`]: { as: 'companyAdmin' },
  [`${folder}/targetRevenueStatisticsList`]: { as: 'companyAdmin', query: ofTechnician },
  'pages/home/techHomeStatistics/targetRevenueStatisticsList': { as: 'technician', query: ofTechnician },
  [`${folder}/platformRevenueOrderList`]: { as: 'companyAdmin', query: { orderCode: 'shop', typeList: [sources] } },
  [`${folder}/payModeStatisticsOrderList`]: {
    as: 'companyAdmin',
    query: {
      payMode: 'wx',
      beginDate: $day().subtract(30, 'day').format('YYYY-MM-DD'),
      endDate: '',
      typeList: [modes],
    },
  },
}
