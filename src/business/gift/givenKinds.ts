import {
  getGoodsFindPage,
  getMemberCouponsList,
  getProjectCardOperatorOrStore,
  getServiceGoodsList,
} from '@/common/net/generalApi'
import type { GiftItem } from '@/common/net/records/gift'
import type { ListReply } from '@/components/lists/rowsOf'

const pageSize = 20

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
  // the `goodsName` of a coupon is no name of its own: `giftName` knows
  优惠券: (pageNum, name) =>
    getMemberCouponsList({ pageNum, pageSize, status: 2, name }) as Promise<ListReply<GiftItem>>,
}
