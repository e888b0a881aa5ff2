import type { Money } from '@/common/utils/money'

/** What is sold, as its row names it. Some things have no price. */
export const priced = (name: string | undefined, price: Money | null | undefined) =>
  [name, `${price ?? ''}` && `（￥${price}）`].filter(Boolean).join(' ')
