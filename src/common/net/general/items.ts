import { same } from '../../utils/same'
import { confirmedBy, del, endpoint, get, type Id, once, onceNew, post, put, strict } from '../endpoint'
import type {
  CompanyServiceQuery,
  GoodsCategory,
  GoodsCategoryBody,
  GoodsCountQuery,
  GoodsListQuery,
  ItemCounts,
  ServiceGoods,
  ServiceGoodsBody,
  ServiceGoodsCountQuery,
  ServiceGoodsDetail,
  ServiceGoodsQuery,
  ServiceItemType,
  ServiceItemTypeBody,
  StoreServiceDetail,
  StoreServiceGoods,
  StoreServiceQuery,
  Suit,
  SuitBody,
  SuitCountQuery,
} from '../records/catalogue'
import type { Flag, ListPage, Page } from '../records/common'
import type { Cosmetics, CosmeticsDetail, CosmeticsQuery, SpecPriceBody } from '../records/cosmetics'
import type { CatalogueChoice } from '../records/customer'
import type { GiftQuery } from '../records/gift'
import type { Goods, GoodsSpecCategory } from '../records/item'
import type { GoodsBrand } from '../records/labelAnalysis'
import type { ProfileOption } from '../records/member'
import type { StoreService } from '../records/store'
import { port_9100, port_9400 } from '../Service'

export const addServiceGoods = once(post<ServiceGoodsBody>(port_9100, '/serviceGoods', strict))
export const addServiceItemType = once(post<ServiceItemTypeBody>(port_9100, '/serviceItemType', strict))
export const cosmeticsUpDown = post<{ ids: Id[]; isSale: Flag }>(port_9100, '/goods/upDown')
export const delServiceGoods = del<Id>(port_9100, '/serviceGoods/{id}', strict)
export const delServiceItemType = del<Id>(port_9100, '/serviceItemType/delete/{id}', strict)
export const delSuit = post<Id>(port_9400, '/suit/removeSuit/{id}')
export const deleteServiceGoods = del<Id>(port_9100, '/serviceGoods/{id}')
export const deletelServiceGoods = del<Id>(port_9100, '/storeGoods/{id}')
/** It has several codes for what went well; 1 is its refusal, and from 400 on they are the connection's. */
export const editCompanyServiceGoods = confirmedBy(
  put<ServiceGoodsDetail & { commissionMode: string }>(port_9100, '/serviceGoods'),
  ({ code }) => code !== '' && !same(code, 1) && !(Number(code) >= 400),
)
export const editServiceGoods = put<StoreServiceGoods>(port_9100, '/storeGoods')
export const examinationPassed = once(post<Id>(port_9100, '/goods/examinationPassed/{id}'), id => `examine goods ${id}`)
export const examinationReject = once(post<Id>(port_9100, '/goods/examinationReject/{id}'), id => `examine goods ${id}`)
export const findGoodsStatistics = post<GoodsCountQuery, ItemCounts | null>(port_9100, '/goods/findGoodsStatistics')
export const getAllServiceGoodsList = get<void, ServiceGoods[] | null>(port_9100, '/serviceGoods')
export const getBrandList = post<{ current: number; size: number }, Page<GoodsBrand> | null>(
  port_9400,
  '/goodsBrand/findPageList',
)
export const getCompanyServiceGoodsDetail = get<Id, ServiceGoodsDetail | null>(port_9100, '/serviceGoods/detail/{id}')
export const getGoodsDetail = post<Id, Goods>(port_9100, '/goods/detail/{id}')
export const getGoodsFindPage = post<GiftQuery | GoodsListQuery | CatalogueChoice, ListPage<Goods>>(
  port_9100,
  '/goods/findPageBean',
)
export const getGoodsFindPageBean = get<CosmeticsQuery, Page<Cosmetics> | null>(port_9100, '/goods/queryPage')
export const getSerivecTree = get<void>(port_9100, '/serviceItemType/treeList')
export const getServiceGoods = get<Partial<ServiceGoodsQuery>, Page<ServiceGoods> | null>(
  port_9100,
  '/serviceGoods/list',
)
export const getServiceGoodsDetail = get<Id, ServiceGoodsDetail>(port_9100, '/serviceGoods/detail/{serviceId}')
export const getServiceGoodsList = get<GiftQuery | ServiceGoodsQuery | CompanyServiceQuery, Page<ServiceGoods>>(
  port_9100,
  '/serviceGoods/list',
)
export const getServiceItemType = get<void, ServiceItemType[] | null>(port_9100, '/serviceItemType')
export const getServiceItemTypeTreeList = get<{ keyword: string }, ServiceItemType[] | null>(
  port_9100,
  '/serviceItemType/treeList',
  strict,
)
export const getServiceStatistics = get<ServiceGoodsCountQuery, ItemCounts | null>(
  port_9100,
  '/serviceGoods/listCount',
  strict,
)
export const getServiceSuitDetail = post<{ suitId: Id }, Suit>(port_9100, '/suit/suitDetail')
export const getStoreAllGoods = get<{ storeId: Id; keyword: string }, StoreService[] | null>(
  port_9100,
  '/storeGoods/store/list',
  strict,
)
export const getStoreGoods = get<
  { storeId: Id; pageNo?: number; pageSize?: number; status?: number; keyword?: string } | StoreServiceQuery,
  Page<StoreServiceGoods & Pick<ServiceGoods, 'serviceFee'>> | null
