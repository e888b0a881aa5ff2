/*
 * Answers the statistics pages that count and list technicians, stores, devices and consumables.
 * Most counts are taken from the shared tables at the time of the request, so they follow changes
 * made elsewhere. A summary and its list mostly draw on the same helper, such as `technicians`,
 * `ownedBy` or `consumablesOf`, which keeps the number on one page in line with the rows on the
 * next. Filters left empty generally let everything through.
 */
import {
  getConsumableStatisticsList,
  getDeviceList,
  getDeviceStatisticsList,
  getOSConsumableStatistics,
  getOSDeviceStatistics,
  getOSTechStatistics,
  getStoreStatistics,
  getStoreStatisticsList,
  getTechStatisticsList,
} from '@/common/net/dashboardApi'
import type { Id } from '@/common/net/records/common'
import type { ListedDevice, StockedConsumable } from '@/common/net/records/companyLists'
import { same } from '@/common/utils/same'
import { devices, products } from '../device/devices'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { accounts } from '../staff/people'
import { gradeOf, grades, skillsOf } from '../staff/staff'
import { stockOf } from '../stock/stock'
import { stores } from '../store/stores'

/** Whom and what the company has: technicians, stores, devices and consumables. */

const technicians = (storeId: Id) =>
  accounts.rows.filter(
    ({ type, isDeleted, companyId }) => type === 'technician' && !isDeleted && (!storeId || same(companyId, storeId)),
  )
/** One who has only just come has none yet. */
const gradeIdOf = (one: (typeof accounts.rows)[number]) => (gradeOf(one) && one.id !== 3110 ? `${one.gradeId}` : 'null')

// Grades are compared as strings because `gradeIdOf` returns the text 'null' for someone without a
// grade. That makes the ungraded an ordinary group, counted last and without a `gradeId`, and each
// technician falls into at most one group.
answer(getOSTechStatistics, ({ storeId }) => {
  const having = (id: Id) => technicians(storeId).filter(one => gradeIdOf(one) === `${id}`).length
  return [
    ...grades.map(({ id, gradeName }) => ({ gradeId: id, gradeName, gradeValue: having(id) })),
    { gradeName: '未定级', gradeValue: having('null') },
  ]
})
// A `techGradeId` of 'null' is a non-empty string, so it does filter and finds the ungraded. Their
// `gradeName` is left undefined even if the account carries a grade, as with 3110.
answer(getTechStatisticsList, ({ storeId, techGradeId, techKeyWord, techStatus, ...query }) =>
  paged(
    technicians(storeId)
      .filter(
        one =>
          (!techGradeId || gradeIdOf(one) === techGradeId) &&
          (!techStatus || techStatus === (one.isLocked ? 'locked' : 'valid')) &&
          one.realName.includes(techKeyWord),
      )
      .map(one => ({
        techAvatar: one.avatar,
        techName: one.realName,
        techPhone: one.mobilePhone,
        loginTime: one.loginTime,
        gradeName: gradeIdOf(one) === 'null' ? undefined : gradeOf(one),
        skill: skillsOf(one.skillIds).map(({ goodsName }) => goodsName),
      })),
    query,
  ),
)

/**
 * Puts the stores into the shape of the statistics pages: a missing status counts as 1, text turns
 * into a number so that the strict comparison in the counts works, and `mobilephone` is renamed.
 * Class 2 becomes management type 1, any other class type 0.
 */
const companyStores = () =>
  stores.rows.map(({ status = 1, storeClassify, mobilephone, ...store }) => ({
    ...store,
    status: Number(status),
    managementType: same(storeClassify, 2) ? 1 : 0,
    managementTypeName: same(storeClassify, 2) ? '加盟' : '自营',
    mobilePhone: mobilephone,
  }))
/**
 * The number 0 is falsy and would mean no filter at all. Whoever wants the stores of type 0 has to
 * pass the string '0', as the statistics below do.
 */
const ownedBy = (managementType?: Id) =>
  companyStores().filter(one => !managementType || same(one.managementType, managementType))

answer(getStoreStatistics, ({ managementType }) => {
  // The choice of management type narrows only the four counts by status. The total and the two
  // counts by type always cover all stores, so they stay put while the user switches between
  // types.
  const some = ownedBy(managementType)
  const having = (status: number) => some.filter(one => one.status === status).length
  return {
    totalStore: stores.rows.length,
    selfNumber: ownedBy('0').length,
    joinNumber: ownedBy(1).length,
    inBusinessNumber: having(1),
    softOpeningNumber: having(3),
    toBeOpenedNumber: having(2),
    outOfBusinessNumber: having(0),
  }
})
// The conditions must all hold. A store without a name never matches, not even when the name
// searched for is empty, because the optional call yields undefined.
answer(getStoreStatisticsList, ({ status, managementType, name, provinceCodes, cityCodes, districtCodes, ...query }) =>
  paged(
    ownedBy(managementType).filter(
      one =>
        (!status || same(one.status, status)) &&
        one.name?.includes(name) &&
        (!provinceCodes || one.provinceCode === provinceCodes) &&
        (!cityCodes || one.cityCode === cityCodes) &&
        (!districtCodes || one.districtCode === districtCodes),
    ),
    query,
  ),
)

