import { ChevronRight, ChevronUp } from '@lucide/vue'
import { amountOf } from '@/business/gift/coupon'
import { broughtBy, limitsOf } from '@/business/gift/usedCoupon'
import { thousands } from '@/business/statistics/amounts'
import type { ConsumeRecord } from '@/common/net/records/technicianFigures'
import { listOf } from '@/common/utils/listOf'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Fact, ItemFace } from './components/itemFace'

const kinds: Record<string, string> = {
  meituan: '券码',
  service: '服务项目',
  serviceCount: '服务项目',
  card: '项目卡',
  third: '第三方',
  balance: '余额',
  coupon: '优惠劵',
  give: '赠送',
}

const couponNames: Record<number, string> = { 1: '直降', 2: '现金卷', 3: '折扣卷' }

function couponFacts(record: ConsumeRecord): Fact[] {
  const useRule = [1, 2].find(rule => same(record.useRule, rule)) ?? 3
  return [
    ['优惠劵名称', record.couponName],
    ['优惠劵类型', couponNames[useRule]],
    ['折扣/金额', amountOf({ ...record, useRule, reductionPrice: record.reductionPrice ?? 0 })],
    ['有效期', record.expireTime || '-'],
    ['会员名称', record.customerName || '-'],
    ['会员手机号', record.customerPhone || '-'],
    ['门店名称', record.storeName || '-'],
    ['使用时间', record.payTime || '-'],
  ]
}

/** How a consumption stands in the list of its kind. */
export function consumedAs(record: ConsumeRecord, kind: string): ItemFace {
  const items = listOf(record.itemList)
  const about = { icon: '服务项目', source: `来源：${items[0]?.verifyItemTypeName || '-'}` } satisfies Partial<ItemFace>
  const factsOf = (store: string, when: string, time?: string): Fact[] => [
    ['项目名称', record.goodsName],
    ['会员名称', record.customerName],
    ['手机号', record.customerPhone || '-'],
    [store, record.storeName || '-'],
    [when, time || '-'],
  ]
  if (kind === 'coupon') {
    const { when, where } = limitsOf(record)
    return {
      ...about,
      kind: '优惠劵',
      items: [{ picture: 'ticket', facts: couponFacts(record) }],
      rules: [...when.map(limit => `· ${limit}`), ...where],
      arrows: [ChevronRight, ChevronUp],
      worth: ['价值金额', broughtBy(record)],
    }
  }
  if (kind === 'balance')
    return {
      ...about,
      kind: '服务项目',
      code: `订单编号：${record.orderCode || '-'}`,
      items: [{ picture: record.walletUrl, facts: factsOf('门店名称', '支付时间', record.payTime) }],
      worth: ['消耗金额', `￥${thousands(record.walletPrice)}`],
    }
  const when = kind === 'give' ? '消耗时间' : '支付时间'
  return {
    ...about,
    kind: kinds[record.verifyType ?? ''] ?? '-',
    code: `消耗编号：${record.verifyCode || '-'}`,
    items: items.map(({ itemImage, createTime }) => ({ picture: itemImage, facts: factsOf('门店', when, createTime) })),
    worth: ['消耗金额', `￥${thousands(sum(items.map(({ servicePrice }) => servicePrice)))}`],
  }
}
