import type { Chip } from '@/business/item/useChips'
import type { BillingKind } from '@/business/order/billing/form'
import { getOrderSourceList } from '@/common/net/offlineOrderApi'
import {
  getGoodsCategoryList,
  getGoodsList,
  getProjectCardPage,
  getServicePage,
  getSuitPage,
} from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { BillingLineItem } from '@/common/net/records/item'
import type { ApiReply } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import type { ListReply } from '@/components/lists/rowsOf'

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

/** What a store sells, by kind of order: where the rows come from, and what tells them apart. */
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
      return { ...reply, data: listOf(reply?.data).map(({ id, name }) => ({ dictCode: id, dictName: name })) }
    },
  },
}
