import { getCompanyServiceGoodsDetail } from '@/common/net/generalApi'
import type { StoreServiceDetail } from '@/common/net/records/catalogue'
import type { Id } from '@/common/net/records/common'
import type { ApiReply } from '@/common/net/Service'
import { same } from '@/common/utils/same'

/** An item of the company's catalogue in the form that a store's entry of it has. */
export async function getCompanyItem(id: Id): Promise<ApiReply<StoreServiceDetail | null>> {
  const { data, ...reply } = await getCompanyServiceGoodsDetail(id)
  if (!data?.goods) return { ...reply, data: null }
  const { goods, steps, previews } = data
  return { ...reply, data: { ...goods, goodsId: goods.goodsId ?? goods.id, steps, previews } }
}

/** Older entries tell it by `isSale`. */
export const isOffShelf = ({ isSale, status }: Pick<StoreServiceDetail, 'isSale' | 'status'>) =>
  same(isSale ?? status, 0)
