import type { BillingKind } from '@/business/order/form'
import {
  getGoodsFindPage,
  getMemberCouponsList,
  getProjectCardOperatorOrStore,
  getServiceGoodsList,
} from '@/common/net/generalApi'
import { getOrderSourceList } from '@/common/net/offlineOrderApi'
import {
  getGoodsCategoryList,
  getGoodsList,
  getProjectCardPage,
  getServicePage,
  getSuitPage,
} from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { GiftItem } from '@/common/net/records/gift'
import type { BillingLineItem } from '@/common/net/records/item'
import type { ApiReply } from '@/common/net/Service'
import { total } from '@/common/utils/money'
import type { ListReply } from '@/components/rowsOf'

/** What popups that choose items differ in by kind: where the rows come from, and what tells them apart. */

const pageSize = 20

interface SoldQuery {
  page: number
  keyword: string
  storeId: Id
  /** Empty for a walk-in customer. */
  customerId: Id
  /** The order source or goods category that the list is narrowed to. */
  chip: Id
  /** Project cards of type "common" alone. */
  onlyCommonCards: boolean
}

export interface Chip {
  dictCode: Id
  dictName: string
}

interface SoldKind {
  by: 'goodsId' | 'id'
  load: (query: SoldQuery) => Promise<ListReply<BillingLineItem>>
  /** What its list can be narrowed to. */
  chips?: () => Promise<ApiReply<Chip[] | null>>
  /** Where one that is missing is added. */
  create?: string
}

const services = ({ page, chip, storeId, customerId, keyword }: SoldQuery) =>
  getServicePage({ storeId, customerId, keyword, pageNo: page, pageSize, orderSource: `${chip}` })

/** What a store sells, by kind of order. */
export const soldKinds: Record<Exclude<BillingKind, '充值'>, SoldKind> = {
  服务项目: {
    by: 'goodsId',
    load: services,
    chips: getOrderSourceList,
    create: 'pages/singStore-staging/serviceProjectManage/serviceProjectCreate/serviceProjectCreate',
  },
  私人项目卡: { by: 'goodsId', load: services },
  项目卡: {
    by: 'id',
    load: ({ page: current, storeId, customerId, keyword, onlyCommonCards }) =>
      getProjectCardPage({
        storeId,
        customerId,
        keyword,
        current,
        pageSize,
        isSale: 1,
        isPeriodType: true,
        type: onlyCommonCards ? 'common' : undefined,
      }),
    create: 'pages/singStore-staging/projectCardManage/projectCardCreate/projectCardCreate',
  },
  套装: {
    by: 'id',
    load: ({ page: current, storeId, customerId, keyword: keyWord }) =>
      getSuitPage({ storeId, customerId, keyWord, current, size: pageSize }),
  },
  商品: {
    by: 'goodsId',
    load: ({ page: pageNo, storeId, customerId, keyword, chip: categoryId }) =>
      getGoodsList({ storeId, customerId, keyword, pageNo, pageSize, categoryId }),
    chips: async () => {
      const reply = await getGoodsCategoryList()
      return { ...reply, data: reply?.data?.map(({ id, name }) => ({ dictCode: id, dictName: name })) ?? null }
    },
  },
}

export type GivenKind = '服务项目' | '项目卡' | '商品' | '优惠券'

/** What can be given on top, out of the whole catalogue. */
export const givenKinds: Record<GivenKind, (pageNum: number, keyword: string) => Promise<ListReply<GiftItem>>> = {
  服务项目: (pageNum, goodsName) =>
    getServiceGoodsList({ pageNum, pageSize, isSale: 1, isFilterNoStoreService: 1, goodsName }),
  项目卡: (pageNum, name) =>
    getProjectCardOperatorOrStore({
      pageNum,
      pageSize,
      isSale: 1,
      isDeleted: 0,
      excludeCardTypeList: ['course'],
      name,
    }),
  商品: (pageNum, keywords) => getGoodsFindPage({ pageNum, pageSize, isSale: 1, keywords }),
  优惠券: (pageNum, name) => getMemberCouponsList({ pageNum, pageSize, status: 2, name }),
}

type Card = Pick<BillingLineItem, 'type' | 'useCount' | 'periodOfValidity' | 'treatmentCardServices'>

/**
 * How often a project card can be used, given uses included, and for how long. A course card lists its services below
 * itself, except among the chosen ones.
 */
export function cardText({ type, useCount, periodOfValidity, treatmentCardServices }: Card, final = false) {
  const ofServices = (treatmentCardServices ?? []).flatMap(({ itemCount, sendCount }) => [itemCount, sendCount])
  const uses = type === 'degree' ? (useCount ?? 0) : total(ofServices)
  const isCounted = type !== 'time' && (final || type !== 'course')
  return `${isCounted ? `总次数${uses} ｜` : ''}有效期${periodOfValidity ?? 0}天`
}