// Offline is what remains after the online ones, so the two always make up the total. Uses, faults
// and hours are fixed samples that do not follow the table.
answer(getOSDeviceStatistics, () => {
  const onlineAmount = devices.rows.filter(({ isOnline }) => isOnline).length
  const totalAmount = devices.rows.length
  return {
    totalAmount,
    onlineAmount,
    offlineAmount: totalAmount - onlineAmount,
    useTotalCount: 12806,
    faultTotalCount: 14,
    useTotalTime: 6403.5,
  }
})
answer(getDeviceStatisticsList, ({ countType, keyWord, ...query }) => {
  const having = (is: (one: (typeof devices.rows)[number]) => boolean) => ({
    deviceNum: devices.rows.filter(is).length,
  })
  // One row for each store or for each product, depending on `countType`. Stores are matched to
  // devices by id, products by name, so renaming a product without its devices would empty its
  // row.
  const rows =
    countType === 'companyId'
      ? stores.rows.map(({ id, name }) => ({ storeName: name, ...having(one => one.storeId === id) }))
      : products.map(({ name }) => ({ productName: name, ...having(one => one.productName === name) }))
  // Rows without devices are dropped. The `in` check tells the two kinds of row apart, so the
  // keyword is looked for in the name that the row really has.
  return paged(
    rows.filter(one => one.deviceNum && ('storeName' in one ? one.storeName : one.productName)?.includes(keyWord)),
    query,
  )
})
answer(getDeviceList, ({ status, runStatus, keyWord, ...query }) =>
  paged(
    devices.rows
      .map(({ deviceAlias, deviceCode, isOnline, lastestOnlineTime, run }): ListedDevice => {
        // Running is kept as `run` on the device and becomes 1 or 0 before the filter below, which
        // compares `runStatus`. That filter also demands a device that is online: an offline one
        // is found neither as running nor as idle.
        return { deviceAlias, deviceCode, isOnline, lastestOnlineTime, runStatus: run ? 1 : 0 }
      })
      .filter(
        one =>
          (status === undefined || same(one.isOnline, status)) &&
          (runStatus === undefined || (one.isOnline && same(one.runStatus, runStatus))) &&
          `${one.deviceAlias} ${one.deviceCode}`.includes(keyWord),
      ),
    query,
  ),
)

/** Of the whole company, or of one of its stores. */
const consumablesOf = (storeId: Id): StockedConsumable[] =>
  stockOf(storeId).map(one => ({ ...one, isWarn: one.remainStock < (storeId ? 10 : 100) ? 1 : 0 }))

// Warnings depend on the scope: below 10 left in a single store, below 100 in the whole company.
// With 40 left, an article is warned about for the company but not for a store. Articles without a
// figure for stock in or out add 0.
answer(getOSConsumableStatistics, ({ storeId }) => {
  const all = consumablesOf(storeId)
  const sumOf = (key: 'remainStock' | 'inStockNum' | 'outStockNum') =>
    all.reduce((sum, one) => sum + (one[key] ?? 0), 0)
  return {
    remainStock: sumOf('remainStock'),
    warnAmount: all.filter(({ isWarn }) => isWarn).length,
    inStockAmount: sumOf('inStockNum'),
    outStockAmount: sumOf('outStockNum'),
  }
})
// `isWarn` can only narrow the list to articles with a warning; left empty it shows both kinds.
answer(getConsumableStatisticsList, ({ storeId, isWarn, consumableName, ...query }) =>
  paged(
    consumablesOf(storeId).filter(one => (!isWarn || one.isWarn) && one.name?.includes(consumableName)),
    query,
  ),
)

export const visits: Visits = {
  'pages/home/operatorAndStoreHomeStatistics/techStatistics': { as: 'companyAdmin' },
  'pages/home/operatorAndStoreHomeStatistics/storeStatistics': { as: 'companyAdmin' },
  'pages/home/operatorAndStoreHomeStatistics/deviceStatistics': { as: 'companyAdmin' },
  'pages/home/operatorAndStoreHomeStatistics/deviceStatisticsList': { as: 'companyAdmin', query: { type: 'all' } },
  'pages/home/operatorAndStoreHomeStatistics/consumableStatistics': { as: 'companyAdmin' },
}
