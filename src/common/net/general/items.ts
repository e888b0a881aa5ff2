import { del, endpoint, get, type Id, post, put, strict } from '../endpoint'
import type { ListPage, Page } from '../records/common'
import type { GiftItem, GiftQuery } from '../records/gift'
import type { ProfileOption } from '../records/member'
import type { StoreService } from '../records/store'
import { port_9100, port_9400 } from '../Service'

export const addServiceGoods = post(port_9100, '/serviceGoods', strict)
export const addServiceItemType = post(port_9100, '/serviceItemType', strict)
export const cosmeticsUpDown = post(port_9100, '/goods/upDown')
export const delServiceGoods = del<Id>(port_9100, '/serviceGoods/{id}', strict)
export const delServiceItemType = del<Id>(port_9100, '/serviceItemType/delete/{id}', strict)
export const delSuit = post<Id>(port_9400, '/suit/removeSuit/{id}')
export const deleteServiceGoods = del<Id>(port_9100, '/serviceGoods/{id}')
export const deletelServiceGoods = del<Id>(port_9100, '/storeGoods/{id}')
export const editCompanyServiceGoods = put(port_9100, '/serviceGoods')
export const editServiceGoods = put(port_9100, '/storeGoods')
export const examinationPassed = post<Id>(port_9100, '/goods/examinationPassed/{id}')
export const examinationReject = post<Id>(port_9100, '/goods/examinationReject/{id}')
export const findGoodsStatistics = post(port_9100, '/goods/findGoodsStatistics')
export const getAllServiceGoodsList = get<void>(port_9100, '/serviceGoods')
export const getBrandList = post(port_9400, '/goodsBrand/findPageList')
export const getCompanyServiceGoodsDetail = get<Id>(port_9100, '/serviceGoods/detail/{id}')
export const getGoodsDetail = post<Id>(port_9100, '/goods/detail/{id}')
export const getGoodsFindPage = post<GiftQuery, ListPage<GiftItem>>(port_9100, '/goods/findPageBean')
export const getGoodsFindPageBean = get(port_9100, '/goods/queryPage')
export const getSerivecTree = get<void>(port_9100, '/serviceItemType/treeList')
export const getServiceGoods = get(port_9100, '/serviceGoods/list')
export const getServiceGoodsDetail = get<Id>(port_9100, '/serviceGoods/detail/{serviceId}')
export const getServiceGoodsList = get<GiftQuery, Page<GiftItem>>(port_9100, '/serviceGoods/list')
export const getServiceItemType = get<void>(port_9100, '/serviceItemType')
export const getServiceItemTypeTreeList = get(port_9100, '/serviceItemType/treeList', strict)
export const getServiceStatistics = get(port_9100, '/serviceGoods/listCount', strict)
export const getServiceSuitDetail = post(port_9100, '/suit/suitDetail')
export const getStoreAllGoods = get<{ storeId: Id; keyword: string }, StoreService[] | null>(
  port_9100,
  '/storeGoods/store/list',
  strict,
)
export const getStoreGoods = get(port_9100, '/storeGoods/page')
export const getStoreGoodsAll = get(port_9100, '/storeGoods')
export const getStoreGoodsCount = get<Id>(port_9100, '/storeGoods/count/{storeId}')
export const getStoreGoodsDetail = get<Id>(port_9100, '/storeGoods/detail/{id}')
export const getStoreGoodsDetails = get<Id>(port_9100, '/storeGoods/detail/{id}')
export const getStoreGoodsList = endpoint<[pageNo: number, goodsType: Id, keyword: string, sort: Id, storeId: Id]>(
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
export const goodsCategoryFindList = post(port_9100, '/goodsCategory/findList', strict)
export const goodsCategorySave = post(port_9100, '/goodsCategory/save', strict)
export const goodsDelete = post<Id>(port_9100, '/goods/delete/{id}')
export const goodsDetail = get(port_9100, '/goods/queryGoodsById')
export const goodsSetMiniAppShow = post(port_9100, '/goods/setMiniAppShow')
export const goodsSpecFindList = post(port_9100, '/goodsSpec/findList')
export const goodsUpDown = post(port_9100, '/goods/upperOrLowerShelves')
export const goodsUpdatePrices = post(port_9100, '/goodsSpecPrice/updatePrices')
export const serviceItemType = get<{ itemType: string }, ProfileOption[] | null>(port_9100, '/serviceItemType', strict)
export const suitExamineApproved = post<Id>(port_9400, '/suit/examineApproved/{id}')
export const suitExamineRefuse = post<Id>(port_9400, '/suit/examineRefuse/{id}')
export const suitInsert = post(port_9400, '/suit/insert', strict)
export const suitLower = post<Id>(port_9400, '/suit/withdraw/{id}')
export const suitStatistics = get(port_9100, '/suit/suitStatistics')
export const suitUpdateSuit = post(port_9400, '/suit/updateSuit', strict)
export const suitUpper = post<Id>(port_9400, '/suit/shelves/{id}')
export const updateServiceGoods = put(port_9100, '/serviceGoods', strict)
export const updateServiceGoodsSale = post(port_9100, '/serviceGoods/sale')
export const updateServiceGoodsStatus = put(port_9100, '/storeGoods')
export const updateServiceItemType = put(port_9100, '/serviceItemType', strict)
export const updateStoreGoodsSale = put(port_9100, '/storeGoods')