>(port_9100, '/storeGoods/page')
export const getStoreGoodsAll = get(port_9100, '/storeGoods')
export const getStoreGoodsCount = get<Id, { storeGoodNum?: number } | null>(port_9100, '/storeGoods/count/{storeId}')
export const getStoreGoodsDetail = get<Id, StoreServiceDetail | null>(port_9100, '/storeGoods/detail/{id}')
export const getStoreGoodsDetails = get<Id, StoreServiceDetail | null>(port_9100, '/storeGoods/detail/{id}')
export const getStoreGoodsList = endpoint<
  [pageNo: number, goodsType: Id, keyword: string, sort: Id, storeId: Id],
  Page<StoreServiceGoods> | null
>(
  {
    method: 'GET',
    service: port_9100,
    path: '/storeGoods/page?pageNo={pageNo}&pageSize=10&storeId={storeId}&keyword={keyword}&sort={sort}',
  },
  (pageNo, goodsType, keyword, sort, storeId) => ({
    values: [pageNo, storeId, keyword, sort],
    data: { goodsType: goodsType || undefined },
  }),
)
export const goodsCategoryDelete = post<Id>(port_9100, '/goodsCategory/delete/{id}', strict)
export const goodsCategoryFindList = post<object, GoodsCategory[] | null>(port_9100, '/goodsCategory/findList', strict)
export const goodsCategorySave = onceNew(post<GoodsCategoryBody>(port_9100, '/goodsCategory/save', strict))
/** Answers 1 once they are gone. */
export const goodsDelete = post<Id, number>(port_9100, '/goods/delete/{id}')
export const goodsDetail = get<{ id: Id; serviceCode: 'goods_item_desc' }, CosmeticsDetail | null>(
  port_9100,
  '/goods/queryGoodsById',
)
export const goodsSetMiniAppShow = post<{ id: Id; isMiniAppShow: '0' | '1' }>(port_9100, '/goods/setMiniAppShow')
export const goodsSpecFindList = post<{ goodsId: Id }, GoodsSpecCategory[] | null>(port_9100, '/goodsSpec/findList')
export const goodsUpDown = post<{ id: Id; isSale: 0 | 1 }>(port_9100, '/goods/upperOrLowerShelves')
export const goodsUpdatePrices = post<SpecPriceBody[]>(port_9100, '/goodsSpecPrice/updatePrices')
export const serviceItemType = get<{ itemType: string }, ProfileOption[] | null>(port_9100, '/serviceItemType', strict)
export const suitExamineApproved = once(post<Id>(port_9400, '/suit/examineApproved/{id}'), id => `examine suit ${id}`)
export const suitExamineRefuse = once(post<Id>(port_9400, '/suit/examineRefuse/{id}'), id => `examine suit ${id}`)
export const suitInsert = once(post<SuitBody>(port_9400, '/suit/insert', strict))
export const suitLower = post<Id>(port_9400, '/suit/withdraw/{id}')
export const suitStatistics = get<SuitCountQuery, ItemCounts | null>(port_9100, '/suit/suitStatistics')
export const suitUpdateSuit = post<SuitBody>(port_9400, '/suit/updateSuit', strict)
export const suitUpper = post<Id>(port_9400, '/suit/shelves/{id}')
export const updateServiceGoods = put<ServiceGoodsBody>(port_9100, '/serviceGoods', strict)
export const updateServiceGoodsSale = post<{ id: Id; isSale: Flag }>(port_9100, '/serviceGoods/sale')
export const updateServiceGoodsStatus = put<{ id: Id; status: '0' | '2' }>(port_9100, '/storeGoods')
export const updateServiceItemType = put<ServiceItemTypeBody>(port_9100, '/serviceItemType', strict)
export const updateStoreGoodsSale = put<{ id: Id; status: '0' | '2' }>(port_9100, '/storeGoods')
