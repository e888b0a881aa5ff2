import { ChevronDown, ChevronUp } from '@lucide/vue'
import { amountOf, couponStatus } from '@/business/gift/coupon'
import type { EntryName } from '@/business/home/entryIcons'
import type { Coupon } from '@/common/net/records/gift'
import type { UnusedRecord } from '@/common/net/records/unused'
import { listOf } from '@/common/utils/listOf'
import { twoDecimals } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import projectCard from '@/static/projectCard.svg'
import type { Fact, ItemFace } from './components/itemFace'

const kinds: Record<string, [name: string, icon: EntryName]> = {
  meituan: ['券码', '消耗'],
  service: ['服务项目', '服务项目'],
  card: ['项目卡', '项目卡'],
  goods: ['商品', '商品'],
}

const ruleNames: Record<string, string> = { 0: '无', ...couponStatus }
/** What it takes off; a rule that nobody knows says nothing. */
const takesOff = (coupon: Coupon) =>
  couponStatus[`${coupon.useRule}`] && amountOf({ ...coupon, reductionPrice: coupon.reductionPrice ?? 0 })

function couponWorth({ useRule, reductionPrice, reductionRate }: Coupon) {
  if (same(useRule, 2)) return `${reductionRate ?? 10}折`
  return couponStatus[`${useRule}`] ? `${reductionPrice ?? 0}元` : ''
}

function worthOf({ itemType, avgAmount, costAmount, cardNotConsumeAmount }: UnusedRecord, kind: string) {
  if (kind === 'give') return `￥${twoDecimals(itemType === 'service' ? costAmount : cardNotConsumeAmount)}`
  const left = { service: avgAmount ?? 0, card: cardNotConsumeAmount ?? 0 }[itemType ?? '']
  return left === undefined ? '' : `￥${twoDecimals(left)}`
}

/** How something unused stands in the list of its kind. */
export function unusedAs(record: UnusedRecord, kind: string): ItemFace {
  const { itemType = '', orderCode, customerName, customerPhone, storeName } = record
  const isCoupon = kind === 'coupon'
  const [name, icon] = kinds[itemType] ?? (isCoupon ? (['优惠券', '优惠券'] as const) : kinds.card!)
  const about = { kind: name, icon, source: '来源', code: orderCode ? `订单编号：${orderCode}` : '' }
  if (!isCoupon) {
    const facts: Fact[] = [
      [kind === 'service' || itemType === 'service' ? '项目名称' : '项目卡名称', record.itemName],
      ['会员名称', customerName],
      ['手机号', customerPhone || '-'],
      ['门店', storeName || '-'],
      kind === 'give' ? ['赠送时间', record.createTime || '-'] : ['支付时间', record.payTime || '-'],
    ]
    return {
      ...about,
      items: [{ picture: record.itemUrl || projectCard, facts }],
      worth: ['未消耗金额', worthOf(record, kind)],
    }
  }
  const facts: Fact[] = [
    ['优惠券名称', record.couponName],
    ['优惠券类型', ruleNames[`${record.useRule}`]],
    ['折扣/金额', takesOff(record)],
    ['有效期', record.expireTime],
    ['会员名称', customerName],
    ['手机号', customerPhone],
    ['门店名称', storeName || '-'],
    ['领取时间', record.getTime || '-'],
  ]
  const goods = listOf(record.couponGoodsList).map(({ goodsName }) => goodsName)
  return {
    ...about,
    items: [{ picture: 'ticket', facts }],
    rules: [record.useScope === 'all' ? '全部服务可用' : goods.join('、')],
    arrows: [ChevronUp, ChevronDown],
    worth: ['价值金额', couponWorth(record)],
  }
}
