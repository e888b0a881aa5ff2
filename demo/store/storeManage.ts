import {
  getCompanyRoleList,
  getGoodsStoreList,
  getGoodsStorePage,
  getOrderCount,
  getStoreBaseData,
  getStoreGoodsCount,
  getStoreStatistics,
  getStoreTypeList,
  goodsStoreDelete,
  goodsStoreSave,
} from '@/common/net/generalApi'
import type { StoreBaseData } from '@/common/net/records/store'
import { rounded, sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { services } from '../catalogue/items'
import { devices } from '../device/devices'
import type { Visits } from '../kit'
import { answer, listed, newId, paged, refuse, sample } from '../kit/server'
import { accounts } from '../staff/people'
import { roles } from '../staff/roles'
import { takings } from '../statistics/companyFigures'
import { codeOf, JUST_SIGNED, type SampleStore, stores, storeTypes } from './stores'

/** What the company keeps of its stores, and how it opens, changes and closes them. */

const baseData = sample<Record<string, StoreBaseData>>(() =>
  Object.fromEntries(
    stores.rows
      .filter(({ id }) => id !== JUST_SIGNED)
      .map(({ id }, at) => [
        id,
        {
          id: 8200 + at,
          roomNum: 6 + at,
          bedNum: 10 + at * 2,
          depreciableLife: at ? 5 : 0,
          yearlyRental: 360000 + at * 24000,
          fitmentFee: 580000,
        },
      ]),
  ),
)

answer(getStoreTypeList, () => storeTypes)
answer(getCompanyRoleList, () => roles.rows.map(({ menuIds, ...role }) => role))

answer(getGoodsStorePage, ({ name, status, shopType, ...query }) =>
  listed(
    stores.rows.filter(
      store =>
        store.name?.includes(name) &&
        (!status || same(store.status, status)) &&
        (!shopType || same(store.shopType, shopType)),
    ),
    query,
  ),
)
answer(getGoodsStoreList, ({ managementType, keywords, ...query }) =>
  paged(
    stores.rows.filter(
      ({ name, storeClassify }) =>
        name?.includes(keywords) && (!managementType || same(Number(storeClassify) - 1, managementType)),
    ),
    query,
  ),
)

answer(getOrderCount, code => {
  const { todayAmount: todayTurnover, sumAmount: allTurnover } = takings(code)
  const ordersFor = (turnover: number) => Math.ceil(turnover / 452.48)
  return { todayTurnover, allTurnover, todayOrderNum: ordersFor(todayTurnover), orderNum: ordersFor(allTurnover) }
})
answer(getStoreGoodsCount, () => ({ storeGoodNum: services.rows.filter(({ isDeleted }) => !isDeleted).length }))

answer(getStoreBaseData, ({ storeId }) => baseData.value[storeId] ?? null)
answer(getStoreStatistics, ({ storeId }) => {
  const allIncome = takings(`${storeId}`).sumAmount
  const [goodsIncome, rechargeIncome, treatmentIncome] = [0.11, 0.19, 0.32].map(share => rounded(allIncome * share))
  return {
    allCustomerCount: 1286,
    todayNewCustomerCount: 4,
    todayNewVisitCustomerCount: 9,
    goodsOrderCount: 342,
    rechargeOrderCount: 118,
    serviceOrderCount: 2674,
    treatmentOrderCount: 406,
    allIncome,
    goodsIncome,
    rechargeIncome,
    treatmentIncome,
    serviceIncome: sum([allIncome, -goodsIncome!, -rechargeIncome!, -treatmentIncome!]),
    devicesTotal: devices.rows.filter(one => same(one.storeId, storeId)).length,
  }
})

answer(goodsStoreSave, ({ baseData: { id: baseId, ...counts }, baseInformation }) => {
  const { id, detailUrl, region, ...facts } = baseInformation
  const saved = {
    ...facts,
    shopTypeName: storeTypes.find(one => same(one.id, facts.shopType))?.name,
    resourceMap: { detailResources: detailUrl.map(({ url }) => ({ url })) },
    advers: detailUrl.map(({ url }) => url),
  } as Omit<SampleStore, 'id'>
  if (stores.rows.some(one => one.name === facts.name && !same(one.id, id))) refuse('门店名称已存在')
  const store = id ? (stores.find(id) ?? refuse('门店不存在')) : stores.add({ ...saved, storeCode: `MD${newId()}` })
  Object.assign(store, saved, { companyCode: codeOf(store) })
  baseData.value[store.id] = { ...baseData.value[store.id], ...counts, id: baseId || newId() }
})
answer(goodsStoreDelete, id => {
  if (accounts.rows.some(({ companyId, isDeleted }) => same(companyId, id) && !isDeleted))
    refuse('门店还有员工，不能删除')
  stores.remove(id)
})

const as = 'companyAdmin'
export const visits: Visits = {
  'pages/storeManage/storeManage': { as },
  'pages/storeManage/create': { as, query: { storeId: 34 } },
  'pages/storeManage/details': { as, query: { id: 34 } },
  'pages/store/store': { as },
  'pages/store/storeDetails/storeDetails': { as, query: { storeId: 34 } },
}
