import { specText } from '@/business/item/specText'
import { getGoodsDetail, goodsCategoryFindList, goodsSpecFindList } from '@/common/net/generalApi'
import { type ApiReply, succeeded } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import type { StoredGoods } from './goodsForm'

/** All that a save would wipe if it were missing in the form. */
export async function openGoods(id: string): Promise<ApiReply<StoredGoods | null>> {
  const [goods, specs, categories] = await Promise.all([
    getGoodsDetail(id),
    goodsSpecFindList({ goodsId: id }),
    goodsCategoryFindList({}),
  ])
  const refused = [goods, specs, categories].find(reply => !succeeded(reply))
  const hasSpecs = listOf(goods.data?.goodsSpecPrices).some(({ goodsSpec }) => specText(goodsSpec))
  if (refused || !goods.data?.id || (hasSpecs && !specs.data)) return { ...(refused ?? goods), data: null }
  return { code: 0, data: { goods: goods.data, specs: listOf(specs.data), categories: listOf(categories.data) } }
}
