import { getUserCompanyCode } from '../../handler/userDataHandler'
import { endpoint, get, type Id, onceNew, post, strict } from '../endpoint'
import type { FixedCostCmd } from '../records/businessReport'
import type { ListPage, Page } from '../records/common'
import type { StoreTarget, TargetRowsQuery } from '../records/countedOrders'
import type {
  GoodsStore,
  GoodsStoreSaveCmd,
  GoodsStoresQuery,
  StoreBaseData,
  StoreProfile,
  StoreType,
} from '../records/store'
import type { TechnicianWalletStatistics } from '../records/technicianFigures'
import { port_9100 } from '../Service'

export const addFixedCosty = onceNew(post<FixedCostCmd>(port_9100, '/goodsStore/addFixedCost'))
export const getAreaBusinessCount = endpoint<void>(
  { method: 'POST', service: port_9100, path: '/areaBusiness/count' },
  () => ({ data: { companyCode: getUserCompanyCode() } }),
)
export const getGoodsStoreDetail = post<Id, GoodsStore | null>(port_9100, '/goodsStore/detail/{storeId}')
export const getGoodsStoreList = get<
  { managementType: string; pageNum: number; keywords: string },
  Page<GoodsStore> | null
>(port_9100, '/goodsStore/app/storePage')
export const getGoodsStorePage = post<GoodsStoresQuery, ListPage<GoodsStore> | null>(
  port_9100,
  '/goodsStore/v2/findPageBean',
  strict,
)
export const getHomeOperationCustomerCount = get<void>(port_9100, '/app/home/operationCustomerCount')
export const getHomeStoreCount = get<void>(port_9100, '/app/home/storeCount')
export const getStore = post<object, GoodsStore[] | null>(port_9100, '/share/mobile/store/findList')
export const getStoreAreaCount = get<Id>(port_9100, '/store/area/count/{storeId}')
export const getStoreBaseData = get<{ storeId: Id }, StoreBaseData | null>(port_9100, '/goodsStore/getBaseData', strict)
export const getStoreDetail = post<Id, GoodsStore>(port_9100, '/goodsStore/detail/{storeId}', strict)
export const getStoreNmae = post<Id>(port_9100, '/goodsStore/detail/{id}')
export const getStoreTypeList = get<void, StoreType[] | null>(port_9100, '/storeType/list', strict)
export const getTechnicianWalletStatistics = get<string, TechnicianWalletStatistics | null>(
  port_9100,
  '/app/home/TechnicianWalletStatistics/{month}',
)
export const goodsStoreDelete = post<Id>(port_9100, '/goodsStore/deleteByLogic/{id}', strict)
export const goodsStoreFindList = post<object, GoodsStore[] | null>(port_9100, '/goodsStore/findList')
export const goodsStoreSave = onceNew(
  post<GoodsStoreSaveCmd>(port_9100, '/goodsStore/unify/save', strict),
  ({ baseInformation }: GoodsStoreSaveCmd) => baseInformation.id,
)
export const queryStoreTarget = get<
  Omit<TargetRowsQuery, 'storeId' | 'keyWord'> & { size: number; keyWord?: string },
  Page<StoreTarget> | null
>(port_9100, '/app/target/queryStoreTarget', strict)
export const saveImproveInformation = post<StoreProfile & { id: Id }>(
  port_9100,
  '/goodsStore/improveInformation',
  strict,
)
