import type { BillingForm, BillingKind } from '@/business/order/billing/form'

/** What the kinds of order differ in on the page. */
interface KindOnPage {
  /** Heads the lines; a recharge has none. */
  lines?: string
  /** What the amount under the lines is called. */
  amount?: '实收金额' | '销售单价'
  hasSource?: true
  /** What was bought can be consumed at once, as services or off a card. */
  consumedAs?: 'service' | 'card'
  /** Without these the order isn't complete. */
  needs: (form: BillingForm) => unknown[]
}

const items = ({ service, received }: BillingForm) => [service.length, received]

export const kindsOnPage: Record<BillingKind, KindOnPage> = {
  服务项目: { lines: '选择服务项目', amount: '实收金额', consumedAs: 'service', needs: items },
  项目卡: { lines: '选择项目卡', amount: '实收金额', hasSource: true, consumedAs: 'card', needs: items },
  私人项目卡: {
    lines: '选择项目',
    amount: '销售单价',
    consumedAs: 'card',
    needs: form => [...items(form), form.cardName, form.validity],
  },
  套装: { lines: '选择套装', amount: '实收金额', hasSource: true, consumedAs: 'service', needs: items },
  商品: { lines: '选择商品', amount: '实收金额', hasSource: true, needs: items },
  充值: { hasSource: true, needs: form => [form.recharge] },
}
