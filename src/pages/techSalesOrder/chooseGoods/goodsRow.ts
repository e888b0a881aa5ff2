import type { Id } from '@/common/net/records/common'
import type { Goods, GoodsChoice } from '@/common/net/records/item'
import { type Money, sum, times } from '@/common/utils/money'
import { same } from '@/common/utils/same'

export interface SpecCount {
  id: Id
  name: string
  /** Of one. */
  price: Money
  number: number
}

export interface GoodsRow extends Goods {
  isSelect: boolean
  selectSpecList: SpecCount[]
}

export const numberOf = (specs: SpecCount[]) => specs.reduce((all, { number }) => all + number, 0)
export const priceOf = (specs: SpecCount[]) => sum(specs.map(({ price, number }) => times(price, number)))

/** Goods of the list, with what the form holds of them. */
export function rowOf(goods: Goods, lastPageGoods: GoodsChoice[]): GoodsRow {
  const held = lastPageGoods.find(({ id }) => same(id, goods.id))
  const specs = held?.goodsList ?? []
  return {
    ...goods,
    isSelect: Boolean(held),
    selectSpecList: specs.map(({ goodsSpecId, goodsNum, name, price }) => ({
      id: goodsSpecId,
      number: goodsNum,
      name,
      price,
    })),
  }
}

export const choiceOf = ({ id, name, selectSpecList: specs }: GoodsRow): GoodsChoice => ({
  id,
  name,
  number: numberOf(specs),
  price: priceOf(specs),
  goodsList: specs
    .filter(({ number }) => number)
    .map(spec => ({ goodsId: id, goodsSpecId: spec.id, goodsNum: spec.number, name: spec.name, price: spec.price })),
})
