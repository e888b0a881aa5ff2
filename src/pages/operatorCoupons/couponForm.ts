import type { Id } from '@/common/net/records/common'
import type { CouponBody, CouponScope, CouponScopeItem, PromoCoupon } from '@/common/net/records/gift'
import { same } from '@/common/utils/same'
import type { Fault } from '@/components/forms/useValidation'

type Answers =
  | 'useRule'
  | 'reductionPrice'
  | 'spendingPrice'
  | 'reductionRate'
  | 'validateType'
  | 'validateDays'
  | 'weekDays'
  | 'publishNum'
  | 'limitation'
  | 'activateDay'
  | 'useScope'
  | 'useTypeScope'

/** A coupon as it is written: the record itself, also with what was typed for another kind or validity. */
export type CouponForm = CouponBody &
  Required<Pick<CouponBody, Answers>> & {
    /** What it can be used on, where that isn't everything. */
    items: CouponScopeItem[]
  }

/** What coupons can be used on: the list that it is sent in, and what its picker calls it. */
export const scopes = {
  service: { name: '服务项目', list: 'serviceGoodsList', what: '服务项目' },
  goods: { name: '商品', list: 'goodsList', what: '商品' },
  card: { name: '项目卡', list: 'projectCardList', what: '项目卡' },
  suit: { name: '套装', list: 'suitList', what: '套裝' },
} as const satisfies Record<CouponScope, object>

export const weekDays = ['一', '二', '三', '四', '五', '六', '日'].map((day, at) => ({
  code: `${(at + 1) % 7}`,
  name: `星期${day}`,
}))

/** One end of its period; empty where there is none. */
export const timeOf = (date?: string | null, hour?: string | null) => [date, hour].filter(Boolean).join(' ')

export const emptyCoupon = (): CouponForm => ({
  name: '',
  status: '1',
  useRule: 1,
  reductionPrice: '',
  spendingPrice: '',
  reductionRate: '',
  validateType: 1,
  validateDays: '',
  startDate: '',
  startHour: '',
  expireDate: '',
  expireHour: '',
  weekDays: '',
  publishNum: '',
  limitation: '0',
  activateDay: '',
  useScope: 'all',
  useTypeScope: 'service',
  items: [],
})

export const formOf = (stored: PromoCoupon): CouponForm => ({
  ...emptyCoupon(),
  ...stored,
  weekDays: stored.weekDays ?? '',
  limitation: Number(stored.activateDay) ? '1' : '0',
  useTypeScope: stored.useTypeScope || 'service',
  items: stored.couponGoodList ?? [],
})

/** Codes in the order of the week, whatever order they were stored in. */
export const daysOf = (form: Pick<CouponForm, 'weekDays'>) =>
  weekDays.map(({ code }) => code).filter(code => form.weekDays.includes(code))

/** What is missing, in the order in which it is asked for. */
export function faultsOf(form: CouponForm): Fault[] {
  const { useRule, limitation, useScope, useTypeScope, items } = form
  const isKind = (kind: Id) => same(useRule, kind)
  const needed: [field: keyof CouponForm, isNeeded: boolean, say: string][] = [
    ['name', true, '请输入优惠券名称'],
    ['reductionPrice', isKind(1), '请输入直降金额'],
    ['spendingPrice', isKind(2) || isKind(3), '使用规则不能为空'],
    ['reductionRate', isKind(2), '使用规则不能为空'],
    ['reductionPrice', isKind(3), '使用规则不能为空'],
    ['activateDay', same(limitation, 1), '请输入激活限定时间'],
  ]
  return [
    ...needed
      .filter(([field, isNeeded]) => isNeeded && !form[field])
      .map(([field, , say]) => ({ field, answer: form[field], say })),
    ...(useScope === 'not_all' && !items.length
      ? [{ field: 'items', answer: items, say: `请选择${scopes[useTypeScope].name}` }]
      : []),
  ]
}

const recordOf = ({ items, ...form }: CouponForm) => ({
  ...form,
  weekDays: daysOf(form).join(','),
  // that there is no limit is told by it alone
  activateDay: same(form.limitation, 1) ? form.activateDay : '',
})

export const couponBody = (form: CouponForm): CouponBody => ({
  ...recordOf(form),
  [scopes[form.useTypeScope].list]: form.items,
})

/** As the server tells it from then on: without the list, which would go along with that of another kind. */
export function savedCoupon(form: CouponForm) {
  const items = form.useScope === 'all' ? [] : form.items
  const names = items.map(item => item.goodsName ?? '')
  // some servers tell them as one text
  const goodsName = typeof form.goodsName === 'string' ? names.join(',') : names
  return { ...recordOf(form), couponGoodList: items, goodsName: form.useScope === 'all' ? null : goodsName }
}
