import { broughtBy, limitsOf } from '@/business/gift/usedCoupon'
import type { OrderLine } from '@/business/order/orderLines'
import type { ConsumeKind, ConsumeRecord, ConsumeStatistics } from '@/common/net/records/technicianFigures'
import { commonToThousands } from '@/common/utils/commonUtils'
import { listOf } from '@/common/utils/listOf'
import { rounded, sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'

/** What a technician has charged off, by kind. */

interface Consumed {
  title: string
  amount: keyof ConsumeStatistics
  kind: ConsumeKind
  /** Its list says how many there were. */
  count?: 'serviceVerifyCount' | 'cardVerifyCount' | 'couponVerifyCount'
}

/** Pages open each other by the place in this list. */
export const consumed: Consumed[] = [
  { title: '总消耗消耗', amount: 'totalVerifyAmount', kind: '' },
  { title: '服务项目消耗', amount: 'serviceVerifyAmount', kind: 'service', count: 'serviceVerifyCount' },
  { title: '项目卡消耗', amount: 'cardVerifyAmount', kind: 'card', count: 'cardVerifyCount' },
  { title: '第三方消耗', amount: 'thirdVerifyAmount', kind: 'third' },
  { title: '余额消耗', amount: 'walletVerifyAmount', kind: 'balance' },
  { title: '优惠券消耗', amount: 'couponVerifyAmount', kind: 'coupon', count: 'couponVerifyCount' },
  { title: '赠送消耗', amount: 'giveVerifyAmount', kind: 'give' },
  { title: '无单消耗', amount: 'noOrderVerifyAmount', kind: 'noOrder' },
]

const types: Record<string, string> = {
  meituan: '券码',
  share: '共享',
  converter: '转卡',
  checkRecharge: '检测次数充值',
  mktTool: '营销工具',
  mkt_experience: '营销工具体验官',
  mkt_expansion: '营销膨胀金',
  suit: '套装',
  sale: '销售',
  year: '年卡',
  course: '课程',
  booking: '预约',
  service: '服务项目',
  serviceCount: '服务项目',
  card: '项目卡',
  third: '第三方',
  balance: '余额',
  coupon: '优惠劵',
  recharge: '充值',
  give: '赠送',
  goods: '商品',
}
const getType = (code?: string) => types[code ?? '']

export function linesOf(record: ConsumeRecord, kind: ConsumeKind): OrderLine[] {
  const note = `门店：${record.storeName ?? ''}`
  if (kind === 'coupon') return []
  if (kind === 'balance') {
    const { walletUrl, orderType, goodsName = '' } = record
    return [{ picture: walletUrl, tag: getType(orderType), name: goodsName, note }]
  }
  return listOf(record.itemList).map(({ itemImage, serviceName = '', num }) => ({
    picture: itemImage,
    tag: getType(record.verifyType),
    name: serviceName,
    note,
    count: num ? `×${num}` : undefined,
  }))
}

/** By what number it is found; a coupon has none. */
export function codeOf({ orderCode, verifyCode }: ConsumeRecord, kind: ConsumeKind) {
  if (kind === 'coupon') return {}
  return kind === 'balance' ? { label: '订单编号', code: orderCode } : { label: '消耗编号', code: verifyCode }
}

/** When it was, and what it came to. */
export function footOf(record: ConsumeRecord, kind: ConsumeKind): { time: string; total: string } {
  const { createTime, payTime, itemList, walletPrice } = record
  if (kind === 'coupon') {
    return { time: `使用时间：${payTime || '0.00'}`, total: `价值金额：${broughtBy(record)}` }
  }
  const isBalance = kind === 'balance'
  const amount = isBalance ? rounded(walletPrice) : sum(listOf(itemList).map(({ servicePrice }) => servicePrice))
  const name = kind === 'give' ? '消耗时间' : '支付时间'
  return {
    time: `${name}：${(isBalance ? payTime : createTime) || '0.00'}`,
    total: `消耗金额：￥${commonToThousands(amount)}`,
  }
}

/** What a coupon was worth, with its kind below. */
export function couponWorth({ useRule, reductionPrice, reductionRate }: ConsumeRecord) {
  if (same(useRule, 2)) return { figure: reductionRate, unit: '折', from: '折扣券' }
  return { figure: reductionPrice, unit: '元', from: same(useRule, 1) ? '直降' : '满减劵' }
}

export const couponRules = (record: ConsumeRecord) =>
  Object.values(limitsOf(record))
    .flat()
    .map(limit => `· ${limit}`)
